using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who presents an event, at the place where it is told.</summary>
public class EventHost : Component, IPresenter, ILook
{
    /// <summary>Beside a list.</summary>
    public const float Width = 280;

    private const float Wide = 704f / 512;

    [Ui] private Image host_, place_;

    protected virtual float Size => 372;

    /// <summary>How far he stands from the middle, where the landmark is.</summary>
    protected virtual float Aside => 0;

    /// <summary>High enough for the whole landmark above him.</summary>
    protected virtual string View => Looks.TallView;

    /// <summary>How far his hands and hat may reach out of the picture, to the left and upwards.</summary>
    protected virtual float Reach => 64;

    Box ILook.Look() => Layers(Place(Place(Picture(out host_, "none", Size)
            .At(Alignment.LowerCenter, Aside + Reach / 5, 0, Size * Wide, Size)).Clipped().Inside(-Reach, -Reach, 0, 4)))
        .On("well").Before(out place_);

    public void Show(EventInfo info) => Show(EventScenes.Of(EventAdminTable.GetData(info.EventIndex)));

    public void Show(EventScenes.Scene scene)
    {
        host_.ShowPresenter(scene);
        Looks.ShowPlace(place_, scene.Place, Looks.Undimmed, View);
    }
}

/// <summary>Who presents an event, in whatever form.</summary>
public interface IPresenter
{
    void Show(EventInfo info);
}
