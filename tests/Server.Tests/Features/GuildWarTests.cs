/*
 * Plays guild wars against a test server by sending requests as players and moving its clock.
 * Found makes a guild of sample players around Me, Enter saves a defence and joins the round, and
 * GoToBattle chains both with registration and 25 minutes of waiting. Each test starts at the
 * beginning of a round, so every Minutes call must be read as an offset from there: joining works
 * in the first 15 minutes, battle runs from 25 to 55, and a new round is open at 60. The guild
 * field is shared by the helpers and is filled by Found.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

/// <summary>The clock begins with a round: 15 minutes of gathering, 10 of placement, 30 of battle.</summary>
public class GuildWarTests : ServerWorld
{
    private const int Members = 7;

    /// <summary>
    /// Null until Found has run, so a test must call Found or GoToBattle before it reads this
    /// field.
    /// </summary>
    private Guild guild = null!;

    /// <summary>
    /// Sends a new request at every read, so two reads around a step show the state before and
    /// after it.
    /// </summary>
    private GuildWarCurrentStatusResp Status => Ask<GuildWarCurrentStatusResp>(new GuildWarCurrentStatusReq());
    private List<GuildRewardInfo> Rewards => Ask<GuildWarRewardInfoResp>(new GuildWarRewardInfoReq()).RewardInfoList!;
    /// <summary>
    /// A fresh list of the first party's slots by position, in which 0 marks an empty slot.
    /// </summary>
    private List<long> MyHeroes => [.. Me.Parties[0].Heroes!];

    [Fact]
    public void The_commander_alone_registers_and_only_with_enough_members_and_all_leaders()
    {
        Found(members: 4);
        Enter();
        // Joining does not make Me commander, so registration fails on the missing pairing before
        // the size of the guild matters. Having joined also bars Me from leaving the guild.
        Assert.Equal(ResultCode.GuildWarLeaderPairingOff, Refused(Register()));
        Assert.Equal(ResultCode.GuildWarParticipant, Refused(new GuildOutReq()));
        // Gathering is over: four members turn out to be too few, and joining is no longer
        // possible.
        Minutes(15);
        Assert.Equal(ResultCode.IllegalConditionGuildWarEnterMinUse, Refused(Register()));
        Assert.Equal(ResultCode.GuildWarMemberPairingOff, Refused(new GuildWarMemberJoinReq()));

        // 15 + 45 = 60 minutes, the start of the next round, so Enter is accepted again. The fifth
        // member lifts the guild over the minimum, and the next refusal is therefore about
        // unplaced leaders.
        Minutes(45);
        Realm.Change(() => guild.Admit(Realm.Players.Samples.First(static sample => sample.Guild is null)));
        Enter();
        Minutes(15);
        Assert.Equal(ResultCode.IllegalConditionSelectDataCount, Refused(Register()));
        Assert.Equal(ResultCode.InvalidParameter, Refused(new GuildWarLeaderPairingReq { TargetUserId = Me.Id, CastleType = 1, CastlePosition = 2 }));
        Assert.Equal(ResultCode.GuildWarMatchingJoinNotAuthority, Refused(Register(), guild.Members[1]));
        // Automatic pairing fills the leader places that the refused registration lacked, and
        // IsAutoMatching registers the guild in the same request, so no further Register is
        // needed.
        Ask<GuildWarLeaderPairingResp>(new GuildWarLeaderPairingReq { IsAutoPairing = true, IsAutoMatching = true });
        Assert.True(Status.MatchingJoin);
    }

    [Fact]
    public void A_round_that_the_server_slept_through_is_fought_and_paid_once()
    {
        AddSampleGuilds();
        GoToBattle();
        var opponent = Status.MatchingGuildInfo!;
        var roll = Ask<GuildWarJoinMemberListResp>(new GuildWarJoinMemberListReq { TargetGuildId = opponent.GuildId }).JoinMemberList!;
        // All seven opponents must hold a castle, insignia and attacks once battle has begun; a
        // member with any of the three at 0 lowers the count.
        Assert.Equal(Members, roll.Count(static member => member is { CastleType: > 0, InsigniaCount: > 0, AttackCount: > 0 }));
        Assert.Single(Ask<GuildWarDefensePartyListSelectResp>(new GuildWarDefensePartySelectReq { TargetGuildId = guild.Id, TargetUserId = roll[0].UserId }).PartyList!);
        Assert.Equal(ResultCode.NotFoundKey, Refused(new GuildWarJoinMemberListReq { TargetGuildId = 12 }));

        // The clock jumps inside the restart instead of through Pass, so the battle in progress
        // ends while no server is running and must be settled on the next start.
        Restart(() => Clock.Advance(TimeSpan.FromDays(20)));
        // Single is the proof of paying once: settling the same round again would add a second
        // daily reward.
        var round = Assert.Single(Rewards, static reward => reward.RewardType == GuildRewardType.GuildWarDaily);
        Assert.Equal(3, Rewards.Count);
        // Read before the claim, because the prize is checked as a difference. ValueT of the
        // reward selects the row of the prize table, and a second claim no longer finds the
        // reward.
        long coins = Me.User.GuildWarCoin;
        Ask<GuildWarRewardResp>(new GuildWarRewardReq { RewardId = round.RewardId });
        Assert.Equal(coins + WarRules.RoundPrize(round.ValueT)!.WeeklyRewardNum1, Me.User.GuildWarCoin);
        Assert.Equal(ResultCode.NotFoundKey, Refused(new GuildWarRewardReq { RewardId = round.RewardId }));
    }

    [Fact]
    public void A_guilds_score_is_what_its_logs_say_and_its_fallen_castles()
    {
        AddSampleGuilds();
        GoToBattle();
        // Minute 54 of the round, one minute before battle ends, so the scores are nearly complete
        // but the opponent can still be asked for.
        Minutes(29);
        var record = Ask<GuildWarBattleRecordResp>(new GuildWarBattleRecordReq()).MyGuildRecord!;
        var logs = Ask<GuildWarBattleScoreLogListResp>(new GuildWarBattleScoreLogListReq { TargetGuildId = guild.Id }).BattleLogList!;
        var theirs = Ask<GuildWarJoinMemberListResp>(new GuildWarJoinMemberListReq { TargetGuildId = Status.MatchingGuildInfo!.GuildId }).JoinMemberList!;

        Assert.InRange(logs.Count, 25, 40);
        // Recomputes the contribution from the logs. GuildId1 is the attacking side: a won attack
        // scores by the insignia taken, a won defence by the insignia of the attacker, and a lost
        // fight of either kind counts 0.
        Assert.Equal(record.Contribution, logs.Sum(log => (log.GuildId1 == guild.Id, (int)log.WinTeam) switch
        {
            (true, WarRules.AttackerWins) => WarRules.AttackScore((InsigniaType)log.InsigniaType, log.Insignia),
            (false, WarRules.DefenderWins) => WarRules.DefenceScore(log.AttackInsigniaType),
            _ => 0,
        }));
        // What the score holds beyond the contribution comes from castles. A castle counts as
        // fallen when every opponent placed in it has 0 insignia left; one survivor keeps its
        // points out of the sum.
        Assert.Equal(record.Score - record.Contribution, theirs.GroupBy(static member => (CastleType)member.CastleType)
            .Where(static castle => castle.All(static member => member.InsigniaCount == 0)).Sum(static castle => WarRules.DestroyScore(castle.Key)));
    }

    [Fact]
    public void Without_an_opponent_the_guild_wins_and_an_unclaimed_reward_comes_by_mail()
    {
        // No sample guilds are added here, so matching finds nobody and reports the opponent as
        // guild 0.
        GoToBattle();
        Assert.Equal(0, Status.MatchingGuildInfo!.GuildId);
        Assert.Single(Pushed<GuildWarBattleStartEvent>());
        // 25 + 35 = 60 minutes, the start of the second round, which is why Enter works again. The
        // mails are counted here so that later ones show up as a difference.
        Minutes(35);
        int mails = Me.Own<Mailbox>().Mails.Count;
        Enter();
        // Minute 56 of the second round, one past the end of battle. One reward is then open,
        // since the unclaimed one of the first round has left the list.
        Minutes(56);

        Assert.Equal(1, Assert.Single(Rewards).ValueT);
        Assert.Equal(mails + 2, Me.Own<Mailbox>().Mails.Count);
        Assert.Equal(2, Ask<GuildWarCurrentInfoResp>(new GuildWarCurrentInfoReq()).MyGuildInfo!.WinCount);
    }

    [Fact]
    public void An_attack_needs_a_party_without_defenders_and_a_target_in_reach()
    {
        AddSampleGuilds();
        GoToBattle();
        var theirs = Ask<GuildWarJoinMemberListResp>(new GuildWarJoinMemberListReq { TargetGuildId = Status.MatchingGuildInfo!.GuildId }).JoinMemberList!;
        // The king serves as the target out of reach at the start of battle, and the last member
        // of the list as one within reach.
        long king = theirs.Single(static member => member.InsigniaType == (byte)InsigniaType.KingInsignia).UserId, other = theirs[^1].UserId;
        // MyHeroes still contains the hero that Enter set as defender, so the party is refused. As
        // nothing was saved, choosing an opponent fails next.
        Assert.Equal(ResultCode.InternalError4, Refused(new GuildWarAttackPartySaveReq { Heroes = MyHeroes }));
        Assert.Equal(ResultCode.InvalidParameter, Refused(new GuildWarPvpOpponentSelectReq { TargetUserId = other }));

        // Must pick the same hero as Enter does. Replacing him by 0 keeps the others in their
        // slots.
        long defender = MyHeroes.First(static id => id > 0);
        Ask<GuildWarAttackPartySaveResp>(new GuildWarAttackPartySaveReq { Heroes = MyHeroes.ConvertAll(id => id == defender ? 0 : id) });
        Assert.Equal(ResultCode.IllegalCondition, Refused(new GuildWarPvpOpponentSelectReq { TargetUserId = king }));
        Assert.Equal(ResultCode.NotFoundMatchTarget, Refused(new GuildWarPvpOpponentSelectReq { TargetUserId = Me.Id }));
        Assert.Equal(other, Ask<GuildWarPvpOpponentSelectResp>(new GuildWarPvpOpponentSelectReq { TargetUserId = other }).OpponentPlayerProfile!.UserProfile!.Id);
        // The accepted choice one step earlier already put this opponent in battle, so choosing
        // him again is refused.
        Assert.Equal(ResultCode.GuildWarInBattleUser, Refused(new GuildWarPvpOpponentSelectReq { TargetUserId = other }));
    }

    [Fact]
    public void A_commander_who_loses_his_class_does_not_get_the_command_back_with_it()
    {
        Found(members: 2);
        long vice = guild.Members[1].Id;
        Move(GuildType.ViceMaster);
        Ask<GuildWarLeaderPairingAuthorityChangeResp>(new GuildWarLeaderPairingAuthorityChangeReq { TargetUserId = vice });
        Assert.Equal(vice, Status.LeaderPairingAuthorityInfo!.AuthorityUserId);
        // Demotion must clear the command for good: after the second promotion it lies with Me,
        // the founder, and not with the former commander.
        Move(GuildType.Member);
        Move(GuildType.ViceMaster);
        Assert.Equal(Me.Id, Status.LeaderPairingAuthorityInfo!.AuthorityUserId);

        void Move(sbyte to) => Ask<GuildManagerResp>(new GuildManagerReq { ActionCode = (byte)GuildType.ActionUserUpdate, User = new() { UserId = vice, Class = (byte)to } });
    }

    [Fact]
    public void Two_guilds_of_real_players_meet_each_other_and_get_opposite_outcomes()
    {
        AddSampleGuilds();
        var rival = LogIn("rival");
        Realm.Change(() =>
        {
            var theirs = Guild.Found(rival, "Rivals", 0);
            // The list is fixed before the loop, because admitting a player changes the Guild that
            // the filter reads.
            foreach (var sample in Realm.Players.Samples.Where(static sample => sample.Guild is null).Take(Members).ToList()) theirs.Admit(sample);
        });
        // The rivals register during gathering, before GoToBattle moves the clock, so that both
        // guilds are waiting when opponents are matched.
        Ask<GuildWarMatchingRegistResp>(new GuildWarMatchingRegistReq(), rival);
        GoToBattle();
        Assert.Equal("Rivals", Status.MatchingGuildInfo!.GuildName);
        Minutes(30);
        var (own, other) = (Assert.Single(new Army(guild).State.History), Assert.Single(Army.Of(rival).State.History));
        // Each side's own score must equal what the other side recorded for its opponent, so both
        // histories describe the same battle.
        Assert.Equal((own.GuildScore, other.GuildScore), (other.OpponentGuild!.Score, own.OpponentGuild!.Score));
        // Outcome 1 pairs with 2 in either order, and 3 pairs only with 3; two equal 1s or 2s
        // would mean the sides disagree.
        Assert.Contains(((int)own.RoundWin, (int)other.RoundWin), new[] { (1, 2), (2, 1), (3, 3) });
    }

    private static GuildWarMatchingJoinReq Register() => new() { IsReady = true };

    private void Minutes(int minutes) => Pass(TimeSpan.FromMinutes(minutes));

    /// <summary>
    /// The number includes Me, so one fewer is admitted. For 4 members, five samples are requested
    /// and three admitted, which leaves someone for a test to admit later.
    /// </summary>
    private void Found(int members)
    {
        AddSamplePlayers(members + 1);
        Realm.Change(() =>
        {
            guild = Guild.Found(Me, "Testers", 0);
            foreach (var sample in Realm.Players.Samples.Where(static sample => sample.Guild is null).Take(members - 1).ToList()) guild.Admit(sample);
        });
    }

    /// <summary>The first hero of his party defends alone.</summary>
    private void Enter()
    {
        long defender = MyHeroes.First(static id => id > 0);
        Ask<GuildWarDefensePartySaveResp>(new GuildWarDefensePartySaveReq { PartyInfo = new() { Heroes = MyHeroes.ConvertAll(id => id == defender ? id : 0) } });
        Ask<GuildWarMemberJoinResp>(new GuildWarMemberJoinReq { IsReady = true });
    }

    /// <summary>
    /// Must start at the beginning of a round: 15 minutes of gathering and 10 of placement make the
    /// 25 that lead to the first minute of battle.
    /// </summary>
    private void GoToBattle()
    {
        Found(Members);
        Enter();
        Ask<GuildWarMatchingRegistResp>(new GuildWarMatchingRegistReq());
        Minutes(25);
    }
}
