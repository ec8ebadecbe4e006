using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

// What the server has announced. Every list replaces the last one as a whole.
public partial class Event
{
    private readonly Dictionary<short, EventProgress> progress_ = [];
    private readonly InterfaceEventUserInfo eventUserInfo_ = new();
    private List<EventInfo> eventInfos_ = [];

    public DateTime GetLoginTime() => eventUserInfo_.GetLoginTime();

    public void RequestEventList(Action? callback) => CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventList, callback);

    public void RequestEventProgress(short eventType, Action? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventProgress, eventType, callback);

    public void RequestEventReset(short eventType, Action? callback) => CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventReset, eventType, callback);

    public void RequestEventRouletteReward(short eventType, Action<EventRewardResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestEventRouletteReward, eventType, callback);

    public void ResponseEventList(EventListResp resp)
    {
        if (resp.EventList is null || resp.EventProgressList is null)
        {
            QelDebug.Log($"Qel.Shared.EventListResp - {(resp.EventList is null ? nameof(resp.EventList) : nameof(resp.EventProgressList))} is null!");
            return;
        }
        eventUserInfo_.SetLoginTime(resp.LoginTime.AddSeconds(1));
        eventInfos_ = resp.EventList;
        progress_.Clear();
        foreach (var record in resp.EventProgressList) progress_.TryAdd(record.EventType, record);
        BuffEvent.OnRequestList();
    }

    public void ResponseEventUpdate(EventProgress? progress)
    {
        if (progress is null || GetEventProgress((EventData)progress.EventType) is not { } known) return;
        (known.StartTime, known.LastRewardedTime, known.Progress) = (progress.StartTime, progress.LastRewardedTime, progress.Progress);
        (known.Reward, known.TurnCount, known.TextSetting) = (progress.Reward, progress.TurnCount, progress.TextSetting);
    }

    public EventProgress? GetEventProgress(EventData kind) => progress_.GetValueOrDefault((short)kind);

    /// <summary>The first event of a kind that can be used.</summary>
    public EventInfo? GetEventInfo(EventData kind, bool isShowCheck)
    {
        foreach (var info in eventInfos_)
            if (info.EventType == (short)kind && (!isShowCheck || IsShowEvent(info)) && !IsClosed(info)) return info;
        return null;
    }

    public List<EventInfo> GetEventInfoList(bool isShowCheck) => isShowCheck ? eventInfos_.FindAll(IsShowEvent) : [.. eventInfos_];

    public int GetEventInfoListCount() => eventInfos_.Count(IsShowEvent);

    public bool IsShowEvent(EventInfo? info)
    {
        if (info is null || (LiveCheck)info.LiveCheck == LiveCheck.Close || !IsBetween(info, TimeHelper.GetUtcNow())) return false;
        // The board of the first week ends with its last day.
        return info.EventType != (short)EventData.Login_7Days || UserInfoData.attendanceData_ is not { } attendance
            || attendance.Cnt < DaysOf(EventAdminTable.GetData(info.EventIndex).EventDataValue01);
    }

    public static bool IsValidEventTime(EventInfo? info, DateTime time) => info is not null && !IsClosed(info) && IsBetween(info, time);

    /// <summary>Whether the town marks the contents of that kind.</summary>
    public bool GetEventChecker(EventData kind)
    {
        var now = TimeHelper.GetUtcNow();
        if (!IsValidEventTime(GetEventInfo(kind, true), now)) return false;
        return kind switch
        {
            >= EventData.GuideMission and <= EventData.MileageEvent or EventData.HotTimeGold or EventData.HotTimeExp => true,
            EventData.HotTimeEvent => IsValidEventTime(GetEventInfo(EventData.HotTimeExp, true), now) || IsValidEventTime(GetEventInfo(EventData.HotTimeGold, true), now),
            _ => false,
        };
    }

    /// <summary>Days of the special week are left.</summary>
    public static bool IsRemainSpecialLogin() =>
        instance.GetEventInfo(EventData.Special_7Days, false) is not null && instance.GetEventProgress(EventData.Special_7Days) is { } progress
        && EventAdminTable.table_.FindData(progress.EventIndex) is { } row && progress.Progress < DaysOf(row.EventDataValue01);

    /// <summary>Something that can be found in battles now belongs to an event.</summary>
    public bool IsOnEventItem() => eventInfos_.Exists(info => IsShowEvent(info) && EventAdminTable.GetData(info.EventIndex).EventItemDrop);

    private static int DaysOf(int rewardType) => LoginRewardTable.table_.Values.Count(row => row.RewardType == rewardType);

    private static bool IsBetween(EventInfo info, DateTime time) => info.StartTime <= time && time <= info.EndTime;

    // Hot times have no row of their own to close them.
    private static bool IsClosed(EventInfo info) => (EventData)info.EventType is EventData.HotTimeGold or EventData.HotTimeExp
        ? (LiveCheck)info.LiveCheck == LiveCheck.Close
        : EventAdminTable.table_.FindData(info.EventIndex) is not { Index: > 0 } row || row.eLiveCheck == LiveCheck.Close;

    /// <summary>The rows of the shown events of a kind.</summary>
    public List<EventAdminTable> GetEventAdminList(EventData kind) =>
        [.. GetEventInfoList(isShowCheck: true).Select(static info => EventAdminTable.GetData(info.EventIndex)).Where(row => row.eEventData == kind)];
}
