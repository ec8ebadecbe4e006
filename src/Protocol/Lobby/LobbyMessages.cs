/*
 * Pairs the greeting and the contents query with their responses, adds a push for the daily reset,
 * and lets ContentsStatusResp carry the season times of three battle modes beside the open flags.
 */
using Halvex;

namespace Qel.Shared;

[Message(380)]
public partial class GreetingsReq : Request
{
    public partial string Greetings { get; set; }
}

[Message(381)] public partial class GreetingsResp : Response;
[Message(1900)] public partial class DailyResetEvent : ServiceNotification;
[Message(364)] public partial class ContentsStatusReq : Request;

[Message(365)]
public partial class ContentsStatusResp : Response
{
    public partial ContentsStatus? Status { get; set; }
    public partial DateTime OccupyPvPSeasonStart { get; set; }
    public partial DateTime OccupyPvPSeasonEnd { get; set; }
    public partial DateTime CompetitonPvPSeasonStart { get; set; }
    public partial DateTime CompetitonPvPSeasonEnd { get; set; }
    /// <summary>
    /// With a season end at 12:00 and 3600 here, settlement runs until 13:00, so the end time alone
    /// does not mean that the results are final.
    /// </summary>
    public partial int OccupyPvPSeasonCalcTime { get; set; } // seconds of settlement after the season's end
    public partial int CompetitonPvPSeasonCalcTime { get; set; }
    public partial DateTime GrandArenaSeasonStart { get; set; }
    public partial DateTime GrandArenaSeasonEnd { get; set; }
    public partial int GrandArenaSeasonCalcTime { get; set; }
}
