using System.Buffers.Binary;

namespace Host.Desktop.Letters;

/// <summary>A font file in memory that never moves, with its exact widths.</summary>
internal sealed class FontFile
{
    private readonly byte[] data;
    private readonly int widths, lastWidth, letters;
    private readonly int ascent, descent;

    public string Path { get; }
    public ReadOnlySpan<byte> Data => data;

    /// <summary>The part of a line's height that lies above the base line.</summary>
    public float Ascent => ascent / (float)(ascent - descent);

    /// <summary>Throws <see cref="InvalidDataException"/> when the file isn't a font that can be used.</summary>
    public FontFile(string path)
    {
        Path = path;
        byte[] content = Single(File.ReadAllBytes(path));
        data = GC.AllocateUninitializedArray<byte>(content.Length, pinned: true);
        content.CopyTo(data, 0);
        try
        {
            int header = Table("hhea"), map = Table("cmap");
            widths = Table("hmtx");
            (ascent, descent, lastWidth) = (Signed(header + 4), Signed(header + 6), Number(header + 34) - 1);
            for (int i = 0; i < Number(map + 2); i++)
            {
                int at = map + Long(map + 8 + i * 8);
                if (Number(at) == 4) letters = at;
            }
        }
        catch (ArgumentOutOfRangeException e) { throw new InvalidDataException($"'{path}' is damaged.", e); }
        if (letters == 0 || ascent <= descent || lastWidth < 0) throw new InvalidDataException($"'{path}' has no table of letters that can be read.");
    }

    public bool Has(int letter) => Glyph(letter) != 0;

    /// <summary>How far the next letter stands, in parts of the line's height.</summary>
    public float Advance(int letter) => Number(widths + Math.Min(Glyph(letter), lastWidth) * 4) / (float)(ascent - descent);

    private int Glyph(int letter)
    {
        if (letter > 0xFFFF) return 0;
        int segments = Number(letters + 6) / 2, ends = letters + 14, low = 0, high = segments - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (Number(ends + middle * 2) < letter) low = middle + 1; else high = middle;
        }
        int start = ends + segments * 2 + 2 + low * 2, shift = start + segments * 2, offset = shift + segments * 2;
        int first = Number(start);
        if (letter < first || letter > Number(ends + low * 2)) return 0;
        if (Number(offset) == 0) return letter + Number(shift) & 0xFFFF;
        int glyph = Number(offset + Number(offset) + (letter - first) * 2);
        return glyph == 0 ? 0 : glyph + Number(shift) & 0xFFFF;
    }

    private int Table(string name)
    {
        for (int i = 0; i < Number(4); i++)
        {
            int at = 12 + i * 16;
            if (data[at] == name[0] && data[at + 1] == name[1] && data[at + 2] == name[2] && data[at + 3] == name[3]) return Long(at + 8);
        }
        throw new InvalidDataException($"'{Path}' has no table '{name}'.");
    }

    // The first font of a collection, as a file of its own: its directory goes in front and points past itself.
    private static byte[] Single(byte[] file)
    {
        if (file.Length < 16 || !file.AsSpan(0, 4).SequenceEqual("ttcf"u8)) return file;
        int first = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(12));
        int tables = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(first + 4)), length = 12 + tables * 16;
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

    private int Number(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
    private int Signed(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));
    private int Long(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));
}
