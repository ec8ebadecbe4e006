using Host;

// The heads of list windows.
public static partial class Kit
{
    /// <summary>Below the title of a popup somebody acts out what it is about, at the place where that happens.</summary>
    /// <param name="scene">A place, and from the left who stands there, each with a pose, and things:
    /// "meadow_tea/glad:MODEL+thing:trophy+waving:MODEL".</param>
    public static Box WithPopupScene(this Box popup, string scene)
    {
        const float Side = 26, Top = 17, Height = 160, BelowRibbon = Height - 28, Above = 12, ListHeight = 658;
        var sheet = popup.Element;
        var view = new SceneObject("scene", sheet, ui: true);
        view.AddComponent<LayoutElement>().IgnoresLayout = true;
        view.Transform.SiblingIndex = 1;
        view.Rect.HoldBand(Top, Height, Side, Side);
        var picture = view.AddComponent<CoverImage>();
        picture.RaycastTarget = false;
        Looks.Plate(view, "frame", "frame").Rect.Fill(-2);
        sheet.AddComponent<PopupScene>().Hold(picture, scene);
        var ribbon = sheet.Transform.Find(RibbonName)!.GetComponent<LayoutGroup>()!;
        ribbon.Padding = ribbon.Padding with { Bottom = BelowRibbon };
        sheet.GetComponent<ClearOfTopBar>()!.reachAbove = sheet.GetComponent<PopIn>()!.reachAbove = Above;
        if (sheet.GetComponent<FitsList>() is not { } fits) return popup;
        fits.full = ListHeight;
        return popup.Height(ListHeight);
    }

    /// <summary>People at a place who act something out, as a part of a window, with what lies before them.</summary>
    public static Box InScene(string scene, float height, params ReadOnlySpan<Box?> front)
    {
        var box = Place(front).Height(height).Before(out var picture, name: "scene");
        box.Element.AddComponent<PopupScene>().Hold((CoverImage)picture, scene);
        return box;
    }

    /// <summary>A whole screen that is about a place: it is seen around the sheet, in soft daylight.</summary>
    public static Box PageAt(string place, params ReadOnlySpan<Box?> content)
    {
        const float Dusk = 0.32f;
        var page = OpenPage(Sheet(content));
        Box.Backdrop("shade").AddComponent<BlurredBackground>().Dusk = Dusk;
        return page.OnStage(place);
    }
}
