using System.Collections.Frozen;

namespace Art.Units.Creatures;

/// <summary>Every creature by name.</summary>
internal static class CreatureSpecies
{
    private static readonly FrozenDictionary<string, Action<UnitDraft>> species = new Dictionary<string, Action<UnitDraft>>
    {
        ["jelly"] = Jelly.Sculpt,
        ["mushroom"] = Mushroom.Sculpt,
        ["imp"] = Imp.Sculpt,
        ["ogre"] = Ogre.Sculpt,
        ["golem"] = Golem.Sculpt,
        ["clockwork"] = Clockwork.Sculpt,
        ["treant"] = Treant.Sculpt,
        ["bat"] = Bat.Sculpt,
        ["owl"] = Owl.Sculpt,
        ["wolf"] = Beasts.Wolf,
        ["boar"] = Beasts.Boar,
        ["turtle"] = Turtle.Sculpt,
        ["crab"] = Crab.Sculpt,
        ["snapper"] = Snapper.Sculpt,
        ["ghost"] = Ghost.Sculpt,
        ["armour"] = LivingArmour.Sculpt,
        ["dragon"] = Dragon.Sculpt,
        ["wisp"] = Wisp.Sculpt,
        ["fairy"] = Fairy.Sculpt,
        ["pudding"] = Pudding.Sculpt,
        ["hush"] = SilencingCloak.Sculpt,
        ["kettle"] = Kettle.Sculpt,
        ["breeze"] = Breeze.Sculpt,
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    // Who stands in for a unit whose name says no species.
    private static readonly string[] spirits = ["wisp", "fairy", "owl"], monsters =
    [
        "armour", "bat", "boar", "crab", "dragon", "ghost", "golem", "imp", "jelly", "mushroom", "ogre", "snapper", "treant", "turtle", "wolf",
    ];

    public static IReadOnlyCollection<string> Names => species.Keys;

    /// <summary>A species for a unit that names none or an unknown one.</summary>
    public static string Choose(UnitKind kind, int seed)
    {
        string[] from = kind == UnitKind.Spirit ? spirits : monsters;
        return from[(int)(Noise.Hash(seed, 12) * from.Length)];
    }

    public static void Sculpt(UnitDraft draft, string? name)
    {
        if (name == null || !species.TryGetValue(name, out Action<UnitDraft>? sculpt)) sculpt = species[Choose(draft.Spec.Kind, name == null ? draft.Spec.Seed : Noise.Seed(name))];
        sculpt(draft);
        if (draft.Spec.Person?.Face is { } face) draft.Face = face;
        if (draft.Spec.Kind == UnitKind.Boss || draft.Spec.Person?.Headwear is not null) CreatureHeadwear.Crown(draft);
    }
}
