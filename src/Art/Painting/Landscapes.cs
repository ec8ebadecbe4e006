using System.Globalization;
using System.Numerics;
using static Art.Painting.Shapes;

namespace Art.Painting;

/// <summary>
/// Wide pictures of a land with a road through it. A name says which land and where the road stops, in hundredths of the width and
/// the height from the upper left corner: "meadow_honey/8,70/20,45/…".
/// </summary>
public static class Landscapes
{
    public const int Width = 1232, Height = 392;

    private const float Horizon = -Height * .26f;

    private enum Growth { Trees, Pines, Crystals }

    private sealed record Mood(string Sky, string Haze, string Far, string Ground, string Deep, string Plant, string Accent, string Road, string Water, Growth Growth);

    /// <summary>The last word of a land's name that stands here counts.</summary>
    private static readonly Dictionary<string, Mood> moods = new()
    {
        ["meadow"] = new("6FB8F0", "FFEFCF", "8FB7C9", "A9D66E", "5FA552", "4E9F4E", "FFE26A", "EBD29A", "62C0EA", Growth.Trees),
        ["moss"] = new("5FB0B6", "E6F6D2", "5E9A8A", "6DB56A", "2F7452", "2C7A55", "FF8E7E", "CDB284", "4FB2B8", Growth.Pines),
        ["marsh"] = new("7FA6C9", "EAF0D8", "7F9FA6", "8FBA7A", "4A8468", "5B9460", "E9B8F2", "C4AE80", "5AAEC4", Growth.Trees),
        ["ridge"] = new("58A8EE", "F2F8FF", "93A9D0", "C4D47A", "7FA856", "4C8F5C", "FFFFFF", "E6CFA4", "6CC4F0", Growth.Pines),
        ["orchard"] = new("7A6BD0", "FFC49A", "B07CA6", "C2B86A", "7E8A4E", "E58FA8", "FFF0F4", "EDCB9A", "9A8FE0", Growth.Trees),
        ["harbour"] = new("4FB4F2", "FFF4D8", "7FC0DC", "F0DFA6", "C9B274", "4FAE76", "FF9E7A", "C79A68", "3FB4E0", Growth.Trees),
        ["thunder"] = new("3B4480", "B6AEDC", "5C5C96", "7FA28E", "466A6A", "3A6466", "FFE26A", "BFB49E", "6E9AE0", Growth.Pines),
        ["snow"] = new("8CC4EE", "F6FAFF", "B4C8E8", "F0F6FF", "B4CBE8", "5C9A9C", "FFFFFF", "C8B8AC", "8FD2F2", Growth.Pines),
        ["cave"] = new("241E4C", "5A4A8E", "3C3468", "6E6098", "3A3262", "62D0E8", "FFD98A", "B49C8C", "4A9AD8", Growth.Crystals),
        ["mine"] = new("2E2030", "8A5E48", "523A3A", "94704F", "54392E", "F2B24A", "FFE0A0", "D2B084", "4AA6B4", Growth.Crystals),
        ["ember"] = new("3A1A2C", "E0663E", "5E2C36", "7A4A48", "3E242E", "FF8A4A", "FFD060", "B89078", "FF7A38", Growth.Crystals),
        ["coral"] = new("124A78", "4CB8C8", "2A7896", "58AEB0", "2A6C86", "FF8EA6", "FFF0B8", "E2D2A4", "2E7CC0", Growth.Crystals),
    };

    /// <exception cref="FormatException">A stop of the road isn't two numbers.</exception>
    public static ImageData Paint(string name)
    {
        string[] parts = name.Split('/');
        var mood = parts[0].Split('_').Select(moods.GetValueOrDefault).LastOrDefault(static known => known is not null) ?? moods["meadow"];
        int seed = Noise.Seed(parts[0]);
        var road = Bend([.. parts.Skip(1).Select(ReadStop)]);
        var canvas = new Canvas(Width, Height);
        PaintDistance(canvas, mood, seed);
        PaintGround(canvas, mood, seed);
        var ponds = Scatter(road, seed + 1, 40, clearance: 62).Where(static at => at.Y > Horizon + 50).Take(2).ToArray();
        foreach (var pond in ponds) PaintPond(canvas, mood, pond);
        PaintRoad(canvas, mood, road);
        foreach (var at in Scatter(road, seed + 2, 160, clearance: 18).Where(IsDry)) canvas.Fill(Circle(at.X, at.Y, 2.2f), Colour.Hex(mood.Accent), .85f);
        foreach (var at in Scatter(road, seed + 3, 120, clearance: 50).Where(IsDry).OrderBy(static at => at.Y)) PaintGrowth(canvas, mood, at);
        PaintFrame(canvas);
        return canvas.ToImage();

        bool IsDry(Vector2 at) => !ponds.Any(pond => ((at - pond) / new Vector2(92, 44)).Length() < 1);
    }

