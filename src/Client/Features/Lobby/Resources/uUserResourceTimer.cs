using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using static Kit;

/// <summary>Counts down to the next unit of a resource that grows by itself, and to when it will be full.</summary>
public partial class uUserResourceTimer : Component
{
    private const string None = "--:--", NoneInTotal = "--:--:--";

    private static readonly TimeSpan oneSecTime_ = TimeSpan.FromSeconds(1);

    // The design value of the interval, its unit, and when the last one grew.
    private static readonly Dictionary<eResrouceType, (int Interval, TimeSpan Unit, Func<DateTime> Last)> growing = new()
    {
        [eResrouceType.Energy] = (1429, TimeSpan.FromMinutes(1), static () => User.instance.LastTokenGen),
        [eResrouceType.OccupyPvPTicket] = (1471, oneSecTime_, static () => User.instance.LastOPvPTicketGen),
        [eResrouceType.DeathMatchTicket] = (1724, oneSecTime_, static () => User.instance.LastDeathMatchTicketGen),
        [eResrouceType.CompetitionTicket] = (1637, oneSecTime_, static () => User.instance.LastCPvPTicketGen),
        [eResrouceType.GrandArenaTicket] = (3032, oneSecTime_, static () => User.instance.LastGArenaTicketGen),
    };

    [Ui] private QelText textRechargePeriod_;
    [Ui] private QelText textRechargeNext_;
    [Ui] private QelText textRechargeMax_;

    private TimeSpan remainTime_, remainTotalChargeTime_, intervalTime_;
    private eResrouceType resrouceType_;
    private int maxTokens;
    private StepTask? countdown;

    public long CurrentToken => ItemHelper.GetBalance(resrouceType_)?.Amount ?? 0;

    public static bool Grows(eResrouceType type) => growing.ContainsKey(type);

    /// <summary>Reads the state anew; the countdown itself runs while the timer is seen.</summary>
    public void Init(eResrouceType type)
    {
        resrouceType_ = type;
        if (!growing.TryGetValue(type, out var rule)) return;
        intervalTime_ = Global.Int(rule.Interval) * rule.Unit;
        maxTokens = ItemHelper.GetBalance(type)?.Limit ?? 0;
        textRechargePeriod_.text = TimeHelper.GetClockText(intervalTime_);
        long missing = maxTokens - CurrentToken;
        if (missing <= 0)
        {
            Stop();
            ShowNone();
            return;
        }
        // The server may be late with one that is due.
        var passed = TimeHelper.GetUtcNow() - rule.Last();
        remainTime_ = Positive(intervalTime_ - passed);
        remainTotalChargeTime_ = Positive(intervalTime_ * missing - passed);
        ShowRest();
    }

    protected override void OnEnabled()
    {
        if (CurrentToken < maxTokens) countdown = StartTask(CoUpdate());
    }

    protected override void OnDisabled() => Stop();

    public IEnumerator CoUpdate()
    {
        while (remainTime_ > TimeSpan.Zero)
        {
            yield return new WaitSeconds(1);
            remainTime_ -= oneSecTime_;
            remainTotalChargeTime_ -= oneSecTime_;
            if (remainTotalChargeTime_ < oneSecTime_)
            {
                ShowNone();
                break;
            }
            if (remainTime_ < oneSecTime_) remainTime_ = intervalTime_;
            ShowRest();
        }
        countdown = null;
    }

    private void Stop()
    {
        countdown?.Stop();
        countdown = null;
    }

    private void ShowRest() =>
        (textRechargeNext_.text, textRechargeMax_.text) = (
            TimeHelper.GetClockText(remainTime_),
            Utill.DateTime(remainTotalChargeTime_)
        );

    private void ShowNone() => (textRechargeNext_.text, textRechargeMax_.text) = (None, NoneInTotal);

    private static TimeSpan Positive(TimeSpan time) => time > TimeSpan.Zero ? time : TimeSpan.Zero;
}
