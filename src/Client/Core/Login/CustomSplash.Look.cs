using System.Numerics;
using Host;
using static Kit;

public partial class CustomSplash : ILook
{
    /// <summary>They rise from the book: place and size.</summary>
    private static readonly (float X, float Y, float Size)[] stars =
    [
        (-150, 96, 34), (-96, 170, 22), (-214, 178, 18), (-40, 214, 40), (52, 178, 20), (118, 232, 28), (168, 120, 36), (226, 196, 20),
        (-300, 92, 16), (306, 96, 18), (-128, 262, 16), (20, 284, 22),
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
        night.Transform.SetAsFirstSibling();

        var picture = new SceneObject("once", splashimage_.SceneObject, ui: true);
        picture.Rect.Fill();
        var sky = new SceneObject("sky", picture, ui: true);
        sky.Rect.Fill();
        sky.AddComponent<Image>().Color = evening;
        sky.AddComponent<FadesAlong>();
        var glow = new SceneObject("glow", picture, ui: true);
        (glow.Rect.SizeDelta, glow.Rect.AnchoredPosition) = (new(820), new(0, 30));
        var light = glow.AddComponent<Image>();
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/glow", Color.Hex("8A5440"), false);
        glow.AddComponent<FadesAlong>();
        // A seal of light opens around it.
        foreach (var (size, colour) in ((float, string)[])[(380, "7A5468"), (300, "C08A50")])
        {
            var ring = new SceneObject("seal", picture, ui: true);
            (ring.Rect.SizeDelta, ring.Rect.AnchoredPosition) = (new(size), new(0, 66));
            var seal = ring.AddComponent<Image>();
            seal.Sprite = "particle/rune";
            seal.Color = Color.Hex(colour);
            seal.RaycastTarget = false;
            seal.Additive = 1;
            ring.AddComponent<FadesAlong>();
        }
        foreach (var (x, y, size) in stars)
        {
            var star = new SceneObject("star", picture, ui: true);
            (star.Rect.SizeDelta, star.Rect.AnchoredPosition) = (new(size), new(x, y));
            var spark = star.AddComponent<Image>();
            (spark.Sprite, spark.Color, spark.RaycastTarget) = ("particle/spark", Color.Hex("FFE9B8"), false);
            star.AddComponent<FadesAlong>();
        }
        var book = new SceneObject("book", picture, ui: true);
        (book.Rect.SizeDelta, book.Rect.AnchoredPosition) = (new(176), new(0, 66));
        book.AddComponent<Image>().Sprite = Theme.Icon("book");
        var words = Theme.Write(picture, "words", TextRole.Title);
        (words.Caption, words.FontSize) = (nameof(CustomSplash) + ".once", 34);
        (words.Rect.OffsetMin, words.Rect.OffsetMax) = (new(0, 190), new(0, -470));
        book.AddComponent<FadesAlong>();
        words.SceneObject.AddComponent<FadesAlong>();

        fadeTime_ = 0.25f;
        splashInfos_.Add(new() { showTime = 0.5f, fadeColor = evening, effect = picture });
        return PlaceOf(window_);
    }
}
