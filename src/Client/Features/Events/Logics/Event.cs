using Host;

namespace Qel.Logics;

[Pending("events")]
public class Event : BaseLogic<Event>
{
    [Pending("events")]
    public static void RequestEventList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
