using Host;
using Qel.Shared;
using QelNotify.Lobby;
using Event = Qel.Logics.Event;

/// <summary>Marks a button of the town while an event makes its content worth more.</summary>
public class uEventChecker : QelUIScenelet
{
    private TownContents townContentsType_;
    private Image? mark_;

    /// <summary>It keeps its first content.</summary>
    public void Init(TownContents contents, int sortingOrder)
    {
        if (townContentsType_ != TownContents.None) return;
        townContentsType_ = contents;
        mark_ = Looks.Icon(SceneObject, "mark", Theme.Icon("fire"));
        mark_.Put(SceneObject, Alignment.UpperLeft, 0, 0, 28, 28);
        Listen<UpdateEventChecker>(_ => Check());
        Check();
    }

    private void Check() => mark_!.SceneObject.SetActive(townContentsType_ switch
    {
        TownContents.Adventure => Event.instance.GetEventChecker(EventData.HotTimeGold) || Event.instance.GetEventChecker(EventData.HotTimeExp),
        TownContents.Gacha => Event.instance.GetEventChecker(EventData.MileageEvent),
        _ => false,
    });
}
