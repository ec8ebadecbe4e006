using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Servers;

/// <summary>Serves a battle that runs on this client alone: hands every event back, and numbers the units that come.</summary>
public class StageBattleServer : GameServer
{
    /// <summary>The highest number that a unit has.</summary>
    public int LastNumber { get; set; }

    public override Base? OnProcess(Base evt)
    {
        if (evt.Id is < IDs.BattleGameSpawnBattleHero or > IDs.BattleGameSpawnBattleSpirit) return evt;
        if (KeepsItsNumber(evt))
        {
            // Summons must not get the number of somebody who is there.
            LastNumber = Math.Max(LastNumber, evt.battleActorGuid);
        }
        else if (evt is not BattleGameSpawnBattleSummoned summons)
        {
            evt.battleActorGuid = ++LastNumber;
        }
        else if (Qel.Helpers.SkillHelper.GetSkillHitTable(summons.skillHitTableIndex) is { } hit)
        {
            evt.battleActorGuid = LastNumber + 1;
            LastNumber += hit.TargetCount;
        }
        return evt;
    }

    protected virtual bool KeepsItsNumber(Base spawn) => false;
}

/// <summary>Serves duels, the grand arena and the world raid, whose heroes and boss bring their numbers along.</summary>
public class PVPBattleServer : StageBattleServer
{
    protected override bool KeepsItsNumber(Base spawn) =>
        spawn is BattleGameSpawnBattleHero or BattleGameSpawnBattleMonster
        && Qel.Logics.Dungeon.instance.BattleDungeonType == DungeonType.WorldRaid;
}
