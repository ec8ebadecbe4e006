using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who presents an event, at the place where it is told.</summary>
public class EventHost : Component, ILook
{
    public const float Width = 226;

    [Ui] private Image host_, place_;

    Box ILook.Look() =>
        Column(Space(), Picture(out host_, "none", Width + 24)).On("well").Pad(0).Center().Width(Width).Before(out place_);

    public void Show(EventInfo info)
    {
        host_.ShowHost(uEventPopup_Item.UsualHostOf(info.EventIndex));
        Looks.ShowPlace(place_, uEventPopupItem.PlaceOf(EventAdminTable.GetData(info.EventIndex)));
    }
}
