using Host;

/// <summary>Short ways to do what scene code does all the time.</summary>
public static partial class MethodExtensionForScenelet
{
    public static T GetOrAddComponent<T>(this Component component)
        where T : Component, new() => component.SceneObject.GetOrAddComponent<T>();

    /// <summary>At least so many components of a class; what is missing is added.</summary>
    public static T[] GetOrAddComponents<T>(this SceneObject target, int count) where T : Component, new()
    {
        var found = target.GetComponents<T>();
        if (found.Length >= count) return found;
        int there = found.Length;
        Array.Resize(ref found, count);
        for (int i = there; i < count; i++) found[i] = target.AddComponent<T>();
        return found;
    }

    public static T[] GetOrAddComponents<T>(this Component component, int count) where T : Component, new() =>
        component.SceneObject.GetOrAddComponents<T>(count);

    public static void SafeEnabled(this Component? component, bool isEnabled)
    {
        if (component != null) component.Enabled = isEnabled;
    }

    public static void SafeDestroy(this HostObject? target) => HostObject.Destroy(target);
}
