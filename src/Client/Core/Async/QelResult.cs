/// <summary>The outcome of one operation: an object, or an error code with its text. The first outcome counts.</summary>
public class QelResult : QelDataPool<QelResult>
{
    public string errorMessage = "";
    public int errorCode;
    public bool complete;
    public object? obj;

    public void Complete() => Complete(null, 0, null);

    public void Complete(object? o) => Complete(o, 0, null);

    public void Complete(int err) => Complete(null, err, null);

    public void Complete(int err, string? logMessage) => Complete(null, err, logMessage);

    public void Complete(object? o, int err, string? logMessage)
    {
        // A later outcome is dropped whole, without even a log entry.
        if (complete) return;
        complete = true;
        obj = o;
        errorCode = err;
        // Zero means success and leaves errorMessage untouched. Code -2000 gives "Error : Network
        // Error" with "(-2000)" on the next line.
        if (err == 0) return;
        string? text = Errors.At(err);
        errorMessage = text is null ? $"Error : System uknown\n({err})" : $"Error : {text}\n({err})";
        QelError.Log(errorMessage, logMessage);
    }

    /// <summary>
    /// Clearing complete matters most: a reused object would otherwise ignore its next outcome.
    /// </summary>
    protected override void OnReset()
    {
        errorMessage = "";
        errorCode = 0;
        complete = false;
        obj = null;
    }
}
