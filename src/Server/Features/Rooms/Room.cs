/*
 * Opens rooms, seats players and lets them log in, working on a RoomState in the realm's store;
 * the record itself carries just the realm and the room's number, so it can be made anew for each
 * request. Open seats the admitted players as Matched and sends out the address, and LogIn turns a
 * Matched seat into a connected one. Once no seat is Matched any longer, the room goes from Start
 * to WaitReady, and from then on Invite can let in guests, who get their seat at log-in. Changes
 * reach the others through Broadcast and Announce, which pass over seats that aren't connected.
 */
using System.Security.Cryptography;
using Halvex;

namespace Server.Features;

/// <summary>The way to one room, as <see cref="Player"/> is to a player. Here: how it opens and who gets in.</summary>
internal sealed partial record Room(Realm Realm, int Id)
{
    /// <summary>
    /// Fetched at each use, and what one use changes the next one sees. Open relies on getting a
    /// state for a number that isn't stored yet, so ask Find first whether a room exists.
    /// </summary>
    public RoomState State => Realm.Store.Get<RoomState>(Id);

    public MultiplayRoomInfo Info => State.Info;

    public RoomKind Kind => RoomKind.Of(Info.BattleType);

    public DungeonTable Stage => DungeonTable.GetData(Info.BattleIndex);

    /// <summary>All who fight, stand-ins among them.</summary>
    public List<Seat> Seats => State.Seats;

    /// <summary>A MultiplayRoomStateType.</summary>
    public byte Step => Info.RoomState;

    private bool IsMatched => Info.BattleTypeMatching == PartyMatchingType.AutoMatch;

    /// <summary>
    /// Sample players count as members and fill up MaxCount; a stored opponent does neither.
    /// </summary>
    private IEnumerable<Seat> Members => Seats.Where(static seat => !seat.IsStoredOpponent);

    public static List<Room> All(Realm realm) => realm.Store.Keys<RoomState>().ConvertAll(id => new Room(realm, (int)id));

    public static Room? Find(Realm realm, int id) => realm.Store.Has<RoomState>(id) ? new(realm, id) : null;

    /// <summary>
    /// Null for who has no seat: his RoomPlace is then 0, a number that Open doesn't draw. A number
    /// whose room is gone gives null too.
    /// </summary>
    public static Room? Of(Player player) => Find(player.Realm, player.Own<RoomPlace>().Room);

    /// <summary>Refuses the request unless he has a seat in that room.</summary>
    public static Room Of(Player player, int id) => Of(player) is { } room && room.Id == id ? room : throw Refuse(ResultCode.MultiPlayResultReqNotExistRoom);

    /// <summary>A room for players who have been admitted; the first leads. Each real one gets its address behind the answer to this request.</summary>
    /// <param name="matching">A PartyMatchingType.</param>
    public static Room Open(RoomKind kind, DungeonTable stage, sbyte matching, params IReadOnlyList<(Player Player, HeroParty Party)> members)
    {
        // The list must not be empty, as its first player supplies both the realm and the leader.
        var realm = members[0].Player.Realm;
        // Drawn from 1 to int.MaxValue - 1, as 0 means no room in RoomPlace. A number in use is
        // drawn again, or State would hand back the other room's.
        Room room;
        // Nobody can guess it, since it is all that a log-in shows.
        do room = new(realm, RandomNumberGenerator.GetInt32(1, int.MaxValue));
        while (realm.Store.Has<RoomState>(room.Id));
        // Has to precede the seating: AddSeat asks Kind for the teams, and Kind is looked up by
        // this BattleType.
        room.State.Info = new()
        {
            MaxCount = kind.Size(stage), BattleType = kind.BattleType, BattleIndex = stage.Index, Difficulty = (sbyte)stage.DungeonGrade,
            BattleTypeMatching = matching, RoomState = MultiplayRoomStateType.Start,
        };
        (room.State.Since, room.State.Leader) = (realm.Now, members[0].Player.Id);
        foreach (var (player, party) in members)
        {
            room.AddSeat(player, party);
            player.PushBehindAnswer(new MultiplayInvitationNoti { MultiplayInvitation = room.Invitation(room.IsMatched ? Inviters.Matched : Inviters.Self) });
        }
        return room;
    }

