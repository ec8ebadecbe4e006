using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Sets the stage clock to the battle's limit, shows what is left and tells the game when nothing is. It rests until <see
/// cref="Init"/>.</summary>
public abstract partial class StageCountdown<T> : QelSingleton<T> where T : StageCountdown<T>
{
    private const int CautionPercentKey = 1426;

    [Set] public QelText timerText = null!;

    private float cautionTime_, dungeonClearTime_, originDungeonClearTime_;
    private bool isCautionTime_, isStop_ = true;

    public float ClearTime => originDungeonClearTime_ - dungeonClearTime_;

    protected abstract float Limit { get; }

    public void Init()
    {
        if (QelTime.instance is not { } clock) return;
        dungeonClearTime_ = originDungeonClearTime_ = Limit;
        cautionTime_ = dungeonClearTime_ * 0.01f * Seconds(CautionPercentKey);
        isStop_ = isCautionTime_ = false;
        clock.InitializeStageTime(dungeonClearTime_);
        clock.StopStageTime();
        timerText.Color = Theme.Cream;
        SetTimeString(dungeonClearTime_);
    }

    public void SetTimeString(float setSec) => timerText.text = TimeHelper.GetBattleClockText(setSec);

    protected static float Seconds(int key) => (float)Global.Value(key);

    protected virtual void OnCaution() => timerText.Color = HudLooks.Danger;

    protected override void OnFrame()
    {
        if (isStop_) return;
        float left = QelTime.StageTime;
        if (left <= 0)
        {
            isStop_ = true;
            QelTime.instance!.StopStageTime();
            SetTimeString(0);
            if (BattleGame.Instance != null) BattleGame.Instance.OnBattleTimeOver();
        }
        else if (dungeonClearTime_ - left >= 1)
        {
            SetTimeString(dungeonClearTime_ = left);
            if (left > cautionTime_ || isCautionTime_) return;
            isCautionTime_ = true;
            OnCaution();
        }
    }
}

/// <summary>The time limit of a battle against monsters.</summary>
public class uBattleStageTimer : StageCountdown<uBattleStageTimer>
{
    protected override float Limit => BattleTimes.AgainstMonsters(BattleContents.Current);
}

/// <summary>The time limit of a duel; its text throbs near the end.</summary>
public class uPVPBattleStageTimer : StageCountdown<uPVPBattleStageTimer>
{
    private const float ThrobTime = 3;

    protected override float Limit =>
        BattleTimes.OfDuel(BattleContents.Current, BattleGame.Instance == null ? 0 : BattleGame.Instance.BattleInfo.roundIdx);

    protected override void OnCaution()
    {
        base.OnCaution();
        StartTask(
            HudLooks.During(
                ThrobTime,
                t => timerText.Transform.LocalScale = new(1 + 0.25f * MathF.Abs(MathF.Sin(t * ThrobTime * MathF.Tau)))
            )
        );
    }
}
