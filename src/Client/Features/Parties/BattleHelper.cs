using Host;

namespace Qel.Helpers;

[Pending("paths of battle data")]
public static class BattleHelper
{
    [Pending("paths of battle data")]
    public static string GetEventDataPath(int dungeonIndex, bool isScenario)
    {
        Pending.Note();
        return "";
    }
}
