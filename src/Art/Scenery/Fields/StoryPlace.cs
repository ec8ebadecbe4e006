using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>A battlefield of the story. Its camera turns from one round to the next, and the views stand where it looks.</summary>
internal abstract partial class StoryPlace(Land land) : Vista(land)
{
    /// <summary>How much larger than life small things beside a fight are.</summary>
    private const float NearbySize = 1.45f;

    /// <summary>How far the model goes to each side, and how deep it is.</summary>
    private const int Reach = 56, Depth = 40;

    protected static ReadOnlySpan<int> Sides => [-1, 1];

    protected override float Aside(int round) => 3.9f + (round - 1) * 2.2f;

    protected override void View(GeometryBuilder shape, int round)
    {
        if (round == 0) First(shape);
        else if (round == 1) Second(shape);
        else Third(shape);
    }

    // Between the rounds there is something to pass.
    protected override void Stand(Builders shapes, Vector2 corner, int seed)
    {
        base.Stand(shapes, corner, seed);
        for (int round = 0; round < Strip.Clearings.Length; round++) Beside(shapes.Far, corner, round);
        for (int number = 1; number <= 4; number++)
        {
            var at = new Vector2(Strip.Clearings[number / 3] + (number % 2 == 0 ? 17.4f : 12.6f), Edge - 1.8f);
            if (!Holds(corner, at)) continue;
            Nearby(shapes.Far.Push(new Vector3(at.X, 0, at.Y), 0, 0, 0, NearbySize), number);
            shapes.Far.Pop();
        }
    }

    /// <summary>Beside the view of a round, from the middle of its clearing: what the chapter's map shows, and something on the ground.</summary>
    private static readonly (float X, float Away, float Size)[] beyond = [(12.6f, 4.6f, 1), (-4.4f, 5.2f, 1.05f), (-4.6f, 4.8f, 1)];

    /// <summary>Whether there is room for more behind the view.</summary>
    protected virtual bool IsWide => true;

    private void Beside(GeometryBuilder shape, Vector2 corner, int round)
    {
        var (x, away, size) = beyond[round];
        Vector2 far = new(Strip.Clearings[round] + x, Edge + away), near = new(Strip.Clearings[round] - 5.7f, Edge - .7f);
        if (IsWide && Holds(corner, far - new Vector2(0, Square)))
        {
            float low = MathF.Max(Liquid is { } liquid ? -liquid.Level : Height(far.X, far.Y), -1.9f);
            shape.Push(new Vector3(far.X, low, far.Y), 0, x > 0 ? 12 : -8, 0, size).Paint(Grass > 0 ? Land.Light : Land.Stone, Land.Dark * .8f)
                .Ball(new(.1f, -.15f, .2f), new Vector3(2.7f, .5f, 1.6f), 18, 6);
            Sight(shape);
            shape.Pop();
        }
        if (!Holds(corner, near)) return;
        Nearby(shape.Push(new Vector3(near.X, 0, near.Y), 0, 0, 0, 1.1f), round + 2);
        shape.Pop();
    }

    /// <summary>Where the second view stands in <see cref="Model"/>. The middle of a map is often covered.</summary>
    public static readonly Vector3 LeftView = new(-16.5f, 0, Edge + 2);

    /// <summary>A picture of the model.</summary>
    /// <param name="rows">How much of it is painted, from above.</param>
    public Canvas Paint(int width, int height, Outlook from, int rows)
    {
        const int Parts = 8;
        var whole = new Canvas(width, height, width / from.Width);
        var meshes = Model();
        // Side by side and two at a time, as their fine pixels need much memory.
        Parallel.For(0, Parts, new() { MaxDegreeOfParallelism = 2 }, part =>
        {
            int left = width * part / Parts, right = width * (part + 1) / Parts;
            var canvas = new Canvas((right - left) * 2, rows * 2, whole.Scale * 2);
            PaintSky(canvas, height / 2);
            var relief = from.On(canvas, new Vector2(left + right - width, rows - height) / 2 / whole.Scale);
            foreach (var mesh in meshes) Draw(relief, mesh, from);
            whole.Lay(canvas.Half(), left, 0);
        });
        return whole;
    }

