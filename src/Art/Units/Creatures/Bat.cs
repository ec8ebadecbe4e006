using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A small furry glutton between two wings, which are made of what it lives among.</summary>
internal static class Bat
{
    // From the shoulder over the three fingers, and the skin between them.
    private static readonly Vector2 wrist = new(.25f, .32f);
    private static readonly Vector2[] fingers = [new(.80f, .42f), new(.74f, -.02f), new(.47f, -.29f), new(.12f, -.24f)];

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.40f;
        draft.Moves = "flyer";
        draft.Crown = (Bone.Chest, new(0, 1.12f, .02f), .15f);
        draft.Hover = .35f;
        draft.Face = FaceStyle.Bat;
        (Vector3 fur, Vector3 skin, Vector3 inner) = draft.Spec.Element switch
        {
            Element.Fire => (Colour.Perceptual(.50f, .13f, 28), Colour.Perceptual(.66f, .19f, 42), Colour.Perceptual(.86f, .15f, 82)),
            Element.Water => (Colour.Perceptual(.56f, .10f, 246), Colour.Perceptual(.50f, .12f, 256), Colour.Perceptual(.82f, .08f, 228)),
            Element.Wood => (Colour.Perceptual(.50f, .08f, 60), Colour.Perceptual(.60f, .155f, 134), Colour.Perceptual(.76f, .16f, 122)),
            Element.Light => (Colour.Perceptual(.80f, .07f, 76), Colour.Perceptual(.93f, .04f, 88), Colour.Perceptual(.84f, .07f, 80)),
            _ => (Colour.Perceptual(.44f, .09f, 300), Colour.Perceptual(.40f, .11f, 296), Colour.Perceptual(.60f, .12f, 330)),
        };
        draft.On(Bone.Chest).Tint(fur, .22f).FaceBall(new(0, .86f, 0), new(.32f, .30f, .31f));
        Coat(draft, fur);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Ear).Tint(fur, .16f).Tube(10, 7, [new(s * .13f, 1.06f, 0), new(s * .24f, 1.26f, .01f), new(s * .34f, 1.46f, -.03f)], [.10f, .105f, 0], 1, .5f);
            draft.Shape.Paint(Colour.Lighter(inner, .2f), inner * .8f).Push(new Vector3(s * .22f, 1.23f, .052f), -8, 0, s * -24).Leaf([new(0, -.11f), new(.052f, -.02f), new(.012f, .17f), new(-.052f, -.02f)], .012f).Pop();
            Wing(draft, side, skin, inner, fur);
            draft.On(side.Leg).Paint(fur * .62f).Ball(new(s * .11f, .555f, .07f), new Vector3(.058f, .050f, .085f), 9, 6);
        }
        if (draft.Spec.Person is null) Keepsake(draft, inner);
    }

    /// <summary>Whiskers on both cheeks and a tuft on the head.</summary>
    private static void Coat(UnitDraft draft, Vector3 fur)
    {
        Vector3 pale = Colour.Lighter(fur, .50f);
        foreach (Side side in Side.Both)
            for (int i = 0; i < 3; i++)
                draft.On(Bone.Chest).Paint(pale, fur).Push(new Vector3(side.Sign * (.285f - .035f * i), .83f - .085f * i, .11f - .02f * i), 0, side.Sign * 52, side.Sign * (62 - 14 * i)).Leaf([new(-.052f, .03f), new(.052f, .03f), new(.012f, -.125f)], .026f).Pop();
        for (int i = -1; i <= 1; i++)
            draft.Shape.Paint(Colour.Lighter(fur, .3f), fur).Push(new Vector3(i * .05f, 1.13f, .06f), 10, 0, -i * 26).Leaf([new(-.045f, -.02f), new(.045f, -.02f), new(0, .13f)], .024f).Pop();
    }

    /// <summary>Skin behind, a lighter one between each two fingers, and the bones on top.</summary>
    private static void Wing(UnitDraft draft, Side side, Vector3 skin, Vector3 inner, Vector3 bone)
    {
        float s = side.Sign;
        draft.On(side.Wing).Push(new Vector3(s * .21f, .90f, -.08f), 0, s * 14, 0);
        for (int i = 0; i < 3; i++)
        {
            Vector2 from = fingers[i], to = fingers[i + 1], dent = (from + to) / 2 * .80f + wrist * .14f;
            bool isLit = draft.Spec.Element == Element.Fire;
            Panel(skin, 1, .004f * i, isLit ? .25f : 0);
            Panel(Vector3.Lerp(inner, skin, .25f * i), .74f, .016f + .004f * i, isLit ? .45f : 0);

            void Panel(Vector3 colour, float size, float ahead, float glow)
            {
                Vector2 middle = (wrist + from + to) / 3;
                Vector2[] outline = [wrist, from, dent, to];
                draft.Shape.Paint(Colour.Lighter(colour, .14f), colour * new Vector3(.72f, .62f, .74f), .1f, glow).Push(new Vector3(0, 0, ahead))
                    .Leaf(Array.ConvertAll(outline, p => (middle + (p - middle) * size) * new Vector2(s, 1)), .010f).Pop();
            }
        }
        draft.Shape.Paint(Colour.Lighter(bone, .10f), bone * .7f, .1f);
        Strut(new(0, 0), wrist, .036f);
        for (int i = 0; i < 3; i++) Strut(wrist, fingers[i], .022f);
        // The thumb's claw.
        draft.Shape.Paint(new(.97f, .92f, .80f), new Vector3(.72f, .58f, .52f), .3f).Leaf([new(s * (wrist.X - .03f), wrist.Y), new(s * (wrist.X + .03f), wrist.Y - .01f), new(s * (wrist.X + .035f), wrist.Y + .11f)], .018f).Pop();

        void Strut(Vector2 a, Vector2 b, float wide)
        {
            Vector2 across = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X)) * wide;
            draft.Shape.Leaf([.. Array.ConvertAll<Vector2, Vector2>([a + across, a - across, b - across * .35f, b + across * .35f], p => p * new Vector2(s, 1))], .034f);
        }
    }

    /// <summary>What it has brought along, if it wears nothing.</summary>
    private static void Keepsake(UnitDraft draft, Vector3 inner)
    {
        GeometryBuilder shape = draft.On(Bone.Chest);
        Vector3 leaf = Colour.Perceptual(.66f, .16f, 130);
        switch (draft.Spec.Element)
        {
            case Element.Wood:
                Vector3 apple = Colour.Perceptual(.60f, .21f, 25);
                draft.On(Bone.Hips).Paint(Colour.Lighter(apple, .22f), apple * .72f, .6f).Ball(new(0, .44f, .12f), new Vector3(.125f, .115f, .125f), 15, 9);
                shape.Paint(leaf, leaf * .7f).Push(new Vector3(.01f, .54f, .15f), 20, 0, -50).Leaf([new(0, 0), new(.040f, .06f), new(0, .14f), new(-.040f, .06f)], .014f).Pop();
                Blossom(draft, new(-.15f, 1.12f, .12f), inner);
                break;
            case Element.Light:
                Vector3 ink = new(.34f, .24f, .30f), seal = Colour.Perceptual(.52f, .19f, 25);
                foreach (Side side in Side.Both)
                    for (int i = 0; i < 4; i++)
                        draft.On(side.Wing).Paint(ink, ink, glow: .5f).Push(new Vector3(side.Sign * .21f, .90f, -.08f), 0, side.Sign * 14, 0).Push(new Vector3(side.Sign * (.455f - .014f * i), .225f - .074f * i, .050f), 0, 0, side.Sign * 6)
                            .Leaf([new(-.115f, .010f), new(.115f, .010f), new(.115f, -.010f), new(-.115f, -.010f)], .006f).Pop().Pop();
                draft.On(Bone.Chest).Paint(Colour.Lighter(seal, .15f), seal * .7f, .6f).Push(new Vector3(-.115f, 1.07f, .205f), -42, -28, 0).Leaf(Outline.Star(8, .072f, .058f), .030f).Pop();
                break;
            case Element.Dark:
                // Patched, stitched, and never alone.
                Vector3 patch = Colour.Perceptual(.72f, .13f, 70), thread = new(.96f, .92f, .84f);
                draft.On(Bone.WingR).Push(new Vector3(.21f, .90f, -.08f), 0, 14, 0).Push(new Vector3(.50f, .12f, .046f), 0, 0, 16);
                shape.Paint(patch, patch * .8f).Leaf([new(-.075f, .075f), new(.075f, .075f), new(.075f, -.075f), new(-.075f, -.075f)], .010f);
                foreach (float x in (ReadOnlySpan<float>)[-.075f, .075f]) shape.Paint(thread, glow: .3f).Leaf([new(x - .03f, .045f), new(x + .03f, .030f), new(x + .03f, .015f), new(x - .03f, .030f)], .016f).Leaf([new(x - .03f, -.02f), new(x + .03f, -.035f), new(x + .03f, -.05f), new(x - .03f, -.035f)], .016f);
                shape.Pop().Pop();
                draft.On(Bone.Hips).Paint(thread, thread, glow: .3f).Leaf([new(-.004f, .58f), new(.004f, .58f), new(.004f, .34f), new(-.004f, .34f)], .004f);
                shape.Paint(new(.30f, .20f, .34f), new Vector3(.12f, .08f, .16f), .4f).Ball(new(0, .31f, 0), new Vector3(.058f, .064f, .058f), 10, 7);
                for (int i = 0; i < 6; i++)
                    shape.Push(new Vector3(0, .32f, 0), 0, i * 60, 0).Leaf([new(.04f, .010f), new(.115f, .055f), new(.135f, -.035f), new(.110f, .030f)], .010f).Pop();
                break;
        }
    }

    private static void Blossom(UnitDraft draft, Vector3 at, Vector3 inner)
    {
        Vector3 petal = Colour.Perceptual(.91f, .07f, 355);
        draft.On(Bone.Chest).Push(at, -30, -24, 0).Paint(petal, petal * .94f).Leaf(Outline.Star(5, .105f, .055f), .014f).Paint(inner).Leaf(Outline.Circle(6, .032f), .030f).Pop();
    }
}
