/*
 * Shows the daily missions, a row of reward days and a large card for the day whose turn it is.
 * Init splits the event's rows with IsDayRow: mission rows go to SetItemList, day rows to the
 * small cards, and DayRewardInfo then finds today's day from the saved progress. Claims are made
 * by the lines and cards themselves, which broadcast a message when the answer comes; the window
 * listens for it and draws again. Days are positions from zero inside the window, but steps from
 * one in requests, states and messages.
 */
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Achievement = Qel.Logics.Achievement;
using Event = Qel.Logics.Event;
using Notification = Qel.Logics.Notification;

/// <summary>Today's missions, and a week of rewards for the days on which enough of them were done.</summary>
[Template("uis/kor/lobby/event_popup_dailymission"), Window(eUIType.lobby_EventPopup_DailyMission)]
public class uEventPopup_DailyMission : EventWindow, ILook
{
    /// <summary>
    /// Shared with the day cards, which ask for their state and their reward under this same kind.
    /// </summary>
    internal const EventData Kind = EventData.GuideMission;

    private const float SideWidth = 440, TodayHeight = 330, HostSize = 318, HostAside = 128, StampSize = 44;
    /// <summary>
    /// Seven days take 6 * 61 + 58 = 424, which fits into the 440 of SideWidth; a wider step or
    /// card has to stay within that.
    /// </summary>
    private const float WeekHeight = 108, DayWidth = 58, DayHeight = 90, DayStep = 61;

    /// <summary>The most stamps that a day asks for.</summary>
    private const int MostStamps = 5;

    private const int AskedText = 11182, DoneText = 11183;

    [Ui] private QelText desc_, dayCompleteCount_, period_;
    [Ui] private uEventPopup_DailyMissionComplete_MainSlot completeMainSlot_;
    [Ui] private Transform grid_;
    [Ui] private Image eventImg_, office_;
    [Ui] private Image[] stamps_;
    [Ui] private InfiniteScroll<uEventPopup_DailyMission_Slot> missionListInfo_;

    private readonly List<uEventPopup_DailyMissionComplete_Slot> slotList_ = [];

