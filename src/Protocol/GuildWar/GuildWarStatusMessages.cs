using Halvex;

namespace Qel.Shared;

[Message(1400)] public partial class GuildWarCurrentStatusReq : Request;

[Message(1401)] public partial class GuildWarCurrentStatusResp : Response
{
    public partial short Status { get; set; } // a GuildWarStatusType
    public partial int CurrentSeason { get; set; }
    public partial short CurrentRound { get; set; }
    public partial GuildWarLeaderPairingAuthorityInfo? LeaderPairingAuthorityInfo { get; set; } // left out: the guild's master commands
    public partial bool MatchingJoin { get; set; }
    public partial bool MatchingRegist { get; set; } // registered anew each round
    public partial GuildWarRankingInfo? MatchingGuildInfo { get; set; } // left out: no opponent in this round
    public partial List<DateTime>? TimeList { get; set; } // start, ends of the three phases, start of the next season
}

[Message(1448)] public partial class GuildWarCurrentInfoReq : Request;

[Message(1449)] public partial class GuildWarCurrentInfoResp : Response
{
    public partial GuildWarRankingInfo? MyGuildInfo { get; set; }
    public partial GuildWarRankingInfo? MatchingGuildInfo { get; set; }
}

[Message(1919)] public partial class GuildWarBattleStartEvent : ServiceNotification;
[Message(1920)] public partial class GuildWarBattleEndEvent : ServiceNotification;
