using System.Collections.Frozen;

namespace Art.Scenery;

/// <summary>All places by name.</summary>
public static class Places
{
    private static readonly FrozenDictionary<string, Func<Place>> places = new Dictionary<string, Func<Place>>
    {
        ["town"] = TownSquare.Build,
        ["title"] = Overlook.Build,
        ["stage"] = HeroStage.Build,
        ["meadow"] = Meadow.Build,
        ["cave"] = Cave.Build,
        ["snow"] = Snowfield.Build,
        ["maze"] = Maze.Build,
        ["warfield"] = WarField.Build,
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => places.Keys;

    /// <summary>Whether there is a place of that name or of its first word, as in "meadow_honey".</summary>
    public static bool Has(string name) => places.ContainsKey(name) || places.ContainsKey(FirstWord(name));

    public static Place Build(string name) => (places.GetValueOrDefault(name) ?? places[FirstWord(name)])();

    private static string FirstWord(string name) => name.Split('_')[0];
}
