using System.Globalization;
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What one walks on, on the map of a chapter.</summary>
internal enum RoadSurface { Path, Boards, Stones, Rails, Ink }

/// <summary>What lies behind the land of a chapter.</summary>
internal enum MapBackdrop { None, Hills, Castle }

/// <summary>How the land of a chapter looks where its map shows more than the battlefield does.</summary>
/// <param name="Deep">What lies lower than the road, and the lighter colour of its waves.</param>
/// <param name="Bank">The slope down to there.</param>
/// <param name="IsAir">Whether one looks down on clouds instead of a liquid.</param>
internal sealed record MapLook(RoadSurface Surface, string Colour, string Deep, string Light, string Bank, float Glow = 0, bool IsAir = false, MapBackdrop Backdrop = MapBackdrop.None)
{
    private static readonly Dictionary<string, MapLook> all = new()
    {
        ["meadow_honey"] = new(RoadSurface.Path, "F2DCA0", "F0A428", "FFD45C", "C08848", .25f, Backdrop: MapBackdrop.Castle),
        ["meadow_moss"] = new(RoadSurface.Path, "B8A074", "1C6470", "3C9C94", "5C5440"),
        ["meadow_marsh"] = new(RoadSurface.Boards, "B08E68", "3C8C98", "84C8C4", "78705C", Backdrop: MapBackdrop.Hills),
        ["cave_mine"] = new(RoadSurface.Rails, "A87850", "145C64", "38B0A0", "6C4434", .3f),
        ["meadow_ridge"] = new(RoadSurface.Path, "EFE4CC", "78ACE8", "FFFFFF", "B4A890", IsAir: true, Backdrop: MapBackdrop.Castle),
        ["meadow_orchard"] = new(RoadSurface.Path, "F0CDB8", "7C7CC8", "C8B4E8", "A47C64", Backdrop: MapBackdrop.Castle),
        ["snow_frost"] = new(RoadSurface.Path, "F6DCC8", "2C5CA8", "5C94D0", "B8D0F4", Backdrop: MapBackdrop.Hills),
        ["cave_ember"] = new(RoadSurface.Stones, "D88A62", "D04420", "FFB03C", "3C2C38", .8f),
        ["cave_tower"] = new(RoadSurface.Rails, "D8A850", "2C2858", "5C54A0", "6C5470", IsAir: true),
        ["meadow_harbour"] = new(RoadSurface.Stones, "9AA6BC", "2C8FC0", "5CC6DC", "A07850"),
        ["cave_coral"] = new(RoadSurface.Stones, "F0D8C0", "146C94", "38A4B8", "3C8490"),
        ["meadow_bottle"] = new(RoadSurface.Boards, "C89464", "30B0A4", "84E4C8", "D8AC6C"),
        ["cave_trench"] = new(RoadSurface.Stones, "6FC8C4", "081C40", "1C4C78", "28487C"),
        ["snow_cloud"] = new(RoadSurface.Stones, "F0D08C", "8CA4F0", "FFFFFF", "C4B8E4", IsAir: true),
        ["meadow_kite"] = new(RoadSurface.Boards, "E86C58", "84BCE8", "FFF8EC", "B07C48", IsAir: true),
        ["meadow_thunder"] = new(RoadSurface.Stones, "F2CE68", "4C4C94", "8C8CCC", "4C6878", IsAir: true),
        ["cave_moon"] = new(RoadSurface.Stones, "FFF2C0", "201C50", "484084", "6870B0", IsAir: true),
        ["snow_page"] = new(RoadSurface.Ink, "3C4878", "2C3868", "4C5C9C", "D0BC98"),
    };

    public static MapLook Of(string land) => all.GetValueOrDefault(land, all["meadow_honey"]);
}

/// <summary>
/// The land of a chapter as its map shows it: a road winds from the left in front to the back at the right, past all that the chapter is
/// known by, and ends where its last boss waits.
/// </summary>
internal sealed class StoryMap
{
    /// <summary>How far the eye on the map is turned to the right, in degrees.</summary>
    public const float Yaw = 20;

    private const float Pitch = 20, Away = 30, Angle = 40;

    /// <summary>The part of the map that every screen shows.</summary>
    private const float PageWidth = 1280, PageHeight = 720;

    /// <summary>Between two points of the road.</summary>
    public const float Step = .3f;

