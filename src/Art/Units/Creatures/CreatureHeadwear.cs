using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>What shows that a creature rules the others of its kind: a crown; and the hat that a name promises.</summary>
internal static class CreatureHeadwear
{
    public static void Crown(UnitDraft draft)
    {
        (Bone bone, Vector3 at, float radius) = draft.Crown;
        if (radius == 0) return;
        if (draft.Spec.Person?.Headwear is { } hat)
        {
            int start = draft.Shape.VertexCount;
            Heroes.Hats.Sculpt(draft, hat);
            Matrix4x4 fit = Matrix4x4.CreateTranslation(0, -1.40f, 0) * Matrix4x4.CreateScale(radius / .21f) * Matrix4x4.CreateTranslation(at);
            draft.Shape.Move(start, fit);
            foreach (ref Vertex v in draft.Shape.Since(start)) v.Bone = (byte)bone;
            draft.Height += radius * 1.6f;
            return;
        }
        Crown(draft, bone, at, radius);
    }

    public static void Crown(UnitDraft draft, Bone bone, Vector3 at, float radius)
    {
        UnitColours c = draft.Colours;
        draft.On(bone).Push(at, -6, 0, draft.Chance(90) < .5f ? 8 : -8, radius);
        draft.Shape.Paint(c.Trim, c.Trim * .68f, .85f).Lathe(24, 4, new(.92f, -.05f), new(1.02f, 0), new(1.10f, .40f), new(1.0f, .42f));
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7);
            Vector3 tip = new(sin * 1.06f, .45f, cos * 1.06f);
            bool tall = i % 2 == 0;
            draft.Shape.Paint(c.Trim, c.Trim * .8f, .85f).Push(tip, 0, i * 360f / 7, 0).Plate([new(-.30f, -.12f), new(.30f, -.12f), new(0, tall ? .80f : .5f)], .07f, .06f, .03f).Pop();
            draft.Shape.Paint(tall ? c.Glow : c.Pale, gloss: .4f, glow: .5f).Ball(tip + new Vector3(0, tall ? .82f : .52f, 0), .12f, 8, 6);
        }
        draft.Shape.Paint(c.Glow, c.Glow * .8f, .5f, .6f).Ball(new(0, .2f, 1.08f), new Vector3(.19f, .22f, .10f), 10, 7).Pop();
        draft.Height += radius * 1.2f;
    }
}
