/*
 * Deals, resets and plays the prize wheels, the drawing board and the dice board, and mixes event
 * items. All state lies in the EventProgress record: a wheel keeps a seed in Progress and its
 * number of deals in TurnCount, while a board keeps a list of cells, and the dice board uses
 * Progress as the position. Dealt fetches a record and lays out prizes if they are due; Spin, Draw
 * and Roll then take that record, charge the player, change it and grant the prize. Spin always
 * ends in a new deal and Roll does so at the end of a lap, whereas Draw leaves the board as it is.
 */
namespace Server.Features;

/// <summary>The wheels, the drawing board, the dice board and the exchange of event items.</summary>
internal static class EventGames
{
    private const int Why = EventClaims.Why;
    private const double DoubleChance = 0.12;

    /// <summary>The record of a kind that runs, with a board or wheel if it lacks one.</summary>
    public static EventProgress Dealt(EventBook book, EventData kind)
    {
        var record = book.Find(kind) ?? throw Refuse(ResultCode.NotFoundKey);
        // A wheel is due before its first deal, when TurnCount is still 0, or once its step 0 has
        // ended. A board is due while no cells are stored in its text. Other kinds are returned
        // untouched.
        bool isDue = kind switch
        {
            EventData.RouletteEvent or EventData.Roulette_Costume => record.TurnCount == 0 || book.StateOf(record, 0) == EventState.Ended,
            EventData.DrawingBoardEvent or EventData.BlueMarbleEvent => record.TextSetting.Length == 0,
            _ => false,
        };
        if (isDue) Deal(book, record);
        return record;
    }

    /// <summary>New prizes. The turns of a wheel count its deals.</summary>
    public static void Deal(EventBook book, EventProgress record)
    {
        var chance = book.Player.Realm.Chance;
        // The reset comes before the prizes are written, so that it can't disturb the new seed or
        // cells.
        book.RuleOf(record).Reset(book.Now, record);
        // The last branch treats every kind but the two boards as a wheel and overwrites Progress
        // with a seed. Dealt and Reset therefore call this for wheels and boards only.
        if (record.EventType == (short)EventData.DrawingBoardEvent) EventDrawingBoard.SetRewardList(record, DrawingBoard(chance));
        else if (record.EventType == (short)EventData.BlueMarbleEvent) EventDrawingBoard.SetRewardList(record, DiceBoard(chance));
        else (record.Progress, record.TurnCount) = (chance.Between(1, int.MaxValue - 1), record.TurnCount + 1);
    }

    /// <summary>Gives what it has cost.</summary>
    public static int Reset(EventBook book, EventProgress record)
    {
        var kind = (EventData)record.EventType;
        // The cost is worked out before anything is reset, since the drawing board's price depends
        // on how many cells are open. Mission_FullMoon matches only when its step 1 has been
        // rewarded; otherwise it falls through to the refusal, like kinds that can't be reset.
        var (item, cost) = kind switch
        {
            EventData.RouletteEvent => (ItemCode.Gold, EventRouletteEvent.ResetCost),
            EventData.Roulette_Costume => (CostumeWheelRules.ItemsOf(AdminOf(record)).Reset, CostumeWheelRules.ResetCost),
            EventData.DrawingBoardEvent => (ItemCode.Gold, EventDrawingBoard.GetResetCost(Opened(record))),
            EventData.Mission_FullMoon when book.StateOf(record, 1) == EventState.Rewarded => (ItemCode.Gold, EventFullMoon.GetResetCost(record)),
            _ => throw Refuse(ResultCode.IllegalCondition),
        };
        if (cost > 0) book.Player.Pay(item, cost, Why);
        // Mission_FullMoon has no wheel or board to lay out, so its rule is reset without a deal.
        if (kind == EventData.Mission_FullMoon) book.RuleOf(record).Reset(book.Now, record);
        else Deal(book, record);
        return cost;
    }

