using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>A board of days with a gift each, beside a hero. Whoever opens it may pass an action, which runs when it has closed.</summary>
public abstract class AttendanceBoard<TSlot> : EventWindow where TSlot : AttendanceSlot, new()
{
    [Ui] protected FestivalHost heroImage_;
    [Ui] protected Transform grid_;
    [Ui] protected SceneObject receiveBtn_;

    private const float DayWidth = 166, DayHeight = 196, LastWidth = 288, WeekHeight = 2 * DayHeight + 10;

    [Set] private GreatDay? lastDay_;

    /// <summary>What the host carries.</summary>
    protected abstract string Gift { get; }

    private readonly List<TSlot> slotList_ = [];
    private Action? callback_;

    protected IReadOnlyList<TSlot> Slots => slotList_;

    public override IEnumerator OnOpenUI(object? param)
    {
        callback_ = param as Action;
        yield return null;
    }

    public override void OnClose()
    {
        var then = callback_;
        callback_ = null;
        base.OnClose();
        then?.Invoke();
    }

    /// <summary>Takes the gift of the day, if it is due.</summary>
    public abstract void OnReceive();

    protected static bool IsRunning(EventData board) =>
        Event.IsValidEventTime(Event.instance.GetEventInfo(board, false), TimeHelper.GetUtcNow());

    protected Box Days(float width, float height) => Tiles(width, height).As(out grid_);
    protected Box Receive() => Button(OnReceive, "Events.checkIn").Main().As(out receiveBtn_);

    /// <summary>The look of a board of seven days, which lead to the last of them.</summary>
    protected Box Week(Box title, Box about) => EventPopup(PopupSize.Full, title, Row(
        Widget(out heroImage_).Width(FestivalHost.Width),
        Column(Row(Days(DayWidth, DayHeight), Widget(out lastDay_).Width(LastWidth).Height(WeekHeight)), Below(about))));

    /// <summary>What stands below the days.</summary>
    protected Box Below(Box about) => Row(
        Row(about.Sized(Letters.Large).Tint(Theme.Cream).Hug()).On("glass").Pad(16, 8).Hug(),
        Space(),
        Receive().Large().Width(260).Height(60)).Height(64);

    protected void ShowDays(int rewardType, int taken, bool isDue, int hostSkin)
    {
        receiveBtn_.SetActive(isDue);
        var days = Event.GetLoginRewardTableList(rewardType);
        if (lastDay_ != null && days is [.. var earlier, var last])
        {
            days = earlier;
            lastDay_!.Init(last, taken, isDue, OnReceive);
        }
        slotList_.Show(grid_, days, (slot, row, _) => slot.Init(row, taken, isDue, OnReceive));
        string pose = Gift switch { "gift" => "bringing", "key" => "confiding", _ => "greeting" };
        heroImage_.Show(new EventScenes.Scene(Scenery, hostSkin, pose, Gift));
    }

    protected IEnumerator Refresh(int day)
    {
        receiveBtn_.SetActive(false);
        if (day >= 1 && day <= slotList_.Count) slotList_[day - 1].ShowEvent();
        else if (day > slotList_.Count && lastDay_ != null) lastDay_!.Collect();
        yield return new WaitForSecondsQelTime(eventTime_);
        Init();
    }

    /// <summary>For the boards that follow the record of attendance.</summary>
    protected void ListenToRecord()
    {
        Listen<AttendanceRefresh>(_ => ClientCoroutine.Start(ProtocolLobby.AttendanceReq, (Action)Redraw));
        Listen<DailyReset>(_ => ClientCoroutine.Start(ProtocolLobby.AttendanceReq, () =>
        {
            Dialog.Note(NewDayText);
            Redraw();
        }));
    }
}

public abstract class AttendanceSlot : DaySlot
{
    internal const int DayText = 1020009;

    public virtual void Init(LoginRewardTable row, int taken, bool isDue, Action claim) => Show(TitleOf(row.Attendance),
        row.RewardItem, row.RewardItemNum, row.HighLightValue, row.Attendance <= taken, isDue && row.Attendance == taken + 1, claim);

    protected virtual string TitleOf(int day) => EventLooks.Say(DayText, day);
}

/// <summary>The days of a week have room for the name of their gift.</summary>
public abstract class NamedAttendanceSlot : AttendanceSlot
{
    [Ui] private QelText itemName_;

    /// <summary>The panels of a day by how it stands.</summary>
    protected readonly record struct DayPanels(string Taken, string Due, string Closed);

    protected abstract DayPanels Panels { get; }

    protected override float CardSize => 96;
    protected override float TickRise => 20;

    protected override string Ground(bool isTaken, bool isDue) => isTaken ? Panels.Taken : isDue ? Panels.Due : Panels.Closed;

    protected override Box Below() => Kit.Label(out itemName_).Sized(Letters.Small).Center().Height(40);

    public override void Init(LoginRewardTable row, int taken, bool isDue, Action claim)
    {
        base.Init(row, taken, isDue, claim);
        itemName_.text = EventLooks.NameOf(row.RewardItem);
    }
}

/// <summary>The gift that a week leads to, free on the ground of its place.</summary>
public class GreatDay : QelUIScenelet, ILook
{
    private const float PrizeHeight = 278;

    [Ui] private QelText day_, name_;
    [Ui] private LargeMainPrize prize_;

    Box ILook.Look() =>
        Column(
            Space(),
            MainPrize.Stand(
                Kit.Value(out day_),
                Widget(out prize_).Height(PrizeHeight),
                Kit.Value(out name_).Center()
            )
        );

    public void Init(LoginRewardTable row, int taken, bool isDue, Action claim)
    {
        (day_.text, name_.text) = (EventLooks.Say(AttendanceSlot.DayText, row.Attendance), EventLooks.NameOf(row.RewardItem));
        bool isToday = isDue && row.Attendance == taken + 1;
        prize_.Show(row.RewardItem, row.RewardItemNum, row.Attendance <= taken, isToday ? claim : null);
        prize_.Glow(isToday && row.HighLightValue > 0, GlintManager.eEffectTag.AttendanceRareDay);
        prize_.Glow(isToday && row.HighLightValue <= 0);
    }

    /// <summary>A main prize that is larger still, where a week has room for it.</summary>
    public class LargeMainPrize : MainPrize
    {
        protected override float Size => 256;
    }
}
