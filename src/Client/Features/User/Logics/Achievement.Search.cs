using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Achievements that screens look for, and the content in which one is reached.</summary>
public partial class Achievement
{
    /// <summary>What counts the summons of a kind.</summary>
    public AchievementTable? GetCollectSummon(eGachaItemType gachaType, TreasureType treasureType)
    {
        var (type, contents) = gachaType switch
        {
            eGachaItemType.Hero => treasureType switch
            {
                TreasureType.SealHero or TreasureType.ProbUpSealHero => (
                    AchievementType.MythicHeroSummon,
                    AchievementContents.S_SealHeroSummon_Count
                ),
                TreasureType.MythicHero => (AchievementType.MythicHeroSelect, AchievementContents.S_MythicHeroSummon_Count),
                TreasureType.FirstSummonHero10 => (AchievementType.FirstSummonHero10, AchievementContents.T_FirstSummonHero10),
                _ => (AchievementType.HeroSummon, AchievementContents.S_AllHeroSummon_Count),
            },
            eGachaItemType.Equip => (AchievementType.EquipSummon, AchievementContents.S_AllEquipSummon_Count),
            eGachaItemType.Accessories => (AchievementType.AccessoriesSummon, AchievementContents.S_AllAccessoriesSummon_Count),
            _ => (AchievementType.None, AchievementContents.None),
        };
        return FindCurrent(type, contents);
    }

    public AchievementTable? GetCollectSummon(TreasureType treasureType) => GetCollectSummon(treasureType switch
    {
        TreasureType.Hero or TreasureType.SealHero or TreasureType.LegendHero or TreasureType.SelectHero or TreasureType.MythicHero
            or TreasureType.FirstSummonHero10 => eGachaItemType.Hero,
        TreasureType.Equip or TreasureType.SealEquip or TreasureType.LegendEquip => eGachaItemType.Equip,
        TreasureType.Accessories or TreasureType.SealAccessories or TreasureType.LegendAccessories => eGachaItemType.Accessories,
        _ => eGachaItemType.None,
    }, treasureType);

    /// <summary>What counts the stars of a world.</summary>
    public AchievementTable? GetCollectStarTable(int world, int difficulty) =>
        FindCurrent(
            AchievementType.CollectStar,
            (world, difficulty) switch
            {
                (1, 1) => AchievementContents.C_CollectStar_Hard,
                (1, 2) => AchievementContents.C_CollectStar_VeryHard,
                (1, 3) => AchievementContents.C_CollectStar_VeryVeryHard,
                (2, >= 1 and <= 3) => AchievementContents.C_CollectStar_S2Normal + difficulty,
                (2, _) => AchievementContents.C_CollectStar_S2Normal,
                (3, >= 1 and <= 3) => AchievementContents.C_CollectStar_S3Normal + difficulty,
                (3, _) => AchievementContents.C_CollectStar_S3Normal,
                _ => AchievementContents.C_CollectStar_Normal,
            }
        );

    private AchievementTable? FindCurrent(AchievementType type, AchievementContents contents) =>
        GetAchievementList(type).Values.FirstOrDefault(state => state.table?.eAchievementContents == contents)?.table;

    public static bool GoToContent(AchievementContents contents)
    {
        if (ContentOf(contents) is not { } content)
        {
            Dialog.Note(Texts.NotWrittenYet);
            return false;
        }
        if (SummonOf(contents) is { } summon) DrawingManager.instance!.SelectDrawingType(summon);
        return content == eContentType.CollectionBook ? ContentHelper.OnLearningBook() : ContentHelper.OpenContentUI(content, null);
    }

    private static TreasureType? SummonOf(AchievementContents contents) => (int)contents switch
    {
        12 or 53 => TreasureType.Hero,
        27 or 50 => TreasureType.Equip,
        79 => TreasureType.LegendEquip,
        87 => TreasureType.SealAccessories,
        _ => null,
    };

    private static eContentType? ContentOf(AchievementContents contents) => (int)contents switch
    {
        2 or 3 or 14 or (>= 16 and <= 19) or 54 or 62 or (>= 81 and <= 84) => eContentType.HeroDetails,
        (>= 4 and <= 7) or 28 or 29 or 43 => eContentType.PvPPlay,
        8 or 9 or 32 => eContentType.HeroDungeon,
        10 or 11 or 13 or 15 or 20 or 42 or 58 => eContentType.Dungeon,
        12 or 27 or 50 or 53 or 79 or 87 => eContentType.GachaTry,
        (>= 21 and <= 24) or 51 or 80 => eContentType.Inventroy,
        25 => eContentType.CollectionBook,
        26 => eContentType.Exchange,
        30 or 31 or 49 or 59 or 60 => eContentType.DeathMatch,
        33 or 44 => eContentType.DailyDungeon,
        34 or 48 => eContentType.RaidDungeon,
        35 or 45 => eContentType.Maze,
        36 or 47 => eContentType.BreakInTime,
        37 or 40 => eContentType.Guild,
        38 or 52 => eContentType.Friend,
        46 => eContentType.BarMission,
        (>= 55 and <= 57) or 64 or (>= 68 and <= 71) or (>= 88 and <= 91) => eContentType.Chapter,
        61 => eContentType.Attendance,
        74 => eContentType.Subjugation,
        >= 75 and <= 78 => eContentType.GrandArena,
        85 => eContentType.ChallengePlay,
        _ => null,
    };
}
