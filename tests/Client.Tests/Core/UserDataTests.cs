/*
 * Runs QelLogic.GetUserInfo against a server in the same process and checks the order of requests
 * and what a refusal or silence leads to. The constructor attaches a ThreadlessFlow to a new Hub
 * and lets Serve bind one handler for each request type. Download starts the coroutine and pumps
 * the flow until nothing is left, so requests and answers are handled on the test's thread. A test
 * sets fault to change the answer to one type of request.
 */
using Halvex;
using Host;
using Qel.Scene;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Core;

/// <summary>The download of the player's data, from a server that answers within the same flow.</summary>
public class UserDataTests : ClientWorld
{
    private readonly ThreadlessFlow flow = new();
    private readonly List<Type> asked = [];
    private int alerts;
    /// <summary>
    /// Left at its default it matches no request type, so all usual answers go out. A type with a
    /// null Answer means that this request stays unanswered.
    /// </summary>
    private (Type Request, Response? Answer) fault;

    public UserDataTests()
    {
        GameStart.Run();
        Step();
        Hub.Instance = new Hub();
        Hub.Instance.Attach(flow);
        flow.Start();
        OpenMessageBox.Regist(_ => alerts++);
        Serve<UserInfoReq>(new UserInfoResp { User = new User() });
        Serve<TutorialStepListReq>(new TutorialStepListResp { TutorialStepList = [new() { TutorialType = 1, Step = 2 }] });
        Serve<HeroListReq>(new HeroListResp { Heroes = [] });
        Serve<SpiritListReq>(new SpiritListResp());
        Serve<HeroPartyListReq>(new HeroPartyListResp { HeroPartyList = [new()] });
        Serve<ItemInventoryListReq>(new ItemInventoryListResp { ItemList = [] });
        Serve<EquipItemInventoryListReq>(new EquipItemInventoryListResp { Gears = [] });
    }

    private void Serve<T>(Response answer) where T : Request, new()
    {
        // Usual answers succeed; those given through fault keep their own Result, which is false
        // unless set.
        answer.Result = true;
        new T().Bind((T request) =>
        {
            asked.Add(typeof(T));
            // Looked up when the request arrives, so a test can set fault after the handlers are
            // bound.
            var sent = fault.Request == typeof(T) ? fault.Answer : answer;
            sent?.InResponseOf(request).Post();
        });
    }

    private void Download()
    {
        Coroutine.Start(QelLogic.GetUserInfo);
        Pump();
    }

    private void Pump()
    {
        // Handling one event can post the next, so this goes on until a pass finds nothing to do.
        while (flow.TryDispatchAll() > 0) { }
    }

    public override void Dispose()
    {
        // The hub is reached through a static, so its flow is stopped before the world goes away.
        Hub.Instance.Stop();
        base.Dispose();
    }

    [Fact]
    public void Each_thing_is_asked_for_when_the_one_before_has_come()
    {
        Download();
        Assert.Equal([typeof(UserInfoReq), typeof(TutorialStepListReq), typeof(HeroListReq), typeof(SpiritListReq), typeof(HeroPartyListReq),
            typeof(ItemInventoryListReq), typeof(EquipItemInventoryListReq)], asked);
        // The one party is the single entry served for HeroPartyListReq.
        Assert.Equal((eUserData.complete, 1, 0), (QelLogic.UserData, Qel.Logics.Party.instance.PartyCount, alerts));
    }

    /// <summary>
    /// Covers a refusal of the first request, a success without its content, and a refusal of the
    /// last request, when all else has already come.
    /// </summary>
    public static TheoryData<Type, Response> Refusals => new()
    {
        { typeof(UserInfoReq), new UserInfoResp() },
        { typeof(UserInfoReq), new UserInfoResp { Result = true } }, // without the player's record
        { typeof(EquipItemInventoryListReq), new EquipItemInventoryListResp() },
    };

    [Theory, MemberData(nameof(Refusals))]
    public void A_refusal_ends_in_an_alert(Type request, Response answer)
    {
        fault = (request, answer);
        Download();
        Assert.Equal((eUserData.failed, 1), (QelLogic.UserData, alerts));
    }

    [Fact]
    public void A_refused_list_of_tutorials_doesnt_matter()
    {
        // Tutorials are the exception among the lists: the download goes on to complete without
        // them.
        fault = (typeof(TutorialStepListReq), new TutorialStepListResp());
        Download();
        Assert.Equal(eUserData.complete, QelLogic.UserData);
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 0)] // the link comes back by itself, and another download with it
    [InlineData(false, true, 0)] // the player has left meanwhile
    public void A_lost_link_ends_in_an_alert_unless_the_game_goes_on_by_itself(bool comesBack, bool leaves, int expected)
    {
        QelRedirector.StartUp();
        // The hero list is never answered, so the download stands still at its third request.
        fault = (typeof(HeroListReq), null);
        Download();
        // Both cases are set up before the wait expires, since they decide whether its end raises
        // an alert.
        if (comesBack) NetDevice.instance!.SessionClient.RedirectPlay = true;
        if (leaves) Utill.Restart();
        // Ends the open wait at once instead of sitting out its timeout; the pump then lets the
        // download react.
        WaitForEvent.ExpireAll();
        Pump();
        Assert.Equal(expected, alerts);
    }
}
