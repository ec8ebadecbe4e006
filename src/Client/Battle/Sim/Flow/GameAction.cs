using System.Collections;
using BattleSystem.Tags.Actor;
using Host;
using Qel.GameTrigger;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Game;

/// <summary>A step of a battle. It never changes the state itself: it asks for the next one by an event.</summary>
public abstract class GameAction(int id) : FSMachine.Action(id)
{
    protected StageBattleGame Game => (StageBattleGame)Machine.Owner!;
    protected BattleInfo Info => Game.BattleInfo;

    /// <summary>All units, in the order in which they came.</summary>
    protected Dictionary<int, BattleActor>.ValueCollection Actors => Game.BattleActorAgent.Actors.Values;

    /// <summary>The player's side without its fallen, as it is now.</summary>
    protected BattleActor[] LivingAllies => [.. Actors.Where(static actor => actor.IsTeam(BattleActor.Team.Ally) && IsAlive(actor))];

    protected static Qel.Logics.Battle Level => Qel.Logics.Battle.instance;
    protected static DungeonType Content => Qel.Logics.Dungeon.instance.BattleDungeonType;
    protected static int DungeonIndex => Qel.Logics.Dungeon.instance.BattleDungeonIndex;

    public override bool CanExecute() => true;
    public override bool OnEnter(object? data) => true;
    public override void OnLeave() { }
    public override void OnUpdate(float deltaTime) { }
    public override bool OnTransaction(int id, bool force) => false;

    protected static bool IsAlive(BattleActor actor) => !actor.Machine.Tag.IsOn(ActorTag.IsDead);

    protected static bool IsFighting(BattleActor actor) => IsAlive(actor) && actor.Machine.Tag.IsOn(ActorTag.Battle);

    /// <summary>Scripted scenes may be waiting for this step.</summary>
    protected static void TellStep() => GameStepSubject.Instance.Notify([]);

    /// <summary>Lets a unit's conditions run and its health come back, or holds both.</summary>
    protected static void SetAwake(BattleActor actor, bool awake)
    {
        if (awake) actor.Machine.Tag.On(ActorTag.EnableHPRecovery);
        else actor.Machine.Tag.Off(ActorTag.EnableHPRecovery);
        actor.Machine.StopUpdateCondition = !awake;
    }

    protected static void RunStageTime(bool running)
    {
        var time = QelTime.instance;
        if (time == null) return;
        if (running) time.StartStageTime();
        else time.StopStageTime();
    }

    /// <summary>Goes on at once, unless a scripted scene holds the battle.</summary>
    protected IEnumerator WaitOutPause()
    {
        while (Info.BattlePause) yield return null;
    }

    /// <summary>Asks for the monsters that stand ready when the round begins, and answers how many they are.</summary>
    protected int SpawnFirstStep()
    {
        Info.ClearEnemy();
        var round = Level.GetRoundTrigger(Info.roundIdx);
        if (round == null) return 0;
        var monsters = round.GetSpawnList(1, 1)!;
        // Those that the player has beaten on an earlier try stay away.
        if (Content == DungeonType.Maze)
            monsters.RemoveAll(static entry => Qel.Logics.Maze.instance.GetMonsterStatus(DungeonIndex, entry.Guid, out _, 0) <= 0);
        Spawn(monsters, 1);
        return monsters.Count;
    }

    protected static void Spawn(List<Component.RoundTrigger.MonsterSpawnInfo> monsters, int step)
    {
        foreach (var entry in monsters) BattleMonsterManager.instance!.SpawnMonster(entry.Guid, step, (int)entry.MonsterKind, false);
    }

    protected static void PlayMusic()
    {
        BGMClipPlayer.Play(DungeonTable.GetData(DungeonIndex).DungeonBgm, linked: true);
        QelNotify.Battle.BGM_Play.Play();
    }

    /// <summary>The last blow of a battle is seen in slow motion, for one real second.</summary>
    protected static IEnumerator SlowMotion()
    {
        const float Scale = 0.3f;
        Clock.Scale = Scale;
        try { yield return new WaitSeconds(Scale); }
        finally { Clock.Scale = 1; }
    }
}
