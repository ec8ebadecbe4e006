namespace Qel;

/// <summary>Idle objects that wait to be used again, by class. Only classes taken since the last clearing are kept.</summary>
public static class Data
{
    private static readonly Dictionary<Type, Queue<object>> dic = [];

    static Data() => Host.World.OnReset(Clear);

    public static T Pop<T>() where T : class, new() => (T)Pop(typeof(T));

    public static object Pop(Type type)
    {
        if (!dic.TryGetValue(type, out var idle)) dic[type] = idle = new Queue<object>(8);
        return idle.Count > 0 ? idle.Dequeue() : Activator.CreateInstance(type)!;
    }

    public static void Push(object obj)
    {
        if (dic.TryGetValue(obj.GetType(), out var idle)) idle.Enqueue(obj);
    }

    public static void Clear() => dic.Clear();
}
