using BattleSystem.Events;

namespace BattleSystem.Servers;

/// <summary>Numbers summoned units above all heroes. All members see the same summons in the same order, and so come to the same ids.</summary>
public sealed class SummonIds
{
    private int last = 100;

    /// <summary>Gives the first of a block of ids, one for each unit that the hit calls.</summary>
    public void Number(BattleGameSpawnBattleSummoned summons)
    {
        if (SkillTable.table_.FindData(summons.skillTableIndex) == null || SkillHitTable.table_.FindData(summons.skillHitTableIndex) is not { } hit) return;
        // The boss of a raid has the first of these ids.
        while (BattleActorAgent.FindActor(last + 1) != null) last++;
        summons.battleActorGuid = last + 1;
        last += hit.TargetCount;
    }
}
