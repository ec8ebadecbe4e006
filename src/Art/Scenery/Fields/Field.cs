using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>Builds a battlefield square by square, so that only those in view need be drawn. A kind says what grows and stands there.</summary>
internal abstract class Field
{
    protected const int Square = 8;

    /// <summary>What stands so far beyond the cameras' room is seen only through the haze.</summary>
    private const float Distant = 7, Unseen = 24;

    protected static readonly Vector3 toSun = Vector3.Normalize(new(-.46f, .78f, -.42f));
    private static readonly LightRig onUnits =
        new(Vector3.Normalize(new(-.30f, .74f, -.60f)), new(1.08f, .94f, .72f), new(.62f, .68f, .86f), new(.56f, .48f, .50f), new(1, .88f, .55f));

    /// <summary>Where the kind's furniture stands, seen from the middle of a clearing.</summary>
    private static readonly Vector2[] posts = [new(-9.6f, 5), new(-6.4f, 7), new(-3.4f, 7.3f), new(8.2f, 6.6f), new(11.4f, 4.3f), new(15, 4.4f)];
    private static readonly Vector2[] landmarks = [new(-Strip.Spacing + 3, 8.6f), new(1.8f, 8.6f), new(Strip.Spacing + 3.6f, 8.6f)];

    private readonly float steep;

    protected Field(Land land, float steep)
    {
        (Land, this.steep) = (land, steep);
        Terrain = new(Height, Colours);
    }

    protected Land Land { get; }
    protected Terrain Terrain { get; }
    protected virtual Vector3 Paving => Land.Stone;
    protected virtual float Haze => .03f;

    /// <summary>The foot of what the field is known by.</summary>
    protected virtual Vector3 Landmark => new(landmarks[1].X, 0, landmarks[1].Y);

    /// <summary>1 where landmarks stand behind the fight as stories show it, -1 where raids look the other way.</summary>
    protected virtual int ViewSide => 1;

    protected virtual SkyLook Sky => new(Land.Fog * new Vector3(.62f, .76f, 1), Land.Fog, Land.Fog, toSun, default, ImageData.Empty(1, 1), default);

    /// <summary>Pillars, fires and the like, around the clearings.</summary>
    protected virtual void Furniture(GeometryBuilder shape, Vector3 at, int number) { }

    /// <summary>About as high as a hero's waist when the size is 1.</summary>
    protected virtual void Low(GeometryBuilder shape, Vector3 at, float size, int seed) { }

    protected virtual void High(GeometryBuilder shape, Vector3 at, bool distant, int seed) { }

    /// <summary>The smallest things, which are left out from afar. The spots come in no order.</summary>
    protected virtual void Fine(GeometryBuilder shape, Vector2[] spots, int seed) { }

