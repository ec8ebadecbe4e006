using Art.Scenery;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>Single things by name, built when they are first seen. They are small and stay.</summary>
internal sealed class PropStore
{
    public const string Folder = "prop/";

    private readonly Dictionary<string, MeshBuffer?> known = [];

    public MeshBuffer? Get(string model)
    {
        if (known.TryGetValue(model, out var found)) return found;
        var mesh = Things.Build(model[Folder.Length..]);
        if (mesh is null) Log.Warning($"There is no thing '{model}'.");
        return known[model] = mesh is null ? null : new MeshBuffer(mesh);
    }
}
