using Halvex;

namespace Qel.Shared;

[Message(508)] public partial class MultiplayGameEndReq : GameRequest
{
    public partial string GameToken { get; set; }
    public partial bool Complete { get; set; }
    public partial byte Stars { get; set; }
    public partial long MVPUserId { get; set; }
    public partial byte WinsTeam { get; set; } // 1 or 2
    public partial List<PvPGameHeroLog>? HeroLogs { get; set; }
}

/// <summary>The result of a match between players. It is a push, though it is built as a response.</summary>
[Message(529)] public partial class MultiplayGameEndNoti : GameResponse
{
    public partial bool IsWinner { get; set; }
    public partial long MVPUserId { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial int DeathMatchScoreDelta { get; set; }
    public partial int DeathMatchScore { get; set; }
    public partial bool IsSeasonRecord { get; set; }
    public partial int SeasonRecordReward { get; set; }
    public partial int DeathMatchRankDelta { get; set; }
    public partial int DeathMatchRank { get; set; }
    public partial byte WinngStreak { get; set; }
}

/// <summary>The result of a raid. It is a push, though it is built as a response.</summary>
[Message(2005)] public partial class MultiplayGameEnd : Response
{
    public partial bool Complete { get; set; }
    public partial long MVPUserId { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial List<MultiplayGameRewardInfo>? GameRewardList { get; set; }
    public partial List<GuildRaidContribStatus>? GuildRaidConribHeroes { get; set; }
}
