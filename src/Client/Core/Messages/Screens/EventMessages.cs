/*
 * Messages for the event, achievement and attendance screens. Those without fields just signal a
 * refresh, so a handler has to fetch the current state elsewhere; the others carry a few public
 * values that the sender fills before sending.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class SelectEventMenu : Messenger<SelectEventMenu>
{
    public EventInfo? eventInfo_;
    public bool refresh_;

    protected override void OnReset()
    {
        // Drops the reference just in the message; a handler that has taken the EventInfo keeps
        // it.
        eventInfo_ = null;
        refresh_ = false;
    }
}

public class RefreshAchievement : Messenger<RefreshAchievement>;
public class RefreshConnectRewardEvent : Messenger<RefreshConnectRewardEvent>;

public class RefreshSealSummonEvent : Messenger<RefreshSealSummonEvent>
{
    public int step;

    protected override void OnReset() => step = 0;
}

public class AttendanceRefresh : Messenger<AttendanceRefresh>;

public class AttendanceSpecial_Check : Messenger<AttendanceSpecial_Check>
{
    public int progress;
}

public class Attendance_Event : Messenger<Attendance_Event>
{
    public int count;
    public bool isType;
}

/// <summary>
/// Has the same fields as Attendance_Event but is a type of its own, so listeners of one don't
/// receive the other.
/// </summary>
public class Attendance_Event_Newbie : Messenger<Attendance_Event_Newbie>
{
    public int count;
    public bool isType;
}

public class BreakInTimeMenu_Refresh : Messenger<BreakInTimeMenu_Refresh>;

public class BreakInTime_EpisodeProgressDirection : Messenger<BreakInTime_EpisodeProgressDirection>
{
    public int episodeIndex;

    protected override void OnReset() => episodeIndex = 0;
}
