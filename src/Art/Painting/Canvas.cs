using System.Numerics;
using Art.Painting.IconDrawings;

namespace Art.Painting;

/// <summary>
/// Paints distance shapes into floating-point pixels. The origin is in the middle, y runs downwards;
/// <see cref="Scale"/> is pixels per unit, so a drawing can be painted at any size.
/// </summary>
internal sealed class Canvas
{
    /// <summary>Most shapes lie outside most of the picture: a block of this many pixels is skipped after one look at its middle.</summary>
    private const int Block = 8;

    private static readonly Vector3 outlineBase = new(.03f, .015f, .05f), outlineTint = new(.22f, .15f, .24f);
    private static readonly Vector3 sun = Vector3.Normalize(new(-.45f, -.72f, .62f)), glint = Vector3.Normalize(sun + Vector3.UnitZ);
    private readonly int width, height;
    private readonly float scale;
    private readonly Vector2 middle, turn;
    private readonly Vector4[] pixels;

    /// <summary>From 0, where drawings are signs with a firm outline, to 1, where they are rounded bodies in the light.</summary>
    private readonly float volume;

    public Canvas(int width, int height, float scale = 1, float volume = 0)
    {
        (this.width, this.height, this.scale, this.volume) = (width, height, scale, volume);
        (middle, turn, pixels) = (new Vector2(width, height) / 2, Vector2.UnitX, new Vector4[width * height]);
    }

    private Canvas(Canvas whole, Vector2 at, float size, float degrees)
    {
        (width, height, scale, volume, pixels) = (whole.width, whole.height, whole.scale * size, whole.volume, whole.pixels);
        (middle, turn) = (whole.middle + at * whole.scale, new(MathF.Cos(degrees * Curve.Degree), MathF.Sin(degrees * Curve.Degree)));
    }

    public int Width => width;
    public int Height => height;
    public float Scale => scale;
    public float Volume => volume;
    public ref Vector4 this[int x, int y] => ref pixels[y * width + x];

    public Vector2 At(int x, int y)
    {
        var p = (new Vector2(x + .5f, y + .5f) - middle) / scale;
        return new(p.X * turn.X + p.Y * turn.Y, p.Y * turn.X - p.X * turn.Y);
    }

    /// <summary>For a whole drawing as a part of this one: it lands on the same pixels, smaller, with its middle at that point.</summary>
    public Canvas Part(float x, float y, float size, float degrees = 0) => new(this, new(x, y), size, degrees);

    /// <summary>How much of a pixel is covered at that distance from an edge.</summary>
    public float Cover(float distance) => Curve.Saturate(.5f - distance * scale);

    public static Vector4 Over(Vector3 colour, float alpha) => new(colour * alpha, alpha);

