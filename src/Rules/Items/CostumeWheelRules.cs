/*
 * Finds the costume wheel's prizes and what a spin or reset takes. Prizes lie two steps deep: the
 * box names a group, and each row of that group points through TableIndex to a further group of
 * prize rows. Prizes and AllPrizes both start from Groups.
 */
namespace Qel.Shared;

/// <summary>The wheel of costumes.</summary>
public static class CostumeWheelRules
{
    private const int SpinCostKey = 2300, ResetCostKey = 2301, BoxKey = 2302, UsualSpinItem = 12004, UsualResetItem = 11997;

    public static int SpinCost => Global.Int(SpinCostKey);
    public static int ResetCost => Global.Int(ResetCostKey);

    /// <summary>The box of all prizes.</summary>
    public static int Box => Global.Int(BoxKey);

    private static List<RandomBoxGroupTable> Groups => RandomBoxTable.table_.FindData(Box) is { } box ? Rows(box.GroupID) : [];

    /// <summary>
    /// The columns run crosswise: EventDataValue02 is the spin item, EventDataValue01 the reset
    /// item. A null row or a value below 1 falls back, each on its own.
    /// </summary>
    public static (int Spin, int Reset) ItemsOf(EventAdminTable? row) =>
        (row?.EventDataValue02 > 0 ? row.EventDataValue02 : UsualSpinItem, row?.EventDataValue01 > 0 ? row.EventDataValue01 : UsualResetItem);

    public static List<RandomBoxGroupTable> Prizes(int seed) => EventRouletteEvent.GetRouletteList(Groups, EventRouletteEvent.Places, seed, Rows);
    public static IEnumerable<RandomBoxGroupTable> AllPrizes() => Groups.SelectMany(static group => Rows(group.TableIndex)).Where(static row => row.eTableType == TableType.ItemTable);

    private static List<RandomBoxGroupTable> Rows(int group) => [.. RandomBoxGroupTable.table_.Values.Where(row => row.Index > 0 && row.GroupID == group)];
}
