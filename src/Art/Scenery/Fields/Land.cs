using System.Collections.Frozen;
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What sets one battlefield apart from others.</summary>
internal sealed partial record Land(Vector3[] Colours, string Drifting)
{
    public Vector3 Fog => Colours[0];
    public Vector3 Sun => Colours[1];
    public Vector3 Shade => Colours[2];
    public Vector3 Dark => Colours[3];
    public Vector3 Light => Colours[4];
    public Vector3 Earth => Colours[5];
    public Vector3 Stone => Colours[6];
    public Vector3 Leaf => Colours[7];
    public Vector3 Accent => Colours[8];

    public bool HasShafts { get; init; }

    /// <summary>Lamps stand behind the fight, and are lit.</summary>
    public bool HasLamps { get; init; }

    /// <summary>Fights here are seen from the other side.</summary>
    public bool IsRaid { get; init; }

    public required Func<Land, Field> Plan { get; init; }

    /// <summary>The first word of a name decides on sounds.</summary>
    public static readonly FrozenDictionary<string, Land> All = new Dictionary<string, Land>
    {
        //                                                          fog    sun    shade  dark   light  earth  stone  leaf   accent
        ["meadow_honey"] = Of(land => new HoneyMeadow(land),       "CFE8F2 FFDE96 7598AE 4FA552 A6D654 B5A66A CFC9B6 7CC653 FFD35C", "petal", true),
        // The Mayor dines late.
        ["meadow_honey_dusk"] = Of(land => new HoneyMeadow(land, isFeast: true), "F0A490 FFC088 7868B4 34546C 70905C A88C80 C0A8AC 2C7C74 FFC45C", "glow"),
        ["meadow_moss"] = Of(land => new MossyHollow(land),        "7FCDB8 D8E8A8 5C8CA0 2C7A55 62B060 7E8458 A5B3A0 3A9A66 FF8E7E", "glow", true),
        ["meadow_marsh"] = Of(land => new MillMarsh(land),         "C4DCE0 E8E0B8 7890AC 45806A 8FB472 857A5E A0A8A0 5B9470 E9B8F2", "glow"),
        ["meadow_ridge"] = Of(land => new WindyRidge(land),        "D2E6FA FFEAC0 7894C8 6EA24C BCD062 C9B284 D0CCC8 5CA060 FFFFFF", "petal"),
        ["meadow_orchard"] = Of(land => new SleepingOrchard(land), "F2BCAC FFC490 8878B4 6C9A54 AEC866 C9A078 DCC4B8 F29CB8 FFF0F4", "petal", true),
        ["meadow_harbour"] = Of(land => new Harbour(land),         "A8DCF4 FFE4B4 7C98C4 C9B274 EBD9A0 DCC6A0 C9BCAC 4FB47A FF9E7A", "glow"),
        ["meadow_bottle"] = Of(land => new BottleIsles(land),      "A0E8DC E8F0C0 68A0B4 3FA894 9ADCA8 DCCB98 BCD2CC 48BCA0 FFB86A", "bubble"),
        ["meadow_kite"] = Of(land => new KiteVillage(land),        "F6E2C4 FFDCA0 8490C0 A89A44 E4C862 BC9462 D8CAB8 F09A44 F2685C", "leaf"),
        ["meadow_thunder"] = Of(land => new ThunderNursery(land),  "7A7CB0 A0A4C8 6068A0 466A6A 7FA28E 8A8478 A0A0B4 467A78 FFE26A", "spark"),
        ["cave_mine"] = Of(land => new BellMine(land),             "5A4038 FFD8A0 806C84 5E4434 94704F A08060 8C7468 F2B24A FFE0A0", "glow"),
        ["cave_ember"] = Of(land => new EmberKilns(land),          "94503C FFC8A0 7C6C90 46282E 7A4A48 9C9AAC 8A88A0 FF7A38 FFD060", "spark"),
        ["cave_tower"] = Of(land => new Clockwork(land),           "4A4088 F0CCC0 7470C8 4E4574 7268A0 A08480 8076A4 5FE3F0 E07BE8", "glow"),
        ["cave_coral"] = Of(land => new CoralLibrary(land),        "2E94B0 C8F0E0 5098C0 2A7C8E 58AEB0 C4BC94 62A0B0 FF8EA6 FFF0B8", "bubble", true),
        ["cave_trench"] = Of(land => new QuietTrench(land),        "14345E 90C0E0 4868B0 1E3C62 386488 4C6C88 486490 52F0C8 7FA0FF", "bubble"),
        ["cave_moon"] = Of(land => new MoonQuarry(land),           "34386E D0D8FF 686CB4 565A88 8C90B8 A0A2C0 9094BC FFF0B0 A8C4FF", "star"),
        ["snow_frost"] = Of(land => new FrozenLake(land),          "DCCBEC F0B49C 748CD0 B9C4EA EEF0FC B4BCD2 767098 4AA47C A8DDF6", "snow"),
        ["snow_cloud"] = Of(land => new CloudStair(land),          "FCE0EC D0B890 8890CC D4CCF0 FAF0F8 E4CCD4 E0D0E0 8CB4E0 FFD88A", "star"),
        ["snow_page"] = Of(land => new LastPage(land),             "F4E8D0 D0B890 8C8CAC D8C8A8 F6EEDC C8B490 C0B098 4A5480 7FA8F0", "petal"),
    }.Concat(Contents).ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    private static Land Of(Func<Land, Field> plan, string colours, string drifting, bool hasShafts = false) =>
        new([.. colours.Split(' ').Select(Colour.Hex)], drifting) { Plan = plan, HasShafts = hasShafts };
}
