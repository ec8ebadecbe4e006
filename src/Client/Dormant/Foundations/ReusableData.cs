/*
 * Lets a class draw its objects from a shared set and give them back through ReusableDataSet.
 */
namespace Zanth;

/// <summary>Base of classes whose objects are used again.</summary>
public abstract class ReusableData<T> where T : ReusableData<T>, new()
{
    public static T Pop() => ReusableDataSet.Pop<T>();
    public static T[] Pop(int count) => ReusableDataSet.Pop<T>(count);
    public static void Push(T data) => data.PushSelf();
    public static void Push(T[] all) => ReusableDataSet.Push((object[])all);

    public void PushSelf()
    {
        // The hook runs first, so an object is cleaned before it enters the set.
        OnPushedReusableData();
        ReusableDataSet.Push(this);
    }

    protected virtual void OnPushedReusableData() { }
}
