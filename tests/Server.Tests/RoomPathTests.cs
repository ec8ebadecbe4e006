/*
 * Leads rooms through their life by sending requests as three logged-in players and comparing what
 * each of them hears. Created or Meet opens a room, Join, Enter and AskFor move it on, Begin takes
 * it into the fight, and a decision, an exit, a lost link or a dead referee brings it towards its
 * end. Said turns the messages into short words through Words and NameOf. Reading messages or
 * invitations also removes them, so the order of reads is part of each test. Time stands still
 * until Pass moves it and runs the jobs that are due.
 */
using Halvex;
using Server.Features;
using Asked = Qel.Shared.MultiplayStateType;

namespace Server.Tests;

/// <summary>What all rooms have in common, shown on raids and, for two sides, on the competition.</summary>
public class RoomPathTests : RoomWorld
{
    private const int PartyRaid = 60101, Opener = 10410, Tickets = 3;

    /// <summary>
    /// They belong to the realm that was open when the test began; after a restart a player must be
    /// looked up again by his id.
    /// </summary>
    private readonly Player a, b, c;

    public RoomPathTests()
    {
        (a, b, c) = (Me, LogIn("b"), LogIn("c"));
        foreach (var player in new[] { a, b, c }) Equip(player);
    }

    private static DungeonTable Duel => DungeonTable.table_.Values.First(static stage => stage.eDungeonType == DungeonType.Competition);

    [Fact]
    public void A_created_room_goes_step_by_step_and_only_when_all_agree()
    {
        int room = Created(a);
        Assert.Equal(["login a", "room 11"], Said(a));
        Join(room, b);
        Assert.Equal(["login b"], Said(a));
        Assert.Equal(["login b", "room 11"], Said(b));

        AskFor(Asked.ReadyOn, room, a);
        // The room is still waiting for both to be ready, and a member can't jump ahead to a later
        // step.
        Assert.Equal(ResultCode.InvalidParameter, Refused(new MultiplayChangeStateReq { PartyId = room, MultiplayState = Asked.Battle }, b));
        AskFor(Asked.ReadyOff, room, a); // he isn't, after all
        AskFor(Asked.ReadyOn, room, b, a);
        // With b and a both ready the room has moved to 12, from where a mark can't be taken back.
        Assert.Equal(ResultCode.ProcessedAlready, Refused(new MultiplayChangeStateReq { PartyId = room, MultiplayState = Asked.ReadyOff }, a));
        AskFor(Asked.Enter, room, a, b);
        var heard = Heard(a);
        // Nulls aren't dropped here, as Said would do, so a message that has no words would break
        // the comparison. The marks of a, on, off and on, read 11, 10 and 11.
        Assert.Equal(["a 11/8", "a 10/8", "b 11/8", "a 11/8", "room 12", "a 20/8", "b 20/8", "indexes", "room 20"], heard.Select(Words));
        var indexes = heard.OfType<MultiplayBattleIndexBroad>().Single().BattleIndexList!;
        // Units without a user belong to the other side, such as the boss that the referee adds.
        // The heroes' indexes are the very actors by which the referee knows them, in the same
        // order.
        Assert.Equal(Referee.Units.Where(static unit => unit.UserId != 0).Select(static unit => unit.Actor), indexes.Select(static hero => (int)hero.BattleIndex));
        // The counts match only if every index is different and lies from 1 to 99, which also
        // keeps clear of the boss at 101.
        Assert.Equal(indexes.Count, indexes.Select(static hero => hero.BattleIndex).Where(static index => index is > 0 and < 100).Distinct().Count());

        // Both members report that they have loaded, yet the room holds back until the referee is
        // ready too. A job moves it on, hence the Pass.
        Referee.IsReady = false;
        AskFor(Asked.EnterComplated, room, a, b);
        Assert.DoesNotContain("room 21", Said(a));
        Referee.IsReady = true;
        Pass(TimeSpan.FromSeconds(1));
        AskFor(Asked.Battle, room, a);
        // One member's word costs nothing: tickets are taken when the last one asks for the
        // battle, 3 becoming 2 for both.
        Assert.Equal(Tickets, TicketsOf(a));
        AskFor(Asked.Battle, room, b);
        Assert.Equal(["room 21", "a 30/8", "b 30/8", "room 30"], Said(a));
        Assert.Equal((Tickets - 1, Tickets - 1), (TicketsOf(a), TicketsOf(b)));
        // A step that the room has already passed is answered with the room's present state, so a
        // late client learns where the fight is.
        var late = (MultiplayChangeStateResp)Send(new MultiplayChangeStateReq { PartyId = room, MultiplayState = Asked.Enter })!;
        Assert.Equal((false, Asked.Battle), (late.Result, late.MultiplayState));

        Decide(teamAWins: true);
        // Decide has already paid the reward. Read before the first ResultOf, this shows that
        // asking for the result, even twice, pays nothing more.
        long gold = a.User.GameMoney;
        var result = ResultOf(room);
        Assert.Equal([a.Id, b.Id], result.MultiplayResult!.UserGameResults!.Select(static line => line.UserId));
        Assert.Equal(indexes.Count, result.MultiplayResult.HeroBattleRecords!.Count);
        Assert.Equal((result.Rewards!.GameMoney, gold), (ResultOf(room).Rewards!.GameMoney, a.User.GameMoney));
        Assert.Equal(ResultCode.MultiPlayResultReqNotExistRoom, Refused(new MultiplayResultReq { PartyId = room }, c));
        AskFor(Asked.Exit, room, b, a);
        Assert.Equal(["room 98", "b 99/4", "a 99/4", "room 99"], Said(a));
        Assert.False(Referee.IsOpen);
        Assert.Empty(Room.All(Realm));
    }