    private static readonly Vector3 target = new(0, 0, 3);
    private static readonly Vector3 ahead = Vector3.TransformNormal(Vector3.UnitZ, GeometryBuilder.Turn(Pitch, Yaw, 0));
    private static readonly Vector3 right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead)), up = Vector3.Cross(ahead, right);

    private readonly Vector2[] road;

    /// <summary>Where the stages are, in x and z.</summary>
    public Vector2[] Stops { get; }

    public MapLook Look { get; }

    public static CameraView Camera { get; } = new(target - ahead * Away, target, Angle);

    /// <param name="stops">In hundredths of what every screen shows, from the upper left corner: "8,70+20,45".</param>
    /// <exception cref="FormatException">A stop of the road isn't two numbers.</exception>
    public StoryMap(string land, string stops)
    {
        Look = MapLook.Of(land);
        Stops = [.. stops.Split('+', StringSplitOptions.RemoveEmptyEntries).Select(ReadStop)];
        if (Stops.Length == 0) Stops = [OnGround(new(.1f, .75f)), OnGround(new(.9f, .4f))];
        Vector2 first = Stops[0] + new Vector2(-9, 1.5f);
        Vector3[] bends = [.. Stops.Prepend(first).Prepend(first + new Vector2(-12, 0)).Select(static at => new Vector3(at.X, 0, at.Y))];
        road = [.. Even(bends)];
    }

    private static Vector2 ReadStop(string stop) =>
        stop.Split(',') is [var x, var y]
            ? OnGround(new(float.Parse(x, CultureInfo.InvariantCulture) / 100, float.Parse(y, CultureInfo.InvariantCulture) / 100))
            : throw new FormatException($"'{stop}' is no place.");

    /// <summary>The ground that is seen at a spot of the page.</summary>
    public static Vector2 OnGround(Vector2 spot, float height = 0)
    {
        var eye = Camera.Eye;
        var way = Afar(spot, 1) - eye;
        var at = eye - way * ((eye.Y - height) / way.Y);
        return new(at.X, at.Z);
    }

    /// <summary>What is seen at a spot of the page, so far away.</summary>
    public static Vector3 Afar(Vector2 spot, float away)
    {
        float slope = MathF.Tan(Angle / 2 * Curve.Degree) * 2;
        return Camera.Eye + (ahead + right * ((spot.X - .5f) * slope * PageWidth / PageHeight) + up * ((.5f - spot.Y) * slope)) * away;
    }

    /// <summary>Points at equal distances along a soft curve.</summary>
    private static IEnumerable<Vector2> Even(Vector3[] bends)
    {
        const int Fine = 40;
        float left = 0;
        var last = bends[0];
        for (int i = 1; i <= bends.Length * Fine; i++)
        {
            var next = Spline.At(bends, i / (float)(bends.Length * Fine));
            float length = Vector3.Distance(last, next);
            for (; left < length; left += Step)
            {
                var at = Vector3.Lerp(last, next, left / length);
                yield return new(at.X, at.Z);
            }
            left -= length;
            last = next;
        }
    }

    /// <summary>The road's middle with its direction.</summary>
    public IEnumerable<(Vector2 At, Vector2 Along)> Walk()
    {
        for (int i = 0; i + 1 < road.Length; i++) yield return (road[i], Vector2.Normalize(road[i + 1] - road[i]));
    }

    /// <summary>How far a spot is from the middle of the road.</summary>
    public float FromRoad(Vector2 spot)
    {
        float nearest = float.MaxValue;
        foreach (var at in road) nearest = MathF.Min(nearest, Vector2.DistanceSquared(at, spot));
        return MathF.Sqrt(nearest);
    }

    /// <summary>Where the road is on a line across it.</summary>
    private float RoadAt(float x)
    {
        float nearest = float.MaxValue, z = 0;
        foreach (var at in road)
            if (MathF.Abs(at.X - x) < nearest) (nearest, z) = (MathF.Abs(at.X - x), at.Y);
        return z;
    }

    /// <summary>The edge of the ground on the eye's side, for each half metre from <paramref name="from"/> on.</summary>
    public float[] Shore(float from, int count)
    {
        var line = new float[count];
        for (int i = 0; i < count; i++)
        {
            float x = from + i / 2f;
            line[i] = RoadAt(x) - float.Lerp(7, 2.9f, Curve.Smooth(-12, 5, x)) - 1.6f * Noise.Fractal(x * .35f, .5f, 3, 3);
        }
        // Rounded off.
        return [.. line.Select((_, i) => line[Math.Max(0, i - 3)..Math.Min(count, i + 4)].Average())];
    }
}
