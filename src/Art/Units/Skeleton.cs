using System.Numerics;

namespace Art.Units;

/// <summary>
/// Where a unit's bones lie at rest, in model space: x to the unit's right, y up, z ahead, feet at 0.
/// No bone is turned at rest, so a bone's matrix is its offset and the pose's rotation, nothing more.
/// </summary>
public sealed class Skeleton
{
    public static readonly int BoneCount = Enum.GetValues<Bone>().Length;

    /// <summary>Holds the light around somebody who has awakened; other heroes have nothing there.</summary>
    public const Bone Light = Bone.WingTipL;

    /// <summary>Holds the middle of an archer's string, which his hand draws.</summary>
    public const Bone BowString = Bone.Tail3;

    /// <summary>Cloth below it hangs on the hem's bones.</summary>
    public const float KneeHeight = .285f;

    private static readonly Bone[] parents = new Bone[BoneCount];
    private static readonly Vector3[] upright = new Vector3[BoneCount];
    private readonly Vector3[] rest;

    static Skeleton()
    {
        Set(Bone.Root, Bone.Root, 0, 0, 0);
        Set(Bone.Hips, Bone.Root, 0, .50f, 0);
        Set(Bone.Chest, Bone.Hips, 0, .66f, 0);
        Set(Bone.Head, Bone.Chest, 0, .90f, 0);
        Set(Bone.Hat, Bone.Head, 0, 1.36f, 0);
        Set(Bone.HatTip, Bone.Hat, 0, 1.62f, -.06f);
        Set(Bone.HairBack, Bone.Head, 0, 1.16f, -.24f);
        Set(Bone.HairEnd, Bone.HairBack, 0, .92f, -.30f);
        Set(Bone.Jaw, Bone.Head, 0, 1.05f, .10f);
        Set(Bone.Cape1, Bone.Chest, 0, .86f, -.13f);
        Set(Bone.Cape2, Bone.Cape1, 0, .62f, -.19f);
        Set(Bone.Cape3, Bone.Cape2, 0, .38f, -.23f);
        Set(Bone.SkirtFront, Bone.Hips, 0, .48f, .08f);
        Set(Bone.SkirtBack, Bone.Hips, 0, .48f, -.08f);
        Set(Bone.Tail1, Bone.Hips, 0, .46f, -.12f);
        Set(Bone.Tail2, Bone.Tail1, 0, .44f, -.32f);
        Set(Bone.Tail3, Bone.Tail2, 0, .46f, -.52f);
        foreach (Side s in Side.Both)
        {
            Set(s.Hair, Bone.Head, s.Sign * .27f, 1.18f, -.06f);
            Set(s.Ear, Bone.Head, s.Sign * .27f, 1.20f, -.02f);
            Set(s.Arm, Bone.Chest, s.Sign * .165f, .835f, 0);
            Set(s.Fore, s.Arm, s.Sign * .235f, .675f, 0);
            Set(s.Hand, s.Fore, s.Sign * .285f, .52f, .01f);
            Set(s.Item, s.Hand, s.Sign * .295f, .475f, .02f);
            Set(s.Leg, Bone.Hips, s.Sign * .095f, .46f, 0);
            Set(s.Shin, s.Leg, s.Sign * .105f, .27f, 0);
            Set(s.Foot, s.Shin, s.Sign * .11f, .09f, 0);
            Set(s.Pad, s.Arm, s.Sign * .19f, .86f, 0);
            Set(s.Wing, Bone.Chest, s.Sign * .06f, .78f, -.14f);
            Set(s.WingTip, s.Wing, s.Sign * .40f, .90f, -.20f);
            // Cloth around the legs: a quarter for each side of each leg, which bends once more at the knee.
            foreach (int ahead in (ReadOnlySpan<int>)[1, -1])
            {
                Bone skirt = SkirtOf(s.Sign, ahead), hem = HemOf(s.Sign, ahead);
                Set(skirt, Bone.Hips, s.Sign * .07f, .48f, ahead * .08f);
                Set(hem, skirt, s.Sign * .10f, KneeHeight, ahead * .15f);
            }
        }
        Upright = new(upright);

        static void Set(Bone bone, Bone parent, float x, float y, float z) => (parents[(int)bone], upright[(int)bone]) = (parent, new(x, y, z));
    }

    /// <summary>The skeleton of heroes and of everything that walks on two legs.</summary>
    public static Skeleton Upright { get; }

    internal Skeleton(ReadOnlySpan<Vector3> rest) => this.rest = rest.ToArray();

    public Vector3 this[Bone bone] => rest[(int)bone];

    /// <summary>Which quarter of a skirt lies on that side, 1 or -1, and before or behind the leg.</summary>
    public static Bone SkirtOf(float side, float ahead) => (Bone)((int)Bone.SkirtFrontR + (ahead > 0 ? 0 : 2) + (side < 0 ? 1 : 0));

    /// <summary>The bone of the skirt's hem there.</summary>
    public static Bone HemOf(float side, float ahead) => (Bone)((int)SkirtOf(side, ahead) + (int)Bone.HemFrontR - (int)Bone.SkirtFrontR);

    /// <summary>The root is its own parent.</summary>
    public static Bone ParentOf(Bone bone) => parents[(int)bone];

    /// <summary>Where the bone lies as seen from its parent.</summary>
    public Vector3 Offset(Bone bone) => bone == Bone.Root ? rest[0] : rest[(int)bone] - rest[(int)ParentOf(bone)];

    /// <summary>The skeleton with some bones elsewhere.</summary>
    internal Skeleton With(params ReadOnlySpan<(Bone Bone, Vector3 At)> moved)
    {
        var copy = new Skeleton(rest);
        foreach ((Bone bone, Vector3 at) in moved) copy.rest[(int)bone] = at;
        return copy;
    }
}
