using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>
/// A unit's meshes on the graphics card, each made when it is first needed. Far away one with a quarter of the triangles looks the same,
/// and a shadow needs hardly any.
/// </summary>
/// <param name="isClose">It will be seen from near first.</param>
internal sealed class UnitBody(UnitSpec spec, bool isClose = false)
{
    private const float RoundDetail = 1.4f, FarDetail = .6f, TinyDetail = .35f, ShadowCell = .1f;
    private MeshBuffer? near, far, tiny, shadow;

    /// <summary>With the mesh that is needed first; the rest is the same whatever the detail.</summary>
    public UnitModel Model { get; } = UnitModel.Build(spec, isClose ? NearDetail(spec) : TinyDetail);
    public int LastSeen { get; set; }
    public bool Freed { get; private set; }

    public MeshBuffer Near => near ??= new((isClose ? Model : UnitModel.Build(spec, NearDetail(spec))).Mesh);
    public MeshBuffer Far => far ??= new(UnitModel.Build(spec, FarDetail).Mesh);
    public MeshBuffer Tiny => tiny ??= new((isClose ? UnitModel.Build(spec, TinyDetail) : Model).Mesh);
    public MeshBuffer Shadow => shadow ??= new(Model.Mesh.Coarse(ShadowCell));

    // Persons are looked at longest: no corner shows in their outlines.
    private static float NearDetail(UnitSpec spec) => spec.IsPerson ? RoundDetail : 1;

    public void Free()
    {
        Freed = true;
        near?.Free();
        far?.Free();
        tiny?.Free();
        shadow?.Free();
    }
}
