using System.IO.Compression;

namespace Host;

/// <summary>Reads zip files that came from outside. What is damaged or grows too large is an error, never half a file.</summary>
public static class Archive
{
    public const long LargestFile = 128 << 20, LargestSum = 512 << 20;

    /// <summary>All files one after the other, without the folders.</summary>
    public static IEnumerable<(string Name, byte[] Content)> Read(byte[] zip)
    {
        using var archive = new ZipArchive(new MemoryStream(zip), ZipArchiveMode.Read);
        long sum = 0;
        foreach (var entry in archive.Entries)
        {
            if (entry.FullName.EndsWith('/') || entry.FullName.EndsWith('\\')) continue;
            byte[] content = Read(entry);
            if ((sum += content.Length) > LargestSum) throw new InvalidDataException($"The archive holds more than {LargestSum} bytes.");
            yield return (entry.FullName, content);
        }
    }

    /// <summary>Throws as reading it would, before anything of it is used.</summary>
    public static void Check(byte[] zip) => _ = Read(zip).LastOrDefault();

    public static byte[] Read(ZipArchiveEntry entry)
    {
        // The length stands in the archive itself, so it is a claim like any other.
        if (entry.Length > LargestFile) throw new InvalidDataException($"{entry.FullName} is larger than {LargestFile} bytes.");
        byte[] content = new byte[entry.Length];
        using var stream = entry.Open();
        if (stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < content.Length || stream.ReadByte() >= 0 || Checksum.Of(content) != entry.Crc32)
            throw new InvalidDataException($"{entry.FullName} is damaged.");
        return content;
    }
}
