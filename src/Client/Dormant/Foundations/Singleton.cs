/*
 * Holds one component per type T, set when the component is created or, before that, found by a
 * search of the scene. After quitting begins, the instance is null until the world is reset.
 */
using Host;

/// <summary>A single-instance base that also finds a component placed in a scene that hasn't been created yet.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static readonly Lock lock_ = new();
    private static T? instance_;
    private static bool applicationIsQuitting_;

    private SceneObject? _gameObject_;
    private Transform? _transform_;

    /// <summary>
    /// Runs once for each T, since each has its own static fields, and clears them at a reset so
    /// that nothing is carried over.
    /// </summary>
    static Singleton() => World.OnReset(static () =>
    {
        instance_ = null;
        applicationIsQuitting_ = false;
    });

    public static T? instance
    {
        get
        {
            if (applicationIsQuitting_) return null;
            if (instance_ != null) return instance_;
            lock (lock_)
            {
                // Checked again inside the lock, as another thread may have found it meanwhile.
                // Inactive objects are searched too; if none is found the result is null and the
                // next call searches again.
                if (instance_ == null) instance_ = SceneObject.FindFirst<T>(includeInactive: true);
                return instance_;
            }
        }
    }

    public SceneObject gameObject => _gameObject_ == null ? _gameObject_ = SceneObject : _gameObject_;
    public Transform transform => _transform_ == null ? _transform_ = Transform : _transform_;

    public virtual void Init() { }
    public virtual void VirtualDestroy() { }

    protected override void OnCreated()
    {
        // The first one created, or already found by the getter, stays the instance; in both cases
        // of an instance already set, Init isn't called here.
        if (instance_ != null) return;
        instance_ = (T)this;
        Init();
    }

    protected override void OnQuit()
    {
        applicationIsQuitting_ = true;
        instance_ = null;
    }

    protected override void OnDestroyed()
    {
        VirtualDestroy();
        instance_ = null;
        _gameObject_ = null;
        _transform_ = null;
    }
}
