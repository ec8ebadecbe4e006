using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public class InterfaceEventDataTable : IEventDataTable
{
    private readonly Dictionary<int, List<EventDataTable>> eventDataTablesDic_ = [];

    /// <summary>The row itself says which event it belongs to.</summary>
    public void SetEventData(EventDataTable row)
    {
        if (!eventDataTablesDic_.TryGetValue(row.ConnectEvent, out var rows)) eventDataTablesDic_[row.ConnectEvent] = rows = [];
        rows.Add(row);
    }

    public void Clear() => eventDataTablesDic_.Clear();

    public EventAdminTable? GetEventAdmin(int eventIndex) => EventAdminTable.table_.FindData(eventIndex);
    public List<EventDataTable>? GetEventData(int eventIndex) => eventDataTablesDic_.GetValueOrDefault(eventIndex);
    public int GetEventDataCount(int eventIndex) => GetEventData(eventIndex)?.Count ?? 0;

    /// <summary>The event logic reads those itself.</summary>
    public List<LoginRewardTable>? GetLoginReward(int eventIndex) => null;

    public bool CheckData(int eventIndex) => GetEventDataCount(eventIndex) > 0
        || GetEventAdmin(eventIndex)?.eEventData is EventData.Access_event or EventData.Special_7Days or EventData.RouletteEvent;
}

public class InterfaceEventUserInfo : IEventUserInfo
{
    private DateTime loginTime_;

    public void SetLoginTime(DateTime loginTime) => loginTime_ = loginTime;
    public DateTime GetLoginTime() => loginTime_;

    /// <summary>How many daily missions are done, whatever they ask for, without the one that asks for all others.</summary>
    public int GetDailyMissionClearCount(List<short>? contents) => Achievement.instance.GetAchievementComplete().Count(static mark =>
        mark.Value && AchievementTable.table_.FindData(mark.Key) is
            { eAchievementType: AchievementType.DailyMission, eAchievementContents: not AchievementContents.D_DailyMission_Clear });

    public bool HasResources(int itemId, int amount) => ItemHelper.CheckEnoughResource(itemId, amount);
}