    /// <summary>Light that is painted onto the ground, so that it costs nothing to draw.</summary>
    protected virtual Vector3 Glow(float toFurniture) => default;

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
            Light = new(toSun, Land.Sun, Land.Shade, Vector3.Lerp(Land.Shade, Land.Earth, .5f) * .8f, Land.Sun)
            {
                Fog = Land.Fog, FogTowardsSun = Land.Fog, FogDensity = Haze, FogHeight = .015f,
            },
            UnitLight = onUnits,
            Camera = new(new(0, 3.55f, -10.2f), new(0, 1.12f, 1), 31),
            Landmark = Landmark with { Z = Landmark.Z * ViewSide },
            Air = [new("glow", Colour.Lighter(Land.Accent, .5f), 12, new(5, 14), new(8, -10), true), Drifting()],
            Shafts = Land.HasShafts ? Colour.Lighter(Land.Sun, .4f) : null,
        };
    }

    private Drift Drifting() => Land.Drifting is "petal" or "leaf" or "snow"
        ? new(Land.Drifting, Land.Drifting == "snow" ? Vector3.One : Land.Accent, 8, new(8, 14), new(26, 22))
        : new(Land.Drifting, Land.Accent, 9, new(6, 14), new(-5, -16), true);

    protected virtual float Height(float x, float z) => Strip.Height(x, z, steep);

    protected virtual Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .4f, z * .4f, 3, 2), along = Strip.FromClearing(x);
        float worn = MathF.Min(MathF.Sqrt(along * along * .45f + z * z), MathF.Abs(z) * 1.5f + 1.6f + MathF.Max(0, Strip.Outside(x, 0) + 3));
        var ground = Vector3.Lerp(Land.Earth, Vector3.Lerp(Land.Dark, Land.Light, patch * 1.3f), Curve.Smooth(2.6f, 5.4f, worn + (patch - .5f) * 2.6f));
        ground = Vector3.Lerp(ground, Land.Dark, Curve.Smooth(1, 12, Strip.Outside(x, z)) * .45f);
        ground *= .94f + .12f * Noise.Hash((int)MathF.Round(x), (int)MathF.Round(z), 5);
        float nearest = float.MaxValue;
        foreach (var post in posts) nearest = MathF.Min(nearest, Vector2.Distance(post, new(along, z)));
        return Vector3.Min(ground + Glow(nearest), Vector3.One);
    }

    private List<Piece> Pieces(Builders shapes, Vector2 corner, int seed)
    {
        List<Piece> pieces = [];
        // What lies on top comes first, so that hardly a pixel is painted twice.
        Pave(shapes.Exact, corner, seed);
        Terrain.Lay(shapes.Exact, corner, Square);
        Keep(shapes.Exact, PieceKind.Ground);
        Stand(shapes, corner, seed);
        Keep(shapes.Near, PieceKind.Solid);
        Keep(shapes.Far, PieceKind.Solid);
        var untrodden = Spots(corner, 21, seed + 1).Where(static at => Strip.Outside(at.X, at.Y) < 5 && MathF.Abs(at.Y) > 1.9f + Worn(at));
        Fine(shapes.Far, [.. untrodden.OrderBy(static at => Noise.Hash((int)(at.X * 50), (int)(at.Y * 50)))], seed);
        Keep(shapes.Far, PieceKind.Fine);
        Overhang(shapes.Far, corner, seed + 4);
        Keep(shapes.Far, PieceKind.Overhead);
        return pieces;

        static float Worn(Vector2 at) => 1.8f * Curve.Bell(Strip.FromClearing(at.X), 0, 6) + 3 * (Noise.Value(at.X * .8f, at.Y * .8f) - .4f);

        void Keep(GeometryBuilder shape, PieceKind kind)
        {
            if (shape.VertexCount > 0) pieces.Add(new(shape.ToMesh(), kind));
            shape.Clear();
        }
    }

    /// <summary>What lies on the ground of a square.</summary>
    protected virtual void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        foreach (float x in Strip.Clearings)
            if (Holds(corner, new(x, 0))) Terrain.Paving(shape, new(x, 0), .34f, 3.3f, .56f, Paving, seed);
        foreach (var at in Spots(corner, 11, seed))
        {
            float along = Strip.FromClearing(at.X), chance = Noise.Hash((int)(at.X * 50), (int)(at.Y * 50));
            bool lies = Strip.Outside(at.X, at.Y) < -1 && along * along + at.Y * at.Y > 14 && chance < (MathF.Abs(at.Y) < 1.5f ? .6f : .1f);
            if (lies) Terrain.Stone(shape, at.X, at.Y, chance * 5000, .17f + .16f * chance, .15f + .1f * chance, Vector3.Lerp(Paving, Land.Earth, .4f), (int)(chance * 9999));
        }
    }

    /// <summary>What stands in a square.</summary>
    protected virtual void Stand(Builders shapes, Vector2 corner, int seed)
    {
        Furnish(shapes.Near, corner);
        Grow(shapes, corner, seed);
    }

    private void Furnish(GeometryBuilder shape, Vector2 corner)
    {
        foreach (float x in Strip.Clearings)
        {
            for (int i = 0; i < posts.Length; i++)
                if (posts[i] + new Vector2(x, 0) is var at && Holds(corner, at)) Furniture(shape, Terrain.At(at.X, at.Y, -.05f), i + (int)(x / Strip.Spacing) + 1);
        }
        foreach (var at in landmarks.Where(at => Holds(corner, at)))
        {
            Land.Landmark(shape.Push(Terrain.At(at.X, at.Y), 0, 14, 0), Land);
            shape.Pop();
        }
    }

    private void Grow(Builders shapes, Vector2 corner, int seed)
    {
        foreach (var at in Spots(corner, 3, seed + 2))
        {
            float outside = Strip.Outside(at.X, at.Y), chance = Noise.Hash(++seed, 7);
            if (outside < .9f || chance > (outside < 5 ? .85f : .22f) || Strip.Beyond(at.X, at.Y) > Distant || IsTaken(at, 2.8f)) continue;
            Low(outside < 5 ? shapes.Near : shapes.Far, Terrain.At(at.X, at.Y, -.06f), .6f + (at.Y > 0 ? .9f : .4f) * Noise.Hash(seed, 8), seed);
        }
        foreach (var at in Spots(corner, 2, seed + 3))
        {
            float beyond = Strip.Beyond(at.X, at.Y);
            if (beyond is < 1 or > Unseen || IsTaken(at, 4.4f) || beyond > 2 * Distant && Noise.Hash(++seed, 9) < .4f) continue;
            High(beyond > Distant ? shapes.Far : shapes.Near, Terrain.At(at.X, at.Y, -.25f), beyond > Distant, ++seed);
        }
    }

    // Patches of shade that close in around the clearings and leave their middles in the sun. They hang low, to shade the ground only.
    protected virtual void Overhang(GeometryBuilder shape, Vector2 corner, int seed)
    {
        foreach (var at in Spots(corner, 13, seed))
        {
            float outside = Strip.Outside(at.X, at.Y), density = Noise.Fractal(at.X * .33f, at.Y * .33f, 2, 5) + .3f * Curve.Smooth(-4.5f, 1, outside) - .68f;
            if (density < 0 || outside > 14) continue;
            float radius = (.25f + MathF.Min(density * 2.5f, .3f)) * (.6f + .7f * Noise.Hash(++seed, 3));
            shape.Ball(Terrain.At(at.X, at.Y, .6f), new Vector3(radius, .02f, radius), 20, 4);
        }
    }

    private bool IsTaken(Vector2 at, float room) => landmarks.Any(spot => Vector2.Distance(spot, at) < room);

    protected static bool Holds(Vector2 corner, Vector2 at) => at - corner is { X: >= 0 and < Square, Y: >= 0 and < Square };

    /// <summary>So many rows of so many spots, each somewhere in its own part of the square.</summary>
    protected static IEnumerable<Vector2> Spots(Vector2 corner, int rows, int seed) => Enumerable.Range(0, rows * rows).Select(i =>
        corner + new Vector2(i % rows + .15f + .7f * Noise.Hash(i, seed, 1), i / rows + .15f + .7f * Noise.Hash(i, seed, 2)) * Square / rows);

    protected sealed class Builders
    {
        public GeometryBuilder Exact { get; } = new();
        public GeometryBuilder Near { get; } = new(.7f);
        public GeometryBuilder Far { get; } = new(.45f);
    }
}
