using System.Numerics;

namespace Art.Units;

/// <summary>
/// A body build: a scale for each bone. Everything is modelled on the plain body and stretched afterwards,
/// so clothes, weapons and clips fit every build.
/// </summary>
internal sealed class BodyShape
{
    /// <summary>How far the head is above the collar, so that people have a neck.</summary>
    private const float Neck = .005f;

    private readonly Vector3[] scales = new Vector3[Skeleton.BoneCount];

    public static readonly BodyShape Plain = new();

    public static readonly BodyShape Slim = new()
    {
        Torso = new(.93f, .99f, .93f),
        Arms = new(.88f, .97f, .88f),
        Legs = new(.90f, 1.02f, .90f),
        Head = .98f,
    };

    public static readonly BodyShape Broad = new()
    {
        Torso = new(1.24f, 1.02f, 1.16f),
        Arms = new(1.26f, 1.03f, 1.26f),
        Legs = new(1.20f, .92f, 1.18f),
        Hands = 1.18f,
        Head = .97f,
    };

    public static readonly BodyShape Tall = new()
    {
        Torso = new(1.05f, 1.13f, 1.02f),
        Arms = new(1.02f, 1.15f, 1.02f),
        Legs = new(1.02f, 1.30f, 1.02f),
        Head = .94f,
    };

    public static readonly BodyShape Stout = new()
    {
        Torso = new(1.56f, 1, 1.66f),
        Arms = new(1.26f, .95f, 1.26f),
        Legs = new(1.46f, .84f, 1.46f),
        Hands = 1.14f,
    };

    public static readonly BodyShape Small = new()
    {
        Torso = new(.86f, .88f, .88f),
        Arms = new(.84f, .86f, .84f),
        Legs = new(.88f, .80f, .88f),
        Head = 1.04f,
    };

    public static BodyShape Of(BodyBuild build) => build switch
    {
        BodyBuild.Broad => Broad,
        BodyBuild.Tall => Tall,
        BodyBuild.Stout => Stout,
        BodyBuild.Small => Small,
        _ => Slim,
    };

    private BodyShape() => Array.Fill(scales, Vector3.One);

    public Vector3 this[Bone bone] => scales[(int)bone];

    private Vector3 Torso { init => Set(value, Bone.Hips, Bone.Chest, Bone.Cape1, Bone.WingR, Bone.WingL); }
    private Vector3 Arms { init => Set(value, Bone.ArmR, Bone.ForeR, Bone.ArmL, Bone.ForeL, Bone.PadR, Bone.PadL); }
    private float Hands { init => Set(new(value), Bone.HandR, Bone.HandL); }
    private float Head { init => Set(new(value), Bone.Head, Bone.Hat, Bone.HatTip, Bone.HairBack, Bone.HairEnd, Bone.HairR, Bone.HairL, Bone.EarR, Bone.EarL, Bone.Jaw); }

    private Vector3 Legs
    {
        init
        {
            Set(value, Bone.LegR, Bone.ShinR, Bone.LegL, Bone.ShinL, Bone.Cape2, Bone.Cape3, Bone.SkirtFront, Bone.SkirtBack);
            for (Bone cloth = Bone.SkirtFrontR; cloth <= Bone.HemBackL; cloth++) Set(value, cloth);
            Set(new(value.X, 1, value.Z), Bone.FootR, Bone.FootL);
        }
    }

    /// <summary>The stretched skeleton, standing on the ground again, and how much higher the head is than before.</summary>
    public (Skeleton Skeleton, float Lift) Fit(Skeleton plain)
    {
        if (this == Plain) return (plain, 0);
        var rest = new Vector3[Skeleton.BoneCount];
        foreach (Bone bone in Enum.GetValues<Bone>())
        {
            Bone parent = Skeleton.ParentOf(bone);
            rest[(int)bone] = bone == Bone.Root ? default : rest[(int)parent] + this[parent] * plain.Offset(bone);
            if (bone == Bone.Head) rest[(int)bone].Y += Neck;
        }
        Vector3 lift = new(0, plain[Bone.FootR].Y - rest[(int)Bone.FootR].Y, 0);
        for (int i = 1; i < rest.Length; i++) rest[i] += lift;
        return (new Skeleton(rest), rest[(int)Bone.Head].Y - plain[Bone.Head].Y);
    }

    private void Set(Vector3 scale, params ReadOnlySpan<Bone> bones)
    {
        foreach (Bone bone in bones) scales[(int)bone] = scale;
    }
}
