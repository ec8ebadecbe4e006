using BattleSystem.Actions.Actor;
using BattleSystem.Conditions.Actor;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem;

/// <summary>What owns a machine and fights.</summary>
public interface IBattleMachine : IBattleObject
{
    FSMachine.Machine Machine { get; }
    BattleObjectStatus BattleStatus { get; }
    SkillSystem.SkillManager SkillManager { get; }
}

/// <summary>
/// The simulation side of a battle unit. It never changes its own state: what it intends goes to the battle's server as
/// an event, and takes effect when that comes back, so all who share a battle see the same changes in the same order.
/// </summary>
public partial class BattleActor : QelScenelet, Events.IEventProc, IBattleMachine
{
    private Vehicle? vehicle_;
    private FixedTimeScaleLogicChecker? fixedTimeScaleUpdater_;

    // These exist from the actor's creation to its destruction.
    public FSMachine.Machine Machine { get; set; } = null!;
    public ZORBattleObject Agent { get; set; } = null!;
    public Params Param { get; set; } = null!;
    public ConditionHitEffect ConditionHitEffect { get; set; } = null!;
    public ConditionStatus ConditionStatus { get; set; } = null!;

    public int Guid => Param.Guid;
    public BattleType BattleType => Agent.BattleType;
    public int Evolve => Agent.Evolve;
    public int Rank => Agent.Rank;
    public int Level => Agent.Level;
    public Random_VB Random => Agent.Random;
    public BattleObjectStatus BattleStatus => Agent.BattleStatus;
    public IStatus Status => Agent.Status;
    public SkillSystem.SkillManager SkillManager => Agent.SkillManager;
    public AnimationPlayer AniPlayer => Agent.AnimPlayer;

    public Vehicle Vehicle
    {
        get
        {
            if (vehicle_ == null) (vehicle_ = new()).Create(this);
            return vehicle_;
        }
    }

    /// <summary>In a battle with others: this client decides for the actor.</summary>
    public bool IsMultiPlayControlActor => BattleMode.Type switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid => IsTeam(Team.Hero),
        DungeonType.Competition => !IsTeam(Team.EnemyHero),
        _ => true,
    };

    public bool IsTeam(Team team) => (Param.Team & team) != 0;

    /// <summary>It fights beside the party that is played here.</summary>
    public bool IsOfOtherParty => !IsTeam(Team.Hero | Team.Enemy);

    /// <summary>A hero of such a party.</summary>
    public bool IsGuest => IsTeam(Team.SubHero | Team.AllyHero);

    public bool IsActorType(ActorType type) => Param != null && Param.ActorType == type;
    public bool Has(ActorTag tag) => Machine.Tag.IsOn((int)tag);

    public override string ToString() => $"{Name}(BattleSystem.BattleActor - guid : {Param?.Guid})";

    public virtual void Regist(ZORBattleObject agent)
    {
        Agent = agent;
        Machine = new();
        ConditionHitEffect = new(this);
        ConditionStatus = new(this);
        Param = new();
        fixedTimeScaleUpdater_ = new(this);
        agent.SetFixedTimeSCaleUpdaterLogic(fixedTimeScaleUpdater_);
    }

    public virtual void UnRegist()
    {
        vehicle_?.Destroy();
        ConditionStatus?.Reset();
        ConditionHitEffect?.Cleanup();
        Machine?.Release();
        vehicle_ = null;
        ConditionStatus = null!;
        ConditionHitEffect = null!;
        Agent = null!;
        Machine = null!;
        Param = null!;
    }

    /// <summary>As if it had never fought.</summary>
    public virtual void Reset()
    {
        StopBattleMoveCoroutine();
        Machine.SetDefaultAction(ActionId.None);
        // Conditions take their tags back as they end, so the tags are zeroed after them.
        Machine.ConditionOffAll();
        Machine.Tag.Reset();
        ReSetStopUpdateCondition();
        Param.Reset();
        Vehicle.Pause = false;
        crowdedFor = null;
    }

    public virtual void ReSetStopUpdateCondition() => Machine.StopUpdateCondition = false;

    protected virtual FSMachine.Action[] CreateActions() =>
        [
            new None(),
            new Spawn(),
            new Idle(),
            new RoundStart(),
            new RoundMove(),
            new RoundEnd(),
            new BattleLogic(),
            new BattleMove(),
            new FormationMove(),
            new Attack(),
            new Dead(),
            new Actions.Actor.Revival(),
            new Result(),
            new AttackIdle(),
            new HitReaction(),
            new EventMove(),
            new Actions.Actor.Stun(),
            new Actions.Actor.Sleep(),
            new Actions.Actor.Knockback(),
            new Actions.Actor.Pulling(),
            new Actions.Actor.Airborne(),
            new Actions.Actor.Down(),
            new Actions.Actor.Fear(),
            new SkillCasting(),
            new PassiveSkill(),
            new UltimateSkill(),
            new UltimateSkillEvent(),
            new SandBag(),
            new ComeBack(),
            new ActiveSkill(),
            new TouchMove(),
            new DirectionMove(),
        ];

    protected override void OnCreated()
    {
        Regist(GetComponent<ZORBattleObject>()!);
        Machine.Setup(this, new ConditionFactory());
        Machine.Tag.SetUp((int)ActorTag.Count);
        foreach (var action in CreateActions()) Machine.Add(action);
        Machine.SetDefaultAction(ActionId.None);
    }

    protected override void OnFrame()
    {
        crowdedFor += Host.Clock.Delta;
        Vehicle.Update();
        Machine.Update();
        fixedTimeScaleUpdater_!.Update();
    }

    // A step without time carries out what was reserved during the frame.
    protected override void OnLateFrame()
    {
        if (Servers.GameServer.Instance != null) Machine.Update(0);
        Machine.LateUpdate();
    }

    // The search ends with the object, and must not keep the others waiting for its turn.
    protected override void OnDisabled() => StopBattleMoveCoroutine();

    protected override void OnDestroyed() => UnRegist();
}
