using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Ember Day: the training yard, where the fire of yesterday still glows between the dummies.</summary>
internal sealed class Embers(Land land) : Yard(land)
{
    protected override int Sign => 10;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 6, 6, seed, .5f);

    protected override void Back(GeometryBuilder shape, int number)
    {
        shape.Paint("A86A48", "6A4038");
        foreach (float y in (ReadOnlySpan<float>)[.55f, 1.1f]) shape.Box(new(0, y, 3), new(4, .09f, .06f), .03f);
        for (int i = 0; i < 4; i++) shape.Box(new(i * 2 - 3, .7f, 3), new(.11f, .75f, .11f), .04f);
        base.Back(shape, number);
    }

    protected override void First(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++) Dummy(shape, new(i * 2.9f, 0, 1 - i * i * .5f), i * 14);
    }

    // A gong, which ends the training.
    protected override void Last(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Paint("B0584C", "6A3440").Lathe(10, 3, new(.24f, 0), new(.17f, .3f), new(.15f, 3.3f)).Move(new Vector3(side * 2, 0, .9f));
            Dummy(shape, new(side * 4.2f, 0, .3f), side * -14);
        }
        shape.Tube(10, 8, [new(-2.7f, 3.5f, .9f), new(0, 3.25f, .9f), new(2.7f, 3.5f, .9f)], [.2f, .17f, .2f]);
        shape.Push(new Vector3(0, 1.75f, .9f), -90, 0, 0).Paint("FFD468", "C07C34", .7f, .1f);
        shape.Lathe(32, 6, new(1.3f, -.1f), new(1.36f, .1f), new(1.1f, .16f), new(.5f, .14f), new(.4f, .26f), new(0, .28f)).Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Dummy(shape, new(side * 1.7f, 0, .5f), side * 12);
    }

    protected override void Mark(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 0, .8f)).Paint("6A6484", "3E3A5C", .4f)
            .Lathe(20, 5, new(.5f, 0), new(.4f, .35f), new(1.2f, .8f), new(1.3f, 1.05f), new(1.1f, 1));
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float out_ = .1f + i * .085f, high = 2.3f - i * .17f;
            shape.Paint("FFE890", i % 3 == 0 ? "F0502A" : "FF8A30", 0, 1)
                .Tube(8, 7, [new(sin * out_, .9f, cos * out_), new(sin * out_ * 1.5f, 1.1f + high * .3f, cos * out_ * 1.5f),
                    new(sin * out_ * .6f, 1 + high, cos * out_ * .6f)], [.3f, .34f, .02f]);
        }
        shape.Pop();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Dummy(shape, new(side * 3.2f, 0, .3f), side * -14);
    }

    /// <summary>Straw on a post, with a painted target.</summary>
    private static void Dummy(GeometryBuilder shape, Vector3 at, float turn)
    {
        shape.Push(at, 0, turn, 4).Paint("9A6644", "5A3838").Lathe(8, 2, new(.12f, 0), new(.1f, 2.4f))
            .Box(new(0, 1.6f, 0), new(1.05f, .09f, .09f), .04f);
        shape.Paint("F0CC78", "B88448").Ball(new(0, 1.35f, 0), new Vector3(.52f, .68f, .42f), 12, 8).Ball(new(0, 2.35f, 0), .38f, 12, 8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) shape.Ball(new(side * 1.05f, 1.6f, 0), .17f, 8, 5);
        shape.Paint("E8483C").Push(new Vector3(0, 1.35f, -.42f)).Plate(Outline.Circle(16, .34f), .04f, .02f).Paint("FFF4DC")
            .Push(new Vector3(0, 0, -.04f)).Plate(Outline.Circle(12, .18f), .04f, .02f).Pop().Pop().Pop();
    }
}
