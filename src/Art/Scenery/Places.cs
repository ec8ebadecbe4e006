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
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => places.Keys;

    /// <summary>The place of that name, or of its first word, as in "meadow_honey".</summary>
    public static Place Build(string name) =>
        (places.GetValueOrDefault(name) ?? places.GetValueOrDefault(name.Split('_')[0]) ?? Meadow.Build)();
}
