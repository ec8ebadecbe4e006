/*
 * Starts guild requests against scripted answers and checks what the player is told and whether
 * the guard Guild.DoubleChekBlock is open afterwards. A test starts a request as a coroutine,
 * answers it with Reply or Answer or lets its wait run out with KeepSilent, and then reads Told,
 * Changes, Calls or Logged from the base class. The guard is static and the constructor sets it,
 * so a test that finds it false knows that the request has cleared it.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using QelNotify;
using static ProtocolLobby;
using Guild = Qel.Logics.Guild;

namespace Client.Tests.Net;

public class GuildRequestTests : RequestWorld
{
    /// <summary>
    /// Each entry starts one request with as little as it needs. The last two differ only in the
    /// callback: with one, more is to follow a name check, and the guard stays closed even after a
    /// refusal.
    /// </summary>
    private static readonly Dictionary<string, Func<Coroutine, IEnumerator>> tasks = new()
    {
        ["found"] = static t => RequestCreateGuild(t, new()),
        ["join"] = static t => RequestJoinGuild(t, new() { Info = new() }),
        ["withdraw"] = static t => RequestJoinGuildCancel(t, 1, 1, null),
        ["suggest"] = static t => RequestGuildSuggestion(t, null),
        ["leave"] = static t => RequestGuildOut(t, null),
        ["kick"] = static t => RequestGuildKickOut(t, new(), null),
        ["accept"] = static t => RequestGuildAcceptJoin(t, new(), true, null),
        ["refuse"] = static t => RequestGuildAcceptJoin(t, new(), false, null),
        ["invite"] = static t => RequestGuildInvitation(t, new(), null),
        ["find"] = static t => RequestUserFind(t, "name", null),
        ["name"] = static t => RequestGuildDoubleCheck(t, "name", null),
        ["name and found"] = static t => RequestGuildDoubleCheck(t, "name", static _ => { }),
    };

    public GuildRequestTests() => Guild.DoubleChekBlock = true;

    [Theory]
    [InlineData("found", ResultCode.GuildName, 3615, false)]
    [InlineData("found", ResultCode.GuildConditions, 1105005, true)]
    [InlineData("join", ResultCode.CntMax, 4094, false)]
    [InlineData("join", ResultCode.GuildConditions, 1105005, true)]
    [InlineData("join", ResultCode.GuildNoUser, 0, false)]
    [InlineData("withdraw", ResultCode.GuildConditions, 1105005, false)]
    [InlineData("suggest", ResultCode.GuildConditions, 0, false)]
    [InlineData("leave", ResultCode.GuildWarParticipant, 60080025, false)]
    [InlineData("kick", ResultCode.NotFoundKey, 1105006, false)]
    [InlineData("accept", ResultCode.GuildNoWaitUser, 60080026, false)]
    [InlineData("refuse", ResultCode.GuildNoWaitUser, 60080026, false)]
    [InlineData("invite", ResultCode.GuildAlreadyInvited, 4248, false)]
    [InlineData("find", ResultCode.GuildNoUser, 1105006, true)]
    [InlineData("name", ResultCode.GuildName, 3615, false)]
    [InlineData("name and found", ResultCode.GuildName, 3615, true)]
    public void A_refusal_is_told_and_opens_the_guard_unless_more_follows(string task, int code, int text, bool guarded)
    {
        Coroutine.Start(tasks[task]);
        var request = Assert.Single(Asked<Request>());
        // The type id of an answer is that of its request plus one, so the refusal can be made
        // without naming its class in each row.
        var refusal = (Response)EventFactory.Global.Create(request.GetTypeId() + 1)!;
        refusal.ResultCode = code;
        Answer(request, refusal);
        Assert.Equal(guarded, Guild.DoubleChekBlock);
        // FirstOrDefault gives 0 where nothing was told, which is what the rows with 0 expect.
        Assert.Equal(text, Told().FirstOrDefault());
    }

    [Fact]
    public void Silence_leaves_no_button_dead()
    {
        Coroutine.Start(tasks["kick"]);
        // No answer comes and there is no callback to clean up, so the request itself has to open
        // the guard when its wait runs out.
        KeepSilent();
        Assert.Contains("Error: Server response timeout. Expected GuildManagerResp RequestGuildKickOut", Logged);
        Assert.False(Guild.DoubleChekBlock);
    }

    [Fact]
    public void The_badge_of_applicants_is_looked_at_after_any_answer()
    {
        int updates = 0;
        NotificationUpdate.Regist(_ => updates++);
        Coroutine.Start(tasks["accept"]);
        // The answer is a refusal on purpose: the update has to go out after it too, and only
        // once.
        Reply<GuildWaitUserCheckReq>(No<GuildWaitUserCheckResp>(ResultCode.CntMax));
        Assert.Equal(1, updates);
    }

    [Fact]
    public void Players_who_were_found_fill_the_list_that_the_screens_hold()
    {
        // The list is taken before the request and already holds one entry. A count of 2 proves
        // that this same list was emptied and refilled: a new list would leave 1 here, and adding
        // without emptying would give 3.
        var shown = Guild.instance.GuildUserList;
        shown.Add(new());
        Coroutine.Start(tasks["find"]);
        Reply<UserFindReq>(new UserFindResp { Result = true, PlayerProfiles = [new(), new()] });
        Assert.Equal(2, shown.Count);
    }

    /// <summary>
    /// Player 7 already waits and the limit of 2 leaves room, so the first row is about the
    /// repeated invitation. Player 8 is new, but the one who waits fills the limit of 1.
    /// </summary>
    [Theory]
    [InlineData(7, 2, 4248)]
    [InlineData(8, 1, 4176)]
    public void Nobody_is_invited_twice_or_beyond_the_limit(long player, int limit, int text)
    {
        Set((1687, limit));
        Guild.DoubleChekBlock = false;
        var list = UIManager.CreateUIObject<uGuildInvite>(UIManager.instance!.Transform)!;
        list.Show();
        Reply<GuildUserSuggestionReq>(new GuildUserSuggestionResp { Result = true, UserProfileList = [new() { UserId = player }] });
        Reply<GuildInvitationUserListReq>(new GuildInvitationUserListResp { Result = true, WaitUserList = [new() { UserId = 7 }] });
        // Drops what was told while the list opened, so that Single sees only the message of
        // OnInvite.
        Told();
        list.GetComponentInChildren<uGuildMemberSlot>()!.OnInvite();
        Assert.Equal((text, 0), (Told().Single(), Asked<Request>().Count));
    }

    [Theory]
    [InlineData(0, 500, 1)] // each part is rounded down by itself
    [InlineData(ResultCode.CntMax, 499, 1)]
    [InlineData(ResultCode.GuildNoUser, 499, 0)]
    [InlineData(null, 499, 0)]
    public void The_coins_for_gold_are_kept_whatever_becomes_of_the_items(int? code, long coins, int calls)
    {
        // At a rate of 0.5, 999 gold give 499 coins and 3 items give 1, together 500. Rounding
        // only the sum would give 501.
        Set((1777, 0.5), (1780, 0.5));
        Coroutine.Start(t => RequestGuildDonation(t, 999, 3, Call));
        Reply<GuildDonateGoldReq>(new GuildDonateGoldResp { Result = true, Amount = 999 });
        // The gold has been accepted by now, so its 499 coins have to be booked whether the
        // request for the items is granted, refused or left without an answer.
        if (code is null) KeepSilent();
        else Reply<GuildDonateItemReq>(new GuildDonateItemResp { Result = code == 0, ResultCode = code.Value, Amount = 3 });
        Assert.Contains((eResrouceType.GuildCoin, coins), Changes());
        // The message 4276 has to appear exactly where the callback was called, and the guard is
        // open in all four cases.
        Assert.Equal((calls, calls == 1, false), (Calls, Told().Contains(4276), Guild.DoubleChekBlock));
    }
}
