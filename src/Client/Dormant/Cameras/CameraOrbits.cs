using System.Numerics;
using Host;

/// <summary>Something that goes around a target.</summary>
public abstract class CameraOrbit : Component
{
    [Set] public Transform? target;

    protected void RotateAround(Vector3 centre, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(axis, degrees * Angles.Degree);
        Transform.Position = centre + Vector3.Transform(Transform.Position - centre, turn);
        Transform.Rotation = turn * Transform.Rotation;
    }
}

/// <summary>Looks down on the target at an angle, and keeps a backdrop before its eyes.</summary>
public class CameraAroundAngle : CameraOrbit
{
    [Set] public Transform? bgTarget;
    [Set] public float angle, dist = 50;

    private float curAngle;

    protected override void OnFrame()
    {
        if (target == null || angle == curAngle) return;
        curAngle = angle;
        RotateAround(target.Position, Vector3.UnitX, curAngle - Transform.LocalAngles.X);
        if (bgTarget != null) (bgTarget.Position, bgTarget.Rotation) = (Transform.Position + Transform.Forward * dist, Transform.Rotation);
    }
}

/// <summary>Circles the target at so many degrees a second.</summary>
public class CameraAroundRotator : CameraOrbit
{
    [Set] public float speed = 1;

    protected override void OnFrame()
    {
        if (target != null) RotateAround(target.Position, Vector3.UnitY, speed * Clock.Delta);
    }
}

/// <summary>Keeps looking at the target.</summary>
public class CameraRotateAroundTargetPos : CameraOrbit
{
    protected override void OnLateFrame()
    {
        if (target != null) Transform.LocalRotation = Angles.LookRotation(target.Position - Transform.Position);
    }
}