    private static Vector2 ReadStop(string stop) => stop.Split(',') is [var x, var y]
        ? new((float.Parse(x, CultureInfo.InvariantCulture) / 100 - .5f) * Width, (float.Parse(y, CultureInfo.InvariantCulture) / 100 - .5f) * Height)
        : throw new FormatException($"'{stop}' is no place.");

    /// <summary>Points of a soft curve through the stops, which comes from beyond the left edge.</summary>
    private static List<Vector2> Bend(List<Vector2> stops)
    {
        if (stops.Count == 0) return stops;
        stops.Insert(0, new(-Width / 2f - 30, stops[0].Y + 24));
        List<Vector2> points = [];
        for (int i = 0; i + 1 < stops.Count; i++)
        {
            Vector2 before = stops[Math.Max(0, i - 1)], a = stops[i], b = stops[i + 1], after = stops[Math.Min(stops.Count - 1, i + 2)];
            for (float t = 0; t < .99f; t += .1f)
                points.Add(a + t * (b - before + t * (2 * before - 5 * a + 4 * b - after + t * (3 * (a - b) + after - before))) / 2);
        }
        return [.. points, stops[^1]];
    }

    /// <summary>Places on the ground that keep away from the road; things stand on them and reach upwards.</summary>
    private static IEnumerable<Vector2> Scatter(List<Vector2> road, int seed, int tries, float clearance) => Enumerable.Range(0, tries)
        .Select(i => new Vector2((Noise.Hash(seed, i, 1) - .5f) * Width, float.Lerp(Horizon + 16, Height / 2f + 14, Noise.Hash(seed, i, 2))))
        .Where(at => road.TrueForAll(point => Vector2.Distance(point, at - new Vector2(0, clearance * .25f)) > clearance));

    private static void PaintDistance(Canvas canvas, Mood mood, int seed)
    {
        Vector3 haze = Colour.Hex(mood.Haze), far = Colour.Hex(mood.Far);
        canvas.Gradient(Above(Horizon + 30), Colour.Hex(mood.Sky), haze, -Height / 2f, Horizon);
        for (int i = 0; i < 7; i++)
        {
            float x = (Noise.Hash(seed, i, 3) - .5f) * Width, y = -Height / 2f + Noise.Hash(seed, i, 4) * 44;
            if (mood.Growth == Growth.Crystals) canvas.Fill(Polygon(2, x - 26, -Height, x + 26, -Height, x, y + 30), far);
            else canvas.Fill(Union(Ellipse(x, y + 18, 52, 9), Circle(x - 14, y + 11, 14), Circle(x + 10, y + 7, 17)), Vector3.One, .6f);
        }
        canvas.Gradient(Skyline(seed + 5, Horizon + 8, 105, 110).And(Above(Horizon + 30)), Vector3.Lerp(far, haze, .3f), haze, Horizon - 70, Horizon + 30);
        canvas.Gradient(Skyline(seed + 6, Horizon + 14, 56, 170).And(Above(Horizon + 30)), far, Vector3.Lerp(far, haze, .35f), Horizon - 36, Horizon + 20);
    }

    private static Shape Skyline(int seed, float foot, float height, float breadth)
    {
        float[] tops = [.. Enumerable.Range(0, Width).Select(x => foot - height * Noise.Fractal(x / breadth, 0, 3, seed))];
        return p => (tops[Math.Clamp((int)(p.X + Width / 2f), 0, Width - 1)] - p.Y) * .7f;
    }

