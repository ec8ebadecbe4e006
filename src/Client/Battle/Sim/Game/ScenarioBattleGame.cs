using BattleSystem.Actions.Game;
using Qel.Logics;
using Qel.Shared;
using Rendering;

namespace BattleSystem;

/// <summary>The two battles that introduce the game. Scripted scenes lead through them; they cost nothing, grant nothing and have no time
/// limit.</summary>
public class ScenarioBattleGame : StageBattleGame
{
    public override void OnEnter()
    {
        RenderManager.SetDirectionScene(true);
        SetSteps(
            new ScenarioBattleSetUp(), new ScenarioBattleReady(), new ScenarioBattleStart(),
            new DungeonRoundMove(), new DungeonRoundReady(), new DungeonRoundStart(), new ScenarioGroupStart(), new DungeonGroupEnd(),
            new DungeonRoundEnd(), new DungeonNextRoundSetUp(), new ScenarioBattleResult());
        Pool.PoolAgent.Initialize();
        if (Dungeon.instance.BattleDungeonType == DungeonType.Intro) PlayLog.Event("IntroTutorial");
        if (Dungeon.instance.BattleDungeonType == DungeonType.Intro_Raid) PlayLog.Event("RaidTutorial");
    }

    public override void OnExit() => RenderManager.SetDirectionScene(false);

    public override void OnBattleTimeOver() { }
}
