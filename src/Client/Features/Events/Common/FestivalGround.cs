using Host;
using Qel.Shared;

/// <summary>The place that a window is about, which fills its whole sheet behind all that lies on it, with whoever presents it.</summary>
public class FestivalGround : Component
{
    private const float WithinBinding = 5;

    /// <summary>The picture's part that is always seen: one that is too wide keeps its left edge, where the host stands.</summary>
    internal const float FromTheLeft = 9;

    [Set] private CoverImage picture_;
    [Set] private float light_;

    /// <summary>Lays the place below everything on a sheet but its lining.</summary>
    public static void Lay(SceneObject sheet, string place, float light = 1)
    {
        var picture = Layer("festival", WithinBinding, 1).AddComponent<CoverImage>();
        picture.RaycastTarget = false;
        Looks.Panel(Layer("binding", 0, 2), "binding").RaycastTarget = false;
        var festival = sheet.AddComponent<FestivalGround>();
        festival.picture_ = picture;
        festival.light_ = light;
        festival.Show(place);

        SceneObject Layer(string name, float inset, int order)
        {
            var layer = new SceneObject(name, sheet, ui: true);
            layer.Rect.Fill(inset);
            layer.AddComponent<LayoutElement>().IgnoresLayout = true;
            layer.Transform.SiblingIndex = order;
            return layer;
        }
    }

    public void Show(string place)
    {
        Looks.ShowPlace(picture_, place, view: PictureKinds.EventHost);
        picture_.Color = new(light_, light_, light_);
        picture_.Aside = FromTheLeft;
    }

    public void Show(EventScenes.Scene scene) =>
        Show($"{scene.Place}/{scene.Model}+{scene.Pose}" + (scene.Beside.Length > 0 ? "+" + scene.Beside : ""));
}

/// <summary>Room for whoever presents an event: he stands in the picture of its place, in the same light, and nothing
/// may lie over him.</summary>
public class FestivalHost : Component, IPresenter, ILook
{
    public const float Width = 290;

    Box ILook.Look() => Kit.Place();

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene) => GetComponentInParent<FestivalGround>(true)!.Show(scene);
}

/// <summary>The festival's host as a figure before the place, from head to foot and as large as the room that he has.</summary>
public class FestivalFigure : Component, IPresenter, ILook
{
    /// <summary>How far what the host holds out may reach over his room's sides.</summary>
    private const float Arms = 60;

    [Ui] private Image host_;

    Box ILook.Look() => Kit.Place(Kit.Picture(out host_).Inside(left: -Arms, right: -Arms));

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene)
    {
        host_.ShowPicture(PictureKinds.WholePresenter.Of(scene.Pose, scene.Model));
        GetComponentInParent<FestivalGround>(true)!.Show(scene.Place + "/clear");
    }
}

/// <summary>Who presents an event, in whatever form.</summary>
public interface IPresenter
{
    void Show(EventInfo info);
}
