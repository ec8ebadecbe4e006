/// <summary>A stack that gives up items from its middle too.</summary>
public class ListStack<T>
{
    private readonly List<T> list = [];

    public int Count => list.Count;

    public void Push(T val) => list.Insert(0, val);

    public T? Pop()
    {
        if (list.Count == 0) return default;
        var top = list[0];
        list.RemoveAt(0);
        return top;
    }

    /// <summary>Takes out the occurrence that is nearest to the top.</summary>
    public bool Pop(T val) => list.Remove(val);

    public T? Peek() => list.Count == 0 ? default : list[0];

    public void Clear() => list.Clear();

    /// <summary>The list itself, the top first.</summary>
    public List<T> GetList() => list;
}
