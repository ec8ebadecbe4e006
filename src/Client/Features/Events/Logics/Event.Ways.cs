/*
 * Finds the screen that belongs to an event or a mission and opens it. There are two separate
 * vocabularies: EventContents goes through ContentOf, while EventData goes through DeedOf, which
 * also names a drawing. Both ways end in ContentHelper.OpenContentUI, whose answer is returned to
 * the caller. Heroes and equipment share the GachaTry screen, so the treasure type has to be
 * selected in DrawingManager before that screen is opened.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

// From an event to its screen, and from a mission to the place where it is done.
public partial class Event
{
    /// <summary>
    /// The mapping itself is kept by EventGuideMission, so a new kind of contents has to be added
    /// there and, if it leads to a screen, in ContentOf as well.
    /// </summary>
    public static AchievementContents GetAchievmentContentsType(EventContents contents) =>
        EventGuideMission.MapAchievementContents(contents);

    /// <summary>
    /// Opens by the kind of the row instead of by contents: EventKind.Of picks the kind from
    /// eEventData, and that kind gets the whole row. A null row does nothing, and the caller isn't
    /// told.
    /// </summary>
    public static void GoToContents(EventAdminTable? row)
    {
        if (row is not null) EventKind.Of(row.eEventData).Open(row);
    }

    /// <summary>False if the player can't go there.</summary>
    public static bool GoToContents(EventContents contents)
    {
        // Both of these contents map to GachaTry, which alone doesn't tell equipment from heroes.
        // Other contents leave the selected type as it was.
        if (contents == EventContents.E_EquipAlchemy_AllCount) DrawingManager.instance!.SelectDrawingType(TreasureType.Equip);
        if (contents == EventContents.E_HeroSummon_AllCount) DrawingManager.instance!.SelectDrawingType(TreasureType.Hero);
        return ContentHelper.OpenContentUI(ContentOf(contents), null);
    }

    /// <summary>What an event counts: its drawing, and where it is done, unless that is anywhere or nowhere on purpose.</summary>
    public static (string Drawing, eContentType? Way) DeedOf(EventData counted) => counted switch
    {
        EventData.Mission_Adventure_Wings or EventData.ServiceTransfer_Adventure_Wings => ("bolt", eContentType.Dungeon),
        EventData.Mission_Gold or EventData.ServiceTransfer_Gold => ("coin", eContentType.HeroDetails),
        EventData.Mission_Hero_Enhancement_Try or EventData.ServiceTransfer_LevelAchievement_Hero => ("helmet", eContentType.HeroDetails),
        EventData.Mission_Guild_Attendance => ("flag", eContentType.Guild),
        EventData.Mission_Raid_Clear => ("horn", eContentType.RaidDungeon),
        EventData.Mission_WorldRaid_Try => ("map", eContentType.WorldRaid),
        EventData.Mission_Knight_Tokens_Acquire => ("medal", null),
        EventData.Mission_Summon_hero or EventData.ServiceTransfer_Summon_AncientHero => ("book", eContentType.GachaTry),
        EventData.Mission_Gear_Alchemy or EventData.ServiceTransfer_Get_AncientEquipment => ("anvil", eContentType.GachaTry),
        EventData.ServiceTransfer_Transcendence_Equipment => ("hammer", eContentType.Inventroy),
        EventData.Mission_Blue_Crystals_Use => ("gem_blue", eContentType.GachaTry),
        EventData.Mission_Red_Crystals_Use => ("gem_red", eContentType.GachaTry),
        EventData.ServiceTransfer_Mission_Clear or EventData.ServiceTransfer_ServiceTransfer_Complete => ("cup", null),
        _ => ("shop", null),
    };

    /// <summary>False if the player can't go there.</summary>
    public static bool GoToDeed(EventData counted)
    {
        // A deed without a way ends here before anything is selected or opened.
        // Mission_Knight_Tokens_Acquire, for example, gives ("medal", null) and so false, as does
        // any kind that falls to the default arm.
        if (DeedOf(counted).Way is not { } content) return false;
        // Alchemy and ancient equipment select Equip; the rest that lead here select Hero. That
        // includes spending blue or red crystals, which isn't bound to heroes but needs some type.
        if (content == eContentType.GachaTry)
            DrawingManager.instance!.SelectDrawingType(
                counted is EventData.Mission_Gear_Alchemy or EventData.ServiceTransfer_Get_AncientEquipment
                    ? TreasureType.Equip
                    : TreasureType.Hero
            );
        return ContentHelper.OpenContentUI(content, null);
    }

    /// <summary>
    /// Contents that aren't listed become Max, and GoToContents passes that on to OpenContentUI
    /// like any other value. There is no null here as there is in DeedOf.
    /// </summary>
    private static eContentType ContentOf(EventContents contents) => contents switch
    {
        EventContents.E_AdventureDungeon_Clear => eContentType.Dungeon,
        EventContents.E_AllPVP_Try => eContentType.PvPPlay,
        EventContents.E_DailyDungeon_Try => eContentType.DailyDungeon,
        EventContents.E_Ruins_Win => eContentType.Maze,
        EventContents.E_Pubmission_Clear => eContentType.BarMission,
        EventContents.E_CrackDungeon_Clear => eContentType.BreakInTime,
        EventContents.E_RaidDungeon_Try => eContentType.RaidDungeon,
        EventContents.E_DeathMatch_Try => eContentType.DeathMatch,
        EventContents.E_EquipAlchemy_AllCount or EventContents.E_HeroSummon_AllCount => eContentType.GachaTry,
        EventContents.E_EquipEnchant_AllCount => eContentType.Inventroy,
        EventContents.E_FriendPoint_AllCount => eContentType.Friend,
        EventContents.E_HeroLvUp_AllCount or EventContents.E_HeroDecomposition_Try => eContentType.HeroDetails,
        EventContents.E_Suppression_Clear => eContentType.Subjugation,
        EventContents.E_ContentsShop_Buy => eContentType.ContentsShop,
        _ => eContentType.Max,
    };
}