    /// <summary>A stored party on team B. Hand what this returns to the client, which doesn't find it among the members.</summary>
    public MultiplayMember AddOpponent(Player owner, HeroParty party)
    {
        // With members in places 0 and 1 it gets place 2, so its heroes have the battle indexes
        // from 21 on.
        var seat = new Seat { Member = Seat.Describe(owner, party, Seats.Count, isATeam: false), Place = Seats.Count, IsStandIn = true, IsStoredOpponent = true };
        // Breakout keeps it out of broadcasts, and since it isn't Matched, LogIn doesn't wait for
        // it.
        seat.Set(MultiplayStateType.ReadyOn, MultiplayConnectType.Breakout);
        Seats.Add(seat);
        return seat.Member;
    }

    public Seat? SeatOf(long userId) => Seats.Find(seat => seat.UserId == userId);

    public Player PlayerAt(Seat seat) => new(Realm, seat.UserId);

    /// <summary>To the connected members, behind the answer; each gets a message of his own.</summary>
    public void Broadcast(Func<MultiplayBroad> make)
    {
        // Whoever caused the message gets it as well if he is connected.
        foreach (var seat in Seats.Where(static seat => seat.IsConnected)) Tell(seat, make());
    }

    public bool Invite(Player host, Player guest)
    {
        // An invitation reserves no seat. With MaxCount 3 and two members, two guests can both be
        // invited; the first to log in makes three, and SeatGuest refuses the second as the party
        // is full.
        if (Step != MultiplayRoomStateType.WaitReady || IsMatched || State.IsBreakingUp || Members.Count() >= Info.MaxCount) return false;
        if (SeatOf(guest.Id) is not null || !Kind.MayMeet(host, guest)) return false;
        // SeatGuest admits by this list. A repeated invitation is sent again but listed once.
        if (!State.Invited.Contains(guest.Id)) State.Invited.Add(guest.Id);
        // Under these names a game would take it for its player's own doing.
        string name = Inviters.IsNobody(host.Profile.Nickname) ? host.Profile.Nickname + " " : host.Profile.Nickname;
        var invitation = Invitation(name);
        (invitation.InviterLevel, invitation.InviterImage, invitation.InviterHeroId) = (host.Profile.Level, host.Profile.Image, host.Profile.HeroId);
        guest.Push(new MultiplayInvitationNoti { MultiplayInvitation = invitation });
        return true;
    }

    public MultiplayInfo LogIn(Player player)
    {
        // A player without a seat is taken for an invited guest; SeatGuest throws if he isn't one.
        var seat = SeatOf(player.Id) ?? SeatGuest(player);
        // Asked before the check below, which would refuse a returning player because his seat is
        // no longer Matched.
        if (MayReturn(seat)) return Return(seat);
        Require(!State.IsBreakingUp && seat is { IsStandIn: false, Member.ConnectState: MultiplayConnectType.Matched }, ResultCode.ProcessedAlready);
        // Set before the broadcast, so that the newcomer counts as connected and hears of himself
        // too.
        seat.Set(MultiplayStateType.ReadyOff, MultiplayConnectType.Connect);
        Broadcast(() => new MultiplayLoginBroad { LoginMultiplayMember = seat.Member });
        // A leader who is still Matched is waited for. This comes before Described, whose answer
        // names the leader.
        if (SeatOf(State.Leader) is { Member.ConnectState: MultiplayConnectType.Breakout }) HandOver(seat);
        if (Step == MultiplayRoomStateType.WaitReady) Welcome(seat);
        else if (!Seats.Exists(static other => other.Member.ConnectState == MultiplayConnectType.Matched))
        {
            (Info.RoomState, State.Since) = (MultiplayRoomStateType.WaitReady, Realm.Now);
            Seats.FindAll(static other => other.IsConnected).ForEach(Welcome);
        }
        return Described();
    }

