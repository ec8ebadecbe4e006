using DesignConfig;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>What follows a dungeon, and other small look-ups.</summary>
public static partial class ContentHelper
{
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

    public static int SortByWeeklyDungeon(int aIndex, int bIndex) =>
        WeeklyDungeonTable.GetData(aIndex).KeyValue.CompareTo(WeeklyDungeonTable.GetData(bIndex).KeyValue);

    /// <summary>The page of the guide in the player's language.</summary>
    public static string GetHelpURL(int index) => TextLanguage.Of(GlobalDataConfig.Language).Guide(HelpUrlTable.GetData(index));
}
