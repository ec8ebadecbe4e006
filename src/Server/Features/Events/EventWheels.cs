/*
 * Plays the two prize wheels on top of EventGame, which creates each concrete class by reflection;
 * a new wheel therefore needs a constructor without parameters. Play has the subclass draw a prize
 * from the seed in Progress, deals a new wheel and grants the prize. It charges nothing itself, so
 * the caller has to take the price beforehand.
 */
namespace Server.Features;

/// <summary>A wheel of prizes, which follow from the seed in the record; the record's turns count the deals.</summary>
internal abstract class EventWheel(EventData kind) : EventGame(kind)
{
    public override Rewards Play(EventBook book, EventProgress record, byte step)
    {
        // Drawing comes before the deal, which overwrites the seed that the prizes follow from.
        var prize = Draw(record, book.Player.Realm.Chance);
        Deal(book, record);
        return book.Player.Grant([prize], Why);
    }

    protected abstract Prize Draw(EventProgress record, Chance chance);

    protected override bool IsDue(EventBook book, EventProgress record) => record.TurnCount == 0 || book.StateOf(record, 0) == EventState.Ended;
    protected override void LayOut(EventProgress record, Chance chance) => (record.Progress, record.TurnCount) = (chance.Between(1, int.MaxValue - 1), record.TurnCount + 1);
}

/// <summary>The two prizes that are also for sale are rarer.</summary>
internal sealed class PrizeWheel() : EventWheel(EventData.RouletteEvent)
{
    private const double RareShare = 0.25;

    public override ShopType Sale => ShopType.RouletteEvent;

    /// <summary>
    /// Only a rare prize that lies on the wheel of the current seed can be bought, so an offer
    /// lapses with the next deal.
    /// </summary>
    public override bool Sells(EventProgress record, ContentsShopTable goods) =>
        goods.ShopNum != EventRouletteEvent.NormalGroup && EventRouletteEvent.Wheel(record.Progress).Contains(goods);

    protected override Prize Draw(EventProgress record, Chance chance) => PrizeOf(chance
        .Pick(EventRouletteEvent.Wheel(record.Progress).OfType<ContentsShopTable>(), static row => row.ShopNum == EventRouletteEvent.NormalGroup ? 1 : RareShare).Index);
}

/// <summary>All costumes are as likely.</summary>
internal sealed class CostumeWheel() : EventWheel(EventData.Roulette_Costume)
{
    protected override Prize Draw(EventProgress record, Chance chance)
    {
        var row = chance.Pick(CostumeWheelRules.Prizes(record.Progress));
        return new(row.TableIndex, row.Min);
    }
}
