/// <summary>Which materials the player is warned about and what follows.</summary>
public class LockNoticeInfo
{
    /// <summary>
    /// Until SetInfo is called this is Hero, the first value of the enum, and both callbacks are
    /// null, which the popup accepts: it then just closes without calling anybody.
    /// </summary>
    private uPopupLockNotice.LockNoticeType eLockNoticeType_;
    private Action? confirmCallback_, cancelCallback_;

    public uPopupLockNotice.LockNoticeType eLockNoticeType => eLockNoticeType_;
    public Action? ConfirmCallback => confirmCallback_;
    public Action? CancelCallback => cancelCallback_;

    public void SetInfo(uPopupLockNotice.LockNoticeType type, Action? confirmCallback, Action? cancelCallback) =>
        (eLockNoticeType_, confirmCallback_, cancelCallback_) = (type, confirmCallback, cancelCallback);
}
