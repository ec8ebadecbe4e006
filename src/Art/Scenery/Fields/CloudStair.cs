using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Steps of marble on a sea of clouds: first the stair that goes on, then the house that hangs, at last the gate under the
/// rainbow.</summary>
internal sealed class CloudStair(Land land) : StoryPlace(land)
{
    private static readonly Vector3 marble = Colour.Hex("F2ECFA"), gold = Colour.Hex("F0C468"), lilac = Colour.Hex("C4B8EC");
    private static readonly Vector3 cloud = Colour.Hex("DCDCF8"), blue = Colour.Hex("7CA8E8");

    protected override SkyLook Sky => Clear(peaks: false);
    protected override float Drop => 3;

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? Vector3.Lerp(Land.Fog, Vector3.One, .5f) : Land.Earth * .8f;

    // Wide, shallow steps lead past the fight; they are too low to stumble over.
    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        Tile(
            shape,
            corner,
            new(4, 2),
            seed,
            at => Vector3.Lerp(Land.Dark, marble, (int)MathF.Floor(at.Y / 2) % 2 == 0 ? .32f : .62f) * .95f
        );
    }

    // A sun of gold wire.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var old = Vector3.Lerp(Land.Dark, gold, .55f);
        foreach (float radius in (ReadOnlySpan<float>)[1.3f, 3.5f]) Ring(shape.Paint(old), radius, radius + .13f, .07f);
        for (int i = 0; i < 16; i++)
        {
            float length = i % 2 == 0 ? 3.3f : 2.5f;
            shape.Push(new Vector3(0, .07f, 0));
            Inlay(shape, [new(-.16f, 1.5f), new(.16f, 1.5f), new(0, length)], i * 22.5f);
            shape.Pop();
        }
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        shape
            .Paint(marble, lilac)
            .Box(new(x + Square / 2, -.2f, Edge + .2f), new(Square / 2, .3f, .35f), .08f)
            .Paint(gold, null, .5f)
            .Box(new(x + Square / 2, .12f, Edge + .2f), new(Square / 2, .03f, .37f), .02f);
        for (int i = 0; i < 7; i++)
        {
            float z = Edge + 1.8f + i * 2.4f, at = x + 8 * Noise.Hash(i, seed);
            shape
                .Paint(Vector3.One, cloud, 0, .12f)
                .Ball(new(at, -1.9f - i * .15f, z), new Vector3(2.4f, .9f + .5f * Noise.Hash(i, seed, 1), 1.5f), 12, 7);
        }
    }

    // A place to rest, which the wind has taken along.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Paint(marble, lilac).Lathe(Straight, 24, 4, new(1.7f, .35f), new(1.7f, .6f), new(1.5f, .6f), new(0, .62f));
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7 + .45f);
            shape.Paint(marble, lilac).Push(new Vector3(sin * 1.25f, .6f, cos * 1.05f)).Shaft(0, 1.5f, .15f, 6).Pop();
        }
        shape.Paint(blue * 1.1f, blue * .7f).Lathe(24, 6, new(1.65f, 2.1f), new(1.5f, 2.5f), new(.7f, 3), new(0, 3.1f));
        shape.Paint(gold, null, .5f).Lathe(Straight, 24, 2, new(1.68f, 2.02f), new(1.68f, 2.18f)).Ball(new(0, 3.2f, 0), .2f);
        for (int i = 0; i < 4; i++) Landmarks.Cloud(shape, new(i * 1.1f - 1.7f, .1f, i % 2 * -.4f - .6f), .62f + i % 2 * .15f, i);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        Landmarks.Cloud(shape, new(.6f, .1f, -.3f), .6f, number);
        if (number % 2 == 0)
        {
            Landmarks.Rainbow(shape.Push(new Vector3(0, 0, .2f), 0, 0, 0, .5f), Land);
            shape.Pop();
            return;
        }
        for (int i = 0; i < 3; i++)
            shape
                .Paint(marble, lilac)
                .Push(new Vector3(i * .8f - 1.4f, 0, i * .1f))
                .Shaft(0, 1.9f - i * .5f, .24f, 8)
                .Paint(gold, null, .5f)
                .Ball(new(0, 2.15f - i * .5f, 0), .24f, 12, 8)
                .Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        // The stair winds up into nothing, and it holds.
        for (int i = 0; i < 15; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .42f - 1.2f);
            float turn = (i * .42f - 1.2f) / Curve.Degree;
            shape.Push(new Vector3(sin * 2.1f, -.5f + i * .22f, 3.8f - cos * 1.7f), 0, turn, 0);
            shape
                .Paint(marble, lilac * .8f)
                .Box(default, new(.55f, .12f, 1), .05f)
                .Paint(gold, null, .5f)
                .Box(new(0, .12f, 0), new(.56f, .02f, 1.01f), .01f)
                .Pop();
        }
        shape.Paint(marble, lilac).Lathe(14, 5, new(.5f, -1.5f), new(.32f, 0), new(.32f, 3.1f)).Move(new Vector3(0, 0, 3.8f));
        Landmarks.Cloud(shape, new(-3.6f, .2f, 3.4f), 1.2f, 2);
        Landmarks.Cloud(shape, new(3.7f, .6f, 4), 1.1f, 3);
    }

    protected override void Second(GeometryBuilder shape)
    {
        // Tea is served on the ceiling.
        shape.Push(new Vector3(0, 3.5f, 4), 0, 0, 180, .9f);
        House.Build(shape, default, 190, new(3.8f, 2.3f), 1, Colour.Hex("F08C8C"), 11, detailed: false);
        shape.Pop();
        Landmarks.Cloud(shape, new(0, 3.3f, 4.2f), 1.6f, 1);
        Landmarks.Cloud(shape, new(-3.9f, -.1f, 3), 1.3f, 5);
        for (int i = 0; i < 4; i++)
        {
            // The geese go on foot today.
            shape
                .Push(new Vector3(2.4f + i * 1.05f, .1f, 1.5f + i % 2 * .3f))
                .Paint(Vector3.One, cloud)
                .Ball(new(0, .42f, 0), new Vector3(.4f, .28f, .25f), 12, 7)
                .Tube(7, 5, [new(-.28f, .5f, 0), new(-.42f, .85f, 0), new(-.42f, 1.05f, 0)], [.1f, .08f, .1f])
                .Ball(new(-.46f, 1.1f, 0), .14f, 8, 6);
            shape.Paint(gold).Ball(new(-.64f, 1.07f, 0), new Vector3(.13f, .05f, .07f), 6, 4).Pop();
        }
    }

    protected override void Third(GeometryBuilder shape)
    {
        Landmarks.Rainbow(shape.Push(new Vector3(0, -.5f, 4), 0, 0, 0, 1.25f), Land);
        shape.Pop();
        foreach (int side in Sides)
        {
            shape
                .Paint(marble, lilac)
                .Push(new Vector3(side * 1.15f, -.2f, 2.6f))
                .Shaft(0, 2.1f, .28f, 8)
                .Box(new(0, 2.2f, 0), new(.42f, .12f, .42f), .04f);
            shape.Paint(gold, null, .5f).Ball(new(0, 2.55f, 0), .26f, 12, 8).Pop();
        }
        for (int i = 0; i < 4; i++) shape.Paint(marble, lilac).Box(new(0, -.1f + i * .2f, 1.8f + i * .45f), new(1.5f, .12f, .3f), .04f);
    }
}
