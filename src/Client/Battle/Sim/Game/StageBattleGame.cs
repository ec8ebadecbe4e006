/*
 * Drives a battle as a machine of steps fed by server events. OnEnter fills the machine, Play
 * resets the level data and camera and asks for the setup, and from then on each returning event
 * is mapped by StepOf and offered to the machine before the units see it. Subclasses mostly
 * replace OnEnter with their own list for SetSteps and keep the rest. Pausing stops timelines and
 * time scale together, and resuming has to undo both.
 */
using System.Collections;
using BattleSystem.Actions.Game;
using BattleSystem.Events;
using BattleSystem.Servers;
using Pool;
using Qel.Helpers;
using QelNotify.Battle;
using Step = BattleSystem.Actions.Game.IDs;

namespace BattleSystem;

/// <summary>The battle of a stage or dungeon, and the base of all other kinds, which bring steps of their own.</summary>
public partial class StageBattleGame : BattleGame
{
    public override void OnEnter() => SetSteps(
        new DungeonBattleSetUp(), new DungeonBattleReady(), new DungeonBattleStart(), new DungeonBattleStartReady(),
        new DungeonRoundMove(), new DungeonRoundReady(), new DungeonRoundStart(), new DungeonGroupStart(), new DungeonGroupEnd(),
        new DungeonRoundEnd(), new DungeonNextRoundSetUp(), new DungeonBattleResult(), new DungeonBattleRevival());

    /// <summary>
    /// The resets come before the setup is asked for, so that it starts at round 0 with the filter
    /// off.
    /// </summary>
    public override void Play(bool isRestart)
    {
        InitLevelEventData();
        InitCameraFilter();
        Sequence_BattleGameSetUp(isRestart);
    }

    /// <summary>
    /// The order matters. Tasks of the old steps stop first, Regist then swaps in an empty machine
    /// and record, and OnEnter must fill that machine again before Play asks for a step. OnExit
    /// isn't called in between, so what OnEnter does in a subclass happens twice without being
    /// undone.
    /// </summary>
    public override void Restart()
    {
        StopAllTasks();
        Regist(this);
        OnEnter();
        GameServer.Instance!.Init(this);
        GameServer.Instance.MasterServer = true;
        PoolAgent.Clear(PoolItem.Type.Effect);
        PoolAgent.Clear(PoolItem.Type.Projectile);
        PoolAgent.Clear(PoolItem.Type.DamageFont);
        Play(isRestart: true);
    }

    /// <summary>
    /// Timelines are paused on their own in addition to the global time scale; listeners are told
    /// last, when both already stand still.
    /// </summary>
    public override void OnPauseGame()
    {
        var level = Qel.Logics.Battle.instance.GetLevelEventData();
        if (level != null) level.PauseAllTimeLine();
        if (QelTime.instance != null) QelTime.instance.SetGlobalTimeScale(0);
        BattleGamePause.OnBattleGamePause(true);
    }

    public override void OnResumeGame()
    {
        var level = Qel.Logics.Battle.instance.GetLevelEventData();
        if (level != null) level.ResumeAllTimeLine();
        // No earlier speed is remembered by the pause, so it is set up anew here.
        BattleHelper.InitBattleSpeed();
        BattleGamePause.OnBattleGamePause(false);
    }

    public override void OnGiveUpGame()
    {
        // Switched off first, so that giving up also ends the series of continuous battles.
        Qel.Logics.ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        StartTask(CoGiveUp());
    }

    public override void OnBattleTimeOver() => Sequence_BattleGameResult(false, LoseReason.TimeOver);

    public override void OnRevivalGame() => Sequence_BattleGameRevival();

    /// <summary>An event that the current step refuses changes nothing here, but still reaches the units.</summary>
    public override void OnBattleEventProc(Base evt)
    {
        // The machine goes first, so units handle the event when the battle has already taken the
        // new step. An event without a step skips the machine and goes to the units alone.
        if (StepOf(evt) is int step) Machine.ImmediatelyAction(step, evt, evt.force);
        base.OnBattleEventProc(evt);
    }

    /// <summary>Fills the machine; it rests until <see cref="Play"/>.</summary>
    protected void SetSteps(params ReadOnlySpan<GameAction> steps)
    {
        // None and Idle are added for all kinds of battle: the machine rests in None, and Abandon
        // forces it into Idle, so subclasses needn't list them.
        Machine.Setup(this, null);
        Machine.Add(new None());
        Machine.Add(new Idle());
        foreach (var step in steps) Machine.Add(step);
        Machine.SetDefaultAction(Step.None);
        Machine.Tag.SetUp(Tags.Game.IDs.Count);
    }

    /// <summary>Steps between two fights refuse to end the battle, so it is asked for until one does.</summary>
    protected IEnumerator CoGiveUp()
    {
        // One request per frame; the loop ends when the result step is reached, whoever caused it,
        // or when the battle's tasks are stopped.
        while (!IsBattleResultAction)
        {
            Sequence_BattleGameResult(false, LoseReason.GiveUp);
            yield return null;
        }
    }

    /// <summary>
    /// A BattleDoAction names its step itself, but counts only when its target includes the battle;
    /// one meant for a unit falls through to null. The other events stand for one fixed step, so a
    /// new step event needs a line here to have an effect on the machine.
    /// </summary>
    private static int? StepOf(Base evt) => evt.Id switch
    {
        Events.IDs.BattleDoAction when evt is BattleDoAction wish && wish.target.HasFlag(BattleDoAction.Target.BattleGame) => wish.actionId,
        Events.IDs.BattleGameSetUp => Step.BattleSetUp,
        Events.IDs.BattleGameReady => Step.BattleReady,
        Events.IDs.BattleGameStartReady => Step.BattleStartReady,
        Events.IDs.BattleGameStart => Step.BattleStart,
        Events.IDs.BattleGameRoundMove => Step.RoundMove,
        Events.IDs.BattleGameRoundReady => Step.RoundReady,
        Events.IDs.BattleGameRoundStart => Step.RoundStart,
        Events.IDs.BattleGameGroupStart => Step.GroupStart,
        Events.IDs.BattleGameGroupEnd => Step.GroupEnd,
        Events.IDs.BattleGameRoundEnd => Step.RoundEnd,
        Events.IDs.BattleGameNextRoundSetUp => Step.NextRoundSetUp,
        Events.IDs.BattleGameResult => Step.Result,
        Events.IDs.BattleGameRevival => Step.Revival,
        _ => null,
    };
}
