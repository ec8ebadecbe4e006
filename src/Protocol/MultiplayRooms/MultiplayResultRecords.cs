/*
 * Describes how a battle ended. MultiplayResult is the root and speaks for the whole room; its
 * lists hold rewards and outcomes by player and figures by hero, joined through UserId.
 * MultiplayResultLogInfo extends it with guild war data.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The outcome of a room's battle.</summary>
[Record] public partial class MultiplayResult : Cell
{
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial int BattleIndex { get; set; }
    public partial sbyte Difficulty { get; set; }
    public partial sbyte BattleTypeMatching { get; set; } // a PartyMatchingType
    public partial int SeasonNum { get; set; }
    public partial byte WinsTeam { get; set; } // 1 or 2
    public partial bool GiveUp { get; set; }
    public partial bool TimeOut { get; set; }
    public partial byte Stars { get; set; }
    public partial long MVPUserId { get; set; }
    public partial long ElapsedTime { get; set; }
    /// <summary>
    /// MultiplayResultResp has a list of the same name and type beside its MultiplayResult, so make
    /// sure which of the two is filled and read.
    /// </summary>
    public partial List<MultiplayGameRewardInfo>? GameRewardList { get; set; }
    public partial List<MultiplayUserResult>? UserGameResults { get; set; }
    public partial List<MultiplayStatisticData>? HeroBattleRecords { get; set; }
}

/// <summary>What the battle meant for one player.</summary>
[Record] public partial class MultiplayUserResult : Cell
{
    public partial long UserId { get; set; }
    public partial bool IsWinner { get; set; }
    public partial int Score { get; set; }
    /// <summary>
    /// Signed, so it can hold a loss, such as -15.
    /// </summary>
    public partial int ScoreDelta { get; set; }
    public partial bool IsSeasonRecord { get; set; }
    public partial int Ranking { get; set; }
    /// <summary>
    /// A better rank is a smaller number, so check the sign at the sender before showing this as a
    /// gain.
    /// </summary>
    public partial int RankingDelta { get; set; }
    public partial int WinningStreak { get; set; }
    /// <summary>
    /// The averages below are named by team and not as own and opposing, so this flag is needed to
    /// tell which is the player's.
    /// </summary>
    public partial bool IamATeam { get; set; }
    public partial int AvgTeamScoreA { get; set; } // in the guild war: insignia won
    public partial int AvgTeamScoreB { get; set; }
    public partial bool IsQualifying { get; set; }
    public partial long OppUserId { get; set; }
    public partial string OppUserName { get; set; }
    public partial byte OppLv { get; set; }
    /// <summary>
    /// These totals are longs while the figures of a hero are ints. Add up in long: two heroes with
    /// 1.5 billion each already overflow an int.
    /// </summary>
    public partial long AccAttack { get; set; }
    public partial long AccDamage { get; set; }
    public partial long AccHeal { get; set; }
    public partial bool IsEndedGame { get; set; }
    public partial int BattlePoint { get; set; }
}

/// <summary>What one hero did in the battle.</summary>
[Record] public partial class MultiplayStatisticData : Cell
{
    /// <summary>
    /// A player can have several heroes here, so UserId alone does not identify an entry; use it
    /// together with HeroId.
    /// </summary>
    public partial long UserId { get; set; }
    public partial long HeroId { get; set; }
    public partial int Attack { get; set; } // damage done
    public partial int Damage { get; set; } // damage taken
    public partial int Healing { get; set; }
}

/// <summary>The outcome of a guild war battle.</summary>
[Record] public partial class MultiplayResultLogInfo : MultiplayResult
{
    public partial GuildWarLogInfo? GuildWarLogInfo { get; set; }
}
