using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>
/// A battlefield with a view. Fights are seen from above, so the ground ends behind them and what lies beyond sinks away:
/// that brings the horizon, and landmarks in their whole height, into the picture. Nothing stands on the camera's side.
/// </summary>
internal abstract class Vista : Field
{
    /// <summary>Joints as fine as these leave the ground calm, so that the fighters stand out.</summary>
    protected const float Joint = .025f;

    /// <summary>Neither fights nor maps show the ground on this side.</summary>
    protected const float Front = -25;

    /// <summary>Where the ground of the fight ends.</summary>
    protected const float Edge = 7.5f;

    internal static readonly LatheShape Straight = new(1, 1, Straight: true);

    /// <summary>A painted sky goes round three times, so that it has no seam.</summary>
    protected const float Rounds = 3 / MathF.Tau;

    private readonly Lazy<Daylight> daylight;

    protected Vista(Land land) : base(land) => daylight = new(() => new(Land, Lit, Brightest, Dusk, Leafy, [.. Patches(), .. Lamplight()]));

    /// <summary>How deep the ground falls at the edge.</summary>
    protected abstract float Drop { get; }

    /// <summary>What fills the depth: how far below the fight, and how brightly it shines by itself.</summary>
    protected virtual (float Level, float Glow)? Liquid => null;

    /// <summary>How far a spot lies beyond the edge.</summary>
    protected virtual float Past(float x, float z) => z - Edge;

    protected override float Height(float x, float z) => Past(x, z) > 0 ? -Drop - Bend(x, z) : 0;

    /// <summary>How far the world has sunk at a spot.</summary>
    protected float Bend(float x, float z) => .0035f * MathF.Pow(MathF.Max(Past(x, z), 0), 2);

    protected override float Haze => .02f;

    protected virtual Vector3 Depths(float x, float z) => Land.Dark;

    /// <summary>Whether each clearing shows one in its middle.</summary>
    protected bool HasEmblems { get; set; } = true;

    /// <summary>The middle of a clearing.</summary>
    protected abstract void Emblem(GeometryBuilder shape, int round);

    /// <summary>What the whole edge has, for one square's width.</summary>
    protected virtual void Rim(GeometryBuilder shape, float x, int seed) { }

    /// <summary>What a round is remembered by. Stands on the edge and faces the fight.</summary>
    protected virtual void View(GeometryBuilder shape, int round) { }

    protected override Vector3 Landmark => new(Aside(1), 0, Edge + 1.5f);

    /// <summary>How much darker the ground is at the edges of the picture.</summary>
    protected virtual float Dusk => .28f;

    /// <summary>How dark the shade of leaves lies around the fight.</summary>
    protected virtual float Leafy => 0;

    /// <summary>From the middle of a clearing to where its light comes from.</summary>
    protected virtual Vector2 Lit(int round) => new(Aside(round), Edge);

    /// <summary>From the middle of a clearing to where it is brightest.</summary>
    protected virtual Vector2 Brightest => default;

    /// <summary>Light with sharp edges, as from windows that are seen, and what is wet.</summary>
    protected virtual IEnumerable<Patch> Patches() => [];

    /// <summary>On the ground around lamps.</summary>
    protected virtual IEnumerable<Patch> Lamplight() => [];

    /// <summary>The middles of all squares along the strip, where windows are.</summary>
    protected static IEnumerable<float> Squares()
    {
        for (float x = Strip.Low.X + Square / 2; x < Strip.High.X; x += Square) yield return x;
    }

    protected override void LightGround(GeometryBuilder ground) => daylight.Value.FallOnGround(ground);

    protected override void LightGrass(GeometryBuilder grass) => daylight.Value.FallOnGrass(grass);

    /// <summary>How far right of a clearing's middle its view stands: where the round's camera looks.</summary>
    protected virtual float Aside(int round) => 5;

    /// <summary>Whether hills and villages are painted on a clear sky's horizon.</summary>
    protected virtual bool HasCountry => false;

    /// <summary>A sky that is clear towards the horizon, with clouds and perhaps mountains.</summary>
    protected SkyLook Clear(bool peaks) =>
        base.Sky with
        {
            Panorama = () => Panorama.Paint(1024, 384, Land.Fog, peaks ? 4 : 9, clouds: !peaks, peaks, HasCountry ? (Land.Leaf, Land.Light) : null),
            PanoramaPlace = new(Rounds, .3f, peaks ? -.23f : -.44f, 1.6f),
        };

