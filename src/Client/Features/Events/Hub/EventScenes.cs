/*
 * Chooses the place, presenter, pose and colour for events, gauges and shops. Of starts from an
 * event's admin row and answers with a fixed scene for the kind, a scene by gauge type, or one of
 * the usual five by the row's index. ColourOf is asked separately and has to be kept in step with
 * Of by hand. All the choices are fixed in code; only the gauge type is looked up while running.
 */
using Qel.Shared;
using Event = Qel.Logics.Event;
using GaugeKind = Qel.Logics.Event.FillGaugeEventType;

/// <summary>Each event is told at a place of its own, by somebody who belongs there, in a colour that suits both.</summary>
public static class EventScenes
{
    /// <summary>
    /// The numbers are skins. They become the Host of a Scene or the result of SellerAt, and Model
    /// turns them into text to find the portrait, so a wrong number still compiles and shows
    /// somebody else.
    /// </summary>
    private const int Penny = 52, Pageturner = 352;
    private const int Bramwick = 101, Ysolt = 103, Halvard = 104, Torgen = 106;
    private const int Pim = 201, CinderJack = 203, Aurelio = 206;
    private const int Dewey = 301, Fennimore = 302, Lumi = 303, Saffra = 305, Thistledown = 307, Opal = 331;
    private const int Tallowmere = 401, JollyRusk = 402, Linnet = 404, Coralie = 408;
    private const int Tobin = 501, SaffiLark = 502, HushHollow = 503, Weathervane = 507, LadyMoth = 508;

    /// <summary>
    /// Picked by the remainder of the row's index, so an event keeps its scene from one visit to
    /// the next. Index 12 gives 12 % 5 = 2, which is Ysolt at snow_roses. Adding, removing or
    /// moving an entry gives other scenes to events that are already running.
    /// </summary>
    private static readonly Scene[] usual =
    [
        new("meadow_green", Tobin, "waving", "none"),
        new("meadow_kite", Pim, "rejoicing", "none"),
        new("snow_roses", Ysolt, "telling"),
        new("meadow_bottle", Dewey, "content", "none"),
        new("hall_aviary", Linnet, "proud"),
    ];

    /// <param name="Host">The skin of who presents it.</param>
    /// <param name="Pose">One of those of portraits: "hosting", "greeting", "akimbo" or "confiding" for what one hand carries,
    /// "bringing" for both.</param>
    /// <param name="Carries">What tells the event, in place of his weapons; none for these.</param>
    /// <param name="Beside">A thing that stands beside him.</param>
    public sealed record Scene(string Place, int Host, string Pose, string Carries = "", string Beside = "")
    {
        /// <summary>
        /// An empty Carries adds nothing to the address, while "none" is passed on like any other
        /// value. Host 106 with "hammer" gives ModelOf("106") followed by "?carries=hammer"; with
        /// "none" it ends in "?carries=none". Pose and Beside have no part in it.
        /// </summary>
        public string Model => IconAtlases.ModelOf($"{Host}") + (Carries.Length > 0 ? "?carries=" + Carries : "");
    }

    /// <summary>Who opens the great book.</summary>
    public static Scene Summoner { get; } = new("hall_tales", Aurelio, "bringing", "book");

    /// <summary>Who leads the games: at the wheel, before the wrapped pictures and on the market square.</summary>
    public static Scene Ringmaster { get; } = new("meadow_stage", CinderJack, "hosting", "tickets");
    /// <summary>
    /// Of returns it for DrawingBoardEvent. EventKind spells out the same scene in its own table,
    /// so the two must be changed together.
    /// </summary>
    public static Scene Unwrapper { get; } = new("hall_ballroom", Dewey, "bringing", "gift");
    /// <summary>
    /// The same holds for this one and BlueMarbleEvent.
    /// </summary>
    public static Scene Gardener { get; } = new("meadow_green", Fennimore, "waving", "none");

    /// <summary>What the window and its cards are dyed in; nothing for the usual violet.</summary>
    public static string ColourOf(EventData kind) => kind switch
    {
        EventData.PlayTime or EventData.EventItemMix => "rose",
        EventData.Login_7Days or EventData.HeroSummonNum or EventData.SealSummonNum or EventData.Payback_Group_04 => "sun",
        EventData.Login_28Days or EventData.BlueMarbleEvent or EventData.SealAccessoriesSummonNum or EventData.Payback_Group_03 =>
            "leaf",
        EventData.Special_7Days or EventData.RouletteEvent => "night",
        EventData.EquipSummonNum or EventData.SealEquipSummonNum or EventData.Payback_Group_01 => "ember",
        EventData.GuideMission or EventData.Payback_Group_02 => "sky",
        EventData.DrawingBoardEvent => "wine",
        _ => "",
    };

