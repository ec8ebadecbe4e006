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
