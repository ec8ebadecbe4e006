using Qel.Shared;
using Event = Qel.Logics.Event;
using GaugeKind = Qel.Logics.Event.FillGaugeEventType;

/// <summary>Each event is told at a place of its own, by somebody who belongs there, in a colour that suits both.</summary>
public static class EventScenes
{
    internal const int Penny = 52, Pageturner = 352;
    internal const int Bramwick = 101, Ysolt = 103, Halvard = 104, Torgen = 106;
    internal const int Pim = 201, CinderJack = 203, Aurelio = 206;
    internal const int Dewey = 301, Fennimore = 302, Lumi = 303, Saffra = 305, Thistledown = 307, Opal = 331;
    internal const int Tallowmere = 401, JollyRusk = 402, Linnet = 404, Coralie = 408;
    internal const int Tobin = 501, SaffiLark = 502, HushHollow = 503, Weathervane = 507, LadyMoth = 508;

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
        public string Model => IconAtlases.ModelOf($"{Host}") + (Carries.Length > 0 ? "?carries=" + Carries : "");
    }

    /// <summary>Who opens the great book.</summary>
    public static Scene Summoner { get; } = new("hall_tales", Aurelio, "bringing", "book");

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

    public static Scene Of(EventAdminTable row) => row.eEventData == EventData.Mission_FullMoon
        ? Of(Event.instance.GetFillGaugeEventType(row.Index))
        : EventKind.Of(row.eEventData).Scene ?? usual[row.Index % usual.Length];

    public static Scene Of(GaugeKind gauge) => gauge switch
    {
        GaugeKind.Halloween => new("meadow_lamps", LadyMoth, "greeting", "lantern"),
        GaugeKind.Feiren => new("hall_comets", Lumi, "calling"),
        _ => new("cave_moon", HushHollow, "dreaming", "none"),
    };
}
