/// <summary>Hands the end of an asynchronous load to whoever started it. May need several completions.</summary>
public class QelAsync : QelDataPool<QelAsync>
{
    public int tag = -1;
    public object? userData;
    public Action<QelAsync>? callBack;
    public float progress;
    public object? obj;
    public bool isDone;
    public bool error;
    public int completeCount = 1;
    private int completeAccum;

    /// <summary>
    /// Touches neither the progress nor the completion counts; those start from the field defaults
    /// or from OnReset.
    /// </summary>
    public void Set(int userTag, object? userData, Action<QelAsync>? callBack)
    {
        tag = userTag;
        this.userData = userData;
        this.callBack = callBack;
    }

    public void Set(object? userData, Action<QelAsync>? callBack) => Set(-1, userData, callBack);

    public void Set(Action<QelAsync>? callBack) => Set(-1, null, callBack);

    /// <summary>
    /// Belongs before the first Complete, since it sets the count of completions back to zero.
    /// </summary>
    public void UseMultiComplete(int count)
    {
        completeCount = count;
        completeAccum = 0;
    }

    public void Complete(object? o) => Complete(o, true);

    /// <summary>One completion. A failure ends the whole at once.</summary>
    public void Complete(object? o, bool success)
    {
        completeAccum++;
        // A surplus call is only logged: with a count of 1, the second call reports 2 / 1 and
        // doesn't run the callback again.
        if (completeAccum > completeCount)
        {
            QelDebug.LogError($"QelAsync.Complete Error : {completeAccum} / {completeCount}");
            return;
        }
        // With a count of 4, the first success sets progress to 0.25 and returns; the fourth falls
        // through and finishes.
        if (completeAccum < completeCount && success)
        {
            progress = (float)completeAccum / completeCount;
            return;
        }
        // With several completions no single object stands for the whole, so obj stays null.
        obj = completeCount == 1 ? o : null;
        isDone = true;
        progress = 1;
        error = !success;
        // Comes last, so the callback already finds obj, isDone and error set.
        callBack?.Invoke(this);
    }

    /// <summary>
    /// Failed loads count as done, and an empty array gives true.
    /// </summary>
    public static bool IsCompleteAll(QelAsync[] asyncs) => Array.TrueForAll(asyncs, static a => a.isDone);

    public static QelAsync[] Pop(int count)
    {
        var asyncs = new QelAsync[count];
        for (int i = 0; i < count; i++) asyncs[i] = Pop();
        return asyncs;
    }

    public static void PushAll(QelAsync[] asyncs)
    {
        foreach (var a in asyncs) a.PushSelf();
    }

    /// <summary>
    /// A new field needs a line here too, or a reused object would carry its last user's value.
    /// </summary>
    protected override void OnReset()
    {
        tag = -1;
        userData = null;
        callBack = null;
        progress = 0;
        obj = null;
        isDone = false;
        error = false;
        completeCount = 1;
        completeAccum = 0;
    }
}