    /// <summary>All costumes are as likely; of the event's prizes, the two that are also for sale are rarer.</summary>
    public static Rewards Spin(EventBook book, EventProgress record)
    {
        const double RareShare = 0.25;
        var (player, chance) = (book.Player, book.Player.Realm.Chance);
        Prize prize;
        if (record.EventType == (short)EventData.Roulette_Costume)
        {
            player.Pay(CostumeWheelRules.ItemsOf(AdminOf(record)).Spin, CostumeWheelRules.SpinCost, Why);
            // The seed in Progress yields the prizes on the wheel, so they needn't be stored.
            var row = chance.Pick(CostumeWheelRules.Prizes(record.Progress));
            prize = new(row.TableIndex, row.Min);
        }
        else
        {
            player.Pay(EventRouletteEvent.TicketOf(AdminOf(record)), EventRouletteEvent.SpinCost, Why);
            var places = EventRouletteEvent.Wheel(record.Progress).OfType<ContentsShopTable>();
            // Weights are relative. On a wheel with six normal and two rare prizes the total is
            // 6.5, so each rare one comes up in 0.25 / 6.5, or about 4 percent, of spins.
            prize = PrizeOf(chance.Pick(places, static row => row.ShopNum == EventRouletteEvent.NormalGroup ? 1 : RareShare).Index);
        }
        // The prize must be picked before this, because the deal replaces the seed it was picked
        // from.
        Deal(book, record);
        return player.Grant([prize], Why);
    }

    /// <summary>Opens any hidden cell; when there is none left, the board's last prize comes for nothing.</summary>
    public static Rewards Draw(EventBook book, EventProgress record)
    {
        // A Count above 0 marks a cell that hasn't been taken. If none is left, not even the last
        // prize, the draw is refused.
        var left = EventDrawingBoard.GetRewardList(record).FindAll(static cell => cell.Count > 0);
        Require(left.Count > 0, ResultCode.IllegalCondition);
        // Type holds the position, and position 0 is kept for the last prize, so it can't be drawn
        // while other cells are hidden.
        var hidden = left.FindAll(static cell => cell.Type != 0);
        // The price follows from the cells opened so far, so it is paid before this one is marked.
        if (hidden.Count > 0) book.Player.Pay(EventDrawingBoard.ItemOf(AdminOf(record)), EventDrawingBoard.GetReceiveCost(Opened(record)), Why);
        var cell = hidden.Count > 0 ? book.Player.Realm.Chance.Pick(hidden) : left[0];
        book.Mark(record, cell.Type);
        // Evolve is used as a flag for a doubled cell: 0 gives the quantity once, anything else
        // twice.
        return book.Player.Grant([PrizeOf(cell.Id, cell.Evolve == 0 ? 1 : 2)], Why);
    }

    /// <param name="direction">0 is forwards, 1 backwards.</param>
    public static Rewards Roll(EventBook book, EventProgress record, byte direction)
    {
        bool backwards = direction == 1;
        // Directions above 1 are refused, and going back is refused below FirstCellToGoBack.
        Require(direction == 0 || backwards && record.Progress >= DiceBoardRules.FirstCellToGoBack, ResultCode.IllegalCondition);
        book.Player.Pay(AdminOf(record).EventDataValue02, DiceBoardRules.CostOf(backwards), Why);
        int pips = book.Player.Realm.Chance.Between(1, DiceBoardRules.Faces);
        // Going back stops at cell 1: from cell 3 a throw of 5 gives -2, which becomes 1. Going
        // forward isn't capped, as reaching or passing End finishes the lap.
        record.Progress = backwards ? Math.Max(1, record.Progress - pips) : record.Progress + pips;
        if (record.Progress < DiceBoardRules.End)
        {
            // ToList reads the cell before Mark changes the record. A cell whose prize is gone
            // gives an empty list, so the throw is paid for but brings nothing.
            var prizes = EventDrawingBoard.GetRewardList(record).Where(cell => cell.Type == record.Progress && cell.Count > 0).Select(static cell => PrizeOf(cell.Id)).ToList();
            book.Mark(record, (byte)record.Progress);
            return book.Player.Grant(prizes, Why);
        }
        book.Mark(record, 0);
        Deal(book, record);
        // The lap's prize is looked up with TurnCount as it stands after Mark and Deal. If no
        // calendar row has that count, nothing is granted.
        var laps = EventCalendar.RowsOf(record.EventIndex).Where(row => row.CountTimes == record.TurnCount).Take(1);
        return book.Player.Grant(laps.Select(static row => new Prize(row.RewardItem01, row.RewardItemNum01)), Why);
    }

