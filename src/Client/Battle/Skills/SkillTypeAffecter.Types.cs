using Qel.Shared;

/// <summary>The families of hit types.</summary>
public static partial class SkillTypeAffecter
{
    /// <summary>What the invincible shrug off.</summary>
    public static bool IsNegativeType(SkillType type) =>
        IsAbnormalType(type)
        || type
            is SkillType.StatusDown
                or SkillType.Immolation
                or SkillType.DamageOverTime
                or SkillType.RemoveBuff
                or SkillType.SplashPulling;

    public static bool IsAbnormalType(SkillType type) =>
        IsReactionType(type)
        || type is SkillType.Focus or SkillType.Silence or SkillType.Entangle or SkillType.MindControl or SkillType.Blind;

    /// <summary>What takes a unit's body over.</summary>
    public static bool IsReactionType(SkillType type) =>
        type
            is SkillType.Stun
                or SkillType.Knockback
                or SkillType.Pulling
                or SkillType.Sleep
                or SkillType.Airborne
                or SkillType.Down
                or SkillType.Fear;

    public static bool IsDamageOverTime(SkillType type) =>
        type
            is SkillType.Immolation
                or SkillType.DamageOverTime
                or SkillType.Reflect
                or SkillType.Burn
                or SkillType.Poison
                or SkillType.Bleed
                or SkillType.Shock;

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

    /// <summary>It concerns only the unit on which it runs, so a member who has missed its beginning can make up for that.</summary>
    public static bool CanBeginLate(SkillType type) =>
        !IsReactionType(type)
        && !BattleIdentify.IsGroundSkill(type)
        && type is not (SkillType.Summons or SkillType.Revival or SkillType.ConveySkillCaster);

    /// <summary>Their conditions deal the added hit out, again and again or to others.</summary>
    internal static bool ChainsByItself(SkillType type) =>
        BattleIdentify.IsGroundSkill(type) || type is SkillType.Reflect or SkillType.ConveySkillCaster or SkillType.Immolation;
}
