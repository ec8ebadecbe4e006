using QelMessenger;

namespace QelNotify;

/// <summary>A new day has begun on the server.</summary>
public class DailyReset : Messenger<DailyReset>;

/// <summary>Comes at several fixed intervals, and says which one has passed.</summary>
public class TimeEvent : Messenger<TimeEvent>
{
    public float interval;

    public static void OnEvent(float intervalTime)
    {
        TempInstance.interval = intervalTime;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => interval = 0;
}

/// <summary>An event may have begun or ended.</summary>
public class EventDateCheck : Messenger<EventDateCheck>;
