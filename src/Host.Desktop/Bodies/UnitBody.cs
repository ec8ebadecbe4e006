using System.Numerics;
using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>
/// A unit's meshes on the graphics card, each made when it is first needed. Far away one with a quarter of the triangles looks the same,
/// and a shadow needs hardly any.
/// </summary>
/// <param name="isClose">Seen from near first.</param>
internal sealed class UnitBody(UnitSpec spec, bool isClose = false)
{
    private const float RoundDetail = 1.4f, FarDetail = .6f, TinyDetail = .35f, ShadowCell = .1f, LargeShadowCell = .045f;
    private MeshBuffer? round, near, far, tiny, shadow, largeShadow;
    private float? halfWidth;
    private (int Bone, Vector3 Low, Vector3 High)[]? limbs;

    /// <summary>With the mesh that is needed first; the rest is the same whatever the detail.</summary>
    public UnitModel Model { get; } = UnitModel.Build(spec, isClose ? LargestDetail(spec) : TinyDetail);
    public float HalfWidth => halfWidth ??= spec.IsPerson ? 0 : Model.HalfWidth;
    public int LastSeen { get; set; }
    public bool Freed { get; private set; }

    /// <summary>For whoever fills much of the picture.</summary>
    public MeshBuffer Round => spec.IsPerson ? round ??= new((isClose ? Model : UnitModel.Build(spec, RoundDetail)).Mesh) : Near;
    public MeshBuffer Near => near ??= new((isClose && !spec.IsPerson ? Model : UnitModel.Build(spec)).Mesh);
    public MeshBuffer Far => far ??= new(UnitModel.Build(spec, FarDetail).Mesh);
    public MeshBuffer Tiny => tiny ??= new((isClose ? UnitModel.Build(spec, TinyDetail) : Model).Mesh);
    public MeshBuffer Shadow => shadow ??= new(Model.Mesh.Coarse(ShadowCell, FloatsBehind));
    public MeshBuffer LargeShadow => spec.IsPerson ? largeShadow ??= new(Model.Mesh.Coarse(LargeShadowCell, FloatsBehind)) : Tiny;

    /// <summary>How far each part that throws a shadow reaches, as it hangs from its bone.</summary>
    public ReadOnlySpan<(int Bone, Vector3 Low, Vector3 High)> Limbs => limbs ??=
    [
        .. Model.Mesh.Parts.SelectMany(static part => part.Vertices)
            .Where(corner => !FloatsBehind(corner.Bone))
            .GroupBy(static corner => (int)corner.Bone, static corner => corner.Position)
            .Select(static limb => (limb.Key, limb.Aggregate(Vector3.Min), limb.Aggregate(Vector3.Max))),
    ];

    /// <summary>Makes what a large picture needs, and tells whether that was anything.</summary>
    public bool MakeLargest()
    {
        bool isNew = (spec.IsPerson ? round : near) is null;
        (_, _) = (Round, LargeShadow);
        return isNew;
    }

    // Persons are looked at longest: no corner shows in their outlines.
    private static float LargestDetail(UnitSpec spec) => spec.IsPerson ? RoundDetail : 1;

    // The shadow of a person's wings, or of the light around him, lies apart from his own and would be taken for a stain.
    private bool FloatsBehind(byte bone) => spec.IsPerson && (Bone)bone is Bone.WingR or Bone.WingTipR or Bone.WingL or Bone.WingTipL;

    public void Free()
    {
        Freed = true;
        round?.Free();
        near?.Free();
        far?.Free();
        tiny?.Free();
        shadow?.Free();
        largeShadow?.Free();
    }
}
