using Host;

namespace Qel.Helpers;

public static partial class SkillHelper
{
    [Pending("battle units")]
    public static int GetSkillUnlockEvolve(ZORBattleObject? battleObject, int skillIndex)
    {
        Pending.Note();
        return default;
    }
}
