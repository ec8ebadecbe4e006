/*
 * Builds the map of a chapter from the same pieces as its fights. BuildMap first stores the shore,
 * then lets MapGround and MapThings fill two separate builders at the same time; both find the
 * edge of the land through Beyond. Deepen then colours each builder by distance, and they become
 * the far and near mesh of the Place. Within both halves the order matters: loops over Since(0)
 * change whatever has been drawn so far, so water, road, hills and scattered things are added only
 * after the bending, sinking and lifting is done.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

// A battlefield of the story as a whole land, through which the road of a chapter leads.
internal abstract partial class StoryPlace
{
    /// <summary>How far the land goes to each side, in front and behind.</summary>
    private const int MapLeft = -40, MapRight = 64, MapFront = -24, MapBack = 40;

    /// <summary>Where the views stand along the strip, and how large they are there.</summary>
    private static readonly (float X, float Size)[] sights = [(-13.5f, 1.08f), (3, 1), (18, 1.05f)];

    /// <summary>Degrees by which views are turned towards the eye, which looks along the strip.</summary>
    private const float Turned = 9;

    /// <summary>
    /// Tread widens this by 1.2, to about 1.56. GrowGrass and Bloom keep fixed distances of 1.45
    /// and 2.1 from the middle, so a wider road needs those changed too.
    /// </summary>
    private const float HalfRoad = 1.3f;

    /// <summary>What is higher than that rises out of the picture of a fight. On a map, which shows more, it goes on so much further
    /// up.</summary>
    private const float HighestInFights = 8.5f, AboveFights = 14;

    /// <summary>
    /// The z of the land's front edge for each half metre from MapLeft on. It is empty until
    /// BuildMap fills it, and Beyond throws on an empty one, as its clamp would get a maximum below
    /// zero.
    /// </summary>
    private float[] shore = [];

    /// <summary>
    /// Changes HasEmblems and the shore of this object, so two maps must not be built on one object
    /// at the same time.
    /// </summary>
    public Place BuildMap(string name, StoryMap map)
    {
        HasEmblems = false;
        // The strip is 104 long, so this asks for 209 samples; the extra one closes the right end.
        shore = map.Shore(MapLeft, (MapRight - MapLeft) * 2 + 1);
        GeometryBuilder ground = new(), things = new();
        // Each task writes to its own builder and only reads the shore, which is why that is set
        // before. Overrides such as Pave, Rim and Nearby run on these threads and must not change
        // anything the other half uses.
        Parallel.Invoke(() => MapGround(ground, map), () => MapThings(things, map));
        Deepen(ground);
        Deepen(things);
        return new Place
        {
            Name = name,
            Near = things.ToMesh(),
            Far = ground.ToMesh(),
            Sky = MapSky,
            Light = new(Vector3.Normalize(new(-.62f, .62f, -.30f)), Land.Sun * 1.02f, Land.Shade * .86f, Vector3.Lerp(Land.Shade, Land.Earth, .5f) * .6f, Land.Sun)
            {
                // Deepen has already mixed the same fog colour into the vertices, and this fog
                // comes on top of it, so the two have to be tuned together.
                Fog = Land.Fog, FogTowardsSun = Land.Fog, FogDensity = Haze * .22f, FogHeight = .015f,
            },
            UnitLight = new(toSun, Vector3.One, Vector3.One, Vector3.One, Vector3.One),
            Camera = StoryMap.Camera,
            Stops = [.. map.Stops.Select(static at => new Vector3(at.X, .1f, at.Y))],
            ShadowCentre = new(2, 0, 4),
            ShadowReach = 27,
        };
    }

    /// <summary>The strip doesn't run straight: what stands behind it comes nearer and goes back again.</summary>
    private static float Swing(float x) => 1.2f * Curve.Bell(x, 4, 6) - 2.6f * Curve.Smooth(7, 17, x) - .8f * Curve.Smooth(-8, -18, x);

    /// <summary>Colours are full in front, and pale in the distance.</summary>
    private void Deepen(GeometryBuilder shape)
    {
        var eye = StoryMap.Camera.Eye;
        foreach (ref Vertex v in shape.Since(0))
        {
            // Whatever shines this strongly keeps its colour, however far away it is.
            if (v.Glow > 200) continue;
            var colour = Colour.Unpack(v.Colour);
            float grey = Vector3.Dot(colour, new(.3f, .59f, .11f)), away = Vector3.Distance(v.Position, eye);
            // A share above 1 goes past the colour, away from its grey: (.8, .2, .2) has a grey of
            // .38 and becomes about (.87, .17, .17). Strong colours can fall below zero that way,
            // hence the Max.
            colour = Vector3.Max(Vector3.Lerp(new(grey), colour, 1.16f), Vector3.Zero);
            // Only the lower 24 bits are replaced; the top byte stays as it was. Fog sets in 37
            // from the eye and reaches its full share of .62 at 72.
            v.Colour = Colour.Pack(Vector3.Lerp(colour, Land.Fog, .62f * Curve.Smooth(37, 72, away))) & 0xFFFFFF | v.Colour & 0xFF000000;
        }
    }

    /// <summary>
    /// Override this where the map needs another sky than the fights.
    /// </summary>
    protected virtual SkyLook MapSky => Sky;

    /// <summary>How far beyond the shore on the eye's side a spot lies; negative on the ground.</summary>
    private float Beyond(float x, float z)
    {
        // Two samples to a metre: x = -39.25 gives 1.5, halfway between samples 1 and 2. Ending
        // 1.01 short of the length keeps i + 1 inside the array, and spots outside the strip take
        // the value at its nearer end.
        float at = Math.Clamp((x - MapLeft) * 2, 0, shore.Length - 1.01f);
        int i = (int)at;
        return float.Lerp(shore[i], shore[i + 1], at - i) - z;
    }

    private void MapGround(GeometryBuilder shape, StoryMap map)
    {
        var look = map.Look;
        Vector3 bank = Colour.Hex(look.Bank);
        float deep = look.IsAir ? 5 : 2.6f;
        for (int x = MapLeft; x < MapRight; x += Square)
            for (int z = MapFront; z < MapBack; z += Square)
            {
                Pave(shape, new(x, z), x * 31 + z);
                // Three cells to a metre in front, where the edge is cut out of these vertices
                // later, and one behind, where nothing breaks off.
                Terrain.Lay(shape, x, z, x + Square, z + Square, Square * (z < 16 ? 3 : 1), 0);
            }
        Wear(shape);
        foreach (ref Vertex v in shape.Since(0))
        {
            // MapThings moves the rim by the same Swing, so the two stay together. It has to
            // happen before the edge is cut, because the shore is compared with the moved z.
            v.Position.Z += Swing(v.Position.X);
            // Clouds that nobody sees throw wide, soft shadows.
            float shade = Curve.Smooth(.46f, .62f, Noise.Value(v.Position.X * .17f + 3, v.Position.Z * .26f, 14));
            if (v.Glow < 60) v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * Vector3.Lerp(new(1.05f, 1.03f, .98f), new(.8f, .83f, .92f), shade));
        }
        // The ground breaks off to what lies lower than the road.
        foreach (ref Vertex v in shape.Since(0))
        {
            // From z = 12 on the land counts as ground without asking, so only the front can break
            // off.
            float beyond = v.Position.Z < 12 ? Beyond(v.Position.X, v.Position.Z) : -1;
            if (beyond < -.6f) continue;
            float fall = Curve.Smooth(0, 1.5f, beyond);
            var face = bank * (1.12f - .5f * fall + .3f * (Noise.Fractal(v.Position.X * .8f, beyond * 3, 2, 6) - .5f));
            v.Colour = Colour.Pack(Vector3.Lerp(Colour.Unpack(v.Colour), face, Curve.Smooth(-.1f, .25f, beyond)));
            // Under water the ground sinks by 2.6, well below the surface at -1.05. In the air it
            // sinks by 5 and then by 2.2 for each further metre: 3 beyond the shore that makes
            // 9.4, which takes it down through the clouds.
            v.Position.Y -= deep * fall + (look.IsAir ? 2.2f * MathF.Max(0, beyond - 1) : 0);
            // Moving a vertex leaves its normal as it was, so the slope is tilted towards the eye
            // by hand; the flat bottom keeps its own.
            if (beyond > 0 && fall < 1) v.Normal = Vector3.Normalize(v.Normal + new Vector3(0, 0, -1.2f));
        }
        if (look.IsAir) Clouds(shape, look);
        else Water(shape, look);
        // Comes last because the road is already where it belongs and must not be bent or sunk
        // with the ground.
        LayRoad(shape, map);
    }

    /// <summary>Long ripples, with foam along the bank.</summary>
    private void Water(GeometryBuilder shape, MapLook look)
    {
        const float Level = -1.05f, Cell = .3f, Left = -22, Right = 46, Front = -26, Back = 8;
        Vector3 deep = Colour.Hex(look.Deep), light = Colour.Hex(look.Light), foam = Colour.Lighter(light, .6f);
        shape.Paint(Vector3.One, null, .35f, look.Glow);
        // The casts drop the part of a cell that is left over: 226 cells across and 113 deep. The
        // start is kept because the builder already holds the ground.
        int wide = (int)((Right - Left) / Cell), start = shape.VertexCount, rows = (int)((Back - Front) / Cell);
        for (int j = 0; j <= rows; j++)
            for (int i = 0; i <= wide; i++)
            {
                // Zero lies .75 outside the shore, partway down the bank; positive is open water.
                float x = Left + i * Cell, z = Front + j * Cell, away = Beyond(x, z) - .75f;
                float ripple = Noise.Fractal(x * .35f, z * 1.1f, 3, 4), current = Curve.Smooth(.42f, .6f, Noise.Fractal(x * .12f, z * .3f, 2, 9));
                var colour = Vector3.Lerp(deep, light, .55f * Curve.Smooth(4, 0, away) + .45f * Curve.Smooth(.35f, .62f, ripple));
                colour = Vector3.Lerp(colour, deep * .9f, .4f * current);
                // The larger of two shares wins: foam close to the bank, or on the crests of the
                // ripples.
                colour = Vector3.Lerp(colour, foam, MathF.Max(.8f * Curve.Smooth(.6f, .2f, MathF.Abs(away - .1f) + .5f * (ripple - .4f)), .5f * Curve.Smooth(.62f, .68f, ripple)));
                shape.Vertex(new(x, Level, z), Vector3.Normalize(new(.1f * (ripple - .5f), 1, .16f * (ripple - .5f))), colour);
                // The vertex is made even where no triangle follows, since the numbers below count
                // on full rows. What lies more than .75 inside the shore is hidden under the land
                // and gets no surface.
                if (i == wide || j == rows || away < -1.5f) continue;
                // A row holds wide + 1 vertices, so c is the one behind a in the next row, which
                // is drawn only on the next pass.
                int a = start + j * (wide + 1) + i, c = a + wide + 1;
                shape.Triangle(a, c, c + 1);
                shape.Triangle(a, c + 1, a + 1);
            }
        // Ends the shine and glow of the water, so that they don't pass on to what is painted
        // next.
        shape.Paint(Vector3.One);
    }

    /// <summary>A sea of clouds, and a few that rise out of it.</summary>
    private void Clouds(GeometryBuilder shape, MapLook look)
    {
        Vector3 deep = Colour.Hex(look.Deep), light = Colour.Hex(look.Light);
        shape.Paint(Vector3.One, null, 0, .2f);
        // Height and colour read the same noise, so the crests are light and the hollows deep.
        new Terrain(static (x, z) => -5 + 1.6f * Noise.Fractal(x * .3f, z * .3f, 3, 12),
                (x, z) => Vector3.Lerp(deep * .9f, light, Curve.Smooth(.3f, .66f, Noise.Fractal(x * .3f, z * .3f, 3, 12))))
            .Lay(shape, -24, -26, 48, 10, 130, 0);
        for (int i = 0; i < 90; i++)
        {
            float x = -14 + 50 * Noise.Hash(i, 1), z = -22 + 26 * Noise.Hash(i, 2);
            // Keeps the widest puffs from poking through the bank.
            if (Beyond(x, z) < 2.4f) continue;
            float size = .8f + 1.3f * Noise.Hash(i, 3);
            shape.Paint(Vector3.Lerp(deep, light, .8f), Vector3.Lerp(deep, light, .2f), 0, .12f)
                .Ball(new(x, -4.2f + .6f * Noise.Hash(i, 4), z), new Vector3(size * 1.5f, size * .8f, size), 12, 7);
        }
        shape.Paint(Vector3.One);
    }

    private void LayRoad(GeometryBuilder shape, StoryMap map)
    {
        // Kept as an array because several layers go over the steps, by index and by length.
        var steps = map.Walk().ToArray();
        var way = map.Look.Surface;
        var colour = Colour.Hex(map.Look.Colour);
        // This is the bottom layer, so under boards, slabs and rails it is darkened to show as the
        // gaps between them. Ink turns it round: a pale middle with the road's colour at the
        // edges.
        Tread(shape, steps, way switch
        {
            RoadSurface.Boards => colour * .5f,
            RoadSurface.Stones => Vector3.Lerp(Land.Earth, colour, .3f) * .62f,
            RoadSurface.Rails => Land.Earth * .8f,
            RoadSurface.Ink => Colour.Hex("FFFAEE"),
            _ => colour,
        }, way == RoadSurface.Ink ? colour : Land.Earth * .5f);
        if (way == RoadSurface.Boards) Planks(shape, steps, colour);
        else if (way == RoadSurface.Stones) Flags(shape, steps, colour);
        else if (way == RoadSurface.Rails) Rails(shape, steps, colour);
        // Posts or slabs already edge the other roads, and ink has only its painted border.
        if (way is RoadSurface.Path or RoadSurface.Rails) Kerb(shape, steps);
    }

    /// <summary>Trodden ground, with two ruts in it and worn edges.</summary>
    private static void Tread(GeometryBuilder shape, (Vector2 At, Vector2 Along)[] steps, Vector3 colour, Vector3 edge)
    {
        const int Across = 12;
        int start = shape.VertexCount;
        shape.Paint(Vector3.One);
        for (int i = 0; i < steps.Length; i++)
        {
            var (at, along) = steps[i];
            // The direction given a quarter turn: along (0, 1) yields (1, 0). The other layers
            // find their sides in the same way.
            var side = new Vector2(along.Y, -along.X);
            for (int k = 0; k <= Across; k++)
            {
                // Runs from -1 to 1 across the road. Each half reads another noise, so the edges
                // wander apart from each other; the switch falls at k = 6, where aside is 0 and
                // the width doesn't count.
                float aside = k / (float)Across * 2 - 1, wide = HalfRoad * 1.2f * (1 + .16f * (Noise.Value(i * .6f, k < Across / 2 ? 1 : 7, 3) - .5f));
                var spot = at + side * (aside * wide);
                float worn = MathF.Abs(aside), patch = Noise.Fractal(spot.X * 1.6f, spot.Y * 1.6f, 2, 8);
                var shade = colour * (.88f + .26f * patch - .13f * Curve.Bell(worn, .42f, .12f));
                shade = Vector3.Lerp(shade, edge, Curve.Smooth(.76f, .9f, worn) * .9f);
                // Slightly arched: .11 high in the middle and .03 at the edges, which keeps it
                // clear of the level ground.
                shape.Vertex(new(spot.X, .03f + .08f * (1 - worn * worn), spot.Y), Vector3.Normalize(new(side.X * aside * .3f, 1, side.Y * aside * .3f)), shade);
                if (k == Across || i + 1 == steps.Length) continue;
                int a = start + i * (Across + 1) + k, c = a + Across + 1;
                shape.Triangle(a, c, c + 1);
                shape.Triangle(a, c + 1, a + 1);
            }
        }
    }

    private void Kerb(GeometryBuilder shape, (Vector2 At, Vector2 Along)[] steps)
    {
        for (int i = 0; i < steps.Length; i++)
            foreach (int to in Sides)
            {
                // Leaves gaps in the row, so it doesn't look like a wall.
                if (Noise.Hash(i, to, 5) < .2f) continue;
                var (at, along) = steps[i];
                var spot = at + new Vector2(along.Y, -along.X) * (to * (HalfRoad * 1.13f + .14f * Noise.Hash(i, to, 6)));
                float size = .12f + .1f * Noise.Hash(i, to, 7);
                var stone = Land.Stone * (.82f + .3f * Noise.Hash(i, to, 8));
                shape.Paint(Colour.Lighter(stone, .15f), stone * .55f).Ball(new(spot.X, .06f, spot.Y), new Vector3(size * 1.2f, size, size), 8, 5);
            }
    }

    private static void Planks(GeometryBuilder shape, (Vector2 At, Vector2 Along)[] steps, Vector3 colour)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            var (at, along) = steps[i];
            // Measured from z towards x, in degrees: a road that runs along x gives 90. The hash
            // then turns the plank by up to 3 degrees either way.
            float turn = MathF.Atan2(along.X, along.Y) / Curve.Degree + 6 * (Noise.Hash(i, 41) - .5f);
            var wood = colour * (.84f + .3f * Noise.Hash(i, 42));
            // A plank is .264 deep and the steps are .3 apart, which leaves a gap of .036.
            shape.Push(new Vector3(at.X, .1f + .02f * Noise.Hash(i, 43), at.Y), 0, turn, 0)
                .Paint(Colour.Lighter(wood, .08f), wood * .6f)
                .Box(new(.1f * (Noise.Hash(i, 44) - .5f), 0, 0), new(HalfRoad * (1 + .1f * Noise.Hash(i, 45)), .05f, StoryMap.Step * .44f), .02f)
                .Pop();
        }
        foreach (int to in Sides)
            for (int i = 0; i + 1 < steps.Length; i += 5)
            {
                var (at, along) = steps[i];
                var spot = at + new Vector2(along.Y, -along.X) * (to * HalfRoad * 1.08f);
                shape.Paint(colour * .9f, colour * .45f).Push(new Vector3(spot.X, 0, spot.Y)).Lathe(Straight, 7, 3, new(.1f, -.1f), new(.1f, .42f), new(0, .44f)).Pop();
            }
    }

    /// <summary>Slabs of several sizes, three or four abreast.</summary>
    private static void Flags(GeometryBuilder shape, (Vector2 At, Vector2 Along)[] steps, Vector3 colour)
    {
        var floor = new Terrain(static (_, _) => .09f, static (_, _) => Vector3.One);
        // A row takes two steps, .6, and its slabs are .54 long, so a joint of .06 stays open.
        for (int i = 1; i < steps.Length; i += 2)
        {
            var (at, along) = steps[i];
            var side = new Vector2(along.Y, -along.X);
            float turn = MathF.Atan2(along.X, along.Y) / Curve.Degree;
            // Rows of three and four take turns, i = 1 giving 3 and i = 3 giving 4, so the joints
            // don't run on from row to row.
            int abreast = 3 + i / 2 % 2;
            for (int k = 0; k < abreast; k++)
            {
                float aside = ((k + .5f) / abreast * 2 - 1) * HalfRoad;
                var spot = at + side * aside;
                var stone = Vector3.Lerp(colour, new(Vector3.Dot(colour, new(.33f))), .12f * k) * (.86f + .26f * Noise.Hash(i, k, 51));
                floor.Stone(shape, spot.X, spot.Y, turn + 7 * (Noise.Hash(i, k, 52) - .5f), HalfRoad / abreast - .03f, StoryMap.Step - .03f, stone, i * 5 + k, .05f);
            }
        }
    }

    private static void Rails(GeometryBuilder shape, (Vector2 At, Vector2 Along)[] steps, Vector3 colour)
    {
        for (int i = 0; i < steps.Length; i++)
        {
            var (at, along) = steps[i];
            var side = new Vector2(along.Y, -along.X);
            float turn = MathF.Atan2(along.X, along.Y) / Curve.Degree;
            var wood = Colour.Hex("8C6248") * (.85f + .3f * Noise.Hash(i, 61));
            // One sleeper for two steps. Its top is at .18 and the rails begin at .17, so they
            // rest on it without a gap.
            if (i % 2 == 0)
                shape.Push(new Vector3(at.X, .13f, at.Y), 0, turn, 0).Paint(wood * 1.1f, wood * .6f).Box(default, new(HalfRoad * .86f, .05f, .11f), .02f).Pop();
            foreach (int to in Sides)
            {
                var spot = at + side * (to * HalfRoad * .55f);
                // Each piece is .336 long for a step of .3, and the overlap closes the rail in
                // bends.
                shape.Push(new Vector3(spot.X, .24f, spot.Y), 0, turn, 0).Paint(Colour.Lighter(colour, .45f), colour * .6f, .6f)
                    .Box(default, new(.06f, .07f, StoryMap.Step * .56f), .02f).Pop();
            }
        }
    }

    private void MapThings(GeometryBuilder shape, StoryMap map)
    {
        for (int x = MapLeft; x < MapRight; x += Square) Rim(shape, x, x - MapLeft);
        // Must come before the views, which get their Swing as a whole below and would otherwise
        // be moved twice and bent.
        foreach (ref Vertex v in shape.Since(0)) v.Position.Z += Swing(v.Position.X);
        foreach (var (round, (x, size)) in sights.Index())
        {
            View(shape.Push(new Vector3(x, 0, Edge + Swing(x)), 0, Turned, 0, size), round);
            shape.Pop();
        }
        // A vertex at 9 goes to 23, while one at 8 stays, so whatever crosses the limit is
        // stretched. Hills, castle and scattered things come later and keep their height.
        foreach (ref Vertex v in shape.Since(0))
            if (v.Position.Y > HighestInFights) v.Position.Y += AboveFights;
        Settle(shape);
        if (map.Look.Backdrop != MapBackdrop.None) Distance(shape, map.Look.Backdrop == MapBackdrop.Castle);
        Scatter(shape, map);
        if (Grass > 0) GrowGrass(shape, map);
    }

    /// <summary>Hills behind everything else, and the town that the road comes from.</summary>
    private void Distance(GeometryBuilder shape, bool hasCastle)
    {
        var hill = Vector3.Lerp(Land.Leaf, Land.Shade, .45f);
        // Spots on the page rather than on the land, so the hills keep their place in the picture.
        // At 80 away they also take the full share of fog in Deepen.
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)
            [(.02f, .335f, 17, 5), (.2f, .32f, 15, 4), (.42f, .32f, 20, 5.5f), (.62f, .305f, 16, 4.4f), (.84f, .295f, 18, 5), (1.05f, .29f, 18, 5.5f)])
            DistantProps.Hill(shape, StoryMap.Afar(new(x, y), 80), new(wide, high, 6), Colour.Lighter(hill, .12f), hill);
        if (!hasCastle) return;
        // At 74 it stands in front of the hills, which are at 80.
        Castle.Build(shape.Push(StoryMap.Afar(new(.41f, .318f), 74), 0, 8, 0, .23f), default, Colour.Hex("8C72B8"), Colour.Hex("E87A5C"));
        shape.Pop();
    }

    /// <summary>Large things in front, and small ones beside the road.</summary>
    private void Scatter(GeometryBuilder shape, StoryMap map)
    {
        const float Low = -1;
        Place(new(.905f, .765f), Low, .78f, 0);
        Place(new(.7f, .745f), Low, .7f, 2);
        Place(new(-.02f, .80f), 0, 2, 1);
        foreach (var (number, stop, aside) in (ReadOnlySpan<(int, int, float)>)[(4, 1, 3), (2, 5, 2.9f), (3, 7, 2.5f)])
        {
            // Halfway between a stop and the next, then moved aside. On a short road both numbers
            // fall back to the last stop: with four stops, 5 and 6 both become 3.
            var at = (map.Stops[Math.Min(stop, map.Stops.Length - 1)] + map.Stops[Math.Min(stop + 1, map.Stops.Length - 1)]) / 2 + new Vector2(-.6f, aside);
            Nearby(shape.Push(new Vector3(at.X, 0, at.Y), 0, StoryMap.Yaw, 0, .8f), number);
            shape.Pop();
        }
        Bloom(shape, map);
        // Stones along the bank, and some that have fallen down.
        var stone = Vector3.Lerp(Land.Stone, Colour.Hex(map.Look.Bank), .45f);
        for (int i = 0; i < 110; i++)
        {
            // Each third stone has fallen, 1.5 or more beyond the shore; the others sit on the
            // upper bank. The product of two hashes makes small stones more common than large
            // ones.
            float x = -12 + 44 * Noise.Hash(i, 81), out_ = i % 3 == 0 ? 1.5f + .7f * Noise.Hash(i, 82) : .1f + .7f * Noise.Hash(i, 82), size = .2f + .42f * Noise.Hash(i, 83) * Noise.Hash(i, 84);
            // At z = 0 Beyond is the z of the shore itself, so taking off out_ moves the stone
            // towards the eye.
            float z = Beyond(x, 0) - out_, y = i % 3 == 0 ? Low : -.05f - .5f * out_;
            if (map.Look.IsAir && i % 3 == 0) continue;
            Rocks.Boulder(shape, new(x, y, z), new Vector3(1.2f, .8f, 1) * size, stone * (.85f + .3f * Noise.Hash(i, 85)), i);
        }

        // A wall of two courses holds the bank, so that the land ends in a clear line.
        for (int i = 0; i < 190 && !map.Look.IsAir; i++)
        {
            // Upper and lower stones alternate at steps of .24, so each lower one sits about
            // midway between two upper ones, .5 deeper and .34 further out.
            bool isUpper = i % 2 == 0;
            float x = -13 + .24f * i + .1f * Noise.Hash(i, 86), size = .22f + .18f * Noise.Hash(i, 87);
            var at = new Vector3(x, isUpper ? -.12f : -.62f, Beyond(x, 0) - (isUpper ? .22f : .56f));
            Rocks.Boulder(shape, at, new Vector3(1.1f, .8f, .8f) * size, stone * (isUpper ? 1.04f : .78f) * (.84f + .34f * Noise.Hash(i, 88)), i + 200);
        }

        void Place(Vector2 spot, float height, float size, int number)
        {
            // Asks for the ground at the thing's own height, so something that stands lower still
            // appears at the chosen spot of the page.
            var at = StoryMap.OnGround(spot, height);
            shape.Push(new Vector3(at.X, height, at.Y), 0, StoryMap.Yaw, 0, size);
            // Below the level of the road there is no land to stand on, so the thing brings a
            // small mound along.
            if (height < 0)
                shape.Paint(Grass > 0 ? Land.Light : Land.Stone, Colour.Hex(map.Look.Bank) * .7f).Ball(new(.1f, -.3f, .2f), new Vector3(2.6f, .42f, 1.5f), 20, 7);
            // In the air it hangs on a rock of its own.
            if (height < 0 && map.Look.IsAir)
                shape.Paint(Colour.Lighter(Colour.Hex(map.Look.Bank), .1f), Colour.Hex(map.Look.Bank) * .6f)
                    .Lathe(new LatheShape(1, .62f, .12f, 7), 28, 7, new(0, -3), new(.7f, -2.2f), new(1.5f, -1.3f), new(2.4f, -.5f), new(2.5f, -.25f));
            if (number == 0) Sight(shape);
            else Nearby(shape, number);
            shape.Pop();
        }
    }

    /// <summary>Flowers in the grass, or pebbles where none grows.</summary>
    private void Bloom(GeometryBuilder shape, StoryMap map)
    {
        Vector3[] kinds = Grass > 0 ? [Land.Accent, Colour.Hex("FFF4E4"), Colour.Lighter(Land.Leaf, .45f)] : [Land.Stone, Land.Stone * .8f, Colour.Lighter(Land.Stone, .2f)];
        for (int i = 0; i < 90; i++)
        {
            var middle = new Vector2(-22 + 52 * Noise.Hash(i, 91), -11 + 17 * Noise.Hash(i, 92));
            // The flowers spread up to .75 to each side of the middle, so a margin of .8 keeps
            // them from hanging over the edge.
            if (Beyond(middle.X, middle.Y) > -.8f || map.FromRoad(middle) < 2.1f) continue;
            var colour = kinds[i % kinds.Length];
            shape.Paint(Colour.Lighter(colour, .15f), colour * .75f, 0, Grass > 0 ? .12f : 0);
            for (int k = 0; k < 6; k++)
            {
                float size = .07f + .05f * Noise.Hash(i, k, 93);
                Vector2 at = middle + new Vector2(Noise.Hash(i, k, 94) - .5f, Noise.Hash(i, k, 95) - .5f) * 1.5f;
                shape.Ball(new(at.X, Grass > 0 ? .12f + .1f * Noise.Hash(i, k, 96) : .03f, at.Y), new Vector3(size, size * .7f, size), 7, 4);
            }
        }
    }

    private void GrowGrass(GeometryBuilder shape, StoryMap map)
    {
        // Tries 9000 spots and keeps those on land and off the road. They are gathered first, so
        // that the number of blades and the index below agree. At 1.45 from the middle, blades
        // still reach over the worn edge of the road.
        Vector2[] spots =
        [
            .. Enumerable.Range(0, 9000)
                .Select(static i => new Vector2(-24 + 56 * Noise.Hash(i, 71), -14 + 21 * Noise.Hash(i, 72)))
                .Where(at => Beyond(at.X, at.Y) < -.15f && map.FromRoad(at) > 1.45f),
        ];
        Terrain.Grass(shape, spots.Length, Grass * 1.3f, 7, i => spots[i]);
    }
}
