/*
 * Asks which hero, weekly and raid dungeons are scheduled. The three requests add nothing to the
 * UserId of Request, and each answer describes its own kind of schedule.
 */
using Halvex;

namespace Qel.Shared;

[Message(600)] public partial class HeroDungeonReq : Request;

[Message(601)]
public partial class HeroDungeonResp : Response
{
    public partial List<int>? List { get; set; }
    public partial int Index { get; set; }
    /// <summary>
    /// The hero answer gives both an end and a next start, while the weekly answer has only
    /// NextTime and the raid answer no time.
    /// </summary>
    public partial DateTime EndTime { get; set; }
    public partial int NextIndex { get; set; }
    public partial DateTime NextTime { get; set; }
}

[Message(602)] public partial class WeeklyDungeonReq : Request;

[Message(603)]
public partial class WeeklyDungeonResp : Response
{
    public partial List<List<int>>? List { get; set; }
    public partial List<int>? Chapters { get; set; } // the weekly dungeons that are open now
    public partial List<int>? NextChapters { get; set; }
    public partial DateTime NextTime { get; set; }
}

[Message(604)] public partial class RaidDungeonReq : Request;

[Message(605)]
public partial class RaidDungeonResp : Response
{
    public partial List<List<int>>? List { get; set; }
    public partial List<int>? Chapters { get; set; }
}
