using Halvex;
using Server.Features;

namespace Server.Tests.Core;

/// <summary>The machine's clock was ahead while the player played, and is right when the game starts again.</summary>
public class ClockSetBackTests : ServerWorld
{
    private const int FreeDraw = 2500, Tea = 14, Bread = 101, Candle = 8301, OpenGuild = 3;

    [Theory]
    [InlineData(7), InlineData(800)]
    public void What_comes_once_a_day_comes_again_tomorrow_and_not_today(int daysAhead)
    {
        AddSampleGuilds();
        Pass(TimeSpan.FromDays(daysAhead));
        Me.Grant([new(ItemCode.Dia, 5000), new(ContentsShopTable.GetData(Bread).BuyCost, 5000)], Reason.None);
        long friend = Realm.Players.Samples[0].Id;
        Ask<FriendAddResp>(new FriendAddReq { FriendId = friend });
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = OpenGuild });
        Func<Request>[] daily =
        [
            static () => new AttendanceCheckReq(),
            static () => new TreasurePurchaseReq { TreasureId = FreeDraw, Free = true },
            static () => new CashShopResourcePurchaseReq { CashShopIndex = Tea },
            static () => new ShopProductBuyReq { ShopId = Bread, ShopType = 1, ProductId = ContentsShopTable.GetData(Bread).ItemIndex, BuyCount = 1 },
            static () => new GuildAttendanceCheckReq(),
            () => new FriendSendPointReq { FriendId = friend, Send = true, Recv = true },
        ];
        Assert.Equal([1, 1, 3, 3, 1, 1], Granted());
        (Me.User.Energy, Me.User.DayOfWeekDungeonTicket) = (0, 0);
        Ask<WorldRaidSeasonResp>(new WorldRaidSeasonReq());
        Me.Own<WorldRaider>().Entries = 2;

        RestartWithClockSetBack();
        Pass(TimeSpan.Zero);
        Assert.Equal([0, 0, 0, 0, 0, 0], Granted());
        Assert.Equal((0, 0, 2), (Me.Count(ItemCode.Energy), Me.Count(ItemCode.DayOfWeekTicket), Ask<WorldRaidSeasonResp>(new WorldRaidSeasonReq()).MyContribCount));

        Pass(TimeSpan.FromDays(1));
        Assert.Equal([1, 1, 3, 3, 1, 1], Granted());
        Send(new RefreshResource { ResourceType = ItemCode.Energy });
        Assert.True(Me.Count(ItemCode.Energy) > 0 && Me.Count(ItemCode.DayOfWeekTicket) > 0);
        Assert.Equal(0, Ask<WorldRaidSeasonResp>(new WorldRaidSeasonReq()).MyContribCount);

        int[] Granted() => [.. daily.Select(make => Enumerable.Range(0, 9).TakeWhile(_ => Send(make()) is Response { Result: true }).Count())];
    }

    [Fact]
    public void Seasons_wars_and_raids_go_on()
    {
        AddSampleGuilds();
        Pass(TimeSpan.FromDays(30));
        Ask<GuildJoinResp>(new GuildJoinReq { GuildId = OpenGuild });
        WorldRaids.Mode.In(Realm).SetScore(Me.Id, 100);
        new WarCycle(Realm).CatchUp();
        var (raid, start) = (Me.Guild!.Own<GuildRaidState>(), Realm.Now.AddMinutes(1));
        (raid.Phase, raid.Start, raid.End, raid.NextSampleBattle) = (GuildRaidStatusType.Ready, start, start + GuildRaidRules.BattleTime, start);

        RestartWithClockSetBack();
        Assert.Equal(WarPhase.At(Realm.Now), new WarCycle(Realm).CatchUp());
        Assert.Equal(Realm.Now + GuildRaidRules.BattleTime, new GuildRaid(Me.Guild!).CatchUp().State.End);
        Assert.False(WorldRaids.Mode.In(Realm).RewardWaits(Me.Id));
        Pass(TimeSpan.FromDays(7));
        Assert.True(WorldRaids.Mode.In(Realm).RewardWaits(Me.Id));
    }

    [Fact]
    public void What_lasts_for_a_time_lasts_no_longer()
    {
        Pass(TimeSpan.FromDays(7));
        Me.Grant([new(Candle), new(ArenaRules.HidingPotion)], Reason.None);
        Ask<BuffItemUseResp>(new BuffItemUseReq { ItemId = Candle });
        var hidden = Ask<ItemUseResp>(new ItemUseReq { ItemId = ArenaRules.HidingPotion, ItemCount = 1 }).ItemUseExpire - Realm.Now;
        Me.User.LastDMatchTicketGen = Realm.Now;
        RestartWithClockSetBack();
        Assert.Equal(Realm.Now, Me.User.LastDMatchTicketGen);
        Assert.Equal(Realm.Now.AddHours(1), Assert.Single(Ask<BuffListResp>(new BuffListReq()).BuffList!).ExpireTime);
        Assert.Equal(Realm.Now + hidden, Me.Own<Hiding>().Until);
    }

    [Fact]
    public void A_gift_that_ran_out_too_early_is_back()
    {
        long gift = Me.SendMail(MailType.OutBoxMail01, new Prize(ItemCode.Gold, 10)).Id;
        Pass(TimeSpan.FromDays(30));
        Me.SendMail(MailType.OutBoxMail01);
        Assert.DoesNotContain(Ask<MailBoxResp>(new MailBoxReq()).MailBox!, mail => mail.Id == gift);
        RestartWithClockSetBack();
        Assert.Contains(Ask<MailBoxResp>(new MailBoxReq()).MailBox!, mail => mail.Id == gift);
    }

    [Fact]
    public void A_machine_that_has_forgotten_the_date_moves_nothing_back()
    {
        Pass(TimeSpan.FromDays(7));
        Me.Grant([new(Candle)], Reason.None);
        Ask<BuffItemUseResp>(new BuffItemUseReq { ItemId = Candle });
        var ends = Realm.Now.AddHours(1);
        RestartWithClockSetBack(year: 2000);
        Assert.Equal(ends, Assert.Single(Ask<BuffListResp>(new BuffListReq()).BuffList!).ExpireTime);
        Assert.Equal(ends, Realm.Now.AddHours(1));
    }
}
