/*
 * Covers what passes between players: mail, friend requests, gifts, boasts and chat. Requests are
 * sent as Me unless by names another logged-in player, and Pushed likewise reads the pushes of Me
 * or of the player given. Befriended and Enter bring players into the state a test needs by the
 * same requests a client sends, while Mailed puts a mail directly into a box. Many tests repeat a
 * request, because the second answer shows whether the first was remembered.
 */
using Server.Features;

namespace Server.Tests.Features;

public class SocialTests : ServerWorld
{
    private const int Ticket = 3205;

    /// <summary>
    /// Returns the id of the new mail, by which the tests ask for it later.
    /// </summary>
    private long Mailed(Player to, int item, int count) => Realm.Change(() => to.SendMail(MailType.EventReward, new Prize(item, count)).Id);

    /// <summary>
    /// Goes through request and acceptance, so both sides know of the friendship. The same secret
    /// leads to the same player, which lets a test befriend somebody again after a removal.
    /// </summary>
    private Player Befriended(string secret)
    {
        var other = LogIn(secret);
        Ask<FriendAddResp>(new FriendAddReq { FriendId = other.Id });
        Ask<FriendInviteAcceptResp>(new FriendInviteAcceptReq { FriendId = Me.Id, Accepted = true }, by: other);
        return other;
    }

    private static ChattingReq Line(string text, long room, byte channel = ChannelType.GeneralChattingRoom) => new() { ChannelType = channel, SubId = room, Text = text };

    private void Enter(Player player, long room) =>
        Ask<ChattingSubscribeResp>(new ChattingSubscribeReq { ChannelType = ChannelType.GeneralChattingRoom, SubId = room }, by: player);

    [Fact]
    public void A_mail_is_handed_to_its_owner_once_in_time_and_only_if_it_fits()
    {
        long gold = Mailed(Me, ItemCode.Gold, 500), late = Mailed(Me, ItemCode.Gold, 1), coins = Mailed(Me, ItemCode.FriendCoin, 10_000);
        // A stranger gets the same code as for a mail that doesn't exist, and the owner can still
        // take it afterwards.
        Assert.Equal(ResultCode.NotFoundKey, Refused(new MailReceiveReq { Id = gold }, by: LogIn("thief")));
        Assert.Equal(500, Ask<MailReceiveResp>(new MailReceiveReq { Id = gold }).Rewards!.GameMoney);
        Assert.Equal(ResultCode.NotFoundKey, Refused(new MailReceiveReq { Id = gold }));
        // Ten thousand coins go beyond what a player can hold. The mail is refused as a whole and
        // stays in the box.
        Assert.Equal(ResultCode.ReachedLimit, Refused(new MailReceiveReq { Id = coins }));
        Assert.Contains(Ask<MailBoxResp>(new MailBoxReq()).MailBox!, mail => mail.Id == coins);
        // After eight days the unclaimed mail has run out and can't be received.
        Pass(TimeSpan.FromDays(8));
        Assert.Equal(ResultCode.NotFoundKey, Refused(new MailReceiveReq { Id = late }));
    }

    [Fact]
    public void Each_ticket_of_a_mail_brings_one_of_its_offers()
    {
        long id = Mailed(Me, Ticket, 2);
        // The ticket's TypeValue names a random box, and the GroupID of that box selects the rows
        // a player may choose from.
        int group = RandomBoxTable.GetData(ItemTable.GetData(Ticket).TypeValue).GroupID;
        var offer = RandomBoxGroupTable.table_.Values.First(row => row.GroupID == group);
        MailReceiveReq Choice(int index) => new() { Id = id, GroupIndex = offer.Index, SelectRewardId = index };
        // An index outside the group is refused and uses up no ticket, since both tickets still
        // work below.
        Assert.Equal(ResultCode.NotFoundKey, Refused(Choice(ItemCode.Gold)));
        for (int i = 0; i < 2; i++) Assert.NotNull(Ask<MailReceiveResp>(Choice(offer.TableIndex)).Rewards);
        // The mail held two tickets, so a third choice finds nothing.
        Assert.Equal(ResultCode.NotFoundKey, Refused(Choice(offer.TableIndex)));
    }

