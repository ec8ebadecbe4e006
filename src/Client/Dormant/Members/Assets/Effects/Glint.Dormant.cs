public partial class Glint
{
    /// <summary>What is in the air already lives on.</summary>
    public void StopEmit()
    {
        foreach (var layer in Layers) layer.StopEmit();
    }

    public List<GlintLayer> GetEffectLayer(string name) =>
        [.. Layers.Where(l => l.Name.Contains(name, StringComparison.OrdinalIgnoreCase))];
}
