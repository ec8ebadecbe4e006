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

    public string CountryCode { get; set; } = "KR";

    /// <summary>Calls back with the advertising id. Runs as a task of the messaging framework, so it yields only that one's waits.</summary>
    [Pending("the publisher's kit")]
    public static IEnumerator GetADID(Halvex.Coroutine coroutine, Action<string> callback)
    {
        Pending.Note();
        callback("");
        yield break;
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

    [Pending("the publisher's kit")]
    public void ShowAccountMenu() => Pending.Note();
}