    /// <summary>Covers a square up to the edge with rectangles. Every other row is moved by half of one, unless they stand in
    /// line.</summary>
    /// <param name="size">Must share a square evenly.</param>
    protected void Tile(GeometryBuilder shape, Vector2 corner, Vector2 size, int seed, Func<Vector2, Vector3> colours, bool inLine = false)
    {
        if (corner.Y <= Front) return;
        for (float z = corner.Y; z < MathF.Min(corner.Y + Square, Edge) - Joint; z += size.Y)
        {
            float shift = inLine || (int)MathF.Round(z / size.Y) % 2 == 0 ? 0 : size.X / 2, depth = MathF.Min(size.Y, Edge - z);
            for (float x = corner.X + shift; x < corner.X + Square + shift - Joint; x += size.X)
            {
                var middle = new Vector2(x + size.X / 2, z + depth / 2);
                Terrain.Stone(shape, middle.X, middle.Y, 0, size.X / 2, depth / 2, colours(middle), ++seed, Joint);
            }
        }
    }

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        bool isPast = Enumerable.Range(0, 4).Any(i => Past(corner.X + i % 2 * Square, corner.Y + i / 2 * Square) > 0);
        if (Liquid is { } liquid && isPast)
        {
            shape.Paint(Vector3.One, null, 0, liquid.Glow);
            new Terrain((x, z) => -liquid.Level - Bend(x, z), Depths).Lay(shape, corner, Square);
            shape.Paint(Vector3.One);
        }
        for (int round = 0; HasEmblems && round < Strip.Clearings.Length; round++)
        {
            if (!Holds(corner, new(Strip.Clearings[round], 0))) continue;
            Emblem(shape.Push(new Vector3(Strip.Clearings[round], 0, 0)), round);
            shape.Pop().Paint(Vector3.One);
        }
    }

    /// <summary>A flat ring on the ground.</summary>
    protected static void Ring(GeometryBuilder shape, float inner, float outer, float height = .03f) =>
        shape.Lathe(Straight, 48, 2, new(outer, height), new((inner + outer) / 2, height + .01f), new(inner, height));

    /// <summary>A flat outline on the ground; its upper end points away from the camera.</summary>
    protected static void Inlay(GeometryBuilder shape, Vector2[] outline, float turn = 0) =>
        shape.Push(default, 90, turn, 0).Plate(outline, .008f, .01f).Pop();

    /// <summary>Flat enough to be walked on.</summary>
    protected static void Daisy(GeometryBuilder shape, Vector2 at, float size, Vector3 petals, Vector3 heart)
    {
        const int Corners = 10;
        Petals(.055f, 1.1f, .62f, petals, petals * .94f);
        Petals(.062f, .42f, .42f, heart, heart);

        void Petals(float height, float outer, float inner, Vector3 colour, Vector3 middle)
        {
            int first = shape.Vertex(new(at.X, height, at.Y), Vector3.UnitY, middle), corners = outer == inner ? Corners / 2 : Corners;
            for (int i = 0; i < corners; i++)
            {
                (float sin, float cos) = MathF.SinCos((i + at.X) * MathF.Tau / corners);
                float far = size * (i % 2 == 0 ? outer : inner);
                shape.Vertex(new(at.X + sin * far, height, at.Y + cos * far), Vector3.UnitY, colour);
            }
            for (int i = 0; i < corners; i++) shape.Triangle(first, first + 1 + i, first + 1 + (i + 1) % corners);
        }
    }

    /// <summary>A straight line on the ground, made of no more than two triangles.</summary>
    protected static void Stripe(GeometryBuilder shape, Vector2 from, Vector2 to, float halfWidth, Vector3 colour, float height = .015f)
    {
        var way = Vector2.Normalize(to - from) * halfWidth;
        var side = new Vector2(-way.Y, way.X);
        int a = Corner(from - side), b = Corner(from + side), c = Corner(to + side), d = Corner(to - side);
        shape.Triangle(a, b, c);
        shape.Triangle(a, c, d);

        int Corner(Vector2 at) => shape.Vertex(new(at.X, height, at.Y), Vector3.UnitY, colour);
    }

    protected override void Stand(Builders shapes, Vector2 corner, int seed)
    {
        if (!Holds(corner, new(corner.X, Edge))) return;
        // Near things first, so that they hide the others before those are painted.
        for (int round = 0; round < Strip.Clearings.Length; round++)
        {
            var at = new Vector2(Strip.Clearings[round] + Aside(round), Edge);
            if (!Holds(corner, at)) continue;
            View(shapes.Near.Push(new Vector3(at.X, 0, at.Y)), round);
            shapes.Near.Pop();
        }
        Rim(shapes.Near, corner.X, seed);
    }
}
