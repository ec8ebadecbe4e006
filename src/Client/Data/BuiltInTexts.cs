using Host;

/// <summary>The texts that were built into the client.</summary>
public sealed class BuiltInTexts : IAssetSource
{
    public object? Load(string path, Type kind)
    {
        if (!kind.IsAssignableFrom(typeof(TextAsset))) return null;
        using var stream = typeof(BuiltInTexts).Assembly.GetManifestResourceStream(path);
        if (stream == null) return null;
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return new TextAsset(path, bytes);
    }
}
