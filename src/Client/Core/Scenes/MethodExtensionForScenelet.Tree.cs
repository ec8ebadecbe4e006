using System.Numerics;
using Host;

public static partial class MethodExtensionForScenelet
{
    /// <summary>Puts the child under the parent, in the same place.</summary>
    public static void AddChildObject(this Component parent, SceneObject? child) =>
        Adopt(parent.Transform, child, Vector3.Zero, Vector3.One);
    public static void AddChildObject(this Component parent, Component? child) =>
        Adopt(parent.Transform, ObjectOf(child), Vector3.Zero, Vector3.One);
    public static void AddChildObject(this SceneObject parent, SceneObject? child) =>
        Adopt(parent.Transform, child, Vector3.Zero, Vector3.One);
    public static void AddChildObject(this SceneObject parent, Component? child) =>
        Adopt(parent.Transform, ObjectOf(child), Vector3.Zero, Vector3.One);

    public static void AddChildObject(this Component parent, SceneObject? child, Vector3 localPos, Vector3 localScale) =>
        Adopt(parent.Transform, child, localPos, localScale);
    public static void AddChildObject(this Component parent, Component? child, Vector3 localPos, Vector3 localScale) =>
        Adopt(parent.Transform, ObjectOf(child), localPos, localScale);
    public static void AddChildObject(this SceneObject parent, SceneObject? child, Vector3 localPos, Vector3 localScale) =>
        Adopt(parent.Transform, child, localPos, localScale);
    public static void AddChildObject(this SceneObject parent, Component? child, Vector3 localPos, Vector3 localScale) =>
        Adopt(parent.Transform, ObjectOf(child), localPos, localScale);

    /// <summary>Places the child before it has its new parent.</summary>
    public static void AddChildObjectImmediate(this Component parent, SceneObject? child)
    {
        if (child == null) return;
        Place(child.Transform, Vector3.Zero, Vector3.One);
        child.Transform.SetParent(parent.Transform, keepWorldPlace: false);
    }

    public static void CopyPosAndRot(this Component parent, SceneObject? child)
    {
        if (child == null) return;
        child.Transform.Position = parent.Transform.Position;
        child.Transform.Rotation = parent.Transform.Rotation;
    }

    /// <summary>The first object of that name from here downwards, whatever the case of its letters.</summary>
    public static Transform? GetChild(this SceneObject target, string name) => target.Transform.GetChild(name);

    public static Transform? GetChild(this Transform target, string name) => First(target, name, StringComparison.OrdinalIgnoreCase);

    /// <summary>The first object of exactly that name from here downwards.</summary>
    public static Transform? FindNameInChildren(this Component? parent, string name) =>
        parent == null ? null : First(parent.Transform, name, StringComparison.Ordinal);

    public static Transform? FindNameInChildren(this SceneObject? parent, string name) =>
        parent == null ? null : First(parent.Transform, name, StringComparison.Ordinal);

    public static void SetLayerRecursively(this Component target, int layer)
    {
        target.SceneObject.Layer = layer;
        foreach (var child in target.Transform.Children) child.SetLayerRecursively(layer);
    }

    public static eLayer GetLayer(this SceneObject target) => (eLayer)target.Layer;
    public static void SetLayer(this SceneObject target, eLayer layer) => target.Layer = (int)layer;

    public static void SetTag(this SceneObject target, eTag tag) => target.Tag = tag.ToString();

    private static SceneObject? ObjectOf(Component? component) => component == null ? null : component.SceneObject;

    private static void Adopt(Transform parent, SceneObject? child, Vector3 localPos, Vector3 localScale)
    {
        if (child == null) return;
        child.Transform.SetParent(parent, keepWorldPlace: false);
        Place(child.Transform, localPos, localScale);
    }

    private static void Place(Transform child, Vector3 position, Vector3 scale)
    {
        child.LocalPosition = position;
        child.LocalRotation = Quaternion.Identity;
        child.LocalScale = scale;
    }

    private static Transform? First(Transform at, string name, StringComparison comparison)
    {
        if (string.Equals(at.Name, name, comparison)) return at;
        foreach (var child in at.Children)
        {
            var found = First(child, name, comparison);
            if (found != null) return found;
        }
        return null;
    }
}
