/*
 * Checks how a player moves through the stages, with the real tables loaded before Dungeon.Init. A
 * win is made of two calls, ready and clear, which Win keeps together. The tests then read
 * progress, records and the stage to enter next from the one shared Dungeon instance, which
 * CleanUp empties of its records.
 */
using Qel.Logics;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Player;

public class DungeonTests : PlayerWorld
{
    public DungeonTests()
    {
        LoadTables();
        Dungeon.Init();
    }

    private static Dungeon Logic => Dungeon.instance;

    [Fact]
    public void Only_a_win_at_the_front_moves_the_progress()
    {
        LogIn(new() { AdvDungeonId = 10509 });
        List<int> opened = [];
        // Both handlers write into one list, so it shows the order of the messages as well as
        // their number.
        SwitchOnOpenDungeon.Regist(message => opened.Add(((SwitchOnOpenDungeon)message).openDungeon));
        SwitchOnOpenChapter.Regist(message => opened.Add(((SwitchOnOpenChapter)message).chapterIndex));
        Win(10510, 2);
        Assert.Equal((10510, 10601), (Logic.ProgressDungeonIndex_World1, Logic.RecommendNormalDungeonIndex));

        // Neither win is at the front any more: no second message may come and the progress stays,
        // though the recommendation goes back to 10101.
        Win(10510, 3);
        Win(10101, 3);
        Assert.Equal([10601, 6], opened);
        Assert.Equal((10510, 10101), (Logic.ProgressDungeonIndex_World1, Logic.RecommendNormalDungeonIndex));
        // The chapter keeps the better result, 3 after 2, and not their sum. Clearance counts both
        // wins.
        Assert.Equal((3, 2), (Logic.GetChapterRecord(1005)!.Stars, Logic.GetDungeonRecord(10510)!.Clearance));

        Dungeon.CleanUp();
        Assert.Null(Logic.GetChapterRecord(1005));
    }

    /// <summary>
    /// The last stage of a row is followed by itself. At the beginning the two kinds differ: 10101
    /// has nothing before it, while 900101 gets itself.
    /// </summary>
    [Theory]
    [InlineData(10101, null, 10102), InlineData(10910, 10909, 11101), InlineData(13910, 13909, 13910), InlineData(20101, 13910, 20102), InlineData(32510, 32509, 32510)]
    [InlineData(900101, 900101, 900102), InlineData(900110, 900109, 900201), InlineData(900201, 900110, 900202)]
    public void Stages_follow_each_other(int stage, int? before, int after) =>
        Assert.Equal((before, after), (Dungeon.GetPrevDungeon(DungeonTable.GetData(stage))?.Index, Dungeon.GetNextDungeon(DungeonTable.GetData(stage)).Index));

    [Fact]
    public void Episodes_open_in_order_and_the_next_waits_until_the_end_of_one_was_shown()
    {
        LogIn(new());
        var episodes = BreakInTimeTable.table_.Values.Where(static row => row.OpenFlag).ToList();
        var (first, second) = (episodes[0], episodes[1]);
        Logic.SetClearBreakInTime(first.Index, first.Dungeon04, true);
        Assert.Equal((first.Index, first.Dungeon05), (Logic.BreakInTimeEnterEpisodeIndex, Logic.BreakInTimeEnterDungeonIndex));

        Logic.SetClearBreakInTime(first.Index, first.Dungeon05, true);
        // The last stage is cleared, yet the entry stays in the first episode. The gauge holds
        // back at 80 or gives the full 100, depending on its second argument.
        Assert.Equal((first.Index, 80, 100), (Logic.BreakInTimeEnterEpisodeIndex, Logic.GetBreakInTimeClearGauge(first, true), Logic.GetBreakInTimeClearGauge(first, false)));
        // The next episode opens after two things: the flag for the end of the episode is off, and
        // the entry is worked out again.
        Qel.Flags.BreakInTimeEpisodeComplete.Instance.Off();
        Logic.SetEnterPossibleBreakInTime();
        Assert.Equal((second.Index, second.Dungeon01), (Logic.BreakInTimeEnterEpisodeIndex, Logic.BreakInTimeEnterDungeonIndex));
    }

    private static void Win(int stage, int stars)
    {
        Logic.SetDungeonReady(stage, false);
        Logic.ClearDungeon(stage, stars);
    }
}
