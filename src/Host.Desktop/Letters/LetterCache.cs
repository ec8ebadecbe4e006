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
    private readonly List<FontFile> fonts;
    private readonly Dictionary<(int Letter, int Size, bool Strong), Letter> known = [];

    public LetterCache(Atlas atlas, List<FontFile> fonts)
    {
        (this.atlas, this.fonts) = (atlas, fonts);
        atlas.Emptied += known.Clear;
    }

    public int Count => known.Count;

    /// <summary>Thickness of the outlines in a size, in pixels.</summary>
    private static int Rim(int size) => size >= 30 ? 3 : 2;

    /// <summary>The size is the height of the line in pixels; strong letters are half a pixel bolder.</summary>
    public Letter Get(int letter, int size, bool strong)
    {
        if (!known.TryGetValue((letter, size, strong), out var found)) known[(letter, size, strong)] = found = Make(letter, size, strong);
        return found;
    }

    private Letter Make(int letter, int size, bool strong)
    {
        if (fonts.Count == 0) return default;
        float advance = fonts[0].Advance(letter) * size;
        if (letter <= ' ' || letter == 0xA0) return new(default, default, 0, 0, advance);
        // Some fonts list syllables that they leave blank, so the picture decides, not the table.
        foreach (var font in fonts)
        {
            if (!font.Has(letter)) continue;
            int code = letter;
            fixed (byte* data = font.Data)
            {
                var drawn = Raylib.LoadFontData(data, font.Data.Length, size, &code, 1, FontType.Default);
                if (drawn is null) continue;
                try
                {
                    if (drawn->Image.Width <= 0 || drawn->Image.Data is null) continue;
                    int lift = (int)MathF.Round((fonts[0].Ascent - font.Ascent) * size);
                    return Store(drawn, size, strong, lift, font == fonts[0] ? advance : font.Advance(letter) * size);
                }
                finally { Raylib.UnloadFontData(drawn, 1); }
            }
        }
        return new(default, default, 0, 0, advance);
    }

    private Letter Store(GlyphInfo* drawn, int size, bool strong, int lift, float advance)
    {
        int width = drawn->Image.Width, height = drawn->Image.Height, rim = Rim(size), border = rim + 1;
        var coverage = new float[width * height];
        var source = new ReadOnlySpan<byte>(drawn->Image.Data, width * height);
        for (int i = 0; i < coverage.Length; i++) coverage[i] = source[i] / 255f;
        if (strong) coverage = Strengthen(coverage, width, height, size);
        // Body and outline side by side in one cell.
        int fullWidth = width + 2 * border, fullHeight = height + 2 * border, row = fullWidth * 2 + 2;
        var pixels = new byte[row * fullHeight * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                Put(pixels, ((y + border) * row + x + border) * 4, MathF.Pow(coverage[y * width + x], .8f));
        Widen(coverage, width, height, rim, pixels, row, fullWidth + 2);
        var cell = atlas.Add(row, fullHeight, pixels);
        return new(cell with { Width = fullWidth }, cell with { X = cell.X + fullWidth + 2, Width = fullWidth }, drawn->OffsetX - border, drawn->OffsetY - border + lift, advance);
    }

    private static float[] Strengthen(float[] from, int width, int height, int size)
    {
        var to = new float[from.Length];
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

    private static void Widen(float[] from, int width, int height, int rim, byte[] pixels, int row, int left)
    {
        int border = rim + 1, fullWidth = width + 2 * border, fullHeight = height + 2 * border;
        var best = new float[fullWidth * fullHeight];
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

    private static void Put(byte[] pixels, int at, float coverage)
    {
        byte value = (byte)(coverage * 255 + .5f);
        pixels[at] = pixels[at + 1] = pixels[at + 2] = pixels[at + 3] = value;
    }
}
