/*
 * Passes on the arena's shared limits and one global setting, looked up afresh at every access.
 */
using Qel.Shared;

namespace Qel.Consts;

public static class ArenaConst
{
    public static int HiddenHeroMax => ArenaRules.FreeHidden;
    public static int PaidHiddenHeroMax => ArenaRules.PaidHidden;

    /// <summary>In seconds.</summary>
    public static int HiddenPotiontime => Global.Int(3030);
}
