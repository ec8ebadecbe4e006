namespace Qel.Shared;

/// <summary>Which missions of the pub can be taken on, by whom, and what it costs to end one early.</summary>
public static class PubRules
{
    public const int Slots = 4, CashSlot = 3, MostHeroes = 3;

    private const int FreeSlots = 2, DiaPerMinuteKey = 1668, ResetCostKey = 1689, ThirdSlotKey = 1746, FourthSlotKey = 1747;

    public static int ResetCost => Global.Int(ResetCostKey);

    public static bool IsScroll(ItemTable item) => item.eSubType is ItemSubType.QuestScroll or ItemSubType.QuestScrollCash;

    public static int UnlockLevel(int slot) => slot < FreeSlots ? 0 : Global.Int(slot == FreeSlots ? ThirdSlotKey : FourthSlotKey);

    /// <summary>A bought scroll has the last slot to itself, at any level.</summary>
    public static bool Takes(int slot, ItemTable scroll, int userLevel) =>
        scroll.eSubType == ItemSubType.QuestScrollCash ? slot == CashSlot : slot is >= 0 and < CashSlot && userLevel >= UnlockLevel(slot);

    /// <summary>The mission is done when this is below 0.</summary>
    public static float SecondsLeft(PubTable row, Mission mission, DateTime now) => row.time - (float)(now - mission.StartTime).TotalSeconds;

    public static int InstantCost(PubTable row, Mission mission, DateTime now) =>
        mission.Started ? (int)Math.Ceiling(Global.Value(DiaPerMinuteKey) * (int)SecondsLeft(row, mission, now) / 60) : 0;

    public static bool Suits(PubTable row, UnitTable unit, int evolve, int rank, Func<float> power) => row.eCondition switch
    {
        Condition.None => true,
        Condition.Evolve => evolve >= row.ConditionValue,
        Condition.BattleType => unit.BattleType == row.ConditionValue,
        Condition.Rank => rank >= row.ConditionValue,
        Condition.Power => power() >= row.ConditionValue,
        _ => false,
    };

    /// <summary>Only the third depends on luck.</summary>
    public static IEnumerable<(int Item, int Count, float Chance)> Pay(this PubTable row) =>
        new (int Item, int, float)[] { (row.RewardItem1, row.RewardItem1_Count, 1), (row.RewardItem2, row.RewardItem2_Count, 1), (row.RewardItem3, row.RewardItem3_Count, row.RewardItem3_Prob) }
            .Where(static reward => reward.Item > 0);
}
