using Raylib_cs;

namespace Host.Desktop.Letters;

/// <summary>Draws single letters, finer than the pixels they get, so that strokes keep their strength and place between two pixels.</summary>
internal sealed unsafe class LetterPen
{
    // Kept between letters: numbers that grow and shrink bring many new sizes in the middle of a fight.
    private byte[] fineRoom = [], wideRoom = [], tallRoom = [];
    private float[] coverageRoom = [];

    /// <summary>How much of each pixel the last letter covers, row by row.</summary>
    public ReadOnlySpan<float> Coverage => coverageRoom.AsSpan(0, Width * Height);

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Where the first pixel lies, from the upper left corner of the letter's line.</summary>
    public int X { get; private set; }
    public int Y { get; private set; }

    /// <summary>False for letters without strokes.</summary>
    /// <param name="shift">How far right of a pixel's edge the letter begins, from 0 to 1.</param>
    public bool Draw(int letter, int size, LetterStyle style, float shift)
    {
        if (letter <= ' ' || letter == 0xA0 || Fonts.Find(letter, style) is not { } font) return false;
        int parts = size <= 24 ? 4 : 2, code = letter;
        fixed (byte* data = font.Data)
        {
            var drawn = Raylib.LoadFontData(data, font.Data.Length, size * parts, &code, 1, FontType.Default);
            if (drawn is null) return false;
            try
            {
                if (drawn->Image.Width <= 0 || drawn->Image.Data is null) return false;
                int feet = (int)(font.Ascent * size) + (int)MathF.Round((Fonts.Ascent(style) - font.Ascent) * size);
                int left = drawn->OffsetX + (int)MathF.Round(shift * parts);
                int top = drawn->OffsetY - (int)(font.Ascent * size * parts) + feet * parts;
                var (across, upright) = Fonts.IsGreat(style) ? (size * .022f, 0)
                    : style == LetterStyle.Bold ? Strength(size)
                    : (PlainStrength(size), 0);
                Shrink(new(drawn->Image.Data, drawn->Image.Width * drawn->Image.Height), drawn->Image.Width, left, top, parts, across * parts, upright * parts);
                return true;
            }
            finally { Raylib.UnloadFontData(drawn, 1); }
        }
    }

    /// <summary>By how many pixels bold strokes are wider and higher than their font draws them, on each side.</summary>
    private static (float Across, float Upright) Strength(int size) => size >= 26 ? (.4f, .25f) : (Math.Clamp((size - 12) * .06f, 0, .25f), 0);

    /// <summary>The smallest letters would look thin and pale without it, Korean ones most of all.</summary>
    private static float PlainStrength(int size) => Math.Clamp((20 - size) * .03f, 0, .15f);

    private void Shrink(ReadOnlySpan<byte> source, int sourceWidth, int left, int top, int parts, float across, float upright)
    {
        int sourceHeight = source.Length / sourceWidth;
        // A frame of empty parts, as wide as the strokes grow.
        int frame = across > 0 || upright > 0 ? (int)MathF.Ceiling(MathF.Max(across, upright)) : 0;
        int x0 = Floor(left - frame, parts), y0 = Floor(top - frame, parts);
        int x1 = Floor(left + sourceWidth + frame + parts - 1, parts), y1 = Floor(top + sourceHeight + frame + parts - 1, parts);
        (X, Y, Width, Height) = (x0, y0, x1 - x0, y1 - y0);
        int width = Width * parts, height = Height * parts;
        var fine = Room(ref fineRoom, width * height);
        for (int y = 0; y < sourceHeight; y++)
            source.Slice(y * sourceWidth, sourceWidth).CopyTo(fine[((top - y0 * parts + y) * width + left - x0 * parts)..]);
        if (across > 0) fine = Widen(fine, Room(ref wideRoom, fine.Length), 1, across);
        if (upright > 0) fine = Widen(fine, Room(ref tallRoom, fine.Length), width, upright);
        var coverage = Room(ref coverageRoom, Width * Height);
        for (int y = 0; y < height; y++)
        {
            var row = fine.Slice(y * width, width);
            var pixels = coverage.Slice(y / parts * Width, Width);
            for (int x = 0, part = 0; x < pixels.Length; x++)
            {
                int sum = 0;
                for (int end = part + parts; part < end; part++) sum += row[part];
                pixels[x] += sum;
            }
        }
        float share = 1f / (255 * parts * parts);
        foreach (ref float pixel in coverage) pixel *= share;
    }

    private static int Floor(int value, int by) => (int)MathF.Floor((float)value / by);

    // Each part takes the most of its neighbours; the last of them counts by the share that is reached.
    private static Span<byte> Widen(ReadOnlySpan<byte> from, Span<byte> to, int step, float reach)
    {
        from.CopyTo(to);
        for (int k = 1; k < reach + 1; k++)
        {
            int away = k * step, share = (int)(MathF.Min(1, reach + 1 - k) * 256);
            for (int i = away; i < from.Length; i++)
            {
                to[i] = Math.Max(to[i], (byte)(from[i - away] * share >> 8));
                to[i - away] = Math.Max(to[i - away], (byte)(from[i] * share >> 8));
            }
        }
        return to;
    }

    private static Span<T> Room<T>(ref T[] kept, int length)
    {
        if (kept.Length < length) kept = new T[length];
        var room = kept.AsSpan(0, length);
        room.Clear();
        return room;
    }
}
