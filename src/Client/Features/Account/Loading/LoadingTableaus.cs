using System.Numerics;

/// <summary>What the loading screen shows: a place with somebody who belongs there, or a hero on his stage. All leave room for what
/// is written about them.</summary>
internal static class LoadingTableaus
{
    private const short HeroPicture = 1;

    public static Tableau Of(LoaingTipTable? tip)
    {
        if (tip is { LoadingType: HeroPicture })
        {
            float aside = tip.ReversalValue ? -1 : 1;
            return new()
            {
                place = "stage", from = new(0.8f * aside, 1.3f, -6.4f), to = new(0.7f * aside, 0.95f, 0), angle = 22,
                people = [new() { unit = tip.ImageName }],
            };
        }
        string place = tip?.ImageName ?? "town";
        // What a battlefield is known by stands right of its middle, where the words would cover it.
        var (from, to, angle) = place == "town" ? (new Vector3(0.1f, 1.3f, -4.9f), new Vector3(0.1f, 1.7f, 0), 40f)
            : tip!.ImageTitle < 0 ? (new(1.5f, 1.3f, -7), new(1.5f, 1.5f, 1), 36)
            : (new(6.2f, 1.3f, -7), new(6.2f, 1.5f, 1), 36);
        return new()
        {
            place = place, from = from, to = to, angle = angle,
            people = [new() { unit = $"{tip?.TypeValue ?? 101}", at = new(from.X - 1.12f, 0, from.Z + 4.1f), turn = 168 }],
        };
    }
}
