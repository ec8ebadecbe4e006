namespace Host;

/// <summary>Answers for named content: templates (<see cref="SceneObject"/>), texts, images, sounds and other data.</summary>
public interface IAssetSource
{
    /// <summary>Nothing when the source doesn't have it in that kind.</summary>
    object? Load(string path, Type kind);
}

/// <summary>The built-in folder: content that is there without any patch. Later sources are asked first.</summary>
public static class BuiltIn
{
    private static readonly List<IAssetSource> sources = [];

    public static void Add(IAssetSource source) => sources.Insert(0, source);

    public static void Remove(IAssetSource source) => sources.Remove(source);

    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    public static object? Load(string path, Type kind)
    {
        for (int i = 0; i < sources.Count; i++)
            if (sources[i].Load(path, kind) is { } found) return found;
        return null;
    }

    /// <summary>Loads content in a later frame, for code that waits step by step.</summary>
    public static AssetLoad<T> LoadSteps<T>(string path) where T : class => new(() => Load<T>(path));

    internal static void Reset() => sources.Clear();
}

/// <summary>A load that a task can wait for.</summary>
public sealed class AssetLoad<T>(Func<T?> load) : WaitObject where T : class
{
    private int polls;

    public T? Asset { get; private set; }

    public Exception? Error { get; private set; }

    public float Progress => Done ? 1 : polls * 0.5f;

    protected override bool KeepWaiting()
    {
        if (polls++ == 0) return true;
        try { Asset = load(); }
        catch (Exception e) { Error = e; }
        return false;
    }
}

public sealed record TextAsset(string Name, byte[] Bytes)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
}
