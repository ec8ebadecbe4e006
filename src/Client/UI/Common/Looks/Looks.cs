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

    /// <summary>How dark a place is that lies under words all over.</summary>
    public const float UnderWords = 0.36f;

    /// <summary>A menu has a stage of its own behind it, seen as far as its cards leave it free.</summary>
    public static Box OnStage(this Box window, string place, string view = CourtView, float light = MenuLight)
    {
        var stage = Box.Backdrop("stage").AddComponent<CoverImage>();
        ShowPlace(stage, place, light, view);
        return window;
    }

    private const float MenuLight = 1.28f;

    /// <summary>Of a stage that cards with pictures of their own cover for the most part.</summary>
    public const float BehindCards = 0.7f;

    /// <summary>For a place that lies under a veil of its own.</summary>
    public const float Undimmed = 1.4f;

    /// <summary>Pictures of places: in a panel, in a narrow one, one that fills most of the screen, and one behind a large boss.</summary>
    public const string WideView = "vista", TallView = "tower", LargeView = "panorama", DenView = "den";

    /// <summary>Fills the screen, with free ground before the landmark.</summary>
    public const string CourtView = "court";

    /// <summary>The ground of a window with its host at the left; as wide as the widest screen, for pages too. "/sky" behind the place's
    /// name leaves only its sky, and "/clear" keeps it in focus where no cards lie on it.</summary>
    public const string FestivalView = "festival";

    /// <summary>Fills a panel with somebody who stands on a small stage: the place and behind it his model and a pose.</summary>
    public const string GalaView = "gala";

    /// <summary>Somebody at the left of a panel, and beside him in its light what he has won: the place and behind it his model, a pose and
    /// maybe a thing.</summary>
    public const string AwardView = "award";

    /// <summary>Fills a panel with the whole landmark, above room for cards.</summary>
    public const string FairView = "fair";

    /// <summary>Mostly ground, for figures that stand on it.</summary>
    public const string FieldView = "field";

    /// <summary>The same across the screen, for a party at the left and a list at the right.</summary>
    public const string MusterView = "muster";

    /// <summary>An anvil or a bench, from where somebody works there.</summary>
    public const string WorkView = "work";

    /// <summary>The same out of focus, for what lies behind the bench.</summary>
    public const string CalmView = "calm";

    /// <summary>The same across the widest screen, for a <see cref="RoomBackdrop"/>.</summary>
    public const string RoomView = "room";

    /// <summary>The same, filling the screen.</summary>
    public const string ActView = "act";

    /// <summary>A whole land from above, with room at its sides.</summary>
    public const string ValleyView = "valley";

    /// <summary>One of the castles of the guild war's field, by the number behind it.</summary>
    public const string KeepView = "keep";

    /// <summary>The same castle of the enemies.</summary>
    public const string HostileKeepView = "keep-hostile";

    /// <summary>Out of focus, for things that lie before it.</summary>
    public const string BlurredView = "blur";

    /// <summary>The heroes' stage: from above, for cards that lie on it.</summary>
    public const string Stage = "stage", FloorView = "floor";

    /// <summary>The circle in its middle, from near.</summary>
    public const string AltarView = "altar";

    /// <summary>Behind people who stand on the ground of a battlefield or on the heroes' stage, and on its left; as wide as the widest
    /// screen.</summary>
    public const string ArenaView = "arena", PodiumView = "podium", DaisView = "dais";

    /// <summary>What a battlefield is known by, a little faded, so that figures and words before it stand out.</summary>
    /// <param name="view">Says for what room the picture is made.</param>
    public static void ShowPlace(Image image, string place, float light = 1, string view = WideView) =>
        (image.Sprite, image.Type, image.Color) = (
            new Sprite(PictureOf(place, view), SizeOf(view)),
            ImageType.Simple,
            new(0.72f * light, 0.68f * light, 0.84f * light)
        );

    public static string PictureOf(string place, string view) => $"portrait/{view}/{place}";

    /// <summary>Somebody at his place, near enough for a large panel: "hall_maps/MODEL".</summary>
    public static void ShowPeople(Image image, string scene) =>
        (image.Sprite, image.Type, image.Color) = (new Sprite("portrait/gate/" + scene, new(820, 476)), ImageType.Simple, Color.White);

    /// <summary>Who greets the player, each with a pose: "PLACE/glad:MODEL+waving:MODEL".</summary>
    public static void ShowWelcome(Image image, string scene) =>
        (image.Sprite, image.Type, image.Color) = (new Sprite("portrait/welcome/" + scene, new(820, 476)), ImageType.Simple, Color.White);

    private static Vector2 SizeOf(string view) => view switch
    {
        TallView => new(280, 476),
        LargeView or FloorView or FairView or GalaView or FieldView or WorkView or AltarView or CalmView => new(820, 476),
        ArenaView or PodiumView or DaisView or MusterView or RoomView or FestivalView or AwardView => new(1706, 720),
        CourtView or DenView or ValleyView or ActView => new(1280, 720),
        _ when view.StartsWith(KeepView, StringComparison.Ordinal) => new(584, 250),
        _ => new(256, 160),
    };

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

    /// <summary>An area whose content lies below each other and is scrolled where it is higher.</summary>
    public static (ScrollRectEx View, SceneObject Content) Scroll(SceneObject area, float spacing)
    {
        var shown = new SceneObject("viewport", area, ui: true);
        shown.Rect.Fill();
        shown.AddComponent<RectMask>();
        // Between its rows the area takes the hand too.
        shown.AddComponent<Image>().Color = Color.Clear;
        var content = new SceneObject("content", shown, ui: true);
        content.Rect.AnchorMin = new(0, 1);
        content.Rect.AnchorMax = Vector2.One;
        content.Rect.Pivot = new(0.5f, 1);
        content.Rect.SizeDelta = default;
        var rows = content.AddComponent<ColumnLayout>();
        (rows.Spacing, rows.ExpandsHeight) = (spacing, false);
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var view = area.AddComponent<ScrollRectEx>();
        (view.Content, view.Viewport) = (content.Rect, shown.Rect);
        return (view, content);
    }
}
