using System.Reflection;

namespace Host;

/// <summary>An entity of a scene: a name, a place in the tree and components that act.</summary>
public sealed class SceneObject : HostObject
{
    private readonly List<Component> components = [];
    private bool activeSelf = true;
    private string name;

    public SceneObject(string name = "object", SceneObject? parent = null, bool ui = false)
        : this(name, parent is not null ? parent.Scene : Scenes.Active, ui, dormant: parent is not null && parent.Dormant)
    {
        if (parent is not null) Transform.SetParent(parent.Transform, keepWorldPlace: false);
    }

    internal SceneObject(string name, Scene scene, bool ui, bool dormant)
    {
        this.name = name;
        Dormant = dormant;
        Scene = scene;
        Transform = ui ? new UIRect() : new Transform();
        Attach(Transform);
        if (!dormant)
        {
            scene.AddRoot(this);
            Transform.Create();
        }
        ActiveInHierarchy = !dormant;
    }

    /// <summary>The root of a new template tree: none of its hooks ever runs, only those of its copies.</summary>
    public static SceneObject NewTemplate(string name, bool ui = false) => new(name, Scenes.None, ui, dormant: true);

    public override string Name { get => name; set => name = value; }

    public Transform Transform { get; private set; }

    /// <summary>The place of a UI element; an error on objects made without one.</summary>
    public UIRect Rect => (UIRect)Transform;

    public Scene Scene { get; internal set; }

    /// <summary>Part of a template, or of a copy whose values are still being filled.</summary>
    public bool Dormant { get; internal set; }

    public int Layer { get; set; }

    public string Tag { get; set; } = "Untagged";

    public Listing<Component> Components => new(components);

    public bool ActiveSelf => activeSelf;

    public bool ActiveInHierarchy { get; private set; }

    public void SetActive(bool active)
    {
        if (activeSelf == active || Destroyed) return;
        activeSelf = active;
        UpdateActive();
        Transform.Parent?.OnChildrenChanged();
    }

    public T AddComponent<T>() where T : Component, new() => (T)Wake(Attach(new T()));

    public Component AddComponent(Type type) => Wake(Attach((Component)Activator.CreateInstance(type, nonPublic: true)!));

    public T GetOrAddComponent<T>() where T : Component, new()
    {
        var found = GetComponent<T>();
        return found is not null ? found : AddComponent<T>();
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var c in components)
            if (c is T found) return found;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var c in components)
            if (type.IsInstanceOfType(c)) return c;
        return null;
    }

    public T[] GetComponents<T>() where T : class => [.. components.OfType<T>()];

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy && !Dormant) return null;
        var found = GetComponent<T>();
        for (int i = 0; found is null && i < Transform.ChildCount; i++)
            found = Transform.GetChild(i).SceneObject.GetComponentInChildren<T>(includeInactive);
        return found;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectComponents(found, includeInactive);
        return [.. found];
    }

    public void CollectComponents<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy && !Dormant) return;
        foreach (var c in components)
            if (c is T found) into.Add(found);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).SceneObject.CollectComponents(into, includeInactive);
    }

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var t = Transform; t != null; t = t.Parent)
            if ((includeInactive || t.SceneObject.ActiveInHierarchy || t.SceneObject.Dormant) && t.SceneObject.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Calls the operation of that name on every component that has it; none is no error.</summary>
    public void Send(string message, object? argument = null)
    {
        if (!ActiveInHierarchy) return;
        foreach (var c in components.ToArray()) NamedMessages.Call(c, message, argument);
    }

    /// <summary>As <see cref="Send"/>, for this object and all below it.</summary>
    public void Broadcast(string message, object? argument = null)
    {
        Send(message, argument);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).SceneObject.Broadcast(message, argument);
    }

    /// <summary>The first active object of that name in any loaded scene.</summary>
    public static SceneObject? Find(string name) => Scenes.Walk().FirstOrDefault(o => o.ActiveInHierarchy && o.Name == name);

    public static T? FindFirst<T>(bool includeInactive = false) where T : class => FindAll<T>(includeInactive).FirstOrDefault();

    public static T[] FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Scenes.AllRoots()) root.CollectComponents(found, includeInactive);
        return [.. found];
    }

    /// <summary>A copy of this tree under a parent; see <see cref="Copier"/>.</summary>
    /// <summary>From the next round of hooks on, the components here and below run after all others, as if they had just been added.</summary>
    public void RunLast() => Loop.MoveToEnd([.. GetComponentsInChildren<Component>(includeInactive: true)]);

    public SceneObject Copy(SceneObject? parent = null) => Copier.Copy(this, parent);

    /// <summary>The object lives on when a scene replaces the others.</summary>
    public void Persist()
    {
        Transform.SetParent(null, keepWorldPlace: true);
        Scenes.Move(this, Scenes.Persistent);
    }

    internal Component Attach(Component c)
    {
        c.SceneObject = this;
        c.hooks = HookSet.Of(c.GetType());
        components.Add(c);
        return c;
    }

    private Component Wake(Component c)
    {
        if (Dormant || !ActiveInHierarchy) return c;
        c.Create();
        c.UpdateRunning();
        return c;
    }

    internal void UpdateActive()
    {
        bool now = activeSelf && !Dormant && !Destroyed && (Transform.Parent is not { } p || p.SceneObject.ActiveInHierarchy);
        if (now == ActiveInHierarchy) return;
        ActiveInHierarchy = now;
        if (!now) StepTasks.StopAllOf(this);
        for (int i = 0; i < components.Count; i++)
        {
            if (now) components[i].Create();
            if (i < components.Count) components[i].UpdateRunning();
        }
        for (int i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).SceneObject.UpdateActive();
    }

    internal void Forget(Component c)
    {
        StepTasks.StopAllOf(c);
        components.Remove(c);
    }

    internal override void Release()
    {
        if (Destroyed) return;
        while (Transform.ChildCount > 0) Transform.GetChild(Transform.ChildCount - 1).SceneObject.Release();
        // The transform stands first and goes last, since the hooks of the others may still ask for it.
        while (components.Count > 1) components[^1].Release();
        Transform.SetParent(null, keepWorldPlace: false);
        Scene.RemoveRoot(this);
        ActiveInHierarchy = false;
        if (components.Count > 0) components[0].Release();
        StepTasks.StopAllOf(this);
        base.Release();
    }
}
