using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>The tower's ballroom: the harp is silent, but the shoes go on dancing.</summary>
internal sealed class Ballroom(Land land) : Hall(land)
{
    protected override int Sign => 2;

    protected override IEnumerable<Patch> Patches() => Windows();

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) =>
        Lay(shape, corner, 5, 5, seed, colour: (x, z) => (x + z) % 2 == 0 ? Land.Earth : Vector3.Lerp(Land.Earth, Land.Stone, .5f));

    protected override void Bay(GeometryBuilder shape, int number)
    {
        base.Bay(shape, number);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Furnishings.Curtain(shape, new(side < 0 ? -2.7f : 1.4f, 4.6f, -.3f), 1.3f, 4.2f, Land.Accent, 3);
        Furnishings.Chandelier(shape, new(0, 3.9f, -2.6f), .8f);
    }

    // The piano, with candles and a song that nobody finished.
    protected override void First(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("6C4CA0"), shade = Colour.Hex("34245C");
        shape.Push(new Vector3(0, 0, 1.2f)).Paint(wood, shade, .8f).Box(new(0, 1.35f, .3f), new(2.3f, 1.35f, .5f), .08f)
            .Box(new(0, 2.78f, .25f), new(2.5f, .1f, .65f), .05f);
        shape.Box(new(0, 1.05f, -.55f), new(2.3f, .14f, .55f), .05f).Paint("FFFBF0", "E0D4DC")
            .Box(new(0, 1.23f, -.65f), new(2.1f, .07f, .38f), .02f).Paint(shade);
        for (int i = 0; i < 14; i++)
            if (i % 7 != 2 && i % 7 != 6) shape.Box(new(i * .3f - 1.85f, 1.32f, -.52f), new(.07f, .05f, .22f), .02f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint("FFD468", "C07C34", .6f).Push(new Vector3(side * 2.1f, 0, -.85f))
                .Lathe(10, 4, new(.16f, 0), new(.2f, .3f), new(.12f, .95f)).Pop();
            Furnishings.Candle(shape, new(side * 1.8f, 2.86f, .2f), .65f);
            Furnishings.Sheet(shape, new(side * .4f, 1.85f, -.28f), 0, 14, .95f);
        }
        shape.Pop();
        foreach (int foot in (ReadOnlySpan<int>)[-1, 1])
            Shoe(shape, new(-3.8f + foot * .3f, foot * .16f + .18f, -.3f), foot * 24, Colour.Hex("F0445C"));
    }

    // A cake for when the shoes get tired.
    protected override void Last(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .9f, .8f));
        for (int tier = 0; tier < 3; tier++)
        {
            float radius = 1.35f - tier * .4f, y = tier * .72f;
            shape.Paint("FFF8F0", "F0C8D0").Lathe(26, 5, new(radius, y), new(radius, y + .6f), new(radius - .1f, y + .7f), new(0, y + .7f))
                .Paint("FF7C9C");
            for (int i = 0; i < 12 - tier * 3; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / (12 - tier * 3));
                shape.Ball(new(sin * radius, y + .62f, cos * radius), .14f, 8, 5);
            }
        }
        shape.Paint("E8304C", null, .8f).Ball(new(0, 2.4f, 0), .26f, 12, 8).Pop();
        Furnishings.Table(shape, new(0, 0, .8f), 2.7f, 1.2f, .9f, Colour.Hex("F4E8FF"));
        for (int pair = 0; pair < 4; pair++)
            foreach (int foot in (ReadOnlySpan<int>)[-1, 1])
                Shoe(shape, new((pair < 2 ? -5 : 2.2f) + pair * 1.1f + foot * .3f, foot * .16f + .18f, pair % 2 * .5f),
                    pair * 50 + foot * 24, Colour.Hex(pair % 2 == 0 ? "F0445C" : "3C64D8"));
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = 0; i < 6; i++)
            Shoe(shape, new(i / 2 * 2 - 2.2f + i % 2 * .6f, .18f, .2f), i * 7 - 20, Colour.Hex(i / 2 == 1 ? "F6C44E" : "F0445C"));
        Furnishings.Armour(shape, new(3.4f, 0, .8f), Land.Accent, 12);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, .2f, 1)).Paint("FFE07A", "B87030", .7f, .1f);
        shape.Tube(10, 18, [new(-1, .2f, 0), new(-1.1f, 2, 0), new(-1, 3.2f, 0), new(-.2f, 2.9f, 0), new(.7f, 3, 0), new(1.2f, 2.5f, 0)],
            [.24f, .18f, .22f, .16f, .17f, .2f]);
        shape.Tube(10, 8, [new(-1, .2f, 0), new(.3f, 1.1f, 0), new(1.25f, 2.5f, 0)], [.3f, .34f, .2f])
            .Box(new(-.7f, .1f, 0), new(1, .14f, .6f), .06f).Paint("FFFDF0");
        for (int i = 0; i < 8; i++)
            shape.Tube(4, 2, [new(-.8f + i * .24f, .55f + i * .22f, 0), new(-.8f + i * .24f, 2.92f - .1f * MathF.Sin(i), 0)],
                [.022f, .022f]);
        shape.Pop();
        for (int pair = 0; pair < 5; pair++)
        {
            var leather = Colour.Hex(pair % 2 == 0 ? "F0445C" : "3C64D8");
            float x = pair * 1.9f - 3.8f + (pair > 1 ? .8f : -.8f);
            foreach (int foot in (ReadOnlySpan<int>)[-1, 1])
                Shoe(shape, new(x + foot * .3f, foot * .16f + .18f, -.5f + pair % 2 * .5f), pair * 50 + foot * 24, leather);
        }
    }

    private static void Shoe(GeometryBuilder shape, Vector3 at, float turn, Vector3 leather)
    {
        shape.Push(at, 10, turn, 0, 1.5f).Paint(Colour.Lighter(leather, .25f), leather * .7f, .8f)
            .Ball(new(0, .12f, -.2f), new Vector3(.15f, .12f, .28f), 12, 7);
        shape.Lathe(10, 3, new(.12f, .05f), new(.15f, .26f), new(.12f, .28f)).Move(new Vector3(0, 0, .12f))
            .Box(new(0, -.04f, .16f), new(.07f, .1f, .06f), .02f);
        shape.Paint("FFD868", null, .8f).Ball(new(0, .24f, -.2f), .06f, 8, 5).Pop();
    }
}
