using System.Globalization;
using System.Numerics;
using Art.Scenery;
using static Art.Painting.Shapes;

namespace Art.Painting;

/// <summary>
/// Pictures of a place of the story with a road through it, so large that they fill any screen. A name says which place and where the
/// road stops, in hundredths of what every screen shows, from the upper left corner: "meadow_honey/8,70/20,45/…".
/// </summary>
public static class Landscapes
{
    public const int Width = 1760, Height = 752;

    /// <summary>Of what every screen shows.</summary>
    private const int Middle = 1280, MiddleHeight = 720;

    /// <summary>Where the window's lower boxes begin, below the middle.</summary>
    private const float Lowest = 228;

    /// <summary>How far below a stop the mark ends that the map puts there.</summary>
    private const float MarkFoot = 26;

    private static readonly Outlook from = new(Width, new(0, 0, 2.2f), Pitch: 21, Away: 62, Breadth: 70);

    /// <summary>Stands for a name that belongs to no chapter.</summary>
    private const string First = "meadow_honey";

    private enum Way { Path, Boards, Stones, Rails, Ink }

    /// <summary>What one walks on there, its colour, and what lies lower than the road.</summary>
    private static readonly Dictionary<string, (Way Way, string Colour, Lowland Lowland)> ways = new()
    {
        ["meadow_honey"] = (Way.Path, "F2DCA0", new("F0A428", "FFD45C", "C08848", .5f)),
        ["meadow_moss"] = (Way.Path, "B8A074", new("1C6470", "3C9C94", "5C5440", .3f)),
        ["meadow_marsh"] = (Way.Boards, "B08E68", new("3C8C98", "84C8C4", "78705C", .3f)),
        ["cave_mine"] = (Way.Rails, "A87850", new("145C64", "38B0A0", "6C4434", .6f)),
        ["meadow_ridge"] = (Way.Path, "EFE4CC", new("78ACE8", "FFFFFF", "B4A890", 0, IsAir: true)),
        ["meadow_orchard"] = (Way.Path, "F0CDB8", new("7C7CC8", "C8B4E8", "A47C64", .3f)),
        ["snow_frost"] = (Way.Path, "F6DCC8", new("2C5CA8", "5C94D0", "B8D0F4", .3f)),
        ["cave_ember"] = (Way.Stones, "D88A62", new("D04420", "FFB03C", "3C2C38", .9f)),
        ["cave_tower"] = (Way.Rails, "D8A850", new("2C2858", "5C54A0", "6C5470", 0, IsAir: true)),
        ["meadow_harbour"] = (Way.Stones, "9AA6BC", new("2C8FC0", "5CC6DC", "A07850", .4f)),
        ["cave_coral"] = (Way.Stones, "F0D8C0", new("146C94", "38A4B8", "3C8490", .4f)),
        ["meadow_bottle"] = (Way.Boards, "C89464", new("30B0A4", "84E4C8", "D8AC6C", .4f)),
        ["cave_trench"] = (Way.Stones, "6FC8C4", new("081C40", "1C4C78", "28487C", .2f)),
        ["snow_cloud"] = (Way.Stones, "F0D08C", new("8CA4F0", "FFFFFF", "C4B8E4", 0, IsAir: true)),
        ["meadow_kite"] = (Way.Boards, "E86C58", new("84BCE8", "FFF8EC", "B07C48", 0, IsAir: true)),
        ["meadow_thunder"] = (Way.Stones, "F2CE68", new("4C4C94", "8C8CCC", "4C6878", 0, IsAir: true)),
        ["cave_moon"] = (Way.Stones, "FFF2C0", new("201C50", "484084", "6870B0", 0, IsAir: true)),
        ["snow_page"] = (Way.Ink, "3C4878", new("2C3868", "4C5C9C", "D0BC98", .3f)),
    };

