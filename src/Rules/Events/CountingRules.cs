/*
 * Judges events that count something, such as missions, gauges, summons and purchases, against the
 * CountTimes of their rows. UpdateProgress reports the state and the count without changing the
 * record, and SetRewardReceived notes a claim. Progress is not lowered by a claim; what Reward
 * holds differs by class, a number of claims in most and a set of bits for the summons. The gauge
 * also needs Reset to open its next turn.
 */
namespace Qel.Shared;

/// <summary>A mission that can be claimed once for each time that its count is full, or just once if it is on a list.</summary>
public class EventCrescent(EventData kind) : EventContent(kind)
{
    /// <summary>
    /// Both range tests rest on the numeric order of EventData, so a member added between the two
    /// ends joins the group unless it is excluded.
    /// </summary>
    public static bool FillsGauge(EventData kind) =>
        kind is >= EventData.Mission_Adventure_Wings and <= EventData.Mission_Red_Crystals_Use and not EventData.HeroInformation;

    /// <summary>One of the missions that are done once and share a last reward.</summary>
    public static bool IsOnList(EventData kind) => kind is >= EventData.ServiceTransfer_Summon_AncientHero and <= EventData.ServiceTransfer_Gold;

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        if (query.Admin is null || query.Rows is not [var row]) return EventState.Ended;
        progress = query.Record.Progress;
        // How many claims the whole count is worth: with CountTimes 5 and progress 12 it is 2, so
        // a claim is open while Reward is 0 or 1. A row with CountTimes 0 earns nothing, which
        // also avoids dividing by zero.
        int earned = row.CountTimes == 0 ? 0 : progress / row.CountTimes;
        // A mission on the list is capped at one claim. When all earned claims are used the state
        // is InProgress, not Rewarded.
        return query.Record.Reward < (IsOnList(Kind) ? Math.Min(earned, 1) : earned) ? EventState.Rewardable : EventState.InProgress;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) => (record.Reward, record.LastRewardedTime) = (record.Reward + 1, time);

    public override bool Reset(DateTime time, EventProgress record) => true;
}

/// <summary>A gauge that pays once in each turn.</summary>
public class EventFullMoon(EventData kind) : EventContent(kind)
{
    /// <summary>What each hero of the event adds whom the player owns.</summary>
    public const int BonusPercent = 10;

    private const int FirstResetKey = 3100, MAXRESET_ACCUMCOUNT = 4;

    /// <summary>
    /// Turns 0 to 4 read keys 3100 to 3104, and later turns keep the price of the last.
    /// </summary>
    public static int GetResetCost(EventProgress record) => Global.Int(FirstResetKey + Math.Min(record.TurnCount, MAXRESET_ACCUMCOUNT));

    /// <summary>What is left of a gauge's or a mission's count after its claims.</summary>
    public static int Unclaimed(EventProgress record, EventDataTable row) => record.Progress - record.Reward * row.CountTimes;

    /// <summary>
    /// The percentages are added up, so two owned heroes give 20. Rows without a hero number are
    /// left out before ownsUnit is asked.
    /// </summary>
    public static int BonusOf(IEnumerable<EventAdminTable> heroEvents, Func<int, bool> ownsUnit) =>
        BonusPercent * heroEvents.Count(row => row is { EventDataValue01: >= 1, EventDataValue02: > 0 } && ownsUnit(row.EventDataValue01));

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        var record = query.Record;
        if (query.Admin is not { } admin || query.Rows is not [var row]) return EventState.Ended;
        // This kind ends for good after one claim. The test comes before progress is set, so 0 is
        // reported.
        if (admin.eEventData == EventData.ServiceTransfer_Mission_Clear && record.Reward > 0) return EventState.Ended;
        progress = record.Progress;
        // A claim puts Reward above TurnCount, and the gauge stays closed until Reset raises
        // TurnCount. From 0 and 0, a claim gives 1 against 0, and a reset 1 against 1.
        if (record.TurnCount < record.Reward) return EventState.Rewarded;
        return Unclaimed(record, row) >= row.CountTimes ? EventState.Rewardable : EventState.InProgress;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) => (record.Reward, record.LastRewardedTime) = (record.Reward + 1, time);

    public override bool Reset(DateTime time, EventProgress record)
    {
        record.TurnCount++;
        return true;
    }
}

/// <summary>Up to six rewards for so many summons.</summary>
public class EventSealSummonEvent(EventData kind) : SteppedEventContent(kind, length: 6)
{
    public static bool Serves(EventData kind) => kind is EventData.SealSummonNum or EventData.SealEquipSummonNum or EventData.SealAccessoriesSummonNum;

    /// <summary>
    /// Each step has its own bit in Reward, so six taken steps make 63. Without the test for 0
    /// steps an empty event with Reward 0 would count as finished.
    /// </summary>
    public static bool IsTurnOver(EventProgress record, int steps) => steps > 0 && record.Reward == (1L << steps) - 1;

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = query.Record.Progress;
        // Steps count from 1. Step 0 asks for index -1, which ElementAtOrDefault answers with
        // null, and so the event is Ended.
        if (query.Rows.ElementAtOrDefault(query.Step - 1) is not { } row) return EventState.Ended;
        return Get(query.Record, query.Step - 1) ? EventState.Rewarded : progress < row.CountTimes ? EventState.InProgress : EventState.Rewardable;
    }
}

/// <summary>A reward for so many purchases in one of the events' shops.</summary>
public class EventShopPurchase(EventData kind) : EventContent(kind)
{
    private static readonly (ShopType Shop, EventData Kind)[] lists =
    [
        (ShopType.EventShop_1, EventData.MissionShop_Platinum), (ShopType.EventShop_2, EventData.MissionShop_Gold),
        (ShopType.EventShop_3, EventData.MissionShop_Silver), (ShopType.EventShop_4, EventData.MissionShop_Bronze),
    ];

    /// <summary>
    /// The two lookups read the same pairs in opposite directions and give -1 for a value that is
    /// in none of them.
    /// </summary>
    public static short ShopTypeToEventData(short shopType) => lists.Where(list => (short)list.Shop == shopType).Select(static list => (short)list.Kind).FirstOrDefault((short)-1);
    public static short EventDataToShopType(short eventType) => lists.Where(list => (short)list.Kind == eventType).Select(static list => (short)list.Shop).FirstOrDefault((short)-1);

    public static bool PaysOnce(EventAdminTable row) => row.EventDataValue02 >= 1;

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        if (query.Admin is not { } admin || query.Rows is not [var row, ..]) return EventState.Ended;
        if (PaysOnce(admin) && query.Record.Reward > 0) return EventState.Rewarded;
        // Only the first row counts. Too few purchases give Ended here, not InProgress.
        return query.Record.Progress >= row.CountTimes ? EventState.Rewardable : EventState.Ended;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) => record.Reward++;
}
