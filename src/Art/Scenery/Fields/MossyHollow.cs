using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A clearing between giant trunks: first the toadstool houses, then the owl's tree, at last a signpost that can't
/// decide.</summary>
internal sealed class MossyHollow(Land land) : StoryPlace(land)
{
    private static readonly Vector3 bark = Colour.Hex("6E5444"), deep = Colour.Hex("2C4A48"), cream = Colour.Hex("FFF4DC");
    private static readonly Vector3 red = Colour.Hex("E2584E");
    private static readonly Vector3 lamp = Colour.Hex("FFD070"), hole = Colour.Hex("2A2030"), wood = Colour.Hex("C49A68");

    protected override float Drop => .5f;
    protected override float Grass => .17f;
    protected override float Haze => .028f;

    protected override float Height(float x, float z) =>
        Past(x, z) <= 0 ? 0 : (Noise.Fractal(x * .2f, z * .2f, 2, 3) - .6f) * Curve.Smooth(0, 3, Past(x, z)) - Bend(x, z);

    protected override Vector3 Colours(float x, float z)
    {
        float patch = Noise.Fractal(x * .35f, z * .35f, 3, 2);
        return Vector3.Lerp(
            Vector3.Lerp(Land.Dark, Land.Light, patch * .8f),
            Land.Earth,
            Curve.Smooth(.5f, .75f, Noise.Fractal(x * .2f, z * .4f, 2, 9)) * .6f
        );
    }

