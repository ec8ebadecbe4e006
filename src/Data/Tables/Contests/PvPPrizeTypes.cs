/*
 * Names the numbers in ranking tables; Max follows the last value and Count equals it, so 4 is
 * Score and Count.
 */
namespace Qel.Shared;

public enum SeasonRewardType
{
    None = 0, Grade = 1, Rank = 2, Ratio = 3, Score = 4, Max = 5, Count = 4
}

public enum PvPContentsType
{
    None = 0, CompetitionPVP = 1, OccupyPVP = 2, DeathMatch = 3, GuildRaid = 4, GrandArena = 5, WorldRaid = 6, GuildWar = 7, Max = 8,
    Count = 7
}

public enum PvPRewardTimeType
{
    None = 0, Daily = 1, Weekly = 2, Monthly = 3, Season = 4, Max = 5, Count = 4
}
