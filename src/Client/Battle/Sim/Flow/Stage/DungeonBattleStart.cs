/*
 * Leads a dungeon battle from the loading screen to the first walk. DungeonBattleReady spawns the
 * first monsters and waits until they stand, DungeonBattleStartReady unveils the scene, and
 * DungeonBattleStart presents a random hero. Each posts the next step itself, the last one the
 * round's move.
 */
using System.Collections;
using Qel.Shared;
using Rendering;

namespace BattleSystem.Actions.Game;

/// <summary>Waits, behind the loading screen, until the first monsters stand.</summary>
public class DungeonBattleReady : BattleReady
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        int spawnCount = SpawnFirstStep();
        // WaveGroup.BeginWaves reads this count in a Maze in place of the round trigger's total.
        if (Content == DungeonType.Maze) Qel.Logics.Maze.instance.SpawnMonsterCount = spawnCount;
        BattleScreens.StartCamera();
        TellStep();
        Game.StartTask(WaitUntilReady(spawnCount));
        return true;
    }

    private IEnumerator WaitUntilReady(int spawnCount)
    {
        yield return null;
        // Both must hold at the same moment: nothing left to load and exactly the spawned number
        // of enemies present.
        yield return Game.WaitFor(
            "The first monsters",
            () => Qel.Dispatcher.BattleLoading.IsEmpty && Info.GetEnemySpwanCount() == spawnCount
        );
        yield return WaitOutPause();
        // Another step may have taken over during the waits; posting the start now would pull the
        // battle out of it.
        if (Machine.Current != this) yield break;
        PlayMusic();
        Game.Sequence_BattleGameStartReady();
    }
}

public class DungeonBattleStartReady : BattleStartReady
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        TellStep();
        Game.StartTask(BattleScreens.Unveil());
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // The start hangs on the pause alone and doesn't wait for the Unveil task to finish.
        if (!Info.BattlePause) Game.Sequence_BattleGameStart();
    }
}

public class DungeonBattleStart : BattleStart
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Game.StartTask(ProcessStartBattle());
        OcclusionObjectAgent.ClearAll();
        return true;
    }

    protected virtual IEnumerator ProcessStartBattle()
    {
        var speaker = BattleHeroManager.instance!.GetRandomHero();
        yield return Present(speaker, withDamageGraph: true);
        // The party may yield no hero, or one without a skin table; the battle then starts without
        // a voice.
        if (speaker != null && speaker.SkinTable is { } skin)
            QelSkillSound.PlaySkillVoice(skin.ChaVoice, eSkillSound.start_voice, speaker.Transform.Position);
        Game.Sequence_BattleGameRoundMove();
    }
}
