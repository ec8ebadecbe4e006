using Server.Features;

namespace Server.Tests.Features;

public class GuildTests : ServerWorld
{
    private const int Full = 1, ForVeterans = 2, Open = 3, Closed = 6, ByApplication = 8, Hardest = 63001, Easiest = 62101, RaidsOpen = 10410;

    public GuildTests() => AddSampleGuilds();

    private Guild Mine => Me.Guild!;

    [Theory]
    [InlineData(Full, ResultCode.CntMax)]
    [InlineData(ForVeterans, ResultCode.GuildInsufficientLevel)]
    [InlineData(Closed, ResultCode.GuildNoWaitUser)]
    [InlineData(99, ResultCode.NotFoundKey)]
    public void A_guild_turns_away_whom_it_cannot_take(int guild, int code) => Assert.Equal(code, Refused(new GuildJoinReq { GuildId = guild }));

    [Fact]
    public void A_sample_master_accepts_and_who_leaves_must_wait()
    {
        Assert.Null(Ask<GuildJoinResp>(new GuildJoinReq { GuildId = ByApplication }).Guild);
        Assert.Equal(ResultCode.GuildWaitInsert, Refused(new GuildJoinReq { GuildId = ByApplication }));
        Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(ByApplication, Mine.Id);
        Assert.Contains(Mailboxes.Waiting(Me), static mail => mail is { Type: (int)MailType.GuildJoin, Message: "TeaParty" });

        Ask<GuildOutResp>(new GuildOutReq());
        Assert.Equal(Realm.Now.AddDays(1), ((GuildJoinResp)Send(new GuildJoinReq { GuildId = Open })!).LeaveWaitTime);
    }

