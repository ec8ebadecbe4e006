using Qel.Logics;

namespace Qel.Helpers;

public static partial class RaidInfoHelper
{
    public static List<int> GetHeroDungeonIndexList(int dungeonIndex) => Dungeon.instance.GetHeroDungeonTableList(dungeonIndex);
}
