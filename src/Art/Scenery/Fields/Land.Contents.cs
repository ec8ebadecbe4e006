using System.Numerics;

namespace Art.Scenery;

internal sealed partial record Land
{
    private static readonly Vector3 evening = new(.96f, .86f, .98f);
    private static readonly Vector3 sunset = Colour.Hex("F0B8B4"), lamplight = Colour.Hex("FFC080"), chalk = Colour.Hex("F0E0D0");

    /// <summary>Where everything but the story is fought.</summary>
    private static IEnumerable<KeyValuePair<string, Land>> Contents => new Dictionary<string, Land>
    {
        //                                                      fog    sun    shade  dark   light  earth  stone  leaf   accent
        ["meadow_lanterns"] = Of(land => new LanternRoad(land), "3A4488 FFC8A0 6470C0 2A3468 4A5898 7A7CA8 7C84B4 3E5C8C FFC868", "glow"),
        ["meadow_hill"] = Of(land => new Hill(land),           "A8D4F0 FFE6B0 6C88BC 4C8A3C 98C858 94B456 CFC4B0 3F9A48 E8483C", "leaf"),
        ["meadow_scales"] = Of(land => new Scales(land),       "D8ECF8 FFE8C0 8098C8 5CA070 9CD088 B3AB9F E8E0D4 58B080 5A90D8", "petal"),
        ["meadow_tea"] = Of(land => new TeaGarden(land),       "F4DCE4 FFE2B8 8C94C4 64A45C A4D070 CCA896 DCC8B8 E890A8 F0728C", "petal"),
        ["meadow_stage"] = Of(land => new GrandStage(land),    "C8DCF8 FFE0B0 8890C4 7090B0 A8C0D8 C08858 D8C4A8 74B054 C83C50", "petal"),
        ["meadow_green"] = Of(land => new Maypole(land),       "C8ECF0 FFE8AC 7098AC 58AC50 9CDA60 7EBE54 D4CCB4 6CC458 FF8FA8", "petal"),
        ["meadow_ramparts"] = Of(land => new Ramparts(land),   "E8D4C0 FFD8A0 8084B8 7C9450 B4BC68 B89C80 C8BCB4 84A454 F6C44E", "leaf"),
        ["meadow_maze"] = Of(land => new HedgeMaze(land),      "C8C0F0 F0D8D0 7C80C0 3E8468 84C48C A89CB0 C8C0D8 48A070 E8C8FF", "glow"),
        // The other gardens of the labyrinth, from a spring morning to a winter's day and a night with glow-worms.
        ["meadow_maze_spring"] = Of(land => new HedgeMaze(land), "C0ECF8 FFE8AC 7098AC 58AC50 A4E064 D8B888 E0D8C0 5CBC48 FF8FB8", "petal"),
        ["meadow_maze_evening"] = Of(land => new HedgeMaze(land), "F8B898 FFB880 8070A8 4C7040 90A850 C09478 D0B4A4 3C8048 FF5068", "petal"),
        ["meadow_maze_autumn"] = Of(land => new HedgeMaze(land), "F4E0BC FFDCA0 8484B4 A87C34 E0B054 C89C70 DCCCB4 D88430 FFD058", "leaf"),
        ["meadow_maze_winter"] = Of(land => new HedgeMaze(land), "CCE4FC F8DCD0 7C98D0 9CBCE4 E0ECFC A4B4D4 C0D4EC 6CACA8 FF7090", "snow"),
        ["meadow_maze_night"] = Of(land => new HedgeMaze(land), "34408C B0B8F8 6470C8 28386C 4C68A0 6C74A8 8490C4 2C7478 80F0E0", "glow"),

        ["hall_cellar"] = Of(land => new Cellar(land),         "4C4870 F0D0A8 8080BC 3C3858 5C5888 A08C94 8A80A4 7C5C5C 6CA8F0", "glow"),
        ["meadow_embers"] = Of(land => new Embers(land),       "F4C4A4 FFBE88 8078AC 6C8458 A8B068 B89C84 C8B0A0 7C9458 FF7038", "spark"),
        ["hall_ink"] = Of(land => new Inkwell(land),           "8C94D0 F4DCC0 8088C4 50508C 7C80B8 C09878 B0A8CC 8C5C54 5C64E0", "glow"),
        ["meadow_honeypot"] = Of(land => new HoneyPot(land),   "BCE4F4 FFE4A0 8098B8 5C9C4C A8D060 D0A858 E8D0A0 64B050 E88A20", "petal"),
        ["meadow_targets"] = Of(land => new Targets(land),     "C4E4F8 FFE8B8 7898C0 4C9468 90C878 8CBC64 D4CCC0 48A070 58A8E8", "leaf"),
        ["hall_savings"] = Of(land => new Savings(land),       "6C6C9C FFE0B0 8888C0 48486C 7070A0 94A4B8 8C94BC 5C6488 FFD060", "glow"),
        // By lamplight, as its picture shows it.
        ["hall_savings_lamps"] = Of(land => new Savings(land), "986880 FFDCA0 9C7CB4 643C58 B48090 D8A878 D0AC98 905C70 FFD060", "glow"),
        ["hall_tales"] = Of(land => new Tales(land),           "7C5478 FFD8B0 8C78B4 4C3458 7C5C84 B07C78 A8789C 8C5048 FFD08C", "glow"),

        ["meadow_deck"] = Of(land => new Deck(land),           "A8DCF4 FFE4B4 7C98C4 C9B274 EBD9A0 C09C7C C9BCAC 4FB47A E8584A", "petal"),
        ["meadow_roofs"] = Of(land => new Rooftops(land),      "3C4890 A8B0F0 6C78CC 2C3468 505CA0 8478A4 7C80B0 4C5C98 FFD060", "star"),
        ["hall_comets"] = Of(land => new Observatory(land),    "44488C E0D4F0 7880D0 2C2C60 5058A0 8484B0 7078B8 8C6458 8CE0FF", "star"),
        ["hall_kindness"] = Of(land => new KindChapel(land),   "D8D4E8 FFE8C8 9094CC 7C78A0 B8B4D8 B4A8B0 D4CCDC A48C98 FF8CA8", "glow"),
        ["meadow_lamps"] = Of(land => new LampGarden(land),    "5C4C94 FFC8A0 7C70C0 3C4474 5C6CA0 9084AC 8C7CAC 4C6C90 FFA050", "glow"),

        ["hall_stairs"] = Of(land => new GrandStairs(land),    "A8A0CC FFE8C8 8C8CC4 5C5480 8880AC B4A8B0 B8B0D0 8C6C84 E0485C", "star"),
        ["hall_laundry"] = Of(land => new Laundry(land),       "B8DCE8 FFF0D4 88A0C4 5C88A0 9CC8D0 ACA29C A8D0D4 5C8CA0 FFE08C", "bubble"),
        ["hall_aviary"] = Of(land => new Aviary(land),         "C0E4D8 FFECC0 80A4B0 4C8878 8CC0A0 BCA884 B4D4BC 5C9080 A8E4F8", "leaf"),
        ["hall_ballroom"] = Of(land => new Ballroom(land),     "704C78 FFD8B0 8C74B8 442C5C 784C84 B88C8C B88098 D8A858 E04868", "star"),
        ["hall_kitchen"] = Of(land => new Kitchen(land),       "C8A07C FFD8A0 8474A8 7C5448 B08860 C0A284 B8966C 80503A C87848", "glow"),
        ["snow_roses"] = Of(land => new WinterGarden(land),    "D4E8F8 F8D8C8 7C98D0 A8C0E4 D8E0F4 98A8C8 B8D0E8 6C9C98 F0385C", "snow"),
        ["hall_maps"] = Of(land => new MapRoom(land),          "6C7C88 FFE0B0 7C88B4 344C5C 5C7C88 B88C64 5C9094 7C5040 FFD878", "glow"),
        ["hall_kings"] = Of(land => new AtticOfKings(land),    "5C4C64 FFCC98 8070A4 3C2C44 644C64 A88468 8C7080 6C4844 FFC860", "glow"),
        ["snow_summit"] = Of(land => new Summit(land),         "5C78D0 E8DCFF 7080D4 8CA0E8 D8E0FF 9498CC C4C8F0 8CA8F0 FFE08C", "star"),
        ["hall_smithy"] = Of(land => new Smithy(land),         "6C4C64 FFCC98 8070A4 44304C 6C4C60 A48C94 9C8498 7C5048 FF8038", "spark"),
    }.Concat(BossPlaces);

