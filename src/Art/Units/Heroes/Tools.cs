using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>What a trade gives somebody to fight with, upright with the grip at the origin like <see cref="Weapons"/>.</summary>
internal static class Tools
{
    private static readonly Vector3 wood = Colour.Perceptual(.60f, .09f, 60);

    public static void Pan(UnitDraft draft)
    {
        Vector3 iron = Colour.Perceptual(.40f, .02f, 270);
        draft
            .Shape.Paint(draft.Colours.Leather, draft.Colours.Leather * .6f)
            .Lathe(9, 4, new(0, -.14f), new(.026f, -.13f), new(.022f, .12f), new(0, .13f));
        draft
            .Shape.Paint(iron, iron * .7f, .7f)
            .Box(new(0, .20f, 0), new(.020f, .12f, .012f), .008f)
            .Push(new Vector3(0, .50f, -.03f), 90, 0, 0);
        draft.Shape.Lathe(28, 8, new(0, 0), new(.17f, 0), new(.215f, .075f), new(.20f, .078f), new(.16f, .018f), new(0, .018f));
        // Breakfast.
        draft.Shape.Paint(draft.Colours.Pale, draft.Colours.Pale * .95f).Ball(new(.01f, .026f, 0), new Vector3(.125f, .016f, .105f), 14, 6);
        draft
            .Shape.Paint(Colour.Perceptual(.84f, .16f, 80), gloss: .4f)
            .Ball(new(0, .040f, 0), new Vector3(.050f, .032f, .050f), 12, 7)
            .Pop();
    }

    public static void Oar(UnitDraft draft)
    {
        draft
            .Shape.Paint(Colour.Lighter(wood, .1f), wood * .65f, .1f)
            .Tube(10, 6, [new(0, -.42f, 0), new(0, 0, 0), new(0, .52f, 0)], [.024f, .024f, .022f]);
        Vector2[] blade =
        [
            new(-.025f, 0),
            new(-.10f, .12f),
            new(-.115f, .40f),
            new(-.06f, .47f),
            new(.06f, .47f),
            new(.115f, .40f),
            new(.10f, .12f),
            new(.025f, 0),
        ];
        // Turned, so that it is seen from ahead as well as from the side.
        draft.Shape.Push(new Vector3(0, .48f, 0), 0, 50, 0).Plate(blade, .018f, .020f, .012f).Paint(draft.Colours.Main, draft.Colours.Main * .7f)
            .Push(new Vector3(0, .34f, 0)).Box(default, new(.118f, .045f, .030f), .010f).Pop().Pop();
    }

