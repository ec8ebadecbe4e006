using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Where songs end: an organ with broken pipes, and stands without players.</summary>
internal sealed class SilentStage(Land land) : Hall(land)
{
    protected override int Sign => 14;

    protected override (Vector3, Vector3, Vector3)? Rug => (Colour.Hex("C4C8E8"), Colour.Hex("303C78"), Colour.Hex("C8B878"));

    protected override IEnumerable<Patch> Patches() => Limelight();

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 2, 9, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number) =>
        Furnishings.Curtain(shape, new(-3.6f, 6.2f, -.3f), 7.2f, 6, Land.Accent, 9);

    protected override void First(GeometryBuilder shape)
    {
        // Drums that nobody beats.
        shape.Push(new Vector3(0, 1.5f, 1), -90, 0, 0).Paint("C84C5C", "7C2C48", .3f).Lathe(28, 3, new(1.45f, -.7f), new(1.45f, .6f))
            .Paint("FFF4E4", "E8D0C0").Lathe(28, 2, new(1.4f, .62f), new(0, .66f)).Paint("F0BC58", "A8703C", .6f)
            .Lathe(28, 3, new(1.45f, .5f), new(1.56f, .6f), new(1.4f, .7f)).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Push(new Vector3(side * 2.7f, .3f, .7f)).Paint("5C74C0", "34407C", .3f).Lathe(22, 3, new(.8f, 0), new(.85f, 1.1f))
                .Paint("FFF4E4").Lathe(22, 2, new(.82f, 1.1f), new(0, 1.14f)).Paint("F0BC58", "A8703C", .6f)
                .Lathe(22, 3, new(.84f, 1), new(.93f, 1.08f), new(.8f, 1.16f)).Pop();
            shape.Push(new Vector3(side * 4.5f, 0, .9f)).Tube(6, 2, [default, new(0, 2.5f, 0)], [.05f, .05f])
                .Push(new Vector3(0, 2.5f, 0), 14, 0, side * 14).Lathe(24, 3, new(.9f, 0), new(.3f, .06f), new(0, .16f)).Pop().Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        Vector3 wood = Colour.Hex("8C5A58"), tin = Colour.Hex("D8DCF4"), dull = Colour.Hex("6C70A4");
        shape.Push(new Vector3(0, 0, 1.3f));
        for (int i = -6; i <= 6; i++)
        {
            bool isBroken = i is -4 or 1 or 5;
            float high = isBroken ? 1.5f : 3.7f - MathF.Abs(i) * .22f;
            shape.Push(new Vector3(i * .46f, .9f, .1f), 0, 0, isBroken ? i * 4 : 0).Paint(tin, dull, .7f)
                .Lathe(new LatheShape(1, 1, Straight: true), 12, 4, new(.08f, 0), new(.2f, .35f), new(.2f, high - .9f),
                new(.15f, high - .9f));
            shape.Paint("2C2848").Box(new(0, .48f, -.18f), new(.1f, .07f, .05f), .02f).Pop();
        }
        shape.Paint(wood, wood * .55f).Box(new(0, .5f, 0), new(3.3f, .5f, .7f), .06f).Box(new(0, .72f, -.8f), new(1.3f, .08f, .35f), .03f)
            .Paint("FFF8E8").Box(new(0, .82f, -.85f), new(1.2f, .04f, .26f), .02f).Paint("2C2848");
        for (int i = 0; i < 9; i++) shape.Box(new(i * .26f - 1.04f, .88f, -.78f), new(.05f, .035f, .16f), .01f);
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 2; i++)
            {
                shape.Push(new Vector3(side * (4.2f + i * 1.3f), 0, .4f - i * .5f), 0, side * 24, i * side * -9)
                    .Paint("E0B468", "9C7460", .5f).Lathe(8, 4, new(.42f, 0), new(.09f, .14f), new(.07f, .3f), new(.07f, 1.5f));
                shape.Push(new Vector3(0, 1.75f, 0), 20, 0, 0).Box(default, new(.55f, .36f, .03f), .02f).Pop();
                Furnishings.Sheet(shape, new(0, 1.78f, -.08f), 0, 20, .7f);
                shape.Pop();
            }
        }
    }
}
