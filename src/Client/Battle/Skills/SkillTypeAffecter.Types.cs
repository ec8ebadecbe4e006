using BattleSystem.Conditions.Actor;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;

/// <summary>The families of hit types.</summary>
public static partial class SkillTypeAffecter
{
    /// <summary>What the invincible shrug off.</summary>
    public static bool IsNegativeType(SkillType type) => ConditionFactory.KindOf(type).Is(Traits.NotOnInvincible);

    public static bool IsAbnormalType(SkillType type) => ConditionFactory.KindOf(type).Is(Traits.Holds);

    /// <summary>What takes a unit's body over.</summary>
    public static bool IsReactionType(SkillType type) => IsAbnormalType(type) && ConditionFactory.KindOf(type).Reaction != ActionId.None;

    public static bool IsDamageOverTime(SkillType type) => ConditionFactory.KindOf(type).Is(Traits.OverTime);

    public static bool IsRaidBossImmuneType(SkillType type, StatusType statusType) => type switch
    {
        SkillType.StatusUp or SkillType.StatusDown => statusType
            is StatusType.MoveSpeed
                or StatusType.AttackSpeed
                or StatusType.CooldownRate
                or StatusType.CooldownAmount,
        SkillType.SkillCoolupRate or SkillType.SkillCooldownRate => true,
        SkillType.Focus => false,
        _ => IsAbnormalType(type),
    };

    public static bool CheckMovePointType(SkillHitTable hit) => hit.eSkillType == SkillType.Escape || IsMove(hit.eSkillType);

    public static bool CheckApplyEscape(SkillHitTable hit) => CheckMovePointType(hit) && hit.SkillDurationTime >= 0;

    private static bool IsMove(SkillType type) => type is SkillType.RearMove or SkillType.FrontMove or SkillType.ReturnMove;

    /// <summary>A member who has missed its beginning can make up for that.</summary>
    public static bool CanBeginLate(SkillType type) => !IsReactionType(type) && !ConditionFactory.KindOf(type).Is(Traits.ReachesOthers);

    /// <summary>The hit that is added to it doesn't follow by itself.</summary>
    internal static bool ChainsByItself(SkillType type) => ConditionFactory.KindOf(type).Is(Traits.DealsAddedHit);
}
