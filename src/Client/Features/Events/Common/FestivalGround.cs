using Host;
using Qel.Shared;

/// <summary>The place that a window is about, which fills its whole sheet behind all that lies on it, with whoever presents it.</summary>
public class FestivalGround : Component
{
    private const float WithinBinding = 5;

    /// <summary>Far enough that a picture which is too wide keeps its left edge, where the host stands.</summary>
    internal const float FromTheLeft = 9;

    [Set] private CoverImage picture_;
    [Set] private float light_;

    /// <summary>Below everything on a sheet but its lining.</summary>
    public static void Lay(SceneObject sheet, string place, float light = 1, string view = Looks.FestivalView)
    {
        var picture = Layer("festival", WithinBinding, 1).AddComponent<CoverImage>();
        picture.RaycastTarget = false;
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
    }

    public void Show(string place, string view = Looks.FestivalView)
    {
        Looks.ShowPlace(picture_, place, view: view);
        picture_.Color = new(light_, light_, light_);
        picture_.Aside = view == Looks.FestivalView ? FromTheLeft : 0;
    }

    public void Show(EventScenes.Scene scene) =>
        Show($"{scene.Place}/{scene.Model}+{scene.Pose}" + (scene.Beside.Length > 0 ? "+" + scene.Beside : ""));
}

/// <summary>Room for whoever presents an event: he stands in the picture of its place, in the same light.</summary>
public class FestivalHost : Component, IPresenter, ILook
{
    public const float Width = 290;

    Box ILook.Look() => Kit.Place();

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene) => GetComponentInParent<FestivalGround>(true)!.Show(scene);
}

/// <summary>The same as a figure before the place, wherever it has room.</summary>
public class FestivalFigure : Component, IPresenter, ILook
{
    private const float Wide = 704f / 640;

    /// <summary>How far he goes on behind the control below his room, so that no gap shows where he ends.</summary>
    private const float UnderCounter = 24;

    [Ui] private Image host_;

    protected virtual float Size => 500;

    /// <summary>How far below the room that he has his feet stand.</summary>
    protected virtual float Sunk => 22;

    protected virtual bool IsBehindCounter => false;

    Box ILook.Look()
    {
        float under = IsBehindCounter ? UnderCounter : 0;
        var room = Kit.Place(Kit.Picture(out host_, "none", Size).At(Alignment.LowerCenter, 0, under - Sunk, Size * Wide, Size));
        return IsBehindCounter ? Kit.Place(room.Clipped().Inside(bottom: -under)) : room;
    }

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene)
    {
        host_.ShowPicture(IconAtlases.PresentingWhole(scene.Model, scene.Pose));
        GetComponentInParent<FestivalGround>(true)!.Show(scene.Place + "/clear");
    }
}

/// <summary>One who looks out from behind a control, where there is little room.</summary>
public class SmallFestivalHost : FestivalFigure
{
    protected override float Size => 330;
    protected override float Sunk => 130;
    protected override bool IsBehindCounter => true;
}

/// <summary>Who presents an event, in whatever form.</summary>
public interface IPresenter
{
    void Show(EventInfo info);
}
