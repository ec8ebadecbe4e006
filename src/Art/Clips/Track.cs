using Art.Units;

namespace Art.Clips;

/// <summary>One bone's turning around, or moving along, one axis, or its growing.</summary>
/// <param name="Axis">The axis's place in <see cref="Axes"/>.</param>
internal sealed record Track(Bone Bone, int Axis, Keys Keys)
{
    public const string Axes = "xyzXYZS";

    public void AddTo(Pose pose, float phase, float weight)
    {
        float value = Keys.At(phase) * weight;
        if (Axis < 3) pose.Turn(Bone)[Axis] += value;
        else if (Axis < 6) pose.Offset(Bone)[Axis - 3] += value;
        else pose.Swell(Bone) += value;
    }
}
