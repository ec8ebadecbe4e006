namespace Server.Features;

/// <summary>The one way in which a player pays. What can't be paid refuses the request, with the code that names what is lacking.</summary>
internal static class Payments
{
    extension(Player player)
    {
        /// <summary>How much the player has of a currency, a ticket or a stack. Sapphires count the bought and the given ones.</summary>
        public long Count(int code) => Currency.Of(code) is { } currency
            ? currency.Held(player) + (code == ItemCode.BlueDia ? player.User.FreeBlueDia : 0)
            : player.Items.Find(stack => stack.Id == code)?.Count ?? 0;

        /// <summary>A count below 1 is refused, since it may come from a request: don't call this for what is free.</summary>
        public void Pay(int code, long count, int reason)
        {
            var currency = Currency.Of(code);
            Require(count >= 1, ResultCode.ErrItemCnt);
            Require(player.Count(code) >= count, currency?.Lack ?? ResultCode.InsufficientItem);
            if (currency is null) TakeFromStack(player, code, (int)count);
            else TakeFromBalance(player, currency, count, reason);
            player.Report(new Spent(code, count, reason));
        }

        /// <summary>For <see cref="Costs"/> of a design row. Gives what was taken, for answers that list it.</summary>
        public List<Item> Pay(IEnumerable<Cost> costs, int reason)
        {
            var sums = costs.GroupBy(static cost => cost.Code, static (code, same) => new Cost(code, same.Sum(static cost => cost.Count))).ToList();
            foreach (var (code, count) in sums) player.Pay(code, count, reason);
            return sums.ConvertAll(static cost => new Item { Id = cost.Code, Count = (int)cost.Count });
        }

        /// <summary>Takes pieces out of the bag for good. Refuses none at all, and any that is named twice, worn, locked or the target.</summary>
        public List<EquipItem> GiveUp(List<long>? serials, long target = 0)
        {
            Require(serials is { Count: > 0 } && !serials.Contains(target));
            return serials.ConvertAll(serial =>
            {
                int at = player.Equipment.FindIndex(piece => piece.Serial == serial);
                Require(at >= 0, ResultCode.ErrEquipData);
                var piece = player.Equipment[at];
                Require(!piece.Lock, ResultCode.ItemLockState);
                player.Equipment.RemoveAt(at);
                return piece;
            });
        }
    }

    private static void TakeFromStack(Player player, int code, int count)
    {
        int at = player.Items.FindIndex(stack => stack.Id == code);
        if ((player.Items[at].Count -= count) == 0) player.Items.RemoveAt(at);
    }

    private static void TakeFromBalance(Player player, Currency currency, long count, int reason)
    {
        // Only sapphires can fall short here: the bought ones go first, as the client counts them.
        long own = Math.Min(count, currency.Held(player));
        currency.Add(player, -own);
        if (own < count) player.User.FreeBlueDia -= (int)(count - own);
        if (currency.Ticket == 0) return;
        player.Push(new EntryTicketConsumed { EntryType = currency.Ticket, Count = (int)count, Reason = reason, Remaining = (int)currency.Held(player) });
    }
}
