/*
 * Gives access to the stage and round times and to the speed of the game. Delta times start from
 * Clock.Delta and are multiplied by the global time scale, except in the unscaled variant, so
 * ChangeGlobalTimeScale changes what later calls of GetDeltaTime return.
 */
using Host;

public partial class QelTime
{
    /// <summary>True even when no time limit was set.</summary>
    public static bool IsTimeOver => InitStageTime <= 0 || StageTime <= 0;

    /// <summary>
    /// These properties write straight through to the fields that the getters below return.
    /// </summary>
    public float InitStageTime_ { get => initStageTime_; set => initStageTime_ = value; }
    public float StageTime_ { get => stageTime_; set => stageTime_ = value; }
    public float RoundRealTime_ { get => roundRealTime_; set => roundRealTime_ = value; }
    public float StageRealTime_ { get => stageRealTime_; set => stageRealTime_ = value; }
    public float GetTimeScale() => globalTimeScale_;
    public float GetDeltaTime() => Clock.Delta * globalTimeScale_;
    /// <summary>
    /// The two scales multiply: a delta of 0.02 with a global scale of 2 and an own scale of 0.5
    /// stays 0.02.
    /// </summary>
    public float GetDeltaTime(float timeScale) => Clock.Delta * globalTimeScale_ * timeScale;
    public float GetUnscaledDeltaTime() => Clock.Delta;
    public float GetInitStageTime() => initStageTime_;
    public float GetStageTime() => stageTime_;
    public float GetStageRealTime() => stageRealTime_;
    public float GetRoundTime() => roundRealTime_;

    /// <summary>Slows or speeds the game up, but never down to a halt.</summary>
    public void ChangeGlobalTimeScale(float changeValue) => globalTimeScale_ = MathF.Max(globalTimeScale_ + changeValue, 0.1f);

    /// <summary>
    /// A rate below 1 is passed on as -1, so 0 gives -1 while 30 stays 30.
    /// </summary>
    public void SetFixedFrameRate(int fixedFrameRate) => Clock.TargetFrameRate = fixedFrameRate < 1 ? -1 : fixedFrameRate;
}
