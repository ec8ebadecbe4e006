/*
 * Links the fights of a dungeon into rounds. DungeonRoundReady passes straight on to
 * DungeonRoundStart, which takes the entry ticket when due and starts the fight. Once that is
 * over, DungeonRoundEnd either calls DungeonNextRoundSetUp, which spawns the next monsters and
 * sends the party walking, or posts the victory.
 */
using System.Collections;
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

public class DungeonRoundReady : RoundReady
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Game.Sequence_BattleGameRoundStart();
        return true;
    }
}

/// <summary>Before the first round the entry is paid.</summary>
public class DungeonRoundStart : RoundStart
{
    public override bool OnTransaction(int id, bool force) => id == IDs.GroupStart;

    public override bool OnEnter(object? data)
    {
        BattleObjectEventManager.instance!.ClearEvents();
        Game.StartTask(Setup());
        return true;
    }

    protected virtual IEnumerator Setup()
    {
        TellStep();
        yield return null;
        yield return WaitOutPause();
        // Yielded, so the fight starts only when the ticket's routine has finished. Later rounds
        // have a higher roundIdx and take no ticket, nor does an Intro battle.
        if (Content != DungeonType.Intro && Info.roundIdx == 0) yield return Game.UseEntryTicket();
        Game.Sequence_BattleGameGroupStart();
    }
}

public class DungeonRoundEnd : RoundEnd
{
    /// <summary>
    /// These are the two steps that OnEnter can post: the next round's set-up or the result.
    /// </summary>
    public override bool OnTransaction(int id, bool force) => id is IDs.NextRoundSetUp or IDs.Result;

    public override bool OnEnter(object? data)
    {
        Game.SkillSystem.OnRoundEnd();
        BattleSummonManager.instance!.NotifyNextRound();
        // Its answer decides the way: true sets up another round, false means that the last one is
        // done and the battle is won.
        if (Info.GoNextRound()) Game.Sequence_BattleGameNextRoundSetUp();
        else Game.Sequence_BattleGameResult(true, LoseReason.None);
        return true;
    }
}

public class DungeonNextRoundSetUp : NextRoundSetUp
{
    private const string Name = "<color=lime>DungeonNextRoundSetUp</color>";

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundMove;

    public override bool OnEnter(object? data)
    {
        Game.StartTask(NextRoundSetup());
        return true;
    }

    protected virtual IEnumerator NextRoundSetup()
    {
        int spawnCount = SpawnFirstStep();
        QelDebug.Log($"{Name} <color=orange>Check</color> (Target: {spawnCount}) (Spawned: {Info.GetEnemySpwanCount()})");
        // The party stays where it is until the enemy count equals the number spawned, so it
        // doesn't walk towards a half-filled round.
        yield return Game.WaitFor("The next round's monsters", () => Info.GetEnemySpwanCount() == spawnCount);
        QelDebug.Log($"{Name} <color=orange>Pass</color> (Target: {spawnCount}) (Spawned: {Info.GetEnemySpwanCount()})");
        TellStep();
        yield return WaitOutPause();
        QelDebug.Log($"{Name} <color=orange>RoundMove</color>");
        Game.Sequence_BattleGameRoundMove();
    }
}
