using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A woven deck that hangs in the wind: first the bakery on its strings, then the mayor's balloon, at last the festival.</summary>
internal sealed class KiteVillage(Land land) : StoryPlace(land)
{
    private static readonly Vector3 cane = Colour.Hex("D8A868"), rope = Colour.Hex("F2E2BC"), red = Colour.Hex("E85A50");
    private static readonly Vector3 cream = Colour.Hex("FFF4DC"), teal = Colour.Hex("3EA8A4"), gold = Colour.Hex("F8C84C");
    private static readonly Vector3[] colours = [red, gold, teal, Colour.Hex("8C78D8"), Colour.Hex("F08CB0")];

    protected override SkyLook Sky => Clear(peaks: false);
    protected override float Drop => 9;
    protected override float Haze => .014f;

    // Far below lies the land, in colours of autumn.
    protected override Vector3 Colours(float x, float z) =>
        Past(x, z) > 0
            ? Vector3.Lerp(Land.Fog, Vector3.Lerp(Land.Dark, Land.Light, Noise.Fractal(x * .2f, z * .2f, 2, 2)), .45f)
            : cane * .55f;

    // Over and under, like a basket.
    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        const int Reeds = 3;
        for (int i = 0; i < 36 && corner.Y is > Front and < Edge; i++)
        {
            var middle = corner + new Vector2(i % 6 + .5f, i / 6 + .5f) * (Square / 6f);
            bool across = (i + i / 6) % 2 == 0;
            for (int reed = 0; reed < Reeds; reed++)
            {
                float aside = ((reed + .5f) / Reeds - .5f) * Square / 6, half = Square / 12f;
                var at = middle + (across ? new Vector2(0, aside) : new(aside, 0));
                var colour = Vector3.Lerp(Land.Stone, cane, across ? .5f : .75f) * .92f;
                if (at.Y < Edge) Terrain.Stone(shape, at.X, at.Y, across ? 0 : 90, half, half / Reeds, colour, seed + i, Joint);
            }
        }
    }

    // A kite with a long tail.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        shape.Push(new Vector3(.2f, .065f, .5f), 0, 30, 0);
        Vector2 top = new(0, 2.6f), left = new(-1.9f, .5f), low = new(0, -2.4f), right = new(1.9f, .5f), middle = new(0, .5f);
        Vector2[][] parts = [[middle, top, left], [middle, left, low], [middle, low, right], [middle, right, top]];
        for (int i = 0; i < 4; i++) Inlay(shape.Paint(Vector3.Lerp(cane, i % 2 == 0 ? red : gold, .38f)), parts[i]);
        for (int i = 0; i < 3; i++)
            Inlay(
                shape.Paint(Vector3.Lerp(cane, teal, .45f)),
                [new(0, -2.5f - i * .5f), new(.28f, -2.75f - i * .5f), new(0, -2.9f - i * .5f), new(-.28f, -2.75f - i * .5f)]
            );
        shape.Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        shape.Paint(cane, cane * .5f).Pole(new(x - .3f, -.05f, Edge + .15f), new(x + Square + .3f, -.05f, Edge + .15f), .26f);
        for (int i = 0; i < 2; i++)
        {
            shape
                .Push(new Vector3(x + i * 4 + 2, 0, Edge + .15f))
                .Paint(cane * .8f, cane * .5f)
                .Pole(new(0, -.2f, 0), new(0, 1, 0), .1f, .08f);
            shape.Paint(rope, rope * .8f).Tube(5, 8, [new(0, .85f, 0), new(2, .5f, 0), new(4, .85f, 0)], [.045f, .045f]);
            for (int k = 1; k < 6; k++)
                shape
                    .Paint(colours[(k + i) % 5])
                    .Push(new Vector3(k * .67f, .62f + .07f * MathF.Abs(k - 3), 0))
                    .Plate([new(-.14f, 0), new(.14f, 0), new(0, -.32f)], .01f, .006f)
                    .Pop();
            shape.Pop();
        }
        // The village, house by house. It ends where the festival is held.
        if (x > 20) return;
        float z = Edge + 13 + 6 * Noise.Hash(seed, 1), y = -1.6f + 1.5f * Noise.Hash(seed, 2);
        Hanging(shape.Push(new Vector3(x + 3 + 3 * Noise.Hash(seed, 3), y, z), 0, 0, 0, .8f), seed % 5, 0);
        shape.Pop();
        shape
            .Paint(Vector3.One, Colour.Hex("F4E0E0"), 0, .1f)
            .Ball(new(x + 4, -5 + Noise.Hash(seed, 4), Edge + 15), new Vector3(4, .9f, 2), 12, 6);
    }

    /// <summary>A small house under the kite that carries it. The kite flies so far above the roof.</summary>
    private static void Hanging(GeometryBuilder shape, int number, float lift)
    {
        House.Build(shape, default, 178 + number * 3, new(2.3f, 1.7f), 1, colours[number], number + 3, detailed: false);
        shape.Paint(rope);
        foreach (int side in Sides) shape.Pole(new(side * 1.2f, 2, 0), new(.3f, 4 + lift, 0), .035f);
        Landmarks.Kite(shape.Push(new Vector3(.3f, 4.6f + lift, 0), 0, 0, -14, 2.1f), colours[(number + 2) % 5]);
        shape.Pop();
    }

    // The great dragon: the whole village sewed it, and half of it has to hold it.
    protected override void Sight(GeometryBuilder shape)
    {
        shape.Push(new Vector3(.8f, -.45f, 0));
        for (int i = 7; i >= 0; i--)
        {
            Vector3 at = new(i * .52f - 1.7f, 1.5f + .6f * MathF.Sin(i * .95f + .6f), i * .1f);
            var cloth = colours[i % 5];
            shape.Paint(cloth * 1.05f, cloth * .7f).Ball(at, new Vector3(.34f, .62f - i * .045f, .5f), 16, 10);
            shape.Paint(rope).Pole(at, at + new Vector3(0, -.95f + i * .05f, -.1f), .02f);
        }
        Vector3 head = new(-2.1f, 1.9f, -.3f);
        shape.Paint(red * 1.05f, red * .7f).Ball(head, new Vector3(.72f, .66f, .62f), 18, 12);
        foreach (int side in Sides)
        {
            Vector3 eye = head + new Vector3(side * .3f - .08f, .2f, -.55f);
            shape.Paint(cream).Ball(eye, .19f).Paint("3C3040").Ball(eye + new Vector3(-.03f, 0, -.14f), .09f);
            shape.Paint(gold).Pole(head + new Vector3(side * .3f, .5f, 0), head + new Vector3(side * .55f, 1.1f, .1f), .09f, .02f);
        }
        shape.Push(head).Paint("3C3040")
            .Tube(5, 8, [new(-.4f, -.15f, -.55f), new(-.05f, -.32f, -.62f), new(.3f, -.15f, -.57f)], [.03f, .05f, .03f]).Pop().Pop();
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        Landmarks.Kite(shape.Push(new Vector3(-.9f, 1, 0), 14, 0, 20, 1.3f), colours[number % 5]);
        shape.Pop();
        // Baskets full of yarn.
        for (int i = 0; i < 2; i++)
        {
            Vector3 at = new(i * 1.1f + .2f, 0, i * -.3f);
            shape.Paint(cane, cane * .6f).Lathe(Straight, 14, 3, new(.36f, 0), new(.5f, .6f), new(.4f, .6f)).Move(at);
            for (int k = 0; k < 3; k++)
                shape.Paint(colours[(number + i + k) % 5]).Ball(at + new Vector3(k * .24f - .24f, .64f, k % 2 * -.14f), .22f, 9, 6);
        }
    }

    protected override void First(GeometryBuilder shape)
    {
        Hanging(shape.Push(new Vector3(0, -1.1f, 3.4f), 0, 0, 0, 1.15f), 0, -1.5f);
        // At the other end is a bakery.
        shape.Push(new Vector3(-1.9f, 1.5f, -1), 0, 0, 8).Paint(Colour.Hex("E0A050"), Colour.Hex("A8643C"));
        for (int i = 0; i < 3; i++) shape.Tube(9, 8, [new(-.42f, -.1f, 0), new(0, .28f, 0), new(.42f, -.1f, 0)], [.08f, .26f, .08f]);
        shape.Pop().Pop();
        foreach (int side in Sides)
        {
            Landmarks.Kite(shape.Push(new Vector3(side * 4.4f, 1.7f, 3), 0, 0, side * 20, 1.5f), side < 0 ? teal : gold);
            shape.Pop();
        }
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape.Push(new Vector3(0, -.9f, 4));
        for (int i = 0; i < 10; i++)
        {
            var cloth = i % 2 == 0 ? red : cream;
            int gore = i;
            shape.Paint(cloth * 1.04f, cloth * .72f).Surface(4, 10, false, (u, v) =>
            {
                // The sides were sewn together, so that each strip swells a little.
                float turn = (gore + u) * MathF.Tau / 10, high = (v - .5f) * MathF.PI, swell = 1 + .05f * MathF.Sin(u * MathF.PI);
                float radius = MathF.Cos(high) * 2 * swell * (high < 0 ? 1 - .14f * MathF.Sin(-high * 2) : 1);
                return new(-MathF.Cos(turn) * radius, 2.95f + MathF.Sin(high) * (high < 0 ? 2.1f : 1.55f), MathF.Sin(turn) * radius);
            });
        }
        shape.Paint(rope);
        for (int i = 0; i < 4; i++) shape.Pole(new(i % 2 - .5f, .1f, i / 2 - .5f), new((i % 2 - .5f) * 2, 1.5f, (i / 2 - .5f) * 2), .035f);
        shape
            .Paint(cane, cane * .6f)
            .Box(new(0, -.15f, 0), new(.62f, .42f, .62f), .08f, new(1.15f, 1.15f))
            .Paint(gold)
            .Box(new(0, .28f, 0), new(.75f, .06f, .75f), .03f)
            .Pop();
    }

    protected override void Third(GeometryBuilder shape)
    {
        foreach (int side in Sides) shape.Paint(cane, cane * .6f).Pole(new(side * 3.3f, -1, 1.6f), new(side * 3.3f, 2.7f, 1.6f), .1f, .08f);
        Props.Bunting(shape, new(-3.3f, 2.7f, 1.6f), new(3.3f, 2.7f, 1.6f));
        for (int i = 0; i < 6; i++)
        {
            Vector3 kite = new(i * 1.6f - 4, 2.5f - .28f * (i - 2.5f) * (i - 2.5f), 3.4f);
            shape.Paint(rope).Pole(new(kite.X * .4f, -2, 2.4f), kite, .02f);
            Landmarks.Kite(shape.Push(kite, 0, 0, i * 16 - 40, 1.7f), colours[i % 5]);
            shape.Pop();
        }
    }
}
