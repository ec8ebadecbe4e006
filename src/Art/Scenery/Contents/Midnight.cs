using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Grandfather Clockwork's machine, whose hands have stopped at midnight.</summary>
internal sealed class Midnight(Land land) : Hall(land)
{
    private static readonly Vector3 brass = Colour.Hex("F0BC54"), copper = Colour.Hex("B46840"), iron = Colour.Hex("3C3858");

    protected override int Sign => 11;

    protected override (Vector3, Vector3, Vector3)? Rug => (Colour.Hex("D0D0E8"), Colour.Hex("34407C"), Colour.Hex("E8B450"));

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 3, 8, seed, .5f);

    protected override void Bay(GeometryBuilder shape, int number)
    {
        Clockwork.Wheel(shape.Push(new Vector3(-1.6f, 1.6f, -.5f), 0, 0, number * 11, 1.55f), 14, number % 2 == 0 ? copper : brass);
        Clockwork.Wheel(shape.Pop().Push(new Vector3(1.35f, 2.7f, -.55f), 0, 0, number * 17, 1.25f), 11, number % 2 == 0 ? brass : copper);
        shape.Pop();
    }

    protected override void First(GeometryBuilder shape)
    {
        // Keys for all who want to be wound up.
        for (int i = -1; i <= 1; i++)
        {
            shape.Push(new Vector3(i * 2.8f, 0, 1), 0, i * 14, 0, i == 0 ? 1.15f : .85f).Paint(brass, copper, .6f)
                .Lathe(16, 4, new(.8f, 0), new(.7f, .2f), new(.2f, .3f), new(.17f, 1.7f));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                shape.Push(new Vector3(side * .62f, 2.25f, 0), -90, 0, 0)
                    .Lathe(24, 5, new(.4f, -.1f), new(.7f, -.1f), new(.7f, .1f), new(.4f, .1f), new(.4f, -.1f)).Pop();
            shape.Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 1.9f, 1.2f), -90, 0, 0).Paint("FFF6D0", "FFDC90", 0, .85f)
            .Lathe(40, 3, new(1.85f, 0), new(1.8f, .08f), new(0, .1f));
        shape.Paint(brass, copper, .5f).Lathe(40, 5, new(2.15f, -.3f), new(2.15f, .3f), new(1.8f, .3f), new(1.8f, .05f)).Paint(iron);
        for (int i = 0; i < 12; i++)
            shape.Push(default, 0, i * 30, 0).Box(new(0, .13f, 1.45f), new(i % 3 == 0 ? .12f : .06f, .05f, .24f), .02f).Pop();
        // Both hands point up, one over the other.
        shape.Box(new(0, .2f, .45f), new(.13f, .05f, .7f), .03f, new(.6f, 1)).Box(new(0, .28f, .62f), new(.06f, .05f, 1), .03f)
            .Paint(brass, copper, .5f).Ball(new(0, .3f, 0), new Vector3(.22f, .1f, .22f), 12, 6).Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint(brass, copper, .5f).Push(new Vector3(side * 3, 0, 1))
                .Lathe(14, 6, new(.6f, 0), new(.5f, .2f), new(.3f, .4f), new(.3f, 2.4f), new(.5f, 2.6f), new(0, 3));
            shape.Paint("8CF0F8", "48B0E0", 0, .9f).Lathe(14, 2, new(.33f, .8f), new(.33f, 1.9f)).Pop();
            shape.Paint(copper, copper * .6f, .5f)
                .Tube(8, 8, [new(side * 3, 2.5f, 1), new(side * 2.4f, 3.4f, 1.3f), new(side * 1.2f, 3.6f, 1.3f)], [.16f, .16f]);
        }
    }
}
