/*
 * Paints skies pixel by pixel into a Canvas: clouds, ridges and hills for a horizon, a field of
 * stars, or one cloud alone. Paint works from back to front, each layer blending over what is
 * already there, and finally fades the top rows. Pixels hold their colour multiplied by alpha,
 * which is why they are blended with a plain sum and faded by scaling. Rows count downwards, so a
 * smaller y is higher in the picture. Shapes come from Noise with the seed, and positions mostly
 * scale with the canvas.
 */
using System.Numerics;
using Art.Painting;

namespace Art.Scenery;

/// <summary>Clouds and mountain ridges that close the horizon.</summary>
internal static class Panorama
{
    public static ImageData Paint(int width, int height, Vector3 haze, int seed, bool clouds = true, bool peaks = true, (Vector3 Leaf, Vector3 Field)? hills = null)
    {
        var canvas = new Canvas(width, height);
        // The low, small clouds come first, so that the higher and larger ones cover them. At a
        // height of 768 they climb from about row 497 to row 185.
        if (clouds) for (int i = 0; i < 13; i++) 
        {
            float near = i / 13f;
            Vector2 at = new(Noise.Hash(seed * 100 + i) * width, height * float.Lerp(.66f, .22f, near) - 10);
            Cloud(canvas, at, float.Lerp(.5f, 1.35f, near) * width / 1536, near, haze, seed * 100 + i);
        }
        // Layer 0 is the farthest and must be painted first.
        if (peaks) for (int i = 0; i < 4; i++) Ridge(canvas, i, haze, seed);
        if (hills is { } country) Country(canvas, country.Leaf, country.Field, haze, seed);
        // Has to come last, as it dims whatever has been painted so far.
        FadeAbove(canvas);
        return canvas.ToImage();
    }

    /// <summary>Hills behind each other, with fields and hamlets, and the edge of a wood before them. They go round without a seam.</summary>
    private static void Country(Canvas canvas, Vector3 leaf, Vector3 field, Vector3 haze, int seed)
    {
        const int Layers = 4;
        for (int layer = 0; layer < Layers; layer++)
        {
            float near = layer / (Layers - 1f);
            // What is far away is as blue as the air before it.
            var ground = Vector3.Lerp(Vector3.Lerp(leaf, haze * new Vector3(.66f, .76f, .96f), .74f - .2f * near), leaf * .82f, near * near);
            for (int x = 0; x < canvas.Width; x++)
            {
                // Rows grow downwards, so a positive slope means that the crest falls to the
                // right. Such ground is lightened by up to 8 percent, and the other side darkened
                // by as much.
                float top = Crest(x), slope = Crest(x + 3) - Crest(x - 3);
                // Starts just above the crest for its soft edge and fills down to the bottom;
                // nearer layers paint over the rest.
                for (int y = Math.Max(0, (int)top - 1); y < canvas.Height; y++)
                {
                    float deep = (y - top) / canvas.Height, patch = Noise.Value(x * .05f + y * .11f, y * .32f, seed + layer);
                    var colour = layer is 1 or 2 ? Vector3.Lerp(ground, Vector3.Lerp(field, haze, .42f - .16f * layer), .8f * Curve.Smooth(.5f, .56f, patch)) : ground;
                    colour *= 1 + .16f * Curve.Smooth(-3, 3, slope) - .08f;
                    // Haze gathers below each crest, which sets the next hill off against it. It
                    // reaches .55 on the farthest layer and only .22 on the nearest.
                    colour = Vector3.Lerp(colour, haze, .55f * Curve.Smooth(.015f, .1f, deep) * (1 - near * .6f));
                    ref Vector4 pixel = ref canvas[x, y];
                    // Smooths the crest by how far it covers a pixel: with top at 100.3, row 99
                    // gets 0, row 100 gets .2 and row 101 is full.
                    float alpha = Curve.Saturate(y - top + .5f);
                    pixel = Canvas.Over(colour, alpha) + pixel * (1 - alpha);
                }
            }
            // Painted between layers 2 and 3, so that the wood can hide them. Dividing by 3 gives
            // three neighbours the same spot, from which they stand 9 pixels apart, the width of
            // one cottage.
            if (layer == 2) for (int i = 0; i < 26; i++) Cottage((int)(Noise.Hash(i / 3, seed, 41) * canvas.Width + i % 3 * 9), i);

            float Crest(float x)
            {
                (float sin, float cos) = MathF.SinCos(x * MathF.Tau / canvas.Width);
                // Walks round a circle in the noise instead of along a line, so that the height at
                // the right edge meets that at the left.
                float rise = Noise.Value(9 + cos * (2 + layer), 9 + sin * (2 + layer), seed + layer) - .5f + .35f * (Noise.Value(30 + cos * 7, 30 + sin * 7, layer) - .5f);
                float crest = .385f + .052f * layer - (.17f - .03f * layer) * rise;
                if (layer < 2) return crest * canvas.Height;
                // Crowns of different width stand shoulder to shoulder.
                const float Cell = 16;
                int cell = (int)MathF.Floor(x / Cell);
                // 640 keeps the index positive for the x just left of the picture that slope asks
                // for. Crowns repeat after 64 cells, or 1024 pixels, so they join at the seam if
                // the width is a multiple of that.
                float aside = (x / Cell - cell) * 2 - 1, high = Noise.Hash((cell + 640) % 64, layer, seed);
                // Cells with a low hash stay bare, more of them on layer 2 than on layer 3. The
                // fourth power gives broad crowns that drop steeply at their sides.
                float crown = high < (layer == 2 ? .55f : .12f) ? 0 : (5 + 9 * high) * MathF.Sqrt(MathF.Max(0, 1 - aside * aside * aside * aside));
                return crest * canvas.Height - crown * (layer == 2 ? .6f : 1);
            }

            void Cottage(int x, int number)
            {
                int foot = (int)Crest(x) + 7 + number % 3 * 3;
                var roof = Colour.Hex((number % 4) switch { 0 => "D87858", 1 => "C8905C", 2 => "8C7CB0", _ => "D89C60" });
                for (int up = 0; up < 10; up++)
                    for (int aside = -4; aside <= 4; aside++)
                    {
                        // Rows 0 to 4 are the wall. Above them the gable narrows from 9 pixels at
                        // row 5 to a single one at row 9.
                        if (up >= 5 && Math.Abs(aside) > 9 - up) continue;
                        canvas[(x + aside + canvas.Width) % canvas.Width, foot - up] =
                            new(Vector3.Lerp(up >= 5 ? roof : Colour.Hex(aside > 1 ? "D8C8BC" : "FFF0DC"), haze, .3f), 1);
                    }
            }
        }
    }

