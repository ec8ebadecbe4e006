/*
 * Groups the settings that shape how skills look in battle, such as cast outlines, the camera and
 * fade of ultimate skills, knockback and illustrations. A nested class holds each group, and the
 * config creates the instances itself, so they exist even without a config file. JSON fills them
 * in place: a file that sets only rimCycleTime_ of the hero outline leaves its colour and
 * thickness alone. GetHitAniBlendWeight is the only logic; the rest is data reached through the
 * shared Config.
 */
using Host;
using Qel.Shared;

namespace DesignConfig;

/// <summary>How skills show in battle.</summary>
public sealed class BattleSkillConfig : ConfigAsset<BattleSkillConfig>
{
    /// <summary>
    /// Being a constant, it is no part of the JSON, so a config file can't change it.
    /// </summary>
    public const float EpsilonTime = 0.01f;

    /// <summary>
    /// Heroes and enemies have an object each, so a change to one outline doesn't reach the other.
    /// </summary>
    public SkillCastOutLine Hero_SkillCastOutLine_ = new();
    public SkillCastOutLine Enemy_SkillCastOutLine_ = new();
    public UltimateSkillEventProperties ultimateSkillEventProperties = new();
    public AirBorneProperties airBorneProperties = new();
    public KnockbackProperties knockbackProperties = new();
    public float activeSkillGlobalCooltime_;
    public UltimateSkillIllustrationProperties ultimateSkillIllustrationProperties = new();
    public ActiveSkillIllustrationProperties activeSkillIllustrationProperties = new();
    public float hitAniBlendDefault_ = 1;
    public float hitAniBlendHero_ = 1.2f;
    public float hitAniBlendMonster_ = 1.2f;
    public SkillDarkEffectProperties skillDarkEffectProperties = new();
    public SkillIllustrationDirectionProperties skillIllustrationDirectionProperties = new();
    public InGameSkillRemove inGameSkillRemove = new();
    public bool isRecoveryLostSkill_;

    /// <summary>
    /// With the defaults this gives 1.2 for heroes and monsters and 1 for any other type. A type
    /// added to UnitType gets the default weight without an error.
    /// </summary>
    public float GetHitAniBlendWeight(UnitType eType) => eType switch
    {
        UnitType.Hero => hitAniBlendHero_,
        UnitType.Monster => hitAniBlendMonster_,
        _ => hitAniBlendDefault_
    };

    public sealed class SkillCastOutLine
    {
        public bool rimLoop_;
        public float rimCycleTime_ = 1;
        public Color rimColor_ = Color.Hex("A9DBE6");
        public float rimThickness_ = 0.1f;
        /// <summary>
        /// Flat at 1 for any time. Keys given in JSON replace these two instead of joining them,
        /// because an array can't grow.
        /// </summary>
        public Curve rimGraph_ = Curve.Constant(1);
    }

    public sealed class UltimateSkillEventProperties
    {
        public float cameraFocusTime_ = 0.3f;
        /// <summary>
        /// This is the Easing of this namespace, while the other tweens in this config are of type
        /// EaseType, so values can't be passed from one to the other without a conversion.
        /// </summary>
        public Easing cameraTween_ = Easing.OutCubic;
        public Color fadeColor_ = Color.Black;
        public float fadeMaskSize_ = 3;
        public float fadeMaskFactor_ = 0.3f;
        public float castingFadeFactor_ = 0.5f;
        public float fadeOutStartTime_ = 1;
        public float fadeOutTime_ = 0.2f;
        public bool isNeighborActor_;
    }

    public sealed class AirBorneProperties
    {
        public float airStartTime_;
        public float airDuration_ = 1;
        public Curve airHeightCurve_ = Curve.Constant(0.1f);
    }

    public sealed class KnockbackProperties
    {
        public float knockbackThrustTime_ = 0.4f;
        public EaseType knockbackThrustTween_ = EaseType.OutExp;
        public float knockbackAniBlendTime_ = 0.3f;
        public float knockbackHitAniSpeed_ = 0.5f;
    }

    public sealed class UltimateSkillIllustrationProperties
    {
        /// <summary>
        /// ActiveSkillIllustrationProperties has a MoveType too, and DesignConfigs gives that one
        /// the name ActiveMoveType to keep the generated properties apart. JSON refers to the
        /// members by name, so their spelling has to match the config file.
        /// </summary>
        public enum MoveType { FixedLocation, LeftInLeftOut, RightInLeftOut, TimeDiffrence }

        public bool useUltimateSkillIllustration_;
        public MoveType ultimateIllustrationMoveType_;
        public EaseType ultimateIllustrationMoveTween_ = EaseType.OutQuint;
        public EaseType ultimateIllustrationFadeTween_ = EaseType.OutQuint;
        public float ultimateIllustrationFadeTime_ = 0.5f;
        public float ultimateIllustrationMoveTime_ = 0.2f;
        public float ultimateIllustrationGapTime_ = 0.5f;
        public float ultimateIllustrationWaitTime_ = 1.5f;
        public float defaultPosX_ = 200;
        /// <summary>
        /// The config file must use exactly this spelling, as an unknown name stops the whole
        /// config from loading.
        /// </summary>
        public float defualtPosY_ = 60;
        public float defaultScale_ = 0.5f;
        public float imagePosX_;
        public float imagePosY_;
        public float imageScale_ = 1;
    }

    public sealed class ActiveSkillIllustrationProperties
    {
        /// <summary>
        /// FixedLocation is zero and therefore what activeIllustrationMoveType_ holds when JSON
        /// doesn't set it.
        /// </summary>
        public enum MoveType { FixedLocation, LeftIn, TimeDiffrence }

        public bool useActiveSkillIllustration_;
        public MoveType activeIllustrationMoveType_;
        public float activeIllustrationPlayTime_ = 1.5f;
        public float activeIllustrationFadeTime_ = 0.5f;
        public float activeIllustraionMoveTime_ = 0.3f;
        public float activeIllustrationStartGapTime_ = 0.1f;
        public float activeIllustrationImageMoveTime_ = 0.1f;
        public float activeIllustrationBgMoveTime_ = 0.1f;
        public float activeIllustrationTextMoveTime_ = 0.2f;
        public float imagePosX_;
        public float imagePosY_;
        public float imageScale_ = 1;
    }

    public sealed class SkillDarkEffectProperties
    {
        /// <summary>
        /// These three switches are on unless JSON turns them off, whereas both kinds of
        /// illustration are off until JSON turns them on.
        /// </summary>
        public bool useUltimateCutSceneDarkEffect_ = true;
        public bool useUltimateSkillDarkEffect_ = true;
        public bool useActiveSkillDarkEffect_ = true;
    }

    public sealed class SkillIllustrationDirectionProperties
    {
        public bool isDownGradeDirection_;
    }

    public sealed class InGameSkillRemove
    {
        /// <summary>
        /// Types listed in JSON are added to this list, which is empty without them.
        /// </summary>
        public List<SkillType> RemoveTypes = [];
    }
}
