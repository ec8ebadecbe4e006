using Host;

/// <summary>The texts that were built into the client.</summary>
public sealed class BuiltInTexts : IAssetSource
{
    public object? Load(string path, Type kind)
    {
        if (!kind.IsAssignableFrom(typeof(TextAsset))) return null;
        using var stream = typeof(BuiltInTexts).Assembly.GetManifestResourceStream(Written(path));
        if (stream == null) return null;
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return new TextAsset(path, bytes);
    }

    /// <summary>Languages that nobody has written yet start with the English texts.</summary>
    static string Written(string path) => path is "Table/StringLogin_CHI" or "Table/StringLogin_JPN" ? "Table/StringLogin_ENG" : path;
}
