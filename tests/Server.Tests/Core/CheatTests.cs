/*
 * Sends forged requests of every kind the realm handles and looks for any that harm the game's
 * economy. For each kind both players are first made rich, then requests are made up or varied
 * from those that got furthest. Try compares the wealth of sender and victim before and after, and
 * names the first harm it finds. Wealth reduces a player to amounts by key, which Change and
 * IsGift then compare. The players and the realm live on through the whole run, so a request meets
 * what earlier ones left behind.
 */
using Halvex;
using Qel.Tables;

namespace Server.Tests.Core;

public class CheatTests : ServerWorld
{
    /// <summary>
    /// Plenty is the stock of each currency that Enrich fills up to. MostClaims is how many repeats
    /// in a row must pay before a reward counts as endless.
    /// </summary>
    private const int Plenty = 1_000_000, MostClaims = 20;

    /// <summary>Keys of what has no number of its own.</summary>
    private const long Presents = -1, Sales = -2;

    /// <summary>More than any one honest request brings of a thing.</summary>
    private const long Windfall = 20_000_000;

    /// <summary>
    /// Set CHEAT_TRIES for a longer search; missing or unreadable, it gives 40. The number also
    /// seeds the forger, so another number means other requests and not just more of them.
    /// </summary>
    private static readonly int tries = int.TryParse(Environment.GetEnvironmentVariable("CHEAT_TRIES"), out int asked) ? asked : 40;

    /// <summary>
    /// Field initializers run before the constructor's body, so this still gets the handler that
    /// was there before the silent one. It is static, and Dispose has to put it back for the tests
    /// that follow.
    /// </summary>
    private readonly Action<string> logMissingRow = DataHost.LogError;

    // Most forged keys name no row.
    public CheatTests() => DataHost.LogError = static _ => { };

    public override void Dispose()
    {
        DataHost.LogError = logMissingRow;
        base.Dispose();
    }

    [Fact]
    public void Whatever_a_request_says_and_however_often_it_is_refused_or_harmless()
    {
        AddSamplePlayers(12);
        var victim = LogIn("victim");
        // The ids are passed as functions because they change during the run: the forger can ask
        // for those that exist at that moment.
        var (forger, harm) = (new Forger(seed: tries, () => [.. IdsOf(Me), .. PapersOf(Me)], () => [.. IdsOf(victim), .. PapersOf(victim)]), new SortedDictionary<string, string>());
        foreach (var kind in Realm.Handlers.RequestTypes.OrderBy(static kind => kind.Name).ToList())
        {
            // Earlier kinds may have spent or lost things, so the stock is filled up again before
            // each kind.
            Enrich(Me);
            Enrich(victim);
            // Whatever has got a new answer has got further, and is varied.
            Dictionary<int, Event> furthest = [];
            for (int i = 0; i < tries; i++)
            {
                // The first try and every third one are made from scratch. The others vary the
                // latest accepted request (code 0) or, if there is none yet, any of the refused
                // ones, one being kept for each result code.
                var request = furthest.Count > 0 && i % 3 > 0 ? forger.Vary(furthest.GetValueOrDefault(0) ?? forger.Any([.. furthest.Values])) : forger.New(kind);
                var (code, what) = Try(request, victim);
                furthest[code] = request;
                // Keeps the first find for each kind, which is enough to report it.
                if (what is not null) harm.TryAdd(kind.Name, $"{what}: {request}");
            }
        }
        Assert.True(harm.Count == 0, string.Join("\n\n", harm.Values.Select(static text => text[..Math.Min(text.Length, 900)])));
    }

    private (int Code, string? Harm) Try(Event request, Player victim)
    {
        var (before, others) = (Wealth(Me), Wealth(victim));
        // Whatever isn't an explicit refusal counts as code 0, including having no response.
        int code = Send(request) is Response { Result: false } refusal ? refusal.ResultCode : 0;
        var (once, theirs) = (Wealth(Me), Wealth(victim));
        // An accepted request is sent again unchanged, to see whether it pays twice. After a
        // refusal, twice equals once and no repeated gift is found.
        if (code == 0) Send(request);
        var twice = Wealth(Me);
        string? fault = Faults.FirstOrDefault();
        // Emptied so that a fault isn't blamed on the next request.
        Faults.Clear();
        // The first match wins, and a server fault goes before everything else. KeepsPaying comes
        // last in its conditions because it sends up to 20 more requests and changes the realm.
        return (code, fault
            ?? (Change(others, Wealth(victim)).Any(static change => change < 0) ? "It takes from somebody else"
            : twice.Values.Any(static held => held < 0) ? "It leaves a debt"
            : Change(before, once).Any(static change => change > Windfall) ? "It brings a windfall"
            : IsGift(before, once) && IsGift(once, twice) && KeepsPaying(request, Me) ? "It pays again and again"
            : IsGift(others, theirs) && !Change(before, once).Any(static change => change < 0) && KeepsPaying(request, victim) ? "It pays somebody else again and again"
            : IdsOf(Me).Intersect(IdsOf(victim)).Any() ? "Two players own one thing" : null));
    }

