using System.Collections;
using System.Text;
using System.Text.RegularExpressions;

namespace FileSystem;

/// <summary>Something that is kept in a file, as lines of text or in a binary form. A file is replaced as a whole or not at all.</summary>
public abstract class FileAccessor
{
    /// <summary>Any kind of line break.</summary>
    public const string SplitPattern = "(?:\r\n|\n|\r)";

    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    protected virtual bool OnLoad(string[] lines) => true;
    protected virtual bool OnSave(TextWriter writer) => true;
    protected virtual void OnSerialize(BinaryWriter writer) { }
    protected virtual void OnDeSerialize(BinaryReader reader) { }

    /// <summary>A step-wise task that reads the binary form and waits for the next frame after each <paramref name="count"/> records.</summary>
    protected virtual IEnumerator OnDeSerializeAsync(BinaryReader reader, int count)
    {
        yield break;
    }

    public static string CombineDataPath(string file) => Path.Combine(DataHost.DataFolder(), file);

    public static string CombineCachePath(string filePath) =>
        Path.Combine(DataHost.CacheFolder(), $"{filePath.Aggregate(0u, (hash, letter) => hash * 31 + letter):X8}");

    /// <summary>False when the file is missing or empty.</summary>
    public bool Load(string filePath)
    {
        string text = File.Exists(filePath) ? File.ReadAllText(filePath) : "";
        return text != "" && LoadText(text);
    }

    public bool LoadText(string text) => OnLoad(Regex.Split(text, SplitPattern));

    public bool Save(string filePath)
    {
        var memory = new MemoryStream();
        bool saved;
        using (var writer = new StreamWriter(memory, utf8) { NewLine = "\n" }) saved = OnSave(writer);
        DataHost.WriteFile(filePath, memory.ToArray());
        return saved;
    }

    public bool Serialize(string filePath)
    {
        DataHost.WriteFile(filePath, ToBytes());
        return true;
    }

    /// <summary>The binary form.</summary>
    public byte[] ToBytes()
    {
        var memory = new MemoryStream();
        using (var writer = new BinaryWriter(memory, utf8)) OnSerialize(writer);
        return memory.ToArray();
    }

    /// <summary>False when the file is missing or empty.</summary>
    public bool DeSerialize(string filePath) => File.Exists(filePath) && DeSerialize(File.ReadAllBytes(filePath));

    public bool DeSerialize(byte[] bytes)
    {
        if (bytes.Length == 0) return false;
        using var reader = new BinaryReader(new MemoryStream(bytes));
        OnDeSerialize(reader);
        return true;
    }

    public IEnumerator DeSerializeAsync(byte[] bytes, int count)
    {
        if (bytes.Length == 0) yield break;
        using var reader = new BinaryReader(new MemoryStream(bytes));
        for (var reading = OnDeSerializeAsync(reader, count); reading.MoveNext();) yield return reading.Current;
    }
}

/// <summary>A file that holds a single object.</summary>
public class Document : FileAccessor;
