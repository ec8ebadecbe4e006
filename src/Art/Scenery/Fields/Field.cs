using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>Builds a battlefield square by square, so that only those in view need be drawn. A kind says what grows and stands there.</summary>
internal abstract class Field
{
    protected const int Square = 8;

    /// <summary>Triangles in a piece. What stands in one square may reach over several, and its parts beside the picture cost as much as others.</summary>
    private const int MostInPiece = 1000;

    protected static readonly Vector3 toSun = Vector3.Normalize(new(-.46f, .78f, -.42f));
    private static readonly LightRig onUnits =
        new(Vector3.Normalize(new(-.30f, .74f, -.60f)), new(1.08f, .94f, .72f), new(.62f, .68f, .86f), new(.56f, .48f, .50f), new(1.3f, 1.16f, .8f));

    protected Field(Land land)
    {
        Land = land;
        Terrain = new(Height, Colours);
    }

    protected Land Land { get; }
    protected Terrain Terrain { get; }
    protected virtual float Haze => .03f;

    /// <summary>The foot of what the field is known by.</summary>
    protected abstract Vector3 Landmark { get; }

    /// <summary>1 where landmarks stand behind the fight as stories show it, -1 where raids look the other way.</summary>
    protected virtual int ViewSide => 1;

    protected virtual SkyLook Sky => new(Land.Fog * new Vector3(.55f, .71f, 1), Land.Fog * new Vector3(.76f, .87f, 1), Land.Fog, toSun, default, null, default);

    /// <summary>The smallest things, which are left out from afar. The spots come in no order.</summary>
    protected virtual void Fine(GeometryBuilder shape, Vector2[] spots, int seed) { }

    public Place Build(string name)
    {
        int columns = (int)(Strip.High.X - Strip.Low.X) / Square, rows = (int)(Strip.High.Y - Strip.Low.Y) / Square;
        var squares = new List<Piece>[columns * rows];
        Parallel.For(0, squares.Length, static () => new Builders(), (i, _, shapes) =>
        {
            squares[i] = Pieces(shapes, Strip.Low + new Vector2(i % columns, i / columns) * Square, i * 997 + Noise.Seed(name) % 991);
            return shapes;
        }, static _ => { });
        return new()
        {
            Name = name,
            Pieces = [.. squares.SelectMany(static square => square)],
            Sky = Sky,
            Light = new(Seen(toSun), Land.Sun, Land.Shade, Vector3.Lerp(Land.Shade, Land.Earth, .5f) * .8f, Land.Sun)
            {
                Fog = Land.Fog, FogTowardsSun = Land.Fog, FogDensity = Haze, FogHeight = .015f,
            },
            UnitLight = onUnits with { Direction = Seen(onUnits.Direction) },
            Camera = new(new(0, 3.55f, -10.2f), new(0, 1.12f, 1), 31),
            Frame = BuildFrame(),
            Landmark = Landmark with { Z = Landmark.Z * ViewSide },
            Air = [new("glow", Colour.Lighter(Land.Accent, .5f), 12, new(5, 14), new(8, -10), true), Drifting()],
            Shafts = Land.HasShafts ? Colour.Lighter(Land.Sun, .4f) : null,
        };
    }

    /// <summary>See <see cref="Place.Frame"/>. It is dark, and nobody's face is ever behind it, since it lies below all who fight.</summary>
    protected virtual void Frame(GeometryBuilder shape) { }

    private MeshData? BuildFrame()
    {
        var shape = new GeometryBuilder();
        Frame(shape);
        return shape.VertexCount == 0 ? null : shape.ToMesh();
    }

    /// <summary>The sun stands behind the eye's left shoulder wherever the eye is, so that nobody has a shaded face.</summary>
    private Vector3 Seen(Vector3 sun) => sun * new Vector3(ViewSide, 1, ViewSide);

    // Small and soft, or it would look like a part of somebody's spell.
    private Drift Drifting() => Land.Drifting switch
    {
        "snow" => new("glow", Vector3.One, 8, new(6, 10), new(26, 22)),
        "petal" or "leaf" => new(Land.Drifting, Land.Accent, 8, new(6, 9), new(26, 22)),
        _ => new(Land.Drifting, Land.Accent, 9, new(4, 8), new(-5, -16), true),
    };

    /// <summary>How finely a square of the ground is laid, and with it the light on it.</summary>
    protected virtual int Cells(Vector2 corner) => Square;

    protected abstract float Height(float x, float z);

    protected abstract Vector3 Colours(float x, float z);

