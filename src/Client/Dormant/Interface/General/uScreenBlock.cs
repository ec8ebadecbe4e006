/*
 * Owns a render texture and the full-screen picture that shows it. On makes the texture if there
 * is none and shows the picture; Off destroys the texture and hides the picture.
 */
using Host;
using static Kit;
using Rendering;

/// <summary>Covers the whole screen with a picture that others draw into.</summary>
public class uScreenBlock : Component, ILook
{
    private const float Size = 0.75f;

    [Ui] private RawImage screen_;

    private Texture? renderTexture_;

    /// <summary>
    /// The one created last; null until then.
    /// </summary>
    public static uScreenBlock? ScreenBlock { get; private set; }

    Box ILook.Look() => Place(Place().As(out screen_));

    public Texture? ScreenTexture => renderTexture_;

    protected override void OnCreated()
    {
        ScreenBlock = this;
        screen_.SceneObject.SetActive(false);
    }

    public void On()
    {
        // Calling On twice keeps the same texture.
        if (renderTexture_ == null) renderTexture_ = TextureAgent.RenderTextureCreated(Size);
        // The picture refers to the texture by name.
        screen_.Texture = renderTexture_.Name;
        screen_.SceneObject.SetActive(true);
    }

    public void Off()
    {
        if (renderTexture_ != null) Destroy(renderTexture_);
        renderTexture_ = null;
        screen_.Texture = null;
        screen_.SceneObject.SetActive(false);
    }
}
