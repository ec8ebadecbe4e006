using Host;

/// <summary>
/// Base of a manager of which one exists. It lives because the bootstrap object or a scene added it;
/// <see cref="instance"/> only finds it.
/// </summary>
public abstract class QelSingleton<T> : Component where T : QelSingleton<T>
{
    protected static readonly int myKey_ = typeof(T).GetHashCode();
    protected static T? me;

    protected SceneObject? gameObject_;
    protected Transform? transform_;

    public static Dictionary<int, Component> Singletons => QelSingletonDictionary.Singletons;

    /// <summary>The manager, or empty when none was added or it was destroyed.</summary>
    public static T? instance
    {
        get
        {
            if (me == null) me = GetSingleton(myKey_) as T;
            return me;
        }
        set => me = value;
    }

    public SceneObject? gameObject => gameObject_;
    public Transform? transform => transform_;

    /// <summary>Registers the component; false when it took the place of another.</summary>
    public static bool AddSingleton(int key, Component component)
    {
        bool added = !Singletons.ContainsKey(key);
        Singletons[key] = component;
        return added;
    }

    public static bool RemoveSingleton(int key) => Singletons.Remove(key);

    public static Component? GetSingleton(int key) => Singletons.GetValueOrDefault(key);

    protected override void OnCreated()
    {
        gameObject_ = SceneObject;
        transform_ = Transform;
        AddSingleton(myKey_, this);
    }

    protected override void OnDestroyed()
    {
        gameObject_ = null;
        transform_ = null;
        RemoveSingleton(myKey_);
    }
}
