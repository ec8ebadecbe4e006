/*
 * Answers questions to the design tables by walking through their rows, for callers that have
 * something other than the row's key. Single-row searches give null when nothing fits, and list
 * searches give an empty list. Each call goes through the table anew, so results follow the loaded
 * tables, but calling one often costs time. A few methods only pass the question on to ShopRules,
 * TableLogic or the shared ItemHelper.
 */
using Host;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Searches in design tables that no key helps with. The first row that fits counts.</summary>
public static partial class TableHelper
{
    /// <summary>
    /// Says which place's tips suit a dungeon while it loads. A type that is not listed here gets
    /// the tips of the lobby.
    /// </summary>
    private static readonly Dictionary<DungeonType, TownContents> LoadingContents = new()
    {
        [DungeonType.Normal] = TownContents.Adventure,
        [DungeonType.Weekly] = TownContents.DailyDungeon,
        [DungeonType.Hero] = TownContents.HeroDungeon,
        [DungeonType.PVP] = TownContents.Occupy,
        [DungeonType.Raid] = TownContents.Raid,
        [DungeonType.Maze] = TownContents.Maze,
        [DungeonType.DeathMatch] = TownContents.DeathMatch,
        [DungeonType.BreakInTime] = TownContents.BreakInTime,
        [DungeonType.Competition] = TownContents.Competition,
        [DungeonType.Intro] = TownContents.Intro_Adventure,
        [DungeonType.Intro_Raid] = TownContents.Intro_Raid,
        [DungeonType.Guild_Raid] = TownContents.GuildRaid,
        [DungeonType.Subjugation] = TownContents.Subjugation,
        [DungeonType.GrandArena] = TownContents.GrandArena,
        [DungeonType.WorldRaid] = TownContents.WorldRaid,
        [DungeonType.GuildWar] = TownContents.GuildWar,
    };

    /// <summary>Any of the tips for where the player goes; without one for that place the first of all, and nothing without any.</summary>
    public static LoaingTipTable? GetLoaingTipTable(eScene toScene, DungeonType dungeonType)
    {
        // The dungeon type counts only on the way into a battle; for every other scene it is
        // ignored and the lobby is taken.
        var place = toScene == eScene.battle ? LoadingContents.GetValueOrDefault(dungeonType, TownContents.Lobby) : TownContents.Lobby;
        // Rows with an index below 1 are left out here, so they can't be chosen even as the
        // fallback.
        var tips = LoaingTipTable.table_.Values.Where(static row => row.Index >= 1).ToList();
        var fitting = tips.FindAll(row => row.Location.Contains((short)place));
        // The count is passed as the upper bound and the result used as an index, so Dice.Range
        // must leave that bound out. The check before it keeps an empty list from being indexed.
        return fitting.Count > 0 ? fitting[Dice.Range(0, fitting.Count)] : tips.FirstOrDefault();
    }

    public static MazeSetTable? GetMazeSetTable(GroupType groupType) =>
        MazeSetTable.table_.Values.FirstOrDefault(row => row.eMazeGroup == groupType);

    /// <summary>
    /// Both ends belong to the range: a row from 11 to 20 fits 11 and 20 but not 21. Should ranges
    /// overlap, the row that comes first in the table wins.
    /// </summary>
    public static MazeSetTable? GetMazeSetTable(int setID) =>
        MazeSetTable.table_.Values.FirstOrDefault(row => row.MazeSetIndexMin <= setID && setID <= row.MazeSetIndexMax);

    /// <summary>
    /// Here all fitting rows count and not just the first. The list is new at each call, so callers
    /// may change it.
    /// </summary>
    public static List<PackageTable> GetPackageGoods(int packageGroupId) =>
        [.. PackageTable.table_.Values.Where(row => row.PackageGroup == packageGroupId)];

    /// <summary>What the store's product is at present.</summary>
    public static CashShopTable? GetCashShopTable(string productID) => ShopRules.InStore(productID, TimeHelper.GetUtcNow());

    /// <summary>
    /// Joins the shop keys of all fitting rows into one list. Keys of 0 or less are skipped as
    /// naming no product, and a key that stands in several rows appears as many times.
    /// </summary>
    public static List<int> GetCashShopID(ExhibitionValue exhibitionValue) =>
        [.. PackageAdminTable.table_.Values.Where(row => row.eExhibitionValue == exhibitionValue)
            .SelectMany(static row => row.CashShopIndex).Where(static key => key > 0)];

    /// <summary>
    /// Looks only at the type, not at the time, so true doesn't mean that such a product can be
    /// bought now.
    /// </summary>
    public static bool HasProductByCashShopType(CashShopType shopType) =>
        CashShopTable.table_.Values.Any(row => row.eCashShopType == shopType);

    /// <summary>
    /// Difficulties count from 0 while the columns count from 01, so 0 gives DungeonIndex01 and 9
    /// gives DungeonIndex10. Anything outside 0 to 9 falls back to the first column as well.
    /// </summary>
    public static int GetDungeonIndex(SubjugationTable subjugationTable, int diff) => diff switch
    {
        1 => subjugationTable.DungeonIndex02,
        2 => subjugationTable.DungeonIndex03,
        3 => subjugationTable.DungeonIndex04,
        4 => subjugationTable.DungeonIndex05,
        5 => subjugationTable.DungeonIndex06,
        6 => subjugationTable.DungeonIndex07,
        7 => subjugationTable.DungeonIndex08,
        8 => subjugationTable.DungeonIndex09,
        9 => subjugationTable.DungeonIndex10,
        _ => subjugationTable.DungeonIndex01,
    };

    /// <summary>The scripted events of the step of a dungeon that is fought in the same place; empty without one.</summary>
    public static string GetDungeonResourcesAtEventData(DungeonTable dungeontable, DungeonType type, int step) =>
        DungeonTable.table_.Values.FirstOrDefault(row =>
            row.DungeonResources == dungeontable.DungeonResources && row.Index % 10 == step && row.eDungeonType == type
        )
            is { } found
            ? BattleHelper.GetEventDataPath(found.Index, false)
            : "";

    public static EquipSetTable? GetEquipSetTable(short tier, OptionType optionType, ItemSubType equipType) =>
        TableLogic.Instance.GetEquipSetTable(tier, optionType, equipType);

    public static bool IsSetItemEquip(EquipSetTable equipSetTable, ItemSubType equipType) =>
        Shared.ItemHelper.IsSetItemEquip(equipSetTable, equipType);

    /// <summary>
    /// True as soon as one set has a skill; an empty table gives false.
    /// </summary>
    public static bool IsSetItemUse() => EquipSetTable.table_.Values.Any(static row => row.SkillIndex >= 1);
}
