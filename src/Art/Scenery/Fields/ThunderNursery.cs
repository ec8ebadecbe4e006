using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A play mat among dark clouds: first a storm in its cradle, then the blocks and the crayon's lightning, at last soup for
/// forty.</summary>
internal sealed class ThunderNursery(Land land) : StoryPlace(land)
{
    private static readonly Vector3 storm = Colour.Hex("8C90C8"), mat = Colour.Hex("5C8C8C"), bolt = Colour.Hex("FFDC58");
    private static readonly Vector3 wood = Colour.Hex("C89468"), cream = Colour.Hex("FFF2DC"), deep = Colour.Hex("4C4E88");
    private static readonly Vector3 copper = Colour.Hex("E88858");
    private static readonly Vector3[] paints = [Colour.Hex("E8706C"), Colour.Hex("F2BC58"), Colour.Hex("64B4A4"), Colour.Hex("A48CE0")];

    protected override float Drop => 3;
    protected override float Haze => .018f;

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? deep : Land.Earth * .7f;

    // Soft squares, hooked into each other.
    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        Tile(
            shape,
            corner,
            new(2, 2),
            seed,
            static at => Vector3.Lerp(mat, paints[((int)MathF.Floor(at.X / 2) * 3 + (int)MathF.Floor(at.Y / 2) * 2 + 400) % 4], .24f),
            inLine: true
        );
    }

    // Crayon lightning, yellow and crooked.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var faded = Vector3.Lerp(mat, bolt, .5f);
        Ring(shape.Paint(faded * .92f), 3.5f, 3.75f, .07f);
        shape.Push(new Vector3(0, .075f, 0), 0, 20, 0);
        Inlay(shape.Paint(faded), [new(1, 3), new(-1.5f, -.2f), new(.2f, -.2f)]);
        Inlay(shape, [new(-1, -3), new(1.5f, .4f), new(-.2f, .4f)]);
        shape.Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        // A fence of posts with round heads, low enough to climb over.
        shape.Paint(wood, wood * .7f).Box(new(x + Square / 2, .45f, Edge + .3f), new(Square / 2, .06f, .06f), .03f);
        for (int i = 0; i < 8; i++)
        {
            var paint = paints[(i + (int)(x / Square) + 40) % 4];
            shape
                .Paint(cream, cream * .7f)
                .Pole(new(x + i + .5f, -.2f, Edge + .3f), new(x + i + .5f, .72f, Edge + .3f), .07f)
                .Paint(paint, paint * .7f)
                .Ball(new(x + i + .5f, .76f, Edge + .3f), .14f, 8, 6);
        }
        for (int i = 0; i < 7; i++)
        {
            float z = Edge + 3 + i * 2.6f, at = x + 8 * Noise.Hash(i, seed), size = 1.6f + Noise.Hash(i, seed, 1);
            var grey = Vector3.Lerp(storm, deep, .25f + .5f * Noise.Hash(i, seed, 2));
            shape.Paint(grey * 1.1f, deep).Ball(new(at, -2 + i * .16f, z), new Vector3(size * 1.3f, size * .7f, size), 12, 7);
        }
        // Stars hang from strings, as over any bed.
        for (int i = 0; i < 2; i++)
        {
            Vector3 star = new(x + 2 + i * 4, 2.1f + 1.2f * Noise.Hash(i, seed, 3), Edge + 9);
            shape
                .Paint(cream)
                .Pole(star, star with { Y = 9 }, .02f)
                .Paint(bolt, null, 0, .7f)
                .Push(star, 0, 0, seed % 40)
                .Plate(Star, .07f, .04f)
                .Pop();
        }
    }

    private static Vector2[] Star =>
        [
            .. Enumerable
                .Range(0, 10)
                .Select(static i => new Vector2(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? .42f : .2f)),
        ];

    /// <summary>A young storm, fast asleep.</summary>
    private static void Sleeper(GeometryBuilder shape, Vector3 colour)
    {
        shape.Paint(colour * 1.12f, colour * .66f).Ball(default, new Vector3(1.25f, .8f, .8f), 18, 10);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.85f, .3f, .62f), (-.1f, .62f, .72f), (.75f, .4f, .6f)])
            shape.Ball(new(x, y, .1f), size, 12, 8);
        foreach (int side in Sides)
        {
            Landmarks.ClosedEye(shape, new(side * .36f, .12f, -.82f), .19f);
            shape.Paint(paints[0], null, 0, .1f).Ball(new(side * .66f, -.08f, -.68f), new Vector3(.14f, .09f, .05f), 8, 5);
        }
    }

    // Once it spins, there is no sleep for anybody.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 0), 0, 0, 11, 1.25f).Paint(wood, wood * .6f)
            .Lathe(12, 3, new(.03f, 0), new(.14f, .35f), new(.14f, 2.6f));
        Vector2[] outline = [new(.15f, .3f), new(.85f, .8f), new(1.35f, 1.2f), new(1.3f, 1.5f), new(.8f, 1.8f), new(.2f, 1.95f)];
        for (int i = 0; i + 1 < outline.Length; i++)
            shape.Paint(paints[i % 4] * 1.08f, paints[i % 4] * .75f, .3f).Lathe(Straight, 28, 2, outline[i], outline[i + 1]);
        shape.Paint(bolt, bolt * .8f, .3f).Ball(new(0, 2.65f, 0), .24f).Pop();
        Sleeper(shape.Push(new Vector3(-1.9f, .2f, -.4f), 0, 0, 0, .62f), storm * 1.2f);
        shape.Pop();
        Sleeper(shape.Push(new Vector3(2, .1f, -.3f), 0, 0, 0, .5f), storm * 1.1f);
        shape.Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
        {
            var paint = paints[(i + number) % 4];
            shape
                .Push(i < 2 ? new Vector3(i * 1.1f - 1, .42f, 0) : new(-.4f, 1.24f, 0), 0, i * 25 - 14, 0)
                .Paint(paint * 1.05f, paint * .7f)
                .Box(default, new(.42f, .41f, .42f), .07f)
                .Paint(cream)
                .Push(new Vector3(0, 0, -.44f), 0, 0, 0, .7f)
                .Plate(Star, .03f, .02f)
                .Pop()
                .Pop();
        }
        Sleeper(shape.Push(new Vector3(1.3f, .35f, -.3f), 0, 0, 0, .45f), storm);
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, 2.6f), 0, 0, 0, 1.25f).Paint(wood * 1.15f, wood * .6f);
        foreach (int side in Sides)
        {
            shape
                .Box(new(side * 1.85f, 1, 0), new(.1f, .85f, .85f), .08f)
                .Tube(7, 8, [new(side * 1.85f, .45f, -1.2f), new(side * 1.85f, .05f, 0), new(side * 1.85f, .45f, 1.2f)], [.12f, .12f]);
            shape.Box(new(0, .75f, side * .75f), new(1.8f, .42f, .07f), .05f);
        }
        for (int i = 0; i < 5; i++)
            shape.Paint(paints[i % 4], null, 0, .1f).Ball(new(i * .7f - 1.4f, .78f, -.84f), new Vector3(.17f, .17f, .04f), 8, 5);
        shape.Paint(cream, cream * .8f).Ball(new(0, 1.05f, 0), new Vector3(1.7f, .3f, .7f), 16, 6);
        Sleeper(shape.Push(new Vector3(0, 1.65f, -.1f), 0, 0, 0, .92f), storm * 1.15f);
        Landmarks.Nightcap(shape.Push(new Vector3(.1f, 1.15f, 0), 0, 0, -10, .62f), paints[0]);
        shape.Pop().Pop().Pop();
    }

    protected override void Second(GeometryBuilder shape)
    {
        foreach (
            var (x, y, turn, paint) in (ReadOnlySpan<(float, float, float, int)>)
                [(-1.7f, .6f, 8, 0), (-.2f, .6f, -6, 1), (1.4f, .6f, 12, 2), (-.9f, 1.85f, -10, 3), (.7f, 1.85f, 5, 0)]
        )
        {
            shape
                .Push(new Vector3(x, y, 2.4f), 0, turn, 0)
                .Paint(paints[paint] * 1.05f, paints[paint] * .7f)
                .Box(default, new(.64f, .62f, .62f), .1f)
                .Paint(cream, cream * .85f)
                .Box(new(0, 0, -.6f), new(.46f, .46f, .05f), .04f);
            shape.Paint(paints[(paint + 2) % 4]).Push(new Vector3(0, 0, -.67f), 0, 0, 0, .8f).Plate(Star, .03f, .02f).Pop().Pop();
        }
        // The crayon's lightning was drawn on the wall, and then it came down.
        shape
            .Push(new Vector3(3.4f, 1.7f, 2.8f), 0, 0, -10, 1.35f)
            .Paint(bolt, Colour.Hex("F0A83C"), 0, .8f)
            .Plate([new(.45f, 1.1f), new(-.6f, -.1f), new(.15f, -.1f)], .12f, .03f)
            .Plate([new(-.45f, -1.1f), new(.6f, .2f), new(-.15f, .2f)], .12f, .03f)
            .Pop();
        shape
            .Push(new Vector3(-4, .35f, 2), 0, 20, 78)
            .Paint(bolt, bolt * .75f)
            .Lathe(Straight, 14, 4, new(.32f, -1), new(.32f, .8f), new(.1f, 1.3f), new(0, 1.3f))
            .Paint(paints[0])
            .Lathe(Straight, 14, 2, new(.34f, -.6f), new(.34f, .5f))
            .Pop();
    }

    protected override void Third(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, -.1f, 3), 0, 0, 0, 1.2f)
            .Paint(copper, copper * .55f, .5f)
            .Lathe(26, 9, new(1, 0), new(1.8f, .5f), new(1.85f, 1.4f), new(1.7f, 1.8f), new(1.85f, 1.95f), new(1.6f, 1.9f));
        shape.Paint(Colour.Hex("F2A850"), null, .3f, .3f).Lathe(Straight, 22, 3, new(1.72f, 1.7f), new(1.7f, 1.8f), new(0, 1.84f));
        foreach (int side in Sides)
            shape
                .Paint(copper, copper * .6f, .5f)
                .Tube(7, 8, [new(side * 1.75f, 1.4f, -.3f), new(side * 2.3f, 1.3f, -.3f), new(side * 1.8f, .9f, -.3f)], [.11f, .11f]);
        for (int i = 0; i < 6; i++)
            shape
                .Paint(i % 2 == 0 ? paints[0] : paints[2])
                .Ball(new(MathF.Sin(i * 2.4f) * 1.1f, 1.86f, MathF.Cos(i * 2.4f) * 1.1f), new Vector3(.24f, .12f, .24f), 8, 5);
        // The ladle is a rowing boat.
        Ships.Boat(shape.Push(new Vector3(.5f, 2, 0), 0, 20, 12, .8f), paints[0]);
        shape.Pop().Pop();
        Sleeper(shape.Push(new Vector3(-4.4f, .7f, 3), 0, 0, 0, .9f), storm);
        shape.Pop();
        Sleeper(shape.Push(new Vector3(4.5f, .9f, 3.4f), 0, 0, 0, .8f), storm * .85f);
        shape.Pop();
    }
}
