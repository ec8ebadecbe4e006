using System.Numerics;
using Art.Units;

namespace Art.Clips;

/// <summary>A clip and the place reached in it; phase 1 is its end.</summary>
public readonly record struct Playing(Clip Clip, float Phase);

/// <summary>
/// How one unit stands at one moment. Clear it, add clips, solve it; or let <see cref="Show"/> do all three. Nothing is allocated after the constructor.
/// </summary>
public sealed class Pose(UnitModel model)
{
    private readonly Vector3[] turns = new Vector3[Skeleton.BoneCount], offsets = new Vector3[Skeleton.BoneCount];

    private readonly float[] swells = new float[Skeleton.BoneCount];

    // The turns with what follows from them: how cloth and wings lie.
    private readonly Vector3[] bent = new Vector3[Skeleton.BoneCount];
    private readonly Matrix4x4[] places = new Matrix4x4[Skeleton.BoneCount];
    private readonly Vector4[] rows = new Vector4[Skeleton.BoneCount * 3];
    private readonly float ownTime = Noise.Hash(model.Spec.Seed, 5);

    private readonly bool hasBow = model.Moves == "bow";
    private readonly Vector3 stringCorner = model.Moves == "bow" ? CornerOfString(model) : default;

    // How far an arrow that lies on the bow is from its place at rest.
    private const float Nocked = .3f;

    // The middle of the string as seen from the hand that holds the bow.
    private static readonly Vector3 stringAtRest = new(0, .09f, 0);

    /// <summary>Degrees by which a cape may stand off before its weight draws it down.</summary>
    private const float FreeLift = 22;

    // How far cloth follows the thigh that lifts it in front or behind, and the one that leaves it, and its hem the shin. The rest hangs
    // down, so that the rear leg of a wide step comes out below.
    private const float Lifted = .84f, PushedBack = .50f, Drawn = .12f, HemPushed = .16f, Spread = .5f;

    // How far a body may lean before its clothes no longer hang straight down.
    private const float MostLean = 26;

    // In a wide step wings lie back, by so many degrees at most.
    private const float LaidBack = 62, WideStep = 70;

    /// <summary>Three rows for each bone, as the shader wants them: a point is (dot(p, row 0), dot(p, row 1), dot(p, row 2)) with p.w = 1.</summary>
    public ReadOnlySpan<Vector4> Rows => rows;

    /// <summary>Degrees around x, y and z.</summary>
    public ref Vector3 Turn(Bone bone) => ref turns[(int)bone];

    /// <summary>Distance from the bone's place at rest.</summary>
    public ref Vector3 Offset(Bone bone) => ref offsets[(int)bone];

    /// <summary>By which share the bone is larger than at rest, with all that hangs on it.</summary>
    public ref float Swell(Bone bone) => ref swells[(int)bone];

    public void Clear()
    {
        Array.Clear(swells);
        Array.Clear(turns);
        Array.Clear(offsets);
    }

    /// <summary>The whole layering, solved: see <see cref="Mix"/>.</summary>
    public void Show(in Matrix4x4 world, ClipSet moves, float clock, Playing now, Playing before = default, float fade = 1)
    {
        Mix(moves, clock, now, before, fade);
        Solve(world);
    }

    /// <summary>Stance and breath underneath, then the current clip, faded in over the one before. More clips may be added before <see cref="Solve"/>.</summary>
    /// <param name="clock">Running seconds, for breathing.</param>
    /// <param name="fade">0 shows only <paramref name="before"/>, 1 only <paramref name="now"/>.</param>
    public void Mix(ClipSet moves, float clock, Playing now, Playing before = default, float fade = 1)
    {
        Clear();
        if (before.Clip == null) fade = 1;
        float stance = now.Clip.StanceAt(now.Phase) * fade + (fade < 1 ? before.Clip!.StanceAt(before.Phase) * (1 - fade) : 0);
        moves.Stance.AddTo(this, clock / moves.Stance.Length, stance);
        moves.Breath.AddTo(this, clock / moves.Breath.Length + ownTime, .25f + .75f * stance);
        now.Clip.AddTo(this, now.Phase, fade);
        if (fade < 1) before.Clip!.AddTo(this, before.Phase, 1 - fade);
    }

