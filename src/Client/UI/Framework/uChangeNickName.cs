/*
 * Declares the nickname window's parameter, which means Change unless told otherwise.
 */
using Host;

[Pending("the nickname window")]
public class uChangeNickName : UIBase
{
    public enum ChangeType { FirstChange, Change }

    public class Param
    {
        public ChangeType changeType = ChangeType.Change;
        public Action? callback;
    }
}
