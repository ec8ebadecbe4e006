using Qel.Logics;
using Qel.Shared;

/// <summary>A line in the list of daily missions.</summary>
public class DailyMissionInfo
{
    public EventDataTable? eventDataTable { get; private set; }
    public Achievement.AchievementState? achiveState { get; private set; }

    public void SetData(EventDataTable row, Achievement.AchievementState? state) => (eventDataTable, achiveState) = (row, state);
}
