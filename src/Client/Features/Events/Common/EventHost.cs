using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who presents an event, at the place where it is told.</summary>
public class EventHost : Component, ILook
{
    /// <summary>Beside a list.</summary>
    public const float Width = 226;

    [Ui] private Image host_, place_;

    protected virtual float Size => Width;

    Box ILook.Look() => Column(Space(), Picture(out host_, "none", Size)).On("well").Pad(0).Center().Before(out place_);

    public void Show(EventInfo info)
    {
        var row = EventAdminTable.GetData(info.EventIndex);
        host_.ShowHost(EventScenes.HostOf(row));
        Looks.ShowPlace(place_, EventScenes.PlaceOf(row));
    }
}

/// <summary>The same, small enough for the room between two controls.</summary>
public class SmallEventHost : EventHost
{
    protected override float Size => 170;
}
