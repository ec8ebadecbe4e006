using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class EventTests : ServerWorld
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    private static EventRewardReq Claim(EventData kind, byte step = 1) => new() { EventType = (short)kind, Step = step };
    private EventProgress Record(EventData kind) => Ask<EventProgressResp>(new EventProgressReq { EventType = (short)kind }).EventProgress!;

    [Fact]
    public void Attendance_pays_once_a_day_by_mail_and_the_month_wraps()
    {
        for (int days = 0; days < 29; days++, Pass(day))
        {
            Assert.Equal(days % 28 + 1, Ask<AttendanceCheckResp>(new AttendanceCheckReq()).Data!.MonthCnt);
            Assert.Equal(LoginRewards.Of(3)[days % 28].RewardItem, Assert.Single(Pushed<NewMailReceived>()).Attachment!.Id);
            Refused(new AttendanceCheckReq());
        }
        Ask<AttendanceCheckResp>(new AttendanceCheckReq { Type = true });
        Refused(Claim(EventData.Special_7Days, 2));
        Ask<EventRewardResp>(Claim(EventData.Special_7Days));
        Restart();
        Refused(new AttendanceCheckReq { Type = true });
        Refused(Claim(EventData.Special_7Days, 2));
        LogIn("me");
        Assert.Equal((AttendanceType.OB, 0), (Attendance.Today(Me).Type, Attendance.Today(Me).Cnt));
    }

    [Fact]
    public void Daily_missions_are_announced_once_count_when_claimed_and_begin_anew()
    {
        int[] missions = [140101, 140201, 140301];
        Refused(new AchievementRewardReq { AchievementId = missions[0] });
        foreach (var row in missions.Concat(missions).Select(AchievementTable.GetData)) Me.Count(row.eAchievementContents, row.DataValue2);
        Assert.Equal(missions, Pushed<AchievementCompleted>().Select(static push => push.AchievementCode));
        Refused(Claim(EventData.GuideMission));
        Refused(new AchievementAllRewardReq { TargetList = [missions[0], missions[0]] });
        Ask<AchievementAllRewardResp>(new AchievementAllRewardReq { TargetList = [.. missions] });
        Ask<EventRewardResp>(Claim(EventData.GuideMission));
        Refused(Claim(EventData.GuideMission, 2));
        Pass(day);
        Assert.DoesNotContain(Ask<AchievementInventoryResp>(new AchievementInventoryReq()).List!, mark => missions.Contains(mark.AchievementId));
        Refused(Claim(EventData.GuideMission, 2));
    }

    [Fact]
    public void Play_time_adds_up_over_log_ins_within_a_day()
    {
        Pass(TimeSpan.FromMinutes(3));
        Me.Report(new LoggedOut());
        Pass(TimeSpan.FromHours(2));
        LogIn("me");
        Refused(Claim(EventData.PlayTime));
        Pass(TimeSpan.FromMinutes(2));
        Ask<EventRewardResp>(Claim(EventData.PlayTime));
        Refused(Claim(EventData.PlayTime));
        Refused(Claim(EventData.PlayTime, 2));
        Pass(day);
        Ask<EventRewardResp>(Claim(EventData.PlayTime));
    }

    [Theory]
    [InlineData(EventData.MissionShop_Platinum, 100, 1)]
    [InlineData(EventData.MissionShop_Gold, 25, 2)]
    [InlineData(EventData.Mission_Adventure_Wings, 190, 3)]
    [InlineData(EventData.ServiceTransfer_Summon_AncientHero, 100, 1)]
    [InlineData(EventData.Mission_FullMoon, 250, 1)]
    public void A_count_pays_only_so_often(EventData kind, int count, int claims)
    {
        EventCounts.Add(Me, count, kind);
        for (int i = 0; i < claims; i++) Ask<EventRewardResp>(Claim(kind));
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(kind)));
    }

    [Fact]
    public void A_wheel_gives_one_of_the_prizes_of_its_seed_and_is_renewed()
    {
        Assert.Equal(ResultCode.InsufficientItem, Refused(Claim(EventData.RouletteEvent, 0)));
        Me.Grant(12004, 1, Reason.None);
        int seed = Record(EventData.RouletteEvent).Progress;
        var before = EventRouletteEvent.Wheel(seed).Select(prize => (prize!.ItemIndex, Count: Me.Count(prize.ItemIndex) + prize.ItemQuantity)).ToList();
        Ask<EventRewardResp>(Claim(EventData.RouletteEvent, 0));
        Assert.Contains(before, prize => Me.Count(prize.ItemIndex) == prize.Count);
        Assert.NotEqual(seed, Record(EventData.RouletteEvent).Progress);
    }

    [Fact]
    public void A_refused_trade_is_answered_in_kind() =>
        Assert.IsType<ItemMixResp>(Send(new ItemMixReq { MixTypeValue = (short)MixType.EventItemMix, MixTableIndex = 31, MixCount = 1 }));
}
