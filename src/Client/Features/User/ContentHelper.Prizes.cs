using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Grades and prizes of ranked contents.</summary>
public static partial class ContentHelper
{
    public static PvPContentsType GetPvpType(DungeonType dungeonType) => dungeonType switch
    {
        DungeonType.PVP => PvPContentsType.OccupyPVP,
        DungeonType.DeathMatch => PvPContentsType.DeathMatch,
        DungeonType.Competition => PvPContentsType.CompetitionPVP,
        DungeonType.GrandArena => PvPContentsType.GrandArena,
        DungeonType.WorldRaid => PvPContentsType.WorldRaid,
        DungeonType.GuildWar => PvPContentsType.GuildWar,
        _ => PvPContentsType.None,
    };

    /// <summary>The player's place.</summary>
    public static int GetUsersRank(PvPContentsType type) => type switch
    {
        PvPContentsType.CompetitionPVP => Logics.CompetitionPvP.instance.CompetitionRank,
        PvPContentsType.OccupyPVP => Logics.OccupyPvP.instance.PvPRank,
        PvPContentsType.DeathMatch => Logics.DeathMatch.instance.DeathMatchRank,
        PvPContentsType.GrandArena => Logics.Arena.instance.Ranking,
        PvPContentsType.GuildWar => Logics.GuildWar.MyContributeRank,
        _ => 0,
    };

    /// <summary>What the player would get now.</summary>
    public static PvPPrizeTable? GetPvpPrizeTable(PvPContentsType type) => type switch
    {
        PvPContentsType.CompetitionPVP => GetPVPPrizeTable(type, Logics.CompetitionPvP.instance.CompetitionScore, GetUsersRank(type)),
        PvPContentsType.OccupyPVP => GetPVPPrizeTable(type, 0, GetUsersRank(type)),
        PvPContentsType.DeathMatch => GetPVPPrizeTable(type, Logics.DeathMatch.instance.DeathMatchScore, GetUsersRank(type)),
        PvPContentsType.GrandArena => GetPVPPrizeTable(type, Logics.Arena.instance.Score, GetUsersRank(type)),
        PvPContentsType.GuildWar => GetPVPPrizeTable(type, Logics.GuildWar.MyContributePoint, GetUsersRank(type)),
        PvPContentsType.WorldRaid => GetPvpPrizeWorldRaid(
            Logics.WorldRaid.instance.myInfo_ is { ranking_: >= 1, seasonScore_: >= 1 } own ? own.ranking_ : 0,
            Logics.WorldRaid.instance.SeasonTotalPlayerCount
        ),
        _ => null,
    };

    public static PvPPrizeTable? GetPVPPrizeTable(PvPContentsType ePVPType, long score, int rank) => PrizeRules.Of(ePVPType, score, rank);

    public static PvPPrizeTable? GetPVPPrizeTable_OnlyGrade(PvPContentsType ePVPType, long score) => PrizeRules.GradeOf(ePVPType, score);

    public static PvPPrizeTable? GetPvPPrizeTable_ByGrade(PvPContentsType contype, int grade, int gradeStage, PvPRewardTimeType timeType) =>
        PrizeRules.ByGrade(contype, grade, gradeStage, timeType);

    public static PvPPrizeTable? GetPvPPrizeTable_ByRank(PvPContentsType contype, int rank, PvPRewardTimeType timeType) =>
        PrizeRules.ByRank(contype, rank, timeType);

    public static PvPPrizeTable? GetPvPPrizeTable_ByScore(PvPContentsType contype, int score, int rank, PvPRewardTimeType timeType) =>
        PrizeRules.ByScore(contype, score, rank, timeType);

    /// <summary>The prize of a place among so many players.</summary>
    public static PvPPrizeTable? GetPvpPrizeWorldRaid(int rank, int total)
    {
        if (total < rank)
        {
            QelDebug.LogError($"GetPvpPrizeWorldRaid - Rank is lager than total applicant number. (Rank: {rank}, Total: {total})");
            rank = total;
        }
        return PrizeRules.OfShare(rank, total);
    }

    public static List<PvPPrizeTable> GetPvpPrizeTablesOfWorldRaid() =>
        [
            .. PrizeRules
                .RowsOf(PvPContentsType.WorldRaid)
                .Where(static row => row.eRewardType is SeasonRewardType.Ratio or SeasonRewardType.Rank)
                .OrderByDescending(static row => row.Index),
        ];

    /// <summary>After a battle: what the last season has left is fetched and shown.</summary>
    public static void ReceivePvPReward()
    {
        switch (Logics.Dungeon.instance.BattleDungeonType)
        {
            case DungeonType.Competition
                when Logics.CompetitionPvP.instance is { PrevSeasonReward: true, PrevSeasonScore: var score, PrevSeasonRank: var rank }:
                Logics.CompetitionPvP.RequestPVPSeasonReward(answer =>
                {
                    if (answer is not { Result: true, Rewards: not null }) return;
                    Logics.CompetitionPvP.ReceivePVPSeasonReward(answer);
                    Open<uPVPRewardPopup>(eUIType.lobby_PVPRewardPopup, popup => popup.Init_Competition(score, rank));
                });
                break;
            case DungeonType.PVP when Logics.OccupyPvP.instance is { PrevSeasonReward: true, PrevSeasonRank: var rank }:
                Logics.OccupyPvP.RequestPVPSeasonReward(answer =>
                {
                    if (answer is not { Result: true, Rewards: not null }) return;
                    Logics.OccupyPvP.ReceivePVPSeasonReward(answer);
                    Open<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
                    {
                        popup.SetTitle(Texts.SeasonReward);
                        popup.SetDesc(string.Format(Texts.Rank.zorSystemString(), rank));
                        popup.SetRewards(answer.Rewards, null, false);
                    });
                });
                break;
            case DungeonType.GrandArena when Logics.Arena.instance is { PrevSeasonReward: true } arena:
                arena.RequestGrandArenaSeasonReward(answer =>
                {
                    if (answer is not { Result: true }) return;
                    arena.ResponseGrandArenaSeasonReward(answer);
                    Open<uPVPRewardPopup>(eUIType.lobby_PVPRewardPopup, popup => popup.Init_GrandArena(answer.Score, answer.Rank));
                });
                break;
        }
    }

    private static void Open<T>(eUIType type, Action<T> opened) where T : UIBase => UIManager.OpenUI<T>(type, window =>
    {
        if (window != null) opened(window);
    });
}