    /// <summary>Takes the party anew from the saved player.</summary>
    public void ChangeParty(Seat seat, int partyIndex)
    {
        Require(Step <= MultiplayRoomStateType.WaitReady, ResultCode.IllegalCondition);
        // The old record is kept because Describe makes a new one, without the ready mark and
        // connection that are put back below.
        var (player, before) = (PlayerAt(seat), seat.Member);
        var party = player.Preset(partyIndex);
        // Comes before the seat is touched, so a refused party leaves the old one in place.
        Kind.Check(player, Stage, party);
        seat.Member = Describe(player, party, seat.Place);
        seat.Set(before.MultiplayState, before.ConnectState);
        Broadcast(() => new MultiplayChangeMemberInfoBroad { ChangedMultiplayMember = seat.Member });
        // The change has cleared his mark on every screen.
        if (before.MultiplayState == MultiplayStateType.ReadyOn) Announce(seat);
    }

    private Seat SeatGuest(Player guest)
    {
        // Each check throws, so a refused guest leaves no seat behind.
        Require(State.Invited.Contains(guest.Id), ResultCode.MultiPlayResultReqNotExistRoom);
        Require(Members.Count() < Info.MaxCount, ResultCode.UserPartyFull);
        Require(Step == MultiplayRoomStateType.WaitReady, ResultCode.ProcessedAlready);
        var party = guest.PartyFor(PartyRules.TypeOf(Kind.Type));
        Kind.Check(guest, Stage, party);
        return AddSeat(guest, party);
    }

    private Seat AddSeat(Player player, HeroParty party)
    {
        // The lowest free place, so a gap is filled first: with 0 and 2 taken it is 1. One more
        // candidate than there are seats guarantees a free one.
        int place = Enumerable.Range(0, Seats.Count + 1).First(free => !Seats.Exists(seat => seat.Place == free));
        var added = new Seat { Member = Describe(player, party, place), Place = place, IsStandIn = player.IsSample };
        if (added.IsStandIn) added.Set(MultiplayStateType.ReadyOn, MultiplayConnectType.Breakout);
        else
        {
            Matching.Withdraw(player);
            added.Set(MultiplayStateType.ReadyOff, MultiplayConnectType.Matched);
            player.Own<RoomPlace>().Room = Id;
        }
        Seats.Add(added);
        return added;
    }

    private MultiplayMember Describe(Player player, HeroParty party, int place)
    {
        // In a duel even places are team A and odd ones team B; elsewhere all are A.
        var member = Seat.Describe(player, party, place, isATeam: !Kind.IsDuel || place % 2 == 0);
        Kind.Describe(player, member);
        return member;
    }

    /// <summary>A member's record doesn't set his ready mark; only a broadcast state does.</summary>
    private void Welcome(Seat seat)
    {
        var ready = Members.Where(static other => other.Member.MultiplayState == MultiplayStateType.ReadyOn).ToList();
        if (ready.Count > 0) TellStates(seat, ready);
        TellStep(seat, MultiplayRoomStateType.WaitReady);
    }

    /// <summary>
    /// Stored opponents are left out, and the leader is named as simulator too.
    /// </summary>
    private MultiplayInfo Described() => new()
    {
        PartyId = Id, LeaderID = State.Leader, SimulatorID = State.Leader, Members = [.. Members.Select(static seat => seat.Member)], RoomInfo = Info,
    };

    /// <summary>
    /// The inviter's level, image and hero stay unset here; Invite fills them in for a real host.
    /// </summary>
    private MultiplayInvitation Invitation(string inviter) => new()
    {
        InviteTime = Realm.Now, InviterNic = inviter, PartyId = Id, LeaderID = State.Leader, ServerIP = Realm.RoomAddress.Host, ServerPort = Realm.RoomAddress.Port,
        BattleType = Info.BattleType, BattleIndex = Info.BattleIndex, Difficulty = Info.Difficulty,
    };

    private void Announce(params List<Seat> changed)
    {
        foreach (var seat in Seats.Where(static seat => seat.IsConnected)) TellStates(seat, changed);
    }

    private void TellStates(Seat seat, IEnumerable<Seat> of) => Tell(seat, new MultiplayChangeStateBroad { UserMultiplayState = [.. of.Select(static other => other.Member.States())] });

    private void TellStep(Seat seat, byte step) => Tell(seat, new MultiplayChangeRoomStateBroad { RoomState = step });

    private void Tell(Seat seat, Event message) => PlayerAt(seat).PushInRoom(Id, message);
}
