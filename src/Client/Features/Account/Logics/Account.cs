using System.Collections;
using Host;

namespace Qel.Logics;

[Pending("the publisher's kit")]
public class Account : BaseLogic<Account>
{
    [Pending("the publisher's kit")]
    public bool IsGuest
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the publisher's kit")]
    public IEnumerator Start()
    {
        Pending.Note();
        yield break;
    }

    [Pending("the publisher's kit")]
    public IEnumerator CoEnter()
    {
        Pending.Note();
        yield break;
    }

    [Pending("the publisher's kit")]
    public void LogOut(QelMessenger.IMessenger message) => Pending.Note();
}
