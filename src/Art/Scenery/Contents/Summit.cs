using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Above the weather: a terrace over the clouds, and only a few more steps to the moon.</summary>
internal sealed class Summit(Land land) : Yard(land)
{
    protected override bool HasCountry => false;
    protected override int Sign => 1;
    protected override float Depth => 1;
    protected override float Drop => 2.6f;

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed) => Lay(shape, corner, 5, 5, seed, .5f);

    protected override Vector3 Depths(float x, float z) => Vector3.Lerp(Land.Light, Vector3.One, Noise.Fractal(x * .2f, z * .3f, 2, 3));

    protected override void Back(GeometryBuilder shape, int number)
    {
        shape.Paint(Land.Stone, Land.Stone * .7f).Box(new(0, .75f, .5f), new(4, .1f, .22f), .05f)
            .Box(new(0, .08f, .5f), new(4, .1f, .26f), .04f);
        for (int i = 0; i < 8; i++)
            shape.Lathe(8, 4, new(.16f, .1f), new(.09f, .25f), new(.17f, .45f), new(.09f, .68f)).Move(new Vector3(i - 3.5f, 0, .5f));
        for (int i = 0; i < 3; i++)
            Landmarks.Cloud(shape, new(i * 3 - 3 + Noise.Hash(number, i), -2 - i % 2 * .4f, 4.5f + i * 3), 2.2f + Noise.Hash(number, i, 1),
                number + i);
    }

    protected override void First(GeometryBuilder shape)
    {
        Landmarks.Rainbow(shape.Push(new Vector3(0, -.4f, 2.6f), 0, 0, 0, 1.15f), Land);
        shape.Pop();
    }

    // The sun has the room next door.
    protected override void Last(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, 1.7f, 3.2f), -90, 0, 0).Paint("FFF0A0", "FFB040", 0, .9f)
            .Lathe(32, 3, new(1.45f, 0), new(1.4f, .12f), new(0, .2f)).Paint("FFD050", "FF9A38", 0, .8f);
        for (int i = 0; i < 12; i++)
            shape.Push(default, 0, i * 30, 0).Push(new Vector3(0, 0, 1.6f), 90, 0, 0)
                .Plate([new(-.3f, 0), new(.3f, 0), new(0, i % 2 == 0 ? .8f : .5f)], .05f, .03f).Pop().Pop();
        shape.Paint("B0643C");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Push(new Vector3(side * .48f, .26f, .2f), 90, 0, 0)
                .Plate([new(-.2f, -.03f), new(0, .1f), new(.2f, -.03f), new(0, .02f)], .03f, .01f).Pop();
        shape.Tube(6, 8, [new(-.5f, .25f, -.35f), new(0, .27f, -.62f), new(.5f, .25f, -.35f)], [.05f, .07f, .05f]).Pop();
    }

    protected override void Wayside(GeometryBuilder shape)
    {
        for (int i = -1; i <= 1; i++) Landmarks.Cloud(shape, new(i * 2.1f, .1f, .6f), 1.2f - i * i * .3f, i + 8);
        shape.Paint("FFE890", "FFB848", 0, .7f).Push(new Vector3(0, 1.75f, .4f), 0, 0, 12)
            .Plate(Outline.Star(5, .75f, .36f), .12f, .08f).Pop();
    }

    protected override void Mark(GeometryBuilder shape)
    {
        for (int i = 0; i < 9; i++)
            shape.Paint("FFE4A8", "C88C70")
                .Box(new(i * .5f - 3.4f, i * .22f + .12f, 1.2f + i * .12f), new(.34f, .09f, .75f), .05f);
        shape.Push(new Vector3(2.5f, 1.9f, 3), 0, 0, -18).Paint("FFF4C0", "FFC860", 0, .8f);
        shape.Push(default, 0, 0, 8)
            .Tube(16, 26, [new(.5f, 1.6f, 0), new(-.9f, 1.1f, 0), new(-1.4f, 0, 0), new(-.9f, -1.1f, 0), new(.5f, -1.6f, 0)],
            [.02f, .5f, .72f, .5f, .02f]).Pop().Pop();
        for (int i = 0; i < 6; i++)
            shape.Paint("FFF8D8", null, 0, 1).Push(new Vector3(i * 2 - 5, 2.6f + .8f * MathF.Sin(i * 2.3f), 4), 0, 0, i * 20)
                .Plate(Outline.Star(5, .26f + .1f * (i % 2), .12f), .05f, .03f).Pop();
    }
}
