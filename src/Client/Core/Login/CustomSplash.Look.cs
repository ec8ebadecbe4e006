using System.Numerics;
using Host;
using static Kit;

public partial class CustomSplash : ILook
{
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
        var book = new SceneObject("book", picture, ui: true);
        (book.Rect.SizeDelta, book.Rect.AnchoredPosition) = (new(190), new(0, 40));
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
