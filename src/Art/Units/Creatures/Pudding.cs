/*
 * Builds the pudding on a UnitDraft from two surfaces computed point by point, the body (Fluted)
 * and the icing (Glaze), then adds a wave, a spoon and a ring of foam balls. The body is shared
 * among three bones by height; icing, wave and spoon all hang on the Chest bone like its upper
 * part, so they stay together when it moves. The foam hangs on Root with the foot.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Turned out of its mould on a day of high tide: a wave breaks on top of it.</summary>
internal static class Pudding
{
    /// <summary>
    /// Height of the flat top. Fluted and Glaze both measure from it, but the wave and the spoon
    /// have fixed points that start just below it and must be moved by hand if it changes.
    /// </summary>
    private const float Top = .64f;

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.36f;
        draft.Moves = "blob";
        Vector3 body = Colour.Perceptual(.80f, .10f, 215),
            glaze = Colour.Perceptual(.50f, .13f, 245),
            foam = Colour.Perceptual(.97f, .012f, 220);
        // The face picture covers only the front of the side wall; the height limits keep it off
        // the flat bottom at 0 and the lid at Top.
        draft.On(Bone.Hips).Paint(Colour.Lighter(body, .28f), body * new Vector3(.66f, .66f, .82f), .45f, .05f)
            .Surface(72, 16, true, Fluted, Skin.FaceOver(new(0, .36f, 0), .42f, .33f), p => p.Z > .08f && p.Y is > .05f and < .60f)
            .Rebind(p => p.Y < .26f ? Bone.Root : p.Y < .48f ? Bone.Hips : Bone.Chest);
        draft.On(Bone.Chest).Paint(Colour.Lighter(glaze, .22f), glaze, .75f).Surface(56, 9, true, Glaze);
        Wave(draft, glaze, foam);
        Spoon(draft);

        // Surf around its foot.
        draft.On(Bone.Root).Paint(foam, body * .95f, .1f);
        // With 17 balls and three sizes, no two neighbours are equal, even where the ring closes:
        // ball 16 has the middle size and ball 0 the smallest. Centres lie lower than the balls'
        // half height, so each dips below the ground.
        for (int i = 0; i < 17; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 17);
            float size = .085f + i % 3 * .016f;
            draft.Shape.Ball(new(sin * .53f, size * .55f, cos * .51f), new Vector3(size, size * .75f, size), 10, 6);
        }
    }

    private static Vector3 Fluted(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        // The outline runs from the middle of the bottom out to .50, up the wall to .36 at Top,
        // then back to the middle of the lid. The pieces meet at .08 and .88. For up .48, side is
        // .5, which gives height .32 and radius .43.
        float side = Curve.Saturate((up - .08f) / .80f),
            radius = up < .08f ? up / .08f * .50f
            : up > .88f ? (1 - up) / .12f * .36f
            : float.Lerp(.50f, .36f, side);
        // The face stays smooth.
        float flutes = .035f * MathF.Abs(MathF.Sin(around * MathF.Tau * 7)) * (1 - Curve.Smooth(.45f, .85f, sin));
        return new(cos * radius * (1 + flutes), up < .08f ? 0 : side * Top, sin * radius * (1 + flutes) * .96f);
    }

    /// <summary>Runs down in drops, shorter over the face.</summary>
    private static Vector3 Glaze(float around, float down)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        // Nine waves around the edge make drops .07 to .16 long, and .005 to .095 long where sin
        // is above .3, over the face.
        float drop = (sin > .3f ? .050f : .115f) + .045f * MathF.Cos(around * MathF.Tau * 9);
        if (down < .45f) return new(cos * down / .45f * .385f, Top + .022f, sin * down / .45f * .37f);
        // The radius repeats the wall's slope from Fluted and must change with it. The extra .030
        // keeps the icing outside the flutes, which stand out by less than .02; the last tenth
        // drops it, so the edge turns in to the wall.
        float t = (down - .45f) / .55f,
            y = Top + .022f - t * drop,
            radius = float.Lerp(.50f, .36f, Curve.Saturate(y / Top)) + (t > .9f ? 0 : .030f);
        return new(cos * radius, y, sin * radius * .96f);
    }

    private static void Wave(UnitDraft draft, Vector3 water, Vector3 foam)
    {
        Vector3[] crest =
        [
            new(-.30f, .62f, 0),
            new(-.27f, .80f, 0),
            new(-.12f, .98f, 0),
            new(.10f, 1.03f, 0),
            new(.24f, .93f, 0),
            new(.20f, .82f, 0),
        ];
        draft
            .On(Bone.Chest)
            .Paint(Colour.Lighter(water, .45f), water, .6f)
            .Tube(16, 18, crest, [.17f, .165f, .135f, .10f, .065f, .02f], 1, 1.5f, Vector3.UnitZ);
        draft.Shape.Paint(foam, foam * new Vector3(.86f, .88f, .95f));
        for (int i = 0; i < 9; i++)
        {
            // Foam follows the same crest points as the tube, from .42 to .964 along the curve, so
            // changing the crest moves both. The remainder by 3 spreads the balls over the wave's
            // width.
            Vector3 at = Spline.At(crest, .42f + i * .068f);
            draft.Shape.Ball(at + new Vector3(.02f, .055f - i * .004f, (i % 3 - 1) * .085f), .060f + i % 2 * .014f, 10, 7);
        }
        Vector3 cherry = Colour.Perceptual(.56f, .21f, 25);
        draft.Shape.Paint(Colour.Lighter(cherry, .15f), cherry * .7f, .7f).Ball(new(.02f, 1.17f, 0), .078f, 14, 9);
        draft
            .Shape.Paint(Colour.Perceptual(.56f, .12f, 135))
            .Tube(6, 6, [new(.02f, 1.22f, 0), new(.05f, 1.31f, 0), new(.12f, 1.37f, 0)], [.011f, .010f, .014f]);
    }

    /// <summary>Somebody left it there in a hurry.</summary>
    private static void Spoon(UnitDraft draft)
    {
        Vector3 silver = Colour.Perceptual(.84f, .02f, 250);
        // The lower end starts inside the body, below Top, so that the spoon looks stuck in.
        // Negative Z keeps it behind the face.
        draft
            .On(Bone.Chest)
            .Paint(silver, silver * .72f, .9f)
            .Tube(
                9,
                8,
                [new(.26f, .58f, -.10f), new(.38f, .84f, -.15f), new(.50f, 1.08f, -.20f), new(.545f, 1.17f, -.22f)],
                [.022f, .018f, .026f, .040f],
                1.3f,
                .6f
            );
    }
}
