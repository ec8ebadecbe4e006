namespace Halvex;

[Constants]
public static partial class BuiltinEventType
{
    public const int HeartbeatEvent = -1;
    public const int FlowStart = -2;
    public const int FlowStop = -3;
    public const int LocalEvent = -4;
    public const int TimeoutEvent = -5;
    public const int PeriodicEvent = -6;
}

/// <summary>Keeps sessions alive and flows watched.</summary>
[Message(BuiltinEventType.HeartbeatEvent)]
public partial class HeartbeatEvent : Event;

[Message(BuiltinEventType.FlowStart, Local = true)]
public partial class FlowStart : Event;

[Message(BuiltinEventType.FlowStop, Local = true)]
public partial class FlowStop : Event;

/// <summary>A signal within the process. A pattern with a key matches only the same object.</summary>
[Message(BuiltinEventType.LocalEvent, Local = true)]
public partial class LocalEvent : Event
{
    public partial object? Key { get; set; }
    public partial int IntParam { get; set; }
}

/// <summary>The time of a wait, its key, is up. IntParam 1 marks its expiry.</summary>
[Message(BuiltinEventType.TimeoutEvent, Local = true)]
public partial class TimeoutEvent : LocalEvent;

[Message(BuiltinEventType.PeriodicEvent, Local = true)]
public partial class PeriodicEvent : LocalEvent;