    /// <exception cref="FormatException">A stop of the road isn't two numbers.</exception>
    public static ImageData Paint(string name)
    {
        string[] parts = name.Split('/');
        Vector2[] stops = [.. parts.Skip(1).Select(ReadStop)];
        var place = Places.OfStory(parts[0]) ?? Places.OfStory(First)!;
        var (way, colour, lowland) = ways.GetValueOrDefault(parts[0], ways[First]);
        // The rest is lowland.
        const float Ledge = MarkFoot + 40;
        int rows = stops.Length == 0 ? Height : Math.Min(Height, (int)(Height / 2 + stops.Max(static stop => stop.Y) + Ledge));
        var canvas = place.Paint(Width, Height, from, rows);
        var road = Bend([.. stops]);
        if (road.Count > 0)
        {
            new Banks(road, MarkFoot, lowland).Paint(canvas);
            PaintRoad(canvas, road, way, Colour.Hex(colour));
        }
        foreach (var stop in stops) canvas.Glow(Ellipse(stop.X, stop.Y + MarkFoot, 26, 5), Palette.Ink, 14, .4f);
        foreach (var (number, foot) in FreeSpots(stops).Index()) place.PaintNearby(canvas, from, foot, number);
        SoftenEdges(canvas);
        return canvas.ToImage();
    }

    private static Vector2 ReadStop(string stop) =>
        stop.Split(',') is [var x, var y]
            ? new(
                (float.Parse(x, CultureInfo.InvariantCulture) / 100 - .5f) * Middle,
                (float.Parse(y, CultureInfo.InvariantCulture) / 100 - .5f) * MiddleHeight
            )
            : throw new FormatException($"'{stop}' is no place.");

    /// <summary>In the lowland below each high bend of the road, from the middle outwards.</summary>
    private static IEnumerable<Vector2> FreeSpots(Vector2[] stops)
    {
        const float Room = 90, Lower = .84f;
        List<Vector2> feet = [];
        for (int i = 0; i < stops.Length; i++)
        {
            float y = stops[i].Y, foot = y + MarkFoot;
            bool isHigh = (i == 0 || stops[i - 1].Y >= y) && (i + 1 == stops.Length || stops[i + 1].Y > y);
            if (isHigh && Lowest - foot > Room) feet.Add(new(stops[i].X, foot));
        }
        feet = [.. feet.OrderBy(static at => MathF.Abs(at.X)).Select(static at => at with { Y = float.Lerp(at.Y, Lowest, Lower) })];
        return [.. feet, .. Between([.. feet.OrderBy(static at => at.X)], stops)];
    }

    /// <summary>Where two of those are far apart, one more lies between them and nearer to the eye.</summary>
    private static IEnumerable<Vector2> Between(Vector2[] feet, Vector2[] stops)
    {
        const float Apart = 360, Room = 150, Nearer = 24, Aside = .42f;
        foreach (var (left, right) in feet.Zip(feet.Skip(1)))
        {
            float x = float.Lerp(left.X, right.X, Aside), ground = stops.MinBy(stop => MathF.Abs(stop.X - x)).Y + MarkFoot;
            if (right.X - left.X > Apart && Lowest + Nearer - ground > Room) yield return new(x, Lowest + Nearer);
        }
    }

    /// <summary>Points of a soft curve through the stops, from beyond the left edge to beyond the right one.</summary>
    private static List<Vector2> Bend(List<Vector2> stops)
    {
        if (stops.Count == 0) return stops;
        const float Outside = Middle / 2f + 30, Far = Width / 2f + 30;
        float first = stops[0].Y, last = stops[^1].Y;
        stops = [new(-Far, first), new(-Outside, first + 24), .. stops, new(Outside, last - 10), new(Far, last + 14)];
        List<Vector2> points = [];
        for (int i = 0; i + 1 < stops.Count; i++)
        {
            Vector2 before = stops[Math.Max(0, i - 1)], a = stops[i], b = stops[i + 1], after = stops[Math.Min(stops.Count - 1, i + 2)];
            for (float t = 0; t < .99f; t += .1f)
                points.Add(a + t * (b - before + t * (2 * before - 5 * a + 4 * b - after + t * (3 * (a - b) + after - before))) / 2);
        }
        return [.. points, stops[^1]];
    }

