/*
 * Joins an Instantiate and a Zanth dispatcher under one key. At makes a named pair on first use
 * and returns the same one afterwards, so a caller elsewhere can poll IsEmpty by name. The work
 * itself lies in queues shared through the Scheduler, which must be set up before anything is
 * invoked or counted.
 */
using System.Collections;
using Host;
using Zanth.Async;
using static Zanth.Async.Instantiate;

namespace Qel;

/// <summary>Work and copies that belong together, under a name by which others can wait for their end.</summary>
public class Dispatcher
{
    private static readonly Dictionary<string, Dispatcher> dic = [];

    private readonly Priority defaultPriority;
    private readonly Instantiate instantiate = new();
    private readonly Zanth.Async.Dispatcher dispatcher = new();

    private Dispatcher(string key, Priority priority)
    {
        this.key = key;
        defaultPriority = priority;
    }

    /// <summary>
    /// A reset forgets the names; the next At makes a new dispatcher with new ids and its own
    /// priority.
    /// </summary>
    static Dispatcher() => World.OnReset(dic.Clear);

    public string key { get; }

    public static Dispatcher Default => At("Default", Priority.normal);
    public static Dispatcher BattleLoading => At("BattleLoading", Priority.low);

    /// <summary>A dispatcher keeps the priority that it was first asked for with.</summary>
    public static Dispatcher At(string key, Priority priority)
    {
        if (!dic.TryGetValue(key, out var found)) dic[key] = found = new(key, priority);
        return found;
    }

    /// <summary>
    /// Work is out of its queue while it takes a step, so a last copy's own callback no longer
    /// counts it.
    /// </summary>
    public bool IsEmpty => instantiate.Count == 0 && dispatcher.Count == 0;

    public void Invoke(IEnumerator coroutine) => dispatcher.Invoke(coroutine);
    public void Invoke(Func<bool> func) => dispatcher.Invoke(func);
    public void Invoke(Action func) => dispatcher.Invoke(func);

    public void Instantiate(SceneObject source, Transform parent, Action<Handle>? callback = null) =>
        Instantiate(source, parent, 1, callback);

    public void Instantiate(SceneObject source, Transform parent, int amount, Action<Handle>? callback) =>
        Instantiate(source, parent, defaultPriority, amount, callback);

    public void Instantiate(SceneObject source, Transform parent, Priority priority, int amount, Action<Handle>? callback) =>
        instantiate.Invoke(source, parent, priority, amount, callback);
}
