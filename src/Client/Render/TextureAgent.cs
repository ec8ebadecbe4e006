using Host;

namespace Rendering;

/// <summary>The picture that cameras share. What one camera sees alone is shown by <see cref="RawImage.View"/>.</summary>
[Pending("shared textures")]
public class TextureAgent
{
    [Pending("shared textures")]
    public static void Initialize() => Pending.Note();

    [Pending("shared textures")]
    public static void GlobalRenderTextureRecreated(float rate) => Pending.Note();

    [Pending("shared textures")]
    public static void RenderTextureRelease() => Pending.Note();

    /// <summary>A picture for cameras, with that share of the middle quality's size.</summary>
    [Pending("shared textures")]
    public static Texture? RenderTextureCreated(float rate)
    {
        Pending.Note();
        return null;
    }
}
