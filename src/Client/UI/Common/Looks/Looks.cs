using System.Numerics;
using Host;

/// <summary>Pieces that designed windows share.</summary>
internal static class Looks
{
    /// <summary>How dark a window's shade is that hides what lies behind it.</summary>
    public const float FullShade = 0.62f;

    /// <summary>Softens and darkens what lies behind a window and keeps touches away from it.</summary>
    public static void Shade(SceneObject window, float strength = FullShade)
    {
        var shade = new SceneObject("shade", window, ui: true);
        shade.Rect.Fill();
        shade.AddComponent<BlurredBackground>().Dusk = strength / FullShade;
        shade.Transform.SetAsFirstSibling();
    }

    /// <summary>Over the title's bright meadow a window needs less of a veil.</summary>
    public static Box AtTitle(this Box popup, Component window)
    {
        foreach (var veil in window.GetComponentsInChildren<BlurredBackground>(includeInactive: true)) veil.Dusk = 0.3f;
        return popup;
    }

    /// <summary>A sliced image that takes no touches.</summary>
    public static Image Panel(SceneObject on, string name)
    {
        var image = Theme.Paint(on, "panel/" + name);
        (image.Color, image.RaycastTarget) = (Color.White, false);
        return image;
    }

    /// <summary>A new element with such an image.</summary>
    public static SceneObject Plate(SceneObject below, string name, string panel)
    {
        var plate = new SceneObject(name, below, ui: true);
        Panel(plate, panel);
        return plate;
    }

    public static Image Icon(SceneObject below, string name, Sprite? sprite)
    {
        var image = new SceneObject(name, below, ui: true).AddComponent<Image>();
        Show(image, sprite);
        return image;
    }

    /// <summary>A picture that keeps its shape and takes no touches.</summary>
    public static void Show(Image image, Sprite? sprite) =>
        (image.Sprite, image.Type, image.PreserveAspect, image.RaycastTarget) = (sprite, ImageType.Simple, true, false);

    /// <summary>A menu has a stage of its own behind it, seen as far as its cards leave it free.</summary>
    public static Box OnStage(this Box window, string place, PictureKind? view = null, float light = MenuLight)
    {
        var stage = Box.Backdrop("stage").AddComponent<CoverImage>();
        ShowPlace(stage, place, light, view ?? PictureKinds.LandmarkScreen);
        return window;
    }

    private const float MenuLight = 1.28f;

    /// <summary>Of a stage that cards with pictures of their own cover for the most part.</summary>
    public const float BehindCards = 0.7f;

    /// <summary>For a place that lies under a veil of its own.</summary>
    public const float Undimmed = 1.4f;

    /// <summary>The place where heroes grow.</summary>
    public const string Stage = "stage";

    /// <summary>What a battlefield is known by, a little faded, so that figures and words before it stand out.</summary>
    /// <param name="view">Says for what room the picture is made.</param>
    public static void ShowPlace(Image image, string place, float light = 1, PictureKind? view = null) =>
        (image.Sprite, image.Type, image.Color) = (
            (view ?? PictureKinds.Landmark).Of(place),
            ImageType.Simple,
            new(0.72f * light, 0.68f * light, 0.84f * light)
        );

    /// <summary>Who is at a place, in his own light.</summary>
    public static void ShowPeople(Image image, Sprite scene) =>
        (image.Sprite, image.Type, image.Color) = (scene, ImageType.Simple, Color.White);

    public static T Write<T>(T text, TextRole role, float size, Alignment alignment = Alignment.MiddleCenter, Color? color = null)
        where T : Text
    {
        Theme.Style(text, role);
        (text.FontSize, text.Alignment) = (size, alignment);
        if (color is { } own) text.Color = own;
        return text;
    }

    /// <summary>From this size on letters with an edge are great ones: heavy, with a body of their own.</summary>
    public const float GreatSize = 34;

    /// <summary>Letters over pictures need an edge to be read.</summary>
    public static T Edge<T>(T text, float width = 2) where T : Text
    {
        if (text.FontSize >= GreatSize) text.Style = LetterStyle.Great;
        var edge = text.SceneObject.GetOrAddComponent<Outline>();
        (edge.Color, edge.Width) = (Theme.Ink, width);
        return text;
    }

    /// <summary>Darkens the lower rim of a picture, so that letters can be read there.</summary>
    public static SceneObject Dusk(SceneObject on, float height, float deepest)
    {
        var dusk = new SceneObject("dusk", on, ui: true);
        dusk.Rect.AnchorMin = new(0, 0);
        dusk.Rect.AnchorMax = new(1, 0);
        dusk.Rect.Pivot = new(0, 0);
        dusk.Rect.SizeDelta = new(0, height);
        var shade = dusk.AddComponent<Image>();
        (shade.Color, shade.LowerColor, shade.RaycastTarget) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = deepest }, false);
        return dusk;
    }

    /// <summary>Takes the edge away that letters over the world are made with; on a panel it only smears them.</summary>
    public static T Plain<T>(T text) where T : Text
    {
        HostObject.DestroyNow(text.GetComponent<Outline>());
        return text;
    }

    /// <summary>The button that was made for an operation of the window.</summary>
    public static Button ButtonOf(SceneObject window, string operation) => window.Transform.Find(operation)!.GetComponent<Button>()!;

    /// <summary>Room for the outline of panels in a scrolled area.</summary>
    public const float AroundPanels = 2;

    /// <summary>An area whose content lies below each other and is scrolled where it is higher.</summary>
    public static (ScrollRectEx View, SceneObject Content) Scroll(SceneObject area, float spacing)
    {
        var shown = new SceneObject("viewport", area, ui: true);
        shown.Rect.Fill();
        // Panels are as wide as the area, and their outline lies beside it.
        (shown.Rect.OffsetMin, shown.Rect.OffsetMax) = (new(-AroundPanels, 0), new(AroundPanels, 0));
        shown.AddComponent<RectMask>();
        // Between its rows the area takes the hand too.
        shown.AddComponent<Image>().Color = Color.Clear;
        var content = new SceneObject("content", shown, ui: true);
        content.Rect.AnchorMin = new(0, 1);
        content.Rect.AnchorMax = Vector2.One;
        content.Rect.Pivot = new(0.5f, 1);
        content.Rect.SizeDelta = default;
        var rows = content.AddComponent<ColumnLayout>();
        (rows.Padding, rows.Spacing, rows.ExpandsHeight) = (AroundPanels, spacing, false);
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var view = area.AddComponent<ScrollRectEx>();
        (view.Content, view.Viewport) = (content.Rect, shown.Rect);
        return (view, content);
    }
}
