using Host;

/// <summary>The texts that were built into the client.</summary>
public sealed class BuiltInTexts : IAssetSource
{
    public object? Load(string path, Type kind)
    {
        if (!kind.IsAssignableFrom(typeof(TextAsset))) return null;
        using var stream = Open(path) ?? Open(InEnglish(path));
        if (stream == null) return null;
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return new TextAsset(path, bytes);
    }

    /// <summary>Languages that nobody has written yet start with the English texts.</summary>
    static string InEnglish(string path) =>
        path.StartsWith("Table/StringLogin_", StringComparison.Ordinal) ? "Table/StringLogin_ENG" : path;

    static Stream? Open(string path) => typeof(BuiltInTexts).Assembly.GetManifestResourceStream(path);
}
