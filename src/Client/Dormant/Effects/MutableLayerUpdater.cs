/*
 * About ten times a second, compares the camera's place and view with the object's place, heights
 * left out, and sets the object's layer.
 */
using System.Numerics;
using Host;

namespace Rendering;

/// <summary>Puts an object on one layer while it stands before the camera, and on another once it is well beside it.</summary>
public sealed class MutableLayerUpdater : Component
{
    private const float Interval = 0.1f;

    [Set] public eLayer layer_ = eLayer.FadeAlpha, conditionLayer_ = eLayer.Map;
    [Set] public float minDistance_ = 5, minViewDot_ = 0.9f;

    private float wait;

    protected override void OnFrame()
    {
        // Without a main camera the wait stays used up, so the next frame tries again.
        if ((wait -= Clock.Delta) > 0 || Camera.Main is not { } camera) return;
        wait = Interval;
        Vector3 eye = Flat(camera.Transform.Position), own = Flat(Transform.Position), right = camera.Transform.Right;
        float lateral = MathF.Abs(Vector3.Dot(eye, right)) - MathF.Abs(Vector3.Dot(own, right));
        // A dot product of 0.9 allows about 26 degrees to either side.
        bool isAhead = Vector3.Dot(Flat(camera.Transform.Forward).Normalized(), (own - eye).Normalized()) >= minViewDot_;
        // An object that meets neither condition keeps the layer it has.
        if (isAhead || lateral < minDistance_ && GetComponent<FadeAlphaUpdator>() != null) SceneObject.Layer = (int)layer_;
        else if (lateral >= minDistance_) SceneObject.Layer = (int)conditionLayer_;
    }

    private static Vector3 Flat(Vector3 point) => point with { Y = 0 };
}