    [Fact]
    public void Matching_gathers_those_who_wait_and_fills_up_with_samples()
    {
        AddSamplePlayers(10);
        foreach (var player in new[] { a, b }) Register(player);
        Ask<MultiplayCancelResp>(new MultiplayCancelReq(), b);
        Assert.Equal(ResultCode.MultiPlayNotMatching, Refused(new MultiplayCancelReq(), b));
        Register(c);
        // The search lasts ten seconds: nothing comes after nine, and the invitation comes with
        // the tenth.
        Pass(TimeSpan.FromSeconds(9));
        Assert.Empty(Pushed<MultiplayInvitationNoti>());
        Pass(TimeSpan.FromSeconds(1));
        var invitation = Assert.Single(Pushed<MultiplayInvitationNoti>()).MultiplayInvitation!;
        Assert.Equal(("Matched", invitation.PartyId), (invitation.InviterNic, Invited(c)));
        Assert.Empty(Pushed<MultiplayInvitationNoti>(b));

        var members = Ask<MultiplayLoginResp>(new MultiplayLoginReq { PartyId = invitation.PartyId }).MultiplayInfo!.Members!;
        // a and c take two of the three places. The sample in the third counts as ready from the
        // start, with its link shown as broken, so nobody has to send requests in its name.
        Assert.True(members is [_, _, { MultiplayState: Asked.ReadyOn, ConnectState: MultiplayConnectType.Breakout } sample] && Realm.Players[sample.UserId].IsSample);
        Assert.Equal(["login a"], Said(a));
        // Once he is in the room he can't cancel the matching any more; one who is matched but
        // hasn't entered still can.
        Assert.Equal(ResultCode.AlreadyMultiPlayMatched, Refused(new MultiplayCancelReq()));
        Enter(invitation.PartyId, c);
        Assert.Equal(["login c", "sample 11/33", "room 11"], Said(a));
        Begin(invitation.PartyId, a, c);
        Assert.Contains("room 30", Said(c));
    }

