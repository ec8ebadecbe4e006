namespace Data.Tests.Rules;

public class CommonTests
{
    [Fact]
    public void All_stages_follow_each_other_from_the_first_to_the_last()
    {
        var stages = new List<int> { 10101 };
        while (stages[^1] != 32510) stages.Add(Common.GetNextDungeonIndex(stages[^1]));
        Assert.Equal(4 * 90 + 4 * 40 + 3 * 50, stages.Count);
        Assert.Equal(stages[..^1], stages[1..].ConvertAll(Common.GetPrevDungeonIndex));
        Assert.All(stages, static stage => Assert.True(Common.GetDungeonInfo(stage, out _, out _, out _, out _)));
        Assert.Equal([10910, 11910, 12910, 13910, 20410, 21410, 22410, 23410, 30510, 31510, 32510], stages.Where(Common.IsLastWorldDungeon));
        Assert.Equal((-1, 30101), (Common.GetPrevDungeonIndex(10101), Common.GetNextDungeonIndex(32510)));
    }

    [Fact]
    public void Numbers_tell_where_a_dungeon_belongs()
    {
        Assert.Equal((-1, -1, 1001, 1302), (Common.GetChapterTableIndex(10100), Common.GetChapterTableIndex(9101), Common.GetChapterTableIndex(10101), Common.GetChapterTableIndex(13205)));
        Assert.True(Common.GetBreakInTimeDungeonInfo(1010203, out int world, out int chapter, out int stage));
        Assert.Equal((1, 2, 3), (world, chapter, stage));
        Assert.True(Common.GetMazeDungeonInfo(120304, out int maze, out chapter, out stage));
        Assert.Equal((2, 3, 4), (maze, chapter, stage));
        Assert.Equal(5, Common.ToOccupationAreaIndex(Common.ToOccupationChapter(5)));
    }
}
