/*
 * Plays lobby requests without a server: a test starts the request's coroutine, then decides what
 * comes back. Reply takes the one waiting request of the given type and posts the answer to it,
 * while KeepSilent discards what was asked and lets the wait run out. Taking a request removes it,
 * so a second Reply of the same type proves that a new one was sent. The checks then look at what
 * the answer left behind: player data, log lines, callbacks and further requests.
 */
using Halvex;
using Host;
using Qel.Shared;
using QelNotify;
using static ProtocolLobby;

namespace Client.Tests.Net;

/// <summary>Requests that do more than hand their answer on.</summary>
public class RequestTests : RequestWorld
{
    [Fact]
    public void A_spirit_costs_gold_only_when_it_rises()
    {
        // The silent attempt must leave no change behind. The same call is then granted, and the
        // single entry of -300 gold shows that the price is booked on the answer and not on
        // sending.
        Coroutine.Start(static t => RequestSpiritRankUp(t, 1, 300, [2]));
        KeepSilent();
        Assert.Contains("Error: Server response timeout : Expected SpiritRankUpResp", Logged);
        Assert.Empty(Changes());
        Coroutine.Start(static t => RequestSpiritRankUp(t, 1, 300, [2]));
        Reply<SpiritRankUpReq>(new SpiritRankUpResp { Result = true });
        Assert.Equal([(eResrouceType.Gold, -300L)], Changes());
    }

    [Fact]
    public void Limited_goods_are_bought_one_by_one_until_the_server_keeps_silent()
    {
        // With a BuyCycle, five units go out as requests for 1. The first is granted, the second
        // refused, and by then the player has been told 3831 once. After the silence no further
        // request may follow, although five were wanted.
        Coroutine.Start(static t => ShopProductBuyReq(t, new() { BuyCycle = 1 }, 5));
        Assert.Equal(1, Reply<ShopProductBuyReq>(new ShopProductBuyResp { Result = true }).BuyCount);
        Reply<ShopProductBuyReq>(No<ShopProductBuyResp>(ResultCode.InsufficientFriendCoin));
        Assert.Equal([3831], Told());
        KeepSilent();
        Assert.Empty(Asked<Request>());
        // The screen block has to be released after a timeout as well. This may take some steps,
        // so it is waited for before the next purchase starts.
        StepUntil(static () => UIBlocking.BlockCount == 0);

        // Without a BuyCycle the same five units travel in one request with BuyCount 5, and
        // nothing follows it.
        Coroutine.Start(static t => ShopProductBuyReq(t, new(), 5));
        Assert.Equal(5, Reply<ShopProductBuyReq>(new ShopProductBuyResp { Result = true }).BuyCount);
        Assert.Empty(Asked<Request>());
    }

    [Fact]
    public void One_purchase_is_checked_at_a_time()
    {
        List<bool> allowed = [];
        // Starts a check whose verdict is added to the list. Two calls in a row must produce one
        // request, as Reply fails on two.
        void Check() => Coroutine.Start(t => CashShopCheck(t, "gems", 1, allowed.Add));
        Check();
        Check();
        Reply<CashShopCheckReq>(No<CashShopCheckResp>(ResultCode.ContentsNotOpen));
        // A refusal or a timeout must free the way for the next check, or the following Reply
        // would find no request. Of the five checks three end without a verdict, which leaves one
        // false and the final true.
        Check();
        KeepSilent();
        Assert.Contains("Error: Server response timeout. Expected Billing.CashShopCheckResp", Logged);
        Check();
        Reply<CashShopCheckReq>(No<CashShopCheckResp>(ResultCode.ReachedLimit));
        Check();
        Reply<CashShopCheckReq>(new CashShopCheckResp { Result = true });
        Assert.Equal([false, true], allowed);
    }

