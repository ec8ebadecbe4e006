/*
 * Maps each kind of event to its icon, colour and scene, and to two functions: Open, which leads
 * to its screen, and Prizes, which lists what its poster shows. Callers get an entry through Of
 * and pass the event's admin row to those functions, so one entry serves every event of its kind.
 * The private methods at the end read the tables for Prizes and return pairs of item and count.
 * Nothing is read from them until Prizes is called.
 */
using Qel.Helpers;
using Qel.Shared;
using static EventScenes;
using static Qel.Helpers.ContentHelper;
using static Qel.Shared.EventData;
using Event = Qel.Logics.Event;

/// <summary>How a kind of event is presented, and where it leads.</summary>
/// <param name="Sign">The icon of its entry in the menu.</param>
/// <param name="Colour">What its window and its cards are dyed in; nothing for the usual violet.</param>
/// <param name="Scene">Who presents it, and where; nothing for whoever is free.</param>
public sealed record EventKind(string Sign, string Colour = "", Scene? Scene = null)
{
    /// <summary>
    /// Shared by the two kinds that count summons of equipment. It must stand above kinds, because
    /// static fields are set in the order they are written and kinds would otherwise pick up null.
    /// </summary>
    private static readonly Scene smithy = new("hall_smithy", Torgen, "akimbo", "hammer");
    private static readonly Scene stamps = new("meadow_kite", SaffiLark, "hosting", "stamp");
    /// <summary>
    /// Serves kinds that have no entry, and is the base that Access_event copies with other prizes.
    /// Like the scenes, it must be set before kinds.
    /// </summary>
    private static readonly EventKind usual = new("star");

    /// <summary>
    /// An entry without Open does nothing when opened, and one without Prizes shows the steps of
    /// its own event. The entries are set through the indexer, so a kind written twice raises no
    /// error and the later entry wins.
    /// </summary>
    private static readonly Dictionary<EventData, EventKind> kinds = new()
    {
        [GuideMission] = new("scroll", "sky", new("meadow_office", Bramwick, "akimbo", "flag")) { Open = _ => OnDailyMission() },
        [PlayTime] = new("hourglass", "rose", new("meadow_tea", Saffra, "hosting", "tray")) { Open = _ => OnConnectionReward() },
        [Login_7Days] = new("gift", "sun", new("meadow_honey", Ysolt, "bringing", "gift"))
            { Open = _ => OnAttendance7(null), Prizes = Days },
        [Login_28Days] = new("calendar", "leaf", new("hall_midnight", Linnet, "confiding", "key"))
            { Open = _ => OnAttendance28(null), Prizes = Days },
        [Special_7Days] = new("lantern", "night", new("meadow_lanterns", Tallowmere, "greeting", "lantern"))
            { Open = _ => OnAttendanceSpecial(null), Prizes = Days },
        [Access_event] = usual with { Prizes = Days },
        [MileageEvent] = new("book", "", new("hall_tales", Pageturner, "bringing", "book")) { Open = _ => OnGachaShop() },
        [SummonEvent] = new("book"),
        [HeroInformation] = new("helmet"),
        [HotTimeEvent] = new("fire", "", new("meadow_embers", JollyRusk, "rejoicing", "none")),
        [HeroSummonNum] = new("star", "sun", Summoner),
        [SealSummonNum] = new("book", "sun", Summoner),
        [EquipSummonNum] = new("star", "ember", smithy),
        [SealEquipSummonNum] = new("sword", "ember", smithy),
        [SealAccessoriesSummonNum] = new("ring", "leaf", new("hall_kings", Opal, "bringing", "chest_gem_red_gem_blue_gem_green")),
        [ContentsShop] = new("shop", "", new("meadow_harbour", Penny, "waving", "none"))
            { Open = OpenShop, Prizes = static row => Goods((ShopType)row.EventDataValue01) },
        [MissionShop_All] = new("shop") { Open = OpenShop },
        [CostumeShop] = new("hat", "", new("hall_laundry", Thistledown, "content", "none")) { Open = _ => OnCostumeShop() },
        [Roulette_Costume] = new("hat", "", new("hall_laundry", Opal, "akimbo", "tickets")) { Open = _ => OnCostumeRoulette() },
        [RouletteEvent] = new("ticket", "night", new("meadow_stage", CinderJack, "hosting", "tickets"))
            { Open = _ => OnRouletteEvent(), Prizes = _ => Goods(ShopType.RouletteEvent).Reverse() },
        [DrawingBoardEvent] = new("chest", "wine", new("hall_ballroom", Dewey, "bringing", "gift"))
            { Open = _ => OnDrawingBoardEvent(), Prizes = _ => Goods(ShopType.DrawingBoardEvent) },
        [BlueMarbleEvent] = new("dice", "leaf", new("meadow_green", Fennimore, "waving", "none"))
            { Open = _ => OnBlueMarbleEvent(), Prizes = _ => Goods(ShopType.BlueMarbleEvent) },
        [EventItemMix] = new("candy", "rose", new("hall_kitchen", Halvard, "akimbo", "tray"))
            { Open = _ => OnSummerEvent(), Prizes = Mixes },
        [Mission_FullMoon] = new("dark") { Open = _ => OnFillGaugeEvent() },
        [ServiceTransfer_Mission_Clear] = new("scroll", "", new("hall_maps", Pim, "greeting", "letters")),
        [Payback] = new("card", "", stamps) { Open = _ => OnPaybackEvent(), Prizes = OfAllCards },
        [Payback_Group_01] = new("red_card", "ember", stamps),
        [Payback_Group_02] = new("blue_card", "sky", stamps),
        [Payback_Group_03] = new("green_card", "leaf", stamps),
        [Payback_Group_04] = new("gold_card", "sun", stamps),
    };

