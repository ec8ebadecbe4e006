using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A soft dome on a wet foot. What it has swallowed shines through, and some of it sticks out on top.</summary>
internal static class Jelly
{
    private static readonly Vector3 leaf = Colour.Perceptual(.66f, .16f, 132);
    private static readonly Vector2[] blade = [new(0, 0), new(.055f, .07f), new(.058f, .15f), new(0, .27f), new(-.058f, .15f), new(-.055f, .07f)];
    private static readonly Vector2[] heart = [new(0, 0), new(.075f, .075f), new(.070f, .135f), new(.030f, .150f), new(0, .118f), new(-.030f, .150f), new(-.070f, .135f), new(-.075f, .075f)];

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = .95f;
        draft.Moves = "blob";
        draft.Face = FaceStyle.Jelly;
        draft.Crown = (Bone.Chest, new(0, .70f, 0), .17f);
        (Vector3 colour, Vector3 deep) = draft.Spec.Element switch
        {
            Element.Fire => (Colour.Perceptual(.70f, .185f, 36), new Vector3(.70f, .16f, .20f)),
            Element.Water => (Colour.Perceptual(.72f, .145f, 238), new Vector3(.20f, .32f, .78f)),
            Element.Wood => (Colour.Perceptual(.74f, .165f, 148), new Vector3(.10f, .46f, .36f)),
            Element.Light => (Colour.Perceptual(.90f, .15f, 98), new Vector3(.92f, .62f, .16f)),
            _ => (Colour.Perceptual(.62f, .16f, 312), new Vector3(.38f, .18f, .56f)),
        };
        draft.On(Bone.Hips).Paint(Colour.Lighter(colour, .22f), deep, .55f, .05f)
            .Surface(40, 17, true, Dome, Skin.FaceOver(new(0, .34f, 0), .42f, .36f), p => p.Z > .08f && p.Y > .05f)
            .Rebind(At);
        // The wet rim on which it slides, and two stumps to grab with. They stay low whatever the upper body does.
        draft.On(Bone.Root).Paint(Vector3.Lerp(colour, deep, .15f), Vector3.Lerp(colour, deep, .45f), .5f, .03f)
            .Lathe(new LatheShape(1, .95f, .09f, 6), 34, 3, new(.520f, .012f), new(.535f, .034f), new(.465f, .085f));
        foreach (Side side in Side.Both)
            draft.On(side.Leg).Paint(Colour.Lighter(colour, .18f), deep, .45f, .05f).Ball(new(side.Sign * .465f, .235f, .10f), new Vector3(.105f, .125f, .105f), 23, 11);
        Fill(draft, colour);
        if (draft.Spec.Person?.Headwear is null) Garnish(draft);
    }

    private static Bone At(Vector3 p) => p.Y < .30f ? Bone.Root : p.Y < .55f ? Bone.Hips : Bone.Chest;

    private static void Fill(UnitDraft draft, Vector3 colour)
    {
        UnitColours c = draft.Colours;
        ReadOnlySpan<(float Around, float Up, float Size, float Turn)> places =
            [(-70, .46f, 1.15f, -14), (72, .44f, 1.15f, 18), (-34, .80f, .85f, 30), (40, .77f, .75f, -24), (150, .50f, 1.1f, 8), (-146, .62f, 1, -20)];
        for (int i = 0; i < places.Length; i++)
        {
            (float around, float up, float size, float turn) = places[i];
            GeometryBuilder shape = Within(draft, around, up, turn, size);
            switch (draft.Spec.Element)
            {
                case Element.Fire: Coal(shape, c); break;
                case Element.Water when i < 2 || i == 4: Fish(shape, MathF.Sign(around)); break;
                case Element.Wood: Clover(shape, i % 2 == 0); break;
                case Element.Light: Slice(shape); break;
                case Element.Dark: Plum(shape); break;
                default: Bubble(shape, colour); break;
            }
            shape.Pop();
        }
    }

    /// <summary>Places what is built next flat in the skin, by degrees from the face to the right and upwards.</summary>
    private static GeometryBuilder Within(UnitDraft draft, float around, float up, float turn, float size)
    {
        float u = .25f - around / 360;
        Vector3 p = Dome(u, up), outward = Vector3.Normalize(Vector3.Cross(Dome(u, up + .01f) - p, Dome(u + .01f, up) - p));
        if (Vector3.Dot(outward, p with { Y = p.Y - .2f }) < 0) outward = -outward;
        return draft.On(At(p)).Push(p + outward * .004f, -MathF.Asin(outward.Y) / Curve.Degree, MathF.Atan2(outward.X, outward.Z) / Curve.Degree, turn, size);
    }

    private static void Coal(GeometryBuilder shape, UnitColours c)
    {
        Vector3 soot = new(.30f, .13f, .14f), ember = Colour.Perceptual(.80f, .17f, 62);
        shape.Paint(ember, c.Glow, .2f, .95f).Leaf(Outline.Circle(7, .082f), .010f);
        shape.Paint(soot * 1.5f, soot, .1f, .4f).Ball(new(.004f, .004f, .006f), new Vector3(.060f, .052f, .024f), 10, 6, .6f);
    }

    private static void Fish(GeometryBuilder shape, float side)
    {
        Vector3 gold = Colour.Perceptual(.76f, .16f, 56), pale = Colour.Lighter(gold, .5f);
        shape.Paint(pale, gold, .4f, .35f).Leaf([new(-.02f * side, 0), new(-.135f * side, .062f), new(-.105f * side, 0), new(-.135f * side, -.062f)], .008f);
        shape.Leaf([new(.03f * side, .03f), new(-.05f * side, .085f), new(-.05f * side, .02f)], .008f);
        shape.Paint(Colour.Lighter(gold, .2f), gold * .9f, .4f, .35f).Ball(default, new Vector3(.088f, .054f, .018f), 12, 6);
        shape.Paint(new(.1f, .06f, .12f), glow: .3f).Leaf([new(.046f * side, .024f), new(.064f * side, .012f), new(.046f * side, 0), new(.032f * side, .012f)], .022f);
    }

    private static void Bubble(GeometryBuilder shape, Vector3 colour)
    {
        shape.Paint(Colour.Lighter(colour, .75f), Colour.Lighter(colour, .35f), .5f, .5f).Leaf(Outline.Circle(8, .050f), .010f);
        shape.Paint(new(1), new(1), .5f, .8f).Leaf([new(-.028f, .004f), new(-.010f, .034f), new(.006f, .018f), new(-.014f, .002f)], .014f);
    }

    private static void Clover(GeometryBuilder shape, bool isLarge)
    {
        if (!isLarge)
        {
            // A daisy in between.
            shape.Paint(new(.99f, .97f, .94f), glow: .4f).Leaf(Outline.Star(7, .066f, .036f), .010f);
            shape.Paint(Colour.Perceptual(.84f, .16f, 88), glow: .4f).Leaf(Outline.Circle(6, .024f), .016f);
            return;
        }
        Leaves(shape, leaf * .88f, .62f, .35f);
    }

    /// <summary>Four hearts around their stalk.</summary>
    private static void Leaves(GeometryBuilder shape, Vector3 green, float size, float glow)
    {
        for (int i = 0; i < 4; i++)
            shape.Paint(Colour.Lighter(green, .22f), green * .78f, .1f, glow).Push(default, 0, 0, 45 + i * 90, size).Leaf(heart, .012f).Pop();
    }

    private static void Slice(GeometryBuilder shape)
    {
        Vector3 rind = Colour.Perceptual(.82f, .17f, 92), flesh = Colour.Perceptual(.92f, .13f, 100);
        shape.Paint(rind, rind * .88f, .3f, .3f).Leaf(Outline.Circle(10, .092f), .008f);
        shape.Paint(new(1, .99f, .90f), glow: .4f).Leaf(Outline.Circle(10, .078f), .012f);
        for (int i = 0; i < 6; i++)
            shape.Paint(flesh, flesh * .9f, .4f, .4f).Push(default, 0, 0, i * 60).Leaf([new(0, .012f), new(.027f, .062f), new(-.027f, .062f)], .018f).Pop();
    }

    private static void Plum(GeometryBuilder shape)
    {
        Vector3 skin = Colour.Perceptual(.40f, .14f, 318);
        shape.Paint(Colour.Lighter(skin, .28f), skin * .7f, .6f, .3f).Ball(default, new Vector3(.066f, .076f, .022f), 11, 6);
        shape.Paint(Colour.Lighter(skin, .7f), glow: .5f).Leaf([new(-.034f, .012f), new(-.022f, .046f), new(-.008f, .040f), new(-.020f, .010f)], .026f);
        shape.Paint(leaf, leaf * .7f, glow: .3f).Leaf([new(0, .070f), new(.045f, .105f), new(.075f, .085f), new(.040f, .068f)], .012f);
    }

    /// <summary>What sticks out on top.</summary>
    private static void Garnish(UnitDraft draft)
    {
        GeometryBuilder shape = draft.On(Bone.Chest).Paint(leaf, leaf * new Vector3(.5f, .55f, .5f));
        switch (draft.Spec.Element)
        {
            case Element.Fire:
                Vector3 flame = Colour.Perceptual(.86f, .15f, 84), tip = Colour.Perceptual(.66f, .20f, 36);
                foreach ((float x, float high, float wide) in (ReadOnlySpan<(float, float, float)>)[(0, .34f, .105f), (-.11f, .20f, .070f), (.11f, .24f, .075f)])
                    shape.Paint(tip, flame, .1f, .95f).Tube(9, 7, [new(x, .66f, 0), new(x * 1.5f, .70f + high * .35f, 0), new(x * .9f + .05f, .68f + high, -.03f)], [wide * .7f, wide, 0]);
                break;
            case Element.Wood:
                shape.Tube(7, 5, [new(0, .70f, 0), new(.02f, .80f, 0), new(-.01f, .90f, .01f)], [.020f, .016f, .014f]);
                shape.Push(new Vector3(-.01f, .92f, .02f), -48, 0, 8);
                Leaves(shape, leaf, 1.15f, 0);
                shape.Pop();
                break;
            case Element.Light:
                shape.Push(new Vector3(.05f, .80f, 0), 0, 14, -10, 1.65f);
                Slice(shape);
                shape.Pop();
                foreach (float turn in (ReadOnlySpan<float>)[38, 74]) Blade(turn, .82f);
                break;
            case Element.Dark:
                Vector3 wood = Colour.Perceptual(.42f, .06f, 50);
                shape.Paint(wood, wood * .7f).Tube(7, 5, [new(0, .68f, 0), new(.01f, .80f, 0), new(.06f, .91f, 0)], [.030f, .020f, .026f]);
                foreach (float turn in (ReadOnlySpan<float>)[-62, -100]) Blade(turn, 1.05f);
                break;
            default:
                shape.Tube(8, 6, [new(0, .70f, 0), new(.01f, .81f, 0), new(.02f, .87f, 0)], [.022f, .017f, .016f]);
                foreach (float turn in (ReadOnlySpan<float>)[-66, 66]) Blade(turn, 1.15f, .87f);
                // One drop on each leaf.
                shape.Paint(new(.94f, .98f, 1), Colour.Perceptual(.80f, .09f, 235), .9f, .3f).Ball(new(.17f, .985f, .03f), .036f, 9, 6).Ball(new(-.13f, .960f, .03f), .026f, 9, 6);
                break;
        }

        void Blade(float turn, float size, float height = .73f) =>
            shape.Paint(Colour.Lighter(leaf, .2f), leaf * .66f, .15f).Push(new Vector3(0, height, .01f), -34, 0, -turn, size).Leaf(blade, .020f).Pop();
    }

    private static Vector3 Dome(float around, float up)
    {
        float radius, y;
        if (up < .12f) (radius, y) = (up / .12f * .44f, .01f);
        else
        {
            (float sin, float cos) = MathF.SinCos((up - .12f) / .88f * MathF.PI / 2);
            (radius, y) = (.485f * MathF.Pow(MathF.Max(0, cos), .70f), .02f + .70f * MathF.Pow(sin, 1.06f));
        }
        float angle = around * MathF.Tau;
        return new(MathF.Cos(angle) * radius * (1 + .05f * MathF.Cos(angle * 6) * (1 - up)), y, MathF.Sin(angle) * radius * .94f);
    }
}
