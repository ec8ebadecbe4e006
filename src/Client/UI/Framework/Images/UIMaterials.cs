/*
 * Serves two materials, made once with the source and handed out again at each load. They are told
 * apart by their grey number, 1 or 0; another path or kind gets null.
 */
using Host;

/// <summary>The materials of the interface that are there without any patch.</summary>
internal sealed class UIMaterials : IAssetSource
{
    public const string Gray = "Material/UI/qel_UISpritesGray", Default = "Material/UI/qel_UIDefault";

    private readonly Dictionary<string, Material> materials = new()
    {
        [Gray] = Make(Gray, 1),
        [Default] = Make(Default, 0),
    };

    public object? Load(string path, Type kind) => kind == typeof(Material) && materials.TryGetValue(path, out var found) ? found : null;

    private static Material Make(string path, float grey)
    {
        var material = new Material(path);
        material.SetNumber("grey", grey);
        return material;
    }
}
