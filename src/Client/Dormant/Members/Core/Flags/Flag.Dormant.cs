/*
 * Saves and loads a flag's state as a binary file in the persistent folder. Subclasses supply the
 * content through the two hooks, which must read values in the order they were written.
 */
using Host;

namespace Qel;

public partial class Flag
{
    public virtual void OnSaveFile(BinaryWriter writer) { }
    public virtual void OnLoadFile(BinaryReader reader) { }

    public void SaveFile(string name)
    {
        // Collected in memory first, so an exception in OnSaveFile leaves the existing file
        // untouched.
        using var content = new MemoryStream();
        // Closing the writer flushes it before the bytes are taken; ToArray still works on a
        // closed stream.
        using (var writer = new BinaryWriter(content)) OnSaveFile(writer);
        SafeFile.Write(PathOf(name), content.ToArray());
    }

    public void LoadFile(string name)
    {
        // A missing file is created empty, and the length check then returns without calling
        // OnLoadFile.
        using var file = new FileStream(PathOf(name), FileMode.OpenOrCreate);
        if (file.Length == 0) return;
        using var reader = new BinaryReader(file);
        OnLoadFile(reader);
    }

    private static string PathOf(string name) => Path.Combine(Folders.Persistent, name + ".bytes");
}