    [Theory]
    [InlineData(GuildType.Manager, GuildType.Member, GuildType.Manager, ResultCode.IllegalCondition)]
    [InlineData(GuildType.Manager, GuildType.Manager, GuildType.Member, ResultCode.IllegalCondition)]
    [InlineData(GuildType.Master, GuildType.Member, GuildType.Master, ResultCode.IllegalCondition)]
    [InlineData(GuildType.Master, GuildType.Member, GuildType.ViceMaster, ResultCode.GuildViceMasterNum)]
    public void Only_lower_classes_are_moved_and_only_to_free_places_below(sbyte mine, sbyte his, sbyte wanted, int code)
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        var members = Mine.State.Members;
        (members[^1].Class, members[^2].Class, members[^3].Class) = (mine, his, GuildType.ViceMaster);
        Assert.Equal(code, Refused(new GuildManagerReq { ActionCode = (byte)GuildType.ActionUserUpdate, User = new() { UserId = members[^2].Id, Class = (byte)wanted } }));
    }

    [Theory]
    [InlineData("applicants", GuildType.Manager), InlineData("invite", GuildType.Manager), InlineData("notice", GuildType.Manager)]
    [InlineData("expel", GuildType.Manager), InlineData("options", GuildType.Master), InlineData("emblem", GuildType.Master)]
    [InlineData("skill", GuildType.Master), InlineData("mastery", GuildType.Master), InlineData("command", GuildType.Master)]
    public void A_right_ends_with_its_lowest_class(string right, sbyte lowest)
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        var (guest, skill, vice, member) = (LogIn("guest"), Mine.Skills[0], Mine.Members[1].Id, Mine.Members[^2].Id);
        Mine.Apply(guest);
        Request Wish() => right switch
        {
            "applicants" => new GuildWaitUserCheckReq { WaitUserId = guest.Id, IsOk = true },
            "invite" => new GuildInvitationReq { TargetUserId = guest.Id },
            "notice" => new GuildManagerReq { ActionCode = (byte)GuildType.ActionGuildNoti, Guild = new() { Notice = "Hello" } },
            "expel" => new GuildManagerReq { ActionCode = (byte)GuildType.ActionUserOut, User = new() { UserId = member } },
            "options" => new GuildManagerReq { ActionCode = (byte)GuildType.ActionGuildLvPuvlic, Guild = new() { JoinLv = 5 } },
            "emblem" => new GuildManagerReq { ActionCode = (byte)GuildType.ActionGuildImage, Guild = new() { Image = 1 } },
            "skill" => new GuildSkillLevelUpReq { SkillId = skill.Id, SkillLevel = skill.Level + 1 },
            "mastery" => new GuildPassMasterClassReq { TargetUserId = member },
            _ => new GuildWarLeaderPairingAuthorityChangeReq { TargetUserId = vice },
        };

        Mine.Seat(Me.Id)!.Class = (sbyte)(lowest + 1);
        Assert.False(((Response)Send(Wish())!).Result);
        (Mine.Seat(Me.Id)!.Class, Mine.State.Members[0].Class) = (lowest, lowest == GuildType.Master ? GuildType.Member : GuildType.Master);
        Assert.True(((Response)Send(Wish())!).Result);
    }

    [Fact]
    public void The_next_in_class_follows_a_master_and_the_last_member_dissolves_the_guild()
    {
        var (guild, member, manager) = (Guild.Found(Me, "Lanterns", 0), LogIn("member"), LogIn("manager"));
        guild.Admit(member);
        guild.Admit(manager);
        guild.Appoint(manager, GuildType.Manager);
        Ask<GuildOutResp>(new GuildOutReq());
        Assert.Equal(manager, guild.Master);

        Ask<GuildManagerResp>(new GuildManagerReq { ActionCode = (byte)GuildType.ActionUserOut, User = new() { UserId = member.Id } }, manager);
        Ask<GuildOutResp>(new GuildOutReq(), manager);
        Assert.Null(Guild.Find(Realm, guild.Id));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_expelled_hears_of_it_at_once_or_by_mail(bool isThere)
    {
        var (guild, member) = (Guild.Found(Me, "Lanterns", 0), LogIn("member"));
        guild.Admit(member);
        if (!isThere) Realm.Store.Remove<Presence>(member.Id);
        Ask<GuildManagerResp>(new GuildManagerReq { ActionCode = (byte)GuildType.ActionUserOut, User = new() { UserId = member.Id } });
        Assert.Equal(isThere ? 1 : 0, Pushed<GuildOutNoti>(member).Count);
        Assert.Equal(!isThere, Mailboxes.Waiting(member).Exists(static mail => mail is { Type: (int)MailType.GuildOut, Message: "Lanterns" }));
    }

    [Fact]
    public void Donations_are_whole_steps_of_one_day_and_a_milestone_pays_once_who_was_there()
    {
        var (guild, late) = (Guild.Found(Me, "Lanterns", 0), LogIn("late"));
        Me.User.GameMoney = 1_000_000;
        Assert.Equal(ResultCode.InvalidParameter, Refused(new GuildDonateGoldReq { Amount = 15_000 }));
        Assert.Equal(ResultCode.IllegalCondition, Refused(new GuildDonateResetReq())); // nothing to renew
        Ask<GuildDonateGoldResp>(new GuildDonateGoldReq { Amount = 30_000 });
        Assert.Equal(ResultCode.GuildDonateGoldMax, Refused(new GuildDonateGoldReq { Amount = 10_000 }));
        Pass(TimeSpan.FromDays(1));
        Ask<GuildDonateGoldResp>(new GuildDonateGoldReq { Amount = 30_000 });
        guild.Admit(late);

        var claim = new GuildMissionRewardReq { Milestone = 1 };
        Ask<GuildMissionRewardResp>(claim);
        Assert.Equal((ResultCode.IllegalCondition, ResultCode.IllegalCondition), (Refused(claim), Refused(claim, late)));
        Pass(TimeSpan.FromDays(2));
        var next = Ask<GuildIGetInfoResp>(new GuildIGetInfoReq());
        Assert.Equal((2, 0, false), (next.Guild!.MissionId, next.Guild.MissionCount, next.UserDetail!.MilestoneReward1));
    }

    [Fact]
    public void A_raid_goes_through_its_phases_over_a_restart_and_pays_once()
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        Me.RecordWin(DungeonTable.GetData(RaidsOpen), 3);
        Assert.Equal(ResultCode.GuildRaidNotAuthority, Refused(new GuildRaidReadyReq { DungeonId = Easiest }));
        Mine.Appoint(Me, GuildType.ViceMaster);
        Mine.State.Items = 60;
        Assert.Equal(ResultCode.InsufficientGuildItemWealth, Refused(new GuildRaidReadyReq { DungeonId = Hardest }));
        Ask<GuildRaidReadyResp>(new GuildRaidReadyReq { DungeonId = Easiest });
        Assert.Equal(ResultCode.GuildRaidAlready, Refused(new GuildRaidReadyReq { DungeonId = Easiest }));
        Assert.Equal(ResultCode.NotFoundGuildRaidReward, Refused(new GuildRaidRewardReq()));

        Restart(() => Clock.Advance(TimeSpan.FromDays(2)));
        var status = Ask<GuildRaidStatusResp>(new GuildRaidStatusReq());
        Assert.Equal((GuildRaidStatusType.End, true), (status.Status, status.IsRewardable));
        Assert.Equal(status.BossHp, Ask<GuildRaidContributorListResp>(new GuildRaidContributorListReq()).ContribUsers!.Sum(static member => member.ScoreTotal));
        Assert.True(Ask<GuildRaidRewardResp>(new GuildRaidRewardReq()) is { ContribRewardCount: 0, WinLoseRewardCount: > 0 });
        Assert.Equal(ResultCode.NotFoundGuildRaidReward, Refused(new GuildRaidRewardReq()));
        Assert.Equal(GuildRaidStatusType.None, Ask<GuildRaidStatusResp>(new GuildRaidStatusReq()).Status);
    }

    [Fact]
    public void Who_raids_in_a_sample_party_stands_in_for_nobody_meanwhile()
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        Realm.Change(() => new GuildRaid(Mine).Open(DungeonTable.GetData(Easiest)));
        Pass(TimeSpan.FromMinutes(2));
        var party = Assert.Single(Mine.Own<GuildRaidState>().Battles).Members;
        var others = RoomKind.Of(PartyBattleType.GuildRaid).StandIns(Me, Me.Parties[0]).Select(static member => member.Id).ToList();
        Assert.NotEmpty(others);
        Assert.Empty(others.Intersect(party));

        // Who is expelled while he waits for a room finds nobody.
        Realm.Change(() => Mine.Release(Me, Mine.Members[0]));
        Assert.Empty(RoomKind.Of(PartyBattleType.GuildRaid).StandIns(Me, Me.Parties[0]));
    }

    [Fact]
    public void Who_leaves_while_a_raids_rewards_are_counted_gets_his_by_mail()
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        Realm.Change(() => new GuildRaid(Mine).Open(DungeonTable.GetData(Easiest)));
        Clock.Advance(TimeSpan.FromDays(1));
        Ask<GuildOutResp>(new GuildOutReq());
        Assert.Equal((int)MailType.RaidReward, Assert.Single(Pushed<NewMailReceived>()).MailType);
    }

    [Fact]
    public void A_sample_master_opens_a_raid_for_a_member_who_has_checked_in()
    {
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = Open });
        Ask<GuildAttendanceCheckResp>(new GuildAttendanceCheckReq());
        Assert.Equal(ResultCode.IllegalCondition, Refused(new GuildAttendanceCheckReq()));
        Pass(TimeSpan.FromMinutes(3));
        Assert.Contains(Pushed<ChattingNoti>(), static line => line.ChatMessage!.MessageType == MessageType.GuildRaidReady);
    }
}
