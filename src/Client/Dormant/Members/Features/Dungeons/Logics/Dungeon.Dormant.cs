/*
 * Adds lookups of the player's dungeon progress and of first, last and next stages to the dungeon
 * logic. The static members reach shared state through instance and User.instance, and the stages
 * of a chapter come from DungeonRules.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Dungeon
{
    /// <summary>The hero who dealt the last blow.</summary>
    public long BossKillHeroId => bossKillHeroId_;

    public bool IsTeamEditMode { get; set; }
    public bool IsRealTimeBattle => BattleDungeonType is DungeonType.Raid or DungeonType.Competition or DungeonType.Guild_Raid;
    public void SetChapterIndex(int idx) => BattleChapterIndex = idx;
    public void SetBossKillHeroId(long heroId) => bossKillHeroId_ = heroId;

    /// <summary>
    /// IndexOf gives -1 when the entered dungeon is not among the table's stages; Max turns that
    /// into 0, the same answer as for the first stage.
    /// </summary>
    public static int FindBreakInTimeStoryIndex(BreakInTimeTable breakInTimeTable) =>
        Math.Max(0, Array.IndexOf(breakInTimeTable.Stages(), instance.BreakInTimeEnterDungeonIndex));

    /// <summary>
    /// A LastClearInfinity of 0 means that nothing is cleared yet, so the first stage comes next.
    /// Otherwise the stage after the last cleared one is looked up, and the result may be null.
    /// </summary>
    public static DungeonTable? GetNextInfinityTable() => User.instance.LastClearInfinity == 0
        ? DungeonTable.GetData(InfinityStage(1, 1))
        : DungeonTable.table_.FindData(GetNextDungeon(DungeonTable.GetData(User.instance.LastClearInfinity)).Index);

    public int GetMaxEnterCountOfWeeklyDungeon() => Global.Int((int)eGlobalTableKey.WeekDailyLimit);
    public int ProgressDungeonIndex_World3 => Progress.ProgressDungeonIndex_World3;

    public static int GetRecommendNormalDungeon_ByDifficulty(int world, int grade, int chapter) =>
        NearestToNext(world, grade, 1, Common.GetMaxChapter(world));

    /// <summary>
    /// The chapter must have at least one stage, since Last throws on an empty sequence.
    /// </summary>
    public static int GetLastDungeonInChapter(int chapterIndex) => DungeonRules.StagesOf(chapterIndex).Last();

    /// <summary>The last cleared stage of a chapter, or its first.</summary>
    public int GetProgressDungeonInChapter(int chapterIndex) =>
        DungeonRules.StagesOf(chapterIndex).LastOrDefault(IsCleared, DungeonRules.StagesOf(chapterIndex).First());
}
