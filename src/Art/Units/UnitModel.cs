using Art.Meshes;
using Art.Units.Creatures;
using Art.Units.Heroes;

namespace Art.Units;

/// <summary>A finished unit: one mesh on one skeleton, ready to be uploaded and posed.</summary>
/// <param name="Height">In model units at size 1, hat included; name tags and health bars go above.</param>
/// <param name="Moves">Name of the clip set that suits its body and weapon.</param>
/// <param name="Stride">How far its legs may swing, 1 = freely.</param>
/// <param name="Hover">How high it floats above the ground.</param>
public sealed record UnitModel(
    UnitSpec Spec, UnitColours Colours, MeshData Mesh, Skeleton Skeleton, FaceStyle Face, float Height, string Moves, float Stride, float Hover)
{
    /// <summary>All that <see cref="UnitSpec.Species"/> can be.</summary>
    public static IReadOnlyCollection<string> SpeciesNames => CreatureSpecies.Names;

    /// <summary>How high its lowest part is above the ground.</summary>
    public float Clearance =>
        MathF.Max(0, Hover + Mesh.Parts.SelectMany(static part => part.Vertices).Min(corner => corner.Position.Y + Skeleton[(Bone)corner.Bone].Y)) * Spec.Size;

    /// <summary>How high its head reaches with hat, horns and ears; weapons, wings and tails may be higher.</summary>
    public float Crown =>
        Mesh.Parts.SelectMany(static part => part.Vertices).Where(static corner => (Bone)corner.Bone is >= Bone.Head and <= Bone.EarL)
            .Select(corner => corner.Position.Y + Skeleton[(Bone)corner.Bone].Y).DefaultIfEmpty(Height).Max() * Spec.Size;

    /// <summary>How far its body reaches to the side, with its arms but without what it holds, wears or flies with.</summary>
    public float HalfWidth =>
        Mesh.Parts.SelectMany(static part => part.Vertices).Where(static corner => IsBody((Bone)corner.Bone))
            .Select(corner => MathF.Abs(corner.Position.X + Skeleton[(Bone)corner.Bone].X)).DefaultIfEmpty(0).Max() * Spec.Size;

    private static bool IsBody(Bone bone) => bone is <= Bone.Head or (>= Bone.ArmR and <= Bone.FootL and not Bone.ItemR and not Bone.ItemL);

    /// <param name="detail">1 for close views; .6 has less than half the triangles and looks the same on a battlefield.</param>
    public static UnitModel Build(UnitSpec spec, float detail = 1)
    {
        var draft = new UnitDraft(spec, detail);
        if (spec.IsPerson) HeroSculptor.Sculpt(draft);
        else CreatureSpecies.Sculpt(draft, spec.Species);
        return draft.Finish();
    }
}