    protected override EventData Topic => Kind;
    protected override string Crest => "scroll";

    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(
        Column(
                Layers(
                        Place(Picture(out eventImg_, "none", HostSize)
                                .At(Alignment.LowerRight, HostAside, 0, HostSize * 704 / 512, HostSize))
                            .Clipped(),
                        Column(
                                Row(
                                    Row(Label(out desc_).Sized(Letters.Large).Tint(Theme.Gold)).On("glass").Pad(14, 4).Hug(),
                                    Space(),
                                    Row(Note(out period_).Tint(Theme.Cream)).On("glass").Pad(12, 6).Hug()
                                ),
                                Space(),
                                Row(Widget(out completeMainSlot_).Width(168).Height(192), Space()),
                                Row(
                                    Row([.. Several(out stamps_, MostStamps, Stamp), Label(out dayCompleteCount_)])
                                        .On("glass").Pad(10, 4).Gap(6).Hug(),
                                    Space()
                                )
                            )
                            .Gap(6)
                            .Pad(10, 10)
                    )
                    .On("inset")
                    .Before(out office_)
                    .Height(TodayHeight),
                Place(out grid_).On("inset").Height(WeekHeight),
                Row(Label("how").Center().Grow()).On("glass").Pad(12, 4),
                Space()
            )
            .Width(SideWidth),
        ListOf(out missionListInfo_).WithoutTray(4)).Loose());

    protected override void RegistEvent()
    {
        Listen<DailyReset>(_ => OnDailyReset(Kind));
        // Redraw is handed over as the callback, so the window is drawn again only after the event
        // list was requested anew.
        Listen<EventDailyMissionRefreshUI>(_ => Event.instance.RequestEventList(Redraw));
        // The message counts steps from one and the cards from zero: step 3 belongs to
        // slotList_[2].
        Listen<EventDailyMissionCompleteSlotRefresh>(claim => OnRefreshCompleteSlot(claim.step - 1));
    }

    protected override void Init()
    {
        // Without the event's info nothing below runs, and the window keeps what it showed before.
        if (Event.instance.GetEventInfo(Kind, true) is not { } info) return;
        var scene = EventScenes.Of(EventAdminTable.GetData(info.EventIndex));
        eventImg_.ShowPresenter(scene);
        Looks.ShowPlace(office_, scene.Place);
        var rows = Event.instance.GetEventDataTableList(info.EventIndex);
        SetItemList(rows.Where(static row => !EventGuideMission.IsDayRow(row)));
        var days = rows.FindAll(EventGuideMission.IsDayRow);
        slotList_.Show(grid_, days, (slot, row, i) =>
        {
            // Centres the cards on the grid: with seven days the offsets run from -3 * 61 = -183
            // to 183. Dividing by 2f keeps an even number of days centred too.
            slot.Put(grid_.SceneObject, Alignment.MiddleCenter, (i - (days.Count - 1) / 2f) * DayStep, 0, DayWidth, DayHeight);
            // The last day counts as the great one, however many days the table holds.
            slot.Init(row, i, isGreat: i == days.Count - 1);
        });
        // Needs the cards made above, because it marks one of slotList_ as today's.
        DayRewardInfo(days);
        period_.text = EventLooks.LeftToday();
    }

    /// <summary>What can be claimed comes first, what was claimed last.</summary>
    private void SetItemList(IEnumerable<EventDataTable> rows)
    {
        var states = Achievement.instance.GetAchievementList(AchievementType.DailyMission).Values;
        // Each row is paired with the state whose contents match its own, or with null if there is
        // none. Sorted downwards, a nullable bool gives true, false, null: claimable missions
        // first, open ones next, those without a state last. Equal ones keep the order of the
        // table.
        var missions = rows.Select(row =>
                (
                    Row: row,
                    State: states.FirstOrDefault(state =>
                        state.table?.eAchievementContents == Event.GetAchievmentContentsType(row.eEventContents)
                    )
                )
            )
            .OrderByDescending(static mission => mission.State?.complete)
            .ToList();
        missionListInfo_.Show(missions, static (line, mission) => line.Init(mission.Row, mission.State));
    }

    /// <summary>A day that was claimed today stays until tomorrow.</summary>
    private void DayRewardInfo(List<EventDataTable> days)
    {
        var record = Event.instance.GetEventProgress(Kind) ?? new();
        bool isNewDay = TimeHelper.GetUtcNow() >= record.LastRewardedTime.GetNextDailyResetTime(TimeHelper.DailyResetTime);
        // With Reward at 3, index 2 stays in view until the daily reset and index 3 follows after
        // it. Math.Max keeps a Reward of 0 from giving -1.
        int index = isNewDay ? record.Reward : Math.Max(0, record.Reward - 1);
        // Past the last day there is no row: with seven days and index 7, today is null, and the
        // large card, both texts and the stamps disappear.
        var today = days.ElementAtOrDefault(index);
        foreach (var (i, day) in slotList_.Index()) day.ShowToday(i == index);
        completeMainSlot_.SceneObject.SetActive(today is not null);
        desc_.text = today is null ? "" : EventLooks.Say(AskedText, today.CountTimes);
        int done = Event.instance.GetEventDailyMissionClearCount();
        dayCompleteCount_.text = today is null ? "" : EventLooks.Say(DoneText, done, today.CountTimes);
        foreach (var (i, stamp) in stamps_.Index())
        {
            // Hides the field around the stamp and not just its ink. Comparing with a missing day
            // gives false, so no field is left then.
            stamp.Transform.Parent!.SceneObject.SetActive(i < today?.CountTimes);
            // If the day asks for 3 and 2 are done, three fields show and two of them are inked.
            stamp.Enabled = i < done;
        }
        if (today is not null) completeMainSlot_.Init(today, index);
    }

    /// <summary>
    /// The ink lies in a field of its own. DayRewardInfo reaches that field as the stamp's parent,
    /// so this nesting has to stay.
    /// </summary>
    private static Box Stamp(out Image stamp, int i) =>
        Place(new Box("print").On("inkprint").Tint(Parchment.Worse).As(out stamp).Inside(3, 3, 3, 3)).On("stampfield").Size(StampSize);

    private void OnRefreshCompleteSlot(int index)
    {
        // Drawn first, so that the cards already have their new state when the effects play on
        // them.
        Init();
        // Step 0 arrives as -1 and plays nothing, and neither does a day that isn't Rewarded.
        if (index < 0 || index >= slotList_.Count || Event.instance.GetEventState(Kind, index + 1) != EventState.Rewarded) return;
        completeMainSlot_.ShowEvent();
        slotList_[index].ShowEvent();
    }
}

