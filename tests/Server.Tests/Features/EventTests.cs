/*
 * Tests the events that pay for logging in, playing, spending and clearing stages. Progress comes
 * from real requests or is added directly, then Claim asks for a step's reward and Record reads
 * back the state. The tests move the clock to cross days, weeks and the hot time, since much of
 * the progress belongs to a day or a week. Restarts and repeated claims check that a reward once
 * paid stays paid.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class EventTests : ServerWorld
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>
    /// Steps count from 1; the wheel is claimed with step 0 instead.
    /// </summary>
    private static EventRewardReq Claim(EventData kind, byte step = 1) => new() { EventType = (short)kind, Step = step };
    private EventProgress Record(EventData kind) => Ask<EventProgressResp>(new EventProgressReq { EventType = (short)kind }).EventProgress!;

    [Fact]
    public void Attendance_pays_once_a_day_by_mail_and_the_month_wraps()
    {
        // The clock moves in the loop's own step, so each round is a new day. Round 27 gives day
        // 28 and round 28 wraps to day 1 again, with the first reward of the list.
        for (int days = 0; days < 29; days++, Pass(day))
        {
            Assert.Equal(days % 28 + 1, Ask<AttendanceCheckResp>(new AttendanceCheckReq()).Data!.MonthCnt);
            Assert.Equal(LoginRewards.Of(3)[days % 28].RewardItem, Assert.Single(Pushed<NewMailReceived>()).Attachment!.Id);
            // A second check on the same day has to fail before the clock moves on.
            Refused(new AttendanceCheckReq());
        }
        Ask<AttendanceCheckResp>(new AttendanceCheckReq { Type = true });
        Refused(Claim(EventData.Special_7Days, 2));
        Ask<EventRewardResp>(Claim(EventData.Special_7Days));
        // The restart shows that both the check and the claimed step have been stored: the repeat
        // and the second step are still refused.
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
        // Each mission is counted to its goal twice, yet the next line expects one announcement
        // for each.
        foreach (var row in missions.Concat(missions).Select(AchievementTable.GetData)) Me.Count(row.eAchievementContents, row.DataValue2);
        Assert.Equal(missions, Pushed<AchievementCompleted>().Select(static push => push.AchievementCode));
        // The missions are complete but not claimed, and only claimed ones count towards the
        // guide.
        Refused(Claim(EventData.GuideMission));
        // An id named twice refuses the whole list, and nothing is paid: the same three can still
        // be claimed right after.
        Refused(new AchievementAllRewardReq { TargetList = [missions[0], missions[0]] });
        Ask<AchievementAllRewardResp>(new AchievementAllRewardReq { TargetList = [.. missions] });
        Ask<EventRewardResp>(Claim(EventData.GuideMission));
        Refused(Claim(EventData.GuideMission, 2));
        Pass(day);
        Assert.DoesNotContain(Ask<AchievementInventoryResp>(new AchievementInventoryReq()).List!, mark => missions.Contains(mark.AchievementId));
        // Yesterday's three missions no longer count, and their marks have gone from the
        // inventory.
        Refused(Claim(EventData.GuideMission, 2));
    }

    [Fact]
    public void Play_time_adds_up_over_log_ins_within_a_day()
    {
        Pass(TimeSpan.FromMinutes(3));
        Me.Report(new LoggedOut());
        Pass(TimeSpan.FromHours(2));
        LogIn("me");
        // Three minutes were played and two hours spent logged out, which do not count. Two more
        // minutes make five, enough for the first step.
        Refused(Claim(EventData.PlayTime));
        Pass(TimeSpan.FromMinutes(2));
        Ask<EventRewardResp>(Claim(EventData.PlayTime));
        Refused(Claim(EventData.PlayTime));
        Refused(Claim(EventData.PlayTime, 2));
        Pass(day);
        // The new day opens the first step again, after it had been refused as already paid.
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
        // Adds the whole count at once, so several rewards can be due together: 25 for the gold
        // shop pay twice, and the third claim is refused.
        EventCounts.Add(Me, count, kind);
        for (int i = 0; i < claims; i++) Ask<EventRewardResp>(Claim(kind));
        // The event book has to agree with the server that nothing is left to claim.
        Assert.NotEqual(EventState.Rewardable, new EventBook(Me).StateOf(Record(kind), 1));
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(kind)));
    }

    [Fact]
    public void A_new_drawing_board_hides_another_picture()
    {
        // Grants exactly the price of the first reset, so the board can be renewed once.
        Realm.Change(() => Me.Grant(ItemCode.Gold, EventDrawingBoard.GetResetCost(0), Reason.None));
        int before = Record(EventData.DrawingBoardEvent).TurnCount;
        Ask<EventResetResp>(new EventResetReq { EventType = (short)EventData.DrawingBoardEvent });
        Assert.Equal(before + 1, Record(EventData.DrawingBoardEvent).TurnCount);
    }

    [Fact]
    public void Each_week_has_a_gauge_with_missions_of_its_own()
    {
        // Looks at this week and the next two, keeping the full moon and the missions that fill
        // its gauge.
        var weeks = Enumerable.Range(0, 3).Select(week => EventCalendar.Announced(Realm.Now + 7 * week * day)
            .Where(static info => info.EventType == (short)EventData.Mission_FullMoon || EventCrescent.FillsGauge((EventData)info.EventType)).ToList()).ToList();
        Assert.All(weeks, static week => Assert.True(week.Count > 3 && week.Count(static info => info.EventType == (short)EventData.Mission_FullMoon) == 1));
        // Taken over all three weeks, no event index may appear twice, so a mission cannot carry
        // its progress from one week into another.
        Assert.Distinct(weeks.SelectMany(static week => week.Select(static info => info.EventIndex)));
    }

    [Fact]
    public void A_wheel_gives_one_of_the_prizes_of_its_seed_and_is_renewed()
    {
        Assert.Equal(ResultCode.InsufficientItem, Refused(Claim(EventData.RouletteEvent, 0)));
        Me.Grant(12004, 1, Reason.None);
        int seed = Record(EventData.RouletteEvent).Progress;
        // The expected totals must be fixed before the spin. ToList forces this; a lazy query
        // would count the bag afterwards and add the prize twice.
        var before = EventRouletteEvent.Wheel(seed).Select(prize => (prize!.ItemIndex, Count: Me.Count(prize.ItemIndex) + prize.ItemQuantity)).ToList();
        Ask<EventRewardResp>(Claim(EventData.RouletteEvent, 0));
        Assert.Contains(before, prize => Me.Count(prize.ItemIndex) == prize.Count);
        // The claim replaces the seed, so the next spin has another wheel.
        Assert.NotEqual(seed, Record(EventData.RouletteEvent).Progress);
    }

    [Fact]
    public void Summons_purchases_and_gifts_are_counted_one_by_one()
    {
        const int TenSealedHeroes = 22, DiceOfTheGoldStall = 801;
        AddSamplePlayers(3);
        // In the week of the star, summons fill its gauge.
        Pass(7 * day);
        Realm.Change(() => Me.Grant([new Prize(ItemCode.BlueDia, 2700), new Prize(ItemCode.Dia, 80)], Reason.None));
        int before = Me.Heroes.Count;
        Ask<TreasurePurchaseResp>(new TreasurePurchaseReq { TreasureId = TenSealedHeroes });
        // The number of heroes gained is the measure: one purchase of several summons counts each
        // hero and not the purchase.
        Assert.Equal(Me.Heroes.Count - before, Record(EventData.SealSummonNum).Progress);
        Assert.Equal(Me.Heroes.Count - before, Record(EventData.Mission_Summon_hero).Progress);

        Ask<ShopProductBuyResp>(new ShopProductBuyReq { ShopId = DiceOfTheGoldStall, ShopType = (sbyte)ShopType.EventShop_2, ProductId = 12005, BuyCount = 2 });
        // One order of two dice counts as 2.
        Assert.Equal(2, Record(EventData.MissionShop_Gold).Progress);

        foreach (var sample in Realm.Players.Samples) Ask<FriendAddResp>(new FriendAddReq { FriendId = sample.Id });
        for (int i = 0; i < 2; i++) Ask<FriendSendPointAllResp>(new FriendSendPointAllReq());
        // Three friends get points in the first round. The second round adds nothing, so the count
        // stays at 3.
        Assert.Equal(3, Me.Record.ValueOf(AchievementContents.D_FriendPoint_AllCount));
    }

    [Fact]
    public void Stages_are_counted_bring_event_items_and_pay_more_in_the_hot_time()
    {
        const int Stage = 10101, Wins = 8;
        var drop = DungeonDropTable.GetData(DungeonTable.GetData(Stage).Droplink);
        Rewards Win() => Ask<GameEndResp>(new GameEndReq
        {
            GameToken = Ask<GameStartResp>(new GameStartReq { DungeonId = Stage, PartyType = PartyType.Adventure }).GameToken, Complete = true, Stars = 3,
        }).Rewards!;

        Realm.Change(() => Me.Grant(ItemCode.Energy, 100, Reason.None));
        // ToList plays all eight stages before the last one is looked at; the item and clear
        // counts below depend on all of them.
        var usual = Enumerable.Range(0, Wins).Select(_ => Win()).ToList()[^1];
        Assert.InRange(usual.GameMoney, drop.GoldMin, drop.GoldMax);
        Assert.InRange(Me.Count(drop.EventItem), 1, Wins * drop.EventItemMax);
        Assert.Equal(Wins, Me.Record.ValueOf(AchievementContents.A_AdventureDungeon_Clear));

        // Moves the clock into the hot time, where gold is multiplied by 1.5 and hero experience
        // by 1.3. The margins in the checks allow for rounding to whole numbers.
        Pass(TimeSpan.FromHours(8.5));
        var hot = Win();
        Assert.InRange(hot.GameMoney, drop.GoldMin * 1.5 - 1, drop.GoldMax * 1.5 + 1);
        Assert.Equal(usual.HeroExp * 1.3, hot.HeroExp, 0.5);
    }

    // Worked out apart from the runtime's generator: with another sequence, stored wheels would show other prizes.
    [Theory]
    [InlineData(1, "21476439")]
    [InlineData(-1, "21476439")]
    [InlineData(int.MinValue, "78752594")]
    public void A_seed_always_gives_the_same_wheel(int seed, string picks)
    {
        // Ten rows numbered 0 to 9 are offered for each of eight places, so every pick is one
        // digit and the wheel reads as a string of eight. Seeds 1 and -1 give the same wheel, and
        // int.MinValue, which has no positive counterpart in an int, must work too.
        List<ContentsShopTable> rows = [.. Enumerable.Range(0, 10).Select(static index => new ContentsShopTable { Index = index, Position = 1 })];
        Assert.Equal(picks, string.Concat(EventRouletteEvent.GetRouletteList(Enumerable.Repeat(rows, 8), seed).Select(static row => row.Index)));
    }

    /// <summary>
    /// The refusal still has to arrive as the reply type that belongs to the request, and IsType
    /// accepts no other, not even a derived one.
    /// </summary>
    [Fact]
    public void A_refused_trade_is_answered_in_kind() =>
        Assert.IsType<ItemMixResp>(Send(new ItemMixReq { MixTypeValue = (short)MixType.EventItemMix, MixTableIndex = 31, MixCount = 1 }));
}
