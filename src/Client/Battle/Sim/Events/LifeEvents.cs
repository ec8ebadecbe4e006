namespace BattleSystem.Events;

// A unit's way into and out of the fight.

public sealed class BattleActorBattleEnter() : Allocator<BattleActorBattleEnter>(IDs.BattleActorBattleEnter);

public sealed class BattleActorBattleLeave() : Allocator<BattleActorBattleLeave>(IDs.BattleActorBattleLeave);

public sealed class BattleActorDead() : Allocator<BattleActorDead>(IDs.BattleActorDead)
{
    public bool isImmediate;
}

public sealed class BattleActorRevival() : Allocator<BattleActorRevival>(IDs.BattleActorRevival)
{
    public int casterGuid;
    public SkillTable? skillTable;
    public SkillHitTable? skillHitTable;

    protected override void OnReset() => (skillTable, skillHitTable) = (null, null);
}

public sealed class BattleActorResult() : Allocator<BattleActorResult>(IDs.BattleActorResult)
{
    public bool win;
}
