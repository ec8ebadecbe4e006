namespace Art.Units;

/// <summary>
/// Every unit has these bones, whatever it looks like; a wolf's forelegs hang on the arm bones. The value is the index in the shader.
/// </summary>
public enum Bone : byte
{
    Root, Hips, Chest, Head, Hat, HatTip,
    HairBack, HairEnd, HairR, HairL, EarR, EarL, Jaw,
    ArmR, ForeR, HandR, ItemR,
    ArmL, ForeL, HandL, ItemL,
    LegR, ShinR, FootR,
    LegL, ShinL, FootL,
    Cape1, Cape2, Cape3,
    SkirtFront, SkirtBack,
    PadR, PadL,
    WingR, WingTipR, WingL, WingTipL,
    Tail1, Tail2, Tail3,
    SkirtFrontR, SkirtFrontL, SkirtBackR, SkirtBackL,
    HemFrontR, HemFrontL, HemBackR, HemBackL,
}

/// <summary>The bones of one side of the body and the side's sign on the x axis.</summary>
internal sealed record Side(int Sign, Bone Arm, Bone Fore, Bone Hand, Bone Item, Bone Leg, Bone Shin, Bone Foot, Bone Pad, Bone Hair, Bone Ear, Bone Wing, Bone WingTip)
{
    public static readonly Side Right = new(1, Bone.ArmR, Bone.ForeR, Bone.HandR, Bone.ItemR, Bone.LegR, Bone.ShinR, Bone.FootR, Bone.PadR, Bone.HairR, Bone.EarR, Bone.WingR, Bone.WingTipR);
    public static readonly Side Left = new(-1, Bone.ArmL, Bone.ForeL, Bone.HandL, Bone.ItemL, Bone.LegL, Bone.ShinL, Bone.FootL, Bone.PadL, Bone.HairL, Bone.EarL, Bone.WingL, Bone.WingTipL);
    public static readonly Side[] Both = [Right, Left];
}