    private void PaintSky(Canvas canvas, float horizon)
    {
        var sky = Land.Fog * new Vector3(.62f, .76f, 1);
        for (int y = 0; y < canvas.Height; y++)
        {
            Vector4 colour = new(Vector3.Lerp(sky, Land.Fog, Curve.Saturate(y / horizon)), 1);
            for (int x = 0; x < canvas.Width; x++) canvas[x, y] = colour;
        }
    }

    private void Draw(Relief relief, MeshData mesh, Outlook from) =>
        relief.Draw(mesh, (vertex, depth) => Shade(vertex, MathF.Max(0, depth - from.Away)));

    /// <summary>The whole place in little: all three views stand side by side behind the ground.</summary>
    private MeshData[] Model()
    {
        var shapes = new Builders();
        Parallel.Invoke(() => LayGround(shapes.Exact), () => PlaceViews(shapes.Near));
        return [shapes.Exact.ToMesh(), shapes.Near.ToMesh()];
    }

    private void LayGround(GeometryBuilder shape)
    {
        for (int x = -Reach; x < Reach; x += Square)
            for (int z = -3 * Square; z < Depth; z += Square)
            {
                Pave(shape, new(x, z), x * 31 + z);
                Terrain.Lay(shape, new(x, z), Square);
            }
    }

    private void PlaceViews(GeometryBuilder shape)
    {
        for (int x = -Reach; x < Reach; x += Square) Rim(shape, x, x + Reach);
        foreach (var (round, x) in (ReadOnlySpan<(int, float)>)[(1, LeftView.X), (0, 0), (2, -LeftView.X)])
        {
            View(shape.Push(new Vector3(x, 0, Edge)), round);
            shape.Pop();
        }
    }

    /// <summary>The colour of something in this place's light, where so much air lies before it.</summary>
    private Vector3 Shade(Vertex vertex, float air)
    {
        var light = Vector3.Lerp(Land.Shade, Vector3.One, .6f) * .95f + Land.Sun * (.46f * MathF.Max(0, Vector3.Dot(vertex.Normal, toSun)));
        var lit = Colour.Unpack(vertex.Colour) * Vector3.Lerp(light, Vector3.One, vertex.Glow / 255f);
        return Vector3.Lerp(Land.Fog, Vector3.Min(lit, Vector3.One), MathF.Exp(-Haze * air));
    }

    /// <summary>Blades of grass this high, where nobody walks.</summary>
    protected virtual float Grass => 0;

    protected override void Frame(GeometryBuilder shape)
    {
        if (Grass > 0) DistantProps.Foreground(shape, Land.Leaf);
    }

    protected override float Leafy => Grass > 0 ? .34f : 0;

    // A lawn has no stones that would catch the light, so it is laid finely where it is seen from near.
    protected override int Cells(Vector2 corner) => Grass > 0 && corner.Y is >= -Square and < Square ? Square * 3 / 2 : corner.Y >= 2 * Square ? Square / 2 : Square;

    protected override void Fine(GeometryBuilder shape, Vector2[] spots, int seed)
    {
        Vector2[] green = [.. spots.Where(static at => at.Y < Edge - .3f)];
        if (Grass > 0) Terrain.Grass(shape, green.Length / 3, Grass, seed, i => green[i]);
    }

    /// <summary>What stands below the road of a map and nowhere else: around the origin, about 4 wide and 3 high.</summary>
    protected abstract void Sight(GeometryBuilder shape);

    /// <summary>What lies on other isles there and beside the way, about 3 wide. Neighbours have different numbers, and show different
    /// things.</summary>
    protected abstract void Nearby(GeometryBuilder shape, int number);

    protected abstract void First(GeometryBuilder shape);
    protected abstract void Second(GeometryBuilder shape);
    protected abstract void Third(GeometryBuilder shape);
}
