using BattleSystem;
using BattleSystem.Actions.Game;
using Host;
using Qel.Shared;
using Figure = BattleStatistic.Type;
using Logics = Qel.Logics;

namespace Referee.Inside;

/// <summary>
/// Any battle of a room, as one more member sees it who has no heroes and drives nobody. It needs no steps but
/// the set-up and the fight: all else is for the eye.
/// </summary>
internal sealed class RefereeGame : StageBattleGame
{
    /// <summary>The referee's own place on team A. No player has this id.</summary>
    private const long Onlooker = long.MaxValue;

    private const float Frame = 1 / 30f;

    private float timeOwed;

    public RefereeServer Server { get; } = new();

    public bool IsReady => IsBattleProcessAction;

    public static RefereeGame Begin(RefereeSetUp setUp)
    {
        var me = new UserProfile { Id = Onlooker, Level = 1 };
        AuthNetwork.CompleteAuth(new AuthResp { UserId = Onlooker, ServerTime = DateTime.UtcNow });
        Logics.User.instance.SetUserInfo(new() { Profile = me });
        Logics.Dungeon.instance.SetDungeonReady(setUp.Dungeon, false);
        var battle = Logics.Battle.instance;
        battle.PartyID = setUp.PartyId;
        foreach (var member in setUp.Members ?? [])
        {
            int teamMates = battle.Players.Count(other => other.IsATeam == member.PlayerProfile!.IamATeam);
            battle.AddPlayer(member).StageIndex = BattleMode.Type == DungeonType.DeathMatch ? teamMates : 0;
        }
        battle.Players.Add(new(me, []));

        Pool.PoolAgent.Initialize();
        Qel.PoolSystem.Create(DontDestroyOnLoadObject.instance!.Transform);
        Qel.Flags.MultiplayGame.Instance.On();
        BattleSceneObjects.MakeManagers();
        var game = new SceneObject(nameof(RefereeGame)).AddComponent<RefereeGame>();
        game.Server.Init(game);
        game.Sequence_BattleGameSetUp(isRestart: false);
        return game;
    }

    public override void OnEnter() => SetSteps(new RefereeSetUpStep(), new RefereeFightStep());

    /// <summary>In whole frames; the rest is kept for the next time.</summary>
    public void Pass(float seconds)
    {
        for (timeOwed += seconds; timeOwed >= Frame; timeOwed -= Frame) World.Step(Frame);
    }

    public RefereeReport Report(bool listsEffects)
    {
        var report = Server.TakeVerdicts();
        if (listsEffects) report.Effects = EffectList.Lines(BattleActorAgent.Actors.Values);
        report.Units = [.. BattleActorAgent.Actors.Values.Where(static actor => !actor.IsActorType(BattleActor.ActorType.Summon)).Select(Describe)];
        return report;
    }

    protected override void OnFrame()
    {
        Server.Update();
        base.OnFrame();
    }

    protected override void OnLateFrame() => Server.Update();

    private RefereeUnit Describe(BattleActor actor)
    {
        var (unit, place) = (actor.Agent, actor.Transform.Position);
        var figures = BattleObjectEventManager.instance!.GetStatistic(unit.HeroId);
        return new()
        {
            Actor = actor.Guid, UserId = actor.Param.UserID, HeroId = unit.HeroId, IsATeam = actor.IsTeam(BattleActor.Team.Ally),
            Hp = unit.HP, MaxHp = unit.MaxHP, PosX = place.X, PosY = place.Y, PosZ = place.Z,
            Dealt = Capped(figures?[Figure.GivenDamage]), Healed = Capped(figures?[Figure.Heal]),
            Taken = Capped(unit is BattleMonster ? Server.BossDamage : figures?[Figure.Damaged]),
        };

        static int Capped(long? value) => (int)Math.Min(value ?? 0, int.MaxValue);
    }
}