/// <summary>
/// Shows one reward day and claims it. The state is read when Init runs and isn't watched
/// afterwards, so a card has to be initialised again to show that it was claimed.
/// </summary>
[Template("uis/kor/lobby/event_popup_dailymissioncompletslot")]
public class uEventPopup_DailyMissionComplete_Slot : DaySlot
{
    /// <summary>
    /// The texts follow each other by day: index 0 takes 3069, index 2 takes 3071.
    /// </summary>
    private const int FirstDayText = 3069;

    protected override float CardSize => 52;
    protected override float Rim => 3;

    protected override string Ground(bool isTaken, bool isDue) => isTaken ? "daycard-taken" : isDue ? "daycard-due" : "daycard";

    public void Init(EventDataTable row, int index, bool isGreat = false)
    {
        var state = Event.instance.GetEventState(uEventPopup_DailyMission.Kind, index + 1);
        Show(
            (FirstDayText + index).zorSystemString(),
            row.RewardItem01,
            row.RewardItemNum01,
            isGreat ? 0 : -1,
            state == EventState.Rewarded,
            state == EventState.Rewardable,
            () => Claim(index + 1)
        );
    }

    public void ShowToday(bool isToday) => Mark(isToday);

    /// <summary>
    /// Static and holding nothing but the step, so the answer doesn't depend on the card that asked
    /// for it.
    /// </summary>
    private static void Claim(int step) => Event.instance.RequestEventReward(uEventPopup_DailyMission.Kind, step, () =>
    {
        Notification.BroadNotificationUpdate(eNotificationType.DailyMission_ExistReward);
        // TempInstance is shared by all senders, so the step is written right before the
        // broadcast.
        EventDailyMissionCompleteSlotRefresh.TempInstance.step = step;
        EventDailyMissionCompleteSlotRefresh.TempInstance.BroadCast();
    });
}

/// <summary>
/// Shows today's reward in large. It inherits Init and the claim, so it asks for the same step as
/// the small card of that day and differs just in size and ground.
/// </summary>
[Template("uis/kor/lobby/eventpopup_dailymissioncomplete_mainslot")]
public class uEventPopup_DailyMissionComplete_MainSlot : uEventPopup_DailyMissionComplete_Slot
{
    protected override float CardSize => 144;

    protected override string Ground(bool isTaken, bool isDue) => isDue ? "well" : "card";
}

/// <summary>
/// Shows one mission of the day. Init keeps the row and the state that OnGo and OnClaim work with,
/// so it has to run before either of them.
/// </summary>
[Template("uis/kor/lobby/event_popup_dailymission_slot")]
public class uEventPopup_DailyMission_Slot : TaskNote
{
    private EventDataTable row_ = null!;
    private Achievement.AchievementState? state_;

    protected override float RewardSize => 74;

    /// <param name="state">None once the reward is taken.</param>
    public void Init(EventDataTable row, Achievement.AchievementState? state)
    {
        (row_, state_) = (row, state);
        var offer = state is null ? Offer.Done : state.complete ? Offer.Claim : Offer.Go;
        Show(
            EventLooks.Mission(row.EventTitle, row.CountTimes),
            EventLooks.Mission(row.EventSubTitle, row.CountTimes),
            row.RewardItem01,
            row.RewardItemNum01,
            offer
        );
        // The real count is read only for an open mission, where state can't be null. Claimable
        // and finished ones are shown as full, such as 3 of 3.
        ShowProgress(offer == Offer.Go ? Achievement.instance.GetAchievement(state!.table!) : row.CountTimes, row.CountTimes);
        ShowSecondReward(row.RewardItem02, row.RewardItemNum02, offer == Offer.Done);
        ShowIcon(row.IconFolder, row.Icon);
        ShowMedal(row.Index);
    }

    public override void OnGo() => Leave(Event.GoToContents(row_.eEventContents));

    public override void OnClaim()
    {
        // Lets through only a complete state that has its table row; otherwise a tap does nothing.
        if (state_ is not { complete: true, table: { } row }) return;
        EventLooks.ClaimAchievement(row, static () =>
        {
            Notification.BroadNotificationUpdate(eNotificationType.DailyMission_ExistReward);
            // The window answers this by requesting the event list and redrawing.
            EventDailyMissionRefreshUI.TempInstance.BroadCast();
        });
    }
}
