/*
 * Builds a hovering, cloaked figure as a mesh written into one UnitDraft. Sculpt sets the draft's
 * height and motion, lays down cloak, dark head, face and hood, then passes the draft to Finger
 * and Songs. Cloak and Hood are surface functions that turn two fractions, around and up, into a
 * point. Later calls on draft.Shape lean on the bone and paint chosen before them, so the order of
 * statements matters.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A cloak with a finger on its lips; around it hang the songs that it broke off.</summary>
internal static class Hush
{
    /// <summary>
    /// Centre of the face, the dark ball and the hood, which move with it. Finger uses fixed
    /// coordinates and would have to be moved by hand.
    /// </summary>
    private static readonly Vector3 face = new(0, 1.06f, .09f);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.70f;
        draft.Moves = "flyer";
        draft.Hover = .10f;
        Vector3 cloak = Colour.Perceptual(.40f, .10f, 300),
            hem = Colour.Perceptual(.62f, .13f, 300),
            pale = Colour.Perceptual(.90f, .03f, 300);
        // Height picks the bone first; only below .42 does the sign of Z split front from back,
        // with Z = 0 going to the back.
        draft.On(Bone.Chest).Paint(cloak, hem, .1f, .05f).Surface(40, 18, true, Cloak)
            .Rebind(p => p.Y > .80f ? Bone.Chest : p.Y > .42f ? Bone.Hips : p.Z > 0 ? Bone.SkirtFront : Bone.SkirtBack);
        draft.On(Bone.Head).Paint(new(.13f, .08f, .19f)).Ball(face - new Vector3(0, 0, .04f), new Vector3(.29f, .29f, .25f), 20, 12);
        draft.Shape.Paint(pale, pale * new Vector3(.78f, .70f, .88f), .1f, .12f).FaceBall(face, new(.225f, .235f, .225f), 1.02f, -.03f);
        draft.Shape.Paint(Colour.Lighter(cloak, .10f), cloak * .7f, .1f).Surface(40, 12, true, Hood);
        Finger(draft, cloak, pale);
        Songs(draft);
    }

    /// <summary>Falls from the shoulders into seven torn tips.</summary>
    private static Vector3 Cloak(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float tips = MathF.Cos(around * MathF.Tau * 7), low = 1 - Curve.Smooth(.05f, .5f, up);
        // The radius is zero at both ends to close the surface. The test is exact, so up must
        // arrive there as exactly 0 or 1.
        float radius = up is 0 or 1 ? 0 : float.Lerp(.42f, .19f, MathF.Pow(up, .8f)) * (1 + .07f * tips * low);
        // Near the hem a tip hangs at about .10 - .13 = -.03 and a gap rises to .23. At up = 0 the
        // wave is switched off, so the closing points meet at one height.
        return new(cos * radius, .10f + up * .84f - .13f * tips * low * (up == 0 ? 0 : 1), sin * radius * .9f);
    }

    /// <summary>Open in front, with a point that falls back.</summary>
    private static Vector3 Hood(float around, float up)
    {
        // Angle 0 faces +Z. There the hood stops 52 degrees from its crown, at the sides and back
        // 150. Past up = .88 the sweep stands still and the rim folds inward.
        float angle = around * 360 - 180,
            turned = MathF.Abs(angle),
            reach = float.Lerp(52, 150, Curve.Smooth(28, 78, turned)),
            inward = up > .88f ? (up - .88f) / .12f * .16f : 0;
        (float sinD, float cosD) = MathF.SinCos(reach * MathF.Min(up / .88f, 1) * Curve.Degree);
        (float sinA, float cosA) = MathF.SinCos(angle * Curve.Degree);
        // Lifts and pulls back the crown only; without the clamp, negative cosines would drag the
        // lower rim down and forward.
        float point = MathF.Pow(MathF.Max(cosD, 0), 3);
        return face
            + new Vector3(sinD * sinA * (.335f - inward), cosD * .335f + point * .13f, sinD * cosA * (.32f - inward) - .02f - point * .12f);
    }

    /// <summary>
    /// Bound to the head, sleeve included, so that the finger stays at the lips when the head
    /// turns.
    /// </summary>
    private static void Finger(UnitDraft draft, Vector3 cloak, Vector3 pale)
    {
        draft
            .On(Bone.Head)
            .Paint(Colour.Lighter(cloak, .12f), cloak * .8f)
            .Tube(
                14,
                10,
                [new(.24f, .82f, .02f), new(.32f, .68f, .20f), new(.18f, .70f, .33f), new(.07f, .775f, .355f)],
                [.08f, .10f, .095f, .085f]
            );
        draft
            .Shape.Paint(pale, pale * new Vector3(.80f, .72f, .90f), .1f, .12f)
            .Ball(new(.015f, .825f, .355f), new Vector3(.062f, .055f, .05f), 12, 8);
        draft.Shape.Tube(9, 6, [new(.005f, .83f, .36f), new(0, .92f, .362f), new(0, 1.015f, .345f)], [.026f, .024f, .020f]);
        // The other sleeve hangs.
        draft
            .On(Bone.ArmL)
            .Paint(Colour.Lighter(cloak, .12f), cloak * .8f)
            .Tube(14, 8, [new(-.20f, .86f, 0), new(-.36f, .72f, .05f), new(-.46f, .52f, .12f)], [.08f, .095f, .125f]);
        draft.Shape.Paint(pale, pale * .8f, .1f, .12f).Ball(new(-.46f, .46f, .13f), new Vector3(.055f, .06f, .055f), 10, 7);
    }

    private static void Songs(UnitDraft draft)
    {
        Vector3 light = Colour.Perceptual(.86f, .12f, 88);
        ReadOnlySpan<(Vector3 At, float Turn, Bone Bone)> notes =
        [
            (new(.52f, 1.22f, .06f), -16, Bone.WingR),
            (new(-.56f, 1.12f, .04f), 22, Bone.WingL),
            (new(.56f, .42f, .10f), 30, Bone.WingR),
        ];
        foreach ((Vector3 at, float turn, Bone bone) in notes)
        {
            // The stem stands on the right of whoever looks at it from in front.
            draft.On(bone).Push(at, 0, 0, turn, 1.25f);
            // Drawn around its own origin, then placed, turned and enlarged by the Push above; Pop
            // must close it before the next note.
            draft
                .Shape.Paint(Colour.Lighter(light, .25f), light, .3f, .55f)
                .Ball(default, new Vector3(.062f, .046f, .030f), 12, 7)
                .Tube(8, 4, [new(-.046f, 0, 0), new(-.046f, .12f, 0), new(-.046f, .245f, 0)], [.017f, .017f, .017f])
                .Tube(8, 8, [new(-.040f, .235f, 0), new(-.085f, .185f, 0), new(-.125f, .135f, 0), new(-.105f, .070f, 0)], [.024f, .034f, .024f, 0], 1, .6f)
                .Pop();
        }
    }
}
