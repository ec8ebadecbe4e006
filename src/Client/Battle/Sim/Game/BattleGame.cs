using BattleSystem.Events;
using Host;
using Qel.Shared;
using Rendering;
using Step = BattleSystem.Actions.Game.IDs;

namespace BattleSystem;

/// <summary>The running battle: its record, its states and its units. It changes only by the events that its server hands back.</summary>
public abstract partial class BattleGame : QelScenelet, IEventProc
{
    public static BattleGame? Instance { get; protected set; }

    public BattleInfo BattleInfo { get; private set; } = null!;
    public FSMachine.Machine Machine { get; private set; } = null!;
    public BattleActorAgent BattleActorAgent { get; private set; } = null!;
    public SkillSystem.SkillSystem SkillSystem { get; private set; } = null!;

    /// <summary>The units are fighting.</summary>
    public bool IsBattleProcessAction => Machine.IsInAction(Step.GroupStart);
    public bool IsBattleResultAction => Machine.IsInAction(Step.Result);

    private bool IsRegistered => ReferenceEquals(Instance, this);

    static BattleGame() => World.OnReset(static () => Instance = null);

    protected override void OnCreated()
    {
        Regist(this);
        OnEnter();
    }

    protected override void OnDestroyed()
    {
        OnExit();
        UnRegist();
    }

    protected override void OnFrame()
    {
        if (IsRegistered) Machine.Update();
    }

    // Who leaves the game in the middle of a battle finds it paused, unless others fight with him.
    protected override void OnPaused(bool paused)
    {
        if (!paused || !IsRegistered || Machine.Current is not { Id: >= Step.RoundMove and not Step.BattleStartReady }) return;
        if (Qel.Logics.Dungeon.instance.BattleDungeonType is DungeonType.Raid or DungeonType.Guild_Raid) return;
        if (!Qel.Logics.Tutorial.instance.IsForceTutorial && !IsBattleResultAction) UIManager.OpenUI(eUIType.battle_Pause);
    }

    /// <summary>Makes a game the running one, with nothing left of an earlier battle.</summary>
    public void Regist(BattleGame game)
    {
        Instance = game;
        BattleInfo = new();
        Machine = new();
        BattleActorAgent = new(game);
        SkillSystem = game.GetOrAddComponent<SkillSystem.SkillSystem>();
        SkillSystem.Reset();
    }

    /// <summary>The battle is over for everybody who asks for it, and its steps end where they are.</summary>
    public void UnRegist()
    {
        if (!IsRegistered) return;
        Instance = null;
        StopAllTasks();
    }

    public void Destroy() => UnRegist();

    /// <summary>Every unit that is registered, also a fallen one that still lies there.</summary>
    public void ForeachAliveActors(Action<BattleActor> callback)
    {
        foreach (var actor in BattleActorAgent.Actors.Values) callback(actor);
    }

    public void InitLevelEventData() => BattleInfo.InitLevelEventData();

    public void InitCameraFilter()
    {
        foreach (var actor in BattleActorAgent.Actors.Values) RenderManager.RecoveryLayer(actor.Agent.ModelData);
        RenderManager.ForceCameraFilterOff();
        if (CameraManager.instance != null) CameraManager.instance.DarkEffectLock = false;
    }

    public virtual void OnEnter() { }
    public virtual void OnExit() { }
    public virtual void Restart() { }
    public virtual void Play(bool isRestart) { }
    public virtual void OnRevivalGame() { }
    /// <summary>Others fight along, or the clock counts: the pause window is only a menu.</summary>
    public virtual bool GoesOnInPause => false;

    public virtual void OnPauseGame() { }
    public virtual void OnResumeGame() { }
    public virtual void OnGiveUpGame() { }
    public virtual void OnBattleTimeOver() { }

    public virtual void OnBattleEventProc(Base evt)
    {
        BattleActorAgent.OnBattleEventProc(evt);
        if (evt.battleActorGuid == 0) return;
        var actor = BattleActorAgent.Find(evt.battleActorGuid);
        if (actor != null) actor.OnBattleEventProc(evt);
    }
}
