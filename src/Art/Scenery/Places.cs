using System.Collections.Frozen;

namespace Art.Scenery;

/// <summary>All places by name.</summary>
public static class Places
{
    private static readonly FrozenDictionary<string, Func<Place>> places = new Dictionary<string, Func<Place>>
    {
        ["town"] = TownSquare.Build,
        ["title"] = Overlook.Build,
        ["stage"] = HeroStage.Violet,
        ["bookstage"] = HeroStage.Book,
        ["greenstage"] = HeroStage.Green,
        ["bluestage"] = HeroStage.Blue,
        ["goldenstage"] = HeroStage.Golden,
        ["tealstage"] = HeroStage.Teal,
        ["rosestage"] = HeroStage.Rose,
        ["meadow"] = static () => Battlefield("meadow_honey"),
        ["cave"] = static () => Battlefield("cave_tower"),
        ["snow"] = static () => Battlefield("snow_frost"),
        ["hall"] = static () => Battlefield("hall_tales"),
        ["maze"] = Maze.Build,
        [GuildRoom.Name] = GuildRoom.Build,
        ["forge"] = Forge.Build,
        ["alchemy"] = AlchemyTable.Build,
        ["essences"] = AlchemyTable.BuildCleared,
        ["gembench"] = GemBench.Build,
        ["packcounter"] = PackCounter.Build,
        ["sewing"] = SewingRoom.Build,
        ["warfield"] = WarField.Build,
        ["curtain"] = Curtain.Build,
        ["fitting"] = Curtain.Fitting,
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => places.Keys;

    /// <summary>The battlefields that have looks of their own.</summary>
    public static IReadOnlyCollection<string> Lands => Land.All.Keys;

    /// <summary>Whether there is a place of that name or of its first word, as in "meadow_honey".</summary>
    public static bool Has(string name) => places.ContainsKey(FirstWord(name));

    /// <param name="name">With the stops of a road behind it, as "meadow_honey/8,70+20,45", the land of a chapter as its map shows it.</param>
    public static Place Build(string name) =>
        name.Split('/') is [var land, var stops] ? (OfStory(land) ?? OfStory("meadow_honey")!).BuildMap(name, new(land, stops))
        : Land.All.ContainsKey(name) ? Battlefield(name)
        : places[FirstWord(name)]();

    /// <summary>One of the five castles of a guild at war, from 1, and how large it is.</summary>
    public static (System.Numerics.Vector3 At, float Size) CastleOfWar(int number, bool isHostile)
    {
        var (at, size) = WarField.Castles[number - 1];
        return (new(isHostile ? -at.X : at.X, .6f, at.Y), size);
    }

    /// <summary>Nothing where no chapter of the story takes place.</summary>
    internal static StoryPlace? OfStory(string name) => Land.All.TryGetValue(name, out var land) ? land.Plan(land) as StoryPlace : null;

    private static Place Battlefield(string name)
    {
        var land = Land.All[name];
        return land.Plan(land).Build(name);
    }

    private static string FirstWord(string name) => name.Split('_')[0];
}
