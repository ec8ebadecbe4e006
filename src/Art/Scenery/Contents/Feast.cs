using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A table on the beach, laid for fifty; the pudding has left its mould.</summary>
internal sealed class Feast(Land land) : Yard(land)
{
    protected override int Sign => 12;
    protected override bool IsPaved => false;
    protected override float Depth => 3;
    protected override (float, float)? Liquid => (1, .3f);

    protected override Vector3 Depths(float x, float z) =>
        Vector3.Lerp(Colour.Hex("3C9CD0"), Colour.Hex("7CDCE4"), Curve.Smooth(.3f, .7f, Noise.Fractal(x * .22f, z * .7f, 2, 3)));

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? Depths(x, z) : Land.Earth * 1.04f;

    /// <summary>The sea has just been here.</summary>
    protected override IEnumerable<Patch> Patches()
    {
        const int Long = 1;
        for (int x = (int)Strip.Low.X; x < Strip.High.X; x += Long)
        {
            Vector2 from = new(x - .05f, Tide(x)), to = new(x + Long + .05f, Tide(x + Long)), foam = new(0, -.16f);
            yield return Seen([new(from.X, 13), new(to.X, 13), to, from], new(.86f, .82f, .82f));
            yield return Seen([from, to, to + foam, from + foam], new(1.24f, 1.3f, 1.4f));
        }

        Patch Seen(Vector2[] outline, Vector3 tint) => new([.. outline.Select(corner => corner * ViewSide)], tint);

        static float Tide(float x) => 5.6f + 1.1f * MathF.Sin(x * .42f) + .5f * MathF.Sin(x * 1.1f);
    }

