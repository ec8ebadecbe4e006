using System.Numerics;
using Host;

/// <summary>What a blow does to a body, as one short curve: whoever strikes throws himself towards his target and comes back, whoever is
/// struck is thrown back, bends and stands up again.</summary>
internal struct BlowReaction
{
    // In seconds, metres and degrees. Whoever strikes goes half as far.
    private const float Out = 0.06f, Back = 0.4f, Far = 0.2f, Tips = 12, Strikers = 0.5f;

    private float since, hard;

    /// <param name="side">To the right 1, to the left -1.</param>
    /// <param name="isStruck">Otherwise he strikes himself.</param>
    public static BlowReaction Begin(float side, bool isStruck, float hard = 1) =>
        new() { since = (float)Clock.Time, hard = side * hard * (isStruck ? 1 : Strikers) };

    /// <summary>From 0 to 1, with the side to which it goes.</summary>
    private readonly float Share
    {
        get
        {
            float time = (float)Clock.Time - since, left = 1 - (time - Out) / Back;
            return hard == 0 || left <= 0 ? 0 : hard * (time < Out ? time / Out : left * left);
        }
    }

    public readonly float Bends => MathF.Abs(Share);

    public readonly Vector3 Way(Vector3 right) => right * (Share * Far);

    public readonly Quaternion Tilt(Vector3 right) =>
        Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, right), Share * Tips * Angles.Degree);
}
