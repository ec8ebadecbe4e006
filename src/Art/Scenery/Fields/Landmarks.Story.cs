using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

// Pieces of which several places of the story are made.
internal static partial class Landmarks
{
    /// <summary>Stands on its rim, 1 wide to each side and nearly 2 high.</summary>
    public static void Bell(GeometryBuilder shape, Vector3 colour, Vector3 foot)
    {
        shape.Paint(colour, foot, .6f, .12f);
        shape.Lathe(
            24,
            12,
            new(0, .2f),
            new(.8f, .1f),
            new(1.05f, 0),
            new(1, .18f),
            new(.72f, .6f),
            new(.6f, 1.2f),
            new(.4f, 1.62f),
            new(0, 1.75f)
        );
        foreach (float y in (ReadOnlySpan<float>)[.3f, 1.25f])
            shape
                .Paint(Colour.Lighter(colour, .4f), colour)
                .Lathe(24, 4, new(y < 1 ? .9f : .58f, y), new(y < 1 ? 1 : .68f, y + .06f), new(y < 1 ? .84f : .56f, y + .14f));
        shape.Paint(iron).Ball(new(0, -.05f, 0), .2f).Tube(7, 3, [new(0, 1.7f, 0), new(0, 2.2f, 0)], [.12f, .12f]);
    }

    /// <summary>3.6 high, with a panel of glass on each of six sides.</summary>
    public static void Lantern(GeometryBuilder shape, Vector3 at, float size, Vector3 iron, bool lit)
    {
        shape.Push(at, 0, 0, 0, size).Paint(iron, iron * .5f, .4f);
        shape.Lathe(12, 6, new(.6f, 0), new(.5f, .2f), new(.16f, .5f), new(.12f, 1.6f), new(.4f, 1.75f), new(0, 1.8f));
        shape.Lathe(straight, 6, 3, new(.95f, 2.9f), new(.3f, 3.4f), new(0, 3.6f)).Lathe(straight, 6, 2, new(.5f, 1.72f), new(.62f, 1.86f));
        for (int i = 0; i < 6; i++)
            shape.Push(default, 0, i * 60, 0).Tube(4, 2, [new(.6f, 1.8f, 0), new(.82f, 2.95f, 0)], [.05f, .05f]).Pop();
        if (lit) shape.Paint("FFE08C", "FF9230", 0, 1);
        else shape.Paint("6A74A8", "464E80", .5f);
        shape.Lathe(straight, 6, 2, new(.55f, 1.85f), new(.75f, 2.9f)).Pop();
    }

    /// <summary>A paper kite with its tail.</summary>
    public static void Kite(GeometryBuilder shape, Vector3 colour)
    {
        shape.Flag = 255;
        shape.Paint(colour).Plate([new(0, -.7f), new(.48f, .1f), new(0, .52f), new(-.48f, .1f)], .02f, .01f, .05f);
        for (int i = 0; i < 3; i++) shape.Ball(new(i % 2 * .12f - .06f, -.85f - i * .2f, 0), new Vector3(.12f, .05f, .03f), 6, 4);
        shape.Flag = 0;
    }

    /// <summary>A closed eye, as sleeping things have it.</summary>
    public static void ClosedEye(GeometryBuilder shape, Vector3 at, float size) =>
        shape
            .Paint(hole)
            .Tube(
                5,
                6,
                [at + new Vector3(-size, 0, 0), at - new Vector3(0, size * .6f, size * .2f), at + new Vector3(size, 0, 0)],
                [size * .16f, size * .22f, size * .16f]
            );

    /// <summary>A pointed cap that has fallen to one side; its brim lies on the origin.</summary>
    public static void Nightcap(GeometryBuilder shape, Vector3 colour)
    {
        shape
            .Paint(colour, colour * .7f)
            .Tube(14, 12, [default, new(0, .55f, 0), new(.45f, .95f, 0), new(1.05f, .75f, -.1f)], [.62f, .5f, .26f, .06f]);
        shape.Paint(cream).Ball(new(0, .02f, 0), new Vector3(.72f, .16f, .72f), 16, 6).Ball(new(1.12f, .66f, -.1f), .19f, 10, 7);
    }

    /// <summary>A rock face along x, which goes on in the neighbouring squares.</summary>
    public static void Cliff(GeometryBuilder shape, float x, float width, float z, float low, float high, Vector3 colour, Vector3 foot)
    {
        const int Across = 9, Up = 7;
        const float Step = .3f;
        int start = shape.VertexCount;
        for (int j = 0; j <= Up; j++)
        {
            for (int i = 0; i <= Across; i++)
            {
                float at = x + i * width / Across, y = float.Lerp(low, high, j / (float)Up), depth = Depth(at, y);
                var normal = new Vector3((Depth(at + Step, y) - depth) / Step, (Depth(at, y + Step) - depth) / Step, -1);
                shape.Vertex(new(at, y, z + depth), normal, Vector3.Lerp(foot, colour, j / (float)Up));
                if (i == Across || j == Up) continue;
                int corner = start + j * (Across + 1) + i;
                shape.Triangle(corner, corner + Across + 1, corner + Across + 2);
                shape.Triangle(corner, corner + Across + 2, corner + 1);
            }
        }
    }

    /// <summary>How far a rock face lies behind its z at that place.</summary>
    public static float Depth(float at, float y) => y * .12f - 3.4f * Noise.Fractal(at * .28f, y * .34f, 3, 6);
}