    [Fact]
    public void Among_strangers_nobody_waits_long_for_one_who_does_not_get_ready()
    {
        AddSamplePlayers(10);
        Register(a);
        Register(c);
        Pass(TimeSpan.FromSeconds(10));
        Enter(Invited(), a, c);
        // Invited has used up a's invitation above, so the number of the same room is now read
        // from the one that c got.
        AskFor(Asked.ReadyOn, Invited(c), a);
        Heard(a);
        Pass(TimeSpan.FromSeconds(90));
        Assert.Empty(Said(a));
        Pass(TimeSpan.FromSeconds(30));
        // 90 and 30 seconds make 120, at which the one who isn't ready loses his place.
        Assert.Equal(["c 41/44"], Said(a));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_matched_and_does_not_come_keeps_nobody_waiting(bool cancels)
    {
        AddSamplePlayers(10);
        Register(a);
        Register(c);
        Pass(TimeSpan.FromSeconds(10));
        Enter(Invited(), a);
        if (cancels) Ask<MultiplayCancelResp>(new MultiplayCancelReq(), c);
        else Realm.Change(() => c.Report(new LoggedOut()));
        Assert.Equal("room 99", Said(a)[^1]);
    }

    /// <summary>
    /// Each row spoils one thing in a request: the difficulty, which is 1 for this raid, the stage,
    /// the type of battle or the party.
    /// </summary>
    [Theory]
    [InlineData(PartyBattleType.Raid, PartyRaid, 2, 0, ResultCode.InvalidParameter)]
    [InlineData(PartyBattleType.Raid, Opener, 1, 0, ResultCode.InvalidParameter)]
    [InlineData(PartyBattleType.WorldRaid, PartyRaid, 1, 0, ResultCode.InvalidParameter)]
    [InlineData(PartyBattleType.Raid, PartyRaid, 1, 99, ResultCode.NotFoundKey)]
    public void A_room_opens_only_for_a_battle_and_a_party_that_exist(sbyte type, int stage, sbyte difficulty, byte party, int code) =>
        Assert.Equal(code, Refused(new MultiplayCreateReq { BattleType = type, BattleIndex = stage, Difficulty = difficulty, PartyIndex = party }));

    [Fact]
    public void Only_those_come_in_who_were_invited_and_find_a_place()
    {
        var (d, stranger, away) = (LogIn("d"), LogIn("stranger"), Realm.Players.Add());
        Equip(d);
        a.Own<FriendBook>().Friends = [b.Id, c.Id, d.Id, away.Id];
        a.Profile.Nickname = "Self";
        int room = Created(a);
        Assert.Equal([b.Id, c.Id, d.Id], Ask<PartyInviteUserListResp>(new PartyInviteUserListReq()).FriendList!.Select(static friend => friend.FriendId));
        // Nobody on this list can be asked: a stranger, a friend who hasn't logged in, the leader
        // himself and an id that none of his friends has. With no one left the request is refused.
        Refused(new MultiplayInviteReq { PartyId = room, InviteIdList = [stranger.Id, away.Id, a.Id, 5] });
        Ask<MultiplayInviteResp>(new MultiplayInviteReq { PartyId = room, InviteIdList = [b.Id, c.Id, d.Id] });
        Assert.NotEqual("Self", Assert.Single(Pushed<MultiplayInvitationNoti>(b)).MultiplayInvitation!.InviterNic);

        var login = new MultiplayLoginReq { PartyId = room };
        Assert.Equal(ResultCode.MultiPlayResultReqNotExistRoom, Refused(login, stranger));
        Enter(room, b, c);
        Assert.Equal(ResultCode.UserPartyFull, Refused(login, d));

        // One who leaves clears the others' marks; without the leader the room ends.
        AskFor(Asked.ReadyOn, room, a);
        Heard(b);
        AskFor(Asked.Exit, room, c, a);
        Assert.Equal(["c 99/4", "a 10/8, b 10/8", "a 99/4"], Said(b));
        // The leader's exit doesn't close the room at once; b hears of its end only after the
        // reserve time.
        Pass(TimeSpan.FromSeconds(MultiPlayConst.ReserveDestroyRoomTime));
        Assert.Equal(["room 99"], Said(b));
        Assert.Equal(ResultCode.MultiPlayResultReqNotExistRoom, Refused(login, d));
    }

    [Fact]
    public void A_change_of_party_comes_from_the_saved_player_and_leaves_the_room_where_it_is()
    {
        int room = Created(a);
        Join(room, b);
        var party = b.AddPreset(b.Heroes.Take(2));
        // The heroes come from the preset saved under this index. Stage 102 in the request is
        // passed over, as the room keeps PartyRaid.
        Ask<MultiplayChangeMemberInfoResp>(new MultiplayChangeMemberInfoReq { PartyId = room, PartyIndex = party.Index, BattleIndex = 102, Difficulty = 4 }, b);
        var changed = Heard(a).OfType<MultiplayChangeMemberInfoBroad>().Single().ChangedMultiplayMember!;
        Assert.Equal(party.Heroes, changed.PlayerProfile!.HeroProfiles!.Select(static hero => hero.HeroId));
        Assert.Equal((PartyRaid, MultiplayConnectType.Connect), (Room.Of(a)!.Info.BattleIndex, changed.ConnectState));
        Begin(room, a, b);
        Refused(new MultiplayChangeMemberInfoReq { PartyId = room }, b);
    }

    [Fact]
    public void A_member_tells_that_the_game_is_in_the_background_without_naming_the_room()
    {
        Join(Created(a), b);
        Ask<MultiplayChangeAppStateResp>(new MultiplayChangeAppStateReq { AppState = MultiplayAppStateType.BackGround }, b);
        Assert.Equal(MultiplayAppStateType.BackGround, Room.Of(b)!.SeatOf(b.Id)!.Member.AppState);
    }

    [Fact]
    public void A_dropped_member_has_a_minute_to_come_back()
    {
        int room = Fighting();
        Drop(room, b);
        Assert.Equal(["b 30/33", "leader a"], Said(a));
        // Changed while he is away, so the snapshot must show the fight as it is on his return,
        // not as he left it.
        Referee.Units.Find(unit => unit.UserId == b.Id)!.Hp = 123;
        // 59 seconds are within the limit; further down, a full 60 cost the other his place.
        Pass(TimeSpan.FromSeconds(59));
        var back = Ask<MultiplayReLoginResp>(new MultiplayReLoginReq { PartyId = room }, b).MultiplayInfo!;
        Assert.Equal(MultiplayRoomStateType.Battle, back.RoomInfo!.RoomState);
        Assert.Contains(Heard(b).OfType<MultiplayGameSnapShotNoti>().Single().MultiplaySnapShot!, hero => hero.UserId == b.Id && hero.Hp == 123);

        Drop(room, a);
        Assert.Equal(["a 30/33", "leader b"], Said(b));
        Pass(TimeSpan.FromSeconds(60));
        Assert.Equal(["a 99/44", "leader b"], Said(b));
        Assert.Equal(ResultCode.MultiPlayResultReqNotExistRoom, Refused(new MultiplayReLoginReq { PartyId = room }, a));
        AskFor(Asked.Exit, room, b);
        Assert.Equal(["b 99/4"], Said(b));
        Assert.False(Referee.IsOpen);
    }

    [Fact]
    public void A_member_who_minimises_his_game_hands_the_monsters_over_while_another_has_his_in_front()
    {
        int room = Fighting();
        Assert.Equal(["leader b"], After(a, isAway: 1));
        // Neither has the game in front now, so nothing is handed over and the lead stays with b.
        Assert.Empty(After(b, isAway: 1));
        Assert.Equal(["leader a"], After(a, isAway: 0));

        string[] After(Player member, int isAway)
        {
            Realm.Relay.Take(room, member.Id, [new() { Type = unchecked((sbyte)SyncType.ApplicationState), IntParam1 = isAway }]);
            Pass(TimeSpan.FromSeconds(1));
            return Said(b);
        }
    }

    [Theory]
    [InlineData(Asked.None)]
    [InlineData(Asked.Enter)]
    [InlineData(Asked.EnterComplated)]
    [InlineData(Asked.Battle)]
    public void A_game_that_was_started_anew_finds_back_wherever_its_link_breaks(byte breaksAt)
    {
        int room = Fighting();
        // Nobody has noticed yet that his old link is dead.
        LogIn("b");
        Assert.Equal(Inviters.Return, Pushed<MultiplayInvitationNoti>(b)[^1].MultiplayInvitation!.InviterNic);
        Enter(room, b);
        Assert.Equal(["b 30/33", "leader a"], Said(a));
        Pass(TimeSpan.FromSeconds(MultiPlayConst.LoadingTimeOut - 1));
        foreach (byte step in (byte[])[Asked.Enter, Asked.EnterComplated, Asked.Battle])
        {
            // Entering has already put him at the first step, so only the later two are asked for.
            if (step > Asked.Enter) AskFor(step, room, b);
            if (step != breaksAt) continue;
            Drop(room, b);
            // He is told the step at which he broke off, not the battle that the other member is
            // in meanwhile.
            Assert.Equal(step, Ask<MultiplayReLoginResp>(new MultiplayReLoginReq { PartyId = room }, b).MultiplayInfo!.RoomInfo!.RoomState);
        }
        Assert.Empty(Heard(b).OfType<MultiplayGameSnapShotNoti>());
        Pass(TimeSpan.FromSeconds(1));
        Assert.Single(Heard(b).OfType<MultiplayGameSnapShotNoti>());
        Assert.Equal(["b 30/8", "leader a"], Said(a)[^2..]);
    }

    [Fact]
    public void Who_loads_a_fight_again_hears_meanwhile_what_becomes_of_it()
    {
        int room = Created(a);
        Join(room, b);
        Join(room, c);
        Begin(room, a, b, c);
        Enter(room, b);
        Heard(b);
        AskFor(Asked.Exit, room, c);
        var tooSoon = new MultiplayChangeStateReq { PartyId = room, MultiplayState = Asked.Battle };
        Assert.Equal(ResultCode.InvalidParameter, Refused(tooSoon, b));
        Pass(TimeSpan.FromSeconds(MultiPlayConst.UpdateMultiplayPingTime));
        Assert.Contains(Heard(b), static message => message is MultiplayPingNoti);
        AskFor(Asked.EnterComplated, room, b);
        AskFor(Asked.Battle, room, b);
        Assert.Contains("a 30/8, b 30/8, c 99/4", Said(b));

        Enter(room, b);
        Referee.IsDead = true;
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal("room 99", Said(b)[^1]);
        // The dead referee is meant to cause a fault here; if it stayed in the list, Dispose would
        // fail the test.
        Faults.Clear();
    }

    [Fact]
    public void Who_has_left_and_fights_elsewhere_keeps_the_claim_to_his_new_ticket()
    {
        int room = Fighting();
        AskFor(Asked.Exit, room, b);
        Begin(Created(b), b);
        Realm.Change(() => Room.Of(a)!.Failed());
        // b went from 3 to 2 in the first fight and to 1 in his own. When the first room fails, a
        // gets his ticket back, but b, who had left it, doesn't.
        Assert.Equal((Tickets, Tickets - 2), (TicketsOf(a), TicketsOf(b)));
        long other = b.Id;
        Restart();
        Pass(TimeSpan.FromSeconds(1));
        // The restart cuts off b's own fight, and the ticket for that one comes back, 1 becoming
        // 2.
        Assert.Equal(Tickets - 1, TicketsOf(Realm.Players[other]));
    }

    [Fact]
    public void A_laggard_is_sent_away_and_the_others_go_on()
    {
        int room = Created(a);
        Join(room, b);
        AskFor(Asked.ReadyOn, room, a, b);
        AskFor(Asked.Enter, room, a, b);
        AskFor(Asked.EnterComplated, room, b);
        Heard(b);
        Pass(TimeSpan.FromSeconds(MultiPlayConst.LoadingTimeOut));
        // Though a opened the room and led it, it lives on without him during loading and goes to
        // 21 with b alone.
        Assert.Equal(["a 42/44", "leader b", "room 21"], Said(b));
        Assert.Equal(["a 42/44", "room 99"], Said(a)[^2..]);
        AskFor(Asked.Battle, room, b);
        Assert.Equal((Tickets, Tickets - 1), (TicketsOf(a), TicketsOf(b)));
    }

    [Fact]
    public void A_dead_referee_ends_the_room_and_gives_the_tickets_back()
    {
        Fighting();
        Referee.IsDead = true;
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(["room 99"], Said(b));
        Assert.Equal((Tickets, Tickets, 0), (TicketsOf(a), TicketsOf(b), Room.All(Realm).Count));
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.Contains("The referee is dead.")));
    }

    [Fact]
    public void A_duel_needs_both_sides_and_is_lost_by_who_leaves_it()
    {
        Enter(Meet(), a);
        Pass(TimeSpan.FromSeconds(MultiPlayConst.LoginTimeOut));
        // b never came, and a alone makes no duel, so a loses his place at the same limit. Both
        // can then register again.
        Assert.Equal(["login a", "a 41/44"], Said(a));

        int room = Meet();
        Enter(room, a, b);
        Begin(room, a, b);
        AskFor(Asked.Exit, room, a);
        // a is listed first and b second; team 2 is b's, and it wins because a left.
        Assert.True(ResultOf(room, b).MultiplayResult is { GiveUp: true, WinsTeam: 2, UserGameResults: [{ IsWinner: false }, { IsWinner: true }] });
    }

    [Fact]
    public void A_duel_that_is_given_up_during_the_count_in_ends_as_it_begins()
    {
        int room = Meet();
        Enter(room, a, b);
        foreach (byte state in (byte[])[Asked.ReadyOn, Asked.Enter, Asked.EnterComplated]) AskFor(state, room, a, b);
        // This arrives before the battle has begun, so it has to be kept until the fight starts;
        // a, on team 1, wins then.
        Realm.Relay.Take(room, b.Id, [new() { Type = (sbyte)SyncType.Result, IntParam2 = 1 }]);
        AskFor(Asked.Battle, room, a, b);
        Pass(TimeSpan.FromSeconds(1));
        Assert.True(ResultOf(room).MultiplayResult is { GiveUp: true, WinsTeam: 1 });
    }

    [Fact]
    public void A_guest_who_finds_the_leader_cut_off_leads()
    {
        int room = Created(a);
        a.Own<FriendBook>().Friends.Add(b.Id);
        Ask<MultiplayInviteResp>(new MultiplayInviteReq { PartyId = room, InviteIdList = [b.Id] });
        // The link breaks after the invitation but before b comes in. Nobody was there to take
        // over, so the lead falls to b as he logs in.
        Drop(room, a);
        var found = Ask<MultiplayLoginResp>(new MultiplayLoginReq { PartyId = room }, b).MultiplayInfo!;
        Assert.Equal((b.Id, b.Id), (found.LeaderID, found.SimulatorID));
    }

    private static int TicketsOf(Player player) => (int)Currency.Of(ItemCode.RaidTicket)!.Held(player);

    private static void Equip(Player player)
    {
        player.Profile.Level = 60;
        player.RecordWin(DungeonTable.GetData(Opener), 3);
        // Paying away whatever a new player holds makes the count exactly Tickets after the grant.
        player.Pay(ItemCode.RaidTicket, TicketsOf(player), Reason.None);
        player.Grant([new Prize(ItemCode.RaidTicket, Tickets)], Reason.None);
    }

    private void Register(Player player, sbyte type = PartyBattleType.Raid, int stage = PartyRaid) => Ask<MatchingRegistResp>(
        new MatchingRegistReq { BattleType = type, BattleIndex = stage, Difficulty = (sbyte)DungeonTable.GetData(stage).DungeonGrade }, player);

    /// <summary>
    /// Two players are enough for a duel, so the invitation is there without any Pass.
    /// </summary>
    private int Meet()
    {
        foreach (var player in new[] { a, b }) Register(player, PartyBattleType.CompetitionPVP, Duel.Index);
        return Invited();
    }

    private int Created(Player leader)
    {
        Ask<MultiplayCreateResp>(new MultiplayCreateReq { BattleType = PartyBattleType.Raid, BattleIndex = PartyRaid, Difficulty = 1 }, leader);
        int room = Invited(leader);
        Enter(room, leader);
        return room;
    }

    /// <summary>
    /// The invitation is sent by a, so he must be in the room already, and the guest must be his
    /// friend first.
    /// </summary>
    private void Join(int room, Player guest)
    {
        a.Own<FriendBook>().Friends.Add(guest.Id);
        Ask<MultiplayInviteResp>(new MultiplayInviteReq { PartyId = room, InviteIdList = [guest.Id] });
        Enter(room, guest);
    }

    private int Fighting()
    {
        int room = Created(a);
        Join(room, b);
        Begin(room, a, b);
        Heard(a);
        Heard(b);
        return room;
    }

    /// <summary>
    /// Messages for which Words has nothing, such as a change in which leader and simulator differ,
    /// are left out here.
    /// </summary>
    private string[] Said(Player to) => [.. Heard(to).Select(Words).OfType<string>()];

    /// <summary>A member's states read "name state/connection".</summary>
    private string? Words(Event message) => message switch
    {
        MultiplayLoginBroad login => $"login {NameOf(login.LoginMultiplayMember!.UserId)}",
        MultiplayChangeRoomStateBroad step => $"room {step.RoomState}",
        MultiplayChangeStateBroad states => string.Join(", ", states.UserMultiplayState!.Select(one => $"{NameOf(one.UserId)} {one.MultiplayState}/{one.ConnectState}")),
        MultiplayChangeLeaderBroad roles when roles.LeaderID == roles.SimulatorID => $"leader {NameOf(roles.LeaderID)}",
        MultiplayBattleIndexBroad => "indexes",
        _ => null,
    };

    /// <summary>
    /// Any id but those three reads as a sample, so the words can't tell further players such as d
    /// apart.
    /// </summary>
    private string NameOf(long id) => id == a.Id ? "a" : id == b.Id ? "b" : id == c.Id ? "c" : "sample";
}
