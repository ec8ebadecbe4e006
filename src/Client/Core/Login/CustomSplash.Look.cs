/*
 * Builds the opening picture out of scene objects and adds it to splashInfos_ as one timed entry.
 * Look first prepares the three images and a dark backdrop, then stacks sky, glow, rising seals,
 * stars, storybook, the things from its stories and the words under one parent. Later siblings are
 * drawn over earlier ones, so the order of the blocks decides what covers what. The places in the
 * two tables are offsets within that parent.
 */
using System.Numerics;
using Host;
using static Kit;

public partial class CustomSplash : ILook
{
    /// <summary>Place and size of the stars that rise from the book.</summary>
    private static readonly (float X, float Y, float Size)[] stars =
    [
        (-54, 62, 30), (64, 70, 26), (-232, 178, 18), (-62, 232, 34), (72, 222, 22), (176, 232, 28), (262, 120, 30), (-268, 96, 26),
        (-150, 268, 16), (20, 290, 22), (320, 200, 18), (-330, 190, 16),
    ];

    /// <summary>What the stories are about comes with them: a drawing, its place, its size and how far it leans.</summary>
    private static readonly (string Icon, float X, float Y, float Size, float Lean)[] things =
    [
        ("sword", -104, 92, 74, 12),
        ("hat", -190, 172, 66, 16),
        ("crown", 2, 154, 92, 0),
        ("lantern", 108, 96, 74, -10),
        ("key", 192, 172, 62, -18),
    ];

    /// <summary>Before the lamp is lit.</summary>
    private static readonly Color evening = Color.Hex("17123A");

    Box ILook.Look()
    {
        Picture(out splashimage_);
        Picture(out bgimage_);
        Picture(out logoimage_);
        splashimage_.Rect.Fill();
        (splashimage_.Sprite, splashimage_.PreserveAspect) = (null, false);
        logoimage_.Put(logoimage_.Transform.Parent!.SceneObject, Alignment.MiddleCenter, 0, 0, 190, 190);
        bgimage_.Rect.Fill();
        bgimage_.PreserveAspect = false;
        // The title's place is being made behind it.
        var night = new SceneObject("night", SceneObject, ui: true);
        night.Rect.Fill();
        night.AddComponent<Image>().Color = evening;
        // Moved to the front of the siblings so that it is drawn first and the splash images lie
        // over it.
        night.Transform.SetAsFirstSibling();

        // Parent of all that follows and the object given to the splash entry at the end. What is
        // drawn under it carries FadesWithParent, so that the parts fade together; a new part
        // needs it too.
        var picture = new SceneObject("once", splashimage_.SceneObject, ui: true);
        picture.Rect.Fill();
        var sky = new SceneObject("sky", picture, ui: true);
        sky.Rect.Fill();
        sky.AddComponent<Image>().Color = evening;
        sky.AddComponent<FadesWithParent>();
        var glow = new SceneObject("glow", picture, ui: true);
        (glow.Rect.SizeDelta, glow.Rect.AnchoredPosition) = (new(980), new(0, 40));
        var light = glow.AddComponent<Image>();
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/glow", Color.Hex("8A5440"), false);
        glow.AddComponent<FadesWithParent>();
        // A seal of light rises behind it like a sun.
        const float Horizon = 3, SkyHeight = 340;
        // A window from height 3 up to 343: its centre lies at 3 + 340 / 2 = 173. The mask cuts
        // off whatever reaches beyond it.
        var rising = new SceneObject("rising", picture, ui: true);
        (rising.Rect.SizeDelta, rising.Rect.AnchoredPosition) = (new(720, SkyHeight), new(0, Horizon + SkyHeight / 2));
        rising.AddComponent<RectMask>();
        foreach (var (size, colour) in ((float, string)[])[(492, "5E4A6C"), (376, "8C6A50")])
        {
            // Shifted down by half the window, 170, so the ring's centre sits on the lower edge
            // and only its upper half shows, like a sun on the horizon. The larger ring has a
            // radius of 246, which stays below the window's 340, so its top isn't cut.
            var ring = new SceneObject("seal", rising, ui: true);
            (ring.Rect.SizeDelta, ring.Rect.AnchoredPosition) = (new(size), new(0, -SkyHeight / 2));
            var seal = ring.AddComponent<Image>();
            seal.Sprite = "particle/rune";
            seal.Color = Color.Hex(colour);
            seal.RaycastTarget = false;
            seal.Additive = 1;
            ring.AddComponent<FadesWithParent>();
        }
        foreach (var (x, y, size) in stars)
        {
            var star = new SceneObject("star", picture, ui: true);
            (star.Rect.SizeDelta, star.Rect.AnchoredPosition) = (new(size), new(x, y));
            var spark = star.AddComponent<Image>();
            (spark.Sprite, spark.Color, spark.RaycastTarget) = ("particle/spark", Color.Hex("FFE9B8"), false);
            star.AddComponent<FadesWithParent>();
        }
        // Made after the stars and before the things, so the book covers the former and the latter
        // stand in front of it.
        Show("particle/storybook", new(0, 30), new(560, 298));
        foreach (var (icon, x, y, size, lean) in things)
            Show(Theme.Icon(icon), new(x, y), new(size)).LocalAngles = new(0, 0, lean);
        // Written like the name of the game.
        var words = Looks.Edge(Theme.Write(picture, "words", TextRole.Title), 4);
        (words.Caption, words.FontSize, words.Color, words.LowerColor) = (
            nameof(CustomSplash) + ".once",
            50,
            Color.Hex("FFF2B0"),
            Color.Hex("FFB040")
        );
        // The offsets set next put the lower edge 130 above its anchor and the upper edge 510
        // below its own. The box is thus 640 less than the span between the anchors: 80 high for a
        // span of 720.
        words.Style = LetterStyle.Great;
        (words.Rect.OffsetMin, words.Rect.OffsetMax) = (new(0, 130), new(0, -510));
        words.SceneObject.AddComponent<FadesWithParent>();

        fadeTime_ = 0.2f;
        // Uses the same colour as the backdrop and the sky, so the fade doesn't bring in another
        // tone.
        splashInfos_.Add(new() { showTime = 0.4f, fadeColor = evening, effect = picture });
        return PlaceOf(window_);

        // Places one sprite under the picture and lets clicks pass through it. It returns the
        // rectangle so that the caller can still tilt it, as the loop over the things does.
        UIRect Show(Sprite? sprite, Vector2 at, Vector2 size)
        {
            var shown = new SceneObject("picture", picture, ui: true);
            (shown.Rect.SizeDelta, shown.Rect.AnchoredPosition) = (size, at);
            var image = shown.AddComponent<Image>();
            (image.Sprite, image.RaycastTarget) = (sprite, false);
            shown.AddComponent<FadesWithParent>();
            return shown.Rect;
        }
    }
}
