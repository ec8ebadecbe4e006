using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Ships that lie with the waterline on the origin and their bow towards x.</summary>
internal static class Ships
{
    private static readonly Vector3 wood = Colour.Hex("A5653C"), trim = Colour.Hex("F2C04E"), dark = Colour.Hex("4A3040");
    private static readonly Vector3 cream = Colour.Hex("FFF3DA");

    /// <summary>Three masts with striped sails, about 10 long and 7 high.</summary>
    public static void Galleon(GeometryBuilder shape, Vector3 colour)
    {
        Hull(shape, 4.6f, 1.5f, 1.15f);
        Vector3[] rail = [.. Enumerable.Range(0, 13).Select(static i => Gunwale(i / 12f, 4.6f, 1.5f, 1.15f, -1))];
        shape.Paint(trim).Tube(6, 16, [.. rail.Select(static p => p + new Vector3(0, .02f, 0))], [.1f, .1f]);
        shape.Paint(colour, colour * .7f).Tube(6, 16, [.. rail.Select(static p => p + new Vector3(0, -.42f, .03f))], [.17f, .17f]);
        for (int i = 0; i < 5; i++)
            shape.Paint(dark).Box(new(-2.4f + i * 1.15f, .42f, -1.36f + MathF.Abs(i - 2) * .07f), new(.2f, .17f, .1f), .03f);
        // A cabin at the stern with lit windows.
        shape
            .Paint(wood * 1.1f, wood * .7f)
            .Box(new(-3.5f, 2, 0), new(1, .65f, 1.1f), .08f)
            .Paint(trim)
            .Box(new(-3.5f, 2.68f, 0), new(1.15f, .08f, 1.25f), .04f);
        for (int i = 0; i < 3; i++) shape.Paint(cream, trim, 0, .8f).Box(new(-4.1f + i * .6f, 2.05f, -1.1f), new(.17f, .24f, .04f), .03f);
        shape.Paint(wood, dark).Tube(6, 6, [new(4.2f, 1.8f, 0), new(6.4f, 2.9f, 0)], [.13f, .05f]);
        Mast(shape, -1.9f, 5.6f, 1.35f, colour);
        Mast(shape, .9f, 6.6f, 1.6f, colour);
        Mast(shape, 3.3f, 5.2f, 1.1f, colour);
    }

    /// <summary>One mast with a three-cornered sail, about 2 long. Without its sails it has them rolled up on the boom.</summary>
    public static void Boat(GeometryBuilder shape, Vector3 colour, bool sails = true)
    {
        Hull(shape, 1.2f, .5f, .45f);
        shape
            .Paint(colour, colour * .7f)
            .Tube(5, 10, [.. Enumerable.Range(0, 9).Select(static i => Gunwale(i / 8f, 1.2f, .5f, .45f, -1))], [.07f, .07f]);
        shape.Paint(wood).Tube(6, 4, [new(0, 0, 0), new(0, 2.9f, 0)], [.05f, .03f]);
        if (!sails)
        {
            shape.Paint(cream, colour).Tube(7, 4, [new(-.05f, .75f, 0), new(-.6f, .8f, 0), new(-1.15f, .75f, 0)], [.12f, .07f]);
            return;
        }
        shape
            .Paint(cream, colour)
            .Plate([new(.1f, .7f), new(1.15f, .75f), new(.1f, 2.75f)], .03f, .02f, .08f)
            .Paint(colour)
            .Plate([new(-.1f, .7f), new(-.8f, .75f), new(-.1f, 2.3f)], .03f, .02f, .08f);
    }

    private static Vector3 Gunwale(float along, float length, float width, float height, int side)
    {
        float t = along * 2 - 1, slim = t > 0 ? MathF.Pow(t, 2.6f) : MathF.Pow(-t, 4) * .45f;
        return new(t * length, height * (1 + .65f * t * t), side * width * MathF.Max(1 - slim, .03f));
    }

    private static void Hull(GeometryBuilder shape, float length, float width, float height)
    {
        shape.Paint(wood * 1.08f, wood * .5f).Surface(12, 14, false, (u, v) =>
        {
            Vector3 rail = Gunwale(v, length, width, height, 1);
            (float sin, float cos) = MathF.SinCos(u * MathF.PI);
            return new(rail.X * (1 - .1f * sin), rail.Y - (rail.Y + height * .5f) * MathF.Pow(MathF.Max(sin, 0), .7f), rail.Z * cos);
        });
        shape.Paint(wood * 1.2f).Surface(2, 12, false, (u, v) => Gunwale(v, length, width, height, 1) * new Vector3(.98f, .86f, u * 2 - 1));
    }

    private static void Mast(GeometryBuilder shape, float x, float height, float halfWidth, Vector3 colour)
    {
        shape.Paint(wood, wood * .6f).Tube(7, 6, [new(x, .6f, 0), new(x, height, 0)], [.13f, .06f]);
        float low = 1.9f, step = (height - low) / 2;
        for (int sail = 0; sail < 2; sail++)
        {
            float from = low + sail * step + .1f, half = halfWidth * (1 - sail * .25f);
            shape
                .Paint(wood)
                .Tube(5, 2, [new(x - half - .15f, from + step - .12f, -.1f), new(x + half + .15f, from + step - .12f, -.1f)], [.06f, .06f]);
            for (int stripe = 0; stripe < 5; stripe++)
            {
                Vector3 cloth = stripe % 2 == 0 ? cream : colour;
                int strip = stripe;
                shape.Paint(cloth, cloth * new Vector3(.88f, .82f, .86f)).Surface(2, 5, false, (u, v) =>
                {
                    float across = (strip + u) / 5, swell = MathF.Sin(across * MathF.PI) * .25f + .25f;
                    return new(
                        x + (across * 2 - 1) * half * (1.1f - .1f * v),
                        from + v * (step - .25f),
                        -.15f - swell * MathF.Sin(v * MathF.PI) * 1.3f
                    );
                });
            }
        }
        shape.Flag = 220;
        shape.Paint(colour).Plate([new(x, height), new(x - .8f, height + .18f), new(x, height + .36f)], .02f, .01f).Flag = 0;
    }
}
