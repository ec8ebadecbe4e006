/*
 * Builds the cloaked figure on a UnitDraft from two surfaces computed point by point, Cloak and
 * Hood, with a face ball, two arms and three floating notes. Trim calls the same two functions
 * again for its golden lines, so these follow any change in the cloth. Hood and both balls of the
 * head are placed from the one face point. Arms draws sleeve, rag and hand through one builder set
 * to the arm's bone, so a whole arm moves as one piece.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A cloak that silences whatever its hands reach; around it hang the songs that it broke off.</summary>
internal static class SilencingCloak
{
    private static readonly Vector3 face = new(0, 1.06f, .09f);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.70f;
        draft.Moves = "hush";
        draft.Hover = .10f;
        Vector3 cloak = Colour.Perceptual(.40f, .10f, 300),
            hem = Colour.Perceptual(.22f, .09f, 292),
            pale = Colour.Perceptual(.90f, .03f, 300);
        // The cloth is shared out by height, and below .42 also by front and back, so the two
        // halves of the skirt can swing apart.
        draft.On(Bone.Chest).Paint(cloak, hem, .1f, .05f).Surface(96, 22, true, Cloak)
            .Rebind(p => p.Y > .80f ? Bone.Chest : p.Y > .42f ? Bone.Hips : p.Z > 0 ? Bone.SkirtFront : Bone.SkirtBack);
        Trim(draft);
        // A flat dark ball, wider than the face and set behind it, fills the gap between face and
        // hood.
        draft.On(Bone.Head).Paint(new(.13f, .08f, .19f)).Ball(face - new Vector3(0, 0, .11f), new Vector3(.29f, .29f, .12f), 24, 12);
        draft.Shape.Paint(pale, pale * new Vector3(.78f, .70f, .88f), .1f, .12f).FaceBall(face, new(.225f, .235f, .225f), 1.02f, -.03f);
        draft.Shape.Paint(Colour.Lighter(cloak, .10f), cloak * .7f, .1f).Surface(40, 12, true, Hood);
        Arms(draft, cloak, pale);
        Songs(draft);
    }

    /// <summary>Falls from the shoulders in folds, which end in seven torn tips.</summary>
    private static Vector3 Cloak(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float tips = MathF.Cos(around * MathF.Tau * 7), low = 1 - Curve.Smooth(.05f, .5f, up);
        float folds = (1 - 2 * MathF.Abs(MathF.Sin(around * MathF.Tau * 7 + up * 1.4f))) * (1 - Curve.Smooth(.45f, .95f, up));
        float torn = tips + .45f * MathF.Cos(around * MathF.Tau * 17);
        // Radius 0 at both ends closes the cloak. Tips widen only the lower part, and the folds
        // fade out towards the shoulders.
        float radius = up is 0 or 1 ? 0 : float.Lerp(.42f, .19f, MathF.Pow(up, .8f)) * (1 + .05f * tips * low + .07f * folds);
        // At up 0 the torn offset is switched off, so all points of the closing ring meet at
        // height .10 instead of forming a spike.
        return new(cos * radius, .10f + up * .84f - .12f * torn * low * (up == 0 ? 0 : 1), sin * radius * .9f);
    }

    /// <summary>Around the hem runs a staff without a song, and the hood has a golden edge: they set him off from what is as dark as he is.
    /// </summary>
    private static void Trim(UnitDraft draft)
    {
        const int Steps = 84;
        Vector3 gold = Colour.Perceptual(.80f, .13f, 82);
        for (int line = 0; line < 3; line++)
        {
            float up = .27f + line * .045f;
            draft.On(Bone.Hips).Paint(gold, gold * .72f, .5f, .12f).Tube(5, Steps, Ring(i => Along(i, up)), [.0075f, .0075f], up: Vector3.UnitY)
                .Rebind(static p => p.Z > 0 ? Bone.SkirtFront : Bone.SkirtBack);
        }
        // An up of .88 is where Hood stops sweeping and starts to fold inward, so the gold lies
        // right on the rim. The half step carries the last point past 1, which still meets the
        // first, since reach is constant at the back.
        draft.On(Bone.Head).Paint(gold, gold * .76f, .5f, .15f).Tube(6, Steps, Ring(static i => Hood((i + .5f) / Steps, .88f)), [.014f, .014f], up: Vector3.UnitZ);

        static Vector3 Along(int i, float up)
        {
            var at = Cloak(i / (float)Steps, up);
            // Pushes the line out by .008, just over its own thickness of .0075, so that it lies
            // on the cloth. Normalize needs a point off the axis, so up must not be 0 or 1 here.
            return at + Vector3.Normalize(at with { Y = 0 }) * .008f;
        }

        // One point more than Steps repeats the first and closes the loop.
        static Vector3[] Ring(Func<int, Vector3> at) => [.. Enumerable.Range(0, Steps + 1).Select(at)];
    }

    /// <summary>Open in front, with a point that falls back.</summary>
    private static Vector3 Hood(float around, float up)
    {
        // Angle 0 is the front. There the hood reaches only 52 degrees down from the crown, which
        // leaves the opening; from 78 degrees on it reaches 150. At the front the rim comes to a
        // height of 1.297, just over the top of the face ball at 1.295.
        float angle = around * 360 - 180,
            turned = MathF.Abs(angle),
            reach = float.Lerp(52, 150, Curve.Smooth(28, 78, turned)),
            inward = up > .88f ? (up - .88f) / .12f * .16f : 0;
        (float sinD, float cosD) = MathF.SinCos(reach * MathF.Min(up / .88f, 1) * Curve.Degree);
        (float sinA, float cosA) = MathF.SinCos(angle * Curve.Degree);
        // The cube limits the peak to the crown, and Max keeps the lower half, where the cosine is
        // negative, from being pulled the other way.
        float point = MathF.Pow(MathF.Max(cosD, 0), 3);
        return face
            + new Vector3(sinD * sinA * (.335f - inward), cosD * .335f + point * .13f, sinD * cosA * (.32f - inward) - .02f - point * .12f);
    }

    /// <summary>Raised to both sides, with long fingers that reach for every sound.</summary>
    private static void Arms(UnitDraft draft, Vector3 cloak, Vector3 pale)
    {
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            GeometryBuilder shape = draft.On(side.Arm).Paint(Colour.Lighter(cloak, .10f), cloak * .6f);
            shape.Tube(18, 14, [new(s * .12f, .83f, 0), new(s * .28f, .78f, .05f), new(s * .43f, .82f, .12f), new(s * .52f, .90f, .18f)], [.075f, .105f, .125f, .115f]);
            // What hangs from the cuff ends in rags.
            shape.Surface(22, 8, true, (u, v) => Rag(s, u, v));
            Hand(shape.Paint(pale, pale * new Vector3(.74f, .64f, .86f), .1f, .10f), s);
        }
    }

    private static Vector3 Rag(float s, float around, float down)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float wide = down is 0 or 1 ? 0 : .11f * (1 - .45f * down), torn = .05f * MathF.Cos(around * MathF.Tau * 4) * down;
        // Only the centre is mirrored by s. The ring runs the same way round on both arms, so the
        // faces keep their winding.
        return new(s * (.43f - .03f * down) + cos * wide, .84f - .30f * down + torn, .13f + sin * wide * .6f);
    }

    private static void Hand(GeometryBuilder shape, float s)
    {
        Vector3 palm = new(s * .565f, .965f, .23f);
        shape.Tube(12, 4, [new(s * .51f, .89f, .18f), palm], [.040f, .046f]).Ball(palm, new Vector3(.060f, .064f, .038f), 14, 9);
        // Turn is in degrees from straight up, positive away from the body, so the first finger
        // leans slightly inward. Each root lies .045 from the middle of the palm, inside its ball,
        // and each tip bends down and forward.
        foreach ((float turn, float length) in (ReadOnlySpan<(float, float)>)[(-8, .135f), (16, .165f), (39, .160f), (63, .125f)])
        {
            (float sin, float cos) = MathF.SinCos(turn * Curve.Degree);
            Vector3 way = new(s * sin, cos, 0), root = palm + way * .045f;
            shape.Tube(9, 7, [root, root + way * length * .62f + new Vector3(0, .022f, .030f), root + way * length + new Vector3(0, -.035f, .085f)], [.024f, .020f, .007f]);
        }
        shape.Tube(9, 6, [palm + new Vector3(s * -.03f, -.02f, .01f), palm + new Vector3(s * -.085f, .015f, .03f), palm + new Vector3(s * -.105f, .065f, .05f)], [.024f, .022f, .014f]);
    }

    private static void Songs(UnitDraft draft)
    {
        Vector3 light = Colour.Perceptual(.86f, .12f, 88);
        ReadOnlySpan<(Vector3 At, float Turn, Bone Bone)> notes =
        [
            (new(.36f, 1.42f, -.02f), -16, Bone.HairR),
            (new(-.38f, 1.36f, -.02f), 22, Bone.HairL),
            (new(.52f, .36f, .10f), 30, Bone.HairR),
        ];
        // Each note is drawn around its own head at the origin and placed by Push, which the Pop
        // at the end must undo before the next. Two notes share HairR and so move together.
        foreach ((Vector3 at, float turn, Bone bone) in notes)
        {
            // The stem stands on the right of whoever looks at it from in front.
            draft.On(bone).Push(at, 0, 0, turn, 1.25f);
            draft
                .Shape.Paint(Colour.Lighter(light, .25f), light, .3f, .55f)
                .Ball(default, new Vector3(.062f, .046f, .030f), 12, 7)
                .Tube(8, 4, [new(-.046f, 0, 0), new(-.046f, .12f, 0), new(-.046f, .245f, 0)], [.017f, .017f, .017f])
                .Tube(8, 8, [new(-.040f, .235f, 0), new(-.085f, .185f, 0), new(-.125f, .135f, 0), new(-.105f, .070f, 0)], [.024f, .034f, .024f, 0], 1, .6f)
                .Pop();
        }
    }
}
