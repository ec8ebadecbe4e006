using System.Numerics;
using Art.Units;

namespace Art.Clips;

/// <summary>One bone's turning around, or moving along, one axis.</summary>
internal sealed record Track(Bone Bone, int Axis, bool Moves, Keys Keys)
{
    public void AddTo(Pose pose, float phase, float weight)
    {
        ref Vector3 target = ref Moves ? ref pose.Offset(Bone) : ref pose.Turn(Bone);
        target[Axis] += Keys.At(phase) * weight;
    }
}
