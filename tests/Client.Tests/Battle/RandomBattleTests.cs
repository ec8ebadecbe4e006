using BattleSystem.Events;

namespace Client.Tests.Battle;

/// <summary>"scripts/bench battles" goes on to a thousand.</summary>
public class RandomBattleTests : BattleWorld
{
    [Fact]
    public void Any_party_against_any_monsters_comes_to_an_end()
    {
        var battles = new RandomBattles(Rig);
        var ends = Enumerable.Range(1, 24).Select(battles.Fight).ToHashSet();
        AssertNoErrors();
        Assert.Superset(new HashSet<LoseReason> { LoseReason.None, LoseReason.AllDead }, ends);
    }

    [Fact]
    public void Any_three_decks_against_each_boss_with_his_sequence_come_to_an_end()
    {
        var battles = new RandomBattles(Rig);
        foreach (var boss in Qel.Shared.RaidRules.Bosses(Qel.Shared.RaidType.World_Raid))
        {
            battles.Fight(2 * boss.TabNum, boss.DungeonIndex01, new(boss.TabNum));
            Assert.Contains(Rig.Actors, static actor => actor is BattleSystem.BattleActorForSeq { SequenceParam.attackSequence: > 0 } or BattleSystem.BattleActorForSeq { SequenceParam.phase: > 0 });
        }
        AssertNoErrors();
    }
}
