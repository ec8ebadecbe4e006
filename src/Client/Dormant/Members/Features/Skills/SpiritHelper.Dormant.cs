/*
 * Sorts spirits by level, essence or name, passing each ordering through Finish, and gives the
 * next level, capped at MaxLevel.
 */
using Qel.Consts;
using Qel.Objects;

namespace Qel.Helpers;

public static partial class SpiritHelper
{
    public static List<Spirit> SortSpiritByLevel(List<Spirit> spirits, bool isDescend) =>
        Finish(spirits.By(static spirit => spirit.Level, isDescend));

    public static List<Spirit> SortSpiritByEssence(List<Spirit> spirits, bool isDescend) => Finish(spirits.By(Essence, isDescend));
    /// <summary>
    /// The direction is turned round for names, so isDescend true lists them in ascending order.
    /// </summary>
    public static List<Spirit> SortSpiritByName(List<Spirit> spirits, bool isDescend) => Finish(spirits.By(Name, !isDescend));
    public static int GetNextLevel(int level) => Math.Min(level + 1, SpiritConst.MaxLevel);
}
