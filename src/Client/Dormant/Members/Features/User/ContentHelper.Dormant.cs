/*
 * Translates between content, mission and summon types and looks up the dungeon, prize and
 * treasure rows behind them. The two dictionaries serve the ConvertToContentType overloads, which
 * give Max for a missing key. Other methods judge a dungeon clear against its stored record or
 * show a fixed package note.
 */
using DesignConfig;
using Qel.Shared;

namespace Qel.Helpers;

public static partial class ContentHelper
{
    /// <summary>
    /// The names on the two sides don't always match, so a new entry needs an explicit pair here:
    /// DailyMission, for one, leads to UserLevelUp.
    /// </summary>
    private static readonly Dictionary<TownContents, eContentType> sharedContentToContent_ = new()
    {
        [TownContents.Gacha] = eContentType.GachaTry,
        [TownContents.DailyMission] = eContentType.UserLevelUp,
        [TownContents.SkillUp] = eContentType.HeroSkillUp,
        [TownContents.Store] = eContentType.BuyItem,
        [TownContents.DailyDungeon] = eContentType.DailyDungeon,
        [TownContents.PVP] = eContentType.PvPPlay,
        [TownContents.HeroDungeon] = eContentType.HeroDungeon,
        [TownContents.Territory] = eContentType.Territory,
        [TownContents.Pub] = eContentType.BarMission,
        [TownContents.Raid] = eContentType.RaidDungeon,
        [TownContents.BreakInTime] = eContentType.BreakInTime,
        [TownContents.DeathMatch] = eContentType.DeathMatch,
    };

    /// <summary>
    /// Normal and hard dungeon clears share one content type, so this mapping can't be turned
    /// round.
    /// </summary>
    private static readonly Dictionary<MissionContents, eContentType> missionToContent_ = new()
    {
        [MissionContents.NormalDunClear] = eContentType.Dungeon,
        [MissionContents.HardDunClear] = eContentType.Dungeon,
        [MissionContents.DayDunClear] = eContentType.DailyDungeon,
        [MissionContents.RaidDunClear] = eContentType.RaidDungeon,
        [MissionContents.PVPPlay] = eContentType.PvPPlay,
        [MissionContents.AreaPoint] = eContentType.Territory,
        [MissionContents.BarMission] = eContentType.BarMission,
        [MissionContents.Devote] = eContentType.DevoteChrome,
        [MissionContents.HeroDunClear] = eContentType.HeroDungeon,
        [MissionContents.BuyItem] = eContentType.BuyItem,
        [MissionContents.SkillUp] = eContentType.HeroSkillUp,
    };

    /// <summary>Max for what has no way of its own.</summary>
    public static eContentType ConvertToContentType(TownContents contents) =>
        sharedContentToContent_.GetValueOrDefault(contents, eContentType.Max);

    public static eContentType ConvertToContentType(MissionContents contents) =>
        missionToContent_.GetValueOrDefault(contents, eContentType.Max);

    /// <summary>
    /// The lowest clear rank that can count as a best rank.
    /// </summary>
    private const int FullRank = 3;
    private const int OccupyDungeons = 500000;

    /// <summary>
    /// Compares with the stored record, so call it before this clear is written there; afterwards
    /// the clear would no longer look like a first one.
    /// </summary>
    public static void CheckDungeonClear(int dungeonIndex, int clearRank, out bool isFirstClear, out bool isBestRank)
    {
        var record = Logics.Dungeon.instance.GetDungeonRecord(dungeonIndex);
        isFirstClear = record is null;
        // Needs full rank and an improvement: rank 3 over 2 stars is true, and over 3 stars false.
        // A first clear with rank 2 is a first clear but no best rank.
        isBestRank = clearRank >= FullRank && (record is null || record.Stars < clearRank);
    }

    /// <summary>
    /// Keeps only the hundreds digit of chapterIndex: chapter 1234 and level 5 give 500000 + 200 +
    /// 5 = 500205. A row of another dungeon type gives null.
    /// </summary>
    public static DungeonTable? GetOccupyDungeonTable(int chapterIndex, int level) =>
        DungeonTable.table_.FindData(OccupyDungeons + chapterIndex % 1000 / 100 * 100 + level) is { eDungeonType: DungeonType.Occupy } row
            ? row
            : null;

    public static eResourceLocalizeType LocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;
    public static bool OnLobby() => OnHome();
    /// <summary>
    /// Both overloads show the same note, whatever the argument.
    /// </summary>
    public static void OnPackagePopup(int index) => Dialog.Note(20000150);
    public static void OnPackagePopup(Shared.PackageItemType packageItemType) => Dialog.Note(20000150);
    public static PvPPrizeTable? GetByRank(PvPContentsType contype, int rank) => PrizeRules.ByRank(contype, rank);

    /// <summary>The row of a summon on one of its banners; of a banner that isn't there, the nearest.</summary>
    public static TreasureTable? GetTreasureTable(TreasureKey treasurekey, int banner)
    {
        // Needs a live DrawingManager; a null instance throws at the next line.
        var summons = DrawingManager.instance!;
        if (summons.GetTreasureGroups(treasurekey) is not { Count: > 0 } groups) return null;
        // With three groups, banner 5 takes the last and banner -1 the first. The check above
        // rules out an empty list, for which Clamp would throw.
        int group = groups[Math.Clamp(banner, 0, groups.Count - 1)];
        return summons.GetTreasureTables(group)?.Find(row => row.eTreasureType == treasurekey.TreasureType);
    }

    /// <summary>
    /// Turns six summon types into their ProbUp counterparts; other types, ProbUp ones included,
    /// come back unchanged.
    /// </summary>
    public static TreasureType GetTreasureType(TreasureTable table) => table.eTreasureType switch
    {
        TreasureType.Hero => TreasureType.ProbUpHero,
        TreasureType.SealHero => TreasureType.ProbUpSealHero,
        TreasureType.Equip => TreasureType.ProbUpEquip,
        TreasureType.SealEquip => TreasureType.ProbUpSealEquip,
        TreasureType.Accessories => TreasureType.ProbUpAccessories,
        TreasureType.SealAccessories => TreasureType.ProbUpSealAccessories,
        var other => other,
    };
}
