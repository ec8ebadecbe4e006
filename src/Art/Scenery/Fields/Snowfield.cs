/*
 * Supplies the pieces that a snowy field is strewn with: low things, tall pines, small shards and
 * stone lanterns. Each override draws at the place it is given and picks its variant from the seed
 * or flag, without keeping any state.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Frozen shrines with stone lanterns among snowy pines.</summary>
internal sealed class Snowfield(Land land) : Field(land, 1.2f)
{
    protected override void Low(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        // As 1000 is a multiple of 4, shortening a seed doesn't change the kind it picks: 1007
        // becomes 7 and still gives a boulder.
        seed %= 1000;
        if (seed % 4 == 0) Rocks.Crystals(shape, at, size * .7f, Land.Accent, seed);
        else if (seed % 4 == 1) Plants.Pine(shape, at, size * .45f, seed, snow: true, Land.Leaf);
        else if (seed % 4 == 2) shape.Paint(Land.Light, Land.Dark).Ball(at, new Vector3(1.3f, .3f, .8f) * size, 14, 7);
        else
        {
            Rocks.Boulder(shape, at, new Vector3(.8f, .62f, .7f) * size, Land.Stone, seed);
            // The snow reaches .72 of the size against the boulder's .62, and is narrower, so it
            // covers the top and leaves the flanks bare.
            shape.Paint(Land.Light, Land.Dark).Ball(at + new Vector3(0, size * .48f, 0), new Vector3(.74f, .24f, .64f) * size, 12, 6);
        }
    }

    protected override void High(GeometryBuilder shape, Vector3 at, bool distant, int seed) =>
        Plants.Pine(shape, at, (distant ? 1.6f : 1.1f) + Noise.Hash(seed, 4), seed, snow: true, Land.Leaf);

    protected override void Fine(GeometryBuilder shape, Vector2[] spots, int seed)
    {
        // Only one spot in fourteen gets a shard: 30 spots give three, and an empty array none.
        for (int i = 0; i < spots.Length; i += 14)
            Rocks.Shard(shape, Terrain.At(spots[i].X, spots[i].Y), .07f + .09f * Noise.Hash(i, seed), i % 2 == 0 ? Land.Accent : Land.Stone, i % 2 == 0 ? .2f : 0);
    }

    protected override void Furniture(GeometryBuilder shape, Vector3 at, int number)
    {
        Vector3 stone = Land.Stone, snow = Land.Light;
        var square = new LatheShape(1, 1, Straight: true);
        shape.Push(at, 0, 45, 0);
        shape.Paint(stone, stone * .62f).Lathe(square, 4, 4, new(.34f, 0), new(.30f, .14f), new(.13f, .20f), new(.11f, .74f), new(.28f, .82f), new(.26f, .92f));
        shape.Paint(Colour.Hex("FFE3A0"), Colour.Hex("FFA95A"), 0, .9f).Box(new(0, 1.06f, 0), new(.14f, .15f, .14f), .02f);
        shape.Paint(stone, stone * .62f);
        // Bit 0 of i picks the side in x and i < 2 the side in z, which gives the four corners
        // around the light.
        for (int i = 0; i < 4; i++) shape.Box(new((i & 1) == 0 ? .16f : -.16f, 1.06f, i < 2 ? .16f : -.16f), new(.035f, .16f, .035f), .01f);
        shape.Lathe(square, 4, 3, new(.42f, 1.20f), new(.38f, 1.25f), new(.08f, 1.50f), new(0, 1.56f));
        shape.Paint(snow, Colour.Hex("CFDBF2")).Lathe(12, 4, new(.34f, 1.28f), new(.26f, 1.40f), new(.08f, 1.56f), new(0, 1.58f)).Pop();
    }
}
