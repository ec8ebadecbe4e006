using Qel.Shared;

namespace Qel.Logics;

// The rows, boards and lists that the screens of events draw from.
public partial class Event
{
    private const int FullMoonIndex = 10001, HalloweenIndex = 10101, FeirenIndex = 11071;

    /// <summary>How an event whose missions fill a gauge looks.</summary>
    public enum FillGaugeEventType { FullMoon, Halloween, Feiren }

    public static List<LoginRewardTable> GetLoginRewardTableList(int rewardType) => LoginRewards.Of(rewardType);
    public static int GetLoginRewardTableListCount(int rewardType) => LoginRewards.Of(rewardType).Count;

    /// <summary>The first marked day from that one on.</summary>
    public static LoginRewardTable? GetHighLightLoginRewardTable(int rewardType, int count) =>
        LoginRewards.Of(rewardType).Skip(count - 1).FirstOrDefault(static row => row is { Index: > 0, HighLightValue: >= 0 });

    public List<EventDataTable> GetEventDataTableList(int adminIndex) => [.. eventDataTableInfo_.GetEventData(adminIndex) ?? []];
    public int GetEventDataListTableCount(int adminIndex) => eventDataTableInfo_.GetEventDataCount(adminIndex);
    public EventDataTable? GetFirstEventDataTable(int adminIndex) => eventDataTableInfo_.GetEventData(adminIndex)?.FirstOrDefault();

    /// <summary>The seconds of play that bring all of a day's gifts.</summary>
    public int GetConntectRewardCheckTime() =>
        GetEventInfo(EventData.PlayTime, true) is { } info ? GetEventDataTableList(info.EventIndex).Sum(static row => row.CountTimes) : 0;

    public FillGaugeEventType GetFillGaugeEventType(int index) =>
        index switch
        {
            HalloweenIndex => FillGaugeEventType.Halloween,
            FeirenIndex => FillGaugeEventType.Feiren,
            _ => FillGaugeEventType.FullMoon,
        };

    public static int GetMissionEventMainIndex(FillGaugeEventType type) =>
        type switch { FillGaugeEventType.Halloween => HalloweenIndex, FillGaugeEventType.Feiren => FeirenIndex, _ => FullMoonIndex };

    public static bool CheckMissionEvent(FillGaugeEventType type, int adminIndex) =>
        EventAdminTable.GetData(adminIndex) is var row
        && row.Index >= GetMissionEventMainIndex(type)
        && EventCrescent.FillsGauge(row.eEventData);

    public List<EventInfo> GetMissionEventList(FillGaugeEventType type) =>
        [.. eventInfoData_.Where(info => CheckMissionEvent(type, info.EventIndex))];

    /// <summary>The bonus in percent for the heroes of events that the player owns.</summary>
    public int GetFillGaugeBonus() => EventFullMoon.BonusOf(GetEventAdminList(EventData.EventHeroBuff), Hero.instance.IsExistHero);

    public List<Reward> GetDrawingBoardList(EventProgress progress) => EventDrawingBoard.GetRewardList(progress);
    public static int GetDrawingBoardEventAccumCount(EventProgress progress, int most) => EventDrawingBoard.CountTaken(progress, most);

    public static bool IsPaybackRewardComplete(EventProgress progress, int dataIndex) =>
        EventPaybackGroup.GetRewardList(progress).Find(entry => entry.Id == dataIndex)?.Count == 1;

    public static bool IsPayBackListAllClear(EventProgress progress, List<EventDataTable> rows) =>
        rows.TrueForAll(row => IsPaybackRewardComplete(progress, row.Index));

    /// <summary>Whether the player has filled every card that takes this item, so that more of it would be of no use to him.</summary>
    public bool AreCardsFull(int coin) =>
        GetEventInfo(EventData.Payback, true) is { } festival
        && EventAdminTable.GetData(festival.EventIndex).EventDataValue02 == coin
        && GetSubEventInfoList(festival.EventIndex) is [_, ..] cards
        && cards.TrueForAll(card =>
            GetEventProgress(EventAdminTable.GetData(card.EventIndex).eEventData) is { } record
            && IsPayBackListAllClear(record, GetEventDataTableList(card.EventIndex))
        );

    /// <param name="isAllcheck">Any help counts, not only more event items.</param>
    public bool IsEventHeroBuff(int unit, bool isAllcheck)
    {
        foreach (var info in eventInfoData_.GetEvents((short)EventData.EventHeroBuff))
        {
            var row = EventAdminTable.GetData(info.EventIndex);
            if (row.EventDataValue01 != unit || !IsShowEvent(info)) continue;
            return isAllcheck
                || BuffTable.table_.FindData(row.EventDataValue02)?.eBuffType is BuffItemType.EventDropAmount or BuffItemType.EventDropRate;
        }
        return false;
    }

    public bool IsEventItem(int itemIndex) =>
        eventItems_.Contains(itemIndex) || ItemTable.table_.FindData(itemIndex)?.eSubType == ItemSubType.EventItem;
}
