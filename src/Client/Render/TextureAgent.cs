using Host;

namespace Rendering;

/// <summary>Pictures that cameras draw into. What one camera sees alone is shown by <see cref="RawImage.View"/>.</summary>
public static partial class TextureAgent
{
    /// <summary>The name under which a window shows the picture that cameras share.</summary>
    private const string Shared = "view/shared";

    private static int made;

    public static Texture? globalRenderTexture_ { get; private set; }

    static TextureAgent() => World.OnReset(static () => (globalRenderTexture_, made) = (null, 0));

    /// <param name="rate">The picture's size as a share of the screen's.</param>
    public static void GlobalRenderTextureRecreated(float rate) => globalRenderTexture_ = Picture(Shared, rate);

    public static void RenderTextureRelease() => globalRenderTexture_ = null;

    private static Texture Picture(string name, float rate) => new(name, (int)(Screen.Width * rate), (int)(Screen.Height * rate));
}
