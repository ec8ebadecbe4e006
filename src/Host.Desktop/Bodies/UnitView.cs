using System.Numerics;
using Art;
using Art.Clips;
using Art.Painting;
using Art.Units;
using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>What the drawing side keeps of one unit on the stage: its body and how it stands now.</summary>
internal sealed class UnitView
{
    private static readonly Bone[] loose = [Bone.Head, Bone.ArmR, Bone.ForeR, Bone.ArmL, Bone.ForeL, Bone.LegR, Bone.ShinR, Bone.LegL, Bone.ShinL, Bone.Tail1];

    private static readonly Bone[] legs = [Bone.LegR, Bone.LegL];

    private readonly Springs springs = new();
    private string model = "", faceName = "";
    private Expression? face;
    private Pose pose = null!;
    private ClipSet moves = null!;
    private Expression expression;
    private Matrix4x4 stands;
    private int posedIn = -1, carriedIn = -1;
    private (Vector3 Feet, Vector3 Head) carried;
    private float height, small = Small, middling = Middling, large = Large; // in pixels

    // Pixels of height below which a unit counts as small. Without a graphics card a crowd of twenty costs more than a place, so more do.
    private const float Small = 170, SmallInCrowd = 205;

    // Pixels of height up to which light can be worked out at the corners, a mesh may have fewer triangles, and it needn't be round.
    private const float LitAtCorners = 215, Middling = 300, MiddlingInCrowd = 900, Large = 400;

    private const string Idle = "idle", Ready = "ready", Struck = "hit";

    // Of a recoil, the moment at which the body is bent farthest, and how much of it is seen while a blow of one's own is under way.
    private const float Bent = .24f, WhileStriking = .35f;

    // Seconds after a blow's end until somebody is on his guard again.
    private const float BackOnGuard = .2f;

    // The highest step of whoever has short legs, whose feet would be before his face.
    private const string Stubby = "stubby";
    private const float HighestFoot = 8;
    private static readonly string[] blows = ["attack", "skill"];

    // The largest share by which some shift their weight faster than others.
    private const float Pace = .3f;

    public UnitBody Body { get; private set; } = null!;

    /// <summary>The unit covers so few pixels that its corners can be lit in their place.</summary>
    public bool IsSmall => height < LitAtCorners;

    /// <summary>A person so near that one sees what his clothes and his hair are made of.</summary>
    public bool IsFine => height >= MathF.Max(middling, Large) && Body.Model.Spec.IsPerson;

    /// <summary>The mesh that suits its size in the present picture.</summary>
    public MeshBuffer Mesh => height < small ? Body.Tiny : height < middling ? Body.Far : height < large ? Body.Near : Body.Round;

    /// <summary>The mesh that is widened to an outline. Around small bodies nobody misses corners, and a machine without a card is spared many.</summary>
    public MeshBuffer OutlineMesh => Gl.Software && IsSmall ? Body.Tiny : Mesh;

    /// <summary>The mesh that suits its shadow.</summary>
    public MeshBuffer Shadow => height < Middling ? Body.Shadow : Body.LargeShadow;

    public ReadOnlySpan<Vector4> Bones => pose.Rows;
    public Vector4 FaceRegion => Faces.Region(Body.Model.Face, expression);

    /// <summary>Once a frame, however many cameras see the unit.</summary>
    public void Follow(ModelRenderer unit, UnitStore store)
    {
        if (model != unit.Model || Body.Freed)
        {
            model = unit.Model;
            Take(store.Get(model));
            posedIn = carriedIn = -1;
        }
        Body.LastSeen = Clock.Frame;
        if (posedIn == Clock.Frame) return;
        bool wasSolved = posedIn == Clock.Frame - 1;
        posedIn = Clock.Frame;
        if (faceName != unit.Face)
        {
            faceName = unit.Face;
            face = Enum.TryParse<Expression>(faceName, ignoreCase: true, out var given) ? given : null;
        }
        if (wasSolved && Clock.Time < unit.StillUntil)
        {
            expression = face ?? expression;
            Place(unit);
            return;
        }
        var now = Mix(unit);
        springs.Bend(unit, pose, wasSolved);
        Place(unit);
        expression = face ?? now.Clip.FaceAt(now.Phase);
    }