    /// <summary>Where the great ones live. Guilds come when the lamps are lit; parties in the evening look the other way.</summary>
    private static IEnumerable<KeyValuePair<string, Land>> BossPlaces =>
    [
        .. BossPlace("meadow_office", static land => new TownHall(land),
            "98CCC0 F4E4B0 6C88A8 3C7858 78AC70 B48E6C D4C8A8 3C8C58 E8688C", "glow")[..2],
        // Guilds are let in.
        BossPlace("hall_office", static land => new Office(land),
            "7C9484 FFE4B0 8898B4 3C5448 5C7C68 B8845C A8C0A0 8C6048 F0A060", "glow")[0],
        .. BossPlace("hall_complaints", static land => new Complaints(land),
            "6C4C74 FFD8B0 8C78B4 442C50 74507C 9C88A8 9C7CAC 745068 C83858", "glow"),
        .. BossPlace("hall_midnight", static land => new Midnight(land),
            "4A4088 F0D0C0 7878C8 3C3468 645C98 9084A0 7470A8 6C4C5C 6CE0F0", "glow"),
        .. BossPlace("meadow_pudding", static land => new Feast(land),
            "A8E0F0 FFE8B8 7C9CC8 C8A878 ECD4A0 DCB684 D8C8B0 58B480 FF8CA0", "bubble"),
        .. BossPlace("meadow_pillow", static land => new Bedside(land),
            "5058A8 D8D4FF 7478D0 5C64B4 A8ACE8 8C88BC A8A0D0 8088D0 FFD070", "star"),
        .. BossPlace("hall_silence", static land => new SilentStage(land),
            "3C4468 D8D8F0 6C78B8 2C3050 50587C 8884A0 7C84A8 54486C 5868A8", "glow"),
    ];

    private static KeyValuePair<string, Land>[] BossPlace(string name, Func<Land, Venue> plan, string colours, string drifting)
    {
        // Many fight here at once: before a pale floor each of them can be seen.
        var day = Light(Of(plan, colours, drifting), 5, chalk, .26f) with { IsRaid = true };
        var dusk = Of(plan, colours, drifting);
        return [new(name, day), new(name + "_dusk", At(evening, dusk)), new(name + "_night", Evening(day))];

        static Land Evening(Land land)
        {
            var dim = At(new(.94f, .88f, .98f), land);
            return Light(Light(Light(dim, 0, sunset, .5f), 1, lamplight, .4f), 5, chalk, .35f) with { HasLamps = true };
        }

        static Land Light(Land land, int colour, Vector3 towards, float share)
        {
            Vector3[] colours = [.. land.Colours];
            colours[colour] = Vector3.Lerp(colours[colour], towards, share);
            return land with { Colours = colours };
        }

        static Land At(Vector3 light, Land land) => land with { Colours = [.. land.Colours.Select(colour => colour * light)] };
    }
}
