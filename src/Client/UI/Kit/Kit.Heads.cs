using System.Numerics;
using Host;

// The heads of list windows.
public static partial class Kit
{
    /// <summary>Behind the title of a popup lies the place that it is about, and two large figures at its outer ends step over the frame.
    /// </summary>
    /// <param name="scene">A place and who stands at its left and its right, each with a pose:
    /// "meadow_tea/glad:MODEL+waving:MODEL".</param>
    public static Box Crowned(this Box popup, string scene)
    {
        const float Side = 26, Top = 17, Height = 90, Faces = 88, Above = 78, ListHeight = 588;
        var sheet = popup.Element;
        string[] parts = scene.Split('/', '+');
        var view = Part("place", 1);
        view.Rect.HoldBand(Top, Height, Side, Side);
        var picture = view.AddComponent<CoverImage>();
        HeadFigures.Lay(picture, parts[0]);
        picture.RaycastTarget = false;
        Looks.Plate(view, "frame", "frame").Rect.Fill(-2);
        var figures = sheet.AddComponent<HeadFigures>();
        figures.Hold(picture);
        // Below the ribbon the place is seen.
        var ribbon = sheet.Transform.Find(RibbonName)!.GetComponent<LayoutElement>()!;
        (ribbon.MinHeight, ribbon.PreferredHeight) = (Faces, Faces);
        Stand(parts[1], isRight: false);
        if (parts.Length > 2) Stand(parts[2], isRight: true);
        sheet.GetComponent<ClearOfTopBar>()!.head = sheet.GetComponent<PopIn>()!.head = Above;
        if (sheet.GetComponent<FitsList>() is not { } fits) return popup;
        fits.full = ListHeight;
        return popup.Height(ListHeight);

        void Stand(string who, bool isRight)
        {
            const float Size = 212, Feet = 113, BesideCross = 16;
            // Beside the long title of a narrow sheet there is little room.
            float fromEdge = sheet.GetComponent<LayoutElement>() is { PreferredWidth: > 0 and <= (float)PopupSize.Medium } ? 74 : 108;
            var figure = Part("figure", ribbon.Transform.SiblingIndex + 1);
            figure.Rect.Hold(isRight ? Alignment.UpperRight : Alignment.UpperLeft, 0, 0, Size * 1.1f, Size);
            figure.Rect.Pivot = new(0.5f, 0);
            figure.Rect.AnchoredPosition = new(isRight ? -fromEdge - BesideCross : fromEdge, -Feet);
            // Both look to the title.
            if (isRight) figure.Transform.LocalScale = new(-1, 1, 1);
            figures.Add(figure.AddComponent<Image>(), who, isRight);
        }

        SceneObject Part(string name, int order)
        {
            var part = new SceneObject(name, sheet, ui: true);
            part.AddComponent<LayoutElement>().IgnoresLayout = true;
            part.Transform.SiblingIndex = order;
            return part;
        }
    }

    /// <summary>A whole screen that is about a place: it is seen around the sheet, in soft daylight.</summary>
    public static Box PageAt(string place, params ReadOnlySpan<Box?> content)
    {
        const float Dusk = 0.32f;
        var page = OpenPage(Sheet(content));
        Box.Backdrop("shade").AddComponent<Veil>().Dusk = Dusk;
        return page.OnStage(place);
    }
}
