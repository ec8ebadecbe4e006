/// <summary>
/// An error with a text for the player and what shall happen when it is handled. A step-wise task ends
/// itself by yielding one.
/// </summary>
public class QelError : QelDataPool<QelError>
{
    public string errorMessage = "";
    public int errorCode;
    public Action<QelError>? callback_;

    public static QelError Set(int err) => Set(err, "", null);

    public static QelError Set(int err, string? logMessage) => Set(err, logMessage, null);

    /// <summary>
    /// Takes an object from the pool and logs at once through Fill; the callback waits until Excute
    /// is called.
    /// </summary>
    public static QelError Set(int err, string? logMessage, Action<QelError>? callback)
    {
        var error = Pop();
        error.Error(err, logMessage, callback);
        return error;
    }

    public void Error(int err) => Error(err, "", null);

    public void Error(int err, string? logMessage) => Error(err, logMessage, null);

    public void Error(int err, string? logMessage, Action<QelError>? callback)
    {
        // Code -1001 gives "Error (-1001)" with "Unmatched Version" on the next line; a code that
        // Errors doesn't list gives the first line alone.
        string? text = Errors.At(err);
        Fill(err, text is null ? $"Error ({err})" : $"Error ({err})\n{text}", logMessage, callback);
    }

    /// <summary>With a text of the caller's own, in which {0} stands for the code.</summary>
    public void Error(int err, string errMessage, string? logMessage, Action<QelError>? callback) =>
        Fill(err, string.Format(errMessage, err), logMessage, callback);

    /// <summary>
    /// Without a callback this does nothing.
    /// </summary>
    public void Excute() => callback_?.Invoke(this);

    /// <summary>
    /// Bypasses Fill, so nothing is logged again: QelResult.Complete logged the error when it was
    /// set. The text keeps the wording of QelResult.
    /// </summary>
    public void Copy(QelResult source, Action<QelError>? callback)
    {
        errorMessage = source.errorMessage;
        errorCode = source.errorCode;
        callback_ = callback;
    }

    /// <summary>
    /// Takes over the callback as well, which will then receive this object and not the source.
    /// </summary>
    public void Copy(QelError source)
    {
        errorMessage = source.errorMessage;
        errorCode = source.errorCode;
        callback_ = source.callback_;
    }

    /// <summary>
    /// The log message goes only to the log; errorMessage, the text for the player, doesn't contain
    /// it.
    /// </summary>
    internal static void Log(string message, string? logMessage) =>
        QelDebug.LogError(string.IsNullOrEmpty(logMessage) ? message : $"{message} => {logMessage}");

    private void Fill(int code, string message, string? logMessage, Action<QelError>? callback)
    {
        errorCode = code;
        errorMessage = message;
        callback_ = callback;
        Log(message, logMessage);
    }

    protected override void OnReset()
    {
        errorMessage = "";
        errorCode = 0;
        callback_ = null;
    }
}
