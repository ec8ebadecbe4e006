using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>What makes a face somebody's own: nose, brows, beard and glasses.</summary>
internal static class Features
{
    public static FaceStyle FaceFor(UnitDraft draft) => draft.Spec.Person switch
    {
        { Age: Age.Old } => FaceStyle.Elder,
        { IsMan: true } => draft.Pick(1, FaceStyle.Manly, FaceStyle.Bold, FaceStyle.Gentle),
        _ => draft.Pick(1, FaceStyle.Round, FaceStyle.Keen, FaceStyle.Calm, FaceStyle.Bright, FaceStyle.Almond, FaceStyle.Sleepy),
    };

    public static void Sculpt(UnitDraft draft)
    {
        if (draft.Spec.Person is not { } person) return;
        bool old = person.Age == Age.Old;
        draft.On(Bone.Head);
        if ((person.IsMan || old) && !draft.Has(Belongings.Muffler)) Nose(draft, old ? 1.35f : 1);
        // A beard is a little darker than the hair, so that it stands out from the skin too.
        Vector3 hair = draft.Colours.Hair * (old ? 1 : .80f);
        draft.Shape.Paint(Colour.Lighter(hair, old ? .16f : .06f), hair * new Vector3(.70f, .62f, .74f), .06f).Strands();
        if (old) Brows(draft);
        if (person.Beard != Beard.None) Moustache(draft, curled: person.Beard == Beard.Moustache);
        if (person.Beard == Beard.Pointed) Beards(draft, 40, .13f);
        else if (person.Beard == Beard.Full) Beards(draft, 100, .07f);
        else if (person.Beard == Beard.Long) Beards(draft, 100, .40f);
        if (draft.Has(Belongings.Glasses)) Glasses(draft);
    }

    private static void Nose(UnitDraft draft, float size)
    {
        Vector3 skin = draft.Colours.Skin * new Vector3(1, .92f, .90f);
        draft.Shape.Paint(skin, skin * new Vector3(.96f, .82f, .80f)).Soften().Ball(new(0, size > 1 ? 1.116f : 1.100f, .266f), new Vector3(.030f, .023f, .026f) * size, 12, 8);
    }

    private static void Brows(UnitDraft draft)
    {
        foreach (Side side in Side.Both)
            draft.Shape.Tube(8, 7, [new(side.Sign * .045f, 1.235f, .275f), new(side.Sign * .12f, 1.262f, .265f), new(side.Sign * .215f, 1.22f, .20f)], [.02f, .030f, 0], 1, .8f);
    }

    private static void Moustache(UnitDraft draft, bool curled)
    {
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Tube(9, 9, curled
                ? [new(0, 1.090f, .272f), new(s * .08f, 1.072f, .280f), new(s * .15f, 1.062f, .235f), new(s * .205f, 1.115f, .20f)]
                : [new(0, 1.090f, .272f), new(s * .07f, 1.080f, .280f), new(s * .13f, 1.040f, .245f), new(s * .16f, .985f, .215f)],
                [.022f, .036f, .028f, 0]);
        }
    }

    /// <summary>One piece from cheek to cheek, which falls from below the mouth and comes back under the chin.</summary>
    /// <param name="reach">How far to the sides, in degrees from the face.</param>
    private static void Beards(UnitDraft draft, float reach, float length) =>
        draft.Shape.Surface(34, 14, false, (u, v) =>
        {
            float aside = MathF.Abs(u * 2 - 1), around = (u * 2 - 1) * reach, middle = 1 - aside * aside;
            float full = MathF.Max(MathF.Sin(v * MathF.PI), 0), strand = MathF.Cos(u * MathF.Tau * reach / 15) * full;
            float down = float.Lerp(float.Lerp(121, 84, Curve.Smooth(20, 88, aside * reach)), 176, v);
            float drop = length * middle * full * (1 + .10f * strand);
            Vector3 p = Head.At(down, around, .96f + (.17f * MathF.Sqrt(full) + .035f * strand) * (1 - aside * aside * aside * aside));
            return new(p.X * (1 - .5f * drop / MathF.Max(length, .2f)), p.Y - drop, p.Z + drop * (.25f + .07f * strand));
        });

    private static void Glasses(UnitDraft draft)
    {
        Vector3 gold = draft.Colours.Trim;
        draft.Shape.Paint(gold, gold * .7f, .8f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.Shape.Push(new Vector3(s * .118f, 1.155f, .288f), 90, s * 20, 0).Surface(22, 6, true, (u, v) => Hair.Ring(u, v, .082f, .0095f)).Pop();
            draft.Shape.Tube(6, 5, [new(s * .195f, 1.165f, .262f), new(s * .28f, 1.175f, .13f), new(s * .305f, 1.17f, 0)], [.009f, .009f, .009f]);
        }
        draft.Shape.Tube(6, 5, [new(-.045f, 1.16f, .300f), new(0, 1.172f, .306f), new(.045f, 1.16f, .300f)], [.009f, .009f, .009f]);
    }
}
