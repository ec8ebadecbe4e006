using DesignConfig;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>What follows a dungeon, and other small look-ups.</summary>
public static partial class ContentHelper
{
    private const int FullRank = 3;
    private const int OccupyDungeons = 500000;

    /// <summary>Whether the story goes on after the battle that is entered or played.</summary>
    public static bool CanNextDungeon
    {
        get
        {
            int index = Logics.Dungeon.instance.BattleDungeonIndex;
            return !Common.IsLastWorldDungeon(index)
                && DungeonTable.table_.FindData(index) is { } row
                && Logics.Dungeon.GetNextDungeon(row) is { } next
                && Common.GetDungeonChapter(next.Index) <= Common.GetMaxChapter(Common.GetDungeonWorld(next.Index));
        }
    }

    public static void CheckDungeonClear(int dungeonIndex, int clearRank, out bool isFirstClear, out bool isBestRank)
    {
        var record = Logics.Dungeon.instance.GetDungeonRecord(dungeonIndex);
        isFirstClear = record is null;
        isBestRank = clearRank >= FullRank && (record is null || record.Stars < clearRank);
    }

    public static int SortByWeeklyDungeon(int aIndex, int bIndex) =>
        WeeklyDungeonTable.GetData(aIndex).KeyValue.CompareTo(WeeklyDungeonTable.GetData(bIndex).KeyValue);

    public static DungeonTable? GetOccupyDungeonTable(int chapterIndex, int level) =>
        DungeonTable.table_.FindData(OccupyDungeons + chapterIndex % 1000 / 100 * 100 + level) is { eDungeonType: DungeonType.Occupy } row
            ? row
            : null;

    /// <summary>The page of the guide in the player's language.</summary>
    public static string GetHelpURL(int index)
    {
        var row = HelpUrlTable.GetData(index);
        return GlobalDataConfig.Language switch
        {
            eLocalize.kor or eLocalize.jpn => row.Url_kor,
            eLocalize.chi => row.Url_chi,
            _ => row.Url_eng,
        };
    }

    public static eResourceLocalizeType LocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;
}
