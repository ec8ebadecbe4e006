using System.Numerics;
using Host;

/// <summary>A camera over a map: one finger moves it, two zoom.</summary>
public class MovingCamera : Component
{
    // Squared: a drag moves at once from the first on, and glides on down to the second.
    private const float BriskDrag = 500, Resting = 0.2f;

    [Set] public bool active = true;

    /// <summary>The least and the greatest x and z of the point at which it looks.</summary>
    [Set] public Vector2 boundaryFrom = new(-1500), boundaryTo = new(1500);
    [Set] public float moveFriction = 0.9f, curDistance = 75, maxDistance = 125, minDistance = 30, zoomRate = 0.2f, zoomDampening = 10;

    private Transform target = null!;
    private float currentDistance, desiredDistance;
    private int currentZoomRatio = 100;
    private Vector3 moveMomentum;

    public virtual void CheckBoundary()
    {
        var inside = Vector2.Clamp(new(target.Position.X, target.Position.Z), boundaryFrom, boundaryTo);
        target.Position = new(inside.X, target.Position.Y, inside.Y);
    }

    protected virtual void CamPanningTouch(Pointer finger)
    {
        moveMomentum = new(-finger.Delta.X, 0, -finger.Delta.Y);
        if (moveMomentum.LengthSquared() > BriskDrag) target.Translate(moveMomentum);
    }

    protected virtual void CamZoommingTouch(Pointer a, Pointer b)
    {
        float widened = Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta);
        (moveMomentum, desiredDistance) = (Vector3.Zero, Math.Clamp(desiredDistance * (1 - widened * zoomRate / 100), minDistance, maxDistance));
    }

    protected virtual void CameraUpdate()
    {
        moveMomentum = moveMomentum.LengthSquared() > Resting ? moveMomentum * (moveFriction * currentZoomRatio / 100) : Vector3.Zero;
        target.Translate(moveMomentum);
        if (MathF.Abs(desiredDistance - currentDistance) <= 0.1f) return;
        currentDistance = float.Lerp(currentDistance, desiredDistance, MathF.Min(QelTime.DeltaTime * zoomDampening, 1));
        Transform.Position = target.Position - Transform.Forward * currentDistance;
        currentZoomRatio = (int)((currentDistance - minDistance) / (maxDistance - minDistance) * 100) + 1;
    }

    protected virtual void InputProcessing()
    {
        if (!active || !GetComponent<Camera>()!.Enabled) return;
        if (Controls.Pointers is [var a, var b]) CamZoommingTouch(a, b);
        else if (Controls.Pointers is [var finger]) CamPanningTouch(finger);
    }

    protected override void OnStart()
    {
        target = new SceneObject("CameraControlObject").Transform;
        target.WorldAngles = new(0, Transform.WorldAngles.Y, 0);
        Transform.SetParent(target);
        Transform.Position = -Transform.Forward * curDistance;
        currentDistance = desiredDistance = curDistance;
    }

    protected override void OnLateFrame()
    {
        CameraUpdate();
        InputProcessing();
    }
}
