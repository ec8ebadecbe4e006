/*
 * Checks whether a content is open to the player and which message tells him why not. The
 * constructor logs in a player of level 10 and puts a status object into the user repository; Row
 * then writes the one content under test. Most tests ask ContentHelper and compare its answer with
 * the message numbers that Told hands over. The last test leaves the rows aside and looks at daily
 * hours.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Player;

public class ContentTests : PlayerWorld
{
    private const int Key = 1001;

    /// <summary>
    /// The repository holds this same object, so a flag changed here in a test is seen by the
    /// helper at once.
    /// </summary>
    private readonly ContentsStatus status = new();

    public ContentTests()
    {
        LogIn(new() { Profile = new() { Level = 10 } });
        QelLogic.Repository<Qel.Repositories.User>()!.contentsStatus_ = status;
        DungeonTable.table_.AddData(10101, new() { Index = 10101, NeedLevel = 10 });
        DungeonTable.table_.AddData(10205, new() { Index = 10205, NeedLevel = 10 });
    }

    private static void Row(int needDungeon = -1, NeedType need = NeedType.None, int value = 0, bool open = true, TownContents content = TownContents.Raid) =>
        TownContentsTable.table_.AddData(Key, new()
        {
            Index = Key, NeedDungeon = needDungeon, NeedType = (short)need, NeedValue = value, OpenFlag = open, TownContents = (short)content,
        });

    /// <summary>
    /// The player has level 10, so a need of 10 passes and 11 does not. A need of -1 asks for no
    /// dungeon, and a guild level does not stop a player without a guild.
    /// </summary>
    [Theory]
    [InlineData(-1, NeedType.None, 0, true, null)]
    [InlineData(10101, NeedType.None, 0, true, null)] // the first stage is open to everybody
    [InlineData(10205, NeedType.None, 0, true, 3024)]
    [InlineData(-1, NeedType.PlayerLv, 10, true, null)]
    [InlineData(-1, NeedType.PlayerLv, 11, true, 4305)]
    [InlineData(-1, NeedType.None, 0, false, 9999)]
    [InlineData(-1, NeedType.GuildLv, 5, true, null)] // to find a guild
    public void A_content_is_open_or_the_player_hears_why_not(int dungeon, NeedType need, int value, bool open, int? reason)
    {
        Row(dungeon, need, value, open);
        Assert.Equal(reason is null, ContentHelper.IsOpenContents(Key, true));
        Assert.Equal(reason is null ? [] : [reason.Value], Told());
        // Told emptied the list above, so a message found now could come from this silent call
        // alone.
        ContentHelper.IsOpenContents(Key, false);
        Assert.Empty(Told());
    }

    [Fact]
    public void A_guild_must_be_large_enough()
    {
        Row(need: NeedType.GuildLv, value: 5);
        Guild.instance.MyGuildRecord = new() { Level = 4 };
        Assert.False(ContentHelper.IsOpenContents(TownContents.Raid, true));
        Assert.Equal([1300256], Told());
        // Maze has no row here, and its guild level comes out as 9999.
        Assert.Equal((5, 9999), (ContentHelper.GetNeedGuildLevel(TownContents.Raid), ContentHelper.GetNeedGuildLevel(TownContents.Maze)));
    }

    [Fact]
    public void The_server_can_close_a_content()
    {
        Row();
        status.DungeonRaid = false;
        Assert.False(ContentHelper.IsOpenContents(Key, false));
        // These messages come although the call asked for none; the argument does not silence a
        // closure by the server.
        Assert.Equal([1130035, 1130034], Told());
        QelLogic.Repository<Qel.Repositories.User>()!.contentsStatus_ = null;
        // Without a status the content counts as closed, and nothing is said even when messages
        // are asked for.
        Assert.False(ContentHelper.IsOpenContents(Key, true));
        Assert.Empty(Told());
    }

    [Fact]
    public void Some_contents_have_hours()
    {
        Hours(1, "10:00", "12:00");
        Hours(2, "-1", "-1");
        Hours(3, "12:00", "13:00");
        Hours(4, "18:00", "19:00");
        Content.Init();
        // At noon row 1 has just ended and row 3 has just begun: the beginning belongs to the
        // hours, the end does not. Row 2 has no times and is passed over.
        Assert.Equal((3, 4), (ContentHelper.GetCurrentDailyScheduleTable(TownContents.Raid)?.Index, ContentHelper.GetNextDailyScheduleTable(TownContents.Raid)?.Index));
        SetTime(Noon.AddHours(1));
        Assert.False(ContentHelper.CheckOpenTimeContents(TownContents.Raid, true));
        Assert.Equal([1300136], Told());
        SetTime(Noon.AddHours(8));
        // At 20:00 the last hours of the day are over, so the search goes round to the first row
        // of tomorrow.
        Assert.Equal(1, ContentHelper.GetNextDailyScheduleTable(TownContents.Raid)?.Index);
        Assert.False(ContentHelper.CheckOpenTimeContents(TownContents.Maze, false));

        static void Hours(int index, string from, string to) => DailyScheduleTable.table_.AddData(index, new()
        {
            Index = index, StartSchedule = from, EndSchedule = to, TownConctents = (short)TownContents.Raid,
        });
    }
}
