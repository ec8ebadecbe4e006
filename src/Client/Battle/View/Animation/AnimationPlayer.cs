using Host;
using static GlobalVariable.BlendTime;

/// <summary>A movement as it was started.</summary>
public readonly record struct AnimInfo(eAniPrefix AniType, string AniName, bool Loop, float Speed)
{
    public static readonly AnimInfo Cleared = new(eAniPrefix.Max, "", false, 0);
}

/// <summary>Plays the movements of one model at its owner's pace and arms their events. A second layer plays flinches on top.</summary>
public partial class AnimationPlayer
{
    public const int DefaultAnimatorLayer = 0, OverlayAnimatorLayer = 1;

    private AnimInfo prevAniInfo_ = AnimInfo.Cleared;
    private float hitBlendWeight_, preNormalizedTime_, defaultSpeed = 1;
    private bool pause;

    public ZORBattleObject? BattleObject { get; set; }
    public Component? Owner { get; set; }
    public ModelData? MyModelData { get; set; }
    public AnimationClipEventManager? ClipEventManager { get; set; }

    /// <summary>Hears of each pass that a movement completes.</summary>
    public Action<eAniPrefix>? NotifyAnimEnd { get; set; }

    public AnimInfo CurrentAniInfo { get; private set; } = AnimInfo.Cleared;
    public bool isPlayingOverlay { get; set; }
    public bool HasOverlayLayer { get; set; }

    public Animator? Animator => MyModelData != null ? MyModelData.animator : null;
    public AnimatorState State => StateOf(DefaultAnimatorLayer);
    public float NormalizedTime => State.NormalizedTime;
    public float NormalizedTimeOverlay => HasOverlayLayer ? StateOf(OverlayAnimatorLayer).NormalizedTime : 0;
    public float Length => State.Length;
    public float Time => NormalizedTime * Length;
    public bool IsAnimationEnd => State is { Length: <= 0 } or { NormalizedTime: >= 1 };
    public float TimeScale => BattleObject != null ? BattleObject.TimeScale : QelTime.TimeScale;
    public float DeltaTime => BattleObject != null ? BattleObject.DeltaTime : QelTime.DeltaTime;

    public float Speed
    {
        get => Animator is { } animator ? animator.Speed : 0;
        set
        {
            if (Animator is { } animator) animator.Speed = MathF.Max(value, 0);
        }
    }

    public bool Pause
    {
        get => pause;
        set
        {
            if (pause == value || Owner == null) return;
            pause = value;
            UpdateAnimationSpeed();
        }
    }

    public void Init(ZORBattleObject unit, Action<eAniPrefix>? notifyAnimEnd)
    {
        Init(unit, unit.ModelData, notifyAnimEnd);
        BattleObject = unit;
        hitBlendWeight_ = GetHitAniBlendAddWeight();
    }

    public void Init(Component owner, ModelData? model, Action<eAniPrefix>? notifyAnimEnd)
    {
        BattleObject = null;
        Owner = owner;
        MyModelData = model;
        NotifyAnimEnd = notifyAnimEnd;
        hitBlendWeight_ = 0;
        ClipEventManager = model != null ? model.GetComponent<AnimationClipEventManager>() : null;
        HasOverlayLayer = Animator is { LayerCount: > 1 };
        Clear();
    }

    public float GetHitAniBlendAddWeight()
    {
        if (BattleObject != null)
            return DesignConfig.BattleSkillConfig.Config.GetHitAniBlendWeight(BattleObject.UnitTable?.eType ?? default);
        QelDebug.LogError("BattleObject is null!");
        return 0;
    }

    public void Clear()
    {
        prevAniInfo_ = CurrentAniInfo = AnimInfo.Cleared;
        EndOverlay();
    }

    public bool Play(eAniPrefix type) => Play(type, 1, true, false);
    public bool Play(eAniPrefix type, bool isNotify, bool ignoreAnimationBlend = false) => Play(type, 1, isNotify, ignoreAnimationBlend);

    /// <summary>A model that lacks the movement stands idle. A loop that plays already goes on.</summary>
    /// <returns>Always true; <see cref="GetAnimation"/> says whether the model has the movement.</returns>
    public bool Play(eAniPrefix type, float aniSpeed, bool isNotify = true, bool ignoreAnimationBlend = false)
    {
        var info = Find(type) ?? (type == eAniPrefix.idle ? null : Find(eAniPrefix.idle));
        (pause, defaultSpeed) = (false, aniSpeed);
        if (info == null || Animator is not { } animator) return true;
        Speed = TimeScale * aniSpeed;
        if (CurrentAniInfo.AniType == info.aniType_ && CurrentAniInfo.Loop) return true;
        prevAniInfo_ = CurrentAniInfo;
        animator.CrossFade(info.clipName_, ignoreAnimationBlend ? 0 : GetAnimationBlendTime(prevAniInfo_.AniType, info.aniType_));
        var state = State;
        preNormalizedTime_ = state.NormalizedTime;
        CurrentAniInfo = new(info.aniType_, info.clipName_, state.Loop, aniSpeed);
        NotifyPlayAnim(isNotify);
        return true;
    }

