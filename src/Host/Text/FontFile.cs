using System.Buffers.Binary;

namespace Host;

/// <summary>
/// What a layout must know of a font file: which letters it has and how wide they are. Whoever draws
/// the letters reads the same file.
/// </summary>
public sealed class FontFile
{
    private readonly byte[] data;
    private readonly Dictionary<string, int> tables = [];
    private readonly int metrics, metricCount, outlines;
    private readonly bool longOffsets;
    private readonly int narrowMap, wideMap;
    private readonly ushort[]?[] widths = new ushort[]?[256];
    private readonly float perUnit;

    private FontFile(string path, byte[] content)
    {
        Path = path;
        // Whoever draws the letters hands the data to native code and keeps using it.
        data = GC.AllocateUninitializedArray<byte>(content.Length, pinned: true);
        content.CopyTo(data, 0);
        for (int i = 0, at = 12; i < U16(4); i++, at += 16)
            tables[System.Text.Encoding.ASCII.GetString(data, at, 4)] = (int)U32(at + 8);
        int head = tables["head"], across = tables["hhea"];
        metrics = tables["hmtx"];
        metricCount = U16(across + 34);
        longOffsets = U16(head + 50) != 0;
        outlines = tables.GetValueOrDefault("loca");
        int ascent = (short)U16(across + 4), descent = (short)U16(across + 6);
        perUnit = 1f / Math.Max(1, ascent - descent);
        Ascent = ascent * perUnit;
        (narrowMap, wideMap) = Maps(tables["cmap"]);
    }

    public string Path { get; }

    /// <summary>The font's content, which never moves in memory.</summary>
    public ReadOnlySpan<byte> Data => data;

    /// <summary>From the top of a line to the feet of its letters, as a share of the line's height.</summary>
    public float Ascent { get; }

    /// <summary>Nothing when the file can't be read as a font.</summary>
    public static FontFile? Open(string path)
    {
        try
        {
            return new FontFile(path, Single(File.ReadAllBytes(path)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
        {
            Log.Warning($"The font '{path}' can't be used: {e.Message}");
            return null;
        }
    }

    /// <summary>A letter's width for a line height of 1; below 0 when the font can't show it.</summary>
    public float Advance(int letter)
    {
        if (letter >= 0x10000) return Find(letter);
        var page = widths[letter >> 8] ??= new ushort[256];
        ref ushort known = ref page[letter & 255];
        // 0 has not been looked up, 1 is missing, the rest is the width plus 2.
        if (known == 0) known = Find(letter) is >= 0 and var w ? (ushort)Math.Min(ushort.MaxValue, MathF.Round(w / perUnit) + 2) : (ushort)1;
        return known == 1 ? -1 : (known - 2) * perUnit;
    }

    private float Find(int letter)
    {
        int glyph = Glyph(letter);
        if (glyph == 0 || IsBlank(letter, glyph)) return -1;
        return U16(metrics + Math.Min(glyph, metricCount - 1) * 4) * perUnit;
    }

    // Some Korean fonts name every syllable but have drawn only the usual ones.
    private bool IsBlank(int letter, int glyph)
    {
        if (outlines == 0 || letter is < 0xAC00 or > 0xD7A3) return false;
        return longOffsets ? U32(outlines + glyph * 4) == U32(outlines + glyph * 4 + 4) : U16(outlines + glyph * 2) == U16(outlines + glyph * 2 + 2);
    }

    private (int Narrow, int Wide) Maps(int cmap)
    {
        int narrow = 0, wide = 0;
        for (int i = 0; i < U16(cmap + 2); i++)
        {
            int map = cmap + (int)U32(cmap + 8 + i * 8);
            if (U16(map) == 4) narrow = map;
            if (U16(map) == 12) wide = map;
        }
        return (narrow, wide);
    }

    private int Glyph(int letter)
    {
        if (wideMap != 0) return WideGlyph(letter);
        return narrowMap != 0 && letter < 0x10000 ? NarrowGlyph(letter) : 0;
    }

    private int WideGlyph(int letter)
    {
        int low = 0, high = (int)U32(wideMap + 12) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2, group = wideMap + 16 + middle * 12;
            if (letter < U32(group)) high = middle - 1;
            else if (letter > U32(group + 4)) low = middle + 1;
            else return (int)(U32(group + 8) + letter - U32(group));
        }
        return 0;
    }

    private int NarrowGlyph(int letter)
    {
        int segments = U16(narrowMap + 6) / 2, ends = narrowMap + 14, low = 0, high = segments - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (U16(ends + middle * 2) < letter) low = middle + 1; else high = middle;
        }
        int start = ends + segments * 2 + 2 + low * 2, delta = start + segments * 2, offset = delta + segments * 2;
        if (letter < U16(start) || letter > U16(ends + low * 2)) return 0;
        if (U16(offset) == 0) return (letter + U16(delta)) & 0xFFFF;
        int glyph = U16(offset + U16(offset) + (letter - U16(start)) * 2);
        return glyph == 0 ? 0 : (glyph + U16(delta)) & 0xFFFF;
    }

    // The first font of a collection, as a file of its own: its directory goes in front and points past itself.
    private static byte[] Single(byte[] file)
    {
        if (!file.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return file;
        int first = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(12)), tables = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(first + 4));
        int length = 12 + tables * 16;
        var made = new byte[length + file.Length];
        file.AsSpan(first, length).CopyTo(made);
        file.CopyTo(made, length);
        for (int i = 0; i < tables; i++)
        {
            var offset = made.AsSpan(12 + i * 16 + 8);
            BinaryPrimitives.WriteInt32BigEndian(offset, BinaryPrimitives.ReadInt32BigEndian(offset) + length);
        }
        return made;
    }

    private int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
    private uint U32(int at) => BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(at));
}
