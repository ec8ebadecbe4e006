using System.Globalization;

namespace Journeys;

/// <summary>What the client believes that the player has, by name: "Gold", "item 1125", "hero 100000001".</summary>
internal sealed class Belongings : Dictionary<string, string>
{
    /// <summary>What the player is still editing, so that the server can't know it yet.</summary>
    public HashSet<string> Unsaved { get; } = [];

    public static Belongings OfClient()
    {
        var owned = new Belongings();
        foreach (var feature in JourneyFeature.All) feature.List(owned);
        return owned;
    }

    /// <summary>None of a thing is the same as not knowing it.</summary>
    public void Note(string what, long amount)
    {
        if (amount != 0) this[what] = amount.ToString(CultureInfo.InvariantCulture);
    }

    public List<string> DifferencesTo(Belongings fetched) =>
    [
        .. Keys.Union(fetched.Keys).Except(Unsaved).Select(what => (What: what, Before: this.GetValueOrDefault(what, "none"), After: fetched.GetValueOrDefault(what, "none")))
            .Where(static thing => thing.Before != thing.After).Select(static thing => $"{thing.What}: believed {thing.Before}, fetched {thing.After}"),
    ];
}