    /// <summary>How far its movement carries it now, before it is drawn. It is worked out once a frame.</summary>
    public (Vector3 Feet, Vector3 Head) WayOf(ModelRenderer unit)
    {
        if (carriedIn == Clock.Frame) return carried;
        carriedIn = Clock.Frame;
        if (Clock.Time >= unit.StillUntil) Mix(unit);
        var (place, body) = (unit.Transform.ToWorld, Body.Model);
        pose.Solve(place);
        var rest = (body.Skeleton[Bone.Head] + new Vector3(0, body.Hover, 0)) * body.Spec.Size;
        return carried = (FeetOf(unit), pose.Point(Bone.Head) - Vector3.Transform(rest, place));
    }

    /// <summary>How far the drawn movement has carried it.</summary>
    public Vector3 FeetOf(ModelRenderer unit) => Vector3.TransformNormal(pose.Offset(Bone.Root) * Body.Model.Spec.Size, unit.Transform.ToWorld);

    private Playing Mix(ModelRenderer unit)
    {
        var animator = unit.GetComponentInParent<Animator>(includeInactive: true);
        var idle = moves[Idle];
        Playing now = new(idle, Clock.Time / idle.Length), before = default;
        float fade = 1;
        if (animator != null && animator.Layer(0) is { State.Length: > 0 } layer)
        {
            now = new(moves[layer.State], Phase(layer.Time, layer.Clip));
            if (layer.Previous is { } previous) (before, fade) = (new(moves[layer.PreviousState], Phase(layer.PreviousTime, previous)), layer.Blend);
        }
        if (unit.Guard > 0)
        {
            if (before.Clip != null && Rests(before) > 0) before = OnGuard;
            float rests = Rests(now) * unit.Guard;
            if (rests > 0 && (fade >= 1 || now.Clip != idle)) (before, now, fade) = (now, OnGuard, rests);
            else if (rests > 0) now = OnGuard;
        }
        pose.Mix(moves, Clock.Time, now, before, fade);
        // Further layers move parts of the body on top, as a wave of the hand while walking.
        for (int i = 1; animator != null && i < animator.LayerCount; i++)
            if (animator.Layer(i) is { State.Length: > 0, Weight: > 0 } over)
                moves[over.State].AddTo(pose, Phase(over.Time, over.Clip), over.Weight * over.Blend);
        if (unit.Flinch > 0) moves[Struck].AddTo(pose, Bent, unit.Flinch * (now.Clip.Loops ? 1 : WhileStriking));
        pose.Turn(Bone.Head) += new Vector3(unit.HeadTurn, 0);
        for (int i = 0; unit.Flailing > 0 && i < loose.Length; i++)
            pose.Turn(loose[i]) += new Vector3(MathF.Sin(Clock.Time * 13 + i * 2), 0, MathF.Cos(Clock.Time * 9 + i * 5) / 2) * 32 * unit.Flailing;
        if (Body.Model.Moves == Stubby)
            foreach (var leg in legs) pose.Turn(leg).X = MathF.Max(pose.Turn(leg).X, HighestFoot);
        pose.Offset(Bone.Root) *= new Vector3(unit.Lunge, unit.Leap, unit.Lunge);
        return now;
    }

    // Each in a time of its own, so that a party doesn't sway as one.
    private Playing OnGuard
    {
        get
        {
            float own = Noise.Hash(Body.Model.Spec.Seed, 7);
            return new(moves[Ready], Clock.Time / moves[Ready].Length * (1 + Pace * own) + own);
        }
    }

    private static bool IsBlow(Clip clip) => Array.Exists(blows, kind => clip.Name.StartsWith(kind, StringComparison.Ordinal));

