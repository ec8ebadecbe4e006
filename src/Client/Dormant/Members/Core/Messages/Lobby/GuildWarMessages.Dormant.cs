/*
 * Wraps OnAction and ChangeTab in methods with a fixed type or tab, so a caller passes a uID at
 * most.
 */
namespace QelNotify.Lobby;

public partial class GuildWarEntrySlotAction
{
    /// <summary>
    /// Both leader actions pass false as the third argument.
    /// </summary>
    public static void OnAction_AddLeader(long uID) => OnAction(Type.AddLeader, uID, false);
    public static void OnAction_RemoveLeader(long uID) => OnAction(Type.RemoveLeader, uID, false);
}

public partial class GuildWarMemberDetailChangeTab
{
    public static void ChangeTab_Equip() => ChangeTab(TabType.Equip);
    public static void ChangeTab_Skill() => ChangeTab(TabType.Skill);
    public static void ChangeTab_Potential() => ChangeTab(TabType.Potentiality);
}
