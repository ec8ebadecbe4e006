namespace Host;

/// <summary>Loaded scenes. What a scene holds when it opens is said by the builder of its name.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> builders = [];
    private static readonly List<Scene> loaded = [];

    internal static readonly Scene None = new("");

    public static Scene Persistent { get; private set; } = new("persistent");

    public static Scene Active { get; set; } = None;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Raised after a scene's objects exist.</summary>
    public static event Action<Scene, bool>? Opened;

    /// <summary>Says what to put into the scene of that name; runs with the new scene active.</summary>
    public static void Define(string name, Action build) => builders[name] = build;

    public static void Undefine(string name) => builders.Remove(name);

    public static bool IsDefined(string name) => builders.ContainsKey(name);

    public static Scene? Find(string name) => loaded.Find(s => s.Name == name);

    /// <summary>Opens a scene in place of all others, or beside them. An unknown name opens an empty scene and says so.</summary>
    public static Scene Load(string name, bool additive = false)
    {
        var leaving = additive ? [] : loaded.ToArray();
        foreach (var old in leaving) Close(old);
        var scene = new Scene(name);
        loaded.Add(scene);
        var before = Active;
        Active = scene;
        if (builders.TryGetValue(name, out var build)) build();
        else Log.Warning($"No content is defined for scene '{name}'.");
        if (additive && before.Loaded && before != None) Active = before;
        Opened?.Invoke(scene, additive);
        return scene;
    }

    /// <summary>Loads a scene in a later frame, for code that waits step by step.</summary>
    public static SceneLoad LoadSteps(string name, bool additive = false) => new(name, additive);

    public static void Unload(Scene scene)
    {
        if (loaded.Contains(scene)) Close(scene);
    }

    public static void Move(SceneObject o, Scene to)
    {
        if (o.Transform.Parent is null)
        {
            o.Scene.RemoveRoot(o);
            to.AddRoot(o);
        }
        SetScene(o, to);
    }

    public static IEnumerable<SceneObject> AllRoots() => loaded.Append(Persistent).SelectMany(s => s.Roots.ToArray());

    /// <summary>Every object of every loaded scene, parents first.</summary>
    public static IEnumerable<SceneObject> Walk() => AllRoots().SelectMany(Below);

    private static IEnumerable<SceneObject> Below(SceneObject o)
    {
        yield return o;
        for (int i = 0; i < o.Transform.ChildCount; i++)
            foreach (var inner in Below(o.Transform.GetChild(i).SceneObject)) yield return inner;
    }

    private static void SetScene(SceneObject o, Scene scene)
    {
        o.Scene = scene;
        foreach (var child in o.Transform.Children) SetScene(child.SceneObject, scene);
    }

    private static void Close(Scene scene)
    {
        loaded.Remove(scene);
        if (Active == scene) Active = loaded.Count > 0 ? loaded[0] : Persistent;
        scene.Clear();
    }

    internal static void Reset()
    {
        foreach (var scene in loaded.ToArray()) Close(scene);
        Persistent.Clear();
        Persistent = new Scene("persistent");
        Active = Persistent;
        builders.Clear();
        Opened = null;
    }
}

/// <summary>A scene change that happens in the next frame and then waits one frame more, so that start steps have run.</summary>
public sealed class SceneLoad(string name, bool additive) : WaitObject
{
    private int polls;

    public Scene? Scene { get; private set; }

    public float Progress => Done ? 1 : polls * 0.5f;

    protected override bool KeepWaiting()
    {
        if (polls++ == 0) Scene = Scenes.Load(name, additive);
        return polls < 2;
    }
}