    protected override void Floor(GeometryBuilder shape, Vector2 corner, int seed)
    {
        // Shells and ripples in the sand.
        for (int i = 0; i < 7; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) * Square;
            if (Past(at.X, at.Y) > -1) continue;
            var half = i == 0 ? new Vector3(.16f, .09f, .13f) : new(.7f + .6f * Noise.Hash(i, seed, 3), .04f, .13f);
            shape.Paint(i == 0 ? Land.Accent : Land.Earth * 1.12f, Land.Earth).Ball(new(at.X, 0, at.Y), half, 8, 2);
        }
    }

    // A blanket for fifty, with its corners in the sand.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        const int Across = 14, Deep = 9;
        const float Size = .98f, Height = .05f;
        Vector3 linen = Colour.Hex("F8ECD4"), sky = Colour.Hex("6CA4D8");
        Stripe(shape, new(-Across * Size / 2 - .22f, 0), new(Across * Size / 2 + .22f, 0), Deep * Size / 2 + .22f, Colour.Hex("3C70B0"), Height - .008f);
        for (int i = 0; i < Across * Deep; i++)
        {
            int x = i % Across, z = i / Across;
            var at = new Vector2((x + .5f - Across / 2f) * Size, (z + .5f - Deep / 2f) * Size);
            Stripe(shape, at - new Vector2(Size / 2, 0), at + new Vector2(Size / 2, 0), Size / 2, Vector3.Lerp(linen, sky, (x % 2 + z % 2) * .42f), Height);
        }
    }

    protected override void Back(GeometryBuilder shape, int number)
    {
        string[] sails = ["F2685C", "FFD05A", "FFF4DC", "58B9A8"];
        // Somebody has sailed here for it, and somebody else has brought a sunshade.
        float x = 3 * Noise.Hash(number, 1) - 1.5f, z = 9 + 6 * Noise.Hash(number, 2);
        shape.Push(new Vector3(x, -1.3f, z), 0, 0, 4, 1.4f).Paint("B4704C", "6C4048").Ball(new(0, .3f, 0), new Vector3(1.3f, .4f, .5f), 12, 5).Pole(new(0, .4f, 0), new(0, 3, 0), .06f);
        var sail = Colour.Hex(sails[number % 4]);
        shape.Paint(sail, sail * .85f).Plate([new(.08f, .8f), new(1.2f, .9f), new(.08f, 2.9f)], .02f, .01f).Paint("FFF8EC").Plate([new(-.08f, .8f), new(-.8f, .9f), new(-.08f, 2.4f)], .02f, .01f).Pop();
        if (number is not (99 or 100))
        {
            shape.Push(new Vector3(-1, 0, 1.2f), 0, 0, 8, 1.3f).Paint("FFF4DC").Pole(default, new(0, 2, 0), .05f);
            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
                (float nextSin, float nextCos) = MathF.SinCos((i + 1) * MathF.Tau / 8);
                var cloth = i % 2 == 0 ? sail : Colour.Hex("FFF8EC");
                int tip = shape.Vertex(new(0, 2.1f, 0), Vector3.UnitY, cloth);
                shape.Vertex(new(sin * 1.2f, 1.6f, cos * 1.2f), Vector3.Normalize(new(sin, 1, cos)), cloth * .86f);
                shape.Vertex(new(nextSin * 1.2f, 1.6f, nextCos * 1.2f), Vector3.Normalize(new(nextSin, 1, nextCos)), cloth * .86f);
                shape.Triangle(tip, tip + 1, tip + 2);
            }
            shape.Pop();
        }
        shape.Paint("FFFFFF", "D8F4F8", 0, .2f)
            .Tube(6, 12,
            [new(-4.2f, -.6f, 3.6f), new(-1.5f, -.5f, 3.3f + .4f * Noise.Hash(number)), new(1.5f, -.5f, 3.7f), new(4.2f, -.6f, 3.6f)],
            [.28f, .28f]);
    }

    protected override void First(GeometryBuilder shape)
    {
        // Ices that have stood in the sun for a while.
        string[] balls = ["FF9CB8", "FFF0C8", "A8E0B0", "C89C78", "B8A0F0", "FFC858"];
        for (int i = 0; i < 3; i++)
        {
            shape.Push(new Vector3(i * 2.9f - 2.9f, 0, .9f), 0, 0, i * 6 - 6).Paint("F0B868", "B87840")
                .Lathe(16, 3, new(.12f, -.3f), new(.95f, 1.6f), new(.85f, 1.65f));
            for (int ball = 0; ball < 3; ball++)
                shape.Paint(balls[(i * 2 + ball) % 6])
                    .Ball(new(ball == 2 ? 0 : ball * .9f - .45f, ball == 2 ? 2.75f : 1.95f, 0), .68f, 16, 10);
            shape.Paint("F0304C", null, .8f).Ball(new(0, 3.5f, 0), .2f, 24, 14).Pop();
        }
    }

    protected override void Mark(GeometryBuilder shape)
    {
        const float Top = .95f;
        // Ribs, as the mould left them.
        var ribbed = new LatheShape(1, 1, .11f, 9);
        shape.Push(new Vector3(0, Top, .6f)).Paint("FFF8F0", "C8CCE8", .5f).Lathe(28, 3, new(0, .02f), new(1.9f, .1f), new(1.8f, .14f));
        shape.Paint("FF8CA8", "D84470", .9f, .1f)
            .Lathe(ribbed, 45, 8, new(1.5f, .08f), new(1.36f, .7f), new(1.1f, 1.35f), new(.75f, 1.75f), new(0, 1.9f)).Paint("FFF8E8")
            .Lathe(ribbed, 36, 4, new(.85f, 1.62f), new(.8f, 1.85f), new(0, 2.1f));
        shape.Paint("F0304C", null, .8f).Ball(new(0, 2.3f, 0), .28f, 28, 16).Pop();
        for (int i = 0; i < 8; i++)
        {
            float x = i * 1.25f - 4.4f;
            if (MathF.Abs(x) < 1.7f) continue;
            shape.Push(new Vector3(x, Top, -.1f)).Paint("FFF8F0", "A8B4E0", .4f).Lathe(14, 4, new(.2f, 0), new(.45f, .22f), new(.38f, .22f))
                .Paint(i % 2 == 0 ? "FFC84C" : "8CD06C").Ball(new(0, .2f, 0), new Vector3(.34f, .16f, .34f), 10, 5).Pop();
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Spoons as tall as a hero, stuck into the sand.
            shape.Push(new Vector3(side * 5.9f, 0, .3f), 0, side * 14, side * -9).Paint("F0F4FF", "8C98C4", .8f)
                .Tube(8, 4, [default, new(0, 2.2f, 0)], [.09f, .12f]).Ball(new(0, 2.75f, 0), new Vector3(.48f, .66f, .14f), 14, 9).Pop();
        }
        Furnishings.Table(shape, new(0, 0, .4f), 5.2f, 1.15f, Top, Colour.Hex("F4F4FF"));
    }
}
