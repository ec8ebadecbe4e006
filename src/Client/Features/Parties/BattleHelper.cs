/*
 * Finds a battle's data from its dungeon: the path of the event data, the level row, and the
 * monsters with their levels and evolve steps. GetEventDataPath splits a dungeon into grade,
 * world, chapter and number according to its type, and GetEventDataName joins these into a file
 * name; Maze, EditorMode and Infinity return earlier with paths of their own. The monster methods
 * work on a row that GetBattleLevelTable has found. GetMonsterIndex may roll dice, so the same
 * input can give different monsters.
 */
using Qel.Shared;
using MonsterKind = BattleSystem.Component.MonsterKind;

namespace Qel.Helpers;

/// <summary>Where the data of a battle lies, and which monsters it has.</summary>
public static partial class BattleHelper
{
    private const string EventDataFolder = "map/eventdata/";
    private const int DefaultBattleLevel = 10101;
    private const int InfinitySteps = 10;

    /// <summary>
    /// Looked up by grade - 1, so grade 1 is "e" and grade 7 is "aii". The order decides which file
    /// is loaded.
    /// </summary>
    private static readonly string[] gradeMarks = ["e", "n", "h", "v", "i", "a", "aii", "aiii", "aiiii", "aiiiii"];

    public static string GetPositionPresetPath() => "map/posiotion_preset/posiotion_preset";

    public static string GetEventDataPath(int dungeonIndex, bool isScenario)
    {
        var dungeon = DungeonTable.GetData(dungeonIndex);
        // Types without a case below keep these values: the number is the last two digits of the
        // index, so 90312 gives 12.
        int grade = dungeon.DungeonGrade, number = dungeon.Index % 100, world = 0, chapter = 0;
        switch (dungeon.eDungeonType)
        {
            case DungeonType.Maze: return $"{EventDataFolder}maze_e{dungeonIndex}";
            case DungeonType.EditorMode: return $"{EventDataFolder}e{dungeonIndex}";
            case DungeonType.Infinity:
                // Step 0 counts as the tenth. Without a shared place, an index ending in 3 is
                // looked up as 10101 - 1 + 3 = 10103, and one ending in 0 as 10110.
                int step = dungeon.Index % InfinitySteps;
                string shared = TableHelper.GetDungeonResourcesAtEventData(dungeon, DungeonType.Normal, step);
                // A zone that shares its place with no stage is fought like the first chapter.
                return shared.Length > 0 ? shared : GetEventDataPath(DefaultBattleLevel - 1 + (step == 0 ? InfinitySteps : step), false);
            case DungeonType.Normal:
                Common.GetDungeonInfo(dungeonIndex, out world, out grade, out chapter, out number);
                // The grade from GetDungeonInfo is one below what gradeMarks is looked up with: 0
                // becomes 1 and so "e".
                grade++;
                break;
            case DungeonType.BreakInTime:
                Common.GetBreakInTimeDungeonInfo(dungeonIndex, out world, out chapter, out number);
                break;
            case DungeonType.Hero:
                // Heroes' dungeons use three digits: 12345 gives 345 where the default would give
                // 45.
                number = dungeon.Index % 1000;
                break;
        }
        return GetEventDataPath(dungeon.eDungeonType, grade, world, chapter, number, isScenario);
    }

    public static string GetEventDataPath(DungeonType dungeonType, int grade, int world, int chapter, int number, bool isScenario) =>
        EventDataFolder + GetEventDataName(dungeonType, grade, world, chapter, number, isScenario);

    public static string GetEventDataName(DungeonType dungeonType, int grade, int world, int chapter, int number, bool isScenario)
    {
        string prefix = dungeonType switch
        {
            DungeonType.Normal => "",
            DungeonType.Weekly => "week_",
            DungeonType.Friendly => "pvp_",
            DungeonType.Intro_Raid => "intro_",
            DungeonType.Guild_Raid => "guildraid_",
            _ => dungeonType.ToString().ToLowerInvariant() + "_",
        };
        string place = dungeonType is DungeonType.Normal or DungeonType.Maze or DungeonType.BreakInTime ? $"{world}{chapter:00}" : "";
        // Normal with grade 1, world 1, chapter 2 and number 3 gives "e10203", or
        // "e10203_scenario" for a scenario. A grade outside the marks adds nothing to the name
        // instead of failing.
        return $"{prefix}{gradeMarks.ElementAtOrDefault(grade - 1)}{place}{number:00}{(isScenario ? "_scenario" : "")}";
    }

    public static BattleLevelTable GetBattleLevelTable(int dungeonIndex) => GetBattleLevelTable(DungeonTable.GetData(dungeonIndex));

    /// <summary>
    /// A dungeon without a level row of its own gets the row of DefaultBattleLevel.
    /// </summary>
    public static BattleLevelTable GetBattleLevelTable(DungeonTable dungeonTable) =>
        BattleLevelTable.table_.FindData(dungeonTable.Index) ?? BattleLevelTable.GetData(DefaultBattleLevel);

    /// <summary>A kind without a number stands for any of the second to the fifth monster.</summary>
    public static int GetMonsterIndex(BattleLevelTable? level, MonsterKind monsterKind)
    {
        if (level is null) return 0;
        int[] monsters =
        [
            level.MonIdx1,
            level.MonIdx2,
            level.MonIdx3,
            level.MonIdx4,
            level.MonIdx5,
            level.MonIdx6,
            level.MonIdx7,
            level.MonIdx8,
            level.MonIdx9,
            level.MonIdx10,
            level.MonIdx11,
            level.MonIdx12,
            level.MonIdx13,
            level.MonIdx14,
            level.MonIdx15,
            level.MonIdx16,
            level.MonIdx17,
            level.MonIdx18,
            level.MonIdx19,
            level.MonIdx20,
        ];
        // Needs the kinds from Monster_1 to Monster_20 to be numbered without gaps in the order of
        // the array: Monster_3 reads entry 2, which is MonIdx3.
        if (monsterKind is >= MonsterKind.Monster_1 and <= MonsterKind.Monster_20) return monsters[monsterKind - MonsterKind.Monster_1];
        // The range covers entries 1 to 4, thus MonIdx2 to MonIdx5. Entries of 0 are left out
        // before the roll, so that it can't hit an empty place; if none remains, the result is 0.
        int[] candidates = Array.FindAll(monsters[1..5], static unit => unit > 0);
        return candidates.ElementAtOrDefault(Host.Dice.Rules.Range(0, candidates.Length));
    }

    /// <summary>The sixth monster has a boss's level, but not its evolve step.</summary>
    public static int GetMonsterLevel(BattleLevelTable level, int monsterIndex) =>
        monsterIndex == level.MonIdx1 || monsterIndex == level.MonIdx6 ? level.BossLv
        : IsNamed(level, monsterIndex) ? level.NamedLv
        : level.NomalLv;

    /// <summary>
    /// The boss is checked first, so an index that stands in both MonIdx1 and MonIdx2 gets the
    /// boss's step.
    /// </summary>
    public static int GetMonsterEvolve(BattleLevelTable level, int monsterIndex) =>
        monsterIndex == level.MonIdx1 ? level.BossEvolve : IsNamed(level, monsterIndex) ? level.NamedEvolve : level.NormalEvolve;

    /// <summary>
    /// Compares indices, not places: a monster from MonIdx2 that also stands in MonIdx7 counts as
    /// named there too.
    /// </summary>
    private static bool IsNamed(BattleLevelTable level, int monsterIndex) => monsterIndex == level.MonIdx2 || monsterIndex == level.MonIdx3;
}