    /// <summary>What the upper edge cuts through would go on as a streak up to the top of the sky.</summary>
    private static void FadeAbove(Canvas canvas)
    {
        int rows = canvas.Height / 8;
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < canvas.Width; x++)
                canvas[x, y] *= Curve.Smooth(1, rows, y);
    }

    /// <summary>A clear night: many small stars, and a few that are seen from afar.</summary>
    public static ImageData Stars(int width, int height, Vector3 colour)
    {
        var canvas = new Canvas(width, height);
        for (int i = 0; i < 260; i++)
        {
            // The margin of 2 at left, right and top leaves room for the four neighbours that a
            // bright star lights below.
            int x = (int)(Noise.Hash(i, 1) * (width - 4)) + 2, y = (int)(Noise.Hash(i, 2) * height * .8f) + 2;
            float bright = Noise.Hash(i, 3);
            canvas[x, y] = Canvas.Over(colour, .35f + .65f * bright);
            if (bright < .75f) continue;
            foreach (var (dx, dy) in (ReadOnlySpan<(int, int)>)[(-1, 0), (1, 0), (0, -1), (0, 1)]) canvas[x + dx, y + dy] = Canvas.Over(colour, .6f);
        }
        return canvas.ToImage();
    }

    /// <summary>One by day, alone, for a sky in which some move.</summary>
    public static Canvas Cloud()
    {
        var canvas = new Canvas(448, 224);
        // At this size the heap is about as wide as the canvas, and 196 is the row of its flat
        // underside.
        Cloud(canvas, new(224, 196), 448 / 460f, 1, Colour.Hex("F4E3D2"), 703);
        return canvas;
    }

    /// <summary>A towering heap with a flat underside. Its balls are melted into one soft surface before light falls on it.</summary>
    /// <param name="near">0 lies low and hazy, 1 stands high and clear.</param>
    private static void Cloud(Canvas canvas, Vector2 at, float size, float near, Vector3 haze, int seed)
    {
        int width = (int)(460 * size), height = (int)(230 * size), below = (int)(36 * size);
        // How far the cloud bulges towards the viewer at each pixel; 0 is empty. Light takes both
        // its outline and its shading from this.
        var heap = new float[width * height];
        const int Lobes = 9;
        for (int i = 0; i < Lobes; i++)
        {
            // Highest somewhat beside its middle, with smaller balls all over each lobe.
            float along = (i + .5f) / Lobes * 2 - 1, rise = 1 - MathF.Pow(MathF.Abs(along - .25f * (Noise.Hash(seed, 9) - .5f)), 1.6f);
            float radius = 22 + 34 * rise * (.55f + .45f * Noise.Hash(seed, i, 1)), px = along * 158, py = -radius * .45f - 62 * rise * Noise.Hash(seed, i, 2);
            Add(px, py, radius);
            for (int k = 0; k < 6; k++)
            {
                (float sin, float cos) = MathF.SinCos((k + Noise.Hash(seed, i, k + 3)) * MathF.PI / 6);
                // The angles span half a turn and the sine is subtracted, so the small balls sit
                // on the upper side of their lobe.
                Add(px + cos * radius * .82f, py - sin * radius * .78f, radius * (.30f + .26f * Noise.Hash(seed, i, k + 13)));
            }
        }
        // Only after all balls are in, or their creases would remain. The reach grows with the
        // cloud and is at least 1, so small clouds are softened too.
        Soften(heap, width, height, Math.Max(1, (int)(5.5f * size)));
        Light(canvas, heap, width, height, ((int)(at.X - width / 2f), (int)at.Y - height + below), near, haze, size, height - below, seed);

        void Add(float px, float py, float radius)
        {
            (px, py, radius) = (px * size + width / 2f, py * size + height - below, radius * size);
            for (int y = Math.Max(0, (int)(py - radius)); y < Math.Min(height, py + radius); y++)
                for (int column = Math.Max(0, (int)(px - radius)); column < Math.Min(width, px + radius); column++)
                {
                    float inside = radius * radius - (column - px) * (column - px) - (y - py) * (y - py);
                    // The height of a sphere over this pixel. Taking the larger value joins
                    // overlapping balls; a sum would swell where they meet.
                    if (inside > 0) heap[y * width + column] = MathF.Max(heap[y * width + column], MathF.Sqrt(inside));
                }
        }
    }

    /// <summary>Each value becomes the average of those around it, first along the rows, then along the columns.</summary>
    private static void Soften(float[] heap, int width, int height, int reach)
    {
        // Holds the unchanged values of one row or column while the averages overwrite them in
        // heap, so it needs the length of the longer side.
        var line = new float[Math.Max(width, height)];
        for (int y = 0; y < height; y++) Along(y * width, 1, width);
        for (int x = 0; x < width; x++) Along(x, width, height);

        void Along(int from, int step, int count)
        {
            float sum = 0;
            for (int i = 0; i < count; i++) line[i] = heap[from + i * step];
            // A running sum: each step adds the value entering the window and drops the one
            // leaving it, so the cost doesn't grow with reach. Starting at -reach fills the window
            // before the first result is written.
            for (int i = -reach; i < count; i++)
            {
                if (i + reach < count) sum += line[i + reach];
                if (i - reach > 0) sum -= line[i - reach - 1];
                // Divides by the full window at the borders too, so what lies outside counts as
                // empty and the heap thins out there.
                if (i >= 0) heap[from + i * step] = sum / (2 * reach + 1);
            }
        }
    }

    private static void Light(Canvas canvas, float[] heap, int width, int height, (int X, int Y) at, float near, Vector3 haze, float size, int floor, int seed)
    {
        // At night they have only what light the air has.
        float day = Curve.Smooth(.25f, .6f, Vector3.Dot(haze, new(.3f, .6f, .1f)));
        Vector3 shade = Vector3.Lerp(haze, Colour.Hex("C6CEF2"), float.Lerp(.1f, 1, day)), middle = Vector3.Lerp(haze, Colour.Hex("F1ECF8"), float.Lerp(.2f, 1, day));
        Vector3 light = Vector3.Lerp(haze, Colour.Hex("FFFBF2"), float.Lerp(.3f, 1, day));
        // Skips the outermost rows, since the slope needs a neighbour on each side, and the rows
        // that would fall outside the canvas.
        for (int y = Math.Max(1, -at.Y); y < Math.Min(height - 1, canvas.Height - at.Y); y++)
        {
            float flat = Curve.Smooth(floor + 30 * size, floor - 16 * size, y), up = Curve.Saturate((floor - y) / (120 * size));
            for (int x = 1; x < width - 1; x++)
            {
                int i = y * width + x;
                if (heap[i] <= 0) continue;
                float wisp = Noise.Value(x / size * .05f, y / size * .08f, seed), thick = heap[i] / size;
                // The noise shifts the thickness at which the cloud begins and becomes dense,
                // which frays its edge. Thickness was divided by size, so large and small clouds
                // fray alike.
                float alpha = Curve.Smooth(1 + 7 * wisp, 13 + 9 * wisp, thick) * flat * float.Lerp(.6f, .97f, near);
                if (alpha <= 0) continue;
                float across = heap[i + 1] - heap[i - 1], down = heap[i + width] - heap[i - width];
                // Differences between neighbours give the slope, and the root keeps steep ones
                // within bounds. Sides that face up, and a little to the left, come out brightest,
                // as do the higher parts.
                float lit = (across * .45f + down) / MathF.Sqrt(4 + across * across + down * down) * .40f + .30f + .60f * up + (wisp - .5f) * .12f;
                Vector3 colour = Vector3.Lerp(Vector3.Lerp(shade, middle, Curve.Smooth(0, .5f, lit)), light, Curve.Smooth(.36f, .82f, lit));
                int column = at.X + x;
                // A cloud may reach over either side and goes on at the other. The second
                // remainder is needed because the first keeps the sign: column -5 of 2304 becomes
                // 2299.
                ref Vector4 pixel = ref canvas[(column % canvas.Width + canvas.Width) % canvas.Width, at.Y + y];
                pixel = Canvas.Over(Vector3.Lerp(haze, colour, float.Lerp(.55f, 1, near)), alpha) + pixel * (1 - alpha);
            }
        }
    }

    /// <summary>A mountain ridge, lit on its left slopes; the two farthest carry snow.</summary>
    private static void Ridge(Canvas canvas, int layer, Vector3 haze, int seed)
    {
        int height = canvas.Height;
        Vector3 rock = Vector3.Lerp(Colour.Hex("8FA6D8"), Colour.Hex("6F9BB0"), layer / 3f), sunny = Vector3.Lerp(rock, Colour.Hex("FFEFD8"), .42f);
        Vector3 snow = Colour.Hex("D5DCF6");
        // Spurs are measured as if the picture were 1536 wide, so their pattern keeps its
        // proportions at other widths.
        float size = 1536f / canvas.Width;
        for (int x = 0; x < canvas.Width; x++)
        {
            float top = Crest(x), slope = Crest(x + 5) - Crest(x - 5);
            for (int y = Math.Max(0, (int)top - 1); y < height; y++)
            {
                float alpha = Curve.Saturate(y - top + .5f), depth = (y - top) / (height * .30f);
                float down = y - top, spur = Spurs(x * size, down * size, layer);
                float lit = Curve.Smooth(-5, 5, slope + spur * 11);
                Vector3 colour = Vector3.Lerp(rock * .96f, sunny, lit);
                // Full snow down to a depth of .16 and none below .30, which for a height of 768
                // is about 37 and 69 rows under the crest. The spurs make its lower edge uneven.
                if (layer < 2) colour = Vector3.Lerp(colour, Vector3.Lerp(snow, Vector3.One, lit), Curve.Smooth(.30f, .16f, depth + spur * .16f));
                // Grows with depth, so the mountains dissolve towards their feet; the farthest
                // begins at .34 and the nearest at .19.
                colour = Vector3.Lerp(colour, haze, Curve.Saturate(.34f - layer * .05f + depth * .75f));
                ref Vector4 pixel = ref canvas[x, y];
                pixel = Canvas.Over(colour, alpha) + pixel * (1 - alpha);
            }
        }

        // Ridges that fan out downwards: light on one side, shade on the other.
        static float Spurs(float x, float down, int layer)
        {
            // The sideways shift grows with the distance below the crest, which lets the spurs
            // spread as they descend.
            float lean = x + down * .55f * MathF.Sin(x * .021f + layer), coarse = Noise.Value(lean * .045f, down * .012f, 3 + layer) - .5f;
            return coarse + .5f * (Noise.Value(lean * .13f + down * .05f, down * .03f, 5 + layer) - .5f);
        }

        float Crest(float x)
        {
            float sum = 0, strength = 1, frequency = (2.2f + layer * 1.3f) / canvas.Width;
            for (int octave = 0; octave < 5; octave++)
            {
                // Folds the noise so that its middle value becomes a sharp top, which gives
                // pointed summits instead of round hills. Each octave adds finer and weaker ones.
                sum += strength * (1 - MathF.Abs(Noise.Value(x * frequency, octave * 9.1f + seed, layer) * 2 - 1));
                strength *= .46f;
                frequency *= 2.1f;
            }
            // The five strengths sum to about 1.81, so for noise from 0 to 1 the farthest crest
            // stays between .57 and .90 of the height, and the nearest between .85 and .97.
            return height * (.80f + layer * .045f) - height * (.34f - layer * .07f) * (sum / 1.9f - .28f);
        }
    }
}
