namespace Server.Features;

/// <summary>The one way to open a random box, by its key. The odds are those that the client shows.</summary>
internal static class Boxes
{
    /// <summary>How many groups may lie in each other, as one may hold itself.</summary>
    private const int Deepest = 8;

    /// <summary>As often as the box says, unless <paramref name="draws"/> does. Grant what it gives.</summary>
    public static List<Prize> Draw(this Chance chance, int box, int? draws = null)
    {
        var row = Find(box);
        var odds = Rows(row.GroupID).Where(BoxRules.IsShown).SelectMany(entry => Odds(row, entry, entry.Probability, Deepest)).ToList();
        if (odds.Count == 0) throw new InvalidOperationException($"Box {box} holds nothing.");
        return [.. Enumerable.Range(0, draws ?? Math.Max(1, row.Count)).Select(_ =>
        {
            var (entry, index, _) = chance.Pick(odds, static outcome => outcome.Share);
            return PrizeOf(row, entry, index, chance.Between(entry.Min, entry.Max));
        })];
    }

    /// <summary>For crafts: every row of the box, at its least count.</summary>
    public static List<Prize> Everything(int box)
    {
        var row = Find(box);
        return [.. Rows(row.GroupID).Where(static entry => entry is { TableIndex: > 0, eTableType: not TableType.RandomBoxGroup })
            .Select(entry => PrizeOf(row, entry, entry.TableIndex, entry.Min))];
    }

    /// <summary>For tickets: what the player has picked, by its group row and its unit or item. Refuses what the box doesn't offer.</summary>
    public static Prize Choose(int box, int groupRow, int index)
    {
        var row = Find(box);
        var (entry, _, _) = Rows(row.GroupID).Where(BoxRules.IsShown).SelectMany(top => Odds(row, top, 1, Deepest))
            .FirstOrDefault(offer => offer.Entry.Index == groupRow && offer.Index == index);
        return PrizeOf(row, entry ?? throw Refuse(ResultCode.NotFoundKey), index, entry.Min);
    }

    private static RandomBoxTable Find(int box) => RandomBoxTable.table_.FindData(box) ?? throw Refuse(ResultCode.NotFoundKey);

    private static IEnumerable<RandomBoxGroupTable> Rows(int group) => RandomBoxGroupTable.table_.Values.Where(row => row.Index > 0 && row.GroupID == group);

    /// <summary>Below the first level, rows and items share their chance evenly.</summary>
    private static IEnumerable<(RandomBoxGroupTable Entry, int Index, double Share)> Odds(RandomBoxTable box, RandomBoxGroupTable entry, double share, int depth)
    {
        if (entry.eTableType == TableType.RandomBoxGroup)
        {
            var inner = Rows(entry.TableIndex).Where(row => depth > 0 && BoxRules.IsShown(row)).ToList();
            return inner.SelectMany(row => Odds(box, row, share / inner.Count, depth - 1));
        }
        var choices = Choices(entry, box.eBattleType).ToList();
        return choices.Select(index => (entry, index, share / choices.Count));
    }

    private static IEnumerable<int> Choices(RandomBoxGroupTable entry, BattleType battleType)
    {
        if (entry.eTableType == TableType.UnitTable) return [entry.TableIndex];
        var subType = (ItemSubType)entry.SubType;
        var items = entry.TableIndex != BoxRules.BySubType ? [ItemTable.GetData(entry.TableIndex)]
            : ItemRules.IsSlot(subType) ? BoxRules.Equipment(subType, battleType, entry.Star, entry.Tier) : BoxRules.OfSubType(entry).Take(1);
        return items.Where(item => !BoxRules.IsHidden(item) && BoxRules.Suits(item, battleType)).Select(static item => item.Index);
    }

    private static Prize PrizeOf(RandomBoxTable box, RandomBoxGroupTable entry, int index, int count) => entry.eTableType == TableType.UnitTable
        ? Prize.Unit(index, Math.Max(0, (int)entry.Star), BoxRules.IsSealed(box, entry))
        : new(index, Math.Max(1, count), Seal: BoxRules.IsSealed(box, entry));
}
