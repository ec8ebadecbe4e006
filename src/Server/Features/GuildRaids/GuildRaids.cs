namespace Server.Features;

/// <summary>Opening a guild raid, following it, and its rewards.</summary>
internal sealed class GuildRaids : Feature
{
    protected override void Open()
    {
        On<GuildRaidStatusReq>(static (player, _) => Status(player));
        On<GuildRaidReadyReq>(OpenRaid);
        On<GuildRaidPartyListReq>(Parties);
        On<GuildRaidContributorListReq>(Contributors);
        On<GuildRaidRewardReq>(Pay);
        When<LeavingGuild>(static (player, _) => RaidOf(player).MailPrizes(player));
        When<GuildDissolved>((_, deed) =>
        {
            Store.Remove<GuildRaidState>(deed.GuildId);
            Store.Remove<GuildRaidParties>(deed.GuildId);
        });
        Every(TimeSpan.FromSeconds(1), () =>
        {
            foreach (var person in Players.Online.Where(static person => person.Guild is not null)) RaidOf(person).OpenFor(person);
        });
    }

    public static GuildRaid RaidOf(Player player) => new GuildRaid(player.RequireGuild()).CatchUp();

    /// <summary>The client asks for rewards only while it sees the raid's end, so it sees that until they are taken.</summary>
    private static GuildRaidStatusResp Status(Player player)
    {
        var raid = RaidOf(player);
        var (state, share) = (raid.State, raid.ShareOf(player.Id));
        bool isUnpaid = state.Unpaid.Contains(player.Id);
        return raid.IsIdle && !isUnpaid ? new() { GuildId = raid.Guild.Id, Status = GuildRaidStatusType.None } : new()
        {
            GuildId = raid.Guild.Id, Status = state.Phase, DungeonId = state.Dungeon, Difficulty = (sbyte)raid.Stage.DungeonGrade, StartTime = state.Start,
            EndTime = state.End, IsWin = state.IsWin, BossHp = state.Damage, IsRewardable = isUnpaid, ContribCount = (sbyte)share.Battles,
            // Told with the rewards, however late they are taken.
            CotribScore = state.Shares.GetValueOrDefault(player.Id)?.Damage ?? 0,
        };
    }

    private static GuildRaidReadyResp OpenRaid(Player player, GuildRaidReadyReq request)
    {
        player.RequireGuild(GuildType.ViceMaster, ResultCode.GuildRaidNotAuthority);
        var boss = request.DungeonId > 0 ? RaidRules.BossOf(request.DungeonId) : null;
        Require(boss?.eRaidType == RaidType.Guild_Raid);
        Require(player.HasCleared(boss.NeedDungeon), ResultCode.NotFoundNeedDungeonRecord);
        var raid = RaidOf(player);
        raid.Open(DungeonTable.GetData(request.DungeonId));
        return new() { GuildId = raid.Guild.Id, DungeonId = request.DungeonId, StartTime = raid.State.Start };
    }

    private static GuildRaidPartyListResp Parties(Player player, GuildRaidPartyListReq request)
    {
        var (raid, status) = (RaidOf(player), Status(player));
        return new()
        {
            GuildId = status.GuildId, DungeonId = status.DungeonId, Difficulty = status.Difficulty, IsWin = status.IsWin, BossHp = status.BossHp,
            ContribCount = status.ContribCount, CotribScore = status.CotribScore, ContribParties = raid.Guild.Own<GuildRaidParties>().Parties,
            GameEndParties = [.. raid.State.Battles.Select(static (battle, i) => new GuildRaidPartyScore { PartyId = i + 1, IsGameEnd = battle.IsOver, Score = battle.Score })],
        };
    }

    private GuildRaidContributorListResp Contributors(Player player, GuildRaidContributorListReq request) => new()
    {
        GuildId = player.RequireGuild().Id,
        ContribUsers = RaidOf(player).Ranking().ConvertAll(line => new GuildRaidContributor
        {
            Rank = line.Rank, UserId = line.Member, Name = Players[line.Member].Profile.Nickname, Level = (byte)Players[line.Member].Profile.Level,
            ScoreTotal = line.Share.Damage, BattleCount = line.Share.Battles,
        }),
    };

    private GuildRaidRewardResp Pay(Player player, GuildRaidRewardReq request)
    {
        var raid = RaidOf(player);
        Require(Now >= raid.State.End + GuildRaidRules.Settlement && raid.State.Unpaid.Remove(player.Id), ResultCode.NotFoundGuildRaidReward);
        var prizes = raid.PrizesOf(player);
        player.Grant(prizes.Where(static prize => prize.Count > 0), Reason.GuildRaidReward);
        return new()
        {
            GuildId = raid.Guild.Id, ContribRewardId = prizes[0].Index, ContribRewardCount = prizes[0].Count,
            WinLoseRewardId = prizes[1].Index, WinLoseRewardCount = prizes[1].Count,
        };
    }
}