    // Some counts have earned several claims, but they run dry.
    private bool KeepsPaying(Event request, Player whom) => Enumerable.Range(0, MostClaims).All(_ =>
    {
        var before = Wealth(whom);
        Send(request);
        return IsGift(before, Wealth(whom));
    });

    /// <summary>
    /// A gift raises something and lowers nothing. Gold from 100 to 90 and a potion from 0 to 1 is
    /// a trade; the potion alone is a gift.
    /// </summary>
    private static bool IsGift(Dictionary<long, long> before, Dictionary<long, long> after) =>
        Change(before, after).ToList() is var changes && changes.Exists(static change => change > 0) && !changes.Exists(static change => change < 0);

    /// <summary>
    /// A key missing on one side counts as 0, so a new thing is a gain and a vanished one a loss.
    /// </summary>
    private static IEnumerable<long> Change(Dictionary<long, long> before, Dictionary<long, long> after) =>
        before.Keys.Union(after.Keys).Select(thing => after.GetValueOrDefault(thing) - before.GetValueOrDefault(thing));

    private static long[] IdsOf(Player player) =>
        [player.Id, .. player.Heroes.Select(static hero => hero.HeroId), .. player.Spirits.Select(static spirit => spirit.SpiritId), .. player.Equipment.Select(static piece => piece.Serial)];

    /// <summary>The mails and the sales in the market.</summary>
    private long[] PapersOf(Player player) =>
        [.. player.Own<Mailbox>().Mails.Select(static mail => mail.Id), .. Realm.Store.All<Listing>().Where(listing => listing.Seller == player.Id).Select(static listing => listing.RegNum)];

    /// <summary>
    /// The first id is the player's own and no possession, so it is skipped. A sale counts while it
    /// is listed and after it is sold, so a purchase by somebody else isn't seen as a loss.
    /// ToDictionary throws on a double key, so the ids, the item numbers and the two negative keys
    /// must not overlap.
    /// </summary>
    private Dictionary<long, long> Wealth(Player player) => IdsOf(player).Skip(1).Select(static id => (id, 1L))
        .Append((Presents, player.Own<Mailbox>().Mails.Count(static mail => mail.Attachment is not null)))
        .Append((Sales, Realm.Store.All<Listing>().Count(listing => listing.Seller == player.Id) + player.Own<TradeLog>().Sold.Count))
        .Concat(ItemTable.table_.Values.Where(static item => Currency.Of(item.Index) is not null).Select(item => ((long)item.Index, player.Count(item.Index))))
        .Concat(player.Items.Where(static stack => Currency.Of(stack.Id) is null).Select(static stack => ((long)stack.Id, (long)stack.Count))).ToDictionary();

    private void Enrich(Player player) => Realm.Change(() =>
    {
        player.Profile.Level = 60;
        foreach (var item in ItemTable.table_.Values.Where(static item => item.eItemType != ItemType.Equipment && item.Index != ItemCode.UserExp))
        {
            // Fills up to 50 of a thing or a million of a currency, within the room there is. With
            // enough in stock the result is 0 or less, and nothing is granted or taken.
            long wanted = Math.Min(player.RoomFor(item.Index), (Currency.Of(item.Index) is null ? 50 : Plenty) - player.Count(item.Index));
            if (wanted > 0 && (Currency.Of(item.Index) is not null || item.StackType == 1)) player.Grant(item.Index, (int)wanted, Reason.None);
        }
        // Tops equipment up to twelve pieces: with 5 held it takes 7, with 12 or more none.
        var pieces = ItemTable.table_.Values.Where(static item => item.eItemType == ItemType.Equipment).Take(12 - Math.Min(player.Equipment.Count, 12));
        player.Grant([.. pieces.Select(static item => new Prize(item.Index, 1)), .. player.Spirits.Count < 2 ? [Prize.Unit(3001)] : Array.Empty<Prize>()], Reason.None);
        while (player.Heroes.Count < 12) player.AddHero(UnitTable.GetData(101), evolve: 1);
        while (player.Own<Mailbox>().Mails.Count < 3) player.SendMail(MailType.LoginReward, new Prize(ItemCode.Gold, 10));
        // There are at least three mails by now, so a length of 3 means that no sale is open and
        // one is needed.
        if (PapersOf(player).Length > 3) return;
        var hero = player.AddHero(UnitTable.GetData(101), evolve: 1, seal: true);
        // The sale needs its number before it is stored, because the store files it under that
        // number.
        var sale = Listing.TakeFrom(player, new() { SearchType = AuctionSearchType.SearchHero, Serial = hero.HeroId, ItemId = hero.Unit, Price = 100 });
        (sale.RegNum, sale.Created, sale.Expires) = (Realm.NextId("listing", 1), Realm.Now, Realm.Now.AddDays(1));
        Realm.Store.Put(sale.RegNum, sale);
    });
}
