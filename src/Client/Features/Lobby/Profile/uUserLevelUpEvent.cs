using Host;

[Template("uis/kor/common/account_levelup", Frame.Popup)]
[Pending("the rise of the account")]
public class uUserLevelUpEvent : UIBase
{
    [Pending("the rise of the account")]
    public void Init(int level, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