    /// <summary>
    /// Colours the gauge events. The overload for EventData has no case for Mission_FullMoon and
    /// returns an empty string, because the kind alone does not tell which gauge it is.
    /// </summary>
    public static string ColourOf(GaugeKind gauge) => gauge switch
    {
        GaugeKind.Halloween => "ember",
        GaugeKind.Feiren => "rose",
        _ => "night",
    };

    /// <summary>Who sells for coins, and where.</summary>
    public static Scene KeeperOf(ShopType shop) => shop switch
    {
        ShopType.PVPShop => new("meadow_stage", SaffiLark, "content", "none"),
        ShopType.GrandArenaShop => new("hall_ballroom", CinderJack, "greeting", "tickets"),
        ShopType.DeathMatchShop => new("meadow_targets", JollyRusk, "rejoicing", "none"),
        ShopType.HeroShop => new("meadow_office", Bramwick, "proud"),
        ShopType.GuildShop => new("meadow_honey", Ysolt, "waving", "none"),
        ShopType.GuildWarShop => new("meadow_ramparts", Torgen, "akimbo", "hammer"),
        ShopType.FriendShop => new("meadow_tea", Pim, "greeting", "letters"),
        ShopType.FabricShop or ShopType.CostumeShop => new("hall_laundry", Thistledown, "content", "none"),
        _ => new("meadow_harbour", Penny, "waving", "none"),
    };

    /// <summary>Who presents the goods that are packed at a place: somebody who smiles.</summary>
    public static int SellerAt(string place) => place switch
    {
        "hall_savings" => Penny,
        "hall_tales" or "hall_stairs" => Aurelio,
        "hall_smithy" => Torgen,
        "hall_kitchen" => Halvard,
        "hall_cellar" or "meadow_roofs" => CinderJack,
        "meadow_green" or "meadow_honey" => Tobin,
        "meadow_embers" => JollyRusk,
        "meadow_bottle" or "meadow_kite" or "meadow_stage" => SaffiLark,
        "meadow_hill" or "meadow_tea" => Halvard,
        _ => Bramwick,
    };

    /// <summary>
    /// Mission_FullMoon stands for several gauges, so the type is looked up by the row's index and
    /// passed to the other overload. The Payback arm compares numbers: any kind from Payback up to
    /// Payback_Group_04 falls into it unless an arm above has taken it. The last arm needs an index
    /// of 0 or more, since a negative remainder would lie outside the array.
    /// </summary>
    public static Scene Of(EventAdminTable row) => row.eEventData switch
    {
        EventData.GuideMission => new("meadow_office", Bramwick, "akimbo", "flag"),
        EventData.PlayTime => new("meadow_tea", Saffra, "hosting", "tray"),
        EventData.Login_7Days => new("meadow_honey", Ysolt, "bringing", "gift"),
        EventData.Login_28Days => new("hall_midnight", Linnet, "confiding", "key"),
        EventData.Special_7Days => new("meadow_lanterns", Tallowmere, "greeting", "lantern"),
        EventData.MileageEvent => new("hall_tales", Pageturner, "bringing", "book"),
        EventData.HeroSummonNum or EventData.SealSummonNum => Summoner,
        EventData.RouletteEvent => Ringmaster,
        EventData.EventItemMix => new("hall_kitchen", Halvard, "akimbo", "tray"),
        EventData.DrawingBoardEvent => Unwrapper,
        EventData.BlueMarbleEvent => Gardener,
        EventData.ContentsShop => new("meadow_harbour", Penny, "waving", "none"),
        EventData.CostumeShop => new("hall_laundry", Thistledown, "content", "none"),
        EventData.Roulette_Costume => new("hall_laundry", Opal, "akimbo", "tickets"),
        EventData.EquipSummonNum or EventData.SealEquipSummonNum => new("hall_smithy", Torgen, "akimbo", "hammer"),
        EventData.SealAccessoriesSummonNum => new("hall_kings", Opal, "bringing", "chest_gem_red_gem_blue_gem_green"),
        EventData.HotTimeEvent => new("meadow_embers", JollyRusk, "rejoicing", "none"),
        EventData.ServiceTransfer_Mission_Clear => new("hall_maps", Pim, "greeting", "letters"),
        EventData.Mission_FullMoon => Of(Event.instance.GetFillGaugeEventType(row.Index)),
        >= EventData.Payback and <= EventData.Payback_Group_04 => new("meadow_kite", SaffiLark, "hosting", "stamp"),
        _ => usual[row.Index % usual.Length],
    };

    /// <summary>
    /// A gauge of any other type gets the moon cave, just as ColourOf gives it "night". Feiren's
    /// scene names nothing to carry, so its model is asked for without that addition.
    /// </summary>
    public static Scene Of(GaugeKind gauge) => gauge switch
    {
        GaugeKind.Halloween => new("meadow_lamps", LadyMoth, "greeting", "lantern"),
        GaugeKind.Feiren => new("hall_comets", Lumi, "calling"),
        _ => new("cave_moon", HushHollow, "dreaming", "none"),
    };
}
