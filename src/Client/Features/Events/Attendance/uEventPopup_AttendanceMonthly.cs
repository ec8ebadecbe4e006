/*
 * Draws the month's board of login gifts and sends the claim for the day. Init turns the player's
 * record into a number of taken days, has ShowDays fill the slots, moves the highlighted ones into
 * a column beside the grid and describes the next of them below. OnReceive only sends the request;
 * an Attendance_Event brings the count that goes to Refresh. Each slot settles in its own Init
 * whether it is highlighted, and the window relies on that.
 */
using Host;
using Qel;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Four weeks of gifts, which begin anew after the last.</summary>
[Template("uis/kor/lobby/event_popup_attendancemonthly"), Window(eUIType.lobby_EventPopup_AttendanceMonthly)]
public class uEventPopup_AttendanceMonthly : AttendanceBoard<uEventPopup_AttendanceMontly_Slot>, ILook
{
    private const int unitSkinIndex_ = 404;
    private const float CellWidth = 98, CellHeight = 95, GreatWidth = 168, Gap = 10;

    [Ui] private uEventPopup_AttendanceMonthly_Reward rewardContent_JPN_;
    [Ui] private Transform greats_;

    public static bool IsDue => Event.IsMonthlyGiftDue;

    protected override EventData Topic => EventData.Login_28Days;
    protected override string Gift => "key";

    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(
        Widget(out heroImage_).Width(FestivalHost.Width),
        Column(
            Row(Days(CellWidth, CellHeight), Place(out greats_).Width(GreatWidth)).Height(4 * CellHeight + 40),
            Row(Widget(out rewardContent_JPN_).Grow(), Receive().Large().Width(260).Height(60))).Tight()));

    public override void OnReceive()
    {
        if (IsDue) ClientCoroutine.Start(ProtocolLobby.AttendanceCheckReq, false);
    }

    protected override void RegistEvent()
    {
        ListenToRecord();
        Listen<Attendance_Event>(claim => StartTask(Refresh(claim.count)));
    }

    protected override void Init()
    {
        if (UserInfoData.attendanceData_ is not { } record) return;
        int days = Event.GetLoginRewardTableListCount(LoginRewards.MonthType);
        // A full count means two things. With 28 rows and MonthCnt 28, the board starts empty
        // again if a gift is due, but shows all 28 as taken if none is. A count of 27 is used as
        // it stands.
        int taken = record.MonthCnt < days ? record.MonthCnt : record.IsAttendance ? 0 : days;
        // Must come before the loop, which picks slots by the IsGreat that their Init sets. The
        // picked ones are stacked 105 apart, at 0, -105, -210 and -315, so four of them fit the
        // row's height of 420.
        ShowDays(LoginRewards.MonthType, taken, record.IsAttendance, unitSkinIndex_);
        // The great gifts have a column of their own, with more room.
        foreach (var (i, day) in Slots.Where(static day => day.IsGreat).Index())
            day.Put(greats_.SceneObject, Alignment.UpperCenter, 0, -i * (CellHeight + Gap), GreatWidth, CellHeight);
        // After a full month the search starts at day 1 again; with 27 of 28 taken it starts at
        // 28.
        int coming = taken < days ? taken + 1 : 1;
        if (Event.GetHighLightLoginRewardTable(LoginRewards.MonthType, coming) is { } next) rewardContent_JPN_.Init(next);
        else QelDebug.LogError($"Cannot find LoginRewardTable (RewardType: {LoginRewards.MonthType}, Count: {coming})");
    }
}

[Template("uis/kor/lobby/eventpopup_attendancemontly_slot")]
public class uEventPopup_AttendanceMontly_Slot : AttendanceSlot
{
    private static readonly float[] randomZRot = [0, -8, 16];

    protected override float CardSize => 68;
    protected override float Rim => 4;

    /// <summary>
    /// Drawn when the slot starts and not in Init, so that filling it again doesn't tilt the mark
    /// anew.
    /// </summary>
    protected override void OnStart() => TurnStamp(randomZRot[PseudoRandom.Next(randomZRot.Length)]);

    public bool IsGreat { get; private set; }

    protected override string TitleOf(int day) => $"{day}";

    /// <summary>Each day has a door of its own.</summary>
    protected override string Ground(bool isTaken, bool isDue) =>
        isTaken ? "door-taken" : isDue ? "door-due" : IsGreat ? "door-grand" : "door";

    /// <summary>The great gifts lie in light.</summary>
    public override void Init(LoginRewardTable row, int taken, bool isDue, Action claim)
    {
        // Set before base.Init, since Ground reads it to choose the panel. Zero counts as great
        // too; only a negative value is a plain day.
        IsGreat = row.HighLightValue >= 0;
        base.Init(row, taken, isDue, claim);
    }
}

/// <summary>The next of the month's great gifts.</summary>
[Template("uis/kor/lobby/eventpopup_attendancemonthly_reward")]
public class uEventPopup_AttendanceMonthly_Reward : Component, ILook
{
    private const int NextGreatGift = 60192703;

    [Ui] private QelText title_, rewardName_;
    [Ui] private uItemCard itemSlot_;

    Box ILook.Look() =>
        Row(Widget(out itemSlot_).Size(56), Column(Note(out title_), Value(out rewardName_)).Tight().Left())
            .On("glass")
            .Pad(12, 2)
            .Height(64);

    public void Init(LoginRewardTable row)
    {
        (title_.text, rewardName_.text) = (EventLooks.Say(NextGreatGift, row.Attendance), EventLooks.NameOf(row.RewardItem));
        itemSlot_.ShowReward(row.RewardItem, row.RewardItemNum);
    }
}
