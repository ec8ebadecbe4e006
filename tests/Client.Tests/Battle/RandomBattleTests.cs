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
}
