/*
 * Stores one mark per kind in QelPlayerPrefs, 1 for on and 0 for off. A cleared dungeon or a new
 * level turns marks on, and all changes run through SetNotificationData, which saves them and
 * tells the listeners. GetMenuOpenType leads from a content to its mark, and IsActive reads the
 * marks back through CheckMenuOpen.
 */
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Contents that have opened and that the player hasn't visited yet. The device remembers them.</summary>
public partial class Notification
{
    /// <summary>The mark that a content gets when it opens.</summary>
    public static eNotificationType GetMenuOpenType(TownContents content) => content switch
    {
        TownContents.Gacha => eNotificationType.GachaShop_MenuOpen,
        TownContents.DailyMission => eNotificationType.DailyMission_MenuOpen,
        TownContents.DailyDungeon => eNotificationType.WeeklyDungeon_MenuOpen,
        TownContents.Guild => eNotificationType.Guild_MenuOpen,
        TownContents.HeroDungeon => eNotificationType.HeroDungeon_MenuOpen,
        TownContents.Pub => eNotificationType.Pub_MenuOpen,
        TownContents.Raid => eNotificationType.Raid_MenuOpen,
        TownContents.Achivement => eNotificationType.Achievement_MenuOpen,
        TownContents.Maze => eNotificationType.Maze_MenuOpen,
        TownContents.BreakInTime => eNotificationType.BreakInTime_MenuOpen,
        TownContents.DeathMatch => eNotificationType.DeathMatch_MenuOpen,
        TownContents.HeroInfo => eNotificationType.Hero_MenuOpen,
        TownContents.Inventory => eNotificationType.Inventory_MenuOpen,
        TownContents.Market => eNotificationType.Exchange_MenuOpen,
        TownContents.Collection => eNotificationType.Book_MenuOpen,
        TownContents.Competition => eNotificationType.CompetitionPVP_MenuOpen,
        TownContents.Knightage => eNotificationType.Knightage_MenuOpen,
        TownContents.Occupy => eNotificationType.OccupyPVP_MenuOpen,
        TownContents.Subjugation => eNotificationType.Subjugation_MenuOpen,
        TownContents.GrandArena => eNotificationType.GrandArena_MenuOpen,
        TownContents.WorldRaid => eNotificationType.WorldRaid_MenuOpen,
        _ => eNotificationType.None,
    };

    public static void SetNotificationData(eNotificationType kind, bool isOn)
    {
        // An unchanged value is neither saved nor broadcast, so turning a mark on twice notifies
        // once.
        if (CheckNotifictionData(kind) == isOn) return;
        // The enum member's name is the key. Renaming a member makes its saved mark unreachable,
        // and it then reads as off.
        QelPlayerPrefs.SetInt(kind.ToString(), isOn ? 1 : 0);
        // Comes after the save, so that a check it sets off reads the new value.
        BroadNotificationUpdate(kind);
    }

    /// <summary>
    /// A kind that was never saved reads as 0 and is off.
    /// </summary>
    public static bool CheckNotifictionData(eNotificationType kind) => QelPlayerPrefs.GetInt(kind.ToString(), 0) == 1;
    public static bool CheckMenuOpen(eNotificationType kind) => CheckNotifictionData(kind);

    public void SetContentsNoti(eNotificationType kind, bool isOn)
    {
        // Contents without a mark arrive as None and stop here, or they would all share one entry
        // under that name.
        if (kind != eNotificationType.None) SetNotificationData(kind, isOn);
    }

    public void SetOpenTownContentsNoti(TownContents content, bool isOn) => SetContentsNoti(GetMenuOpenType(content), isOn);

    /// <summary>The dungeon was cleared, and contents open with it.</summary>
    public void CheckOpenTownContentsNotiOfDungeon(int dungeonIndex)
    {
        // Several contents can need the same dungeon, so the search goes on after the first match.
        foreach (var row in TownContentsTable.table_.Values)
            if (row.NeedDungeon == dungeonIndex) SetOpenTownContentsNoti(row.eTownContents, true);
    }

    /// <summary>A new level pays for skills of the formation, and with some of them a mastery opens.</summary>
    public void SetKnightageContents(int userLevel)
    {
        // Set at each call, whatever the level.
        SetNotificationData(eNotificationType.Knightage_ArraySkillLevelUpPossible, true);
        // The level must match exactly: at level 10 a row with AccountLevel 10 counts, one with 9
        // doesn't.
        if (MasteryTable.table_.Values.Any(row => row.AccountLevel == userLevel))
            SetNotificationData(eNotificationType.Knightage_ExtendAttribute, true);
    }
}