    /// <summary>Leads to its screen, where it has one.</summary>
    public Action<EventAdminTable> Open { get; init; } = static _ => { };

    /// <summary>What its poster shows, the best first.</summary>
    public Func<EventAdminTable, IEnumerable<(int Item, int Count)>> Prizes { get; init; } = static row => Steps(row.Index);

    /// <summary>
    /// Gives the star entry for an unlisted kind, so the result is never null.
    /// </summary>
    public static EventKind Of(EventData kind) => kinds.GetValueOrDefault(kind, usual);

    /// <summary>
    /// PVPShop is the lower bound: a smaller number in the row opens PVPShop, and a greater one is
    /// passed on unchanged.
    /// </summary>
    private static void OpenShop(EventAdminTable row) => OpenContentsShop((ShopType)Math.Max(row.EventDataValue01, (int)ShopType.PVPShop));

    /// <summary>
    /// Joins the steps of all sub-events and then reverses the whole, so the last card comes first
    /// as well. Card A with steps 1 and 2 and card B with 3 and 4 give 4, 3, 2, 1. Without
    /// sub-events the list is empty.
    /// </summary>
    private static IEnumerable<(int, int)> OfAllCards(EventAdminTable row) =>
        (Event.instance.GetSubEventInfoList(row.Index) ?? []).SelectMany(static card => Steps(card.EventIndex)).Reverse();

    /// <summary>
    /// The row plays no part: all recipes of this mix type are listed, each with its first reward
    /// only.
    /// </summary>
    private static IEnumerable<(int, int)> Mixes(EventAdminTable row) =>
        ItemHelper.GetItemMixTables(MixType.EventItemMix).Select(static recipe => (recipe.RewardItem01, recipe.RewardItemNum01));

    /// <summary>
    /// The row's first value selects the set of login rewards. They are reversed to put the last
    /// day's gift in front.
    /// </summary>
    private static IEnumerable<(int, int)> Days(EventAdminTable row) =>
        LoginRewards.Of(row.EventDataValue01).Select(static day => (day.RewardItem, day.RewardItemNum)).Reverse();

    /// <summary>
    /// Takes the index of an event's admin row, and only the first reward of each step.
    /// </summary>
    private static IEnumerable<(int, int)> Steps(int adminIndex) =>
        Event.instance.GetEventDataTableList(adminIndex).Select(static step => (step.RewardItem01, step.RewardItemNum01));

    /// <summary>
    /// Goes through the whole shop table and keeps its order, so a caller that wants the last goods
    /// first reverses the result itself, as RouletteEvent does.
    /// </summary>
    private static IEnumerable<(int, int)> Goods(ShopType shop) => ContentsShopTable
        .table_.Values.Where(goods => goods.eShopType == shop).Select(static goods => (goods.ItemIndex, goods.ItemQuantity));
}