    private static void PaintRoad(Canvas canvas, List<Vector2> road, Way way, Vector3 colour)
    {
        var steps = Even(road, way == Way.Stones ? 25 : 13).ToList();
        if (way is Way.Path or Way.Boards)
            foreach (
                var (radius, shade, alpha) in (ReadOnlySpan<(float, float, float)>)
                    [(15, .6f, .55f), (12, way == Way.Path ? 1 : .7f, 1)]
            )
                canvas.Fill(Ribbon([.. road], radius), colour * shade, alpha);
        foreach (var (at, along) in steps)
        {
            Vector2 side = new Vector2(-along.Y, along.X) * 11;
            switch (way)
            {
                case Way.Path: canvas.Fill(Circle(at.X, at.Y, 2), colour * .8f); break;
                case Way.Ink: canvas.Fill(Line(at.X, at.Y, at.X + along.X * 6, at.Y + along.Y * 6, 2.6f), colour); break;
                case Way.Stones:
                    canvas.Fill(Ellipse(at.X, at.Y + 2.5f, 11, 7), colour * .5f, .8f).Fill(Ellipse(at.X, at.Y, 10.5f, 6.5f), colour);
                    break;
                default:
                    canvas.Fill(
                        Line(at.X - side.X, at.Y - side.Y, at.X + side.X, at.Y + side.Y, way == Way.Rails ? 2.4f : 5),
                        colour * (way == Way.Rails ? .75f : 1)
                    );
                    break;
            }
        }
        if (way != Way.Rails) return;
        foreach (int rail in (ReadOnlySpan<int>)[-7, 7])
            canvas.Fill(
                Union([
                    .. steps.Zip(
                        steps.Skip(1),
                        (a, b) =>
                            Line(
                                a.At.X - a.Along.Y * rail,
                                a.At.Y + a.Along.X * rail,
                                b.At.X - b.Along.Y * rail,
                                b.At.Y + b.Along.X * rail,
                                1.6f
                            )
                    ),
                ]),
                Colour.Lighter(colour, .55f)
            );
    }

    /// <summary>All that is so near to a line, which leads from left to right. Only its nearest parts are measured.</summary>
    private static Shape Ribbon(Vector2[] line, float radius)
    {
        const float Far = 40;
        return p =>
        {
            float nearest = Far;
            int next = Array.FindIndex(line, 1, at => at.X > p.X - Far);
            for (; next > 0 && next < line.Length && line[next - 1].X < p.X + Far; next++)
            {
                Vector2 from = line[next - 1], way = line[next] - from;
                float along = Curve.Saturate(Vector2.Dot(p - from, way) / way.LengthSquared());
                nearest = MathF.Min(nearest, Vector2.Distance(p, from + way * along));
            }
            return nearest - radius;
        };
    }

    /// <summary>Places along the road at equal distances, with its direction there.</summary>
    private static IEnumerable<(Vector2 At, Vector2 Along)> Even(List<Vector2> road, float apart)
    {
        float left = apart / 2;
        foreach (var (a, b) in road.Zip(road.Skip(1)))
        {
            float length = Vector2.Distance(a, b);
            for (; left < length; left += apart) yield return (Vector2.Lerp(a, b, left / length), (b - a) / length);
            left -= length;
        }
    }

    /// <summary>On screens of still other shapes it ends softly.</summary>
    private static void SoftenEdges(Canvas canvas)
    {
        const float Soft = (Height - MiddleHeight) / 2f;
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                float inside = MathF.Min(MathF.Min(x, Width - 1 - x), MathF.Min(y, Height - 1 - y)) + .5f;
                if (inside < Soft) canvas[x, y] *= inside / Soft;
            }
    }
}
