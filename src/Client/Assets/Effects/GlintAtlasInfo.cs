using Host;

/// <summary>Which of the shared pictures an effect's layer can lie in. Each has a material of its own.</summary>
public enum eAtlasType
{
    none = -1,
    ab_atlas,
    ab_front_atlas,
    add_atlas,
    seq_atlas,
    z_ab_atlas,
    z_add_atlas,
    zwriteab_atlas,
    zwriteadd_atlas,
    lobby_ab_atlas,
    lobby_ab_front_atlas,
    lobby_add_atlas,
    lobby2_add_atlas,
    max,
}

/// <summary>Where a picture lies in the shared one; where it was before, as long as it hasn't been packed.</summary>
public class GlintAtlasInfo
{
    public static readonly Area Whole = new(0, 0, 1, 1);

    public Area initial = Whole;
    public Area atlas = Whole;
}
