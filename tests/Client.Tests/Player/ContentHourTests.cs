/*
 * Checks the widgets that tell a player whether a content is open and for how long. The
 * constructor loads the texts and writes the hours, then calls Content.Init, in that order, since
 * the tests compare finished sentences and times. Each test puts its widget under a fresh canvas
 * with Make, moves the shared clock with SetTime and fires TimeEvent.OnEvent to have the text
 * counted again.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using Qel.Tables;
using TimeEvent = QelNotify.TimeEvent;

namespace Client.Tests.Player;

/// <summary>Widgets that tell when a content is open. Raids are from eleven to one, the contest is from eight to nine.</summary>
public class ContentHourTests : PlayerWorld
{
    public ContentHourTests()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "World") + "/";
        DataHost.DocumentsFolder = () => folder;
        StringTable.LoadStringTable();
        DailyScheduleTable.table_.UnLoad();
        Add(1, TownContents.Raid, "11:00", "13:00");
        Add(2, TownContents.Competition, "20:00", "21:00");
        Content.Init();

        // The helper stores the content as a short, the type in which the table keeps it.
        static void Add(int index, TownContents type, string from, string to) => DailyScheduleTable.table_.AddData(index, new()
        {
            Index = index, StartSchedule = from, EndSchedule = to, TownConctents = (short)type,
        });
    }

    /// <summary>
    /// A copy of the template needs a canvas above it. The null check is waived, so a template
    /// without a T shows up at the first use of the result.
    /// </summary>
    private static T Make<T>() where T : Component
    {
        var canvas = new SceneObject("canvas", ui: true);
        canvas.AddComponent<Canvas>();
        canvas.Persist();
        return Templates.Get<T>().Copy(canvas).GetComponent<T>()!;
    }

    [Fact]
    public void A_card_says_that_it_is_open_or_how_long_it_rests()
    {
        var card = Make<uContentCheckItem>();
        card.eTownContents_ = TownContents.Raid;
        card.Init();
        Assert.Equal((true, false, "Raids are open"), (card.openObj_.ActiveSelf, card.closeObj_.ActiveSelf, card.openTitleText_.text));
        // One o'clock is the end of the raid hours and already counts as closed. From 13:00 to
        // 11:00 the next day makes 22 hours.
        SetTime(Noon.AddHours(1));
        card.Init();
        Assert.Equal((false, true, "Raids rest", "22h 0m left"), (card.openObj_.ActiveSelf, card.closeObj_.ActiveSelf, card.closeTitleText_.text, card.closeTimeText_.text));
        SetTime(Noon.AddHours(2));
        // The tick alone has to bring the card from 22 to 21 hours; Init is not called again.
        TimeEvent.OnEvent(1);
        Assert.Equal("21h 0m left", card.closeTimeText_.text);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    [InlineData(8, true)]
    public void Two_cards_take_turns_and_the_open_raid_comes_first(int hours, bool battleFirst)
    {
        SetTime(Noon.AddHours(hours));
        var both = Make<uContentChecker>();
        var (first, second) = battleFirst ? (both.battleCheckItem_, both.callengeCheckItem_) : (both.callengeCheckItem_, both.battleCheckItem_);
        Assert.Equal((true, false), (first.IsActiveAndEnabled, second.IsActiveAndEnabled));
        // 95 steps of 0.2 seconds are 19 seconds, and the ten steps below make 21, so the turn has
        // to fall between the two.
        Step(19 * 5, 0.2f);
        Assert.True(first.IsActiveAndEnabled);
        Step(10, 0.2f);
        Assert.Equal((false, true), (first.IsActiveAndEnabled, second.IsActiveAndEnabled));
    }

    [Theory]
    [InlineData(-3, 3)] // not begun yet
    [InlineData(22, 2)]
    [InlineData(70, 2)] // the player has been here for days
    public void The_next_occupation_begins_with_a_day(int hoursSinceKnownStart, int hours)
    {
        // Seasons follow every 24 hours. A start 70 hours ago gives the next one 72 hours after
        // it, which is two hours from now; a start still ahead is itself the next one.
        OccupyPvP.instance.OccupyPvPSeasonStart = Noon.AddHours(-hoursSinceKnownStart);
        Assert.Equal(Noon.AddHours(hours), OccupyPvP.instance.NextSeasonStart);
    }

    [Theory]
    [InlineData(TownContents.Raid, "Open for 1h 0m")]
    [InlineData(TownContents.Competition, "Opens in 8h 0m")]
    [InlineData(TownContents.HeroDungeon, "Changes in 2h 0m")]
    [InlineData(TownContents.Occupy, "Open for 3h 0m")]
    [InlineData(TownContents.GrandArena, "Opens in 10m 0s")]
    [InlineData(TownContents.WorldRaid, "Opens in 4h 0m")]
    [InlineData(TownContents.GuildWar, "")]
    [InlineData(TownContents.Store, "Opens in under 1m")]
    public void A_line_tells_the_time_of_a_content(TownContents contents, string text)
    {
        (Dungeon.instance.heroDungeonIndex_, Dungeon.instance.curHeroDungeonEndTime_) = (1, Noon.AddHours(2));
        OccupyPvP.instance.OccupyPvPSeasonEnd = Noon.AddHours(3);
        WorldRaid.instance.ResponseWorldRaidSeason(
            new() { Result = true, SeasonStartTime = Noon.AddHours(4), SeasonEndTime = Noon.AddDays(4) }, isAsync: true);
        // This season began ten minutes short of a week ago and ends now, so the next opening, a
        // week after the last, is ten minutes away.
        Arena.instance.SetSeasonTime(Noon.AddDays(-7).AddMinutes(10), Noon);
        var line = Make<uContentTimeDisplay>();
        line.eTownContents_ = contents;
        TimeEvent.OnEvent(1);
        Assert.Equal(text, line.textTimeInform_.text);
    }

    [Fact]
    public void When_a_trial_ends_the_line_goes_on_with_the_next()
    {
        Dungeon.instance.SetHeroDungeonIndex(1, Noon.AddHours(1), 2, Noon.AddHours(1));
        var line = Make<uContentTimeDisplay>();
        line.eTownContents_ = TownContents.HeroDungeon;
        // The trial still has an hour to run, so this tick must not ask the server.
        TimeEvent.OnEvent(60);
        Assert.Empty(Asked<HeroDungeonReq>());
        SetTime(Noon.AddHours(1));
        TimeEvent.OnEvent(60);
        Answer(Assert.Single(Asked<HeroDungeonReq>()), new HeroDungeonResp { Result = true, Index = 2, EndTime = Noon.AddHours(5), NextTime = Noon.AddHours(5) });
        TimeEvent.OnEvent(1);
        // The new trial ends four hours after the time set above. As soon as a moment of that has
        // passed, whole minutes read 3h 59m.
        Assert.Equal("Changes in 3h 59m", line.textTimeInform_.text);
    }
}
