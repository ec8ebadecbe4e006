/*
 * Shows the gifts for time played today and lets the player claim them. Init does all the work: it
 * turns the table rows into PlayTimeStep records and hands them to the cards, the markers on the
 * line of time and the large last gift. It runs again each second and after a claim, so whatever
 * it sets must bear being set repeatedly. A card remembers its step for OnClaim, and a finished
 * claim comes back to the window as a RefreshConnectRewardEvent.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;
using Notification = Qel.Logics.Notification;

/// <summary>The gifts for the time played today, along a line of time.</summary>
[Template("uis/kor/lobby/event_popup_connectionreward_new"), Window(eUIType.lobby_EventPopup_ConnectionReward)]
public class uEventPopup_ConnectionReward : EventWindow, ILook
{
    internal const EventData Kind = EventData.PlayTime;

    private const int NextGiftText = 1300171, AllTakenText = 1300172, GiftsWaitText = 60120005;
    /// <summary>
    /// LineStart is half of ArrowSize, so at the very start of the line the arrow reaches 15 to the
    /// left and just fills the padding of the tray.
    /// </summary>
    private const float LineWidth = 694, LineStart = 15, MarkerSize = 40, ArrowSize = 30;

    [Ui] private FestivalHost host_;
    [Ui] private QelText timeText_, period_;
    [Ui] private UIProgressbar timeProgress_;
    [Ui] private Transform timeSlotTrans_;
    [Ui] private Image curArrowTrans_;
    [Ui] private InfiniteScroll<uEventPopup_ConnectionReward_Slot> slotList_;
    [Ui] private uEventPopup_ConnectionReward_Last last_;

    /// <summary>
    /// Init hands this same list to Show at each pass, instead of starting from an empty one every
    /// second.
    /// </summary>
    private readonly List<uEventPopup_ConnectionReward_TimeSlot> timeSlotList_ = [];

    protected override EventData Topic => Kind;
    protected override string Crest => "hourglass";

    /// <summary>
    /// The holder of the markers is laid over the gauge, so that positions along the line count
    /// from the same left edge as its filling. The tray is 38 higher than a marker, which leaves
    /// room for the times that hang below.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(Widget(out host_).Width(FestivalHost.Width), Column(
        Row(Value(out timeText_), Space(), Label(out period_)).On("glass").Pad(14, 5),
        Column(
                Gauge(out timeProgress_)
                    .Height(30)
                    .Width(LineWidth)
                    .Over(Picture(out curArrowTrans_, "hourglass", ArrowSize))
                    .Over(Place(out timeSlotTrans_))
            )
            .On("glass")
            .Pad(LineStart, 12)
            .Height(MarkerSize + 38)
            .Aligned(Alignment.UpperLeft),
        Row(ListOf(out slotList_).WithoutTray(), Widget(out last_).Width(MainPrize.PlaceWidth)))));

    protected override void RegistEvent()
    {
        Listen<DailyReset>(_ => OnDailyReset(Kind));
        Listen<RefreshConnectRewardEvent>(_ => Init());
        // The time played grows without any message, so the window has to look for itself.
        EverySecond(Init);
    }

    protected override void Init()
    {
        // When the event isn't there, nothing is touched and the last picture stays.
        if (Event.instance.GetEventInfo(Kind, true) is not { } info) return;
        host_.Show(info);
        // One moment serves all the steps. If each read the clock itself, two neighbouring steps
        // could be judged on either side of a second.
        var now = TimeHelper.GetUtcNow();
        // Steps are counted from 1 and rows from 0, hence i + 1. The same number is later sent
        // with the claim.
        List<PlayTimeStep> steps = [.. Event.instance.GetEventDataTableList(info.EventIndex)
            .Select((row, i) => new PlayTimeStep(row, i + 1, Event.instance.GetEventState(Kind, i + 1, now, out int played), played))];
        // Null when no step is running. The comparisons with next below go by value, as these are
        // records, but Number differs between steps, so at most one of them matches.
        var next = steps.Find(static step => step.State == EventState.InProgress);
        slotList_.Show([.. steps.SkipLast(1)], (line, step) => line.Init(step, step == next));
        if (last_.ShowIf(steps.Count > 0)) last_.Init(steps[^1], steps[^1] == next);
        // CountTimes is the length of one step, not the time since the start of the day, so the
        // whole line is the sum. At least 1 is used, as no steps or only empty ones would
        // otherwise lead to a division by zero.
        float whole = Math.Max(1, steps.Sum(static step => step.Row.CountTimes));
        timeSlotList_.Show(timeSlotTrans_, steps, (marker, step, i) =>
        {
            // The marker stands at the end of its step, moved back by half its size to be centred
            // there. With steps of 600, 1200 and 1800 seconds the line has 3600: the first marker
            // is centred at 694 * 600 / 3600, about 116, and the last at 694, the end of the line.
            float at = LineWidth * steps.Take(i + 1).Sum(static earlier => earlier.Row.CountTimes) / whole - MarkerSize / 2;
            marker.Put(timeSlotTrans_.SceneObject, Alignment.MiddleLeft, at, 0, MarkerSize, MarkerSize);
            marker.Init(step, step == next);
        });
        (timeProgress_.Value, period_.text) = (steps.Sum(static step => step.Played) / whole, EventLooks.LeftToday());
        // Put under the same parent as the markers, so that both are measured from one origin. At
        // half the time its left edge is at 347 - 15 = 332.
        curArrowTrans_.Put(
            timeSlotTrans_.SceneObject,
            Alignment.MiddleLeft,
            timeProgress_.Value * LineWidth - ArrowSize / 2,
            0,
            ArrowSize,
            ArrowSize
        );
        // Below the times, so that it hides none when it gets there.
        curArrowTrans_.Transform.SetAsFirstSibling();
        // The countdown comes first, even if an earlier gift still waits. Only when no step is
        // running does the text say whether gifts are left to take or all are done.
        timeText_.text = next is not null
            ? NextRewardIn(next.Row.CountTimes - next.Played)
            : (steps.Exists(static step => step.State == EventState.Rewardable) ? GiftsWaitText : AllTakenText).zorSystemString();
    }

    private static string NextRewardIn(int seconds) =>
        $"{NextGiftText.zorSystemString()} <color=#FE8F00>{TimeHelper.GetLeftText(TimeSpan.FromSeconds(seconds))}</color>";
}

/// <param name="Played">The seconds within this step.</param>
public sealed record PlayTimeStep(EventDataTable Row, int Number, EventState State, int Played);

[Template("uis/kor/lobby/event_popup_connectionreward_slot_new")]
public class uEventPopup_ConnectionReward_Slot : EventLine
{
    /// <summary>Three of them stand side by side below the line of time.</summary>
    private const float Width = 178, Height = 276, CardSize = 104, Light = 46, NextScale = 1.2f;

    /// <summary>
    /// Set by Init and read by OnClaim, so a card has to be shown once before it can be pressed.
    /// </summary>
    private PlayTimeStep step_ = null!;

    protected override bool GlowsWhenDue => true;

    protected override string Ground(bool isDue) => isDue ? "lace-due" : "lace";

    /// <summary>
    /// The place of the gift is 104 + 46 = 150 high, which holds the card even at its enlarged size
    /// of 104 * 1.2, about 125. Parts that this form doesn't show are kept in a hidden row.
    /// </summary>
    protected override Box Arrange(Parts parts) =>
        Column(
                Place(ShopLooks.Rays(210, 0.45f), parts.Reward.At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize))
                    .Height(CardSize + Light),
                parts.About.Sized(Letters.Large).Tint(Theme.Cream).Center(),
                parts.Title.Sized(Letters.Body).Tint(Theme.Muted).Center().Height(46),
                Space(),
                parts.Action.Width(Width - 38),
                Row(parts.Icon, parts.Gauge, parts.Count, parts.SecondReward).Hidden()
            )
            .On("lace")
            .Pad(19, 24)
            .Tight()
            .Center()
            .Width(Width)
            .Height(Height);

    public void Init(PlayTimeStep step, bool isNext)
    {
        var row = (step_ = step).Row;
        Show(
            EventLooks.Mission(row.EventTitle),
            EventLooks.NameOf(row.RewardItem01),
            row.RewardItem01,
            row.RewardItemNum01,
            OfferFor(step.State)
        );
        ShowTurn(isNext);
        // Set in both cases, because the same card is shown again each second and has to shrink
        // back once its step is no longer the next.
        RewardCard.Transform.LocalScale = new(isNext ? NextScale : 1);
    }

    public override void OnClaim()
    {
        // Asked before the request, so a gift that doesn't fit isn't claimed and the step stays
        // open.
        if (!EventLooks.Fits(step_.Row.RewardItem01, step_.Row.RewardItemNum01)) return;
        // The step number is read at the press, since Init may give the card another step before
        // the answer arrives. The callback takes no argument, which selects the overload that
        // shows the rewards itself; it also runs after a refusal, once the list was fetched anew.
        Event.instance.RequestEventReward(uEventPopup_ConnectionReward.Kind, step_.Number, static () =>
        {
            Notification.BroadNotificationUpdate(eNotificationType.ConnectionReward_ExistReward);
            // The window listens for this and runs Init at once, so the card changes without
            // waiting for the next second.
            RefreshConnectRewardEvent.TempInstance.BroadCast();
        });
    }
}

/// <summary>The gift for who stays longest, free beside the others.</summary>
public class uEventPopup_ConnectionReward_Last : uEventPopup_ConnectionReward_Slot
{
    [Ui] private MainPrize prize_;

    protected override Component Prize => prize_;

    protected override string Ground(bool isDue) => "";

    /// <summary>
    /// The usual reward card is hidden here, because the large prize takes its place. Init and
    /// OnClaim are inherited, so this gift is claimed like the others.
    /// </summary>
    protected override Box Arrange(Parts parts) =>
        Column(
            Widget(out prize_).Grow(),
            Column(
            SmallLetters(parts.About).Tint(Theme.Cream).Center().Height(21),
            parts.Title.Sized(Letters.Small).Tint(Theme.Muted).Center().Height(20),
            parts.Action.Height(46)).On("glass").Pad(14, 6).Gap(3),
            Row(parts.Icon, parts.Gauge, parts.Count, parts.Reward, parts.SecondReward).Hidden()
        ).Tight();

    /// <summary>
    /// Sends what the inherited Show would put on the reward card to the large prize.
    /// </summary>
    protected override void ShowPrize(int item, int count, bool isTaken) => prize_.Show(item, count, isTaken);
}

/// <summary>A time on the line, with a tick when its gift is taken, and a parcel when it is due.</summary>
[Template("uis/kor/lobby/event_popup_connectionreward_time_slot")]
public class uEventPopup_ConnectionReward_TimeSlot : QelUIScenelet, ILook
{
    private static readonly Color due = Color.Hex("F2B23E"), taken = Color.Hex("4E9E62"), ahead = Color.Hex("8A7CC0");

    [Ui] private Image seal_, sign_;
    [Ui] private QelText timeText_;

    Box ILook.Look() => Place(
        new Box("seal").On("seal").As(out seal_).Inside(),
        Picture(out sign_).At(Alignment.MiddleCenter, 0, 0, 24, 24),
        Label(out timeText_).Edged().Center().At(Alignment.LowerCenter, 0, -24, 110, 22));

    public void Init(PlayTimeStep step, bool isNext)
    {
        timeText_.text = EventLooks.Mission(step.Row.EventSubTitle);
        timeText_.Color = isNext ? Theme.Gold : Theme.Cream;
        // The running step shares the colour of a gift that is due; the sign tells them apart, an
        // hourglass against a gift. Steps further ahead get the third colour and a lock.
        seal_.Color = step.State switch { EventState.Rewarded => taken, EventState.Rewardable => due, _ => isNext ? due : ahead };
        string sign = step.State switch
        {
            EventState.Rewarded => "check",
            EventState.Rewardable => "gift",
            _ => isNext ? "hourglass" : "lock",
        };
        Looks.Show(sign_, Theme.Icon(sign));
    }
}
