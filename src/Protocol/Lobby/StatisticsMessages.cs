/*
 * Answers two queries about the player's state, one for badges and one for resource amounts;
 * neither request adds a field of its own. GetAlramStatisticsResp holds only booleans, so it says
 * that something waits but not what or how much. GetResourceStatisticsResp has a fixed field for
 * each currency or ticket, unlike RefreshResourceNoti, whose list of SyncItem names its resources
 * by item code.
 */
using Halvex;

namespace Qel.Shared;

[Message(334)] public partial class GetAlramStatisticsReq : Request;

/// <summary>What happened that the client may not have seen: each true flag is a badge.</summary>
[Message(335)]
public partial class GetAlramStatisticsResp : Response
{
    public partial bool PubMission { get; set; }
    public partial bool Achivement { get; set; }
    public partial bool MonsterCatalog { get; set; }
    public partial bool RelationShip { get; set; }
    public partial bool GuildApplicant { get; set; }
    /// <summary>
    /// Selling and expiring are reported apart, so both flags can be true at once when one entry
    /// was sold and another ran out.
    /// </summary>
    public partial bool AuctionSelled { get; set; }
    public partial bool AuctionExpired { get; set; }
    public partial bool Astrology { get; set; } // a free hero summon
    public partial bool Alchemy { get; set; } // a free equipment summon
    public partial bool AccesoriesAlchemy { get; set; }
    public partial bool Mailed { get; set; }
    public partial bool DailyMission { get; set; }
    public partial bool Attendance { get; set; }
    public partial bool OccupyPvP { get; set; }
    public partial bool OccupyPvPRankChange { get; set; }
    public partial bool CompetitionPvP { get; set; }
    public partial bool DeathMatch { get; set; }
    public partial bool FriendRequested { get; set; }
}

[Message(336)] public partial class GetResourceStatisticsReq : Request;

[Message(337)]
public partial class GetResourceStatisticsResp : Response
{
    public partial int ResGold { get; set; }
    public partial int ResDia { get; set; }
    public partial int ResGreenDia { get; set; }
    public partial int ResGuildCoin { get; set; }
    public partial int ResFriendshipPoint { get; set; }
    public partial int ResHeroCoin { get; set; }
    public partial int ResKnightMedal { get; set; }
    public partial int ResDeathMatchCoin { get; set; }
    public partial int ResEnergy { get; set; }
    /// <summary>
    /// Energy, death match tickets and competition tickets come with a regeneration time; the other
    /// resources here have an amount only.
    /// </summary>
    public partial DateTime ResEnergyRegenTime { get; set; }
    public partial int ResAdvantureTicket { get; set; }
    public partial int ResBossRaidTicket { get; set; }
    public partial int ResMazeTicket { get; set; }
    public partial int ResDeathMatchTicket { get; set; }
    public partial DateTime ResDeathMatchTicketRegenTime { get; set; }
    public partial int ResCompetitionPvPTicket { get; set; }
    public partial DateTime ResCompetitionPvPTicketRegenTime { get; set; }
    public partial int ResOccupyPvPTicket { get; set; }
    /// <summary>
    /// The guild tickets are reported here although Rewards has no field of their own for them.
    /// </summary>
    public partial int ResGuildBossRaidTicket { get; set; }
    public partial int ResGuildCombatTicket { get; set; }
}
