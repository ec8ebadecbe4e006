/*
 * Brings players together for the death match and hands their later requests to the party they are
 * in. Register stores a DeathMatchWish; a timer runs Match, which groups the wishes, fills gaps
 * with sample players, removes the wishes and forms a MatchParty. From then on the handlers find
 * the party through PartyOf, and the same timer has each party look after itself. Cancel works
 * only as long as the wish is there.
 */
namespace Server.Features;

/// <summary>A player who looks for a death match.</summary>
[Saved("death match wish", OnDisk = false)]
internal sealed class DeathMatchWish
{
    public int Stage { get; set; }
    /// <summary>
    /// The preset's index, not its heroes: the party is read again when the match is formed, so
    /// changes made while waiting count.
    /// </summary>
    public int Party { get; set; }
    /// <summary>
    /// Players on one side, 1 to 3; a match needs twice as many.
    /// </summary>
    public int TeamSize { get; set; }
    /// <summary>
    /// Decides both who is served first and when sample players step in.
    /// </summary>
    public DateTime Since { get; set; }
}

/// <summary>The parties that the lobby forms itself, and what their members ask for. Only the death match is played this way.</summary>
internal sealed class DeathMatches : Feature
{
    private const int LargestTeam = 3, NoParty = ResultCode.MultiPlayResultReqNotExistRoom;

    /// <summary>How long a player waits for others before sample players fill the teams up.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    protected override void Open()
    {
        On<UserPartyMatchReq, UserPartyMatchResp>(Register);
        On<UserPartyMatchCancelReq, UserPartyMatchCancelResp>(Cancel);
        On<UserPartyLeaveReq, UserPartyLeaveResp>(static (player, request) => PartyOf(player, request.PartyId)?.Leave(player.Id));
        On<MultiplayGameStartReq, MultiplayGameStartResp>(static (player, request) => LedBy(player, request.PartyId).Start());
        On<UserPartyLoadingInfoReq>(static (player, request) =>
        {
            // The percentage comes from one client and goes to the others, so it is held between 0
            // and 100.
            PartyOf(player, request.PartyId)?.PushToAll(() => new UserPartyLoadingInfoNoti
            {
                PartyId = request.PartyId, SendUserId = player.Id, LoadingPercent = Math.Clamp(request.LoadingPercent, 0, 100),
            });
            return null;
        });
        On<MultiplayGameReady>(static (player, report) =>
        {
            // The token must fit as well as the party. Otherwise the client hears that no game
            // server was found and needn't go on waiting.
            if (PartyOf(player, report.PartyId) is { } party && party.State.Token == report.GameToken) party.Loaded(player);
            else player.Push(new MultiplayGameReadyComplete { PartyId = report.PartyId, FoundGameServer = false });
            return null;
        });
        On<MultiplayGameLogonReq>(static (player, request) => new MultiplayGameLogonAck
        {
            PartyId = request.PartyId, UserId = player.Id, Result = PartyOf(player, request.PartyId)?.LogOn(player.Id) ?? false,
        });
        On<MultiplayGameBarrier>(static (player, barrier) =>
        {
            if (PartyOf(player, barrier.PartyId) is not { } party) return new MultiplayGameBarrierComplete { UserId = player.Id, Type = barrier.Type, Result = false };
            party.Reach(player.Id, barrier.Type);
            return null;
        });
        // Answers true even when there is no such party any more, so a client can log off twice.
        On<MultiplayGameLogoffReq>(static (player, request) =>
        {
            PartyOf(player, request.PartyId)?.Leave(player.Id);
            return new MultiplayGameLogoffAck { PartyId = request.PartyId, UserId = player.Id, Result = true };
        });
        On<MultiplayGameEndReq, MultiplayGameEndResp>(static (player, report) =>
        {
            // What it says doesn't count: the referee has decided. And it may come after the others were told anyway.
            if (PartyOf(player, report.PartyId) is { } party && party.State.Leader == player.Id && party.State.Token == report.GameToken) party.TellOutcome();
        });
        When<RoomLinkLost>(static (player, lost) => PartyOf(player, lost.PartyId)?.Leave(player.Id));
        When<LoggedOut>(OnLoggedOut);
        When<LoggedIn>(static (player, _) => MatchParty.Of(player)?.Remind(player));
        // Waiting time is looked at only when this runs, so sample players may come somewhat later
        // than ten seconds.
        Every(TimeSpan.FromSeconds(MultiPlayConst.TimeOutCheckRepeatTime), () =>
        {
            Match();
            MatchParty.All(Realm).ForEach(static party => party.LookAfter());
        });
    }