    [Fact]
    public void Only_a_request_that_was_sent_can_be_accepted_and_it_is_sent_once()
    {
        var other = LogIn("other");
        Assert.Equal(ResultCode.NotFoundKey, Refused(new FriendInviteAcceptReq { FriendId = other.Id, Accepted = true }));
        Ask<FriendAddResp>(new FriendAddReq { FriendId = other.Id });
        Assert.Equal(ResultCode.FriendInviteAlready, Refused(new FriendAddReq { FriendId = other.Id }));
        Assert.True(Ask<GetAlramStatisticsResp>(new GetAlramStatisticsReq(), by: other).FriendRequested);
        // Adding somebody who has already asked counts as acceptance. One side has heard of the
        // request and the other now hears that it was accepted, and no open request remains.
        Ask<FriendAddResp>(new FriendAddReq { FriendId = Me.Id }, by: other);
        Assert.Equal([$"{FriendNotices.Asked}={Me.Profile.Nickname}"], Pushed<ChattingNoti>(other).Select(static notice => notice.ChatMessage!.Text));
        Assert.Equal([$"{FriendNotices.Accepted}={other.Profile.Nickname}"], Pushed<ChattingNoti>().Select(static notice => notice.ChatMessage!.Text));
        Assert.Equal(ResultCode.FriendAlready, Refused(new FriendAddReq { FriendId = other.Id }));
        Assert.Empty(Ask<FriendInviteListResp>(new FriendInviteListReq(), by: other).FriendInviteList!);
    }

    [Fact]
    public void The_list_has_a_size_and_a_day_its_removals()
    {
        // One more than a full list of 50, so the last sample can show the refusal.
        AddSamplePlayers(51);
        var (samples, other) = (Realm.Players.Samples, LogIn("other"));
        // Written directly into the book to fill it. The next request still gets in: the count
        // stays at 50 with Me at the end, so an earlier one has to give way.
        other.Own<FriendBook>().Requests = [.. samples.Take(50).Select(static sample => sample.Id)];
        Ask<FriendAddResp>(new FriendAddReq { FriendId = other.Id });
        Assert.Equal((50, Me.Id), (other.Own<FriendBook>().Requests.Count, other.Own<FriendBook>().Requests[^1]));
        // The samples become friends at once, without an answer. The open request to the other
        // player doesn't count, as all 50 fit.
        foreach (var sample in samples.Take(50)) Ask<FriendAddResp>(new FriendAddReq { FriendId = sample.Id });
        Assert.Equal(ResultCode.MyFriendMemberMax, Refused(new FriendAddReq { FriendId = samples[50].Id }));
        // Five removals are allowed in a day and the sixth is refused. A day later the count
        // begins again at 1.
        foreach (var sample in samples.Take(5)) Ask<FriendRemoveResp>(new FriendRemoveReq { FriendId = sample.Id });
        Assert.Equal(ResultCode.FriendDeleteCountLimit, Refused(new FriendRemoveReq { FriendId = samples[5].Id }));
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(1, Ask<FriendRemoveResp>(new FriendRemoveReq { FriendId = samples[5].Id }).DeleteCount);
    }

    [Fact]
    public void Gifts_go_by_what_the_server_knows()
    {
        var other = Befriended("other");
        // The request claims to receive a gift, but the friend has sent none, so the server goes
        // by its own record and refuses it.
        Assert.Equal(ResultCode.IllegalCondition, Refused(new FriendSendPointReq { FriendId = other.Id, Send = true, Recv = true }));
        Ask<FriendSendPointResp>(new FriendSendPointReq { FriendId = other.Id, Send = true });
        Assert.Equal(10, Ask<FriendSendPointAllResp>(new FriendSendPointAllReq(), by: other).TotalPoint);

        Ask<FriendRemoveResp>(new FriendRemoveReq { FriendId = other.Id });
        // Ending and renewing the friendship on the same day must not renew the gifts: nothing is
        // left to collect, and sending again is refused.
        Befriended("other");
        Assert.Equal(0, Ask<FriendSendPointAllResp>(new FriendSendPointAllReq(), by: other).TotalPoint);
        Assert.Equal(ResultCode.IllegalCondition, Refused(new FriendSendPointReq { FriendId = other.Id, Send = true }));
    }

