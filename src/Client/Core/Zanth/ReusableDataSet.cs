using System.Text;

namespace Zanth;

/// <summary>Idle objects by class, for any thread. With inspection it knows who still has which.</summary>
public static class ReusableDataSet
{
    private static readonly Lock cs_ = new();
    private static readonly Dictionary<Type, Queue<object>> dic_ = [];
    private static HashSet<object>? inspect_;
    private static int capacity_ = 8;

    static ReusableDataSet() => Host.World.OnReset(static () =>
    {
        dic_.Clear();
        inspect_ = null;
        capacity_ = 8;
    });

    /// <summary>How many objects of a class are made at its first use, and whether to watch those in use.</summary>
    public static void Setup(int capacity, bool inspect)
    {
        lock (cs_)
        {
            capacity_ = capacity;
            if (inspect) inspect_ = new(ReferenceEqualityComparer.Instance);
        }
    }

    public static T Pop<T>() where T : class, new()
    {
        lock (cs_)
        {
            if (!dic_.TryGetValue(typeof(T), out var idle))
            {
                dic_[typeof(T)] = idle = new();
                for (int i = 0; i < capacity_; i++) idle.Enqueue(new T());
            }
            var data = idle.TryDequeue(out object? found) ? (T)found : new T();
            inspect_?.Add(data);
            return data;
        }
    }

    public static T[] Pop<T>(int count) where T : class, new()
    {
        var all = new T[count];
        for (int i = 0; i < count; i++) all[i] = Pop<T>();
        return all;
    }

    /// <summary>False when the object isn't taken back.</summary>
    public static bool Push(object data)
    {
        lock (cs_)
        {
            if (inspect_?.Remove(data) == false)
            {
                QelDebug.LogError("이미 해제된 Recycle Data 입니다." + data.GetType().Name);
                return false;
            }
            if (!dic_.TryGetValue(data.GetType(), out var idle)) return false;
            idle.Enqueue(data);
            return true;
        }
    }

    public static void Push(object[] all)
    {
        foreach (object data in all) Push(data);
    }

    /// <summary>Writes to the log what is idle and what is in use.</summary>
    public static void Display()
    {
        var text = new StringBuilder("* Recycle objects\n");
        lock (cs_)
        {
            if (inspect_ is null) return;
            foreach (var (type, idle) in dic_) text.Append($"{type.Name} remains : {idle.Count}\n");
            text.Append("* Recycle used");
            foreach (object data in inspect_) text.Append('\n').Append(data.GetType().Name);
        }
        QelDebug.Log(text);
    }
}
