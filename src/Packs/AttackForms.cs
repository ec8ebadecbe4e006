using Art.Units;

namespace Packs;

/// <summary>What a unit casts and strikes with, as the form and colour of a shot.</summary>
internal static class AttackForms
{
    /// <summary>How the blow of a heavy body begins.</summary>
    public const string Fist = "fist_";

    public static string ShotOf(UnitSpec spec) => spec.Species switch
    {
        null => spec.Person is { } person && person.Has.HasFlag(Belongings.Books) ? "pages_plain" : "",
        "mushroom" => "spores_white",
        "jelly" => "drops_" + spec.Element.ToString().ToLowerInvariant(),
        "pudding" => "drops_water",
        "clockwork" => "cogs_steel",
        "imp" or "dragon" or "kettle" => "flame_fire",
        "ghost" or "bat" or "hush" => "flame_dark",
        "treant" or "snapper" => "leaves_wood",
        "golem" or "ogre" or "armour" or "turtle" or "crab" or "boar" or "wolf" => "stone_plain",
        _ => "",
    };

    /// <summary>How a creature's own blow lands, and in which colour; of people only music has a form of its own.</summary>
    /// <param name="moves">The creature's set of movements, which follows from its weapon.</param>
    public static string BlowOf(UnitSpec spec, string moves) => spec.Species switch
    {
        null => moves == "lute" ? "note_magic" : "",
        "bat" or "hush" or "snapper" or "wolf" => "fangs_white",
        "jelly" or "pudding" => "ram_" + spec.Element.ToString().ToLowerInvariant(),
        "golem" or "ogre" or "armour" or "treant" or "turtle" => Fist + "white",
        "dragon" or "owl" or "crab" => "claws_white",
        _ => "thump_white",
    };
}
