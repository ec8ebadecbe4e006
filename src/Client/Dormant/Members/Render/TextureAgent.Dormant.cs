using Host;

namespace Rendering;

public static partial class TextureAgent
{
    /// <summary>A picture of the caller's own.</summary>
    public static Texture RenderTextureCreated(float rate) => Picture($"view/own{++made}", rate);
}
