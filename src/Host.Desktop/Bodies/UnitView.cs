using System.Numerics;
using Art;
using Art.Clips;
using Art.Painting;
using Art.Units;

namespace Host.Desktop.Bodies;

/// <summary>What the drawing side keeps of one unit on the stage: its body and how it stands now.</summary>
internal sealed class UnitView
{
    private string model = "", faceName = "";
    private Expression? face;
    private Pose pose = null!;
    private ClipSet moves = null!;
    private int posedIn = -1;

    public UnitBody Body { get; private set; } = null!;
    public ReadOnlySpan<Vector4> Bones => pose.Rows;
    public Expression Expression { get; private set; }
    public int LastSeen { get; private set; }

    /// <summary>Once a frame, however many cameras see it.</summary>
    public void Pose(ModelRenderer unit, UnitStore store)
    {
        LastSeen = Clock.Frame;
        if (model != unit.Model)
        {
            model = unit.Model;
            Body = store.Get(model);
            pose = new Pose(Body.Model);
            moves = ClipSet.Named(Body.Model.Moves);
            posedIn = -1;
        }
        if (posedIn == Clock.Frame) return;
        posedIn = Clock.Frame;
        store.Get(model);
        if (faceName != unit.Face)
        {
            faceName = unit.Face;
            face = Enum.TryParse<Expression>(faceName, ignoreCase: true, out var given) ? given : null;
        }
        var animator = unit.GetComponentInParent<Animator>(includeInactive: true);
        Playing now = new(moves["idle"], Clock.Time / moves["idle"].Length), before = default;
        float fade = 1;
        if (animator != null && animator.Layer(0) is { State.Length: > 0 } layer)
        {
            now = new(moves[layer.State], Phase(layer.Time, layer.Clip));
            if (layer.Previous is { } previous) (before, fade) = (new(moves[Short(previous.Name)], Phase(layer.PreviousTime, previous)), layer.Blend);
        }
        pose.Show(unit.Transform.ToWorld, moves, Clock.Time, now, before, fade);
        Expression = face ?? now.Clip.FaceAt(now.Phase);
    }

    public Vector4 FaceRegion => Faces.Region(Body.Model.Face, Expression);

    private static float Phase(float time, ClipInfo clip) => clip.Length <= 0 ? 1 : time / clip.Length;

    private static string Short(string name) => name[(name.LastIndexOf('/') + 1)..];
}
