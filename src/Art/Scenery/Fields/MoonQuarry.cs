using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Blocks of silver stone under the stars: first the crane with its slice, then the moon itself, at last the moon as a
/// clock.</summary>
internal sealed class MoonQuarry(Land land) : StoryPlace(land)
{
    private static readonly Vector3 moon = Colour.Hex("FFF2B8"), pale = Colour.Hex("FFFBE4"), silver = Colour.Hex("C4C8EC");
    private static readonly Vector3 wood = Colour.Hex("8C6C74"), night = Colour.Hex("2A2C58"), lamp = Colour.Hex("FFD078");

    protected override SkyLook Sky =>
        base.Sky with
        {
            Panorama = static () => Panorama.Stars(1024, 384, moon),
            PanoramaPlace = new(Rounds, .3f, -.44f, 1.6f),
        };
    protected override float Drop => 2.4f;
    protected override float Haze => .014f;

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? Land.Dark * .8f : Land.Earth * .55f;

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        Tile(shape, corner, new(4, 8 / 3f), seed, at => Vector3.Lerp(Land.Stone, silver, .3f + .4f * Noise.Hash((int)at.X, (int)at.Y)));
    }

    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var old = Vector3.Lerp(Land.Stone, moon, .45f);
        Ring(shape.Paint(old * .85f), 3.5f, 3.7f, .07f);
        Vector3[] crescent =
        [
            .. Enumerable
                .Range(0, 13)
                .Select(static i => new Vector3(MathF.Sin(i * .4f - .9f) * 2.1f, .05f, MathF.Cos(i * .4f - .9f) * 2.1f)),
        ];
        shape.Paint(old, null, 0, .1f).Tube(6, 40, crescent, [.02f, .5f, .8f, .5f, .02f], 1, .05f, Vector3.UnitY);
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 4; i++)
        {
            float high = .12f + .3f * Noise.Hash(i, seed);
            shape.Paint(silver, Land.Dark).Box(new(x + i * 2 + 1, high - .5f, Edge + .6f), new(.96f, .5f, .5f), .05f);
        }
        // The quarry's walls go up like steps.
        for (int step = 0; step < 4; step++)
            for (int i = 0; i < 3; i++)
            {
                float high = -1.6f + step * 1.05f + .7f * Noise.Hash(i, step, seed);
                var stone = Vector3.Lerp(Land.Stone, night, .2f + step * .16f);
                shape
                    .Paint(stone * 1.06f, stone * .6f)
                    .Box(new(x + i * 2.67f + 1.33f, high - 2, Edge + 10 + step * 2.6f), new(1.31f, 2, 1.4f), .06f);
            }
    }

    /// <summary>One of those that are cut off the moon, as wide as a table.</summary>
    private static void Slice(GeometryBuilder shape) =>
        shape
            .Push(default, -90, 0, 0)
            .Paint(moon, moon * .9f, 0, .5f)
            .Lathe(Straight, 30, 4, new(0, -.16f), new(1, -.16f), new(1, .16f), new(0, .16f))
            .Paint(moon * .76f, null, 0, .4f)
            .Lathe(10, 2, new(.22f, .175f), new(0, .175f))
            .Move(new Vector3(-.2f, .3f, 0))
            .Lathe(10, 2, new(.14f, .175f), new(0, .175f))
            .Move(new Vector3(.4f, -.25f, 0))
            .Pop();

    private static void Craters(GeometryBuilder shape, float radius)
    {
        foreach (
            var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
                [(-.35f, .35f, .2f), (.3f, .5f, .13f), (.42f, -.1f, .22f), (-.2f, -.3f, .15f), (-.6f, -.05f, .1f)]
        )
        {
            Vector3 at = new Vector3(x, y, -MathF.Sqrt(1 - x * x - y * y)) * radius;
            shape.Paint(moon * .78f, null, 0, .4f).Ball(at, new Vector3(size, size, size * .35f) * radius, 12, 6);
        }
    }

    // What is left when all orders are filled.
    protected override void Sight(GeometryBuilder shape)
    {
        Vector3[] arc =
        [
            .. Enumerable
                .Range(0, 13)
                .Select(static i => (i * 19 - 60) * Curve.Degree)
                .Select(static turn => new Vector3(-MathF.Cos(turn), MathF.Sin(turn), 0) * 1.15f),
        ];
        shape.Push(new Vector3(.2f, 1.65f, 0)).Paint(moon, moon * .9f, 0, .6f).Tube(14, 40, arc, [.03f, .34f, .52f, .34f, .03f]);
        Landmarks.ClosedEye(shape, new(-1.02f, .4f, -.5f), .17f);
        shape.Paint(wood).Pole(new(.25f, 1.1f, 0), new(.25f, .45f, 0), .025f).Paint(lamp, null, 0, 1)
            .Ball(new(.25f, .3f, 0), new Vector3(.17f, .22f, .17f)).Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        if (number % 2 == 0)
        {
            Rocks.Crystals(shape, new(-.5f, 0, 0), 1.4f, Land.Accent, number);
            Rocks.Crystals(shape, new(.8f, 0, -.2f), .9f, moon, number + 1);
            return;
        }
        for (int i = 0; i < 3; i++)
        {
            Slice(shape.Push(new Vector3(i * .35f - .7f, .62f, i * -.12f), 0, -40, 0, .62f));
            shape.Pop();
        }
        shape.Paint(silver, Land.Dark).Box(new(1.3f, .25f, -.3f), new(.4f, .25f, .35f), .05f);
    }

    protected override void First(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(-1.8f, -.2f, 3), 0, 0, 0, 1.1f)
            .Paint(wood * 1.35f, wood * .7f)
            .Pole(new(0, -.5f, 0), new(0, 3.2f, 0), .2f, .16f)
            .Pole(new(-1.2f, 2.9f, 0), new(3, 3.3f, 0), .14f, .12f);
        foreach (int side in Sides) shape.Pole(new(side * 1.1f, -.5f, 0), new(0, 1.3f, 0), .12f);
        shape.Paint(silver).Box(new(-1, 2.5f, 0), new(.35f, .4f, .35f), .05f).Pole(new(2.6f, 3.2f, 0), new(2.6f, 2.3f, 0), .04f);
        Slice(shape.Push(new Vector3(2.6f, 1.35f, 0), 0, 14, 0, 1.05f));
        shape.Pop().Pop();
        for (int i = 0; i < 3; i++)
        {
            Slice(shape.Push(new Vector3(3.3f + i * .55f, .55f, 2.6f), 0, -62, 0, .8f));
            shape.Pop();
        }
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 1.15f, 4.4f), 0, 0, 0, 2.15f).Paint(moon, moon * .86f, 0, .5f).Ball(default, Vector3.One, 32, 20);
        Craters(shape, 1);
        shape.Pop();
        // The ladder leans against the moon, and the moon leans back.
        shape.Push(new Vector3(2.5f, -.4f, 2.2f), 12, 0, 22).Paint(wood * 1.4f, wood * .8f);
        foreach (int side in Sides) shape.Box(new(side * .3f, 1.6f, 0), new(.06f, 1.8f, .06f), .02f);
        for (int i = 0; i < 8; i++) shape.Box(new(0, .2f + i * .42f, 0), new(.3f, .045f, .045f), .01f);
        shape.Pop();
        for (int i = 0; i < 3; i++)
            shape.Paint(silver, Land.Dark).Box(new(-3.6f + i * .5f, .1f + i % 2 * .5f, 2.3f + i * .4f), new(.6f, .35f, .45f), .05f);
    }

    protected override void Third(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, 1.35f, 3.6f), 0, 0, 0, 1.85f)
            .Paint(moon, moon * .86f, 0, .5f)
            .Ball(default, new Vector3(1, 1, .4f), 30, 16)
            .Push(new Vector3(0, 0, -.36f));
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 12);
            shape
                .Paint(night)
                .Ball(new(sin * .76f, cos * .76f, .1f), new Vector3(i % 3 == 0 ? .085f : .05f, i % 3 == 0 ? .085f : .05f, .06f), 7, 5);
        }
        shape
            .Push(default, 0, 0, -32)
            .Box(new(0, .25f, 0), new(.045f, .28f, .03f), .02f)
            .Pop()
            .Push(default, 0, 0, 64)
            .Box(new(0, .33f, -.02f), new(.03f, .4f, .03f), .02f)
            .Pop();
        shape.Paint(lamp, null, 0, .6f).Ball(new(0, 0, -.03f), .08f, 8, 6).Pop().Pop();
        foreach (int side in Sides)
            shape.Paint(wood * 1.35f, wood * .7f).Pole(new(side * 2.6f, -1, 3.4f), new(side * 1.5f, 1, 3.6f), .2f, .14f);
        for (int i = 0; i < 2; i++) Rocks.Crystals(shape, new(i * 7 - 3.5f, -.2f, 2.2f), 1.2f, Land.Accent, i);
    }
}
