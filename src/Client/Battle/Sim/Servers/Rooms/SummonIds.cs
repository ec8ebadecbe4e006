using BattleSystem.Events;

namespace BattleSystem.Servers;

/// <summary>Numbers summoned units above all heroes. All members see the same summons in the same order, and so come to the same
/// ids.</summary>
public sealed class SummonIds
{
    private const int AboveHeroes = 100;

    /// <summary>A member who has missed summons takes it over from the room.</summary>
    public int Last { get; set; } = AboveHeroes;

    public bool HasGiven(int guid) => guid > AboveHeroes && guid <= Last;

    /// <summary>Gives the first of a block of ids, one for each unit that the hit calls.</summary>
    public void Number(BattleGameSpawnBattleSummoned summons)
    {
        if (
            SkillTable.table_.FindData(summons.skillTableIndex) == null
            || SkillHitTable.table_.FindData(summons.skillHitTableIndex) is not { } hit
        )
            return;
        // The boss of a raid has the first of these ids.
        while (BattleActorAgent.FindActor(Last + 1) != null) Last++;
        summons.battleActorGuid = Last + 1;
        Last += hit.TargetCount;
    }
}
