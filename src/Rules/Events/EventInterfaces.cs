namespace Qel.Shared;

/// <summary>The design rows that the rules of events need. Rules and rows are the same on the server.</summary>
public interface IEventDataTable
{
    /// <summary>The event can run.</summary>
    bool CheckData(int eventIndex);
    EventAdminTable? GetEventAdmin(int eventIndex);
    List<EventDataTable>? GetEventData(int eventIndex);
    List<LoginRewardTable>? GetLoginReward(int eventIndex);
}

/// <summary>What the rules of events need to know of the player.</summary>
public interface IEventUserInfo
{
    int GetDailyMissionClearCount(List<short>? contents);
    DateTime GetLoginTime();
    bool HasResources(int itemId, int amount);
}
