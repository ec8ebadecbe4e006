using Qel.Objects;
using Qel.Shared;
using QelMessenger;

namespace Qel.Events.Trade;

/// <summary>One thing that has changed hands.</summary>
/// <param name="Id">A hero's id, a piece's serial or an item's code.</param>
public sealed record TradedThing(eExchangeType Type, long Id, int Count);

/// <summary>A trade has brought the player something.</summary>
public class TradeDone : Messenger<TradeDone>
{
    /// <summary>Numbers of texts; no description with 0.</summary>
    public int title, text;
    public List<TradedThing> lines = [];

    public static void Tell(int title, int text, List<TradedThing> lines)
    {
        (TempInstance.title, TempInstance.text, TempInstance.lines) = (title, text, lines);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (title, text, lines) = (0, 0, []);
}

/// <summary>Something of the player's is on offer now.</summary>
public class MarketSaleRegistered : Messenger<MarketSaleRegistered>;

/// <summary>What a thing on offer has cost of late.</summary>
public class MarketPricesReceived : Messenger<MarketPricesReceived>
{
    public ExchangeItem? item;
    public int average, highest, lowest;

    public static void Tell(ExchangeItem item, int average, int highest, int lowest)
    {
        TempInstance.item = item;
        TempInstance.average = average;
        TempInstance.highest = highest;
        TempInstance.lowest = lowest;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (item, average, highest, lowest) = (null, 0, 0, 0);
}
