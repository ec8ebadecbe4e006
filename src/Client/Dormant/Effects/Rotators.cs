/*
 * Small components that turn or move their own object, each working alone. Their speeds are per
 * second and scaled by the frame's length, except in RotationAnimation, which adds a turn at each
 * fixed step.
 */
using System.Numerics;
using DesignConfig;
using Host;

/// <summary>Turns about the upright, also while the game stands still.</summary>
public sealed class AutoRotator : Component
{
    [Set] private float AnglePerSecond = 30;

    /// <summary>
    /// The frame's length is capped at a third of a second, so a long stall turns it by 10 degrees
    /// at most at the default speed.
    /// </summary>
    protected override void OnFrame() =>
        Transform.LocalAngles += new Vector3(0, MathF.Min(Clock.UnscaledDelta, 1 / 3f) * AnglePerSecond, 0);
}

/// <summary>Degrees a second about each of its axes.</summary>
public sealed class RotationPlan : Component
{
    [Set] private Vector3 speed_ = new(0, 0, 100);

    protected override void OnFrame() => Transform.Rotate(speed_ * Clock.Delta);
}

/// <summary>Swings to and fro.</summary>
public sealed class RotationAnimation : Component
{
    public enum RotationVectorEnum { X, Y, Z }

    [Set] private RotationVectorEnum RotationVector = RotationVectorEnum.Z;
    [Set] private float speed = 0.25f, intensity = 2, timeOffset;
    [Set] public Curve rotationCurve = new() { Keys = [new(0, 0), new(0.5f, 0.1f), new(1, 0)] };

    protected override void OnFixedStep()
    {
        // The whole part counts the swings and the rest is the place within one; even swings turn
        // the negative way. With the defaults, 6 s gives 1.5: swing 1, halfway, so the step is +2
        // * 0.1 = 0.2.
        float time = (Clock.Time + timeOffset) * speed, swing = MathF.Floor(time);
        var turn = Vector3.Zero;
        turn[(int)RotationVector] = (swing % 2 == 0 ? -1 : 1) * intensity * rotationCurve.Evaluate(time - swing);
        Transform.Rotate(turn);
    }
}

public sealed class PositionMover : Component
{
    [Set] private Vector3 direction_;
    [Set] private float speed_;

    /// <summary>
    /// The direction isn't normalized, so its length multiplies the speed.
    /// </summary>
    protected override void OnFrame() => Transform.LocalPosition += direction_ * (speed_ * Clock.Delta);
}

/// <summary>Rolls slowly about its sideways axis.</summary>
#pragma warning disable CS8981 // Templates name it so.
public sealed class rotate : Component
#pragma warning restore CS8981
{
    private const float DegreesASecond = 6;

    protected override void OnFrame() => Transform.Rotate(new Vector3(DegreesASecond * Clock.Delta, 0, 0));
}
