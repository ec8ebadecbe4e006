/*
 * Checks friends and chat: ranks and boasting, the lines a channel keeps, how they are formatted,
 * when a player is blocked for writing too much, and party invitations. Most tests put lines in
 * through Hear and read them back from the Chat instance, which keeps channels, counts and
 * invitations between calls.
 */
using Client.Tests.Net;
using Halvex;
using Host;
using Qel.Shared;
using Chat = Qel.Logics.Chat;
using Friends = Qel.Logics.Friend;

namespace Client.Tests.Player;

public class SocialTests : RequestWorld
{
    private const byte General = ChannelType.GeneralChattingRoom, Guild = ChannelType.GuildChattingRoom;

    /// <summary>
    /// The name carries a tag of its own, so that tests see how names are treated too. The returned
    /// line is the object that was added, with whatever text it has by then.
    /// </summary>
    private static Qel.Objects.Chat.ChatMessage Hear(byte channel, string text, byte kind = MessageType.TextMessage)
    {
        var line = new Qel.Objects.Chat.ChatMessage(channel, new() { FromUserId = 20, FromUserNick = "<i>Ann", Text = text, MessageType = kind });
        Chat.instance.AddChatting(channel, line, true);
        return line;
    }

    /// <summary>
    /// The player has 300 points. Two with 500 share rank 1, the next two share 3 because two are
    /// in front, and no points give -1.
    /// </summary>
    [Fact]
    public void Equal_points_share_a_rank()
    {
        Friends.instance.ResetRankingData(300);
        foreach (var (id, points) in new[] { (17, 500), (18, 300), (19, 500), (20, 0) }) Friends.instance.SetRankingData(id, points);
        Assert.Equal([1, 3, 1, -1, 3], new[] { 17, 18, 19, 20, PlayerId }.Select(Friends.instance.GetRanking));
    }

    /// <summary>
    /// The requests go out one after another. The refusal of the second stops neither the third nor
    /// the coins of the first, so 5 and 5 make 10.
    /// </summary>
    [Fact]
    public void A_refused_boast_leaves_the_coins_of_the_others()
    {
        Set((1757, 100));
        Coroutine.Start(t => ProtocolLobby.RequestFriendBoast(t, [1, 2, 3], Call));
        Reply<FriendShowReq>(new FriendShowResp { Result = true, FriendCoin = 5 });
        Reply<FriendShowReq>(No<FriendShowResp>(ResultCode.FriendShowCountLimit));
        Reply<FriendShowReq>(new FriendShowResp { Result = true, FriendCoin = 5 });
        Assert.Equal((10, 0), (Me.FriendCoin, Calls));
    }

    [Fact]
    public void Full_channels_lose_their_older_half_and_a_log_out_forgets_the_room()
    {
        for (int i = 1; i <= 61; i++) Hear(General, $"{i}");
        Hear(Guild, "guild");
        var lines = Chat.instance.GetChattingList(General);
        Assert.Equal((32, "31", "guild"), (lines.Count, lines[0].chatMessage.Text, lines[^1].chatMessage.Text));
        Chat.instance.SetChannel(12);
        Chat.CleanUp();
        // Chat.instance is read anew after CleanUp and not kept from before.
        Assert.Equal((0, 0), (Chat.instance.ChannelNumber, Chat.instance.GetChattingList(General).Count));
    }

    /// <summary>
    /// A typed tag or {0} must come out as text and not act as markup or placeholder. The guild's
    /// colour goes around the text as a whole, while GetMessage adds the name and no colour.
    /// </summary>
    [Fact]
    public void Typed_tags_stay_letters_inside_the_colour_of_the_guild()
    {
        var line = Hear(Guild, "<b>{0}");
        Assert.Matches($"^<color=#00FF00.*>{System.Text.RegularExpressions.Regex.Escape("<b>{0}".AsPlain())}</color>$", Chat.instance.GetChatText(General, line));
        Assert.Equal($" {"<i>Ann: <b>{0}".AsPlain()}", Chat.GetMessage(new() { channelType = General, chatMessage = line.chatMessage }));
    }

    /// <summary>
    /// A payload that can't be read must not throw; the line is still added, with empty text.
    /// </summary>
    [Theory, InlineData(""), InlineData("3,x,a,b"), InlineData("7,1")]
    public void A_broken_report_of_the_war_is_an_empty_line(string payload) => Assert.Equal("", Hear(Guild, payload, MessageType.GuildWarSituation).chatMessage.Text);

    [Fact]
    public void A_flood_blocks_for_a_while()
    {
        Set((3167, 0.1), (3168, 5), (3169, 3));
        var chat = Chat.instance;
        chat.ChatReqCount = 5;
        // After 7 seconds the five requests no longer count, so the next check doesn't block.
        chat.OnUpdate(7);
        Assert.False(chat.CheckBlockChat());
        chat.ChatReqCount = 5;
        // Five requests without a pause start the block. It lasts 180 seconds, so after 170 there
        // are 10 left.
        Assert.True(chat.CheckBlockChat());
        chat.OnUpdate(170);
        Assert.Equal((true, 10), (chat.CheckBlockChat(), chat.GetBlockRemainingTime().TotalSeconds));
        chat.OnUpdate(11);
        Assert.False(chat.CheckBlockChat());
    }

    [Fact]
    public void A_party_has_one_invitation_and_it_keeps_its_address()
    {
        var invitation = new UserPartyInviteInfoNoti { PartyId = 4, LeaderUserId = 20, BattleType = (sbyte)PartyBattleType.Raid };
        Chat.instance.OnUserPartyInviteInfoNoti(invitation, "127.0.0.1", 9);
        Chat.instance.SetInviteInfoAllComplete();
        // The same party invites again, this time without an address. The entry is open again and
        // keeps port 9, and no second line is added.
        Chat.instance.OnUserPartyInviteInfoNoti(invitation);
        Assert.Single(Chat.instance.GetChattingList(ChannelType.Whisper));
        Assert.Empty(Chat.instance.GetChattingList(General));
        Assert.True(Chat.instance.GetInviteInfo(4) is { IsComplete: false, Port: 9 });
    }

    /// <summary>
    /// The number is the index of the last visible letter, so 2 keeps three of them and tags don't
    /// count. The &lt;/i&gt; closes nothing that is open and counts as letters: index 8 falls on
    /// its slash. With -1 nothing is left.
    /// </summary>
    [Theory]
    [InlineData("<color=#fff>[Guild]</color> Hi", 2, "<color=#fff>[Gu</color>")]
    [InlineData("1<2 <b>and</i>more", 8, "1<2 <b>and</</b>")]
    [InlineData("Hi", -1, "")]
    public void A_cut_line_closes_its_tags(string text, int last, string cut) => Assert.Equal(cut, uChatPreview.TrimRichTextTag(text, last));
}
