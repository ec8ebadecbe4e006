namespace BattleSystem.Events;

// What a unit sets out to do.

public sealed class BattleActorAttack() : Allocator<BattleActorAttack>(IDs.BattleActorAttack)
{
    public int targetGuid;
    public int attackSequence = -1;
    public int attackPhase = -1;

    /// <summary>These decide on which ground a boss's attack falls. The room tells them to who has missed some attacks.</summary>
    public int seed, turn;

    protected override void OnReset() => (attackSequence, attackPhase, seed, turn) = (-1, -1, 0, 0);
}

public sealed class BattleActorUsePassiveSkill() : Allocator<BattleActorUsePassiveSkill>(IDs.BattleActorUsePassiveSkill)
{
    public int skillTableIndex;
}

public sealed class BattleActorUseImmediatlySkill() : Allocator<BattleActorUseImmediatlySkill>(IDs.BattleActorUseImmediatlySkill)
{
    public int skillTableIndex;
}

public sealed class BattleActorUseUltimateSkill() : Allocator<BattleActorUseUltimateSkill>(IDs.BattleActorUseUltimateSkill)
{
    public SkillTable? skillTable;

    protected override void OnReset() => skillTable = null;
}

public sealed class BattleActorSkillCasting() : Allocator<BattleActorSkillCasting>(IDs.BattleActorSkillCasting)
{
    public SkillTable? skillTable;
    public bool isSkipCutScene;

    protected override void OnReset() => (skillTable, isSkipCutScene) = (null, false);
}

public sealed class BattleActorUseUltimateSkillEvent() : Allocator<BattleActorUseUltimateSkillEvent>(IDs.BattleActorUseUltimateSkillEvent)
{
    public SkillTable? skillTable;
    public bool activeEventEnd;
    public bool ignoreActiveEvent;

    protected override void OnReset() => skillTable = null;
}

public sealed class BattleActorUseActiveSkill() : Allocator<BattleActorUseActiveSkill>(IDs.BattleActorUseActiveSkill)
{
    public int skillTableIndex;
}
