/*
 * Checks which stages may be started, with which party, and what an entry costs. The tests send
 * GameStartReq, and GameEndReq where a result matters, then compare result codes and ticket
 * counts. Days count here, so moving the clock is part of the set-up.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class ChallengeTests : ServerWorld
{
    /// <summary>
    /// xUnit builds a new instance for each case, so the level is set again before every one.
    /// </summary>
    public ChallengeTests() => Me.Profile.Level = 30;

    [Theory]
    [InlineData(200101, ResultCode.InvalidSchedule)] // Monday's, on a Wednesday
    [InlineData(210001, ResultCode.InvalidSchedule)] // another day's trial
    [InlineData(1010102, ResultCode.NotFoundNeedDungeonRecord), InlineData(64201, ResultCode.NotFoundNeedDungeonRecord), InlineData(900102, ResultCode.NotFoundNeedDungeonRecord)]
    public void What_is_not_open_is_refused(int stage, int code) => Assert.Equal(code, Refused(new GameStartReq { DungeonId = stage }));

    [Theory]
    [InlineData(64101), InlineData(900101)]
    public void A_party_that_breaks_the_rules_is_refused(int stage)
    {
        // The same stage starts with the untouched party first, which ties the later refusal to
        // the change of heroes.
        Ask<GameStartResp>(new GameStartReq { DungeonId = stage });
        // Physical heroes become 0 and the others keep their place, so the list keeps its length.
        Me.Preset(0).Heroes = Me.Preset(0).Heroes!.ConvertAll(id => Me.Hero(id) is { } hero && UnitTable.GetData(hero.Unit).eBattleType == BattleType.Physical ? 0 : id);
        Assert.Equal(ResultCode.InvalidDungeonCheck, Refused(new GameStartReq { DungeonId = stage }));
    }

    [Fact]
    public void Only_a_win_uses_a_weekly_entry_and_the_next_day_brings_them_back_with_the_raid_tickets()
    {
        Me.User.DayOfWeekDungeonTicket = 1;
        // The loss comes first: with one ticket, the second start succeeds only if the loss took
        // nothing, and the third is refused because the win did.
        foreach (bool wins in (bool[])[false, true])
            Ask<GameEndResp>(new GameEndReq { GameToken = Ask<GameStartResp>(new GameStartReq { DungeonId = 200103 }).GameToken, Complete = wins, Stars = 3 });
        Assert.Equal(ResultCode.InsufficientEntryTicket, Refused(new GameStartReq { DungeonId = 200103 }));
        Pass(TimeSpan.FromDays(3));
        var weekend = Ask<WeeklyDungeonResp>(new WeeklyDungeonReq());
        Assert.Equal([6, 7], weekend.Chapters);
        Assert.Equal((3, 10, true), (Me.User.DayOfWeekDungeonTicket, Me.User.RaidDungeonTicket, weekend.NextTime > Realm.Now));
    }
}
