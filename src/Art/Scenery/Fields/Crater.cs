using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>An island of old stone in a lake of fire, in which a dragon fell long ago. The camera circles, but always looks towards negative z.</summary>
internal sealed class Crater(Land land) : Vista(land)
{
    private const float Lake = 3.2f;
    private static readonly Vector3 bone = Colour.Hex("FFF6E0"), fire = Colour.Hex("FF9A2E"), crust = Colour.Hex("A83A2A"), hole = Colour.Hex("2A1426");

    protected override int ViewSide => -1;
    protected override float Drop => Lake + 2;
    protected override (float, float)? Liquid => (Lake, .9f);

    protected override float Past(float x, float z) => Strip.Outside(x, z) - 1.4f;

    protected override Vector3 Depths(float x, float z) => Vector3.Lerp(fire, crust, Curve.Smooth(.42f, .62f, Noise.Fractal(x * .2f, z * .2f, 3, 8)));

    // Beyond the lake rises the crater's wall, on the side that the camera sees.
    protected override float Height(float x, float z)
    {
        float past = Past(x, z);
        return past <= 0 ? 0 : Curve.Smooth(13, 21, past) * Curve.Smooth(0, -8, z) * (7.5f + 4 * Noise.Fractal(x * .16f, z * .16f, 3, 5)) - Drop;
    }

    // The fire lights the foot of the wall.
    protected override Vector3 Colours(float x, float z) => Past(x, z) <= 0 ? Land.Earth * .86f :
        Vector3.Lerp(Colour.Hex("E0683C"), Vector3.Lerp(Land.Dark, Land.Light, Noise.Fractal(x * .3f, z * .3f, 2, 2)), Curve.Smooth(-Lake - .5f, 1, Height(x, z)));

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        const int Slabs = 6;
        for (int i = 0; i < Slabs * Slabs; i++)
        {
            var at = corner + new Vector2(i % Slabs + .5f + i / Slabs % 2 * .4f, i / Slabs + .5f) * Square / Slabs;
            if (Past(at.X, at.Y) < -.3f) Terrain.Stone(shape, at.X, at.Y, Noise.Hash(i, seed) * 4 - 2, .64f, .63f, Land.Stone, seed + i, Joint);
        }
    }

    protected override void Emblem(GeometryBuilder shape, int round)
    {
        shape.Paint(Vector3.Lerp(Land.Stone, bone, .45f));
        foreach (float radius in (ReadOnlySpan<float>)[2.2f, 4.4f]) Ring(shape, radius, radius + .16f, .055f);
        for (int i = 0; i < 8; i++) shape.Push(new Vector3(0, .05f, 0), 0, i * 45, 0).Box(new(0, 0, 3.4f), new(.07f, .012f, .8f), .01f).Pop();
    }

    protected override void Stand(Builders shapes, Vector2 corner, int seed)
    {
        var shape = shapes.Near;
        foreach (var at in Spots(corner, 5, seed))
        {
            float past = Past(at.X, at.Y), chance = Noise.Hash(++seed, 3);
            if (past is > -.7f and < .5f) Rocks.Boulder(shape, new(at.X, -.5f, at.Y), new Vector3(1.1f, .75f + .3f * chance, 1), Land.Stone * .8f, seed % 1000);
            else if (past is > 3 and < 13 && chance < .08f && at.Y < 3) Rocks.Spike(shape, new(at.X, -Lake - .3f, at.Y), .9f, 1.6f + chance * 12, Land.Dark, seed % 1000);
        }
        foreach (float x in Strip.Clearings)
        {
            // The dragon lies along the shore: what would hide the fight has sunk.
            if (Holds(corner, new(x, -12)))
            {
                Skull(shape.Push(new Vector3(x - 1, -Lake + .2f, -12.5f), -34, -12, 0, .95f));
                shape.Pop();
            }
            if (Holds(corner, new(x + 9, -15)))
                shape.Paint(bone, bone * .75f, 0, .16f).Tube(8, 14, [new(x + .5f, -1, -14.5f), new(x + 4, -1.2f, -15.4f), new(x + 11, -1.3f, -15.4f), new(x + 17, -1.9f, -15), new(x + 21, -3.6f, -13)], [.6f, .55f, .5f, .4f, .15f]);
            for (int i = 0; i < 6; i++)
            {
                if (!Holds(corner, new(x + 4.5f + i * 2.3f, -13))) continue;
                Rib(shape.Push(new Vector3(x + 4.5f + i * 2.3f, -Lake - .3f, -13), 0, -8, 0, 1 - MathF.Abs(i - 2) * .09f));
                shape.Pop();
            }
            foreach (float fall in (ReadOnlySpan<float>)[-8, 9])
                if (Holds(corner, new(x + fall, -27))) Fall(shape, x + fall);
        }
    }

    /// <summary>Looks towards z.</summary>
    private static void Skull(GeometryBuilder shape)
    {
        shape.Paint(bone, bone * new Vector3(.8f, .66f, .62f), 0, .16f).Ball(new(0, 2.7f, -.7f), new Vector3(2.3f, 1.7f, 2.2f), 20, 12).Ball(new(0, 1.8f, 2.1f), new Vector3(1.45f, 1.1f, 2.5f), 18, 10, .8f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(bone, bone * .8f, 0, .16f).Ball(new(side * 1.2f, 3.35f, 1), new Vector3(.95f, .42f, .95f), 12, 7).Ball(new(side * 1.75f, 1.5f, .2f), new Vector3(.7f, .9f, 1.3f), 12, 7);
            shape.Tube(10, 10, [new(side * 1.5f, 3.5f, -1), new(side * 3.1f, 4.5f, -2), new(side * 4.3f, 6, -1.4f), new(side * 4.2f, 7.2f, -.4f)], [.65f, .5f, .3f, .03f]);
            shape.Paint(hole).Ball(new(side * 1.25f, 2.55f, 1.35f), new Vector3(.7f, .62f, .6f), 12, 8).Ball(new(side * .5f, 2.3f, 4.2f), new Vector3(.24f, .3f, .3f), 8, 5);
            shape.Paint(Colour.Hex("FFE08A"), fire, 0, 1).Ball(new(side * 1.35f, 2.7f, 1.85f), .3f, 8, 6).Paint(Vector3.One, bone * .8f);
            for (int i = 0; i < 5; i++) shape.Push(new Vector3(side * (1.35f - i * .16f), 1.25f, .9f + i * .8f), 180, 0, 0).Lathe(6, 3, new(.22f, 0), new(.14f, .5f), new(0, 1)).Pop();
        }
    }

    /// <summary>Rises from the spine and bends towards the fight.</summary>
    private static void Rib(GeometryBuilder shape) => shape.Paint(bone, bone * new Vector3(.82f, .66f, .6f), 0, .16f).Ball(new(0, 1.9f, -2.4f), new Vector3(1, .6f, .7f), 10, 7)
        .Tube(8, 12, [new(0, 2, -2.4f), new(.1f, 4.6f, -1.6f), new(.1f, 5.2f, .4f), new(0, 4, 2.2f), new(-.1f, 1.6f, 2.9f)], [.42f, .38f, .32f, .22f, .04f]);

    private void Fall(GeometryBuilder shape, float x) => shape.Paint(Colour.Hex("FFD06A"), fire, 0, 1).Surface(3, 14, false, (u, v) =>
    {
        float z = -18 - v * 16, at = x + (u - .5f) * (1.2f + .6f * MathF.Sin(v * 7)) + MathF.Sin(v * 5);
        return new(at, Height(at, z) + .25f, z);
    });
}