    // The stump of the oldest tree, level with the ground, counts its years.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        var old = Vector3.Lerp(Land.Earth, wood, .45f);
        shape.Paint(bark * .9f).Lathe(Straight, 40, 3, new(3.75f, -.02f), new(3.6f, .07f), new(3.3f, .07f));
        shape.Paint(old).Lathe(Straight, 40, 3, new(3.4f, -.02f), new(3.35f, .065f), new(0, .065f));
        for (int i = 0; i < 6; i++) Ring(shape.Paint(old * .84f), .35f + i * .52f, .43f + i * .52f, .07f);
        for (int i = 0; i < 5; i++)
            shape.Push(new Vector3(0, .08f, 0), 0, i * 72 + round * 20, 0).Box(new(0, 0, 2.5f), new(.035f, .005f, .8f), .004f).Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 4; i++)
        {
            float at = x + i * 2 + Noise.Hash(i, seed);
            if (i % 2 == 0) Rocks.Boulder(shape, new(at, 0, Edge + .7f), new Vector3(.9f, .4f, .6f), Land.Light * .8f, seed % 100 + i);
            else Fern(shape, new(at, 0, Edge + .6f), .9f + .4f * Noise.Hash(i, seed, 1), seed + i);
        }
        // Trunks so thick and high that their crowns are out of sight.
        for (int i = 0; i < 4; i++)
        {
            float z = Edge + 9 + i * 4.5f, at = x + 1 + 6 * Noise.Hash(i, seed, 2), thick = 1 + .7f * Noise.Hash(i, seed, 3);
            var colour = Vector3.Lerp(bark, deep, .3f + i * .15f);
            shape
                .Paint(colour, colour * .6f)
                .Lathe(12, 5, new(thick * 2, -2), new(thick * 1.15f, .6f), new(thick * .9f, 4), new(thick * .8f, 13))
                .Move(new Vector3(at, Height(at, z), z));
        }
    }

    private void Fern(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.05f + seed);
            shape
                .Paint(Land.Leaf * 1.1f, Land.Dark)
                .Tube(
                    4,
                    4,
                    [at, at + new Vector3(sin * .4f, .75f, cos * .3f) * size, at + new Vector3(sin * 1.05f, .55f, cos * .6f) * size],
                    [.05f, .15f, .01f],
                    1,
                    .3f
                );
        }
    }

    // Whoever wants to cross the brook asks the frog.
    protected override void Sight(GeometryBuilder shape)
    {
        Vector3 skin = Colour.Hex("8CD05C"), belly = Colour.Hex("F0F0B8");
        shape.Paint(Land.Leaf * 1.3f, Land.Dark).Ball(new(0, 0, 0), new Vector3(2.2f, .1f, 1.3f), 22, 4);
        shape.Paint(skin, skin * .55f).Ball(new(0, .85f, 0), new Vector3(1.15f, .85f, .9f), 20, 12);
        shape.Ball(new(0, 1.5f, -.2f), new Vector3(1.05f, .62f, .75f), 20, 10).Paint(belly, belly * .8f)
            .Ball(new(0, .7f, -.35f), new Vector3(.85f, .62f, .68f));
        foreach (int side in Sides)
        {
            shape.Paint(skin, skin * .55f).Ball(new(side * 1.1f, .4f, -.1f), new Vector3(.5f, .45f, .7f))
                .Ball(new(side * .55f, 2.05f, -.25f), .36f);
            shape.Ball(new(side * .6f, .12f, -.95f), new Vector3(.36f, .1f, .3f)).Paint(cream).Ball(new(side * .55f, 2.08f, -.45f), .25f);
            shape.Paint(hole).Ball(new(side * .53f, 2.07f, -.62f), new Vector3(.13f, .16f, .1f));
        }
        shape.Paint(hole).Tube(5, 8, [new(-.6f, 1.45f, -.82f), new(0, 1.28f, -.98f), new(.6f, 1.45f, -.82f)], [.03f, .045f, .03f]);
        Furnishings.Crown(shape, new(0, 2.08f, .05f), .42f);
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 3; i++)
            Plants.Toadstool(shape, new(i * .7f - .8f, 0, i % 2 * -.5f), 1.5f + (i + number) % 3 * .6f, i % 2 == 0 ? red : Land.Accent, i + number);
        foreach (int side in Sides) Fern(shape, new(side * 1.5f, 0, -.2f), .9f, number + side);
    }

    protected override void First(GeometryBuilder shape)
    {
        foreach (
            var (x, z, size, colour) in (ReadOnlySpan<(float, float, float, Vector3)>)
                [(0, 3.4f, 7.6f, red), (-4.6f, 4.4f, 5.4f, Land.Accent), (3.9f, 2.6f, 4.2f, Colour.Hex("F2B84E"))]
        )
        {
            Plants.Toadstool(shape, new(x, -.4f, z), size, colour, 0);
            shape
                .Push(new Vector3(x, -.35f, z - size * .07f))
                .Paint(Colour.Hex("8A5638"), bark * .6f)
                .Box(new(0, size * .075f, 0), new(size * .032f, size * .075f, .05f), .05f);
            shape.Paint(lamp, null, 0, 1).Ball(new(0, size * .2f, .06f), new Vector3(size * .022f, size * .022f, .06f), 10, 6).Pop();
        }
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, -.3f, 4.2f));
        Plants.Trunk(shape, 9, 1.25f, bark * 1.35f, 4);
        shape.Push(new Vector3(0, -.25f, -.35f)).Paint(hole).Ball(new(0, .8f, -2), new Vector3(.62f, 1, .5f), 14, 8);
        shape
            .Paint(Colour.Hex("B5563F"), bark * .7f)
            .Box(new(0, .62f, -2.42f), new(.42f, .75f, .08f), .08f)
            .Paint(lamp)
            .Ball(new(.25f, .6f, -2.52f), .06f, 6, 4);
        foreach (int side in Sides)
        {
            // Round windows like an owl's eyes.
            shape
                .Push(new Vector3(side * .72f, 2.55f, -1.5f), -90, side * -18, 0)
                .Paint(Colour.Hex("A87850"))
                .Lathe(Straight, 40, 3, new(.66f, -.1f), new(.62f, .22f), new(.4f, .22f));
            shape
                .Paint(lamp, null, 0, 1)
                .Lathe(Straight, 40, 2, new(.48f, .16f), new(0, .16f))
                .Paint("F09A2C", null, 0, 1)
                .Lathe(Straight, 36, 2, new(.33f, .18f), new(0, .18f))
                .Paint(hole)
                .Lathe(Straight, 32, 2, new(.25f, .2f), new(0, .2f))
                .Paint(Vector3.One, null, 0, 1)
                .Push(new Vector3(-.09f, 0, .1f))
                .Lathe(Straight, 20, 2, new(.07f, .22f), new(0, .22f))
                .Pop()
                .Pop();
            shape
                .Paint(bark * 1.1f, bark * .6f)
                .Tube(9, 8, [new(side * 1.1f, 3.4f, -.3f), new(side * 2.9f, 4, -.8f), new(side * 4.8f, 5.6f, -.4f)], [.5f, .35f, .15f]);
        }
        shape
            .Paint(lamp, red)
            .Lathe(Straight, 4, 3, new(.02f, 0), new(.2f, .3f), new(0, .34f))
            .Move(new Vector3(0, 1.85f, -1.85f))
            .Pop()
            .Pop();
        foreach (int side in Sides) Props.Lamp(shape, new(side * 2.9f, 0, 1.3f));
    }

    protected override void Third(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, -.1f, 1.6f), 0, 0, -4, 1.2f)
            .Paint(wood, bark)
            .Tube(8, 5, [new(0, -.2f, 0), new(.1f, 1.6f, 0), new(0, 3, 0)], [.16f, .13f]);
        for (int i = 0; i < 4; i++)
        {
            int way = i % 2 * 2 - 1;
            var board = Vector3.Lerp(wood, cream, i * .2f);
            Vector2[] arrow = [new(-.35f, -.2f), new(1, -.22f), new(1.4f, 0), new(1, .22f), new(-.35f, .2f)];
            shape
                .Push(new Vector3(0, 2.75f - i * .52f, -.2f), 0, way * 12, way * (6 + i * 3))
                .Paint(board, board * .75f)
                .Plate([.. arrow.Select(p => p with { X = p.X * way })], .06f, .03f)
                .Pop();
        }
        shape.Pop();
        // A fallen giant, hollow from end to end.
        shape
            .Push(new Vector3(-4.8f, .5f, 4), 0, -14, 90)
            .Paint(bark * 1.2f, bark * .7f)
            .Lathe(18, 4, new(1.3f, -2.6f), new(1.2f, 0), new(1.35f, 2.6f));
        shape
            .Paint(wood, bark)
            .Lathe(Straight, 18, 2, new(1.35f, 2.6f), new(1, 2.62f))
            .Paint(hole)
            .Lathe(Straight, 18, 2, new(1.02f, 2.6f), new(0, 2.62f))
            .Pop();
        Plants.Toadstool(shape, new(3.4f, -.2f, 2.2f), 3.6f, red, 2);
        Plants.Toadstool(shape, new(4.7f, -.2f, 2.8f), 2.6f, Land.Accent, 5);
    }
}
