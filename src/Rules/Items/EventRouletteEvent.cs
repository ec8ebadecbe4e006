namespace Qel.Shared;

/// <summary>The prizes of a wheel follow from a seed, so client and server draw the same ones.</summary>
public static class EventRouletteEvent
{
    public const int Places = 8;

    /// <param name="nested">The rows of a group; a row that names one is replaced by a pick from it.</param>
    public static List<RandomBoxGroupTable> GetRouletteList(List<RandomBoxGroupTable> list, int count, int seed, Func<int, List<RandomBoxGroupTable>> nested)
    {
        const int MostDraws = 1000; // ends groups that are empty or hold themselves
        var (random, drawn, from) = (new Random(seed), new List<RandomBoxGroupTable>(), list);
        for (int draws = 0; drawn.Count < count && draws < MostDraws; draws++)
        {
            var row = PickRandomBoxGroupTable(from, random.NextDouble());
            from = row?.eTableType == TableType.RandomBoxGroup ? nested(row.TableIndex) : list;
            if (row is { eTableType: not TableType.RandomBoxGroup }) drawn.Add(row);
        }
        return drawn;
    }

    /// <param name="unit">From 0 to 1.</param>
    public static RandomBoxGroupTable? PickRandomBoxGroupTable(List<RandomBoxGroupTable> rows, double unit)
    {
        double left = rows.Sum(static row => (double)row.Probability) * unit;
        return rows.Find(row => (left -= row.Probability) <= 0) ?? rows.LastOrDefault();
    }
}

/// <summary>The wheel of costumes.</summary>
public static class CostumeWheelRules
{
    private const int SpinCostKey = 2300, ResetCostKey = 2301, BoxKey = 2302, UsualSpinItem = 12004, UsualResetItem = 11997;

    public static int SpinCost => Global.Int(SpinCostKey);
    public static int ResetCost => Global.Int(ResetCostKey);

    private static List<RandomBoxGroupTable> Groups => RandomBoxTable.table_.FindData(Global.Int(BoxKey)) is { } box ? Rows(box.GroupID) : [];

    public static (int Spin, int Reset) ItemsOf(EventAdminTable? row) =>
        (row?.EventDataValue02 > 0 ? row.EventDataValue02 : UsualSpinItem, row?.EventDataValue01 > 0 ? row.EventDataValue01 : UsualResetItem);

    public static List<RandomBoxGroupTable> Prizes(int seed) => EventRouletteEvent.GetRouletteList(Groups, EventRouletteEvent.Places, seed, Rows);
    public static IEnumerable<RandomBoxGroupTable> AllPrizes() => Groups.SelectMany(static group => Rows(group.TableIndex)).Where(static row => row.eTableType == TableType.ItemTable);

    private static List<RandomBoxGroupTable> Rows(int group) => [.. RandomBoxGroupTable.table_.Values.Where(row => row.Index > 0 && row.GroupID == group)];
}