    /// <returns>False when the model lacks the movement, or another still plays on top.</returns>
    public bool PlayOverlay(eAniPrefix type)
    {
        if (Find(type) is not { } info) return false;
        if (!HasOverlayLayer)
        {
            Warn("Animation has not Overlay Layer.", type);
            return true;
        }
        if (isPlayingOverlay) return false;
        Animator!.Play(info.clipName_, OverlayAnimatorLayer);
        Animator.SetLayerWeight(OverlayAnimatorLayer, hitBlendWeight_);
        return isPlayingOverlay = true;
    }

    public bool GetAnimation(eAniPrefix type, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Model_AniInfo? info) =>
        (info = MyModelData != null ? MyModelData[type] : null) != null;

    public float GetAnimationLength(eAniPrefix type) => GetAnimation(type, out var info) ? info.length_ : 0;

    public float GetAnimationBlendTime(eAniPrefix preType, eAniPrefix transType)
    {
        if (MyModelData != null && MyModelData.BlendTimeOf(preType, transType) is { } own) return own;
        return prevAniInfo_.AniType switch
        {
            var before when before == transType => 0,
            eAniPrefix.groggy when !InBattleScene => DesignConfig.GlobalDataConfig.Config.animationBlendTimeConfig?.blendTimeGroggy_
                ?? blendTime_,
            eAniPrefix.idle2 => blendTimeIdle2_,
            eAniPrefix.win => blendTimeWin_,
            eAniPrefix.emotion1 or eAniPrefix.emotion2 => blendTimeEmotion_,
            eAniPrefix.advent01 => 0,
            _ => blendTime_,
        };
    }

    public void NotifyPlayAnim(bool isNotify)
    {
        if (BattleObject != null) BattleObject.UpdateAnimation();
        if (ClipEventManager != null) ClipEventManager.NotifyPlayAnim(isNotify ? CurrentAniInfo.AniType : eAniPrefix.Max);
    }

    public List<ClipEvent> GetActiveHitorShotPointEventList(eAniPrefix type) =>
        ClipEventManager != null ? ClipEventManager.GetActiveHitorShotPointEventList(type) : [];

    public void ChangeAnimationSpeed(float aniSpeed)
    {
        if (Owner == null) return;
        defaultSpeed = aniSpeed;
        Speed = pause ? 0 : TimeScale * aniSpeed;
    }

    public void UpdateAnimationSpeed(float aniSpeed) => ChangeAnimationSpeed(aniSpeed);

    /// <summary>After the owner's clock has changed its pace.</summary>
    public void UpdateAnimationSpeed() => ChangeAnimationSpeed(defaultSpeed);

    public void Update()
    {
        var state = State;
        bool passed = (int)state.NormalizedTime > (int)preNormalizedTime_;
        preNormalizedTime_ = state.NormalizedTime;
        if (passed)
        {
            // Before the owner hears of it, since he may start the next movement and arm its events.
            if (ClipEventManager != null && state.Loop) ClipEventManager.ClearExecuteFlag();
            else if (ClipEventManager != null) ClipEventManager.NotifyPlayAnim(eAniPrefix.Max);
            NotifyAnimEnd?.Invoke(CurrentAniInfo.AniType);
        }
        if (isPlayingOverlay && NormalizedTimeOverlay > 1) EndOverlay();
    }

    private static bool InBattleScene => Qel.Scene.SceneManager.instance is { current: eScene.battle };

    private AnimatorState StateOf(int layer) => Animator is { } animator ? animator.Next(layer) : default;

    private void EndOverlay()
    {
        isPlayingOverlay = false;
        if (HasOverlayLayer && Animator is { } animator) animator.SetLayerWeight(OverlayAnimatorLayer, 0);
    }

    private Model_AniInfo? Find(eAniPrefix type)
    {
        if (!GetAnimation(type, out var info)) Warn("Cannot found aniInfo.", type);
        return info;
    }

    private void Warn(string what, eAniPrefix type)
    {
        string unit = BattleObject != null && BattleObject.UnitTable is { } row ? $"Unit:<color=cyan>{row.Index}</color>, " : "";
        QelDebug.LogWarning($"{what} ({unit}Ani:<color=orange>{type}</color>)");
    }
}
