namespace Qel.Shared;

/// <summary>How a count of one essence comes about from those that are owned.</summary>
/// <param name="Made">What is composed at each level, from the highest down.</param>
/// <param name="Used">The owned essences that it takes.</param>
public sealed record EssencePlan(List<Cost> Made, List<Cost> Used, long Gold);

/// <summary>Essences and crystals that are made of each other. A recipe's second tier is how many one craft takes, its first reward what it yields.</summary>
public static class CraftRules
{
    public static ItemTable? Essence(int type, int level) =>
        ItemTable.table_.Values.FirstOrDefault(row => row.eSubType == ItemSubType.HeroEvolve && row.TypeValue == type && row.ItemStar == level);

    /// <param name="level">Of the essences that go in.</param>
    public static CombineTable? EssenceRecipe(CombineType craft, int type, int level) =>
        Recipes(craft).FirstOrDefault(row => row.TypeValue == type && row.Tier1 == level);

    public static IEnumerable<CombineTable> Recipes(CombineType craft) => CombineTable.table_.Values.Where(row => row.Index > 0 && row.CombineType == (int)craft);

    public static CombineType Opposite(CombineType crystalCraft) =>
        crystalCraft == CombineType.CrystalCompose ? CombineType.CrystalDecompose : CombineType.CrystalCompose;

    public static GrowthType GrowthOf(CombineType craft) => craft switch
    {
        CombineType.EssenceCompose => GrowthType.EssenceCompose,
        CombineType.CrystalCompose => GrowthType.CrystalCompose,
        CombineType.CrystalDecompose => GrowthType.CrystalDecompose,
        _ => GrowthType.EssenceDecompose,
    };

    public static UnitGrowthTable? EssenceCostRow(CombineType craft, int level) => HeroRules.GrowthRow(GrowthOf(craft), level);

    public static UnitGrowthTable? CrystalCostRow(CombineType craft) =>
        UnitGrowthTable.table_.Values.FirstOrDefault(row => row.Index > 0 && row.eGrowthType == GrowthOf(craft));

    public static long Gold(UnitGrowthTable? row) => row is null ? 0 : Costs.Of(row).Where(static cost => cost.Code == ItemCode.Gold).Sum(static cost => cost.Count);

    /// <summary>None where the essences don't suffice or a row is missing.</summary>
    public static EssencePlan? PlanEssences(int type, int level, int count, Func<int, long> owned)
    {
        if (level < 2) return null;
        var plan = new EssencePlan([], [], 0);
        for (long wanted = count; Essence(type, level) is { } essence; level--)
        {
            long held = owned(essence.Index), lacking = wanted - held;
            if (plan.Made.Count > 0 && held > 0) plan.Used.Add(new(essence.Index, Math.Min(held, wanted)));
            if (lacking < 1) return plan;
            if (lacking > int.MaxValue || EssenceRecipe(CombineType.EssenceCompose, type, level - 1) is not { Tier2: > 0 } recipe) return null;
            plan.Made.Add(new(essence.Index, lacking));
            plan = plan with { Gold = plan.Gold + lacking * Gold(EssenceCostRow(CombineType.EssenceCompose, level - 1)) };
            wanted = lacking * recipe.Tier2;
        }
        return null;
    }
}