    [Fact]
    public void A_boast_mails_the_friends_three_times_a_day()
    {
        var other = Befriended("other");
        FriendShowReq Boast() => new() { HeroId = Me.Heroes[0].HeroId };
        for (int i = 0; i < 3; i++) Assert.Equal(5, Ask<FriendShowResp>(Boast()).FriendCoin);
        Assert.Equal(ResultCode.FriendShowCountLimit, Refused(Boast()));
        // Each boast that was paid made one mail with the hero shown, and the refused fourth made
        // none.
        Assert.Equal(3, Ask<MailBoxResp>(new MailBoxReq(), by: other).MailBox!.Count(mail => mail.HeroShow?.Unit == Me.Heroes[0].Unit));
        Assert.Contains(Ask<AsyncFriendlyPvPInfoResp>(new AsyncFriendlyPvPInfoReq { OpponentId = Me.Id }, by: other).PvPMatchingInfo!.HeroProfiles!,
            hero => hero.HeroId == Me.Heroes[0].HeroId);
    }

    [Fact]
    public void Rooms_are_apart_but_for_the_megaphone_and_floods_are_stopped()
    {
        var (near, far) = (LogIn("near"), LogIn("far"));
        // Me enters with room 0 and can then write in room 1, where near listens, but not in room
        // 12.
        foreach (var (player, room) in new[] { (Me, 0), (near, 1), (far, 12) }) Enter(player, room);
        Assert.Equal(ResultCode.IllegalCondition, Refused(Line("Hello", 12)));
        for (int i = 0; i < 5; i++) Ask<ChattingRes>(Line("Hello", 1));
        // Five equal lines in a row pass; the sixth gets the sender banned.
        Assert.Equal(ResultCode.ChattingBanned, Refused(Line("Hello", 1)));
        // Counts text messages only, so other kinds of chat notice don't disturb the number.
        Assert.Equal(5, Pushed<ChattingNoti>(near).Count(static push => push.ChatMessage!.MessageType == MessageType.TextMessage));

        // Takes away whatever megaphones the player has, so the refusal below is sure to come from
        // the missing item.
        Realm.Change(() => Me.Pay(ItemCode.Megaphone, Me.Count(ItemCode.Megaphone), Reason.None));
        Assert.Equal(ResultCode.InsufficientItem, Refused(Line("Hear me", 0, ChannelType.Broadcast)));
        Realm.Change(() => Me.Grant(ItemCode.Megaphone, 1, Reason.None));
        // The run of line breaks shrinks to a single space, which gives the text expected below.
        Ask<ChattingRes>(Line("Hear\n\r\n\nme", 0, ChannelType.Broadcast));
        // Single also proves that far heard none of the five lines from room 1. The one megaphone
        // is used up.
        Assert.Equal(("Hear me", 0), (Assert.Single(Pushed<ChattingNoti>(far)).ChatMessage!.Text, Me.Count(ItemCode.Megaphone)));
    }

    [Theory, InlineData(4, 0), InlineData(5, 1)]
    public void Rare_summons_are_announced(int tier, int lines)
    {
        var other = LogIn("other");
        int unit = UnitTable.table_.Values.First(row => row.eType == UnitType.Hero && row.Tier == tier).Index;
        Realm.Change(() => Me.Grant([Prize.Unit(unit)], Reason.TreasureHeroPurchase));
        // The announcement carries the unit's index as its title. Tier 4 brings no line and tier 5
        // brings one.
        Assert.Equal(lines, Pushed<ChattingNoti>(other).Count(push => push.ChatMessage!.Title == $"{unit}"));
    }
}