    /// <summary>Lays a colour, already multiplied with its alpha, over every pixel.</summary>
    public Canvas Each(Func<Vector2, Vector4> colour)
    {
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                Vector4 c = colour(At(x, y));
                if (c != Vector4.Zero) this[x, y] = c + this[x, y] * (1 - c.W);
            }
        return this;
    }

    /// <summary>Lays a colour over the pixels up to some units around a shape; the function also gets the distance to its edge.</summary>
    /// <param name="depth">How far inside the distance still matters to the function; deeper down it may be told any large one.</param>
    public Canvas Around(Shape shape, float reach, float depth, Func<Vector2, float, Vector4> colour)
    {
        Visit(shape, reach, depth, (ref Vector4 pixel, Vector2 p, float distance) =>
        {
            Vector4 c = colour(p, distance);
            if (c != Vector4.Zero) pixel = c + pixel * (1 - c.W);
        });
        return this;
    }

    public delegate void Visitor(ref Vector4 pixel, Vector2 p, float distance);

    /// <summary>Calls a function for every pixel within <paramref name="reach"/> of a shape; see <see cref="Around"/>.</summary>
    public void Visit(Shape shape, float reach, float depth, Visitor visitor)
    {
        float blockRadius = Block * .71f / scale, pixel = 1 / scale;
        for (int top = 0; top < height; top += Block)
        {
            for (int left = 0; left < width; left += Block)
            {
                // Some distances are estimates, hence the allowances.
                float middle = shape(At(left + Block / 2, top + Block / 2));
                if (middle * .7f > blockRadius + reach + pixel) continue;
                bool inside = middle * .35f < -(blockRadius + depth + pixel);
                for (int y = top; y < Math.Min(top + Block, height); y++)
                {
                    for (int x = left; x < Math.Min(left + Block, width); x++)
                    {
                        Vector2 p = At(x, y);
                        float distance = inside ? middle : shape(p);
                        if (distance <= reach + pixel) visitor(ref pixels[y * width + x], p, distance);
                    }
                }
            }
        }
    }

    public Canvas Fill(Shape shape, Vector3 colour, float alpha = 1) => Around(shape, 0, 0, (_, d) => Over(colour, Cover(d) * alpha));

    public Canvas Gradient(Shape shape, Vector3 top, Vector3 bottom, float from, float to, float alpha = 1) =>
        Around(shape, 0, 0, (p, d) => Over(Vector3.Lerp(top, bottom, Curve.Smooth(from, to, p.Y)), Cover(d) * alpha));

    /// <summary>Fades out over <paramref name="reach"/> units around the shape.</summary>
    public Canvas Glow(Shape shape, Vector3 colour, float reach, float alpha, float falloff = 2) =>
        Around(shape, reach, 0, (_, d) => Over(colour, MathF.Pow(Curve.Saturate(1 - MathF.Max(d, 0) / reach), falloff) * alpha));

    /// <summary>A soft line along the inside of the edge.</summary>
    public Canvas InnerGlow(Shape shape, Vector3 colour, float reach, float alpha) =>
        Around(shape, 0, reach, (_, d) => Over(colour, Cover(d) * alpha * MathF.Pow(Curve.Saturate(1 + d / reach), 1.6f)));

    /// <summary>The house style for a solid thing: dark outline, lighter above than below, a bevel lit from the upper left.</summary>
    /// <param name="shine">Strength of the bevel; below 0 the shape looks pressed in.</param>
    public Canvas Solid(Shape shape, Vector3 colour, float bevel = 3, float outline = 2.2f, float shine = .55f)
    {
        if (volume > 0) return Body(shape, colour, bevel, outline, shine);
        Vector3 top = Colour.Lighter(colour, .30f), bottom = colour * new Vector3(.84f, .74f, .84f);
        Vector3 rim = colour * outlineTint + outlineBase;
        return Shaded(shape, outline, bevel, rim, top, bottom, (p, edge, c) =>
        {
            float light = Vector2.Dot(Facing(shape, p), new(-.5f, -.86f)) * edge * shine;
            return light > 0 ? Colour.Lighter(c, light * .75f) : c * (1 + light * .6f);
        });
    }

    /// <summary>Outlined, from one colour above to another below, and lit near the edge.</summary>
    /// <param name="lit">Of a point, how near the edge it is from 0 to 1, and its colour.</param>
    private Canvas Shaded(Shape shape, float line, float bevel, Vector3 rim, Vector3 top, Vector3 bottom, Func<Vector2, float, Vector3, Vector3> lit)
    {
        (float low, float high) = Extent(shape);
        return Around(shape, line, bevel, (p, d) =>
        {
            Vector4 around = line > 0 ? Over(rim, Cover(d - line)) : default;
            float cover = Cover(d);
            if (cover <= 0) return around;
            Vector3 c = Vector3.Lerp(top, bottom, Curve.Smooth(low, high, p.Y));
            float edge = Curve.Saturate(1 + d / bevel);
            return Over(edge > 0 ? lit(p, edge, c) : c, cover) + around * (1 - cover);
        });
    }

    /// <summary>A solid thing seen from near: round and clear, with one hard glint, a thin rim of light inside a fine outline in its own colour,
    /// and a shadow on what it lies before.</summary>
    private Canvas Body(Shape shape, Vector3 colour, float bevel, float outline, float shine)
    {
        const float Reach = 3.6f, Rim = 1.5f;
        float round = bevel * 2.6f, line = outline * float.Lerp(.86f, .5f, volume);
        colour = Paints.Clear(colour);
        Vector3 deep = Paints.Deep(colour), edge = Vector3.Lerp(Paints.Deep(deep) * .34f, Paints.Deep(deep) * .5f, volume) + outlineBase;
        Vector3 top = Colour.Lighter(colour, .16f), bottom = Vector3.Lerp(colour, deep, .85f), bright = Colour.Lighter(Paints.Bright(colour), .3f);
        Shape fallen = shape.Move(.8f, 1.5f);
        Visit(fallen, Reach, 0, (ref Vector4 pixel, Vector2 _, float d) =>
        {
            float dark = 1 - .5f * volume * MathF.Pow(Curve.Saturate(1 - MathF.Max(d, 0) / Reach), 1.6f);
            pixel = new(pixel.X * dark, pixel.Y * dark, pixel.Z * dark, pixel.W);
        });
        // Small parts have no room for a rim.
        float rim = shine > 0 ? Curve.Smooth(2.5f, 4.5f, bevel) : 0;
        return Shaded(shape, line, round, edge, top, bottom, (p, near, c) =>
        {
            // The surface turns away from the eye towards its edge.
            Vector2 slope = Slope(shape, p, round * .3f), lean = slope * (near * near * .9f * MathF.Sign(shine));
            Vector3 normal = new(lean, MathF.Sqrt(MathF.Max(0, 1 - lean.LengthSquared())));
            float light = Vector3.Dot(normal, sun) - sun.Z;
            c = light > 0 ? Vector3.Lerp(c, bright, light * .95f) : Vector3.Lerp(c, deep * .82f, MathF.Min(1, light * -1.1f));
            c = Colour.Lighter(c, .95f * Curve.Smooth(.968f, .988f, Vector3.Dot(normal, glint)));
            float within = (1 - near) * round, towards = .5f - .5f * Vector2.Dot(slope, new(.5f, .86f));
            return Vector3.Lerp(c, bright, rim * Curve.Smooth(Rim, Rim * .5f, within) * (.3f + .6f * towards));
        });
    }

    /// <summary>A whole drawing made smaller, with its middle at a point.</summary>
    public Canvas Inset(float x, float y, float size, Action<Canvas> draw)
    {
        var small = new Canvas(width, height, scale * size, volume);
        draw(small);
        int right = (int)MathF.Round(x * scale), down = (int)MathF.Round(y * scale);
        for (int row = Math.Max(0, down); row < Math.Min(height, height + down); row++)
        {
            for (int column = Math.Max(0, right); column < Math.Min(width, width + right); column++)
            {
                Vector4 above = small[column - right, row - down];
                if (above.W > 0) this[column, row] = above + this[column, row] * (1 - above.W);
            }
        }
        return this;
    }

    /// <summary>Puts another picture over this one. What doesn't fit is left out.</summary>
    public void Lay(Canvas above, int left, int top)
    {
        for (int y = Math.Max(0, -top); y < Math.Min(above.Height, height - top); y++)
            for (int x = Math.Max(0, -left); x < Math.Min(above.Width, width - left); x++)
            {
                var colour = above[x, y];
                ref var pixel = ref this[x + left, y + top];
                pixel = colour + pixel * (1 - colour.W);
            }
    }

    /// <summary>Darkens what lies under the drawing, as if it stood a little above its background.</summary>
    public Canvas DropShadow(int reach, float alpha)
    {
        for (int x = 0; x < width; x++)
        {
            for (int y = height - 1; y >= 0; y--)
            {
                float shadow = 0;
                for (int k = 1; k <= reach && k <= y; k++) shadow = MathF.Max(shadow, this[x, y - k].W * (1 - k / (reach + 2f)));
                ref Vector4 pixel = ref this[x, y];
                pixel += new Vector4(0, 0, 0, shadow * alpha) * (1 - pixel.W);
            }
        }
        return this;
    }

    /// <summary>Half the size, each pixel from four.</summary>
    public Canvas Half()
    {
        var half = new Canvas(width / 2, height / 2, scale / 2);
        for (int y = 0; y < half.Height; y++)
            for (int x = 0; x < half.Width; x++)
                half[x, y] = (this[2 * x, 2 * y] + this[2 * x + 1, 2 * y] + this[2 * x, 2 * y + 1] + this[2 * x + 1, 2 * y + 1]) / 4;
        return half;
    }

    public ImageData ToImage()
    {
        var bytes = new byte[pixels.Length * 4];
        for (int i = 0; i < pixels.Length; i++)
        {
            Vector4 v = Vector4.Clamp(pixels[i], Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
            (bytes[i * 4], bytes[i * 4 + 1], bytes[i * 4 + 2], bytes[i * 4 + 3]) = ((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
        }
        return new ImageData(width, height, bytes);
    }

    /// <summary>The direction away from the shape.</summary>
    private static Vector2 Facing(Shape shape, Vector2 p)
    {
        const float Step = .6f;
        Vector2 slope = new(shape(p + new Vector2(Step, 0)) - shape(p - new Vector2(Step, 0)), shape(p + new Vector2(0, Step)) - shape(p - new Vector2(0, Step)));
        return slope == Vector2.Zero ? slope : Vector2.Normalize(slope);
    }

    /// <summary>The direction away from the shape, shorter where several edges are about as near.</summary>
    private static Vector2 Slope(Shape shape, Vector2 p, float step) =>
        new Vector2(shape(p + new Vector2(step, 0)) - shape(p - new Vector2(step, 0)), shape(p + new Vector2(0, step)) - shape(p - new Vector2(0, step))) / (2 * step);

    /// <summary>Where the shape begins and ends from top to bottom.</summary>
    private (float Low, float High) Extent(Shape shape)
    {
        float low = float.MaxValue, high = float.MinValue;
        for (int y = 0; y < height; y += 2)
        {
            for (float x = 0; x < width;)
            {
                Vector2 p = At((int)x, y);
                float distance = shape(p);
                if (distance < 0)
                {
                    (low, high) = (MathF.Min(low, p.Y), MathF.Max(high, p.Y));
                    break;
                }
                x += MathF.Max(2, distance * .7f * scale);
            }
        }
        return low > high ? (0, 1) : (low, high);
    }
}
