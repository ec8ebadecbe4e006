using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Old paved circles among broken pillars in a forest.</summary>
internal sealed class Meadow(Land land) : Field(land, 1)
{
    private static readonly Vector3 stoneShade = new(.62f, .66f, .66f), bark = Colour.Hex("8C5F4A");

    protected override void Furniture(GeometryBuilder shape, Vector3 at, int number) =>
        Pillar(shape, at, number % 3 == 0 ? .8f + number * .15f : 2.6f, number, broken: number % 3 == 0);

    protected override void Low(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        if (seed % 5 == 0) Rocks.Boulder(shape, at, new Vector3(.7f, .5f, .6f) * size, Land.Stone * .9f, seed % 100);
        else if (seed % 5 == 1) Plants.Toadstool(shape, at, size * 1.1f, Land.Accent, seed);
        else Plants.Bush(shape, at, size, seed, seed % 2 == 0, Vector3.Lerp(Land.Leaf, Land.Dark, Noise.Hash(seed, 2) * .6f));
    }

    protected override void High(GeometryBuilder shape, Vector3 at, bool distant, int seed)
    {
        Vector3 leaf = Vector3.Lerp(Land.Leaf, seed % 4 == 0 ? Land.Accent : Land.Light, Noise.Hash(seed, 3) * .45f);
        if (distant || seed % 3 != 0)
        {
            Plants.Tree(shape, at, (distant ? 1.5f : 1) + .6f * Noise.Hash(seed, 4), leaf, seed % 1000, distant ? 0 : 60, 1.2f);
            return;
        }
        Plants.Trunk(shape.Push(at, 0, seed, 0), 7, .42f + .25f * Noise.Hash(seed, 5), bark, seed % 1000);
        for (int i = -1; i <= 1; i++)
            shape.Paint(Colour.Lighter(leaf, .2f), leaf * new Vector3(.45f, .55f, .6f)).Ball(new(i * 1.7f, 6.8f - i * i * 1.2f, i * .3f), new Vector3(2.1f, 1.4f, 1.9f), 14, 8);
        shape.Pop();
    }

    protected override void Fine(GeometryBuilder shape, Vector2[] spots, int seed)
    {
        Terrain.Grass(shape, spots.Length, .26f, seed, i => spots[i]);
        for (int i = 0; i < spots.Length; i += 5)
            Plants.Leaf(shape, Terrain.At(spots[i].X + .1f, spots[i].Y, .14f), Vector3.Normalize(new(0, 1, -.6f)), .075f, i % 2 == 0 ? Land.Accent : Vector3.One, i);
    }

    private void Pillar(GeometryBuilder shape, Vector3 at, float height, int seed, bool broken)
    {
        Vector3 stone = Land.Stone, moss = Land.Light;
        shape.Push(at, broken ? 4 : 0, Noise.Hash(seed) * 90, broken ? 5 : 0);
        shape.Paint(stone, stone * stoneShade).Box(new(0, .16f, 0), new(.58f, .18f, .58f), .05f).Shaft(.32f, .32f + height, .40f, 8, broken ? .16f : 0);
        if (!broken) shape.Box(new(0, .36f + height, 0), new(.50f, .12f, .50f), .04f).Box(new(0, .58f + height, 0), new(.60f, .12f, .60f), .04f);
        shape.Paint(moss, moss * .6f).Ball(new(.12f, (broken ? .34f : .72f) + height, 0), new Vector3(.42f, .08f, .40f), 10, 5);
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * .7f);
            Plants.Leaf(shape, new(cos * .42f, .5f + height * (i % 7) / 8f, sin * .42f), new(cos, .2f, sin), .10f + .05f * (i % 3), moss * (i % 2 == 0 ? 1 : .7f), i);
        }
        shape.Pop();
    }
}
