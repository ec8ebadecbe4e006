namespace Qel.Shared;

/// <summary>A price in one item, currency or ticket.</summary>
public readonly record struct Cost(int Code, long Count);

/// <summary>The prices in design rows, without their empty columns. A code may come more than once.</summary>
public static class Costs
{
    public static List<Cost> Of(UnitGrowthTable row, int repeat = 1) => Filled(repeat,
    [
        new(row.ItemIndex1, row.ItemCount1), new(row.ItemIndex2, row.ItemCount2), new(row.ItemIndex3, row.ItemCount3),
        new(row.ItemIndex4, row.ItemCount4), new(row.ItemIndex5, row.ItemCount5), new(row.ItemIndex6, row.ItemCount6),
    ]);

    public static List<Cost> Of(ItemMixTable row, int repeat = 1) =>
        Filled(repeat, row.ResourceIndex.Zip(row.ResourceCount, static (code, count) => new Cost(code, count)));

    private static List<Cost> Filled(int repeat, IEnumerable<Cost> columns) =>
        [.. columns.Where(static cost => cost is { Code: > 0, Count: > 0 }).Select(cost => cost with { Count = cost.Count * repeat })];
}
