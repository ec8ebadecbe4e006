/*
 * Offers the daily guild check-in and, once it is done, veils the button and counts down to the
 * next reset. Init derives the state from the last check time in the guild detail; a click sends
 * the request, and its answer stamps that time and runs Init again.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The day's check-in, and after it the time until the next.</summary>
public class uGuildAttendanceTimer : QelScenelet, ILook
{
    private const int DoneAlready = 1100001, RewardTitle = 3209;

    [Ui] private Countdown totalRefreshTime_;
    [Ui] private SceneObject disableBtnObj_, timeObj_, dot_;
    private bool isUpdate_;

    Box ILook.Look() => Column(
        Button(OnCheckAttendance)
            .Main()
            .WithIcon("check")
            .Height(64)
            .Veiled(out disableBtnObj_)
            .WithDot(out dot_)
            .Over(Row(TimeLeft(out totalRefreshTime_)).Center().Width(150).Height(32).As(out timeObj_), Alignment.LowerCenter, inset: -20));

    public void Init()
    {
        var reset = TimeHelper.GetUtcCheckTime(GuildConst.DailyResetTime);
        // Without a guild detail the comparison with null is false, so the check-in is shown as
        // still to do.
        isUpdate_ = Guild.instance.MyGuildDetail?.LastGuildCheckTime >= reset;
        timeObj_.SetActive(isUpdate_);
        disableBtnObj_.SetActive(isUpdate_);
        dot_.SetActive(!isUpdate_);
        // Init is also the countdown's callback, so the button is judged anew at the next reset.
        if (isUpdate_) totalRefreshTime_.Until(reset.AddDays(1), Init);
    }

    public void OnCheckAttendance()
    {
        if (Guild.DoubleChekBlock) return;
        if (isUpdate_) Dialog.Note(DoneAlready);
        else if (Guild.TakeTurn()) Guild.instance.RequestGuildAttendanceCheck(OnRewardsAttendance);
    }

    /// <summary>The server has paid, so the rewards count whatever becomes of reading the guild again.</summary>
    public void OnRewardsAttendance(Rewards? rewards)
    {
        ItemHelper.ProcessRewards(rewards, true);
        // Init reads this time, so it must be stamped first, or the button would stay open until
        // the guild is read again.
        Guild.instance.MyGuildDetail?.LastGuildCheckTime = TimeHelper.GetUtcNow();
        Notification.BroadNotificationUpdate(eNotificationType.Guild_AttendanceNew);
        Init();
        uRewardPopup.Open(RewardTitle, rewards, static () => Guild.RefreshMyGuildInfo());
    }
}
