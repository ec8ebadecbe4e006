using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>A unit's model on the graphics card. Far away a mesh with less than half the triangles looks the same.</summary>
internal sealed class UnitBody(UnitModel model)
{
    private const float FarDetail = .6f, TinyDetail = .35f;
    private MeshBuffer? near, far, tiny;

    public UnitModel Model => model;
    public int LastSeen { get; set; }
    public bool Freed { get; private set; }

    public MeshBuffer Near => near ??= new(model.Mesh);
    public MeshBuffer Far => far ??= new(UnitModel.Build(model.Spec, FarDetail).Mesh);
    public MeshBuffer Tiny => tiny ??= new(UnitModel.Build(model.Spec, TinyDetail).Mesh);

    public void Free()
    {
        Freed = true;
        near?.Free();
        far?.Free();
        tiny?.Free();
    }
}
