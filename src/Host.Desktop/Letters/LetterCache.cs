using Host.Desktop.Flat;
using Raylib_cs;

namespace Host.Desktop.Letters;

/// <summary>A letter in one size: its cells for the body and for the outline, and where they lie from the line's upper left corner.</summary>
internal readonly record struct Letter(Cell Body, Cell Outline, int X, int Y, float Advance)
{
    public bool Visible => Body.Width > 0;
}

/// <summary>Draws letters into the atlas when they are first needed.</summary>
internal sealed unsafe class LetterCache
{
    private readonly Atlas atlas;
    private readonly Dictionary<(int Letter, int Size, LetterStyle Style), Letter> known = [];

    // Kept between letters: numbers that grow and shrink bring many new sizes in the middle of a fight.
    private float[] drawnRoom = [], strongRoom = [], wideRoom = [];
    private byte[] pixelRoom = [];

    public LetterCache(Atlas atlas)
    {
        this.atlas = atlas;
        atlas.Emptied += known.Clear;
    }

    public int Count => known.Count;

    /// <summary>The strokes of smaller bold letters would run together. Korean ones have more of them in the same room.</summary>
    private static int SmallestBold(int letter) =>
        letter is >= 0x1100 and < 0x1200 or >= 0x3130 and < 0x3190 or >= 0xAC00 and < 0xD7A4 ? 16 : 13;

    /// <summary>Thickness of the outlines in a size, in pixels.</summary>
    private static int Rim(int size) => size >= 30 ? 3 : 2;

    /// <summary>The size is the height of the line in pixels; bold letters are half a pixel stronger than their font, unless they are so small that they would run together.</summary>
    public Letter Get(int letter, int size, LetterStyle style)
    {
        // Slanting is up to whoever draws the cell.
        style &= LetterStyle.Bold;
        if (!known.TryGetValue((letter, size, style), out var found)) known[(letter, size, style)] = found = Make(letter, size, style);
        return found;
    }

    private Letter Make(int letter, int size, LetterStyle style)
    {
        float advance = Fonts.Advance(letter, style) * size;
        if (size < SmallestBold(letter)) style = LetterStyle.Plain;
        if (letter <= ' ' || letter == 0xA0 || Fonts.Find(letter, style) is not { } font) return new(default, default, 0, 0, advance);
        int code = letter;
        fixed (byte* data = font.Data)
        {
            var drawn = Raylib.LoadFontData(data, font.Data.Length, size, &code, 1, FontType.Default);
            if (drawn is null) return new(default, default, 0, 0, advance);
            try
            {
                if (drawn->Image.Width <= 0 || drawn->Image.Data is null) return new(default, default, 0, 0, advance);
                int lift = (int)MathF.Round((Fonts.Ascent(style) - font.Ascent) * size);
                return Store(drawn, size, style == LetterStyle.Bold, lift, advance);
            }
            finally { Raylib.UnloadFontData(drawn, 1); }
        }
    }

    private Letter Store(GlyphInfo* drawn, int size, bool strong, int lift, float advance)
    {
        int width = drawn->Image.Width, height = drawn->Image.Height, rim = Rim(size), border = rim + 1;
        var coverage = Room(ref drawnRoom, width * height);
        var source = new ReadOnlySpan<byte>(drawn->Image.Data, width * height);
        for (int i = 0; i < coverage.Length; i++) coverage[i] = source[i] / 255f;
        if (strong) coverage = Strengthen(coverage, Room(ref strongRoom, coverage.Length), width, height, size);
        // Body and outline side by side in one cell.
        int fullWidth = width + 2 * border, fullHeight = height + 2 * border, row = fullWidth * 2 + 2;
        var pixels = Room(ref pixelRoom, row * fullHeight * 4);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                Put(pixels, ((y + border) * row + x + border) * 4, MathF.Pow(coverage[y * width + x], .8f));
        Widen(coverage, Room(ref wideRoom, fullWidth * fullHeight), width, height, rim, pixels, row, fullWidth + 2);
        var cell = atlas.Add(row, fullHeight, pixels);
        return new(cell with { Width = fullWidth }, cell with { X = cell.X + fullWidth + 2, Width = fullWidth }, drawn->OffsetX - border, drawn->OffsetY - border + lift, advance);
    }

    private static Span<T> Room<T>(ref T[] kept, int length)
    {
        if (kept.Length < length) kept = new T[length];
        var room = kept.AsSpan(0, length);
        room.Clear();
        return room;
    }

    private static Span<float> Strengthen(ReadOnlySpan<float> from, Span<float> to, int width, int height, int size)
    {
        float share = size >= 26 ? .85f : .5f, upright = size >= 26 ? .6f : 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = y * width + x;
                float near = 0;
                if (x > 0) near = from[at - 1];
                if (x < width - 1) near = MathF.Max(near, from[at + 1]);
                if (y > 0) near = MathF.Max(near, from[at - width] * upright);
                if (y < height - 1) near = MathF.Max(near, from[at + width] * upright);
                to[at] = MathF.Max(from[at], near * share);
            }
        return to;
    }

    private static void Widen(ReadOnlySpan<float> from, Span<float> best, int width, int height, int rim, Span<byte> pixels, int row, int left)
    {
        int border = rim + 1, fullWidth = width + 2 * border, fullHeight = height + 2 * border;
        for (int dy = -rim; dy <= rim; dy++)
            for (int dx = -rim; dx <= rim; dx++)
            {
                float reach = Math.Clamp(rim + .5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (reach <= 0) continue;
                for (int y = 0; y < height; y++)
                {
                    int to = (y + dy + border) * fullWidth + dx + border;
                    for (int x = 0; x < width; x++) best[to + x] = MathF.Max(best[to + x], from[y * width + x] * reach);
                }
            }
        for (int y = 0; y < fullHeight; y++)
            for (int x = 0; x < fullWidth; x++) Put(pixels, (y * row + left + x) * 4, best[y * fullWidth + x]);
    }

    private static void Put(Span<byte> pixels, int at, float coverage)
    {
        byte value = (byte)(coverage * 255 + .5f);
        pixels[at] = pixels[at + 1] = pixels[at + 2] = pixels[at + 3] = value;
    }
}
