namespace Halvex;

/// <summary>A key that somebody else has handed out is missing, or can't be used.</summary>
public sealed class KeyFileException(string path, Exception cause) : IOException($"{path}: {cause.Message}", cause)
{
    public string Path => path;
}
