using Halvex;

namespace Qel.Shared;

[Message(1058)] public partial class CompetitionPvPQualifyingLogReq : Request;

[Message(1059)] public partial class CompetitionPvPQualifyingLogResp : Response
{
    public partial List<CompetitionPvPQualifyingLog>? QualifyingLogs { get; set; }
}

[Message(1913)] public partial class CompetitionPvPSeasonStartEvent : ServiceNotification;
[Message(1914)] public partial class CompetitionPvPSeasonEndEvent : ServiceNotification;
