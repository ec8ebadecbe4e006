/*
 * Furnishes cave halls for the Field base class by overriding its hooks for colour, light and
 * scenery. Low, High and Fine choose between crystals, spikes, boulders, pillars and shards by the
 * remainder of a seed or index, so the same input gives the same piece. Furniture sets a brazier,
 * and Glow adds the matching firelight by distance from the furniture.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Halls under the mountain, lit by crystals and braziers.</summary>
internal sealed class Cave(Land land) : Field(land, 1.8f)
{
    private static readonly Vector3 fire = Colour.Hex("FF9A4A");

    protected override Vector3 Paving => Colour.Lighter(Land.Stone, .25f);

    /// <summary>
    /// Strongest at the brazier itself, with a factor of .36 at the peak of the bell.
    /// </summary>
    protected override Vector3 Glow(float toFurniture) => fire * (.36f * Curve.Bell(toFurniture, 0, 1.9f));

    protected override void Furniture(GeometryBuilder shape, Vector3 at, int number) => Brazier(shape, at);

    protected override void Low(GeometryBuilder shape, Vector3 at, float size, int seed)
    {
        seed %= 1000;
        // The order of the tests decides: 12 divides by both 3 and 4 and becomes a crystal, 8 a
        // spike, 7 a boulder. Among crystals, even seeds take the leaf colour and odd ones the
        // accent.
        if (seed % 3 == 0) Rocks.Crystals(shape, at, size * .9f, seed % 2 == 0 ? Land.Leaf : Land.Accent, seed);
        else if (seed % 4 == 0) Rocks.Spike(shape, at, .5f * size, 1.5f * size, Land.Stone, seed);
        else Rocks.Boulder(shape, at, new Vector3(.8f, .6f, .7f) * size, Land.Stone, seed);
    }

    protected override void High(GeometryBuilder shape, Vector3 at, bool distant, int seed)
    {
        seed %= 1000;
        float size = 1 + Noise.Hash(seed, 4);
        // Remainders 3 and 4 both end at the pillar, which makes it the commonest piece; it alone
        // ignores size.
        if (seed % 5 == 0) Rocks.Crystals(shape, at, size * 1.4f, Land.Leaf, seed);
        else if (seed % 5 == 1) Rocks.Boulder(shape, at, new Vector3(1.4f, 1.3f, 1.2f) * size, Land.Stone * .85f, seed);
        else if (seed % 5 == 2) Rocks.Spike(shape, at, .8f * size, 2.8f * size, Land.Stone, seed);
        else Rocks.Pillar(shape, at - new Vector3(0, 1, 0), 13, Land.Stone * .9f, seed);
    }

    protected override void Fine(GeometryBuilder shape, Vector2[] spots, int seed)
    {
        // Uses one spot in seven. As i is a multiple of 7, i % 3 is 0 for every third shard: 0,
        // 21, 42.
        for (int i = 0; i < spots.Length; i += 7)
            Rocks.Shard(shape, Terrain.At(spots[i].X, spots[i].Y), .05f + .09f * Noise.Hash(i, seed), i % 3 == 0 ? Land.Leaf : Land.Stone, i % 3 == 0 ? .5f : 0);
    }

    private static void Brazier(GeometryBuilder shape, Vector3 at)
    {
        Vector3 iron = Colour.Hex("4A4066");
        shape.Push(at);
        for (int i = 0; i < 3; i++) shape.Paint(iron, iron * .6f, .4f).Push(default, 0, i * 120, 0).Tube(6, 4, [new(0, 0, .34f), new(0, .5f, .16f), new(0, .95f, .26f)], [.035f, .03f, .03f]).Pop();
        // Keeps the iron paint of the last leg. The profile goes out to the rim at .34 and back in
        // to .95, so the bowl is hollow.
        shape.Lathe(16, 5, new(0, .84f), new(.20f, .86f), new(.34f, 1.02f), new(.31f, 1.03f), new(0, .95f));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The first flame is tallest and stands in the middle; the sixth is .25 high and .175
            // out. Its bulge, 1.8 times that, is .315 and stays inside the rim.
            float height = .55f - i * .06f, out_ = i * .035f;
            shape.Paint(Colour.Hex("FFE9A0"), Colour.Hex("FF8A3A"), 0, .95f).Tube(8, 6, [new(sin * out_, .95f, cos * out_), new(sin * out_ * 1.8f, 1.08f + height * .3f, cos * out_ * 1.8f), new(sin * out_ * .8f, 1.05f + height, cos * out_ * .8f)], [.10f, .10f, 0]);
        }
        shape.Pop();
    }
}
