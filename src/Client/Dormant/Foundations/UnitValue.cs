/*
 * Pairs a number with the index of a unit.
 */
namespace DesignConfig;

public sealed class UnitValue
{
    public int unitIndex_;
    public float value_;
}
