using Halvex;

namespace Qel.Shared;

/// <summary>An event that the server runs now.</summary>
[Record] public partial class EventInfo : Cell
{
    public partial long EventId { get; set; }
    public partial int EventIndex { get; set; } // an event row
    public partial short EventType { get; set; } // an EventData
    public partial DateTime StartTime { get; set; }
    public partial DateTime EndTime { get; set; } // not included
    public partial float EventRate { get; set; } // the factor of bonus events
    public partial short LiveCheck { get; set; } // a LiveCheck
}

/// <summary>A player's progress in one kind of event.</summary>
[Record] public partial class EventProgress : Cell
{
    public partial int EventIndex { get; set; } // the event it was made in: another one starts it anew
    public partial short EventType { get; set; } // an EventData
    public partial DateTime StartTime { get; set; }
    public partial DateTime LastRewardedTime { get; set; }
    public partial int Progress { get; set; } // counted as the kind of event needs it
    public partial int Reward { get; set; } // a bit for each collected step, or a count, as the kind of event needs it
    public partial int TurnCount { get; set; }
    public partial string TextSetting { get; set; } // a list as text, for kinds that need one
}

[Record] public partial class DailyReward : Cell
{
    public partial int Id { get; set; }
    public partial int Count { get; set; }
    public partial int Goal { get; set; }
    public partial sbyte RewardType { get; set; }
}

[Record] public partial class DailyMission : Cell
{
    public partial short ContentType { get; set; }
    public partial DateTime StartTime { get; set; }
    public partial int Record { get; set; }
}