    private static void PaintGround(Canvas canvas, Mood mood, int seed)
    {
        Vector3 light = Colour.Hex(mood.Ground), deep = Colour.Hex(mood.Deep);
        for (int wave = 0; wave < 4; wave++)
        {
            float top = Horizon + 18 + wave * 78, near = wave * .16f;
            canvas.Gradient(Skyline(seed + 10 + wave, top, 30 + wave * 8, 260).And(Above(top + 100)),
                Vector3.Lerp(light, deep, near), Vector3.Lerp(light, deep, near + .36f), top - 30, top + 80);
        }
    }

    private static void PaintFrame(Canvas canvas)
    {
        var frame = Box(0, 0, Width / 2f, Height / 2f, 16);
        canvas.InnerGlow(frame, Palette.Ink, 22, .35f).Fill(frame.Grow(-3).Edge(3), Palette.Ink).Fill(frame.Grow(-3.5f).Edge(1), Palette.Gold);
        canvas.Visit(p => -frame(p), 0, 0, (ref pixel, _, distance) => pixel *= 1 - canvas.Cover(distance));
    }

    private static void PaintPond(Canvas canvas, Mood mood, Vector2 at)
    {
        var pond = Union(Ellipse(at.X, at.Y, 66, 22), Ellipse(at.X + 28, at.Y + 11, 44, 16));
        var water = Colour.Hex(mood.Water);
        canvas.Fill(pond.Grow(4), Colour.Hex(mood.Road) * .85f).Gradient(pond, water * .8f, Colour.Lighter(water, .25f), at.Y - 22, at.Y + 26);
        canvas.Fill(Union(Line(at.X - 30, at.Y - 3, at.X - 6, at.Y - 3, 1), Line(at.X + 14, at.Y + 10, at.X + 44, at.Y + 10, 1)), Vector3.One, .55f);
    }

    private static void PaintRoad(Canvas canvas, Mood mood, List<Vector2> road)
    {
        var colour = Colour.Hex(mood.Road);
        foreach (var (radius, shade) in (ReadOnlySpan<(float, float)>)[(15, .68f), (12, 1)])
            foreach (var (a, b) in road.Zip(road.Skip(1))) canvas.Fill(Line(a.X, a.Y, b.X, b.Y, radius), colour * shade);
        foreach (var point in road) canvas.Fill(Circle(point.X, point.Y, 2.2f), colour * .74f);
    }

    private static void PaintGrowth(Canvas canvas, Mood mood, Vector2 at)
    {
        var (x, y) = (at.X, at.Y);
        float s = .62f + .62f * (y - Horizon) / Height + .25f * Noise.Hash((int)x, (int)y);
        var colour = Colour.Hex(mood.Plant) * (.88f + .24f * Noise.Hash((int)y, (int)x));
        canvas.Fill(Ellipse(x + 4 * s, y, 20 * s, 6 * s), Palette.Ink, .2f);
        if (mood.Growth == Growth.Crystals) canvas.Glow(Circle(x, y - 12 * s, 4), colour, 34 * s, .3f);
        else canvas.Fill(Line(x, y - 2, x, y - 16 * s, 3 * s), Colour.Hex("6B4630"));
        var body = mood.Growth switch
        {
            Growth.Trees => Union(Circle(x, y - 32 * s, 15 * s), Circle(x - 11 * s, y - 21 * s, 11 * s), Circle(x + 11 * s, y - 21 * s, 11 * s)),
            Growth.Pines => Union(Polygon(1, x - 17 * s, y - 9 * s, x, y - 38 * s, x + 17 * s, y - 9 * s), Polygon(1, x - 12 * s, y - 27 * s, x, y - 52 * s, x + 12 * s, y - 27 * s)),
            _ => Union(Polygon(0, x - 5 * s, y, x - 7 * s, y - 24 * s, x, y - 35 * s, x + 7 * s, y - 24 * s, x + 5 * s, y), Polygon(0, x + 3 * s, y, x + 17 * s, y - 19 * s, x + 14 * s, y),
                Polygon(0, x - 3 * s, y, x - 15 * s, y - 14 * s, x - 13 * s, y)),
        };
        canvas.Solid(body, colour, 5 * s, 1.3f);
    }
}
