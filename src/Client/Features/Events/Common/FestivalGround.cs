using Host;
using Qel.Shared;

/// <summary>The place that a window is about, which fills its whole sheet behind all that lies on it.</summary>
public class FestivalGround : Component
{
    private const float WithinBinding = 5, HeadDusk = 150, FootDusk = 120;

    [Set] private CoverImage picture_;
    [Set] private float light_;

    /// <summary>Below everything on a sheet but its lining.</summary>
    public static void Lay(SceneObject sheet, string place, float light = 1, string view = Looks.FestivalView)
    {
        var ground = Layer("festival", WithinBinding, 1);
        var picture = ground.AddComponent<CoverImage>();
        picture.RaycastTarget = false;
        Shade("head", 1, HeadDusk, Theme.Ink with { A = 0.62f }, Theme.Ink with { A = 0 });
        Shade("foot", 0, FootDusk, Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.66f });
        Looks.Panel(Layer("binding", 0, 2), "binding").RaycastTarget = false;
        var festival = sheet.AddComponent<FestivalGround>();
        festival.picture_ = picture;
        festival.light_ = light;
        festival.Show(place, view);

        SceneObject Layer(string name, float inset, int order)
        {
            var layer = new SceneObject(name, sheet, ui: true);
            layer.Rect.Fill(inset);
            layer.AddComponent<LayoutElement>().IgnoresLayout = true;
            layer.Transform.SiblingIndex = order;
            return layer;
        }

        void Shade(string name, float edge, float height, Color top, Color bottom)
        {
            var shade = new SceneObject(name, ground, ui: true);
            (shade.Rect.AnchorMin, shade.Rect.AnchorMax, shade.Rect.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
            shade.Rect.SizeDelta = new(0, height);
            var image = shade.AddComponent<Image>();
            (image.Color, image.LowerColor, image.RaycastTarget) = (top, bottom, false);
        }
    }

    public void Show(string place, string view = Looks.FestivalView)
    {
        Looks.ShowPlace(picture_, place, view: view);
        picture_.Color = new(light_, light_, light_);
    }
}

/// <summary>Who presents an event, from head to foot before the whole place; he reaches over the sheet's edge.</summary>
public class FestivalHost : Component, IPresenter, ILook
{
    public const float Width = 290;

    private const float Wide = 704f / 640;

    [Ui] private Image host_;

    protected virtual float Size => 500;

    /// <summary>How far below the room that he has his feet stand.</summary>
    protected virtual float Sunk => 22;

    Box ILook.Look() => Kit.Place(Kit.Picture(out host_, "none", Size).At(Alignment.LowerCenter, 0, -Sunk, Size * Wide, Size));

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene)
    {
        host_.ShowPicture(IconAtlases.PresentingWhole(scene.Host, scene.Pose));
        GetComponentInParent<FestivalGround>(true)!.Show(scene.Place);
    }
}

/// <summary>The same, small enough for the room between two controls.</summary>
public class SmallFestivalHost : FestivalHost
{
    protected override float Size => 204;
    protected override float Sunk => 4;
}

/// <summary>Who presents an event, in whatever form.</summary>
public interface IPresenter
{
    void Show(EventInfo info);
}