    /// <summary>Turns what was added into the bones' places.</summary>
    public void Solve(in Matrix4x4 world)
    {
        turns.CopyTo(bent, 0);
        Cloth();
        if (model.Spec.IsPerson) LayWingsBack();
        float lift = CapeLift();
        for (int i = 0; i < places.Length; i++)
        {
            var bone = (Bone)i;
            Matrix4x4 local = Rotation(bent[i] - new Vector3(Fall(bone, lift), 0, 0));
            if (swells[i] != 0) local = Matrix4x4.CreateScale(1 + swells[i]) * local;
            if (i == 0) local *= Matrix4x4.CreateScale(model.Spec.Size);
            local.Translation = model.Skeleton.Offset(bone) + offsets[i];
            if (i == 0) local.Translation = (local.Translation + new Vector3(0, model.Hover, 0)) * model.Spec.Size;
            Matrix4x4 m = places[i] = bone == Skeleton.Light && model.Spec.IsAwakened ? Upright(bone)
                : bone == Skeleton.BowString && hasBow ? StringPlace()
                : bone is Bone.PadR or Bone.PadL ? local * ShoulderPlace(Skeleton.ParentOf(bone))
                : local * (i == 0 ? world : places[(int)Skeleton.ParentOf(bone)]);
            rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
    }

    /// <summary>A point that moves with a bone, in the world, after <see cref="Solve"/>.</summary>
    public Vector3 Point(Bone bone, Vector3 offset = default) => Vector3.Transform(offset, places[(int)bone]);

    /// <summary>
    /// Long robes shorten the step. Each quarter of a skirt gives way to its leg and hangs down from it; where one leg is ahead and the
    /// other behind, the cloth lies across between them.
    /// </summary>
    private void Cloth()
    {
        Approach(ref bent[(int)Bone.LegR].X, ref bent[(int)Bone.LegL].X);
        Approach(ref bent[(int)Bone.ShinR].X, ref bent[(int)Bone.ShinL].X);
        float down = -Math.Clamp(bent[(int)Bone.Root].X + bent[(int)Bone.Hips].X, -MostLean, MostLean);
        foreach (int ahead in (ReadOnlySpan<int>)[1, -1])
        {
            ref Vector3 middle = ref bent[(int)(ahead > 0 ? Bone.SkirtFront : Bone.SkirtBack)];
            float both = 0;
            foreach (Side side in Side.Both)
            {
                Vector3 leg = bent[(int)side.Leg];
                float upper = down + Follow(leg.X - down, ahead > 0 ? Lifted : PushedBack, Drawn), lower = down + Follow(leg.X + bent[(int)side.Shin].X - down, HemPushed, 0);
                bent[(int)Skeleton.SkirtOf(side.Sign, ahead)] = middle + new Vector3(upper, 0, leg.Z * Spread);
                bent[(int)Skeleton.HemOf(side.Sign, ahead)] = new(lower - upper, 0, 0);
                both += upper;
            }
            middle.X += both / 2;

            float Follow(float leg, float pushed, float drawn) => leg * (leg * ahead < 0 ? pushed : drawn);
        }
    }

    /// <summary>Seen from the side, spread wings would be no more than a line.</summary>
    private void LayWingsBack()
    {
        float back = LaidBack * Curve.Saturate(MathF.Abs(bent[(int)Bone.LegR].X - bent[(int)Bone.LegL].X) / WideStep - .4f);
        bent[(int)Bone.WingR].Y += back;
        bent[(int)Bone.WingL].Y -= back;
    }

    private float CapeLift() => MathF.Max(0, turns[(int)Bone.Hips].X + turns[(int)Bone.Chest].X + turns[(int)Bone.Cape1].X);

    /// <summary>A cape that is thrown up bends, and its lower parts hang.</summary>
    private static float Fall(Bone bone, float lift) => bone switch
    {
        Bone.Cape1 => MathF.Max(0, lift - FreeLift) * .62f,
        Bone.Cape2 or Bone.Cape3 => MathF.Min(lift, FreeLift + (lift - FreeLift) * .38f) * .36f,
        _ => 0,
    };

    /// <summary>Goes with the chest, but looks ahead as the feet do, however the body turns.</summary>
    private Matrix4x4 Upright(Bone bone)
    {
        var place = places[0];
        place.Translation = places[(int)Bone.Chest].Translation
            + Vector3.TransformNormal(Skeleton.Upright[bone] - Skeleton.Upright[Bone.Chest], place);
        return place;
    }

    /// <summary>What lies on a shoulder gives way to the arm, but stays on top of it when the arm is raised.</summary>
    private Matrix4x4 ShoulderPlace(Bone arm)
    {
        const float Share = .6f;
        var turn = Quaternion.CreateFromRotationMatrix(Rotation(turns[(int)arm]));
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        float half = axis.Length();
        if (half < .001f) return places[(int)arm];
        // The shoulder piece lies as at rest again when the arm points straight up.
        var place = Matrix4x4.CreateFromAxisAngle(axis / half, Share * 2 * half * turn.W);
        place.Translation = model.Skeleton.Offset(arm) + offsets[(int)arm];
        return place * places[(int)Skeleton.ParentOf(arm)];
    }

    /// <summary>Part of the bow, but in the archer's other hand while an arrow lies on it.</summary>
    private Matrix4x4 StringPlace()
    {
        var place = Matrix4x4.CreateTranslation(stringAtRest - stringCorner) * places[(int)Bone.ItemL];
        float drawn = Curve.Saturate(offsets[(int)Bone.Jaw].Length() / Nocked);
        if (drawn > 0) place.Translation += (places[(int)Bone.HandR].Translation - Point(Bone.ItemL, stringAtRest)) * drawn;
        return place;
    }

    /// <summary>Where the string's middle lies as seen from its own bone.</summary>
    private static Vector3 CornerOfString(UnitModel model)
    {
        Vector3 sum = default;
        int count = 0;
        foreach (var part in model.Mesh.Parts)
        {
            foreach (ref readonly var corner in part.Vertices.AsSpan())
                if (corner.Bone == (byte)Skeleton.BowString) (sum, count) = (sum + corner.Position, count + 1);
        }
        return count == 0 ? default : sum / count;
    }

    /// <summary>Draws both legs towards their middle, as far as the stride is limited.</summary>
    private void Approach(ref float right, ref float left)
    {
        float middle = (right + left) / 2;
        (right, left) = (middle + (right - middle) * model.Stride, middle + (left - middle) * model.Stride);
    }

    /// <summary>Around z first, then x, then y.</summary>
    private static Matrix4x4 Rotation(Vector3 degrees)
    {
        if (degrees == Vector3.Zero) return Matrix4x4.Identity;
        (float sx, float cx) = MathF.SinCos(degrees.X * Curve.Degree);
        (float sy, float cy) = MathF.SinCos(degrees.Y * Curve.Degree);
        (float sz, float cz) = MathF.SinCos(degrees.Z * Curve.Degree);
        return new(
            cz * cy + sz * sx * sy, sz * cx, -cz * sy + sz * sx * cy, 0,
            -sz * cy + cz * sx * sy, cz * cx, sz * sy + cz * sx * cy, 0,
            cx * sy, -sx, cx * cy, 0,
            0, 0, 0, 1);
    }
}
