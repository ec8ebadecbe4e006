using Host;

namespace Rendering;

[Pending("shared textures")]
public class TextureAgent
{
    [Pending("shared textures")]
    public static void Initialize() => Pending.Note();

    [Pending("shared textures")]
    public static void GlobalRenderTextureRecreated(float rate) => Pending.Note();
}
