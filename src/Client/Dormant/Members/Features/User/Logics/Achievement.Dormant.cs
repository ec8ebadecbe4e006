using Qel.Shared;

namespace Qel.Logics;

public partial class Achievement
{
    /// <summary>Whether a way to the content is offered.</summary>
    public static bool GotoEnable(AchievementContents contents) =>
        contents
            is not (
                AchievementContents.D_DailyMission_Clear
                or AchievementContents.D_EquipEnchant_AllCount
                or AchievementContents.D_FriendPoint_AllCount
            );
}