    // A blow's movement stays at its end until the next one begins. From 0 to 1: how long nothing has been under way.
    private static float Rests(Playing playing)
    {
        var (clip, phase) = playing;
        if (clip.Name == Idle) return 1;
        return IsBlow(clip) || clip.Name.StartsWith(Struck, StringComparison.Ordinal) ? Math.Clamp((phase - 1) * clip.Length / BackOnGuard, 0, 1) : 0;
    }

    private void Place(ModelRenderer unit)
    {
        pose.Solve(unit.Transform.ToWorld);
        foreach (var ghost in unit.Ghosts)
            if (ghost.Bones.Count == 0) Freeze(ghost, unit.Transform.Position);
    }

    /// <summary>Stands somewhere for good, as in a portrait.</summary>
    public void Stand(UnitBody body, in Matrix4x4 place, string clip = "breath", float phase = .3f, Expression mood = Expression.Calm)
    {
        Take(body);
        ChooseMesh(float.MaxValue);
        pose.Show(place, moves, phase, new(moves[clip], phase));
        (stands, expression) = (place, mood);
    }

    public void Stand(UnitBody body, in Matrix4x4 place, Posture posture) =>
        Stand(body, place, posture.Clip, posture.Phase, Enum.Parse<Expression>(posture.Face, ignoreCase: true));

    /// <summary>Bent knees and a bowed back would take some into the ground.</summary>
    public void RiseToGround()
    {
        if (Lowest(bodyOnly: true) is < 0 and var low) pose.Solve(stands * Matrix4x4.CreateTranslation(0, -low, 0));
    }

    /// <summary>How low it reaches as it stands now.</summary>
    /// <param name="bodyOnly">A weapon or a tail may touch the ground, and what isn't needed is put away below it.</param>
    public float Lowest(bool bodyOnly = false)
    {
        float lowest = float.MaxValue;
        foreach (var part in Body.Model.Mesh.Parts)
            foreach (ref readonly var corner in part.Vertices.AsSpan())
                if (!bodyOnly || (Bone)corner.Bone is <= Bone.Head or (>= Bone.LegR and <= Bone.FootL))
                    lowest = MathF.Min(lowest, Vector4.Dot(new(corner.Position, 1), Bones[corner.Bone * 3 + 1]));
        return lowest;
    }

    /// <summary>How far it goes to both sides and up as it stands now.</summary>
    public (float Left, float Right, float Top) Reach()
    {
        float left = float.MaxValue, right = float.MinValue, top = 0;
        foreach (var part in Body.Model.Mesh.Parts)
        {
            foreach (ref readonly var corner in part.Vertices.AsSpan())
            {
                var place = new Vector4(corner.Position, 1);
                float x = Vector4.Dot(place, Bones[corner.Bone * 3]), y = Vector4.Dot(place, Bones[corner.Bone * 3 + 1]);
                (left, right, top) = (MathF.Min(left, x), MathF.Max(right, x), MathF.Max(top, y));
            }
        }
        return (left, right, top);
    }

    /// <param name="pixels">How high a thing of height 1 is in the picture, at the unit's place.</param>
    /// <param name="inHaste">Corners may show in the outline even from near.</param>
    public void ChooseMesh(float pixels, bool inCrowd = false, bool inHaste = false) =>
        (height, small, middling, large) = (
            pixels * Body.Model.Height * Body.Model.Spec.Size,
            inCrowd ? SmallInCrowd : Small,
            inCrowd ? MiddlingInCrowd : Middling,
            inHaste ? float.MaxValue : Large
        );

    private void Freeze(Ghost ghost, Vector3 feet)
    {
        // The body may have gone on in frames that weren't drawn.
        var shift = ghost.Place - feet * ghost.Scale;
        for (int i = 0; i < Bones.Length; i++) ghost.Bones.Add(Bones[i] * ghost.Scale + Vector4.UnitW * shift[i % 3]);
    }

    private void Take(UnitBody body)
    {
        Body = body;
        pose = new Pose(body.Model);
        moves = ClipSet.Named(body.Model.Moves);
    }

    private static float Phase(float time, ClipInfo clip) => clip.Length <= 0 ? 1 : time / clip.Length;
}
