using System.Numerics;
using Host.Desktop.Flat;

namespace Host.Desktop.Letters;

/// <summary>A letter in one size, as a body or an outline: its cell, and where that lies from the line's upper left corner.</summary>
internal readonly record struct Letter(Cell Cell, int X, int Y, float Advance)
{
    public bool Visible => Cell.Width > 0;
}

/// <summary>Draws letters into the atlas when they are first needed.</summary>
internal sealed class LetterCache
{
    private readonly Atlas atlas;
    private readonly LetterPen pen = new();
    private readonly Dictionary<long, Letter> known = [];

    // Kept between letters, like the rooms of the pen.
    private float[] wideRoom = [];
    private byte[] pixelRoom = [];

    public LetterCache(Atlas atlas)
    {
        this.atlas = atlas;
        atlas.Emptied += known.Clear;
    }

    public int Count => known.Count;

    /// <summary>In how many steps letters of a size move by one pixel. The smaller they are, the sooner uneven gaps are seen.</summary>
    public static int Steps(int size) => size <= 20 ? 4 : size <= 32 ? 2 : 1;

    /// <summary>Thickness of the outlines in a size, in pixels.</summary>
    private static int Rim(int size, LetterStyle style) => Fonts.IsGreat(style) ? Math.Max(2, size / 13) : size >= 30 ? 3 : 2;

    /// <param name="size">The height of the line in pixels.</param>
    /// <param name="shift">How many <see cref="Steps"/> right of a pixel's edge the letter begins.</param>
    public Letter Get(int letter, int size, LetterStyle style, int shift, bool outline)
    {
        // Slanting is up to whoever draws the cell.
        style = Fonts.IsGreat(style) ? LetterStyle.Great : style & LetterStyle.Bold;
        long key = (((((long)letter << 8) + size) * 8 + (int)style) * 4 + shift) * 2 + (outline ? 1 : 0);
        if (!known.TryGetValue(key, out var found)) known[key] = found = Make(letter, size, style, shift, outline);
        return found;
    }

    private Letter Make(int letter, int size, LetterStyle style, int shift, bool outline)
    {
        float advance = Fonts.Advance(letter, style) * size;
        if (!pen.Draw(letter, size, style, (float)shift / Steps(size))) return new(default, 0, 0, advance);
        int rim = outline ? Rim(size, style) + 1 : 0, width = pen.Width + 2 * rim, height = pen.Height + 2 * rim;
        var coverage = outline ? Widen(pen.Coverage, pen.Width, pen.Height, rim) : pen.Coverage;
        if (pixelRoom.Length < coverage.Length * 4) pixelRoom = new byte[coverage.Length * 4];
        // Light strokes on the dark panels would look too thin, the finest most of all.
        float strength = outline ? 1 : size < 16 ? .68f : .8f;
        for (int i = 0; i < coverage.Length; i++) pixelRoom.AsSpan(i * 4, 4).Fill((byte)(MathF.Pow(coverage[i], strength) * 255 + .5f));
        return new(atlas.Add(width, height, pixelRoom.AsSpan(0, coverage.Length * 4)), pen.X - rim, pen.Y - rim, advance);
    }

    // Within a frame of empty pixels, one wider than the strokes grow.
    private ReadOnlySpan<float> Widen(ReadOnlySpan<float> from, int width, int height, int frame)
    {
        int fullWidth = width + 2 * frame, length = fullWidth * (height + 2 * frame), rim = frame - 1;
        if (wideRoom.Length < length) wideRoom = new float[length];
        var wide = wideRoom.AsSpan(0, length);
        wide.Clear();
        for (int dy = -rim; dy <= rim; dy++)
            for (int dx = -rim; dx <= rim; dx++)
            {
                float reach = Math.Clamp(rim + .5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (reach <= 0) continue;
                for (int y = 0; y < height; y++)
                {
                    var row = from.Slice(y * width, width);
                    var to = wide.Slice((y + dy + frame) * fullWidth + dx + frame, width);
                    int x = 0;
                    for (; x <= width - Vector<float>.Count; x += Vector<float>.Count)
                        Vector.Max(new Vector<float>(to[x..]), new Vector<float>(row[x..]) * reach).CopyTo(to[x..]);
                    for (; x < width; x++) to[x] = MathF.Max(to[x], row[x] * reach);
                }
            }
        return wide;
    }
}
