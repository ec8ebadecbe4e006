using Host;
using Qel.Helpers;

/// <summary>
/// The game's clock: the host's frame time under the game's own scale, and the countdown of a stage.
/// Most of what moves goes by it, so a scale of 0 pauses a battle.
/// </summary>
public partial class QelTime : QelSingleton<QelTime>
{
    public enum TimeScaleEvent { UltimateSkill, AniTimeEvent, Max }

    public delegate void ChangeTimeScalEventHandler(float scale);
    public delegate void ChangeEventTimeScalEventHandler(float scale, TimeScaleEvent timeScaleEvent);

    /// <summary>A battle moves no further than this in one frame.</summary>
    public const float MaximumDeltaTime = 0.1f;

    private float globalTimeScale_ = 1;
    private float stageTimeControll_ = 1;
    private DateTime battleEntryTime_;
    private float initStageTime_;
    private float stageTime_;
    private float roundRealTime_;
    private float stageRealTime_;
    private float backupMaximumDeltaTime_ = 0.25f;
    private float backupFixedUpdateDeltaTime_ = 0.2f;

    /// <summary>Told of factors that belong to no unit in particular.</summary>
    public event ChangeTimeScalEventHandler? AddTimeScaleEventHandler;
    public event ChangeTimeScalEventHandler? RemoveTimeScaleEventHandler;
    public event ChangeEventTimeScalEventHandler? SetEventTimeScaleEventHandler;
    public event ChangeEventTimeScalEventHandler? ClearEventTimeScaleEventHandler;

    // Without a clock, as in a tool or a test, the host's time counts and there is no stage.
    public static float TimeScale => instance == null ? 1 : me!.globalTimeScale_;
    public static float DeltaTime => Clock.Delta * TimeScale;
    public static float UnscaledDeltaTime => Clock.Delta;
    public static float StageDeltaTime => instance == null ? Clock.Delta : me!.GetStageDeltaTime();
    public static float InitStageTime => instance == null ? 0 : me!.initStageTime_;
    public static float StageTime => instance == null ? 0 : me!.stageTime_;
    public static float StageKeepTime => instance == null ? 0 : me!.GetStageKeepTime();

    protected override void OnCreated()
    {
        base.OnCreated();
        backupMaximumDeltaTime_ = Clock.MaximumDelta;
        backupFixedUpdateDeltaTime_ = Clock.FixedDelta;
    }

    protected override void OnFrame()
    {
        if (stageTime_ <= 0) return;
        float passed = GetStageDeltaTime();
        stageTime_ -= passed;
        stageRealTime_ += passed;
        roundRealTime_ += passed;
    }

    public float GetStageDeltaTime() => Clock.Delta * globalTimeScale_ * stageTimeControll_;

    /// <summary>Seconds since the battle was entered, by the server's clock.</summary>
    public float GetStageKeepTime() => (float)(TimeHelper.GetUtcNow() - battleEntryTime_).TotalSeconds;

    public void SetGlobalTimeScale(float setValue) => globalTimeScale_ = MathF.Max(setValue, 0);

    public void SetMaximumDeltaTime() => Clock.FixedDelta = Clock.MaximumDelta = MaximumDeltaTime;

    public void RestoreMaximumDeltaTime()
    {
        Clock.FixedDelta = backupFixedUpdateDeltaTime_;
        Clock.MaximumDelta = backupMaximumDeltaTime_;
    }

    public void Reset()
    {
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
    }

    public void InitializeStageTime(float stageTime)
    {
        initStageTime_ = stageTime_ = stageTime;
        stageRealTime_ = 0;
    }

    public void SetStageTime(float stageTime) => stageTime_ = stageTime;

    public void ResetStageTime() => initStageTime_ = stageTime_ = roundRealTime_ = stageRealTime_ = 0;

    public void StartRoundTime() => roundRealTime_ = 0;
    public void StartStageTime() => stageTimeControll_ = 1;
    public void StopStageTime() => stageTimeControll_ = 0;
    public void StartStageKeepTime() => battleEntryTime_ = TimeHelper.GetUtcNow();

    /// <summary>A factor for one unit, or for whoever listens when no unit is given. The clock itself keeps none.</summary>
    public void Add(float scale, ZORBattleObject? battleObject)
    {
        if (battleObject != null) battleObject.ObjectTimeScaler.OnAddTimeScale(scale);
        else AddTimeScaleEventHandler?.Invoke(scale);
    }

    public void Remove(float scale, ZORBattleObject? battleObject)
    {
        if (battleObject != null) battleObject.ObjectTimeScaler.OnRemoveTimeScale(scale);
        else RemoveTimeScaleEventHandler?.Invoke(scale);
    }

    public void SetEventTimeScale(float scale, ZORBattleObject? battleObject, TimeScaleEvent timeScaleEvent)
    {
        if (battleObject != null) battleObject.ObjectTimeScaler.OnSetEventTimeScale(scale, timeScaleEvent);
        else SetEventTimeScaleEventHandler?.Invoke(scale, timeScaleEvent);
    }

    public void ClearEventTimeScale(ZORBattleObject? battleObject, TimeScaleEvent timeScaleEvent)
    {
        if (battleObject != null) battleObject.ObjectTimeScaler.OnClearEventTimeScale(timeScaleEvent);
        else ClearEventTimeScaleEventHandler?.Invoke(1, timeScaleEvent);
    }
}
