using Halvex;
using Server.Features;
using Server.Fights;

namespace Server.Tests;

/// <summary>A server with rooms, whose referee reports what the test tells him.</summary>
public abstract class RoomWorld : ServerWorld
{
    private readonly List<(long Player, Event Message)> heard = [];

    protected RoomWorld() => Realm.DeliverInRoom = (player, _, message) => heard.Add((player, message));

    /// <summary>The room to which that player was last given the way.</summary>
    protected int Invited(Player? player = null) => Pushed<MultiplayInvitationNoti>(player)[^1].MultiplayInvitation!.PartyId;

    /// <summary>All that he has heard in rooms since this was last asked.</summary>
    protected List<Event> Heard(Player player)
    {
        var messages = heard.Where(sent => sent.Player == player.Id).Select(static sent => sent.Message).ToList();
        heard.RemoveAll(sent => sent.Player == player.Id);
        return messages;
    }

    protected void Enter(int room, params Player[] members)
    {
        foreach (var member in members) Ask<MultiplayLoginResp>(new MultiplayLoginReq { PartyId = room }, member);
    }

    protected void AskFor(byte state, int room, params Player[] members)
    {
        foreach (var member in members) Ask<MultiplayChangeStateResp>(new MultiplayChangeStateReq { PartyId = room, MultiplayState = state }, member);
    }

    /// <summary>Members who have entered go through all states until the fight runs.</summary>
    protected void Begin(int room, params Player[] members)
    {
        foreach (byte state in (byte[])[MultiplayStateType.ReadyOn, MultiplayStateType.Enter, MultiplayStateType.EnterComplated, MultiplayStateType.Battle])
            AskFor(state, room, members);
    }

    /// <summary>All of the other side fall.</summary>
    protected void Decide(bool teamAWins)
    {
        foreach (var unit in Referee.Units.Where(unit => unit.IsATeam != teamAWins)) (unit.Taken, unit.Hp) = (unit.Taken + unit.Hp, 0);
        Pass(TimeSpan.FromSeconds(1));
        Pass(TimeSpan.FromSeconds(1));
    }

    protected MultiplayResultResp ResultOf(int room, Player? member = null) => Ask<MultiplayResultResp>(new MultiplayResultReq { PartyId = room }, member);

    protected void Drop(int room, Player member) => Realm.Change(() => member.Report(new RoomLinkLost(room)));
}

/// <summary>Lets every record through. The units are those of the fight that was opened last, unhurt until a test changes them.</summary>
public sealed class ScriptedReferee : IReferees, IReferee
{
    public const int FullHp = 1000, Boss = 101;

    public List<RefereeUnit> Units { get; private set; } = [];

    public bool IsReady { get; set; } = true;

    public bool IsDead { get; set; }

    public bool IsOpen { get; private set; }

    public IReferee Open(RefereeSetUp setUp)
    {
        Units =
        [
            .. from member in setUp.Members
               from hero in member.PlayerProfile!.HeroProfiles!
               where hero.HeroId > 0
               select new RefereeUnit
               {
                   Actor = hero.BattleHeroIdx, UserId = member.UserId, HeroId = hero.HeroId, IsATeam = member.PlayerProfile!.IamATeam, Hp = FullHp, MaxHp = FullHp,
               },
        ];
        if (Units.TrueForAll(static unit => unit.IsATeam)) Units.Add(new() { Actor = Boss, Hp = FullHp, MaxHp = FullHp });
        IsOpen = true;
        return this;
    }

    public RefereeReport Judge(RefereeCall heard) => IsDead ? throw new IOException("The referee is dead.") : new() { Records = heard.Records, Units = Units };

    public void Dispose() => IsOpen = false;
}
