/*
 * Plays the missions of the pub, from the scroll that opens one to its reward. Reach must come
 * first, because the pub stays closed until a certain dungeon is won. A scroll registers a mission
 * in a group, Start sends heroes on it and End collects it, either after its time or at once for
 * diamonds.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class PubTests : ServerWorld
{
    private const int Scroll = 1501, CashScroll = 1511, Errand = 11;

    /// <summary>
    /// Looks up the dungeon that the table demands for the pub and records it as won. Without it,
    /// registration fails with NotFoundNeedDungeonRecord.
    /// </summary>
    private void Reach() => Me.RecordWin(DungeonTable.GetData(TownContentsTable.table_.Values.Single(static row => row.eTownContents == TownContents.Pub).NeedDungeon), 3);

    /// <summary>
    /// Scroll is accepted in groups 1 and 2 elsewhere, so 3, 4 and 0 fail by the group; CashScroll
    /// fails in group 1, which takes the other kind.
    /// </summary>
    [Theory]
    [InlineData(Scroll, 3), InlineData(Scroll, 4), InlineData(Scroll, 0), InlineData(CashScroll, 1)]
    public void A_scroll_goes_only_into_an_open_slot_of_its_kind(int scroll, int group)
    {
        Reach();
        Me.Grant(scroll, 1, Reason.None);
        Assert.Equal(ResultCode.IllegalCondition, Refused(new MissionRegistrationReq { GroupId = group, ItemId = scroll }));
    }

    [Fact]
    public void Heroes_go_on_one_mission_at_a_time_which_pays_once_by_the_clock_or_for_diamonds()
    {
        // Three scrolls for two missions: the third is there so that an occupied group, not a
        // missing item, causes the later refusal.
        Me.Grant([new Prize(Scroll, 3), new Prize(ItemCode.Dia, 100)], Reason.None);
        Assert.Equal(ResultCode.NotFoundNeedDungeonRecord, Refused(new MissionRegistrationReq { GroupId = 1, ItemId = Scroll }));
        Reach();
        var ids = Me.Heroes.ConvertAll(static hero => hero.HeroId);
        foreach (int group in (int[])[1, 2]) Ask<MissionRegistrationResp>(new MissionRegistrationReq { GroupId = group, ItemId = Scroll });
        Assert.Equal(ResultCode.PubMissionStart, Refused(new MissionRegistrationReq { GroupId = 1, ItemId = Scroll }));
        Assert.Equal(ResultCode.InvalidParameter, Refused(Start(1, ids[0], ids[0])));
        Ask<MissionStartResp>(Start(1, ids[0], ids[1]));
        // The hero at index 1 is already away with the first mission, and one busy hero is enough
        // to refuse the whole group.
        Assert.Equal(ResultCode.IllegalCondition, Refused(Start(2, ids[1], ids[2])));
        Ask<MissionStartResp>(Start(2, ids[2], ids[3]));

        Pass(TimeSpan.FromMinutes(10));
        // Ten minutes are too few to finish. Ending at once is possible and costs 3 diamonds, with
        // the diamonds of the reward added back in the check.
        Assert.Equal(ResultCode.IllegalCondition, Refused(End(1, false)));
        int dia = Me.User.Dia;
        var early = Ask<MissionEndResp>(End(1, true));
        Assert.Equal((3, dia - 3 + early.Rewards!.Dia, 30), (early.Dia, Me.User.Dia, Me.Heroes[0].Exp));
        Assert.Equal(ResultCode.NotFoundKey, Refused(End(1, true)));
        // The first mission is collected and the second still runs, so nothing waits. After 16
        // minutes it is done and the sign appears, even across a restart.
        Assert.False(Ask<GetAlramStatisticsResp>(new GetAlramStatisticsReq()).PubMission);
        Pass(TimeSpan.FromMinutes(6));
        Restart();
        Assert.True(Ask<GetAlramStatisticsResp>(new GetAlramStatisticsReq()).PubMission);
        // Instant costs nothing once the time is up.
        Assert.Equal(0, Ask<MissionEndResp>(End(2, true)).Dia);

        static MissionStartReq Start(int group, params List<long> heroes) => new() { GroupId = group, MissionId = Errand, Heroes = heroes };
        static MissionEndReq End(int group, bool instant) => new() { GroupId = group, MissionId = Errand, Instant = instant };
    }
}
