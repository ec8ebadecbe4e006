using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A battlefield of the story. Its camera turns from one round to the next, and the views stand where it looks.</summary>
internal abstract class StoryPlace(Land land) : Vista(land)
{
    protected static ReadOnlySpan<int> Sides => [-1, 1];

    protected override float Aside(int round) => 3.9f + (round - 1) * 2.2f;

    protected sealed override void View(GeometryBuilder shape, int round)
    {
        if (round == 0) First(shape);
        else if (round == 1) Second(shape);
        else Third(shape);
    }

    /// <summary>The whole place in little, for its map: all three views stand side by side behind the ground.</summary>
    public IEnumerable<MeshData> Model()
    {
        const int Reach = 40;
        var shapes = new Builders();
        for (int x = -Reach; x < Reach; x += Square)
        {
            for (int z = -3 * Square; z < Reach; z += Square)
            {
                Pave(shapes.Exact, new(x, z), x * 31 + z);
                Terrain.Lay(shapes.Exact, new(x, z), Square);
            }
            Rim(shapes.Near, x, x + Reach);
        }
        // The middle of a map is often covered, so the second view stands at the left.
        foreach (var (round, x) in (ReadOnlySpan<(int, float)>)[(1, -16.5f), (0, 0), (2, 16.5f)])
        {
            View(shapes.Near.Push(new Vector3(x, 0, Edge)), round);
            shapes.Near.Pop();
        }
        return [shapes.Exact.ToMesh(), shapes.Near.ToMesh()];
    }

    /// <summary>The colour of something in this place's light, where so much air lies before it.</summary>
    public Vector3 Shade(Vertex vertex, float air)
    {
        var light = Vector3.Lerp(Land.Shade, Vector3.One, .6f) * .95f + Land.Sun * (.46f * MathF.Max(0, Vector3.Dot(vertex.Normal, toSun)));
        var lit = Colour.Unpack(vertex.Colour) * Vector3.Lerp(light, Vector3.One, vertex.Glow / 255f);
        return Vector3.Lerp(Land.Fog, Vector3.Min(lit, Vector3.One), MathF.Exp(-Haze * air));
    }

    public Vector3 Horizon => Land.Fog;

    protected abstract void First(GeometryBuilder shape);
    protected abstract void Second(GeometryBuilder shape);
    protected abstract void Third(GeometryBuilder shape);
}
