using Art.Units.Creatures;

namespace Art.Units;

/// <summary>Guesses what a unit looks like from the words in its name.</summary>
internal static class UnitNames
{
    private static readonly (string Word, UnitClass Class)[] classes =
    [
        ("knight", UnitClass.Knight), ("sword", UnitClass.Knight), ("warrior", UnitClass.Knight), ("paladin", UnitClass.Knight),
        ("guard", UnitClass.Guard), ("shield", UnitClass.Guard), ("hammer", UnitClass.Guard), ("tank", UnitClass.Guard),
        ("lancer", UnitClass.Lancer), ("spear", UnitClass.Lancer), ("dragoon", UnitClass.Lancer), ("valkyrie", UnitClass.Lancer),
        ("rogue", UnitClass.Rogue), ("assassin", UnitClass.Rogue), ("thief", UnitClass.Rogue), ("ninja", UnitClass.Rogue),
        ("ranger", UnitClass.Ranger), ("archer", UnitClass.Ranger), ("hunter", UnitClass.Ranger), ("bow", UnitClass.Ranger),
        ("mage", UnitClass.Mage), ("wizard", UnitClass.Mage), ("witch", UnitClass.Mage), ("sorcer", UnitClass.Mage), ("summoner", UnitClass.Mage),
        ("priest", UnitClass.Priest), ("cleric", UnitClass.Priest), ("healer", UnitClass.Priest), ("saint", UnitClass.Priest), ("monk", UnitClass.Priest),
        ("bard", UnitClass.Bard), ("dancer", UnitClass.Bard), ("singer", UnitClass.Bard),
    ];

    private static readonly (string Word, string Species)[] species =
    [
        ("slime", "jelly"), ("shroom", "mushroom"), ("goblin", "imp"), ("demon", "imp"), ("orc", "ogre"), ("troll", "ogre"), ("giant", "ogre"), ("stone", "golem"), ("rock", "golem"),
        ("tree", "treant"), ("ent", "treant"), ("dog", "wolf"), ("hound", "wolf"), ("fox", "wolf"), ("bear", "boar"), ("pig", "boar"), ("plant", "snapper"), ("flower", "snapper"),
        ("spirit", "wisp"), ("spectre", "ghost"), ("undead", "ghost"), ("skeleton", "armour"), ("armor", "armour"), ("drake", "dragon"), ("wyvern", "dragon"), ("bird", "owl"), ("pixie", "fairy"),
    ];

    private static readonly (string Word, Element Element)[] elements =
    [
        ("fire", Element.Fire), ("flame", Element.Fire), ("lava", Element.Fire), ("red", Element.Fire), ("water", Element.Water), ("ice", Element.Water), ("frost", Element.Water), ("blue", Element.Water),
        ("wood", Element.Wood), ("forest", Element.Wood), ("wind", Element.Wood), ("green", Element.Wood), ("light", Element.Light), ("holy", Element.Light), ("gold", Element.Light),
        ("dark", Element.Dark), ("shadow", Element.Dark), ("night", Element.Dark), ("black", Element.Dark),
    ];

    public static UnitSpec Read(string name, UnitKind kind)
    {
        string[] words = name.ToLowerInvariant().Split(['_', ' ', '-', '/', '.', '(', ')'], StringSplitOptions.RemoveEmptyEntries);
        string person = words.LastOrDefault(word => word.All(char.IsAsciiDigit)) ?? name; // the number is the person, in whatever clothes
        bool isAwakened = Cast.IsAwakened(person);
        if (isAwakened) person = person[1..];
        int seed = Noise.Seed(person);
        string? creature = CreatureSpecies.Names.FirstOrDefault(s => words.Contains(s)) ?? Match(words, species);
        if (words.Contains("boss")) kind = UnitKind.Boss;
        else if (kind == UnitKind.Hero && creature != null) kind = UnitKind.Monster;
        return new UnitSpec
        {
            Seed = seed,
            Person = Cast.Find(person),
            IsAwakened = isAwakened,
            Kind = kind,
            Species = kind == UnitKind.Hero ? null : creature ?? CreatureSpecies.Choose(kind, seed),
            Class = Match(words, classes, (UnitClass)(int)(Noise.Hash(seed, 21) * 8)),
            Headwear = Named<Headwear>(words),
            Clothes = Named<Clothes>(words),
            Element = Match(words, elements, (Element)(int)(Noise.Hash(seed, 22) * 5)),
            Size = kind == UnitKind.Boss ? 1.5f : 1,
        };
    }

    /// <summary>A costume names its clothes and a hat of its own, as in "m_knight_water_jumper_nightcap_101".</summary>
    private static T? Named<T>(string[] words) where T : struct, Enum
    {
        foreach (string word in words)
            if (char.IsAsciiLetter(word[0]) && Enum.TryParse(word, ignoreCase: true, out T value)) return value;
        return null;
    }

    private static string? Match(string[] words, (string Word, string Value)[] table) => Match(words, table, null!);

    private static T Match<T>(string[] words, (string Word, T Value)[] table, T otherwise)
    {
        foreach ((string word, T value) in table)
            if (words.Any(w => word.Length < 4 ? w == word : w.StartsWith(word, StringComparison.Ordinal))) return value;
        return otherwise;
    }
}
