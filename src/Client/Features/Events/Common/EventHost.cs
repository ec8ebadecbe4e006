using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who presents an event, at the place where it is told.</summary>
public class EventHost : Component, ILook
{
    /// <summary>Beside a list.</summary>
    public const float Width = 280;

    [Ui] private Image host_, place_;

    protected virtual float Size => 300;

    /// <summary>High enough for the whole landmark above him.</summary>
    protected virtual string View => Looks.TallView;

    Box ILook.Look() => Layers(Place(Picture(out host_, "none", Size).At(Alignment.LowerCenter, 0, 0, Size, Size)).Clipped())
        .On("well").Before(out place_);

    public void Show(EventInfo info)
    {
        var row = EventAdminTable.GetData(info.EventIndex);
        host_.ShowHost(EventScenes.HostOf(row));
        Looks.ShowPlace(place_, EventScenes.PlaceOf(row), view: View);
    }
}

/// <summary>The same, small enough for the room between two controls.</summary>
public class SmallEventHost : EventHost
{
    protected override float Size => 170;
    protected override string View => Looks.WideView;
}
