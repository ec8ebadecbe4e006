using System.Numerics;
using Host;

/// <summary>One whole turn in so many seconds.</summary>
public sealed class AutoRotation : Component
{
    [Set] private float playTime_ = 1;
    [Set] private Vector3 axis_ = Vector3.UnitZ;

    protected override void OnFrame() => Transform.Rotate(axis_ * (360 * Clock.Delta / playTime_));
}