    public static ItemMixResp Mix(Player player, ItemMixReq request)
    {
        // Every check comes before the payment: the recipe must exist, only one mix is made per
        // request, and the exchange event must be running.
        var row = ItemRules.MixRows(MixType.EventItemMix).Find(row => row.Index == request.MixTableIndex) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(request.MixCount == 1, ResultCode.ErrItemCnt);
        Require(new EventBook(player).Find(EventData.EventItemMix) is not null, ResultCode.IllegalCondition);
        player.Pay(Costs.Of(row, 1), Reason.ItemMix);
        return new() { MixTypeValue = request.MixTypeValue, Rewards = player.Grant(row.RewardItem01, row.RewardItemNum01, Reason.ItemMix) };
    }

    private static EventAdminTable AdminOf(EventProgress record) => EventAdminTable.GetData(record.EventIndex);
    private static int Opened(EventProgress record) => EventDrawingBoard.CountTaken(record, EventDrawingBoard.MAXBOARDCOUNT);
    private static List<ContentsShopTable> Goods(ShopType shop) => [.. ContentsShopTable.table_.Values.Where(row => row.eShopType == shop)];

    private static Prize PrizeOf(int goods, int times = 1) => new(ContentsShopTable.GetData(goods).ItemIndex, ContentsShopTable.GetData(goods).ItemQuantity * times);

    /// <summary>Each prize lies there at least once; those with higher numbers fill most of the rest.</summary>
    private static List<Reward> DrawingBoard(Chance chance)
    {
        // Splits the shop's goods in two: true holds candidates for the last prize, false those
        // for the hidden cells.
        var goods = Goods(ShopType.DrawingBoardEvent).ToLookup(static row => row.ShopNum == EventDrawingBoard.COMPLETE_REWARD_SHOPNUM);
        // The weight grows with the square of ShopNum - 1: number 3 weighs 4 and number 5 weighs
        // 16, so the latter fills four times as many of the spare cells on average.
        var more = Enumerable.Range(0, EventDrawingBoard.MAXBOARDCOUNT).Select(_ => chance.Pick(goods[false], static row => Math.Pow(row.ShopNum - 1, 2)));
        // One of each comes first and the random ones after, so Take cuts off only random ones as
        // long as the goods fit on the board. Shuffling comes last, or the guaranteed ones would
        // lie in the first cells.
        var cells = chance.Shuffled(goods[false].Concat(more).Take(EventDrawingBoard.MAXBOARDCOUNT));
        // Cell 0 is the last prize and is never doubled. The others are numbered from 1, each with
        // a 12 percent chance of being double.
        return [Cell(0, chance.Pick(goods[true].ToList())), .. cells.Select((row, i) => Cell(i + 1, row, chance.Happens(DoubleChance)))];
    }

    private static List<Reward> DiceBoard(Chance chance)
    {
        const double UsualWeight = 3;
        var goods = Goods(ShopType.BlueMarbleEvent);
        // Cells run from 1 to End - 1. End needs none, because Roll closes the lap there instead
        // of looking for a prize.
        return [.. Enumerable.Range(1, DiceBoardRules.End - 1)
            .Select(position => Cell(position, chance.Pick(goods, static row => row.ShopNum is DiceBoardRules.SpecialPrize or DiceBoardRules.HiddenPrize ? 1 : UsualWeight)))];
    }

    /// <summary>
    /// The position is stored in a byte, so a board can't number its cells beyond 255.
    /// </summary>
    private static Reward Cell(int position, ContentsShopTable row, bool isDouble = false) => new() { Type = (byte)position, Id = row.Index, Count = 1, Evolve = isDouble ? 1 : 0 };
}