    private List<Piece> Pieces(Builders shapes, Vector2 corner, int seed)
    {
        List<Piece> pieces = [];
        // What lies on top comes first, so that hardly a pixel is painted twice.
        Pave(shapes.Exact, corner, seed);
        Terrain.Lay(shapes.Exact, corner, Square, Cells(corner), seam: .02f);
        LightGround(shapes.Exact);
        Wear(shapes.Exact);
        Flatten(shapes.Exact);
        Keep(shapes.Exact, PieceKind.Ground);
        Stand(shapes, corner, seed);
        Settle(shapes.Near);
        Settle(shapes.Far);
        Keep(shapes.Near, PieceKind.Solid);
        Keep(shapes.Far, PieceKind.Solid);
        var untrodden = Spots(corner, 21, seed + 1).Where(static at => Strip.Outside(at.X, at.Y) < 5 && MathF.Abs(at.Y) > 1.9f + Worn(at));
        Fine(shapes.Far, [.. untrodden.OrderBy(static at => Noise.Hash((int)(at.X * 50), (int)(at.Y * 50)))], seed);
        LightGrass(shapes.Far);
        Keep(shapes.Far, PieceKind.Fine);
        return pieces;

        static float Worn(Vector2 at) => 1.8f * Curve.Bell(Strip.FromClearing(at.X), 0, 6) + 3 * (Noise.Value(at.X * .8f, at.Y * .8f) - .4f);

        void Keep(GeometryBuilder shape, PieceKind kind)
        {
            // Fine things come and go by their distance, a square at a time.
            if (shape.VertexCount > 0) pieces.AddRange((kind == PieceKind.Fine ? [shape.ToMesh()] : shape.ToMesh().Cut(MostInPiece)).Select(mesh => new Piece(mesh, kind)));
            shape.Clear();
        }
    }

    /// <summary>Ground that was trodden, rained on and dried has lighter and darker, warmer and cooler spots.</summary>
    protected static void Wear(GeometryBuilder ground)
    {
        foreach (ref Vertex v in ground.Since(0))
        {
            float x = v.Position.X, z = v.Position.Z;
            float light = 1 + .30f * (Noise.Value(x * .34f, z * .42f, 3) - .5f) + .28f * (Noise.Value(x * 1.7f, z * 1.9f, 5) - .5f);
            float warm = .15f * (Noise.Value(x * .23f, z * .27f, 7) - .5f);
            v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * new Vector3(light + warm, light, light - warm));
        }
    }

    /// <summary>Soles would sink into stones and carpets, so these hardly rise above the ground. Only blades of grass sway and stay high.</summary>
    private static void Flatten(GeometryBuilder ground)
    {
        const float Thickest = .1f, Pressed = .8f;
        foreach (ref Vertex v in ground.Since(0))
            if (v.Flag == 0 && v.Position.Y > -Thickest) v.Position.Y -= Pressed * MathF.Min(v.Position.Y, Thickest);
    }

    /// <summary>What stands is darker near its foot, where less light comes, and nowhere of one colour alone.</summary>
    protected static void Settle(GeometryBuilder things)
    {
        foreach (ref Vertex v in things.Since(0))
        {
            if (v.Glow > 60) continue;
            var at = v.Position;
            float foot = .66f + .34f * Curve.Smooth(-.1f, 1.1f, at.Y);
            float light = foot * (1 + .30f * (Noise.Value(at.X * 1.9f + at.Y * .7f, at.Z * 1.9f + at.Y * 1.6f, 9) - .5f));
            v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * new Vector3(light, light, light + .05f * (1 - foot)));
        }
    }

    /// <summary>Lets light and shade fall on a square.</summary>
    protected abstract void LightGround(GeometryBuilder ground);

    protected abstract void LightGrass(GeometryBuilder grass);

    /// <summary>What lies on the ground of a square.</summary>
    protected abstract void Pave(GeometryBuilder shape, Vector2 corner, int seed);

    /// <summary>What stands in a square.</summary>
    protected abstract void Stand(Builders shapes, Vector2 corner, int seed);

    protected static bool Holds(Vector2 corner, Vector2 at) => at - corner is { X: >= 0 and < Square, Y: >= 0 and < Square };

    /// <summary>Spots that are spread over the square in rows, each somewhere in its own part.</summary>
    protected static IEnumerable<Vector2> Spots(Vector2 corner, int rows, int seed) => Enumerable.Range(0, rows * rows).Select(i =>
        corner + new Vector2(i % rows + .15f + .7f * Noise.Hash(i, seed, 1), i / rows + .15f + .7f * Noise.Hash(i, seed, 2)) * Square / rows);

    protected sealed class Builders
    {
        public GeometryBuilder Exact { get; } = new();
        public GeometryBuilder Near { get; } = new(.7f);
        public GeometryBuilder Far { get; } = new(.45f);
    }
}
