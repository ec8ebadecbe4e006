using System.Numerics;
using Host;

/// <summary>Cards of which one is chosen, each with a picture of what it stands for and its name below.</summary>
internal static class PictureCards
{
    private const float Rim = 8, Foot = 44;

    /// <summary>Of a picture, as a share: between the figure and what its place is known by.</summary>
    private static readonly Vector2 middle = new(0.45f, 0.34f);

    /// <param name="scene">Somebody at a place: "meadow_tea/MODEL+MODEL".</param>
    /// <param name="near">From how much nearer than usual a single figure is seen.</param>
    public static void Illustrate(Toggle choice, string scene, float height, float near = 1)
    {
        var card = choice.SceneObject;
        card.WantHeight(height);
        var picture = new SceneObject("place", card, ui: true);
        picture.Rect.Fill(Rim);
        picture.Rect.OffsetMin = new(Rim, Foot);
        picture.AddComponent<RectMask>();
        var view = new SceneObject("view", picture, ui: true);
        view.Rect.Fill();
        view.Rect.AnchorMin = (1 - near) * middle;
        view.Rect.AnchorMax = Vector2.One + (near - 1) * (Vector2.One - middle);
        var image = view.AddComponent<CoverImage>();
        image.RaycastTarget = false;
        Looks.ShowPeople(image, PictureKinds.LargeScene.Of(scene));
        // It covers the corners, which are not round.
        var frame = Looks.Plate(card, "frame", "frame").Rect;
        frame.Fill(Rim - 3);
        frame.OffsetMin = new(Rim - 3, Foot - 3);
        foreach (var text in card.GetComponentsInChildren<Text>(includeInactive: true))
        {
            (text.Rect.AnchorMax, text.Rect.OffsetMin, text.Rect.OffsetMax) = (new(1, 0), new(Rim, 4), new(-Rim, Foot));
            text.FontSize = (float)Letters.Heading;
        }
    }
}
