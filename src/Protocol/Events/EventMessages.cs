/*
 * Carries the list of running events, a player's progress in them, the collecting of rewards and
 * the paid reset, plus two notifications for daily goals. Later requests name an event by its
 * EventType and not by its EventId. A request has the lower id of its pair but not always an even
 * one: 360 is answered by 361, yet 367 by 368, so parity does not tell the direction.
 */
using Halvex;

namespace Qel.Shared;

[Message(358)] public partial class EventListReq : Request;

[Message(359)] public partial class EventListResp : Response
{
    public partial List<EventInfo>? EventList { get; set; }
    /// <summary>
    /// Match an entry to its event by EventIndex as well as EventType, since progress made in
    /// another event does not count for the current one.
    /// </summary>
    public partial List<EventProgress>? EventProgressList { get; set; }
    public partial DateTime LoginTime { get; set; }
}

[Message(360)] public partial class EventRewardReq : Request
{
    public partial short EventType { get; set; } // an EventData
    public partial byte Step { get; set; } // counted from 1 where there are steps
}

[Message(361)] public partial class EventRewardResp : Response
{
    public partial Rewards? Rewards { get; set; }
    public partial DateTime RewardedTime { get; set; }
    /// <summary>
    /// The progress after collecting, so the client can replace its copy without sending
    /// EventProgressReq.
    /// </summary>
    public partial EventProgress? CurrentEventProgress { get; set; }
}

[Message(367)] public partial class EventResetReq : Request
{
    public partial short EventType { get; set; } // an EventData
}

[Message(368)] public partial class EventResetResp : Response
{
    public partial EventProgress? EventProgress { get; set; }
    public partial int Cost { get; set; }
}

[Message(369)] public partial class EventProgressReq : Request
{
    public partial short EventType { get; set; } // an EventData
}

[Message(370)] public partial class EventProgressResp : Response
{
    public partial EventProgress? EventProgress { get; set; }
}

[Message(407)] public partial class DailyMissionCompleted : PlayerNotification
{
    public partial int MissionId { get; set; }
}

[Message(408)] public partial class DailyRewardCompleted : PlayerNotification
{
    public partial int RewardId { get; set; }
}
