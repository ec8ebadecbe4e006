namespace Qel.Shared;

/// <summary>
/// A wheel pays once. Its prizes follow from the seed in the record, so client and server draw the same ones: a seeded
/// <see cref="Random"/> keeps its sequence in all versions of the runtime.
/// </summary>
public class EventRouletteEvent(EventData kind) : EventContent(kind)
{
    public const int Places = 8, SALE_ITEM_POS = 0, RED_DIA_ITEM_POS = 4;
    public const int NormalGroup = 1, SpecialGroup = 2, SaleGroup = 3;

    private const int SpinCostKey = 3044, ResetCostKey = 3045, UsualTicket = 12004, LinkStep = 10;

    public static int SpinCost => Global.Int(SpinCostKey);
    public static int ResetCost => Global.Int(ResetCostKey);

    public static int TicketOf(EventAdminTable? row) => row?.EventDataValue02 > 0 ? row.EventDataValue02 : UsualTicket;

    /// <summary>The rows to draw from, once for each place that they fill, in the order of the draws.</summary>
    public static OrderedDictionary<int, List<ContentsShopTable>> Groups()
    {
        var groups = new OrderedDictionary<int, List<ContentsShopTable>>();
        foreach (var (number, rows) in ContentsShopTable.table_.Values.Where(static row => row.eShopType == ShopType.RouletteEvent).Lists(static row => (int)row.ShopNum))
        {
            groups[number] = rows;
            int places = ShopManageTable.table_.Values.FirstOrDefault(row => row.eShopType == ShopType.RouletteEvent && row.ShopNum == number)?.LinkShopIdx ?? 1;
            for (int link = places - 1; link >= 1; link--) groups[number + LinkStep * link] = rows;
        }
        return groups;
    }

    public static List<ContentsShopTable> GetRouletteList(IEnumerable<List<ContentsShopTable>> groups, int seed)
    {
        var random = new Random(seed);
        return [.. groups.Select(rows => PickContentsShopTable(rows, random.NextDouble()) ?? ContentsShopTable.GetData(0))];
    }

    /// <summary>The prizes of the event's wheel by their places; none where the tables have too few.</summary>
    public static ContentsShopTable?[] Wheel(int seed)
    {
        var drawn = GetRouletteList(Groups().Values, seed).ToLookup(static row => (int)row.ShopNum);
        return [.. Enumerable.Range(0, Places).Select(place => place switch
        {
            SALE_ITEM_POS => drawn[SaleGroup].FirstOrDefault(),
            RED_DIA_ITEM_POS => drawn[SpecialGroup].FirstOrDefault(),
            _ => drawn[NormalGroup].ElementAtOrDefault(place - (place < RED_DIA_ITEM_POS ? 1 : 2)),
        })];
    }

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
    public static RandomBoxGroupTable? PickRandomBoxGroupTable(List<RandomBoxGroupTable> rows, double unit) => Pick(rows, unit, static row => Math.Max(0, row.Probability));
    public static ContentsShopTable? PickContentsShopTable(List<ContentsShopTable> rows, double unit) => Pick(rows, unit, static row => Math.Max(0, row.Position));

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        var record = query.Record;
        if (query.Admin is not { } admin || Kind == EventData.RouletteEvent && query.Time.GetDailyResetCompare(record.StartTime, -1) != 0) return EventState.Ended;
        if (record.LastRewardedTime > record.StartTime) return EventState.Rewarded;
        return query.User.HasResources(admin.EventDataValue02, SpinCost) ? EventState.Rewardable : EventState.InProgress;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) => (record.Reward, record.LastRewardedTime) = (1, time);

    public override bool Reset(DateTime time, EventProgress record)
    {
        Restart(record, time);
        record.Progress = PseudoRandom.Next();
        return true;
    }

    private static T? Pick<T>(List<T> rows, double unit, Func<T, double> weight) where T : class
    {
        double left = rows.Sum(weight) * unit;
        return rows.Find(row => (left -= weight(row)) <= 0) ?? rows.LastOrDefault();
    }
}
