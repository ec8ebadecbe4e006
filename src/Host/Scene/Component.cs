using System.Collections;

namespace Host;

/// <summary>
/// A behaviour on a scene object. Override only the hooks that are needed: the host looks once
/// for each class which ones exist and calls no others.
/// </summary>
public abstract partial class Component : HostObject
{
    internal HookSet hooks = null!;
    internal long turn = Loop.NextTurn();
    internal bool created;
    internal bool running;
    internal bool startPending;
    private bool enabled = true;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public override string Name
    {
        get => SceneObject is null ? "" : SceneObject.Name;
        set => SceneObject.Name = value;
    }

    /// <summary>The component's own flag; whether it runs depends on its object too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (SceneObject is not null) UpdateRunning();
        }
    }

    public bool IsActiveAndEnabled => running;

    /// <summary>Runs once, at once when the component is added to an active object.</summary>
    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    /// <summary>Runs once, before the first frame of the component.</summary>
    protected virtual void OnStart() { }
    /// <summary>The start step as a step-wise task, for components whose start takes several frames.</summary>
    protected virtual IEnumerator? OnStartTask() => null;
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }
    protected virtual void OnPaused(bool paused) { }
    protected virtual void OnQuit() { }

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();
    public T[] GetComponents<T>() where T : class => SceneObject.GetComponents<T>();
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentInChildren<T>(includeInactive);
    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive);
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentInParent<T>(includeInactive);

    internal void Create()
    {
        if (created || Destroyed) return;
        created = true;
        Guard(static c => c.OnCreated());
    }

    internal void UpdateRunning()
    {
        bool now = created && enabled && SceneObject.ActiveInHierarchy && !Destroyed;
        if (now == running) return;
        running = now;
        OnRunning(now);
        if (now)
        {
            if (hooks.Enabled) Guard(static c => c.OnEnabled());
            if (hooks.Start && !startPending && !started)
            {
                startPending = true;
                Loop.QueueStart(this);
            }
            Loop.Register(this);
        }
        else if (hooks.Disabled)
        {
            Guard(static c => c.OnDisabled());
        }
    }

    private bool started;

    internal void Start()
    {
        startPending = false;
        if (started || !running) return;
        started = true;
        Guard(static c => c.OnStart());
        if (hooks.StartTask && !Destroyed && OnStartTask() is { } task) StartTask(task);
    }

    internal void Frame() => Guard(static c => c.OnFrame());
    internal void LateFrame() => Guard(static c => c.OnLateFrame());
    internal void FixedStep() => Guard(static c => c.OnFixedStep());
    internal void Paused(bool paused)
    {
        try { OnPaused(paused); }
        catch (Exception e) { Log.Exception(e, this); }
    }
    internal void Quit() => Guard(static c => c.OnQuit());

    // One failing component must not stop the frame of all others.
    private void Guard(Action<Component> hook)
    {
        try { hook(this); }
        catch (Exception e) { Log.Exception(e, this); }
    }

    internal override void Release()
    {
        if (Destroyed) return;
        if (running)
        {
            running = false;
            OnRunning(false);
            if (hooks.Disabled) Guard(static c => c.OnDisabled());
        }
        if (created) Guard(static c => c.OnDestroyed());
        ListenNoMore();
        SceneObject.Forget(this);
        base.Release();
        OnReleased();
    }

    /// <summary>For the host's own components: they take part in the world from now on, or no more. Comes before the hooks.</summary>
    private protected virtual void OnRunning(bool now) { }

    /// <summary>For the host's own components: give back what the world holds of them.</summary>
    internal virtual void OnReleased() { }
}
