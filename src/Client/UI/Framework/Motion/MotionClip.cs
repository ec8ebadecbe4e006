using System.Numerics;
using DesignConfig;
using Host;

/// <summary>What a clip changes on its object.</summary>
public enum MotionValue { X, Y, Turn, Size, Alpha }

/// <summary>A movement that was drawn up beforehand, with operations that are called on the way.</summary>
public sealed record MotionClip(string Name, float Length, bool Loops = false)
{
    public (MotionValue Value, Curve Curve)[] Tracks { get; init; } = [];

    /// <summary>The clip's events in the order of their times.</summary>
    public Host.ClipEvent[] Events { get; init; } = [];

    /// <summary>Puts an object where it is at that time.</summary>
    public void Sample(SceneObject on, float time)
    {
        foreach (var (value, curve) in Tracks) Apply(on, value, curve.Evaluate(time));
    }

    private static void Apply(SceneObject on, MotionValue value, float x)
    {
        var place = on.Transform;
        switch (value)
        {
            case MotionValue.X when place is UIRect rect: rect.AnchoredPosition = rect.AnchoredPosition with { X = x }; break;
            case MotionValue.Y when place is UIRect rect: rect.AnchoredPosition = rect.AnchoredPosition with { Y = x }; break;
            case MotionValue.X: place.LocalPosition = place.LocalPosition with { X = x }; break;
            case MotionValue.Y: place.LocalPosition = place.LocalPosition with { Y = x }; break;
            case MotionValue.Turn: place.LocalAngles = place.LocalAngles with { Z = x }; break;
            case MotionValue.Size: place.LocalScale = new Vector3(x); break;
            case MotionValue.Alpha: on.GetOrAddComponent<CanvasGroup>().Alpha = x; break;
        }
    }
}
