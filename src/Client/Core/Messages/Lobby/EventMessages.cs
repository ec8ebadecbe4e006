/*
 * Tells the event screens what to refresh or select; each message either carries a value or two
 * that the sender fills before broadcasting, or says everything by its class.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class AchievementUpdateState : Messenger<AchievementUpdateState>
{
    public int achievementIndex;

    protected override void OnReset() => achievementIndex = 0;
}

public class UpdateEventChecker : Messenger<UpdateEventChecker>;

public class DrawingBoardEventRefresh : Messenger<DrawingBoardEventRefresh>
{
    public bool isReset;

    protected override void OnReset() => isReset = false;
}

public class EventDailyMissionCompleteSlotRefresh : Messenger<EventDailyMissionCompleteSlotRefresh>
{
    public int step;

    protected override void OnReset() => step = 0;
}

public class EventDailyMissionRefreshUI : Messenger<EventDailyMissionRefreshUI>;

public class FullMoonEventRefresh : Messenger<FullMoonEventRefresh>
{
    public bool isSlotRefresh;
    /// <summary>
    /// Starts at -1 and returns to it, so a reset message cannot pass for type 0.
    /// </summary>
    public int eventType = -1;

    protected override void OnReset()
    {
        isSlotRefresh = false;
        eventType = -1;
    }
}

public class RefreshPayBackEvent : Messenger<RefreshPayBackEvent>;

public class SelectPayBackEventMenu : Messenger<SelectPayBackEventMenu>
{
    public EventInfo? eventInfo_;

    /// <summary>
    /// Lets go of the event as well, so a handler has to allow for null.
    /// </summary>
    protected override void OnReset() => eventInfo_ = null;
}
