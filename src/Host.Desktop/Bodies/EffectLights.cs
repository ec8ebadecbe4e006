using System.Numerics;

namespace Host.Desktop.Bodies;

/// <summary>What flies, and great skills, light up those who are near.</summary>
internal sealed class EffectLights
{
    private const int Most = 6;
    private const string Shot = "shot/", Head = "_head";
    private static readonly string[] great = ["effect/burst_", "effect/ground_", "grand/", "ultimate/"];

    // Great skills have colours of their own, by what their names tell.
    private static readonly (string Word, Vector3 Colour)[] hues =
    [
        ("fire", new(1, .42f, .1f)), ("lantern", new(1, .5f, .15f)), ("water", new(.1f, .5f, 1)), ("wave", new(.1f, .5f, 1)),
        ("rain", new(.1f, .5f, 1)), ("dark", new(.5f, .15f, 1)), ("shade", new(.5f, .15f, 1)), ("ink", new(.5f, .15f, 1)),
        ("wood", new(.4f, .9f, .1f)), ("sting", new(.6f, .9f, .1f)), ("hive", new(1, .75f, .1f)),
    ];

    // A book is read: whoever stands by would seem to be meant.
    private const string Book = "tome";
    private static readonly Vector3 golden = new(1, .7f, .15f);

    // The light of each effect that has been seen, by its path.
    private readonly Dictionary<string, (float Strength, Vector3? Hue)> known = [];

    // How bright the lights are, how many metres they reach, and how many seconds they are seen on others.
    private const float OfShot = .2f, OfGreat = .32f, Reach = 3.4f, Fades = .55f;

    private readonly (Vector3 At, Vector3 Colour)[] lights = new (Vector3, Vector3)[Most];
    private int count;

    /// <summary>Once for each picture.</summary>
    public void Find()
    {
        count = 0;
        for (int i = 0; i < Effect.Visible.Count && count < Most; i++)
        {
            var effect = Effect.Visible[i];
            if (!known.TryGetValue(effect.Path, out var light)) known[effect.Path] = light = (StrengthOf(effect.Path), HueOf(effect.Path));
            float strength = light.Strength;
            if (strength == 0 || !effect.Playing) continue;
            if (!effect.Loop)
            {
                float left = Math.Clamp(1 - effect.Time / Fades, 0, 1);
                strength *= left * left;
            }
            if (strength < .01f) continue;
            var tint = effect.Tint * effect.Shade;
            if (light.Hue is { } hue)
            {
                lights[count++] = (effect.Transform.Position, hue * (strength * tint.A));
                continue;
            }
            // Only its colour tells: white would wash out whoever stands there.
            float white = MathF.Min(tint.R, MathF.Min(tint.G, tint.B)) * .8f;
            var colour = new Vector3(tint.R - white, tint.G - white, tint.B - white);
            lights[count++] = (effect.Transform.Position, colour * (strength * tint.A));
        }
    }

    /// <param name="at">The middle of the body.</param>
    /// <param name="share">How much of it he shows.</param>
    public UnitLook On(in UnitLook look, Vector3 at, float share)
    {
        if (share <= 0) return look;
        Vector3 sum = look.Flash, side = look.ToBlow;
        float brightest = .02f;
        for (int i = 0; i < count; i++)
        {
            var way = lights[i].At - at;
            float near = 1 - way.Length() / Reach;
            if (near <= 0) continue;
            var colour = lights[i].Colour * (near * share);
            sum += colour;
            float bright = colour.X + colour.Y + colour.Z;
            if (look.ToBlow != default || bright <= brightest || way.LengthSquared() < .01f) continue;
            (brightest, side) = (bright, Vector3.Normalize(way));
        }
        return sum == look.Flash ? look : look with { Flash = sum, ToBlow = side };
    }

    private static float StrengthOf(string path) =>
        path.StartsWith(Shot, StringComparison.Ordinal) && path.EndsWith(Head, StringComparison.Ordinal) ? OfShot
        : IsGreat(path) ? OfGreat
        : 0;

    private static bool IsGreat(string path) =>
        !path.Contains(Book, StringComparison.Ordinal) && Array.Exists(great, start => path.StartsWith(start, StringComparison.Ordinal));

    private static Vector3? HueOf(string path)
    {
        if (!IsGreat(path)) return null;
        foreach (var (word, colour) in hues)
            if (path.Contains(word, StringComparison.Ordinal)) return colour;
        return golden;
    }
}
