/*
 * The camera hangs from a target object on the map, created in OnStart, so moving the target moves
 * the view. Each late frame, CameraUpdate applies momentum and zoom, then InputProcessing passes
 * fingers to OnDrag or OnZoom. These only set moveMomentum and desiredDistance, except that a
 * brisk drag moves the target at once.
 */
using System.Numerics;
using Host;

/// <summary>A camera over a map: one finger moves it, two zoom.</summary>
public class MovingCamera : Component
{
    // Squared: a drag moves at once from the first on, and glides on down to the second.
    private const float BriskDrag = 500, Resting = 0.2f;
    private const float MouseStep = 0.1f, WheelPace = 200;

    [Set] public bool active = true;

    /// <summary>The least and the greatest x and z of the point at which it looks.</summary>
    [Set] public Vector2 boundaryFrom = new(-1500), boundaryTo = new(1500);
    [Set] public float moveFriction = 0.9f, curDistance = 75, maxDistance = 125, minDistance = 30, zoomRate = 0.2f, zoomDampening = 10;

    public Action<Pointer>? OnDrag;
    public Action<Pointer, Pointer>? OnZoom;

    private Transform target = null!;
    private float currentDistance, desiredDistance;
    /// <summary>
    /// Zoom in percent, from 1 at the nearest to 101 at the farthest.
    /// </summary>
    private int currentZoomRatio = 100;
    private Vector3 moveMomentum;

    public virtual void CheckBoundary()
    {
        // The vector's Y holds the map's z here, and the height is left alone.
        var inside = Vector2.Clamp(new(target.Position.X, target.Position.Z), boundaryFrom, boundaryTo);
        target.Position = new(inside.X, target.Position.Y, inside.Y);
    }

    public virtual void Initialize() => SetNormalMode();

    /// <summary>
    /// Replaces both handlers, so custom ones must be set after this.
    /// </summary>
    public virtual void SetNormalMode() => (OnDrag, OnZoom) = (CamPanningTouch, CamZoommingTouch);

    /// <summary>For whoever wants the mouse to move it in finer steps than a finger does.</summary>
    public virtual void CamPanningMouse()
    {
        if (Controls.Pointers is [var mouse]) Pan(mouse.Delta * MouseStep, Resting);
    }

    /// <summary>For whoever wants the wheel to zoom.</summary>
    public virtual void CamZoommingMouse() => Zoom(Controls.Scroll * MouseStep * QelTime.DeltaTime * WheelPace);

    protected virtual void CamPanningTouch(Pointer finger) => Pan(finger.Delta, BriskDrag);

    protected virtual void CamZoommingTouch(Pointer a, Pointer b)
    {
        // Stops the glide, so the map doesn't slide during a pinch.
        moveMomentum = Vector3.Zero;
        // Compares the fingers' gap now with that before their last move. Spreading by 50 gives
        // 0.5, which at a zoomRate of 0.2 turns 75 into 67.5.
        Zoom((Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta)) / 100);
    }

    protected virtual void CameraUpdate()
    {
        // The nearer the camera, the sooner the glide dies: at a ratio of 50, a friction of 0.9
        // leaves 0.45 per frame.
        moveMomentum = moveMomentum.LengthSquared() > Resting ? moveMomentum * (moveFriction * currentZoomRatio / 100) : Vector3.Zero;
        target.Translate(moveMomentum);
        if (MathF.Abs(desiredDistance - currentDistance) <= 0.1f) return;
        // The cap at 1 keeps a long frame from overshooting the goal.
        currentDistance = float.Lerp(currentDistance, desiredDistance, MathF.Min(QelTime.DeltaTime * zoomDampening, 1));
        Transform.Position = target.Position - Transform.Forward * currentDistance;
        // At 75 between 30 and 125 this gives 48. The added 1 keeps the glide's factor above zero
        // at the nearest point.
        currentZoomRatio = (int)((currentDistance - minDistance) / (maxDistance - minDistance) * 100) + 1;
    }

    protected virtual void InputProcessing()
    {
        if (!active || !GetComponent<Camera>()!.Enabled) return;
        if (Controls.Pointers is [var a, var b]) OnZoom?.Invoke(a, b);
        else if (Controls.Pointers is [var finger]) OnDrag?.Invoke(finger);
    }

    protected override void OnStart()
    {
        Initialize();
        target = new SceneObject("CameraControlObject").Transform;
        // Takes only the heading, so the target stays upright however steeply the camera looks
        // down.
        target.WorldAngles = new(0, Transform.WorldAngles.Y, 0);
        Transform.SetParent(target);
        Transform.Position = -Transform.Forward * curDistance;
        // Equal values, so no zoom runs at the start.
        currentDistance = desiredDistance = curDistance;
    }

    protected override void OnLateFrame()
    {
        CameraUpdate();
        InputProcessing();
    }

    private void Pan(Vector2 dragged, float brisk)
    {
        // Reversed, so that the map follows the finger. A drag of 30 gives 900, above BriskDrag,
        // and moves at once; one of 20 gives 400 and waits for CameraUpdate.
        moveMomentum = new(-dragged.X, 0, -dragged.Y);
        if (moveMomentum.LengthSquared() > brisk) target.Translate(moveMomentum);
    }

    /// <summary>
    /// Positive values bring the camera closer; the clamp holds the goal within its limits.
    /// </summary>
    private void Zoom(float closer) => desiredDistance = Math.Clamp(desiredDistance * (1 - closer * zoomRate), minDistance, maxDistance);
}
