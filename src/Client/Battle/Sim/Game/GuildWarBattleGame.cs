using BattleSystem.Actions.Game;

namespace BattleSystem;

/// <summary>An attack in the guild war: a duel in a room, whose only member also moves the defenders.</summary>
public class GuildWarBattleGame : ContestBattleGame
{
    public override void OnEnter() => SetSteps(
        new GuildWarBattleSetUp(), new GuildWarBattleReady(), new GuildWarBattleStart(), new GuildWarRoundReady(),
        new GuildWarRoundStart(), new GuildWarGroupStart(), new GuildWarBattleResult());
}
