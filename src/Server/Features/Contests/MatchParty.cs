using System.Security.Cryptography;
using Halvex;
using Server.Fights;

namespace Server.Features;

internal enum MatchStep { Formed, Loading, LoggingOn, Gathered, Decided, OutcomeSent }

[Saved("match party", OnDisk = false)]
internal sealed class MatchPartyState
{
    public int Stage { get; set; }
    public MatchStep Step { get; set; }

    /// <summary>When the party began to wait for what it waits for now.</summary>
    public DateTime Since { get; set; }

    public long Leader { get; set; }
    public string Token { get; set; } = "";
    public List<Seat> Seats { get; set; } = [];

    /// <summary>Who has done what all are waiting for: has loaded, has logged on or stands before a round.</summary>
    public List<long> Arrived { get; set; } = [];

    // The leader's barriers.
    public List<sbyte> Reached { get; set; } = [];
    public List<sbyte> Passed { get; set; } = [];

    public long Mvp { get; set; }

    /// <summary>Who has been sent the outcome.</summary>
    public List<long> Informed { get; set; } = [];
}

/// <summary>The party in which a player has a seat; 0 for none.</summary>
[Saved("match party of player", OnDisk = false)]
internal sealed class MatchPlace
{
    public int Party { get; set; }
}

/// <summary>The way to the two teams of one death match. Here: how they are formed, who leads, and who leaves.</summary>
internal sealed partial record MatchParty(Realm Realm, int Id)
{
    public MatchPartyState State => Realm.Store.Get<MatchPartyState>(Id);

    private static Contest Contest => Contest.DeathMatch;

    private Fight? Fight => Realm.Relay.Find(Id);

    private bool IsGone => !Realm.Store.Has<MatchPartyState>(Id);

    private List<Seat> Present => State.Seats.FindAll(static seat => seat.IsPresent);

    public static List<MatchParty> All(Realm realm) => realm.Store.Keys<MatchPartyState>().ConvertAll(id => new MatchParty(realm, (int)id));

    public static MatchParty? Of(Player player) =>
        player.Own<MatchPlace>().Party is var id && player.Realm.Store.Has<MatchPartyState>(id) ? new(player.Realm, id) : null;

    /// <summary>The members join team A and B in turn, and each meets his neighbour first. The first of them leads.</summary>
    public static void Form(DungeonTable stage, List<(Player Player, HeroParty Party)> members)
    {
        var realm = members[0].Player.Realm;
        MatchParty party;
        // Nobody can guess it, since it is all that a log-on shows.
        do party = new(realm, RandomNumberGenerator.GetInt32(1, int.MaxValue));
        while (!party.IsGone || Room.Find(realm, party.Id) is not null);
        var state = party.State;
        (state.Stage, state.Since, state.Leader) = (stage.Index, realm.Now, members[0].Player.Id);
        foreach (var (place, (player, heroes)) in members.Index())
        {
            var seat = new Seat { Member = Seat.Describe(player, heroes, place, isATeam: place % 2 == 0), Place = place, IsStandIn = player.IsSample };
            Contest.Describe(player, seat.Member.PlayerProfile!);
            seat.Set(MultiplayStateType.ReadyOn, seat.IsStandIn ? MultiplayConnectType.Breakout : MultiplayConnectType.Matched);
            if (!seat.IsStandIn) player.Own<MatchPlace>().Party = party.Id;
            state.Seats.Add(seat);
        }
        var all = state.Seats.ConvertAll(static seat => seat.Member);
        var pairs = all.Chunk(2).Select(static pair => (pair[0].UserId, pair[1].UserId));
        realm.Relay.Open(new(party.Id, stage.Index, all) { Pairs = [.. pairs] }, party).Simulator = state.Leader;
        party.PushToAll(() => new UserPartyMatchResult
        {
            Party = new()
            {
                Id = party.Id, LeaderId = state.Leader, BattleType = Contest.BattleType, BattleIndex = stage.Index, Difficulty = (sbyte)stage.DungeonGrade,
                Members = all.ConvertAll(static member => member.UserId), BattleProfiles = all.ConvertAll(static member => member.PlayerProfile!),
            },
            MSkillBArrays = party.SetUps(),
        });
    }

    public Seat SeatOf(long userId) => State.Seats.First(seat => seat.UserId == userId);

    public void PushToAll(Func<Event> make)
    {
        foreach (var seat in Present) PlayerAt(seat).Push(make());
    }

    /// <summary>There is no way back. His heroes fight on under the leader, who is named even if he stays: only that makes his game take them up.</summary>
    public void Leave(long userId)
    {
        var seat = SeatOf(userId);
        seat.Set(MultiplayStateType.Exit, MultiplayConnectType.Disconnect);
        PlayerAt(seat).Own<MatchPlace>().Party = 0;
        Realm.Store.Remove<OpenEntry>(userId);
        Realm.Relay.Exclude(Id, userId);
        MakeUpForOutcome(seat);
        if (Present is not [var first, ..])
        {
            Abandon(userId);
            return;
        }
        if (State.Leader == userId) HandOver(Present.Find(static other => other.IsConnected) ?? first);
        if (State.Step == MatchStep.OutcomeSent) return;
        if (Fight is { } fight)
        {
            fight.Simulator = State.Leader;
            fight.SetAbsent(userId, true);
        }
        PushToAll(() => new UserPartyLeave { PartyId = Id, UserId = userId });
        PushToAll(LeaderChange);
        GoOn();
    }

    /// <summary>For a member whose link to the lobby has come back: his game has forgotten whether it leads.</summary>
    public void Remind(Player player)
    {
        if (State.Step == MatchStep.OutcomeSent) TellOutcome();
        else TellRoles(player);
    }

    private void HandOver(Seat next)
    {
        State.Leader = next.UserId;
        // The new leader has gone through these steps without asking, and won't do them again by himself.
        if (next.IsConnected) State.Reached = [.. State.Reached.Union([ReadyBarrier, StartBarrier])];
    }

    private void TellRoles(Player player)
    {
        foreach (var absent in State.Seats.Where(static seat => !seat.IsPresent)) player.Push(new UserPartyLeave { PartyId = Id, UserId = absent.UserId });
        player.Push(LeaderChange());
    }

    private UserPartyLeaderChange LeaderChange() => new() { PartyId = Id, LeaderId = State.Leader };

    private List<MasterySkillAndBattleArray> SetUps() => State.Seats.ConvertAll(static seat => seat.Member.AccountBuff!);

    private Player PlayerAt(Seat seat) => new(Realm, seat.UserId);

    private void Destroy()
    {
        foreach (var seat in Present) PlayerAt(seat).Own<MatchPlace>().Party = 0;
        Realm.Relay.Close(Id);
        Realm.Store.Remove<MatchPartyState>(Id);
    }
}
