using System.Numerics;
using Host;

/// <summary>What a blow does to a body, as one short curve: whoever strikes throws himself towards his target and comes back, whoever is
/// struck is thrown back, bends and stands up again.</summary>
internal struct BlowReaction
{
    // In seconds, metres and degrees. Whoever strikes is thrown half as far as whoever is struck.
    private const float ThrowTime = 0.06f, ReturnTime = 0.4f, Distance = 0.2f, Tilt = 12, ShareOfStriker = 0.5f;

    private float began, strength;

    /// <param name="side">To the right 1, to the left -1.</param>
    /// <param name="isStruck">Otherwise he strikes himself.</param>
    public static BlowReaction Begin(float side, bool isStruck, float strength = 1) =>
        new() { began = (float)Clock.Time, strength = side * strength * (isStruck ? 1 : ShareOfStriker) };

    /// <summary>How far the body is thrown now: up to 1 to the right, down to -1 to the left.</summary>
    private readonly float Share
    {
        get
        {
            float time = (float)Clock.Time - began, left = 1 - (time - ThrowTime) / ReturnTime;
            return strength == 0 || left <= 0 ? 0 : strength * (time < ThrowTime ? time / ThrowTime : left * left);
        }
    }

    public readonly float Flinch => MathF.Abs(Share);

    public readonly Vector3 Shift(Vector3 right) => right * (Share * Distance);

    public readonly Quaternion Turn(Vector3 right) =>
        Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, right), Share * Tilt * Angles.Degree);
}
