/*
 * Answers raid screens by forwarding to the dungeon logic and to the shared image path lookup.
 */
using Qel.Logics;
using Qel.Shared;

namespace Qel.Helpers;

public static partial class RaidInfoHelper
{
    public static List<int> GetHeroDungeonIndexList(int dungeonIndex) => Dungeon.instance.GetHeroDungeonTableList(dungeonIndex);

    /// <summary>
    /// Fixes large to false; folder and name are passed by reference, so the lookup can change the
    /// caller's strings.
    /// </summary>
    public static void GetDungeonSlotImagePath(DungeonType type, int bossIndex, ref string folder, ref string name) =>
        GetImagePath(type, bossIndex, large: false, ref folder, ref name);
}
