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

    private const float LastWidth = 206, WeekHeight = 402, LastScale = 1.3f;

    [Set] private Transform? lastDay_;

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

    /// <summary>Checks in on every board on which a gift is due, so that the player does it once a day.</summary>
    public virtual void OnReceive()
    {
        if (uEventPopup_AttendanceSpecial.IsDue) uEventPopup_AttendanceSpecial.CheckIn();
        if (uEventPopup_AttendanceWeekly.IsDue) ClientCoroutine.Start(ProtocolLobby.AttendanceCheckReq, true);
        if (uEventPopup_AttendanceMonthly.IsDue) ClientCoroutine.Start(ProtocolLobby.AttendanceCheckReq, false);
    }

    protected static bool IsRunning(EventData board) =>
        Event.IsValidEventTime(Event.instance.GetEventInfo(board, false), TimeHelper.GetUtcNow());

    protected Box Days(float width, float height) => Tiles(width, height).As(out grid_);
    protected Box Receive() => Button(OnReceive, "Events.checkIn").Main().As(out receiveBtn_);

    /// <summary>The look of a board of seven days, the last of them large.</summary>
    protected Box Week(Box title, Box about) => EventPopup(PopupSize.Full, title, Row(
        Widget(out heroImage_).Width(FestivalHost.Width),
        Column(Row(Days(196, 196), Place(out lastDay_).Width(LastWidth).Height(WeekHeight)), Below(about))));

    /// <summary>What stands below the days.</summary>
    protected Box Below(Box about) => Row(
        Row(about.Sized(Letters.Large).Tint(Theme.Cream).Hug()).On("glass").Pad(16, 8).Hug(),
        Space(),
        Receive().Large().Width(260).Height(60)).Height(64);

    protected void ShowDays(int rewardType, int taken, bool isDue, int hostSkin)
    {
        receiveBtn_.SetActive(isDue);
        slotList_.Show(grid_, Event.GetLoginRewardTableList(rewardType), (slot, row, _) => slot.Init(row, taken, isDue, OnReceive));
        if (lastDay_ != null && slotList_ is [.., var last])
        {
            last.Put(lastDay_!.SceneObject, Alignment.MiddleCenter, 0, 0, LastWidth / LastScale, WeekHeight / LastScale);
            last.Transform.LocalScale = new(LastScale);
            last.IsGrand = true;
        }
        string pose = Gift switch { "gift" => "bringing", "key" => "confiding", _ => "greeting" };
        heroImage_.Show(new EventScenes.Scene(Scenery, hostSkin, pose, Gift));
    }

    protected IEnumerator Refresh(int day)
    {
        receiveBtn_.SetActive(false);
        if (day >= 1 && day <= slotList_.Count) slotList_[day - 1].ShowEvent();
        yield return new WaitForSecondsQelTime(eventTime_);
        Init();
    }

    /// <summary>For the boards that follow the record of attendance.</summary>
    protected void FollowRecord()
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
    private const int DayText = 1020009;

    public virtual void Init(LoginRewardTable row, int taken, bool isDue, Action claim) => Show(TitleOf(row.Attendance),
        row.RewardItem, row.RewardItemNum, row.HighLightValue, row.Attendance <= taken, isDue && row.Attendance == taken + 1, claim);

    protected virtual string TitleOf(int day) => EventLooks.Say(DayText, day);
}

/// <summary>The days of a week have room for the name of their gift.</summary>
public abstract class NamedAttendanceSlot : AttendanceSlot
{
    [Ui] private QelText itemName_;

    private bool isClosed_;

    /// <summary>The panels of a day by how it stands; the last is for a closed one with a great gift.</summary>
    protected readonly record struct Grounds(string Taken, string Due, string Closed, string Grand);

    protected abstract Grounds Worn { get; }

    public override bool IsGrand
    {
        set
        {
            if (value && isClosed_) Wear(Worn.Grand);
            if (value) Enlarge(GrandSize);
        }
    }

    /// <summary>Of the last day's gift.</summary>
    private const float GrandSize = 128;

    protected override float CardSize => 96;
    protected override float TickRise => 20;

    protected override string Ground(bool isTaken, bool isDue)
    {
        isClosed_ = !isTaken && !isDue;
        return isTaken ? Worn.Taken : isDue ? Worn.Due : Worn.Closed;
    }

    protected override Box Below() => Kit.Label(out itemName_).Sized(Letters.Small).Center().Height(40);

    public override void Init(LoginRewardTable row, int taken, bool isDue, Action claim)
    {
        base.Init(row, taken, isDue, claim);
        itemName_.text = EventLooks.NameOf(row.RewardItem);
    }
}
