using Host;

namespace Rendering;

/// <summary>The picture that cameras share. What one camera sees alone is shown by <see cref="RawImage.View"/>.</summary>
[Pending("pictures of the screen for effects")]
public class TextureAgent
{
    /// <summary>The name under which a window shows it, and what a camera draws into.</summary>
    private const string Shared = "view/shared";

    public static Texture? globalRenderTexture_ { get; private set; }

    static TextureAgent() => World.OnReset(static () => globalRenderTexture_ = null);

    [Pending("pictures of the screen for effects")]
    public static void Initialize() => Pending.Note();

    /// <param name="rate">Its size beside the screen's.</param>
    public static void GlobalRenderTextureRecreated(float rate) =>
        globalRenderTexture_ = new Texture(Shared, (int)(Screen.Width * rate), (int)(Screen.Height * rate));

    public static void RenderTextureRelease() => globalRenderTexture_ = null;

    /// <summary>A picture for cameras, with that share of the middle quality's size.</summary>
    [Pending("pictures of the screen for effects")]
    public static Texture? RenderTextureCreated(float rate)
    {
        Pending.Note();
        return null;
    }
}
