namespace Server.Features;

/// <summary>An event that is played for prizes. Every class that derives this is found by itself; wheels and boards lie in the players' records.</summary>
internal abstract class EventGame(EventData kind)
{
    protected const int Why = EventClaims.Why;

    private static readonly Dictionary<EventData, EventGame> games = typeof(EventGame).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(EventGame)) && !type.IsAbstract)
        .Select(static type => (EventGame)Activator.CreateInstance(type)!).ToDictionary(static game => game.Kind);

    public EventData Kind => kind;

    /// <summary>The shop that also sells prizes of it, which ends the wheel or board.</summary>
    public virtual ShopType Sale => ShopType.None;

    public static EventGame? Of(EventData kind) => games.GetValueOrDefault(kind);
    public static EventGame? SellingIn(ShopType shop) => games.Values.FirstOrDefault(game => game.Sale == shop && shop != ShopType.None);

    /// <summary>The record of a kind that runs, with prizes if it lacks them.</summary>
    public static EventProgress Dealt(EventBook book, EventData kind)
    {
        var record = book.Find(kind) ?? throw Refuse(ResultCode.NotFoundKey);
        if (Of(kind) is { } game && game.IsDue(book, record)) game.Deal(book, record);
        return record;
    }

    /// <summary>New prizes.</summary>
    public void Deal(EventBook book, EventProgress record)
    {
        book.RuleOf(record).Reset(book.Now, record);
        LayOut(record, book.Player.Realm.Chance);
    }

    /// <summary>A turn, which is paid for.</summary>
    /// <param name="step">As the player has chosen.</param>
    public abstract Rewards Play(EventBook book, EventProgress record, byte step);

    public virtual bool Sells(EventProgress record, ContentsShopTable goods) => false;

    protected abstract bool IsDue(EventBook book, EventProgress record);
    protected abstract void LayOut(EventProgress record, Chance chance);

    protected static Prize PrizeOf(int goods, int times = 1) => new(ContentsShopTable.GetData(goods).ItemIndex, ContentsShopTable.GetData(goods).ItemQuantity * times);
}
