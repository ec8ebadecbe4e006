using System.Numerics;
using Host;

public enum eEffectType
{
    EffectOn, SoundOn, HitPoint, MovePoint, MultiHitPoint, ShotPoint, KnockbackPoint, UltimateSkillStart, UltimateSkillEnd,
    UltimateSkillEventCut, FootOn, CameraOn, JumpPoint, JumpCameraPoint, TimeScaleOn, AfterImgOn, CameraFilter, StopLoopEffect,
    LineEffectOn, StopLineEffect, OutlineStart, OutlineStop, ShakeOn, Stealth, StealthStop, ChainLine, CameraNoiseOn, TerrainChangeOn,
}

public enum eCameraFilterType { None, BlurFocus, FocusLine }

/// <summary>Whoever carries a model and hears the events of its movements.</summary>
public interface IClipEventReceiver
{
    void OnClipEvent(ClipEvent evt);
}

/// <summary>Something that a movement does at one of its frames. Each kind reads only its own values.</summary>
public class ClipEvent
{
    /// <summary>A unit that is hit flashes in this colour unless the clip or the projectile names another.</summary>
    public static readonly Color DefaultHitColor = new(1, 0.86f, 0.62f);
    private static readonly Color Steel = new(0.2901f, 0.396f, 0.7686f);

    [Set] public bool active_ = true;
    [Set] public eEffectType effectType_;

    /// <summary>The effect, sound, projectile or camera clip.</summary>
    [Set] public string prefabName_ = ClipEventList.DefaultName;

    /// <summary>As a share of the clip; the frame alone decides when the event is due.</summary>
    [Set] public float time_ = 0.5f;
    [Set] public int eventFrame_, eventEndFrame_ = -1;

    // Effects
    [Set] public bool isStuckOnCharacter_ = true, isLoopEffect_, isChannelingEffect_, isReverseChanneling_;
    [Set] public eModelBone targetBone_;
    [Set] public Vector3 offSet_, RotationOffSet_;
    [Set] public float scaleOffSet_ = 1;

    // Hits, shots and dashes
    [Set] public int hitPointColumn_ = 1, hitPointCounts_;
    [Set] public bool isLookAtTarget_, targetLookat_ = true, lookAtTargetEnd_ = true, saveStartPos_;
    [Set] public Color hitColor_ = DefaultHitColor;
    [Set] public Rendering.HitMethodType.Type hitMethodType_;
    [Set] public float movePointOffSet_;

    // Sounds
    [Set] public bool isRandomVolume, isRandomPitch;
    [Set] public float soundVolumeMin_ = 1, soundVolumeMax_ = 1, soundPitchMin_ = 1, soundPitchMax_ = 1;

    // Jumps and recoils
    [Set] public Vector3 knockbackOffSet_;
    [Set] public float knockbackTime_ = 0.2f;
    [Set] public EaseType knockbackTween_;

    // Time and camera
    [Set] public float timeScale_ = 0.2f, timeScaleLifeTime_ = 1.5f, runTime_ = 0.2f;
    [Set] public eCameraFilterType filterType_ = eCameraFilterType.BlurFocus;
    [Set] public float shakeAmount_ = 1, shakeSpeed_ = 7, shakeTime_ = 0.5f, noiseTime_ = 1, noiseSpeed_ = 5;

    // After-images, outlines and stealth
    [Set] public float duration_ = 4, interval_ = 0.1f, fadeTime_ = 0.25f;
    [Set] public Color afRimColor_ = new(0.7f, 0, 0), emissiveColor_ = new(0.4785f, 0.1803f, 0.5843f, 0.05f), rimColor_ = Color.White;
    [Set] public bool rimLoop_;
    [Set] public float rimCycleTime_ = 0.2f, rimThickness_ = 5, value_;
    [Set] public DesignConfig.Curve rimGraph_ = DesignConfig.Curve.Constant(1);
    [Set] public float stealthCycleTime_ = 2, stealthFadeTime_ = 0.5f, stealthMinAlpha_ = 0.5f;

    // Chains
    [Set] public Rendering.ChainEffect.ChainType chainType_;
    [Set] public Color chainColor_ = Steel;
    [Set] public int maxChainCount_ = 1;
    [Set] public float chainIntensity_ = 1.5f, chainWidth_ = 0.05f, arriveTime_ = 0.1f, returnTime_ = 0.05f, intervalTime_ = 0.1f;
    [Set] public float lifeTime_ = 1;

    // Changes of the ground
    [Set] public Color borderColor_ = Steel;
    [Set] public float changeSpeed_ = 1, maxRadius_ = 10;
    [Set] public float durationTime_, finishTime_;

    /// <summary>It has fired in this pass, or never will.</summary>
    public bool executed_;

    /// <summary>Which of the skill's hits it stands for, from 0.</summary>
    public int HitSequence => Math.Max(hitPointColumn_ - 1, 0);

    /// <summary>Whoever strikes says from where.</summary>
    public HitFlash Flash => new(default, hitColor_, hitMethodType_);

    public bool IsHitOrShot => effectType_ is eEffectType.HitPoint or eEffectType.ShotPoint;
    public bool IsShowChannelingEffectInfo => active_ && effectType_ == eEffectType.EffectOn && isLoopEffect_ && isChannelingEffect_;

    /// <summary>A copy that has not fired and counts no hits.</summary>
    public ClipEvent Copy()
    {
        var copy = (ClipEvent)MemberwiseClone();
        (copy.executed_, copy.hitPointCounts_) = (false, 0);
        return copy;
    }

    public override string ToString() =>
        FormattableString.Invariant(
            $"[{EffectType.GetString(effectType_)}][{time_:F4}]{(prefabName_ == ClipEventList.DefaultName ? "" : $"[{prefabName_}]")}  [{(active_ ? "구동용" : "저장용")}]"
        );
}

public static class EffectType
{
    private static readonly string[] names = Enum.GetNames<eEffectType>();

    public static string GetString(eEffectType kind) => kind == eEffectType.UltimateSkillEventCut ? "UltimateEventCut" : names[(int)kind];
}
