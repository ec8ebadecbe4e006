using Host;

namespace Qel.Logics;

[Pending("the analytics kits")]
public class PlayLog : BaseLogic<PlayLog>
{
    [Pending("the analytics kits")]
    public static void Event(string name, bool force = false) => Pending.Note();

    [Pending("the analytics kits")]
    public static void SetUserLevel(int level) => Pending.Note();
}
