using System.Numerics;
using Host;

/// <summary>The tuning of one kind of skill action, kept as a template.</summary>
public abstract class SkillActionPropertyBase : QelScenelet;

public sealed class SkillActionProperty_Charge : SkillActionPropertyBase
{
    [Set] private float chargeTime_ = 0.25f;

    public float ChargeTime => chargeTime_;
}

public sealed class SkillActionProperty_BoisterousDance : SkillActionPropertyBase
{
    [Set] private float aniTimeScale_ = 6, MoveTimeScale_ = 3, distance_ = 1.5f, nextMoveDelayTime_ = 0.13f, moveTimeDelayTime_ = 0.12f;
    [Set] private List<SkillActionEffect> startEffects_ = [], hitEffects_ = [], endEffects_ = [];

    public float AniTimeScale => aniTimeScale_;
    public float MoveTimeScale => MoveTimeScale_;

    /// <summary>How far before the enemy a dash begins, and how far behind him it ends.</summary>
    public float Distance => distance_;

    /// <summary>After a dash the caster stands for the first time and is gone for the second.</summary>
    public float NextMoveDelayTime => nextMoveDelayTime_;
    public float MoveTimeDelayTime => moveTimeDelayTime_;

    public List<SkillActionEffect> StartEffects => startEffects_;
    public List<SkillActionEffect> HitEffects => hitEffects_;
    public List<SkillActionEffect> EndEffects => endEffects_;

    /// <summary>For the template's text: the names of the effects at the start, at each hit and at the end.</summary>
    public string[] Effects
    {
        get => [.. startEffects_.Concat(hitEffects_).Concat(endEffects_).Select(static e => e.effectName)];
        set => (startEffects_, hitEffects_, endEffects_) = (Left(value[0]), Left(value[1]), Left(value[2]));
    }

    private static List<SkillActionEffect> Left(string name) => [new() { effectName = name, isStuckOnCharacter = false }];
}

/// <summary>Its children say where summoned units appear, as seen from their summoner.</summary>
public sealed partial class SkillActionProperty_Summons : SkillActionPropertyBase
{
    internal static readonly Vector3 Ahead = new(0, 0, 1.5f);

    public Vector3 GetSummonPosition(int index) =>
        index >= 0 && index < transform.ChildCount ? transform.GetChild(index).LocalPosition : Ahead;
}
