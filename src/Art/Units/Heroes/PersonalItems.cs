using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>What somebody always has about him, and the light around one who has awakened.</summary>
internal static class PersonalItems
{
    public static void Sculpt(UnitDraft draft)
    {
        if (draft.Has(Belongings.Saplings))
            foreach (Side side in Side.Both) Sapling(draft, side);
        // Who presents something has put it down.
        if (draft.Has(Belongings.Lantern) && draft.Spec.Carries is null) Lantern(draft);
        if (draft.Has(Belongings.Apron) && draft.Spec.Clothes is null) Apron(draft);
        if (draft.Has(Belongings.MothWings))
            foreach (Side side in Side.Both) MothWing(draft, side);
        if (draft.Has(Belongings.Bell)) Tools.Bell(draft);
        Luggage.Sculpt(draft);
        if (draft.Spec.Person is { Companion: not Companion.None and var companion }) ShoulderCompanions.Sculpt(draft, companion);
        if (draft.Spec.IsRival) Torso.Scarf(draft, Colour.Hex("E8182C"), wide: 1.22f);
        if (draft.Spec.IsAwakened) Nimbus(draft);
    }

    /// <summary>A thin wheel of light behind the shoulders.</summary>
    private static void Nimbus(UnitDraft draft)
    {
        Vector3 light = Colour.Hex("FFBE45");
        // As round behind a broad body as behind a slim one.
        draft.Shape.Push(Matrix4x4.CreateScale(Vector3.One / draft.Body[Skeleton.Light], draft.Skeleton[Skeleton.Light]));
        draft.On(Skeleton.Light).Paint(light, light, 0, .6f).Push(new Vector3(0, 1.10f, -.46f), 90, 0, 0).Surface(48, 6, true, (u, v) => Hair.Ring(u, v, .50f, .013f));
        // Nothing of it may lie across a neighbour's face.
        if (draft.Shape.IsFine) draft.Shape.Surface(48, 5, true, (u, v) => Hair.Ring(u, v, .445f, .005f));
        for (int i = 0; i < 12; i += draft.Shape.IsFine ? 1 : 3)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 12);
            draft.Shape.Ball(new(sin * .50f, 0, -cos * .50f), i % 3 == 0 ? .034f : .021f, 10, 7);
        }
        draft.Shape.Pop();
        draft.Shape.Pop();
    }

    /// <summary>Over whatever is worn, from the chest to the knees.</summary>
    private static void Apron(UnitDraft draft)
    {
        Vector3 linen = draft.Spec.Element == Element.Fire ? draft.Colours.Leather : Colour.Perceptual(.95f, .02f, 85);
        bool isFolded = draft.Shape.IsFine && linen.X > .8f;
        draft.Shape.Paint(linen, linen * new Vector3(.76f, .72f, .82f)).Surface(isFolded ? 72 : 18, 14, true, (u, v) =>
            {
                // Out along the front and back along the inside.
                float across = MathF.Abs(u * 2 - 1) * 2 - 1, y = float.Lerp(.81f, .25f, v), thin = u is 0 or .5f ? 0 : u < .5f ? .016f : -.012f;
                float angle = across * float.Lerp(34, 62, Curve.Smooth(.15f, .45f, v)) * Curve.Degree, wide = float.Lerp(.195f, .270f, v) + thin;
                if (isFolded) wide -= .016f * Fold(angle, y);
                return new(MathF.Sin(angle) * wide, y, MathF.Cos(angle) * wide * .94f);
            })
            .Rebind(p => p.Y > .60f ? Bone.Chest : Bone.Hips);
        if (isFolded)
            foreach (ref var v in draft.Shape.LastShape)
                v.Colour = Colour.Pack(Colour.Unpack(v.Colour) * Vector3.Lerp(Vector3.One, new(.62f, .67f, .90f), Fold(MathF.Atan2(v.Position.X, v.Position.Z), v.Position.Y))) & 0xFFFFFF | v.Colour & 0xFF000000;

        Vector3 seam = Colour.Lighter(linen, .22f), cloth = Colour.Lighter(linen, .07f);
        if (linen.X > .8f) (seam, cloth) = (draft.Colours.Main, linen * .96f);
        draft.On(Bone.Hips).Paint(cloth, cloth * new Vector3(.80f, .76f, .84f))
            .Surface(10, 6, false, (u, v) => At((u * 2 - 1) * (24 - 4 * v), .475f - .13f * v, .026f - .012f * MathF.Pow(MathF.Abs(u * 2 - 1), 6)));
        Sew(.010f, (-24, .477f), (-12, .470f), (0, .468f), (12, .470f), (24, .477f));
        Sew(.007f, (0, .468f), (0, .41f), (0, .345f));
        Sew(.009f, (-60, .275f), (-40, .272f), (-20, .27f), (0, .27f), (20, .27f), (40, .272f), (60, .275f));
        draft.On(Bone.Chest);
        Sew(.011f, (-33, .80f), (-16, .797f), (0, .795f), (16, .797f), (33, .80f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Chest).Paint(cloth, linen * .8f).Tube(8, 10,
                [At(s * 29, .79f, .022f), new(s * .115f, .86f, .150f), new(s * .115f, .915f, .06f), new(s * .10f, .91f, -.07f), new(s * .07f, .82f, -.18f)],
                [.020f, .022f, .022f, .022f, .020f], 1, .4f);
            draft.Shape.Paint(draft.Colours.Trim, gloss: .8f).Ball(At(s * 28, .775f, .034f), .017f, 8, 6);
        }

        void Sew(float thickness, params ReadOnlySpan<(float Around, float Y)> line)
        {
            var path = new Vector3[line.Length];
            var widths = new float[line.Length];
            for (int i = 0; i < path.Length; i++) (path[i], widths[i]) = (At(line[i].Around, line[i].Y, .024f), thickness);
            draft.Shape.Paint(seam, seam * .85f).Tube(6, 2 * path.Length, path, widths);
        }

        // Long folds hang from the waist, deeper towards the hem.
        static float Fold(float angle, float y) => Curve.Smooth(.70f, .42f, y) * MathF.Pow(.5f + .5f * MathF.Cos(angle * 13), 1.6f);

        // Over the apron's front, at so many degrees from its middle.
        static Vector3 At(float around, float y, float above)
        {
            float wide = float.Lerp(.195f, .270f, (.81f - y) / .56f) + above;
            return new(MathF.Sin(around * Curve.Degree) * wide, y, MathF.Cos(around * Curve.Degree) * wide * .94f);
        }
    }

    /// <summary>On a lamplighter's pole across the back, behind the head, so that it hides no face from the side.</summary>
    private static void Lantern(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.On(Bone.Chest).Paint(c.Leather, c.Leather * .6f).Tube(8, 12, [new(-.06f, .72f, -.24f), new(.10f, 1.00f, -.29f), new(.29f, 1.42f, -.31f), new(.38f, 1.55f, -.31f), new(.47f, 1.50f, -.31f)], [.024f, .024f, .022f, .019f, .016f]);
        draft.Shape.Push(new Vector3(.475f, 1.47f, -.31f), 0, 0, 0, 1);
        Gold().Push(new Vector3(0, -.03f, 0), 90, 0, 0).Surface(16, 6, true, (u, v) => Hair.Ring(u, v, .032f, .008f)).Pop();
        Gold().Lathe(8, 4, new(0, -.055f), new(.03f, -.07f), new(.115f, -.125f), new(.10f, -.14f)).Lathe(8, 3, new(.09f, -.315f), new(.11f, -.325f), new(.10f, -.35f), new(0, -.355f));
        draft.Shape.Paint(Colour.Perceptual(.80f, .15f, 84), Colour.Perceptual(.66f, .17f, 62), 0, .75f).Lathe(10, 4, new(0, -.32f), new(.072f, -.31f), new(.090f, -.22f), new(.078f, -.14f), new(0, -.13f));
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            Gold().Box(new(sin * .094f, -.23f, cos * .094f), new(.009f, .095f, .009f), .004f);
        }
        draft.Shape.Pop();

        GeometryBuilder Gold() => draft.Shape.Paint(c.Trim, c.Trim * .7f, .85f);
    }

    private static void Sapling(UnitDraft draft, Side side)
    {
        Vector3 bark = Colour.Perceptual(.48f, .06f, 55), leaf = Colour.Perceptual(.70f, .15f, 132);
        float s = side.Sign;
        draft.On(Bone.Chest).Paint(leaf * .75f, leaf * .45f).Ball(new(s * .25f, .935f, 0), new Vector3(.11f, .04f, .11f), 12, 6);
        draft.Shape.Paint(bark, bark * .7f).Tube(8, 6, [new(s * .28f, .93f, -.02f), new(s * .34f, 1.02f, -.04f), new(s * .385f, 1.14f, -.05f)], [.026f, .020f, .012f]);
        ReadOnlySpan<(float X, float Y, float Z, float Size)> crown = [(.40f, 1.24f, -.05f, .095f), (.475f, 1.18f, -.03f, .068f), (.335f, 1.16f, .01f, .055f), (.42f, 1.15f, .03f, .058f)];
        foreach ((float x, float y, float z, float size) in crown) draft.Shape.Paint(leaf, leaf * new Vector3(.50f, .56f, .55f)).Ball(new(s * x, y, z), new Vector3(size, size * .85f, size), 10, 7);
    }

    private static void MothWing(UnitDraft draft, Side side)
    {
        UnitColours c = draft.Colours;
        float s = side.Sign;
        Vector3 dust = Colour.Lighter(c.Second, .25f), edge = c.Main;
        Vector2[] upper = [new(0, 0), new(s * .10f, .20f), new(s * .34f, .42f), new(s * .58f, .46f), new(s * .60f, .26f), new(s * .46f, .04f), new(s * .22f, -.05f)];
        Vector2[] lower = [new(0, 0), new(s * .22f, .02f), new(s * .40f, -.06f), new(s * .42f, -.24f), new(s * .28f, -.40f), new(s * .12f, -.26f)];
        draft.On(side.Wing).Push(new Vector3(s * .05f, .84f, -.17f), 0, s * 18, 0);
        Leaf(lower, new(s * .27f, -.18f), 0);
        Leaf(upper, new(s * .40f, .25f), .02f);
        draft.Shape.Pop();

        void Leaf(Vector2[] outline, Vector2 eye, float ahead)
        {
            outline = Outline.Smooth(outline, 26);
            draft.Shape.Paint(edge, edge * .7f, .1f).Push(new Vector3(0, 0, ahead)).Plate(outline, .010f, .012f).Pop();
            draft.Shape.Paint(dust, Vector3.Lerp(dust, edge, .35f), .1f).Push(new Vector3(0, 0, ahead)).Plate(Array.ConvertAll(outline, p => eye * .12f + p * .86f), .014f, .010f).Pop();
            draft.Shape.Paint(edge * .8f).Ball(new(eye, ahead), new Vector3(.075f, .075f, .018f), 12, 5).Paint(c.Glow, c.Glow, .2f, .6f).Ball(new(eye, ahead), new Vector3(.045f, .045f, .024f), 12, 5);
        }
    }

    /// <summary>Hangs in front on the strap, its skin towards the player's hands.</summary>
    public static void Drum(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.On(Bone.Chest).Push(new Vector3(0, .60f, .27f), 24, 0, 0);
        draft.Shape.Paint(c.Main, c.Main * .62f, .2f).Lathe(22, 4, new(.165f, -.13f), new(.18f, -.10f), new(.18f, .08f), new(.165f, .11f));
        draft.Shape.Paint(c.Pale, c.Pale * .9f).Lathe(22, 3, new(.165f, .09f), new(.16f, .115f), new(.08f, .122f), new(0, .122f));
        draft.Shape.Paint(c.Trim, c.Trim * .75f, .8f).Push(new Vector3(0, .10f, 0)).Surface(26, 6, true, (u, v) => Hair.Ring(u, v, .18f, .016f)).Pop().Push(new Vector3(0, -.12f, 0)).Surface(26, 6, true, (u, v) => Hair.Ring(u, v, .176f, .016f)).Pop();
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            (float sinB, float cosB) = MathF.SinCos((i + .5f) * MathF.Tau / 10);
            draft.Shape.Paint(c.Pale).Tube(5, 2, [new(sin * .186f, .09f, cos * .186f), new(sinB * .186f, -.11f, cosB * .186f)], [.006f, .006f]);
        }
        draft.Shape.Pop();
    }
}
