using Host;

namespace Qel.Logics;

[Pending("the grand arena")]
public class Arena : BaseLogic<Arena>
{
    [Pending("the grand arena")]
    public static void RequestGrandArenaSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the grand arena")]
    public static void RequestGrandArenaPartyList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
