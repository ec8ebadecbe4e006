/// <summary>Base of small objects that are used again: taken with <see cref="Pop"/>, given back with <see cref="PushSelf"/>.</summary>
public abstract class QelDataPool<T> where T : QelDataPool<T>, new()
{
    private bool isUsing;

    public bool IsUsing => isUsing;

    public static T Pop()
    {
        var data = Qel.Data.Pop<T>();
        data.OnReset();
        data.isUsing = true;
        return data;
    }

    public static void Push(T val) => val.PushSelf();

    public void PushSelf()
    {
        if (!isUsing)
        {
            QelDebug.LogError("이미 해제된 Pool Data 입니다." + GetType().Name);
            return;
        }
        isUsing = false;
        OnReset();
        Qel.Data.Push(this);
    }

    protected abstract void OnReset();
}
