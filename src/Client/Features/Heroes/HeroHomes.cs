using Host;

/// <summary>Where the story of each hero and spirit plays, and pictures of them there.</summary>
internal static class HeroHomes
{
    // What is added to a unit's number when he awakens, and where those of monsters begin.
    private const int Awakened = 1000, Monsters = 2000;

    private static readonly Dictionary<string, string> costumes = new()
    {
        ["jumper"] = "snow_frost",
        ["embers"] = "cave_moon",
        ["abyss"] = "cave_trench",
        ["pastry"] = "hall_kitchen",
        ["sooted"] = "meadow_roofs",
        ["postmistress"] = "meadow_kite",
        ["oilskin"] = "meadow_thunder",
        ["lampshade"] = "meadow_lamps",
        ["festival"] = "meadow_lanterns",
        ["seaside"] = "meadow_harbour",
        ["maypole"] = "meadow_green",
        ["opera"] = "hall_ballroom",
        ["newyear"] = "snow_summit",
        ["gilded"] = "hall_savings",
        ["midnight"] = "cave_moon",
        ["starlight"] = "hall_comets",
    };

    /// <summary>The place where a unit is at home; none for monsters and materials.</summary>
    public static string? Of(int unit) => (unit < Monsters ? unit % Awakened : unit) switch
    {
        101 or 105 or 508 or 3001 => "meadow_lamps",
        102 or 301 or 3002 => "meadow_marsh",
        103 or 108 or 506 => "meadow_moss",
        104 or 305 or 407 or 3006 => "hall_kitchen",
        106 or 507 => "meadow_ridge",
        107 or 204 => "meadow_harbour",
        201 or 203 or 207 or 503 or 3005 => "meadow_roofs",
        202 or 502 => "meadow_kite",
        205 => "meadow_maze",
        206 or 404 or 3007 => "meadow_hill",
        208 => "meadow_embers",
        302 or 402 or 3003 => "meadow_orchard",
        303 or 308 or 3004 => "hall_comets",
        304 => "hall_tales",
        306 => "meadow_thunder",
        307 or 504 or 3008 => "meadow_lanterns",
        401 => "hall_kindness",
        403 => "meadow_green",
        405 => "meadow_pillow",
        406 => "hall_ballroom",
        408 => "cave_coral",
        501 => "meadow_honey",
        505 => "meadow_deck",
        _ => null,
    };

    /// <summary>A costume is worn where it belongs, whoever wears it.</summary>
    public static string? Of(UnitSkinTable skin) =>
        skin.Model.Split('_').Select(costumes.GetValueOrDefault).FirstOrDefault(static place => place is not null) ?? Of(skin.Unit);

    /// <summary>A hero at home, from head to foot at the left of a wide picture.</summary>
    public static Sprite? Scene(int unit, int skin) => Picture(PictureKinds.HeroHome, unit, skin);

    /// <summary>A hero at home from nearby, for a whole screen.</summary>
    public static Sprite? Poster(int unit, int skin) => Picture(PictureKinds.Illustration, unit, skin);

    private static Sprite? Picture(PictureKind kind, int unit, int skin) =>
        Of(unit) is { } home ? kind.At(home, skin) : null;
}
