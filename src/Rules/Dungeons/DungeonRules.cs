namespace Qel.Shared;

/// <summary>Who may enter a stage, and what entering and reviving cost.</summary>
public static class DungeonRules
{
    public const int StagesInChapter = 10, MostStars = 3;

    public static int FirstStage(int world) => Common.GetDungeonIndex(KnownWorld(world), 0, 1, 1);

    public static int LastStage(int world) =>
        Common.GetDungeonIndex(KnownWorld(world), Common.GetMaxGrade(KnownWorld(world)), Common.GetMaxChapter(KnownWorld(world)), StagesInChapter);

    /// <summary>What has to be open for a world's first stage; the first world needs nothing.</summary>
    public static TownContents ContentsOfWorld(int world) => world switch { 2 => TownContents.Episode2, 3 => TownContents.Episode3, _ => TownContents.None };

    /// <summary>Whether the story has come to this stage, whatever level it asks for.</summary>
    public static bool IsReached(int stage, Func<int, bool> isCleared, Func<int, bool> isWorldOpen)
    {
        int world = Common.GetDungeonWorld(stage);
        return stage == FirstStage(world) && isWorldOpen(world) || isCleared(Common.GetPrevDungeonIndex(stage)) || isCleared(stage);
    }

    /// <summary>One stage costs nothing until it is won.</summary>
    public static bool IsFree(DungeonTable stage, bool isCleared) => !isCleared && stage.Index == Global.Int((int)eGlobalTableKey.DefaultDungeon);

    public static IEnumerable<int> StagesOf(int chapterIndex) =>
        Enumerable.Range(Common.GetDungeonIndex(Common.GetWorld(chapterIndex), chapterIndex % 1000 / 100, chapterIndex % 10, 1), StagesInChapter);

    public static int CountStars(int chapterIndex, Func<int, DungeonRecord?> recordOf) =>
        StagesOf(chapterIndex).Sum(stage => recordOf(stage) is { Clearance: > 0 } record ? record.Stars : 0);

    /// <summary>The three rewards of a chapter, with the stars that each needs.</summary>
    public static (int Stars, int Item, int Count)[] StarRewards(this ChapterTable row) =>
        [(row.ClearCount01, row.RewardItem01, row.RewardItemNum01), (row.ClearCount02, row.RewardItem02, row.RewardItemNum02), (row.ClearCount03, row.RewardItem03, row.RewardItemNum03)];

    /// <summary>Rewards for stars are claimed in order and counted from 1.</summary>
    public static bool IsNextReward(ChapterRecord record, int step) => step == record.Completion + 1
        && ChapterTable.table_.FindData(record.ChapterId)?.StarRewards() is { } steps && step <= steps.Length && record.Stars >= steps[step - 1].Stars;

    /// <summary>The monsters that a win can add to the learning book.</summary>
    public static IEnumerable<int> Monsters(this DungeonDropTable row) =>
        new[] { row.UnitID01, row.UnitID02, row.UnitID03, row.UnitID04, row.UnitID05, row.UnitID06, row.UnitID07 }.Where(static unit => unit > 0);

    /// <summary>The spots of the maze that can be reached from this one.</summary>
    public static IEnumerable<int> Links(this MazeSpot spot) =>
        new[] { MazeSpotTable.GetData(spot.Index).LinkMazeMainSpot, spot.SubSpot01, spot.SubSpot02, spot.SubSpot03 }.Where(static link => link > 0);

    /// <summary>Counts a win; gives the stars that it has added to the best result.</summary>
    public static int AddWin(this DungeonRecord record, int stars)
    {
        int gained = Math.Max(0, stars - record.Stars);
        record.Stars += (byte)gained;
        record.Clearance++;
        return gained;
    }

    public static int MostRevivals(DungeonType type) => RevivalKey(type) is { } cost ? Global.Int(cost + 2) : 0;

    /// <summary>In diamonds; -1 when no revival is left.</summary>
    public static int RevivalCost(DungeonType type, int used) =>
        RevivalKey(type) is { } cost && used < MostRevivals(type) ? Global.Int(cost) + Global.Int(cost + 1) * used : -1;

    /// <summary>The design value of the first cost. The step and the limit follow it.</summary>
    private static int? RevivalKey(DungeonType type) => (int?)(type switch
    {
        DungeonType.Normal => eGlobalTableKey.RevivalAdventureCost,
        DungeonType.Weekly => eGlobalTableKey.RevivalDailyDungeonCost,
        DungeonType.BreakInTime => eGlobalTableKey.RevivalBreakInTimeCost,
        DungeonType.Subjugation => eGlobalTableKey.RevivalSubjugationCost,
        _ => (eGlobalTableKey?)null,
    });

    private static int KnownWorld(int world) => world is 2 or 3 ? world : 1;
}