    /// <summary>A falling star rests in it.</summary>
    public static void StarNet(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(wood, wood * .6f, .1f).Tube(10, 6, [new(0, -.50f, 0), new(0, 0, 0), new(0, .52f, 0)], [.018f, .020f, .022f]);
        draft
            .Shape.Paint(c.Trim, c.Trim * .75f, .8f)
            .Push(new Vector3(0, .72f, 0), 90, 0, 0)
            .Surface(28, 7, true, (u, v) => Hair.Ring(u, v, .195f, .016f))
            .Pop();
        draft.Shape.Paint(c.Pale, c.Pale * .9f);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
            draft.Shape.Tube(
                5,
                6,
                [new(sin * .19f, .72f + cos * .19f, 0), new(sin * .15f, .72f + cos * .15f, -.13f), new(0, .70f, -.24f)],
                [.006f, .006f, .006f]
            );
        }
        foreach ((float radius, float back) in (ReadOnlySpan<(float, float)>)[(.165f, -.09f), (.10f, -.175f)])
            draft.Shape.Push(new Vector3(0, .72f, back), 90, 0, 0).Surface(20, 5, true, (u, v) => Hair.Ring(u, v, radius, .005f)).Pop();
        Vector3 light = Colour.Perceptual(.90f, .13f, 90);
        draft
            .Shape.Paint(Colour.Lighter(light, .4f), light, .2f, .8f)
            .Push(new Vector3(0, .72f, .01f), 0, 0, 12)
            .Plate(Outline.Star(5, .135f, .066f), .030f, .022f, .026f)
            .Pop();
    }

    /// <summary>Full to the brim, by its handle.</summary>
    public static void Bucket(UnitDraft draft)
    {
        Vector3 water = Colour.Perceptual(.74f, .12f, 235);
        draft
            .Shape.Paint(Colour.Lighter(wood, .1f), wood * .62f, .1f)
            .Lathe(20, 5, new(0, -.36f), new(.10f, -.355f), new(.135f, -.15f), new(.12f, -.148f), new(.11f, -.20f));
        draft.Shape.Paint(draft.Colours.Metal, draft.Colours.Metal * .7f, .7f);
        foreach ((float y, float radius) in (ReadOnlySpan<(float, float)>)[(-.315f, .109f), (-.19f, .130f)])
            draft.Shape.Push(new Vector3(0, y, 0)).Surface(22, 5, true, (u, v) => Hair.Ring(u, v, radius, .010f)).Pop();
        draft.Shape.Tube(
            7,
            12,
            [new(-.13f, -.16f, 0), new(-.11f, -.04f, 0), new(0, .01f, 0), new(.11f, -.04f, 0), new(.13f, -.16f, 0)],
            [.010f, .010f, .014f, .010f, .010f]
        );
        draft.Shape.Paint(Colour.Lighter(water, .35f), water, .8f, .2f).Ball(new(0, -.165f, 0), new Vector3(.118f, .030f, .118f), 16, 6);
    }

    public static void Loupe(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Push(default, 0, 90, 0).Paint(c.Leather, c.Leather * .6f).Lathe(9, 4, new(0, -.08f), new(.026f, -.07f), new(.022f, .10f), new(0, .11f));
        draft.Shape.Paint(c.Trim, c.Trim * .75f, .85f).Push(new Vector3(0, .25f, 0), 90, 0, 0)
            .Surface(28, 8, true, static (u, v) => Hair.Ring(u, v, .135f, .022f)).Pop();
        Vector3 glass = Colour.Perceptual(.90f, .06f, 220);
        draft.Shape.Paint(Vector3.One, glass, .9f, .25f).Ball(new(0, .25f, 0), new Vector3(.125f, .125f, .018f), 20, 8).Pop();
    }

    /// <summary>Open, and so full that the stones look over its rim.</summary>
    public static void JewelBox(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        GeometryBuilder shape = draft.Shape;
        shape.Paint(c.Main, c.Main * .6f, .3f).Box(new(0, .06f, 0), new(.15f, .075f, .11f), .015f);
        shape.Push(new Vector3(0, .20f, -.13f), -24, 0, 0).Box(default, new(.15f, .085f, .02f), .015f).Pop();
        shape.Paint(c.Trim, c.Trim * .75f, .85f).Box(new(0, .13f, 0), new(.156f, .014f, .116f), .008f).Box(new(0, .08f, .112f), new(.03f, .03f, .012f), .008f);
        for (int i = 0; i < 7; i++)
            shape.Paint(Colour.Perceptual(.74f, .16f, i * 105), gloss: .7f, glow: .2f).Ball(new(-.10f + i % 4 * .066f, .15f, -.03f + i / 4 * .07f), .042f, 8, 6);
    }

    /// <summary>Pipes of reed before the chest.</summary>
    public static void Pipes(UnitDraft draft)
    {
        Vector3 reed = Colour.Perceptual(.84f, .10f, 88);
        draft.On(Bone.Chest).Push(new Vector3(-.02f, .84f, .27f), -14, 0, 6);
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * .046f, length = .14f + i * .026f;
            draft
                .Shape.Paint(Colour.Lighter(reed, .12f), reed * .72f, .2f)
                .Lathe(10, 4, new(.014f, 0), new(.024f, -.002f), new(.024f, -length), new(0, -length - .005f))
                .Move(new Vector3(x, 0, 0));
        }
        foreach (float y in (ReadOnlySpan<float>)[-.05f, -.115f])
            draft.Shape.Paint(draft.Colours.Main, draft.Colours.Main * .7f).Box(new(0, y, .004f), new(.168f, .013f, .030f), .008f);
        draft.Shape.Pop();
    }

    /// <summary>Hangs before the chest, from a strap around the neck.</summary>
    public static void Bell(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3[] strap =
        [
            new(0, .83f, .225f), new(.055f, .87f, .15f), new(.092f, .915f, .03f), new(.06f, .925f, -.07f), new(0, .915f, -.115f),
            new(-.06f, .925f, -.07f), new(-.092f, .915f, .03f), new(-.055f, .87f, .15f), new(0, .83f, .225f),
        ];
        float[] thick = [.014f, .014f, .014f, .014f, .014f, .014f, .014f, .014f, .014f];
        draft.On(Bone.Chest).Paint(c.Leather, c.Leather * .6f, .1f).Tube(7, 32, strap, thick);
        draft.Shape.Push(new Vector3(0, .52f, .28f), -10, 0, 0);
        draft
            .Shape.Paint(c.Trim, c.Trim * new Vector3(.74f, .62f, .58f), .9f)
            .Lathe(
                28,
                10,
                new(.14f, .015f),
                new(.205f, 0),
                new(.195f, .04f),
                new(.145f, .12f),
                new(.125f, .22f),
                new(.07f, .28f),
                new(0, .285f)
            );
        draft.Shape.Push(new Vector3(0, .31f, 0), 90, 0, 0).Surface(16, 6, true, (u, v) => Hair.Ring(u, v, .036f, .012f)).Pop();
        draft
            .Shape.Paint(c.Main, c.Main * .7f, .3f)
            .Lathe(28, 3, new(.150f, .105f), new(.162f, .108f), new(.150f, .140f), new(.138f, .142f));
        draft.Shape.Paint(c.Dark).Ball(new(0, -.015f, 0), .045f, 10, 7).Pop();
    }
}
