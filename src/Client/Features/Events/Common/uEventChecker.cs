/*
 * Puts a fire icon on a button and lights it while Event.instance reports a matching event. Init
 * makes the icon once, and Check then sets icon and glint together. Check runs after that first
 * Init, on enabling, and at each UpdateEventChecker message while the component is enabled.
 */
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using Event = Qel.Logics.Event;

/// <summary>Marks a button of the town while an event makes its content worth more.</summary>
public class uEventChecker : QelUIScenelet
{
    private TownContents townContentsType_;
    private Image? mark_;
    private ZORGlint? eventEffect_;
    private int sortingOrder_;

    /// <summary>Only the first call sets the content.</summary>
    public void Init(TownContents contents, int sortingOrder)
    {
        // A later call changes only this order, which the next glint to be made will use; one that
        // already shines keeps its own.
        sortingOrder_ = sortingOrder;
        if (townContentsType_ != TownContents.None) return;
        townContentsType_ = contents;
        mark_ = Looks.Icon(SceneObject, "mark", Theme.Icon("fire"));
        mark_.Put(SceneObject, Alignment.UpperLeft, 0, 0, 28, 28);
        Check();
    }

    protected override void OnEnabled()
    {
        Listen<UpdateEventChecker>(_ => Check());
        Check();
    }

    protected override void OnDisabled()
    {
        // The glint is given back here, and OnEnabled gets a new one through Check if the event
        // still runs.
        ListenNoMore();
        GlintManager.ClearGlint(ref eventEffect_);
    }

    private void Check()
    {
        const int AboveTheButton = 7;
        // OnEnabled may come before Init has made the icon.
        if (mark_ == null) return;
        mark_.SceneObject.SetActive(IsLit());
        // The icon can be active itself under a hidden parent, so the whole hierarchy is asked. A
        // glint that exists is kept, so repeated checks do not stack them.
        if (!mark_.SceneObject.ActiveInHierarchy) GlintManager.ClearGlint(ref eventEffect_);
        else if (eventEffect_ == null)
            GlintManager.GetGlintOnSortingOrder(
                true,
                GlintManager.eEffectTag.HotTimeLobbyBtn,
                sortingOrder_ + AboveTheButton,
                mark_.Transform,
                out eventEffect_,
                true
            );
    }

    private bool IsLit() => townContentsType_ switch
    {
        TownContents.Adventure => Event.instance.GetEventChecker(EventData.HotTimeGold)
            || Event.instance.GetEventChecker(EventData.HotTimeExp),
        TownContents.Gacha => Event.instance.GetEventChecker(EventData.MileageEvent),
        _ => false,
    };
}
