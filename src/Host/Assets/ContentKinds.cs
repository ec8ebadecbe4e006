using System.Text;

namespace Host;

/// <summary>What the files of packs become, by the ending of their names. Other rooms add kinds of their own.</summary>
public static class ContentKinds
{
    private const string Scene = ".scene";

    private static readonly Dictionary<string, (Func<string, byte[], object?> Make, bool Shared)> kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        [".object"] = (static (name, content) => ObjectText.Template(Text(content), name), false),
        [".texture"] = (static (name, content) => Texture.Read(name, Text(content)), false),
        [".sound"] = (static (_, content) => FindSound(Text(content).Trim()), false),
        [".moves"] = (static (name, content) => new AnimatorController(name, Text(content).Trim()), false),
    };

    /// <summary>
    /// The function gets the name without its ending. Shared objects belong to somebody else, so no pack destroys them.
    /// </summary>
    public static void Set(string ending, Func<string, byte[], object?> make, bool shared = false) => kinds[ending] = (make, shared);

    /// <summary>A file of a kind that nobody has set is a text.</summary>
    public static object? Make(string file, byte[] content) => kinds.TryGetValue(Path.GetExtension(file), out var kind)
        ? kind.Make(WithoutEnding(file), content)
        : new TextAsset(WithoutEnding(file), content);

    internal static bool IsShared(string file) => kinds.TryGetValue(Path.GetExtension(file), out var kind) && kind.Shared;

    internal static bool IsScene(string file) => file.EndsWith(Scene, StringComparison.OrdinalIgnoreCase);

    internal static string WithoutEnding(string file) => file[..^Path.GetExtension(file).Length];

    private static string Text(byte[] content) => Encoding.UTF8.GetString(content);

    // Nobody may be there who makes sounds; their time passes all the same.
    private static SoundClip? FindSound(string name) => Sounds.Source is null ? new SoundClip(name, 1) : Sounds.Source(name);
}
