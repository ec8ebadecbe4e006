using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>What moves on the map of a chapter: something drifts through its air, and light plays on what lies below the road.</summary>
public class MapAmbience : Component
{
    private const int Drifting = 9, Glints = 7;
    private const float Room = 80, GlintTime = 3.1f;

    /// <summary>Spots where nothing but the lowland is seen, as shares of the page from its lower left corner.</summary>
    private static readonly Vector2[] low =
        [new(0.62f, 0.22f), new(0.75f, 0.33f), new(0.8f, 0.24f), new(0.85f, 0.38f), new(0.93f, 0.43f), new(0.97f, 0.33f), new(0.7f, 0.27f)];

    /// <summary>What drifts there, its colour, its size, and how far it goes in a second, to the right and upwards.</summary>
    private static readonly Dictionary<string, (string Particle, string Colour, float Size, Vector2 Speed)> kinds = new()
    {
        ["meadow_honey"] = ("bee", "FFFFFF", 24, new(26, 5)),
        ["meadow_moss"] = ("glow", "FFE9A0", 22, new(7, 6)),
        ["meadow_marsh"] = ("bird", "FFFFFF", 30, new(34, 3)),
        ["cave_mine"] = ("glow", "FFD890", 16, new(5, 8)),
        ["meadow_ridge"] = ("bird", "5A6890", 30, new(40, 4)),
        ["meadow_orchard"] = ("petal", "FFC8D8", 17, new(24, -14)),
        ["snow_frost"] = ("snow", "FFFFFF", 15, new(12, -26)),
        ["cave_ember"] = ("spark", "FFC060", 18, new(5, 30)),
        ["cave_tower"] = ("page", "FFF4DC", 20, new(14, -10)),
        ["meadow_harbour"] = ("bird", "FFFFFF", 34, new(36, 4)),
        ["cave_coral"] = ("bubble", "FFFFFF", 20, new(3, 24)),
        ["meadow_bottle"] = ("bird", "FFFFFF", 30, new(36, 3)),
        ["cave_trench"] = ("bubble", "A8E8FF", 18, new(3, 18)),
        ["snow_cloud"] = ("star", "FFE9A0", 16, new(8, 7)),
        ["meadow_kite"] = ("leaf", "F4A048", 18, new(34, -9)),
        ["meadow_thunder"] = ("star", "FFE26A", 15, new(4, -9)),
        ["cave_moon"] = ("star", "FFF4C0", 15, new(6, 5)),
        ["snow_page"] = ("page", "FFFFFF", 22, new(18, -8)),
    };

    /// <summary>Places below which nothing lies but clouds.</summary>
    private static readonly HashSet<string> airy =
        ["meadow_ridge", "cave_tower", "snow_cloud", "meadow_kite", "meadow_thunder", "cave_moon"];

    [Set] private Image[] drifting = [], glints = [];

    private Vector2 speed;
    private bool flaps;

    /// <summary>Over the whole page, behind its stages.</summary>
    public static Box Make(out MapAmbience air)
    {
        var place = Place().As(out air);
        air.drifting = new Image[Drifting];
        air.glints = new Image[Glints];
        foreach (ref var one in air.drifting.AsSpan()) place.Add(Place().As(out one).At(default, 10, 10));
        foreach (var (i, spot) in low.Index())
        {
            place.Add(Place().As(out air.glints[i]).At(spot, 46, 20));
            (air.glints[i].Sprite, air.glints[i].Additive) = ("particle/spark", 1);
        }
        foreach (var one in (Image[])[.. air.drifting, .. air.glints]) one.RaycastTarget = false;
        return place;
    }

    public void Show(string land)
    {
        foreach (var glint in glints) glint.SceneObject.SetActive(!airy.Contains(land));
        var (particle, colour, size, way) = kinds.GetValueOrDefault(land, kinds["meadow_honey"]);
        (speed, flaps) = (way, particle == "bird");
        foreach (var (i, one) in drifting.Index())
        {
            Looks.Show(one, "particle/" + particle);
            one.Color = Color.Hex(colour);
            one.Additive = particle is "glow" or "spark" ? 1 : 0;
            one.Rect.SizeDelta = new(size * (0.7f + 0.1f * (i % 5)));
            one.SceneObject.SetActive(!flaps || i < 4);
        }
    }

    protected override void OnEnabled() => StartTask(Move());

    private IEnumerator Move()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            for (int i = 0; i < drifting.Length; i++) Drift(i, passed);
            for (int i = 0; i < glints.Length; i++)
            {
                float bright = MathF.Max(0, MathF.Sin((passed / GlintTime + i * 0.37f) * MathF.Tau));
                glints[i].Transform.LocalScale = new(bright, bright, 1);
            }
            yield return null;
        }
    }

    /// <summary>Whoever has left the page at one side comes back at the other. Birds stay in the sky.</summary>
    private void Drift(int i, float passed)
    {
        var page = ChapterRoad.PageSize + new Vector2(2 * Room);
        float own = 0.7f + i * 7 % 5 * 0.15f;
        var at = new Vector2(i * 397 % 1280, i * 211 % 720) + speed * own * passed;
        at.Y += 12 * MathF.Sin(passed * own + i);
        at -= new Vector2(MathF.Floor(at.X / page.X), MathF.Floor(at.Y / page.Y)) * page;
        if (flaps)
        {
            at.Y = page.Y * 0.72f + i % 3 * 22 + 9 * MathF.Sin(passed * own * 0.6f + i);
            drifting[i].Transform.LocalScale = new(1, 0.55f + 0.45f * MathF.Sin(passed * 7 * own + i), 1);
        }
        drifting[i].Rect.AnchoredPosition = at - new Vector2(Room);
    }
}
