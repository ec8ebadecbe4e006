using BattleSystem.Actions.Game;

namespace BattleSystem;

/// <summary>Up to three duels in one scene, each between another pair of decks.</summary>
public class GrandArenaBattleGame : PVPBattleGame
{
    /// <summary>The view, which loads the heroes of each round.</summary>
    public Qel.View.Action.BattleGameGrandArena View { get; set; } = null!;

    public override void OnEnter() =>
        SetSteps(
            new GrandArenaBattleSetUp(),
            new GrandArenaBattleReady(),
            new GrandArenaBattleStart(),
            new GrandArenaRoundMove(),
            new GrandArenaRoundReady(),
            new GrandArenaRoundStart(),
            new GrandArenaGroupStart(),
            new GrandArenaGroupEnd(),
            new GrandArenaRoundEnd(),
            new GrandArenaNextRoundSetup(),
            new GrandArenaBattleResult()
        );
}
