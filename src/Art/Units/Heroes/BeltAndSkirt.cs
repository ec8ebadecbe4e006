using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Belt and everything that hangs from it.</summary>
internal static class BeltAndSkirt
{
    public static void Sculpt(UnitDraft draft, Outfit outfit)
    {
        UnitColours c = draft.Colours;
        if (outfit == Outfit.Robe) Robe(draft);
        else
        {
            draft.On(Bone.Hips).Paint(c.Dark, c.Dark * .75f)
                .Lathe(new LatheShape(1.02f, .9f), 18, 6, new(0, .40f), new(.12f, .42f), new(.15f, .50f), new(.145f, .60f), new(.10f, .62f));
            if (outfit == Outfit.Armour) Tassets(draft);
            else Skirt(draft);
        }
        GeometryBuilder belt = draft.On(Bone.Hips).Paint(c.Leather, c.Leather * .75f, .2f)
            .Lathe(new LatheShape(1.05f, .93f, Straight: true), 20, 4, new(.142f, .555f), new(.155f, .56f), new(.155f, .60f), new(.142f, .605f));
        belt.Paint(c.Trim, c.Trim * .8f, .85f).Box(new(0, .578f, .148f), new(.034f, .028f, .012f), .01f);
        belt.Paint(c.Leather, gloss: .1f).Box(new(.12f, .53f, .09f), new(.035f, .04f, .025f), .015f);
    }

    /// <summary>Which bone carries cloth around the legs.</summary>
    public static Bone Hem(Vector3 p) => p.Y < Skeleton.KneeHeight ? Skeleton.HemOf(p.X, p.Z) : Skeleton.SkirtOf(p.X, p.Z);

    private static void Robe(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        var folds = new LatheShape(1.05f, .95f, .05f, 7);
        draft.Shape.Paint(c.Main, c.Main * Cloth.Shade)
            .Lathe(folds, 28, 9, new(0, .10f), new(.245f, .085f), new(.235f, .13f), new(.19f, .34f), new(.15f, .56f), new(.13f, .61f))
            .Rebind(p => p.Y > .42f ? Bone.Hips : Hem(p));
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .5f)
            .Lathe(folds with { Width = 1.06f, Depth = .96f }, 28, 3, new(.240f, .088f), new(.250f, .105f), new(.240f, .125f), new(.225f, .127f))
            .Rebind(Hem);
        draft.Shape.Paint(c.Second, c.Second * new Vector3(.78f, .72f, .85f))
            .Surface(4, 8, true, FrontPanel)
            .Rebind(p => p.Y > .42f ? Bone.Hips : Hem(p));
    }

    private static Vector3 FrontPanel(float around, float down)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau + MathF.PI / 4);
        float z = float.Lerp(.142f, .232f, MathF.Pow(down, .85f));
        return new(cos * 1.41f * float.Lerp(.055f, .075f, down), float.Lerp(.56f, .13f, down), z + sin * .008f);
    }

    /// <summary>Plates around the hips, cloth and metal by turns.</summary>
    private static void Tassets(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector2[] plate = [new(-.062f, .09f), new(.062f, .09f), new(.072f, -.08f), new(0, -.13f), new(-.072f, -.08f)];
        for (int i = 0; i < 7; i++)
        {
            float angle = i * 360f / 7;
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 colour = i % 2 == 0 ? c.Main : c.Metal;
            draft.On(Skeleton.SkirtOf(sin, cos)).Paint(colour, colour * new Vector3(.62f, .56f, .7f), i % 2 == 0 ? 0 : .6f)
                .Push(new Vector3(sin * .135f, .47f, cos * .125f), -12, angle, 0).Plate(plate, .016f, .014f, .004f).Pop();
        }
    }

    private static void Skirt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        var folds = new LatheShape(1.04f, .95f, .07f, 6);
        draft.Shape.Paint(c.Main, c.Main * Cloth.Shade)
            .Lathe(folds, 24, 5, new(.16f, .36f), new(.205f, .365f), new(.175f, .47f), new(.145f, .58f))
            .Rebind(p => p.Y > .45f ? Bone.Hips : Hem(p));
        draft.Shape.Paint(c.Trim, gloss: .4f)
            .Lathe(folds with { Width = 1.05f, Depth = .96f }, 24, 2, new(.198f, .362f), new(.210f, .372f), new(.203f, .385f))
            .Rebind(Hem);
    }
}