    /// <summary>
    /// Compares the id too, so a late request for an earlier party doesn't touch the present one.
    /// </summary>
    private static MatchParty? PartyOf(Player player, int partyId) => MatchParty.Of(player) is { } party && party.Id == partyId ? party : null;

    /// <summary>
    /// Tells two refusals apart: one for who isn't in that party, another for a member who doesn't
    /// lead it.
    /// </summary>
    private static MatchParty LedBy(Player player, int partyId) =>
        PartyOf(player, partyId) is not { } party ? throw Refuse(NoParty) : party.State.Leader == player.Id ? party : throw Refuse(ResultCode.IllegalCondition);

    private void Register(Player player, UserPartyMatchReq request)
    {
        var (contest, stage, party) = (Contest.DeathMatch, DungeonTable.table_.FindData(request.BattleIndex), player.Preset(request.PartyIndex));
        Require(request.BattleType == contest.BattleType, ResultCode.ContentsNotOpen);
        // An unknown stage is null, which makes the first comparison false and refuses before the
        // grade is read.
        Require(stage?.eDungeonType == contest.Type && stage.DungeonGrade == request.Difficulty && request.BattleTypeMatching is >= 1 and <= LargestTeam);
        Require(CanFight(player, party));
        // The ticket is only checked here, not taken. Admit and the other checks come before
        // anything is changed, so a refused request leaves no wish behind.
        contest.Admit(player);
        Matching.Withdraw(player);
        Store.Put(player.Id, new DeathMatchWish { Stage = stage.Index, Party = party.Index, TeamSize = request.BattleTypeMatching, Since = Now });
    }

    private void Cancel(Player player, UserPartyMatchCancelReq request)
    {
        // Without a wish, the refusal depends on the party: who has one was matched already, who
        // has none never waited or no longer does.
        Require(Store.Has<DeathMatchWish>(player.Id), MatchParty.Of(player) is null ? ResultCode.MultiPlayNotMatching : ResultCode.AlreadyMultiPlayMatched);
        Store.Remove<DeathMatchWish>(player.Id);
    }

    /// <summary>In the fight he needs only his link to the room.</summary>
    private void OnLoggedOut(Player player, LoggedOut deed)
    {
        Store.Remove<DeathMatchWish>(player.Id);
        // Somebody still linked to the room stays in the party; losing that link makes him leave
        // through RoomLinkLost.
        if (MatchParty.Of(player) is { } party && !party.SeatOf(player.Id).IsConnected) party.Leave(player.Id);
    }

    /// <summary>
    /// The pattern refuses an empty party, for which TrueForAll alone would say yes.
    /// </summary>
    private static bool CanFight(Player player, HeroParty party) => player.Members(party) is [_, ..] heroes && heroes.TrueForAll(Presets.CanFight);

    /// <summary>Who has waited longest is served first.</summary>
    private void Match()
    {
        var waiting = Store.Keys<DeathMatchWish>().Select(id => (Player: Players[id], Wish: Store.Get<DeathMatchWish>(id))).OrderBy(static one => one.Wish.Since);
        // Only players with the same stage and team size meet. ToList finishes reading the wishes
        // before the loop removes some of them.
        foreach (var alike in waiting.GroupBy(static one => (one.Wish.Stage, Size: 2 * one.Wish.TeamSize)).ToList())
        {
            // With teams of two, five players give a chunk of four, which starts at once, and a
            // chunk of one, which waits. Order is kept within a group, so found[0] has waited
            // longest and his time decides for the chunk.
            foreach (var found in alike.Chunk(alike.Key.Size).Where(found => found.Length == alike.Key.Size || Now - found[0].Wish.Since >= longestWait))
            {
                var samples = Contest.DeathMatch.StandIns(found[0].Player).Select(static sample => (sample, sample.PartyFor(Contest.DeathMatch.PartyType)));
                // Real players come first and samples fill the rest: three found for four places
                // take one sample, a full chunk takes none.
                var members = found.Select(static one => (one.Player, one.Player.Preset(one.Wish.Party))).Concat(samples).Take(alike.Key.Size).ToList();
                // Too few samples: the wishes stay, and the next run tries again.
                if (members.Count < alike.Key.Size) continue;
                // Once a party is certain the wishes must go, or the next run would match the same
                // players again.
                foreach (var (player, _) in found) Store.Remove<DeathMatchWish>(player.Id);
                MatchParty.Form(DungeonTable.GetData(alike.Key.Stage), members);
            }
        }
    }
}
