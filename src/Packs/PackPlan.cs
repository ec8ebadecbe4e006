using System.Text;
using BundleSystem;

namespace Packs;

/// <summary>A pack that is to be made: the folder it stands for and what lies in it.</summary>
internal sealed class PackPlan(string folder)
{
    public const string Ending = ".ab";

    private readonly Dictionary<string, (AssetTypes Type, byte[] Content)> files = [];

    /// <summary>The folder with "_" for "/".</summary>
    public string Name => folder.Replace('/', '_') + Ending;

    public string Folder => folder;

    /// <summary>Folders whose packs must be loaded before this one.</summary>
    public HashSet<string> Needs { get; } = [];

    public eBundleGroup Group { get; set; } = eBundleGroup.StepOne;

    /// <summary>In one order, so that the same content always gives the same pack.</summary>
    public IEnumerable<(string Name, AssetTypes Type, byte[] Content)> Files =>
        files.OrderBy(static f => f.Key, StringComparer.Ordinal).Select(static f => (f.Key, f.Value.Type, f.Value.Content));

    public void Add(string file, AssetTypes type, string text) => Add(file, type, Encoding.UTF8.GetBytes(text));

    public void Add(string file, AssetTypes type, byte[] content) => files[file] = (type, content);
}
