using System.Collections.Frozen;
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Every creature by name.</summary>
internal static class Menagerie
{
    private static readonly FrozenDictionary<string, Action<UnitDraft>> species = new Dictionary<string, Action<UnitDraft>>
    {
        ["jelly"] = Jelly.Sculpt,
        ["mushroom"] = Mushroom.Sculpt,
        ["imp"] = Imp.Sculpt,
        ["golem"] = Golem.Sculpt,
        ["bat"] = Bat.Sculpt,
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => species.Keys;

    public static void Sculpt(UnitDraft draft, string name)
    {
        if (!species.TryGetValue(name, out Action<UnitDraft>? sculpt))
            sculpt = species.Values[Noise.Seed(name) % species.Count];
        sculpt(draft);
    }

    /// <summary>Face picture coordinates over a round front of the given size.</summary>
    public static Func<Vector3, Vector2> FaceOver(Vector3 centre, float halfWidth, float halfHeight) => p =>
        new(Math.Clamp((p.X - centre.X) / halfWidth * .5f + .5f, .01f, .99f), Math.Clamp(.5f - (p.Y - centre.Y) / halfHeight * .5f, .01f, .99f));

    /// <summary>Brighter above, darker and violet below.</summary>
    public static GeometryBuilder Tint(this GeometryBuilder shape, Vector3 colour, float light = .18f, float gloss = 0, float glow = 0) =>
        shape.Paint(Colour.Lighter(colour, light), colour * new Vector3(.55f, .48f, .66f), gloss, glow);
}
