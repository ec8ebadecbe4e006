/*
 * Packs and unpacks the decimal numbers of stages and chapters, and walks the order of the story.
 * GetDungeonInfo splits a number with the four digit getters; the steps to the next and previous
 * stage carry over from stage to chapter, grade and world, then pack the parts again with
 * GetDungeonIndex. The limits of worlds, grades and chapters are kept here, while the length of a
 * chapter comes from DungeonRules.
 */
namespace Qel.Shared;

/// <summary>
/// Numbers of dungeons, which are made of their parts: a stage of the story is 13205 in world 1, grade 3, chapter 2, stage 5.
/// </summary>
public static class Common
{
    private const int BreakInTime = 1_000_000;
    private const int OccupationChapters = 11_001;

    /// <summary>
    /// The stage has two digits because a chapter ends with stage 10. Grade and chapter have one
    /// each, so a value above 9 would spill into the part on its left.
    /// </summary>
    public static int GetDungeonIndex(int world, int grade, int chapter, int stage) => world * 10000 + grade * 1000 + chapter * 100 + stage;

    public static int GetDungeonWorld(int dungeonIndex) => dungeonIndex / 10000;
    public static int GetDungeonGrade(int dungeonIndex) => dungeonIndex % 10000 / 1000;
    public static int GetDungeonChapter(int dungeonIndex) => dungeonIndex % 1000 / 100;
    public static int GetDungeonStage(int dungeonIndex) => dungeonIndex % 100;

    /// <summary>False when the number names no stage.</summary>
    public static bool GetDungeonInfo(int dungeonIndex, out int world, out int grade, out int chapter, out int stage)
    {
        world = GetDungeonWorld(dungeonIndex);
        grade = GetDungeonGrade(dungeonIndex);
        chapter = GetDungeonChapter(dungeonIndex);
        stage = GetDungeonStage(dungeonIndex);
        // The parts are filled in even when the answer is false. Grade is not tested, since 0 is
        // the lowest grade.
        return world >= 1 && chapter > 0 && stage > 0;
    }

    public static int GetMaxWorld() => 3;
    /// <summary>
    /// The highest grade, not the number of grades: counted from 0, world 3 has three and the
    /// others four.
    /// </summary>
    public static int GetMaxGrade(int world) => world == 3 ? 2 : 3;
    public static int GetMaxChapter(int world) => world switch { 2 => 4, 3 => 5, _ => 9 };

    /// <summary>After the last stage of all the last world begins anew.</summary>
    public static int GetNextDungeonIndex(int dungeonIndex)
    {
        GetDungeonInfo(dungeonIndex, out int world, out int grade, out int chapter, out int stage);
        if (++stage <= DungeonRules.StagesInChapter) return GetDungeonIndex(world, grade, chapter, stage);
        stage = 1;
        if (++chapter > GetMaxChapter(world))
        {
            chapter = 1;
            // Past the last grade the next world starts at grade 0: 13910 leads to 20101. Math.Min
            // holds world 3, so 32510 leads back to 30101.
            if (++grade > GetMaxGrade(world)) (world, grade) = (Math.Min(world + 1, GetMaxWorld()), 0);
        }
        return GetDungeonIndex(world, grade, chapter, stage);
    }

    /// <summary>-1 before the first stage of all.</summary>
    public static int GetPrevDungeonIndex(int dungeonIndex)
    {
        GetDungeonInfo(dungeonIndex, out int world, out int grade, out int chapter, out int stage);
        if (--stage >= 1) return GetDungeonIndex(world, grade, chapter, stage);
        stage = DungeonRules.StagesInChapter;
        if (--chapter < 1)
        {
            if (--grade < 0)
            {
                // The world has to go down before its limits for grade and chapter are read: 20101
                // leads back to 13910.
                if (--world < 1) return -1;
                grade = GetMaxGrade(world);
            }
            chapter = GetMaxChapter(world);
        }
        return GetDungeonIndex(world, grade, chapter, stage);
    }

    /// <summary>The last stage of a world in any of its grades.</summary>
    public static bool IsLastWorldDungeon(int dungeonIndex) =>
        GetDungeonStage(dungeonIndex) == DungeonRules.StagesInChapter && GetDungeonChapter(dungeonIndex) == GetMaxChapter(GetDungeonWorld(dungeonIndex));

    /// <summary>The key of the stage's chapter; -1 when the number names no stage.</summary>
    public static int GetChapterTableIndex(int dungeonIndex) =>
        GetDungeonInfo(dungeonIndex, out int world, out int grade, out int chapter, out _) ? GetChapterTableIndex(world, grade, chapter) : -1;

    public static int GetChapterTableIndex(int world, int grade, int chapter) => world * 1000 + grade * 100 + chapter;

    public static int GetWorld(int chapterIndex) => chapterIndex / 1000;

    public static int ToOccupationChapter(int areaIndex) => areaIndex + OccupationChapters;
    /// <summary>
    /// Undoes ToOccupationChapter for areas 0 to 998: area 4 becomes 11005, and 11005 gives 4
    /// again.
    /// </summary>
    public static int ToOccupationAreaIndex(int chapterId) => chapterId % 1000 - 1;

    public static bool GetMazeDungeonInfo(int dungeonIndex, out int mazeType, out int chapter, out int stage)
    {
        // Digits above the fifth are dropped, and the chapter has two digits here: 120305 is read
        // as type 2, chapter 3, stage 5.
        int index = dungeonIndex % 100000;
        (mazeType, chapter, stage) = (index / 10000, index % 10000 / 100, index % 100);
        return mazeType >= 1 && chapter > 0 && stage > 0;
    }

    public static bool GetBreakInTimeDungeonInfo(int dungeonIndex, out int world, out int chapter, out int stage) =>
        GetDungeonInfo(dungeonIndex - BreakInTime, out world, out _, out chapter, out stage);
}
