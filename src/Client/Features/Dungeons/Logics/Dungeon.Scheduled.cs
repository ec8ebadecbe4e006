/*
 * Keeps which hero and weekly dungeons are open now and next, and makes the chosen one ready for
 * battle. The setters take over the schedule; the Ready methods then find the stage for a dungeon
 * and a difficulty through StageAt and pass it to SetDungeonReady. Where no stage is found, the
 * battle that was ready before stays so. The best hero difficulty is kept on the device, while the
 * weekly one is read from the cleared stages.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The hero dungeon and the weekly ones, which change by the server's schedule.</summary>
public partial class Dungeon
{
    /// <summary>
    /// Filled with user id and dungeon index: user 7 and dungeon 3 give "HeroDungeon_7_3". Another
    /// format would no longer find the values already saved.
    /// </summary>
    public const string SaveHeroDiffString = "HeroDungeon_{0}_{1}";

    public int heroDungeonIndex_;
    public DateTime curHeroDungeonEndTime_;
    public int nextHeroDungeonIndex_;
    public DateTime nextHeroDungeonStartTime_;

    public int HeroDungeonIndex => heroDungeonIndex_;
    public int NextHeroDungeonIndex => nextHeroDungeonIndex_;
    public DateTime CurHeroDungeonEndTime => curHeroDungeonEndTime_;
    public DateTime NextHeroDungeonStartTime => nextHeroDungeonStartTime_;
    public Difficulty HeroDungeonDifficulty { get; private set; }

    public List<int> OpenWeeklyDungeonList { get; } = [];

    /// <summary>The dungeons that open at the next change.</summary>
    public IReadOnlyList<int> NextWeeklyDungeons { get; private set; } = [];

    /// <summary>In the device's local time.</summary>
    public DateTime ChangeWeeklyTime { get; private set; }
    public int SelectWeeklyDungeonIndex { get; private set; }
    public Difficulty WeeklyDungeonDifficulty { get; private set; }

    public void SetHeroDungeonIndex(int heroDungeonIndex, DateTime curEndTime, int nextHeroDungeonIndex, DateTime nextStartTime)
    {
        // The shorter overload changes the two indexes only; called by itself it leaves both times
        // as they were.
        SetHeroDungeonIndex(heroDungeonIndex, nextHeroDungeonIndex);
        (curHeroDungeonEndTime_, nextHeroDungeonStartTime_) = (curEndTime, nextStartTime);
    }

    public void SetHeroDungeonIndex(int heroDungeonIndex, int nextHeroDungeonIndex) =>
        (heroDungeonIndex_, nextHeroDungeonIndex_) = (heroDungeonIndex, nextHeroDungeonIndex);

    /// <summary>Between two hero dungeons it is the coming one.</summary>
    public void ReadyHeroDungeon()
    {
        // An index below 1 means that no hero dungeon is open now, so the coming one is taken.
        if (GetHeroDungeonTable(HeroDungeonIndex < 1 ? NextHeroDungeonIndex : HeroDungeonIndex, (int)HeroDungeonDifficulty) is { } row)
            SetDungeonReady(row, false);
    }

    public DungeonTable? GetHeroDungeonTable(int heroDungeonIndex, int difficulty) =>
        StageAt(HeroDungeonTable.GetData(heroDungeonIndex).DungeonIndex, difficulty);

    /// <summary>
    /// Slots of 0 or less hold no stage and are left out, so a position in this list need not equal
    /// the difficulty.
    /// </summary>
    public List<int> GetHeroDungeonTableList(int heroDungeonIndex) =>
        [.. HeroDungeonTable.GetData(heroDungeonIndex).DungeonIndex.Where(static stage => stage > 0)];

    /// <summary>Keeps the highest difficulty that was won.</summary>
    public void SaveHeroDungeonDiff()
    {
        // An unsaved value reads as 0, so a win at difficulty 0 writes nothing and still reads
        // back as 0.
        if (GetSaveHeroDungeonDiff(HeroDungeonIndex) < (int)HeroDungeonDifficulty)
            QelPlayerPrefs.SetInt(HeroDifficultyKey(HeroDungeonIndex), (int)HeroDungeonDifficulty);
    }

    public int GetSaveHeroDungeonDiff(int heroDungeonIndex) => QelPlayerPrefs.GetInt(HeroDifficultyKey(heroDungeonIndex), 0);

    public string GetHeroDungeonCutSceneModeKey() => $"heroDungeonCutSceneMode_{User.MyId}";

    public void SetWeeklyDungeonInfo(List<int>? openList, DateTime changeTime, List<int>? nextList = null)
    {
        // A missing list counts as empty, so without nextList the coming dungeons of an earlier
        // call are forgotten.
        NextWeeklyDungeons = nextList ?? [];
        // Emptied and filled again rather than replaced, so whoever holds the list sees the new
        // dungeons.
        OpenWeeklyDungeonList.Clear();
        OpenWeeklyDungeonList.AddRange(openList ?? []);
        ChangeWeeklyTime = TimeHelper.GetUtcTimeToTime(changeTime);
    }

    public void ReadyWeeklyDungeon(int weeklyDungeonIndex) => ReadyWeeklyDungeon(weeklyDungeonIndex, (int)WeeklyDungeonDifficulty);

    public void ReadyWeeklyDungeon(int weeklyDungeonIndex, int diff)
    {
        (SelectWeeklyDungeonIndex, WeeklyDungeonDifficulty) = (weeklyDungeonIndex, (Difficulty)diff);
        QelDebug.Log($"ReadyWeeklyDungeon (WeeklyDungeonIndex: {weeklyDungeonIndex}, Diff: {diff})");
        // The selection above is kept even when the row has no stage for this difficulty; only the
        // battle isn't made ready.
        if (GetWeeklyDungeon(weeklyDungeonIndex, diff) is not { } row) return;
        QelDebug.Log($"ReadyWeeklyDungeon - SetDungeonReady (DungeonTable Index: {row.Index})");
        SetDungeonReady(row, false);
    }

    public DungeonTable? GetWeeklyDungeon(int weeklyDungeonIndex, int difficulty) =>
        StageAt(WeeklyDungeonTable.GetData(weeklyDungeonIndex).Stages(), difficulty);

    /// <summary>The highest difficulty whose stage is cleared. All depths of the abyss share the last stage.</summary>
    public int GetSaveWeeklyDungeonDiff(WeeklyDungeonTable table) => Array.FindLastIndex(table.Stages(), IsCleared) switch
    {
        (int)Difficulty.Abyss1 => (int)Difficulty.Abyss5,
        var cleared => Math.Max(0, cleared),
    };

    /// <summary>
    /// A difficulty past the row's end uses its last stage, and one outside the known range uses
    /// the first. With five slots, 3 reads slot 3, 4 and all valid ones above it read slot 4, and
    /// -1 reads slot 0. The row needs at least one slot; a slot of 0 or less gives null.
    /// </summary>
    private static DungeonTable? StageAt(int[] stages, int difficulty) =>
        stages[difficulty is >= 0 and < (int)Difficulty.Max ? Math.Min(difficulty, stages.Length - 1) : 0] is > 0 and var stage
            ? DungeonTable.GetData(stage)
            : null;

    private static string HeroDifficultyKey(int heroDungeonIndex) => string.Format(SaveHeroDiffString, User.MyId, heroDungeonIndex);
}
