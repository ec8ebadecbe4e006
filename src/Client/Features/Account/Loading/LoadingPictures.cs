using System.Numerics;

/// <summary>What the loading screen shows: two heroes before what their place is known by, or one on his stage. All leave room for what
/// is written about them.</summary>
internal static class LoadingPictures
{
    private const short HeroPicture = 1;
    private const int Usual = 101;

    /// <summary>How far to the right of a battlefield's middle the camera looks.</summary>
    private const float Aside = 7.6f;

    /// <summary>Who comes along, by the hero of the picture. The first way to the town shows nobody whom the title hasn't.</summary>
    private static readonly Dictionary<int, int> friends = new()
    {
        [101] = 301, [201] = 501, [202] = 308, [203] = 401, [204] = 202, [205] = 107,
    };

    public static Tableau Of(LoaingTipTable? tip, bool withPeople = true)
    {
        var tableau = Of(tip);
        if (!withPeople) tableau.people = [];
        return tableau;
    }

    private static Tableau Of(LoaingTipTable? tip)
    {
        if (tip is { LoadingType: HeroPicture })
        {
            float aside = tip.ReversalValue ? -1 : 1;
            return new()
            {
                place = "stage", from = new(0.8f * aside, 1.3f, -6.4f), to = new(0.7f * aside, 0.86f, 0), angle = 22,
                people = [new() { unit = tip.ImageName, clip = "idle2" }],
            };
        }
        string place = tip?.ImageName ?? "town";
        int hero = tip?.TypeValue ?? Usual;
        // From a little above, so that water and ground are seen; in the square, from among the people. What a place is known by stands
        // over their heads, and the right half is left to words.
        var (from, to, angle) = place == "town"
            ? (new Vector3(0.6f, 1.5f, -5.2f), new Vector3(0.6f, 1.45f, 0), 38f)
            : (new(Aside, 1.8f, -6.4f), new(Aside, 0.98f, 1), 36);
        return new()
        {
            place = place, from = from, to = to, angle = angle,
            people =
            [
                new() { unit = $"{hero}", clip = "emotion1", at = new(from.X - 0.56f, 0, from.Z + 3.3f), turn = 172 },
                new() { unit = $"{friends.GetValueOrDefault(hero, Usual)}", at = new(from.X - 1.72f, 0, from.Z + 4.1f), turn = 156 },
            ],
        };
    }
}
