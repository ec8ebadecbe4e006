/*
 * Paints a square picture of brush marks placed by Noise.Hash. Paint fills two float layers with
 * .5, draws strokes into them and packs them as the red and green bytes; blue stays 0 and alpha is
 * 255. Strokes write through At, which wraps at the edges, and later ones cover or blend over
 * earlier ones, so the order of the loops decides what lies on top.
 */
using System.Numerics;
using Art.Painting;

namespace Art.Scenery;

/// <summary>
/// What a painter's brush leaves on the ground of every battlefield, in a square that fits its own copies: red is a lawn of short blades,
/// green what is bare, with pebbles, chips and scratches. Half is the ground's own colour, more is lighter.
/// </summary>
public static class Grain
{
    /// <summary>
    /// Must stay a power of two, since At wraps by masking with Size - 1.
    /// </summary>
    private const int Size = 512;

    public static ImageData Paint()
    {
        float[] lawn = Plain(), bare = Plain();
        for (int i = 0; i < 5200; i++) Blade(lawn, i);
        Blotches(bare);
        for (int i = 0; i < 26; i++) Scratch(bare, i);
        for (int i = 0; i < 1500; i++) Pebble(bare, i, 1.1f + 2.4f * Noise.Hash(i, 21), .5f);
        // The numbers start at 5000 so that the large pebbles draw other places from the noise
        // than the small ones.
        for (int i = 0; i < 90; i++) Pebble(bare, i + 5000, 4 + 6 * Noise.Hash(i, 22), 1);
        var pixels = new byte[Size * Size * 4];
        for (int i = 0; i < lawn.Length; i++) (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 3]) = (Level(lawn[i]), Level(bare[i]), 255);
        return new(Size, Size, pixels);
    }

    private static float[] Plain()
    {
        var plain = new float[Size * Size];
        Array.Fill(plain, .5f);
        return plain;
    }

    /// <summary>
    /// Clamped before the cast, as overlapping strokes may leave 0 to 1; the untouched .5 becomes
    /// 127.
    /// </summary>
    private static byte Level(float light) => (byte)(Curve.Saturate(light) * 255);

    /// <summary>
    /// Column 512 is column 0 and column -1 is 511, so a stroke that runs over an edge goes on at
    /// the opposite one and copies join without a seam.
    /// </summary>
    private static ref float At(float[] picture, int x, int y) => ref picture[(y & (Size - 1)) * Size + (x & (Size - 1))];

    // Dark at its root and light at its tip; the later ones lie over the earlier.
    private static void Blade(float[] lawn, int number)
    {
        float x = Size * Noise.Hash(number, 1), y = Size * Noise.Hash(number, 2), long_ = 10 + 15 * Noise.Hash(number, 3);
        float lean = (Noise.Hash(number, 4) - .5f) * 1.1f, own = .17f * (Noise.Hash(number, 5) - .5f);
        for (int i = 0; i < long_; i++)
        {
            // Narrows from root to tip: at the root half is 2.1 and side runs from -3 to 2, six
            // pixels; close to the tip two are left.
            float along = i / long_, half = 2.1f * (1 - along);
            float middle = x + lean * i + lean * along * 4;
            for (int side = (int)-half - 1; side <= half; side++)
                At(lawn, (int)middle + side, (int)(y + i)) = .36f + own + .30f * along + (side < 0 ? .05f : -.03f);
        }
    }

    // Flat strokes with edges, as of a broad brush.
    private static void Blotches(float[] bare)
    {
        for (int i = 0; i < 420; i++)
        {
            float x = Size * Noise.Hash(i, 11), y = Size * Noise.Hash(i, 12), wide = 16 + 44 * Noise.Hash(i, 13), high = 4 + 10 * Noise.Hash(i, 14);
            float light = .5f + .15f * (Noise.Hash(i, 15) - .5f);
            for (int down = (int)-high; down <= high; down++)
            {
                // The + 1 keeps the root above 0 at the outermost rows, and noise for each row
                // frays the ends of the stroke.
                float half = wide * MathF.Sqrt(1 - down * down / (high * high + 1)) * (.8f + .2f * Noise.Hash(down, i, 16));
                for (int aside = (int)-half; aside <= half; aside++)
                {
                    ref float at = ref At(bare, (int)x + aside, (int)y + down);
                    at = float.Lerp(at, light, .62f);
                }
            }
        }
    }

    private static void Scratch(float[] bare, int number)
    {
        float x = Size * Noise.Hash(number, 31), y = Size * Noise.Hash(number, 32), way = MathF.Tau * Noise.Hash(number, 33);
        int steps = 40 + (int)(70 * Noise.Hash(number, 34));
        for (int i = 0; i < steps; i++)
        {
            // Whole division holds one turn for five steps, so the scratch bends in slow curves
            // and doesn't jitter.
            way += .5f * (Noise.Hash(i / 5, number, 35) - .5f);
            (x, y) = (x + MathF.Cos(way), y + MathF.Sin(way));
            At(bare, (int)x, (int)y) = .30f;
            At(bare, (int)x, (int)y + 1) = .34f;
            At(bare, (int)x, (int)y + 2) = .62f;
        }
    }

    // Light above and with a shadow below it.
    private static void Pebble(float[] bare, int number, float radius, float strength)
    {
        float x = Size * Noise.Hash(number, 41), y = Size * Noise.Hash(number, 42), wide = radius * (1.1f + .6f * Noise.Hash(number, 43));
        float own = .5f + .2f * (Noise.Hash(number, 44) - .4f);
        for (int down = (int)-radius - 2; down <= radius + 2; down++)
            for (int aside = (int)-wide - 2; aside <= wide + 2; aside++)
            {
                // Both are distances in units of the pebble's size, where 1 is its rim. The
                // shadow's ellipse is shifted by .45 of the radius towards smaller rows, away from
                // the side that is lightened below.
                float far = new Vector2(aside / wide, down / radius).Length(), shade = new Vector2((aside - 1) / wide, (down + radius * .45f) / radius).Length();
                ref float at = ref At(bare, (int)x + aside, (int)y + down);
                if (far < 1) at = float.Lerp(at, own + .17f * down / radius + (far > .72f ? -.05f : 0), strength);
                else if (shade < 1.05f) at = float.Lerp(at, .27f, strength);
            }
    }
}