    [Theory, InlineData(true, "New", 1), InlineData(false, "Old", 1), InlineData(null, "Old", 0)]
    public void A_nickname_shows_at_once_and_goes_if_it_is_not_taken(bool? granted, string name, int calls)
    {
        // The new name is set before any answer. Granted, it stays; refused, the old one returns
        // and the callback still runs; on silence the old one returns and the callback does not
        // run.
        Coroutine.Start(t => UserProfileChange(t, 2, "New", _ => Call()));
        Assert.Equal("New", Me.Nickname);
        if (granted is null) KeepSilent();
        else Reply<PlayerInfoSetReq>(new PlayerInfoSetResp { Result = granted.Value });
        Assert.Equal((name, calls), (Me.Nickname, Calls));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Only_a_leader_whom_the_server_takes_is_announced(bool granted)
    {
        Qel.Logics.Hero.instance.AddHero(new() { HeroId = 3 }, useAutoLockOption: false);
        Qel.Events.Hero.HeroEvent.Regist(_ => Call());
        // SetLeaderHero sends the request itself. After a refusal the leader is still 0 and no
        // hero event has been raised.
        Me.SetLeaderHero(3);
        Reply<PlayerInfoSetReq>(new PlayerInfoSetResp { Result = granted });
        Assert.Equal((granted ? 3 : 0, granted ? 1 : 0), (Me.LeaderHeroId, Calls));
    }

    [Fact]
    public void A_mail_of_tickets_gives_one_at_a_time()
    {
        ItemTable.table_.AddData(50, new() { Index = 50, SubType = (short)ItemSubType.SelectTicket_MailItem });
        Me.SetMails([new() { Id = 9, Attachment = new() { Id = 50, Count = 2 } }]);
        // Two tickets are attached: the first receipt leaves 1, the second removes the mail, so
        // that GetMail gives null.
        foreach (int? left in (int?[])[1, null])
        {
            Coroutine.Start(static t => RecieveMailReward(t, new() { mailId = 9 }));
            Reply<MailReceiveReq>(new MailReceiveResp { Result = true, Id = 9 });
            Assert.Equal(left, Me.GetMail(9)?.Attachment!.Count);
        }
    }

    [Fact]
    public void All_mails_are_taken_only_while_the_mailbox_is_open()
    {
        BuiltIn.Add(new Mailbox());
        UIManager.OpenUI(eUIType.lobby_MailBox);
        StepUntil(static () => UIManager.GetUI(eUIType.lobby_MailBox) is var box && box != null && box.IsOpen);
        // Mail 1 is refused and stays, 2 is granted and goes, 3 meets silence and stays. The run
        // ends there, so 4 stays too.
        Me.SetMails([new() { Id = 1 }, new() { Id = 2 }, new() { Id = 3 }, new() { Id = 4 }]);
        void TakeAll() => Coroutine.Start(t => RecieveMailRewardAll(t, [.. Me.Mails], Call));
        TakeAll();
        Reply<MailReceiveReq>(No<MailReceiveResp>(ResultCode.ReachedLimit));
        Reply<MailReceiveReq>(new MailReceiveResp { Result = true });
        KeepSilent();
        Assert.Equal([1, 3, 4], Me.Mails.Select(static mail => mail.Id));

        UIManager.CloseUI(eUIType.lobby_MailBox);
        // With the window closed a second run still calls back but sends nothing. The request
        // count of 0 also covers mail 4, since nothing has been taken from the queue after the
        // silence.
        TakeAll();
        Assert.Equal((2, 0), (Calls, Asked<Request>().Count));
    }

    [Theory, InlineData(9, 9), InlineData(10, 0)]
    public void Mileage_begins_anew_after_its_last_step(sbyte step, int stored)
    {
        // Step 9 is stored as it is, whereas 10 is stored as 0, so the next round can begin.
        Coroutine.Start(t => OnHeroMileageReward(t, step, Call));
        Reply<HeroMileageRewardReq>(new HeroMileageRewardResp { Result = true });
        Assert.Equal((stored, 1), (Me.HeroMileageReward, Calls));
    }

    [Fact]
    public void A_check_in_changes_only_its_own_board()
    {
        int shown = 0;
        Attendance_Event.Regist(message => shown = ((Attendance_Event)message).count);
        // Both boards start open, with counts 2 and 4, and the answer carries 3 and 5. The
        // argument false selects the monthly board: MonthCnt becomes 5 and IsAttendance is
        // cleared, while Cnt keeps its 2. The record is changed in place, which is why the local
        // reference sees it.
        var record = UserInfoData.attendanceData_ = new() { IsAttendance = true, IsTypeAttendance = true, Cnt = 2, MonthCnt = 4 };
        Coroutine.Start(static t => AttendanceCheckReq(t, false));
        Reply<AttendanceCheckReq>(new AttendanceCheckResp { Result = true, Data = new() { Cnt = 3, MonthCnt = 5 } });
        Assert.Equal((false, 5, true, 2, 5), (record.IsAttendance, record.MonthCnt, record.IsTypeAttendance, record.Cnt, shown));
    }

    private sealed class Mailbox : IAssetSource
    {
        public object? Load(string path, Type kind) => path == UILoadInfo.uiParam[eUIType.lobby_MailBox].path ? Templates.Get<MailWindow>() : null;
    }

    public class MailWindow : uMailBox_New;
}
