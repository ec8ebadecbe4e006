/*
 * Runs two prize boards, one with cells to uncover and one walked by dice. A board is due when the
 * record's text is empty; LayOut then writes the cells that the subclass makes in Cells. Play
 * reads the cells back from that text, marks the step through the book and grants what the cell
 * holds. Both boards take their prizes from shop rows.
 */
namespace Server.Features;

/// <summary>A board of prizes, whose cells stand in the record's text.</summary>
internal abstract class EventBoard(EventData kind) : EventGame(kind)
{
    protected abstract IEnumerable<Reward> Cells(Chance chance);

    protected override bool IsDue(EventBook book, EventProgress record) => record.TextSetting.Length == 0;
    protected override void LayOut(EventProgress record, Chance chance) => EventDrawingBoard.SetRewardList(record, [.. Cells(chance)]);

    protected static List<ContentsShopTable> Goods(ShopType shop) => [.. ContentsShopTable.table_.Values.Where(row => row.eShopType == shop)];
    /// <summary>
    /// Type carries the position on the board, a Count above 0 means the cell can still be won, and
    /// Evolve 1 marks a doubled prize.
    /// </summary>
    protected static Reward Cell(int position, ContentsShopTable row, bool isDouble = false) => new() { Type = (byte)position, Id = row.Index, Count = 1, Evolve = isDouble ? 1 : 0 };
}

internal sealed class DrawingBoard() : EventBoard(EventData.DrawingBoardEvent)
{
    private const double DoubleChance = 0.12;

    public override ShopType Sale => ShopType.DrawingBoardEvent;

    /// <summary>The picture behind the cells follows from the count of boards.</summary>
    protected override void LayOut(EventProgress record, Chance chance)
    {
        base.LayOut(record, chance);
        record.TurnCount++;
    }

    /// <summary>Opens any hidden cell; when there is none left, the board's last prize comes for nothing.</summary>
    public override Rewards Play(EventBook book, EventProgress record, byte step)
    {
        var left = EventDrawingBoard.GetRewardList(record).FindAll(static cell => cell.Count > 0);
        Require(left.Count > 0, ResultCode.IllegalCondition);
        var hidden = left.FindAll(static cell => cell.Type != 0);
        // Once no hidden cell is left, the only one remaining is cell 0, the last prize.
        var cell = hidden.Count > 0 ? book.Player.Realm.Chance.Pick(hidden) : left[0];
        book.Mark(record, cell.Type);
        return book.Player.Grant([PrizeOf(cell.Id, cell.Evolve == 0 ? 1 : 2)], Why);
    }

    /// <summary>
    /// The last prize can be bought only while its cell is still unclaimed, and only the one on
    /// this board.
    /// </summary>
    public override bool Sells(EventProgress record, ContentsShopTable goods) =>
        EventDrawingBoard.GetRewardList(record).Exists(cell => cell is { Type: 0, Count: > 0 } && cell.Id == goods.Index);

    /// <summary>Each prize lies there at least once; those with higher numbers fill most of the rest.</summary>
    protected override IEnumerable<Reward> Cells(Chance chance)
    {
        var goods = Goods(Sale).ToLookup(static row => row.ShopNum == EventDrawingBoard.COMPLETE_REWARD_SHOPNUM);
        // The weight is the square of ShopNum minus 1: 1 weighs 0, 2 weighs 1, 3 weighs 4 and 4
        // weighs 9.
        var more = Enumerable.Range(0, EventDrawingBoard.MAXBOARDCOUNT).Select(_ => chance.Pick(goods[false], static row => Math.Pow(row.ShopNum - 1, 2)));
        // The single copies come first, so that Take cuts off extras before them; shuffling comes
        // last, to hide that order.
        var cells = chance.Shuffled(goods[false].Concat(more).Take(EventDrawingBoard.MAXBOARDCOUNT));
        // Position 0 is kept for the last prize, so the hidden cells start at 1.
        return [Cell(0, chance.Pick(goods[true].ToList())), .. cells.Select((row, i) => Cell(i + 1, row, chance.Happens(DoubleChance)))];
    }
}

internal sealed class DiceBoard() : EventBoard(EventData.BlueMarbleEvent)
{
    private const double UsualWeight = 3;

    /// <param name="step">0 is forwards, 1 backwards.</param>
    public override Rewards Play(EventBook book, EventProgress record, byte step)
    {
        bool backwards = step == 1;
        Require(step == 0 || backwards && record.Progress >= DiceBoardRules.FirstCellToGoBack, ResultCode.IllegalCondition);
        int pips = book.Player.Realm.Chance.Between(1, DiceBoardRules.Faces);
        // Going back stops at cell 1: 6 pips from cell 4 give 1, not -2.
        record.Progress = backwards ? Math.Max(1, record.Progress - pips) : record.Progress + pips;
        if (record.Progress < DiceBoardRules.End)
        {
            // ToList settles the prizes before Mark runs, as the filter would otherwise read
            // record.Progress later. A cell already emptied gives an empty list.
            var prizes = EventDrawingBoard.GetRewardList(record).Where(cell => cell.Type == record.Progress && cell.Count > 0).Select(static cell => PrizeOf(cell.Id)).ToList();
            book.Mark(record, (byte)record.Progress);
            return book.Player.Grant(prizes, Why);
        }
        // Reaching or passing End finishes the lap, and surplus pips are not carried over.
        book.Mark(record, 0);
        Deal(book, record);
        // A lap pays only if a row names exactly this TurnCount; otherwise the grant is empty.
        var laps = EventCalendar.RowsOf(record.EventIndex).Where(row => row.CountTimes == record.TurnCount).Take(1);
        return book.Player.Grant(laps.Select(static row => new Prize(row.RewardItem01, row.RewardItemNum01)), Why);
    }

    protected override IEnumerable<Reward> Cells(Chance chance)
    {
        var goods = Goods(ShopType.BlueMarbleEvent);
        // A special or hidden prize is a third as likely as any other row.
        return Enumerable.Range(1, DiceBoardRules.End - 1)
            .Select(position => Cell(position, chance.Pick(goods, static row => row.ShopNum is DiceBoardRules.SpecialPrize or DiceBoardRules.HiddenPrize ? 1 : UsualWeight)));
    }
}
