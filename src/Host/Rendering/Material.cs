/*
 * Holds textures, numbers and colours in three separate dictionaries, so one name can have a value
 * in each. Setters overwrite what was there, and getters fall back to null or the caller's
 * default.
 */
namespace Host;

/// <summary>Values for drawing by name, shared by all that have the material. The drawing side knows some and leaves out the rest.</summary>
public sealed class Material(string name) : HostObject
{
    private readonly Dictionary<string, Texture?> textures = [];
    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, Color> colors = [];

    public override string Name { get; set; } = name;

    /// <summary>
    /// A name set to null and a name never set both give null.
    /// </summary>
    public Texture? GetTexture(string value) => textures.GetValueOrDefault(value);
    public void SetTexture(string value, Texture? texture) => textures[value] = texture;
    public float GetNumber(string value, float otherwise = 0) => numbers.GetValueOrDefault(value, otherwise);
    public void SetNumber(string value, float number) => numbers[value] = number;
    public Color GetColor(string value, Color otherwise = default) => colors.GetValueOrDefault(value, otherwise);
    public void SetColor(string value, Color color) => colors[value] = color;

    /// <summary>
    /// The copy has dictionaries of its own, so later sets on one don't reach the other, but both
    /// refer to the same Texture objects.
    /// </summary>
    public Material Copy()
    {
        var copy = new Material(Name);
        foreach (var (key, texture) in textures) copy.textures[key] = texture;
        foreach (var (key, number) in numbers) copy.numbers[key] = number;
        foreach (var (key, color) in colors) copy.colors[key] = color;
        return copy;
    }
}
