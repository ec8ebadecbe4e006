/*
 * Plain settings without behaviour: motionType_ names one kind of motion, and each kind has fields
 * of its own, so changing the type leaves the other values intact.
 */
using System.Numerics;
using Host;

/// <summary>
/// None comes first and is therefore the default of a new instance.
/// </summary>
public enum eSplineMotionType { None, BrownianMotion, CyclicMotion, JitterMotion, SineMotion }

/// <summary>A wobble that an author can note for a path. Flights don't apply it.</summary>
public sealed class QelSplineMotionData
{
    public eSplineMotionType motionType_;
    /// <summary>
    /// A single number in new(...) fills all three axes.
    /// </summary>
    public Vector3 brownianPositionAmount_ = Vector3.One, brownianRotationAmount_ = new(10);
    public float brownianFrequency_ = 1;
    public int brownianOctaves_ = 2;
    public uint brownianRandomSeed_ = 9999;
    public Vector3 cyclicPositionAmount_ = Vector3.One, cyclicPositionFrequency_ = Vector3.One;
    public Vector3 cyclicRotationAmount_ = new(10), cyclicRotationFrequency_ = Vector3.One;
    public Vector3 jitterPositionAmount_ = new(0.1f), jitterRotationAmount_ = new(3);
    public uint jitterRandomSeed_ = 9999;
    public Vector3 sinePosition_ = new(0.1f), sineRotation_ = new(3), sineFrequency_ = new(10);
}
