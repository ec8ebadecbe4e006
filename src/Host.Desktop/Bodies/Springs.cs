using System.Numerics;
using Art.Clips;
using Art.Units;

namespace Host.Desktop.Bodies;

/// <summary>Lets hair, capes and tails of one unit lag behind: each chain has one weight on a spring, which bends all its bones.</summary>
internal sealed class Springs
{
    private const float Step = 1 / 60f, Length = .35f, LongestFrame = .1f;

    private IReadOnlyList<BoneSpring>? settings;
    private Chain[] chains = [];
    private float due;

    /// <summary>Before the pose is solved; it goes by how the last two poses differ.</summary>
    public void Bend(ModelRenderer unit, Pose pose, bool wasSolved)
    {
        if (!ReferenceEquals(settings, unit.Springs)) chains = [.. (settings = unit.Springs).Select(Chain.Of)];
        var toBody = Quaternion.Inverse(unit.Transform.Rotation);
        int steps = (int)((due += MathF.Min(Clock.Delta, LongestFrame)) / Step);
        due -= steps * Step;
        foreach (var chain in chains)
        {
            var root = pose.Point(Skeleton.ParentOf(chain.Bones[0]));
            if (wasSolved && chain.Root is { } before) chain.Move(Vector3.Transform(root - before, toBody) / unit.Transform.WorldScale.Y, steps);
            chain.Root = wasSolved ? root : null;
            // What stands up leans the other way than what hangs.
            var turn = new Vector3(-chain.Lag.Y, 0, chain.Lag.X) * float.RadiansToDegrees(1 / Length) / chain.Bones.Length;
            foreach (var bone in chain.Bones) pose.Turn(bone) += bone == Bone.HatTip ? -turn : turn;
        }
    }

    private sealed class Chain(BoneSpring spring, Bone[] bones)
    {
        private Vector2 speed;

        public Bone[] Bones => bones;
        public Vector3? Root { get; set; }
        public Vector2 Lag { get; private set; }

        public static Chain Of(BoneSpring spring)
        {
            List<Bone> bones = [Enum.Parse<Bone>(spring.Bone)];
            for (var next = bones[0] + 1; (int)next < Skeleton.BoneCount && Skeleton.ParentOf(next) == next - 1; next++) bones.Add(next);
            return new(spring, [.. bones]);
        }

        public void Move(Vector3 moved, int steps)
        {
            Lag -= new Vector2(moved.X, moved.Z) * (1 - spring.Inertia);
            for (int i = 0; i < steps; i++) Lag += speed = speed * (1 - spring.Damping) - Lag * spring.Elasticity;
            float reach = 2 * Length * (1 - spring.Stiffness);
            if (Lag.Length() > reach) Lag *= reach / Lag.Length();
        }
    }
}
