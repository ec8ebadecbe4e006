/*
 * Shows events that consist of sub-events, each as a line with its goal, progress and reward. A
 * panel's Fill lists the sub-events and gives every line a callback; SubEventLine.Init works out
 * the state of the line, and OnClaim asks for the reward, then for fresh progress, and then runs
 * the callback, which fills the panel again. The two slot classes differ only in whether a goal
 * pays once and in the description.
 */
using Host;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Rewards for purchases in the shops of events.</summary>
[Template("event/kor/shopping/shopping")]
public class uEventPopup_ShopPurchaseMission : uEventPopupItem, ILook
{
    [Ui] private InfiniteScroll<uEventPopup_ShopPurchaseMissionSlot> frameList_;

    Box ILook.Look() => Ground(Column(Row(Head(), Button(OnGoToContents, "Events.shop").WithIcon("shop")), ListOf(out frameList_)));

    protected override void Fill(EventAdminTable row)
    {
        // Fill also runs as the callback of a claim, when the panel may already be destroyed.
        if (this != null)
            frameList_.Show(Event.instance.GetSubEventInfoList(row.Index) ?? [], (line, info) => line.Init(info, () => Fill(row)));
    }
}

/// <summary>Missions that are done once, and a reward for all of them.</summary>
[Template("event/kor/missions/missions")]
public class uEventPopup_MissionClear : uEventPopupItem, ILook
{
    [Ui] private InfiniteScroll<uEventPopup_MissionClearSlot> frameList_;
    [Ui] private uEventPopup_MissionClearSlot completeSlot_;

    private const float ListWidth = 584;

    [Ui] private Image host_;

    Box ILook.Look() => Presented(
        Ground(Column(Head(), Row(
            Column(ListOf(out frameList_), EventLine.BelowList(Widget(out completeSlot_).Height(80))).Tight().Width(ListWidth),
            Space()).Grow()).Tight()),
        out host_
    );

    protected override void Fill(EventAdminTable row)
    {
        // The main event is needed for the line of the overall reward, so without it the panel is
        // left as it is.
        if (this == null || Event.instance.GetEventInfo(row.Index) is not { } main) return;
        host_.ShowPresenter(EventScenes.Of(row));
        void Claimed() => Event.instance.RequestEventProgress(main.EventType, () => Fill(row));
        completeSlot_.Init(main, Claimed);
        frameList_.Show(Event.instance.GetSubEventInfoList(row.Index) ?? [], (line, info) => line.Init(info, Claimed));
    }
}

/// <summary>An event with a single goal, as a line of its parent's list.</summary>
public abstract class SubEventLine : TaskNote
{
    private EventInfo eventInfo_ = null!;
    private Action refreshCallback_ = null!;

    protected override int NotYetText => 3223;
    protected override float RewardSize => 64;
    protected override float CountRoom => 70;
    protected override bool GlowsWhenDue => true;

    public void Init(EventInfo info, Action claimed)
    {
        (eventInfo_, refreshCallback_) = (info, claimed);
        // Without a goal or a progress record the line keeps what it showed before.
        if (
            Event.instance.GetFirstEventDataTable(info.EventIndex) is not { } row
            || Event.instance.GetEventProgress((EventData)info.EventType) is not { } record
        )
            return;
        var kind = (EventData)info.EventType;
        var admin = EventAdminTable.GetData(info.EventIndex);
        bool once = PaysOnce(admin);
        // The order matters, as a paid goal still has its full count. With a goal of 5, progress 7
        // gives Claim, and Done once a single reward is paid. Progress 3 gives Go if the deed has
        // a way to it, otherwise Wait.
        var offer =
            once && record.Reward > 0 ? Offer.Done
            : record.Progress >= row.CountTimes ? Offer.Claim
            : Event.DeedOf(kind).Way is null ? Offer.Wait
            : Offer.Go;
        Show(EventLooks.Mission(row.EventTitle, row.CountTimes), Describe(admin), row.RewardItem01, row.RewardItemNum01, offer);
        // A goal that pays once stops at its limit, so 7 of 5 reads 5 of 5; a repeated one shows
        // the surplus.
        ShowProgress(once ? Math.Min(record.Progress, row.CountTimes) : record.Progress, row.CountTimes);
        TintCount(offer == Offer.Go ? Offer.Wait : offer);
        ShowDeed(kind);
        ShowMedal(info.EventIndex);
    }

    public override void OnGo() => Leave(Event.GoToDeed((EventData)eventInfo_.EventType));

    public override void OnClaim()
    {
        // Copied because the answers come later, and Init may have given this line another event
        // by then.
        var (kind, claimed) = (eventInfo_.EventType, refreshCallback_);
        Event.instance.RequestEventReward((EventData)kind, 1, () => Event.instance.RequestEventProgress(kind, claimed));
    }

    protected virtual bool PaysOnce(EventAdminTable admin) => true;
    protected virtual string Describe(EventAdminTable admin) => "";
}

public class uEventPopup_MissionClearSlot : SubEventLine;

public class uEventPopup_ShopPurchaseMissionSlot : SubEventLine
{
    /// <summary>
    /// Purchases may pay repeatedly; such a line never becomes Done and offers Claim for as long as
    /// the progress reaches the goal.
    /// </summary>
    protected override bool PaysOnce(EventAdminTable admin) => EventShopPurchase.PaysOnce(admin);
    protected override string Describe(EventAdminTable admin) => admin.EventTitle.zorMissionString();
}
