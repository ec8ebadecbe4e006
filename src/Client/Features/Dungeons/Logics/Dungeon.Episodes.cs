/*
 * Keeps the player's place in the break-in-time episodes and the infinity tower. A win goes
 * through SetClearBreakInTime, which raises the stored progress and then works out the furthest
 * stage that may be entered. For the tower nothing is stored here: the next stage is derived from
 * the user's last cleared one through GetNextDungeon. Zone and stage are packed into one number,
 * which ZoneOf and InfinityStage take apart and build.
 */
using Qel.Flags;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What is played in order beside the story: the break-in-time episodes and the zones of the infinity tower. Also the chosen
/// subjugation.</summary>
public partial class Dungeon
{
    /// <summary>
    /// A stage is 900000 + zone * 100 + stage, so zone 3, stage 7 is 900307; the zone's own index
    /// is 8000 + 3 = 8003.
    /// </summary>
    private const int InfinityStages = 900_000, InfinityZones = 8000, NoStage = -1;

    /// <summary>
    /// GetNextDungeon goes on to a further zone only from zones below this one.
    /// </summary>
    private int Infinity_MaxZone_ = 9;

    public int SelectSubjugation { get; set; } = 1;
    public Difficulty SubjugationDungeonDifficulty { get; private set; }

    public int SelectInfinityZone { get; set; } = InfinityZones + 1;

    public int SelectBreakInTimeEpisodeIndex { get; private set; }
    public int SelectBreakInTimeDungeonIndex { get; private set; }

    // The furthest that the player may enter, and the furthest that he has cleared.
    public int BreakInTimeEnterEpisodeIndex { get; private set; }
    public int BreakInTimeEnterDungeonIndex { get; private set; }
    public int ClearBreakInTimeEpisodeIndex => Progress.ClearBreakInTimeEpisode;
    public int ClearBreakInTimeDungeonIndex => Progress.ClearBreakInTimeDungeonIndex;

    public void SetBreakInTimeSelectEpisode(int index) => SelectBreakInTimeEpisodeIndex = index;

    public void SetBreakInTimeDungeonIndex(int index, bool isScenario)
    {
        SelectBreakInTimeDungeonIndex = index;
        SetDungeonReady(index, isScenario);
    }

    /// <param name="setFlag">The end of an episode is shown first; the next one opens after that.</param>
    public void SetClearBreakInTime(int episode, int dungeon, bool setFlag)
    {
        // Playing an old episode again never lowers the progress.
        Progress.ClearBreakInTimeEpisode = Math.Max(ClearBreakInTimeEpisodeIndex, episode);
        if (ClearBreakInTimeDungeonIndex < dungeon)
        {
            Progress.ClearBreakInTimeDungeonIndex = dungeon;
            // Looks at the episode raised just above, so that line has to run first. Only a first
            // win of the fifth stage switches the flag on.
            if (setFlag && BreakInTimeTable.GetData(ClearBreakInTimeEpisodeIndex).Dungeon05 == dungeon)
            {
                BreakInTimeEpisodeComplete.Instance.episodeIndex = ClearBreakInTimeEpisodeIndex;
                BreakInTimeEpisodeComplete.Instance.On();
            }
        }
        SetEnterPossibleBreakInTime();
    }

    public void SetEnterPossibleBreakInTime()
    {
        // While the flag is on, the enterable stage stays as it was. This has to be called again
        // once the flag is off, or the next episode stays shut.
        if (BreakInTimeEpisodeComplete.Instance.IsOn()) return;
        var open = EntryRules.OpenEpisodes;
        // The cases run in order: nothing cleared gives the first open episode; an unfinished
        // episode gives the stage after the cleared one; a finished one gives the first open
        // episode with a higher EpisodeNum. If none is open, the player stays at what he has
        // cleared.
        var cleared = BreakInTimeTable.table_.FindData(ClearBreakInTimeEpisodeIndex) ?? new();
        (BreakInTimeEnterEpisodeIndex, BreakInTimeEnterDungeonIndex) = ClearBreakInTimeEpisodeIndex switch
        {
            <= 0 => open.FirstOrDefault() is { } first
                ? (first.Index, first.Dungeon01)
                : (BreakInTimeEnterEpisodeIndex, BreakInTimeEnterDungeonIndex),
            _ when ClearBreakInTimeDungeonIndex < cleared.Stages().LastOrDefault(static stage => stage > 0) => (
                ClearBreakInTimeEpisodeIndex,
                ClearBreakInTimeDungeonIndex + 1
            ),
            _ when open.FirstOrDefault(row => row.EpisodeNum > cleared.EpisodeNum) is { } next => (next.Index, next.Dungeon01),
            _ => (ClearBreakInTimeEpisodeIndex, ClearBreakInTimeDungeonIndex),
        };
    }

    /// <summary>In percent.</summary>
    /// <param name="isDirection">The last stage doesn't count yet, since its step is still to be shown.</param>
    public int GetBreakInTimeClearGauge(BreakInTimeTable breakInTimeTable, bool isDirection)
    {
        int[] stages = breakInTimeTable.Stages();
        int total = stages.Count(static stage => stage != NoStage);
        int done = stages.SkipLast(isDirection ? 1 : 0).Count(stage => stage != NoStage && stage <= ClearBreakInTimeDungeonIndex);
        // Each stage is worth a whole-number step: of five stages each counts 20, so three cleared
        // give 60. With isDirection the last one is left out of the done but not of the total, so
        // five cleared give 80.
        return total == 0 ? 0 : done * (100 / total);
    }

    public int GetInfinityMaxZone() => ChapterTable.table_.Values.Count(static row => row.IconFolder == "infinity");

    /// <summary>-1 when the tower is done.</summary>
    public static int GetNextInfinity()
    {
        if (User.instance.LastClearInfinity == 0) return InfinityStage(1, 1);
        var last = DungeonTable.GetData(User.instance.LastClearInfinity);
        // GetNextDungeon gives the same row back where nothing follows, which is turned into -1
        // here.
        return GetNextDungeon(last).Index is var next && next == last.Index ? NoStage : next;
    }

    public static int GetNextInfinityZoneIndex() => GetNextInfinity() is >= 0 and var next ? InfinityZones + ZoneOf(next) : NoStage;

    /// <summary>
    /// Whole-number division drops the stage: 900307 gives 307 / 100 = 3.
    /// </summary>
    private static int ZoneOf(int infinityStage) => (infinityStage - InfinityStages) / 100;

    private static int InfinityStage(int zone, int stage) => InfinityStages + zone * 100 + stage;
}
