using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;

public static partial class MethodExtensionForScenelet
{
    /// <summary>The point that a camera shows in the same place as another camera shows the given one.</summary>
    public static Vector3 WorldPointToUI(this Camera fromCamera, Vector3 fromPos, Camera toCamera) =>
        toCamera.ViewportToWorld(fromCamera.WorldToViewport(fromPos));

    public static Vector3 UIWorldTo3DWorldPoint(this Camera fromCamera, Vector3 fromPos, Camera toCamera) =>
        fromCamera.WorldPointToUI(fromPos, toCamera);

    /// <summary>Whether the target is in front of the camera, near enough, and the first thing on the way from the main camera is on its
    /// layer.</summary>
    public static bool CheckLineOfSight(this Camera fromCamera, SceneObject target, int sightlayerMask, float dist)
    {
        var there = target.Transform.Position;
        var way = there - fromCamera.Transform.Position;
        if (Angles.Between(fromCamera.Transform.Forward, way) > fromCamera.FieldOfView || way.LengthSquared() >= dist * dist) return false;
        var main = Camera.Main;
        if (main == null) return false;
        var eye = main.Transform.Position;
        float length = Vector3.Distance(eye, there);
        return length > 0
            && Volume.Cast(new Ray(eye, (there - eye) / length), out var hit, length, sightlayerMask)
            && hit.Volume.SceneObject.Layer == target.Layer;
    }

    /// <summary>Goes so far from the start, at least 0.1, and never past the end.</summary>
    public static Vector3 LerpByDistance(this Vector3 start, Vector3 end, float dist)
    {
        float distance = Vector3.Distance(start, end);
        return distance == 0 ? start : start + (end - start) * (MathF.Min(distance, MathF.Max(dist, 0.1f)) / distance);
    }

    public static Vector3 LerpByDistancePercent(this Vector3 start, Vector3 end, float percent) => start + (end - start) * percent;
    private static readonly List<Transform> foundChildren_ = new(64);

    public static void CopyLayerAndTag(this Component source, SceneObject? child)
    {
        if (child == null) return;
        child.Layer = source.SceneObject.Layer;
        child.Tag = source.SceneObject.Tag;
    }

    public static Transform[] FindNameInChildrens(this SceneObject parent, string name) =>
        [.. parent.GetComponentsInChildren<Transform>(includeInactive: true).Where(t => t.Name == name)];

    /// <summary>Calls the function for the component's own place and all below. It must not call this operation itself.</summary>
    public static void ForeachChildren(this Component component, Func<Transform, bool>? function)
    {
        if (function is null) return;
        foundChildren_.Clear();
        component.SceneObject.CollectComponents(foundChildren_, includeInactive: true);
        foreach (var child in foundChildren_) function(child);
    }

    /// <summary>Switches every object of a layer, from here downwards.</summary>
    public static void SetActiveLayer(this Component parent, eLayer layer, bool isOn) => parent.ForeachChildren(child =>
    {
        if (child.SceneObject.GetLayer() == layer) child.SceneObject.SetActive(isOn);
        return true;
    });

    public static eTag GetTag(this SceneObject target) => Enum.Parse<eTag>(target.Tag, ignoreCase: true);

    public static string SafeGet(this List<string>? list, int i, string defaultValue) =>
        list is null || i >= list.Count ? defaultValue : list[i];

    public static long Atol(this string? text) => long.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out long v) ? v : 0;

    public static float Atof(this string? text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out float v) && float.IsFinite(v)
            ? v
            : 0;

    public static bool IsFlag<T>(this T source, T dest) where T : struct, Enum => (Bits(source) & Bits(dest)) != 0;

    public static void AddFlag<T>(this T mask, ref T source) where T : struct, Enum =>
        source = (T)Enum.ToObject(typeof(T), Bits(source) | Bits(mask));

    private static ulong Bits<T>(T value) where T : struct, Enum => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.BitCast<T, byte>(value),
        2 => Unsafe.BitCast<T, ushort>(value),
        4 => Unsafe.BitCast<T, uint>(value),
        _ => Unsafe.BitCast<T, ulong>(value),
    };

    public static void DontDestroyOnLoad(this Component component) => component.SceneObject.Persist();

    /// <summary>Shows or hides what can be seen of an object and of all active ones below it.</summary>
    public static void SetVisualRecursively(this SceneObject target, bool tf)
    {
        foreach (var renderer in target.GetComponentsInChildren<Renderer>()) renderer.Enabled = tf;
    }

    // Models carry no shaders of their own here, so there is none to bring back.
    public static void ResetShader(this SceneObject target, string name = "") { }

    public static void ResetShaderParticle(this SceneObject target) { }
}
