using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Cape
{
    public static void Sculpt(UnitDraft draft, Outfit outfit)
    {
        UnitColours c = draft.Colours;
        Vector3 colour = draft.Spec.Class == UnitClass.Priest ? c.Pale : outfit == Outfit.Armour ? c.Main : c.Second;
        float length = draft.Spec.Class == UnitClass.Ranger ? .42f : .68f;
        Hang(draft, colour, length);
        draft.On(Bone.Chest).Paint(c.Trim, gloss: .8f);
        foreach (Side side in Side.Both) draft.Shape.Ball(new(side.Sign * .12f, .865f, .075f), new Vector3(.028f, .028f, .02f), 10, 6);
    }

    /// <param name="spread">How much wider than a plain one.</param>
    public static void Hang(UnitDraft draft, Vector3 colour, float length, float spread = 1) => draft.Shape.Paint(colour, colour * new Vector3(.52f, .46f, .60f))
        .Surface(22, 12, true, (u, v) => Fold(u, v, length) * new Vector3(spread, 1, 1))
        .Rebind(p => p.Y > .74f ? Bone.Cape1 : p.Y > .50f ? Bone.Cape2 : Bone.Cape3);

    /// <summary>A thin cloth that widens downwards and hangs in folds around the back.</summary>
    private static Vector3 Fold(float around, float down, float length)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        float width = float.Lerp(.13f, .30f, MathF.Pow(down, .7f));
        float y = .885f - down * length + .02f * MathF.Cos(cos * 5) * down;
        float z = -.125f - .15f * down - .035f * down * MathF.Cos(cos * 8) + .09f * cos * cos * (1 - down * .3f);
        return new(cos * width, y, z + (down is 0 or 1 ? 0 : sin * .013f));
    }
}
