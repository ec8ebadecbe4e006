using Qel.Shared;
using Event = Qel.Logics.Event;
using GaugeKind = Qel.Logics.Event.FillGaugeEventType;

/// <summary>Each event is told at a place of its own, by somebody who belongs there, in a colour that suits both.</summary>
public static class EventScenes
{
    private const int Penny = 52, Pageturner = 352;
    private const int Bramwick = 101, Ysolt = 103, Halvard = 104, Torgen = 106, Aurelio = 206;
    private const int Dewey = 301, Lumi = 303, Saffra = 305, Thistledown = 307, Tallowmere = 401, JollyRusk = 402, Linnet = 404;
    private const int Coralie = 408, SaffiLark = 502, HushHollow = 503;

    private static readonly (string Place, int Host)[] usual =
    [
        ("meadow_green", JollyRusk), ("meadow_kite", SaffiLark), ("snow_roses", Ysolt), ("meadow_bottle", Dewey), ("hall_aviary", Linnet),
    ];

    public static string PlaceOf(EventAdminTable row) => Of(row).Place;
    public static string PlaceOf(GaugeKind gauge) => Of(gauge).Place;

    /// <summary>The skin of who presents an event.</summary>
    public static int HostOf(EventAdminTable row) => Of(row).Host;
    public static int HostOf(GaugeKind gauge) => Of(gauge).Host;

    /// <summary>What the window and its cards are dyed in; nothing for the usual violet.</summary>
    public static string ColourOf(EventData kind) => kind switch
    {
        EventData.PlayTime or EventData.EventItemMix => "rose",
        EventData.Login_7Days or EventData.HeroSummonNum or EventData.SealSummonNum => "sun",
        EventData.Login_28Days or EventData.BlueMarbleEvent or EventData.SealAccessoriesSummonNum => "leaf",
        EventData.Special_7Days => "night",
        EventData.EquipSummonNum or EventData.SealEquipSummonNum => "ember",
        _ => "",
    };

    public static string ColourOf(GaugeKind gauge) => gauge switch
    {
        GaugeKind.Halloween => "ember",
        GaugeKind.Feiren => "rose",
        _ => "night",
    };

    private static (string Place, int Host) Of(EventAdminTable row) => row.eEventData switch
    {
        EventData.GuideMission => ("meadow_office", Bramwick),
        EventData.PlayTime => ("meadow_tea", Saffra),
        EventData.Login_7Days => ("meadow_honey", Ysolt),
        EventData.Login_28Days => ("meadow_roofs", Linnet),
        EventData.Special_7Days => ("meadow_lanterns", Tallowmere),
        EventData.MileageEvent => ("hall_tales", Pageturner),
        EventData.HeroSummonNum or EventData.SealSummonNum => ("hall_tales", Aurelio),
        EventData.RouletteEvent => ("meadow_stage", JollyRusk),
        EventData.EventItemMix => ("hall_kitchen", Halvard),
        EventData.DrawingBoardEvent => ("hall_ballroom", Dewey),
        EventData.BlueMarbleEvent => ("meadow_green", JollyRusk),
        EventData.ContentsShop => ("meadow_harbour", Penny),
        EventData.CostumeShop or EventData.Roulette_Costume => ("hall_laundry", Thistledown),
        EventData.EquipSummonNum or EventData.SealEquipSummonNum => ("hall_smithy", Torgen),
        EventData.SealAccessoriesSummonNum => ("hall_savings", Coralie),
        EventData.HotTimeEvent => ("meadow_embers", JollyRusk),
        EventData.Mission_FullMoon => Of(Event.instance.GetFillGaugeEventType(row.Index)),
        >= EventData.Payback and <= EventData.Payback_Group_04 => ("meadow_kite", SaffiLark),
        _ => usual[row.Index % usual.Length],
    };

    private static (string Place, int Host) Of(GaugeKind gauge) => gauge switch
    {
        GaugeKind.Halloween => ("meadow_lamps", Tallowmere),
        GaugeKind.Feiren => ("hall_comets", Lumi),
        _ => ("cave_moon", HushHollow),
    };
}
