using System.IO.Compression;

namespace Host;

/// <summary>
/// One file full of named content. The objects that it has loaded belong to it and go with it. Its
/// scenes can be opened as long as it is.
/// </summary>
public sealed class Pack
{
    private readonly Dictionary<string, List<ZipArchiveEntry>> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<ZipArchiveEntry, object?> loaded = [];
    private readonly List<string> scenes = [];
    private readonly ZipArchive archive;

    private Pack(string path, byte[] content)
    {
        Path = path;
        archive = new ZipArchive(new MemoryStream(content), ZipArchiveMode.Read);
        foreach (var entry in archive.Entries)
        {
            string name = ContentKinds.WithoutEnding(entry.FullName);
            if (ContentKinds.IsScene(entry.FullName)) DefineScene(name, entry);
            else if (files.TryGetValue(name, out var same)) same.Add(entry);
            else files[name] = [entry];
        }
    }

    public string Path { get; }

    /// <summary>Throws when the file is missing, damaged or not the one that the checksum was taken of; 0 is no checksum.</summary>
    public static Pack Open(string path, uint checksum = 0)
    {
        byte[] content = File.ReadAllBytes(path);
        if (checksum != 0 && Checksum.Of(content) != checksum) throw new InvalidDataException($"{path} has another checksum than its list says.");
        return new Pack(path, content);
    }

    /// <summary>A pack that was never stored.</summary>
    public static Pack Read(string name, byte[] content) => new(name, content);

    /// <summary>The object of that name, always the same one; nothing when there is none of the kind.</summary>
    public object? Load(string name, Type kind)
    {
        if (!files.TryGetValue(name, out var candidates)) return null;
        foreach (var entry in candidates)
        {
            if (!loaded.TryGetValue(entry, out var made) || !Liveness.Alive(made)) loaded[entry] = made = ContentKinds.Make(entry.FullName, Archive.Read(entry));
            if (kind.IsInstanceOfType(made)) return made;
        }
        return null;
    }

    public T? Load<T>(string name) where T : class => (T?)Load(name, typeof(T));

    /// <summary>Destroys an object that this pack has made; loading it again makes a new one.</summary>
    public void Release(object? made)
    {
        foreach (var (entry, known) in loaded)
        {
            if (!ReferenceEquals(known, made)) continue;
            loaded.Remove(entry);
            if (!ContentKinds.IsShared(entry.FullName)) HostObject.DestroyNow(made as HostObject);
            return;
        }
    }

    public void Close(bool keepObjects = false)
    {
        foreach (string scene in scenes) Scenes.Undefine(scene);
        if (!keepObjects)
            foreach (var (entry, made) in loaded)
                if (!ContentKinds.IsShared(entry.FullName)) HostObject.DestroyNow(made as HostObject);
        loaded.Clear();
        files.Clear();
        archive.Dispose();
    }

    private void DefineScene(string name, ZipArchiveEntry entry)
    {
        scenes.Add(name);
        Scenes.Define(name, () => ObjectText.Open(System.Text.Encoding.UTF8.GetString(Archive.Read(entry)), entry.FullName));
    }
}
