using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>What somebody carries on the back, on the shoulders or at the side.</summary>
internal static class Luggage
{
    /// <summary>How far the throne leans back, in degrees.</summary>
    private const float Lean = -12;

    public static void Sculpt(UnitDraft draft)
    {
        if (draft.Has(Belongings.Kite)) Kite(draft);
        if (draft.Has(Belongings.Rockets)) Rockets(draft);
        if (draft.Has(Belongings.Postbag)) Postbag(draft);
        if (draft.Has(Belongings.Moss)) Moss(draft);
        if (draft.Has(Belongings.Books)) Books(draft);
        if (draft.Has(Belongings.Muffler)) Muffler(draft);
        if (draft.Has(Belongings.Throne)) Throne(draft);
    }

    private static void Kite(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 bright = Colour.Perceptual(.72f, .17f, 45), pale = Colour.Perceptual(.90f, .10f, 95);
        draft.On(Bone.Chest).Push(new Vector3(-.34f, 1.30f, -.33f), 0, 0, 24);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft
                .Shape.Paint(s > 0 ? bright : pale, (s > 0 ? bright : pale) * .9f)
                .Plate([new(0, .06f), new(0, .38f), new(s * .28f, .06f)], .010f, .008f);
            draft
                .Shape.Paint(s > 0 ? pale : bright, (s > 0 ? pale : bright) * .9f)
                .Plate([new(0, .06f), new(s * .28f, .06f), new(0, -.42f)], .010f, .008f);
        }
        draft
            .Shape.Paint(c.Leather, c.Leather * .7f)
            .Box(new(0, -.02f, .012f), new(.010f, .40f, .008f), .004f)
            .Box(new(0, .06f, .014f), new(.275f, .010f, .008f), .004f)
            .Pop();
        Vector3[] tail =
        [
            new(-.17f, .92f, -.33f),
            new(-.36f, .76f, -.36f),
            new(-.26f, .60f, -.38f),
            new(-.44f, .44f, -.38f),
            new(-.38f, .28f, -.36f),
        ];
        draft.On(Bone.Cape2).Paint(c.Pale).Tube(5, 14, tail, [.008f, .008f, .008f, .008f, .008f]);
        for (int i = 0; i < 4; i++)
        {
            draft
                .Shape.Paint(i % 2 == 0 ? bright : pale, (i % 2 == 0 ? bright : pale) * .85f)
                .Push(Spline.At(tail, .28f + i * .22f), 0, 0, i * 40);
            foreach (Side side in Side.Both)
                draft.Shape.Plate([default, new(side.Sign * .075f, .04f), new(side.Sign * .075f, -.04f)], .010f, .008f);
            draft.Shape.Pop();
        }
    }

    /// <summary>Fireworks where others carry arrows.</summary>
    private static void Rockets(UnitDraft draft)
    {
        ReadOnlySpan<Vector3> papers =
        [
            Colour.Perceptual(.62f, .20f, 28),
            Colour.Perceptual(.64f, .15f, 250),
            Colour.Perceptual(.84f, .15f, 90),
        ];
        for (int i = 0; i < papers.Length; i++)
        {
            Vector3 paper = papers[i], pale = draft.Colours.Pale;
            draft.On(Bone.Chest).Push(new Vector3(.15f + i * .06f, .74f, -.24f - i * .05f), 0, 0, -14 - i * 17);
            draft.Shape.Paint(draft.Colours.Leather).Lathe(6, 3, new(0, -.42f), new(.011f, -.41f), new(.011f, .30f), new(0, .31f));
            draft.Shape.Paint(paper, paper * .8f, .2f).Lathe(14, 4, new(0, .24f), new(.062f, .245f), new(.062f, .52f), new(0, .525f));
            draft.Shape.Paint(pale, pale * .9f).Lathe(14, 3, new(.062f, .33f), new(.067f, .335f), new(.067f, .40f), new(.062f, .405f));
            draft
                .Shape.Paint(papers[(i + 1) % 3], papers[(i + 1) % 3] * .8f, .2f)
                .Lathe(14, 4, new(.04f, .515f), new(.085f, .52f), new(.04f, .61f), new(0, .69f))
                .Pop();
        }
    }

    private static void Postbag(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 seal = Colour.Perceptual(.55f, .19f, 28);
        draft
            .On(Bone.Chest)
            .Paint(c.Leather, c.Leather * .7f, .2f)
            .Tube(
                8,
                12,
                [new(.13f, .87f, .05f), new(.02f, .76f, .185f), new(-.14f, .62f, .185f), new(-.24f, .54f, .08f)],
                [.026f, .028f, .028f, .026f],
                1.2f,
                .5f
            );
        draft.On(Bone.Hips).Push(new Vector3(-.265f, .44f, .07f), 0, -62, 0);
        draft
            .Shape.Paint(c.Leather, c.Leather * .66f, .2f)
            .Box(default, new(.155f, .115f, .062f), .03f)
            .Box(new(0, .045f, .052f), new(.16f, .072f, .020f), .015f);
        draft.Shape.Paint(c.Trim, gloss: .8f).Box(new(0, -.015f, .075f), new(.024f, .024f, .010f), .006f);
        for (int i = 0; i < 3; i++)
        {
            draft
                .Shape.Paint(c.Pale, c.Pale * .88f)
                .Push(new Vector3(-.085f + i * .08f, .15f + i % 2 * .025f, .012f - i * .022f), 0, 0, 14 - i * 13)
                .Box(default, new(.068f, .085f, .009f), .005f);
            draft.Shape.Paint(seal, seal * .8f, .4f).Ball(new(0, .035f, .012f), new Vector3(.024f, .024f, .009f), 9, 5).Pop();
        }
        draft.Shape.Pop();
    }

    /// <summary>The pile for this evening.</summary>
    private static void Books(UnitDraft draft)
    {
        ReadOnlySpan<float> hues = [28, 245, 88, 145, 330];
        draft.On(Bone.Chest).Push(new Vector3(-.37f, .95f, -.04f), 0, -20, 4);
        for (int i = 0; i < hues.Length; i++)
        {
            Vector3 cover = Colour.Perceptual(.58f, .14f, hues[i]), paper = draft.Colours.Pale;
            draft.Shape.Push(new Vector3((i % 2 - .5f) * .030f, i * .078f, 0), 0, i * 37 % 26 - 13, 0);
            draft.Shape.Paint(cover, cover * .72f, .2f).Box(default, new(.155f, .036f, .115f), .012f);
            draft.Shape.Paint(paper, paper * .85f).Box(new(.012f, 0, .010f), new(.135f, .024f, .112f), .004f).Pop();
        }
        draft.Shape.Pop();
    }

    /// <summary>Cushions of it, where toadstools feel at home.</summary>
    private static void Moss(UnitDraft draft)
    {
        Vector3 moss = Colour.Perceptual(.68f, .15f, 125),
            shade = moss * new Vector3(.52f, .60f, .48f),
            cap = Colour.Perceptual(.60f, .19f, 28);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft
                .On(Bone.Chest)
                .Paint(moss, shade)
                .Ball(new(s * .25f, .935f, 0), new Vector3(.135f, .055f, .125f), 13, 7)
                .Ball(new(s * .33f, .90f, .05f), new Vector3(.085f, .055f, .085f), 11, 7);
            for (int i = 0; i < 2; i++)
            {
                Vector3 at = new(s * (.36f - i * .10f), .94f + i * .02f, .05f - i * .09f);
                float size = 1.15f - i * .3f;
                draft.Shape.Push(at, 0, 0, s * -12, size);
                draft.Shape.Paint(draft.Colours.Pale).Lathe(9, 4, new(.026f, 0), new(.020f, .07f), new(.018f, .12f), new(0, .13f));
                draft
                    .Shape.Paint(cap, cap * .75f, .3f)
                    .Lathe(16, 6, new(0, .10f), new(.080f, .095f), new(.070f, .14f), new(.035f, .175f), new(0, .18f));
                draft
                    .Shape.Paint(draft.Colours.Pale)
                    .Ball(new(.03f, .155f, .035f), new Vector3(.016f, .010f, .016f), 7, 5)
                    .Ball(new(-.035f, .145f, .04f), new Vector3(.014f, .010f, .014f), 7, 5)
                    .Pop();
            }
        }
    }

    /// <summary>Wound around the mouth: not a word comes through.</summary>
    private static void Muffler(UnitDraft draft)
    {
        Vector3 cloth = Colour.Perceptual(.36f, .08f, 305), shade = cloth * Cloth.Shade;
        draft.On(Bone.Head).Paint(Colour.Lighter(cloth, .10f), shade).Surface(34, 8, true, (u, v) =>
        {
            // A band around the lower half of the face, outside and back along the inside.
            float down = v < .5f ? float.Lerp(103, 142, v * 2) : float.Lerp(142, 103, v * 2 - 1);
            return Head.At(down + 2 * MathF.Cos(u * MathF.Tau * 5), u * 360, v is > 0 and < .5f ? 1.10f : .96f);
        });
        draft.On(Bone.HairBack);
        foreach (Side side in Side.Both)
            draft.Shape.Tube(
                8,
                7,
                [new(0, 1.02f, -.26f), new(side.Sign * .09f, .92f, -.34f), new(side.Sign * .13f, .74f, -.37f)],
                [.03f, .055f, .045f],
                1.2f,
                .35f
            );
    }

    /// <summary>
    /// The back of one: its owner never leaves it behind. It leans away from him, is soft on both sides, and ends below his crown.
    /// </summary>
    private static void Throne(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 velvet = Colour.Perceptual(.44f, .16f, 350);
        // As large on a broad back as on a slim one.
        draft.Shape.Push(Matrix4x4.CreateScale(Vector3.One / draft.Body[Bone.Chest], draft.Skeleton[Bone.Chest]));
        draft.On(Bone.Chest).Push(new Vector3(0, .44f, -.38f), Lean, 0, 0).Push(new Vector3(0, -.44f, 0));
        foreach (Side side in Side.Both)
        {
            float x = side.Sign * .36f;
            Gold().Tube(10, 9, [new(x, .36f, -.10f), new(x, .50f, 0), new(x, .90f, 0), new(x, 1.20f, -.02f)], [.036f, .040f, .034f, .040f]);
            Gold().Ball(new(x, .35f, -.11f), .052f, 12, 8).Ball(new(x, 1.25f, -.02f), .066f, 12, 8);
            draft.Shape.Paint(c.Glow, gloss: .5f, glow: .5f).Ball(new(x, 1.335f, -.02f), .034f, 9, 6);
        }
        Gold().Box(new(0, .52f, 0), new(.35f, .034f, .034f), .014f);
        Vector2[] crest = Outline.Mirrored(new(0, 1.44f), new(.12f, 1.34f), new(.24f, 1.34f), new(.35f, 1.18f), new(.35f, .66f));
        Gold().Plate(crest, .036f, .026f);
        draft.Shape.Paint(velvet, velvet * .72f).Ball(new(0, .97f, 0), new Vector3(.29f, .30f, .11f), 20, 12, .6f);
        for (int i = 0; i < 5; i++)
        {
            Vector3 button = new((i % 2 == 0 ? i - 2 : (i - 2) * .5f) * .07f, i % 2 == 0 ? 1.06f : .90f, 0);
            foreach (float z in (ReadOnlySpan<float>)[-.105f, .105f]) Gold().Ball(button with { Z = z }, .020f, 8, 5);
        }
        draft.Shape.Pop();
        draft.Shape.Pop().Pop();
        Ermine(draft);

        GeometryBuilder Gold() => draft.Shape.Paint(c.Trim, c.Trim * .66f, .85f);
    }

    /// <summary>The collar of a king.</summary>
    private static void Ermine(UnitDraft draft)
    {
        Vector3 fur = Colour.Perceptual(.96f, .015f, 85);
        draft.On(Bone.Chest).Paint(fur, fur * new Vector3(.80f, .76f, .84f))
            .Lathe(new LatheShape(1.1f, 1, .05f, 9), 30, 7, new(.185f, .73f), new(.205f, .75f), new(.185f, .83f), new(.12f, .92f));
        draft.Shape.Paint(draft.Colours.Dark * .5f);
        for (int i = 0; i < 12; i++)
        {
            (float sin, float cos) = MathF.SinCos((i * 30 + 15) * Curve.Degree);
            draft.Shape.Ball(new(sin * .218f, .775f + i % 2 * .04f, cos * .200f), new Vector3(.012f, .024f, .012f), 7, 5);
        }
    }
}
