/*
 * Messages for attendance and story events; some only signal, others carry a count or a dungeon
 * index.
 */
using QelMessenger;

namespace QelNotify;

public class AttendanceSpecial_Refresh : Messenger<AttendanceSpecial_Refresh>;

public class Attendance_EventEnd : Messenger<Attendance_EventEnd>;

public class Attendance_Show : Messenger<Attendance_Show>
{
    public int count;
}

public class BreakInTime_SelectStory : Messenger<BreakInTime_SelectStory>
{
    public int dungeonIndex;
}
