using Qel.Tables;

namespace Qel.Shared;

public static class SummonRules
{
    /// <summary>A summon with better chances is shown and counted like the usual one.</summary>
    public static TreasureType BaseKind(this TreasureType kind) => kind switch
    {
        TreasureType.ProbUpHero => TreasureType.Hero,
        TreasureType.ProbUpSealHero => TreasureType.SealHero,
        TreasureType.ProbUpEquip => TreasureType.Equip,
        TreasureType.ProbUpSealEquip => TreasureType.SealEquip,
        TreasureType.ProbUpAccessories => TreasureType.Accessories,
        TreasureType.ProbUpSealAccessories => TreasureType.SealAccessories,
        _ => kind,
    };

    public static bool GivesEquipment(this TreasureType kind) => kind.BaseKind() is TreasureType.Equip or TreasureType.SealEquip or TreasureType.LegendEquip;
    public static bool GivesAccessories(this TreasureType kind) => kind is >= TreasureType.Accessories and <= TreasureType.ProbUpSealAccessories;
    public static bool GivesHeroes(this TreasureType kind) => kind is > TreasureType.None and < TreasureType.Max && !kind.GivesEquipment() && !kind.GivesAccessories();
    public static bool IsSealed(this TreasureType kind) => kind.BaseKind() is TreasureType.SealHero or TreasureType.SealEquip or TreasureType.SealAccessories;

    /// <summary>Each player gets it once.</summary>
    public static bool IsOnlyOnce(this TreasureType kind) => kind is TreasureType.FirstHero or TreasureType.FirstSummonHero10;

    /// <summary>The summon costs a token that exists for it alone.</summary>
    public static bool IsByTicket(this TreasureType kind) =>
        kind is TreasureType.LegendHero or TreasureType.LegendEquip or TreasureType.LegendAccessories or TreasureType.MythicHero;

    public static int Cards(this TreasureTable row) => RandomBoxTable.GetData(row.LinkIndex).Count;

    /// <summary>What a draw adds to the achievement of its kind.</summary>
    public static int CountedCards(this TreasureTable row, bool free) =>
        free || row.eTreasureType is TreasureType.LegendHero or TreasureType.LegendEquip ? 0 : row.Cards();

    private const int FirstMileageKey = 2001, MileageStepCount = 10;

    /// <summary>The mileage at which each step of the ladder is reached.</summary>
    public static IEnumerable<int> MileageSteps => Enumerable.Range(FirstMileageKey, MileageStepCount).Select(static key => Global.Int(key));

    public static IEnumerable<ItemDropTable> MileageRewards =>
        ItemDropTable.table_.Values.Where(static row => row.eDropType == DropType.HeroMileage && ItemTable.table_.FindData(row.RewardIndex01) is not null);
}
