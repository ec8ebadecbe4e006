namespace BattleSystem.Tags.Actor;

public enum IDs
{
    EnableMove,
    EnableAttack,
    EnableBeAttack,
    EnableBeTarget,
    IsDead,
    Battle,
    EnableUltimateSkill,
    EnableActiveSkill,
    EnablePassiveSkill,
    MindControl,
    Invincible,
    RaidBossImmune,
    EnableHPRecovery,
    EnableSkillProtect,
    EnableReaction,
    DisableHitReaction,
    DontDie,
    ReadyExcuteSkill,
    InReaction,
    ForDirecting,
    SandBag,
    Count,
}
