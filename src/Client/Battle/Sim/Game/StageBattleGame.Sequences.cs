/*
 * Builds the events that move the battle from step to step and posts them to the server, leaving
 * the machine untouched. They return through OnBattleEventProc, where StepOf turns each into a
 * step id. A caller therefore has to check the machine, not the return of the call, to know
 * whether a step was entered. Fields are filled before the post, so that whoever handles the event
 * finds them set.
 */
using BattleSystem.Events;
using BattleSystem.Servers;

namespace BattleSystem;

// Each asks for a step of the battle. It is taken when the server hands the event back.
public partial class StageBattleGame
{
    public void Sequence_DoAction(int id) => AskFor(id, force: false);
    public void Sequence_BattleGameReady() => GameServer.Post(BattleGameReady.Pop());
    public void Sequence_BattleGameStartReady() => GameServer.Post(BattleGameStartReady.Pop());
    public void Sequence_BattleGameStart() => GameServer.Post(BattleGameStart.Pop());
    public void Sequence_BattleGameRoundMove() => GameServer.Post(BattleGameRoundMove.Pop());
    public void Sequence_BattleGameRoundReady() => GameServer.Post(BattleGameRoundReady.Pop());
    public void Sequence_BattleGameRoundStart() => GameServer.Post(BattleGameRoundStart.Pop());
    public void Sequence_BattleGameGroupEnd() => GameServer.Post(BattleGameGroupEnd.Pop());
    public void Sequence_BattleGameRoundEnd() => GameServer.Post(BattleGameRoundEnd.Pop());
    public void Sequence_BattleGameNextRoundSetUp() => GameServer.Post(BattleGameNextRoundSetUp.Pop());

    public void Sequence_BattleGameSetUp(bool isRestart)
    {
        var evt = BattleGameSetUp.Pop();
        evt.isRestart = isRestart;
        GameServer.Post(evt);
    }

    public void Sequence_BattleGameGroupStart(bool isRevival = false)
    {
        var evt = BattleGameGroupStart.Pop();
        evt.isRevival = isRevival;
        GameServer.Post(evt);
    }

    /// <summary>
    /// Doesn't set force, so the current step may refuse it; CoGiveUp repeats the call for that
    /// reason.
    /// </summary>
    public void Sequence_BattleGameResult(bool isWin, LoseReason eLoseReason)
    {
        var evt = BattleGameResult.Pop();
        (evt.win, evt.eLoseReason_) = (isWin, eLoseReason);
        GameServer.Post(evt);
    }

    public void Sequence_BattleGameRevival()
    {
        var evt = BattleGameRevival.Pop();
        // OnBattleEventProc passes this flag on to the machine along with the step.
        evt.force = true;
        GameServer.Post(evt);
    }

    /// <summary>
    /// The target flag is what lets StepOf accept the event; the step then comes back unchanged as
    /// the action id.
    /// </summary>
    private static void AskFor(int step, bool force)
    {
        var evt = BattleDoAction.Pop();
        (evt.target, evt.actionId, evt.force) = (BattleDoAction.Target.BattleGame, step, force);
        GameServer.Post(evt);
    }
}
