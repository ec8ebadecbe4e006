using Halvex;
using Qel.Flags;
using Qel.Flags.Logic;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Core;

/// <summary>From the first view of the login scene to the player's data and out again.</summary>
public class LoginTests : GameWorld
{
    private readonly List<string?> alerts = [];

    public LoginTests() => OpenMessageBox.Regist(message => alerts.Add(message is OpenMessageBox box ? $"{box.title}: {box.message} ({box.resultCode} {box.respName})" : null));

    /// <summary>Grants whatever the client asks for, so it doesn't matter how soon the answers come.</summary>
    private static Event? Welcome(Event request) => request switch
    {
        UserInfoReq => new UserInfoResp { Result = true, User = new User { Profile = new UserProfile { Nickname = "Mina" } } },
        HeroListReq => new HeroListResp { Result = true },
        SpiritListReq => new SpiritListResp { Result = true },
        HeroPartyListReq => new HeroPartyListResp { Result = true },
        ItemInventoryListReq => new ItemInventoryListResp { Result = true },
        EquipItemInventoryListReq => new EquipItemInventoryListResp { Result = true },
        _ => Grant(Net.TestServers.Usual(request)),
    };

    private static Event? Grant(Event? answer)
    {
        if (answer is Response refusal) refusal.Result = true;
        return answer;
    }

    [Fact]
    public void The_data_comes_and_the_server_hears_when_the_player_leaves()
    {
        Servers.Answer = Welcome;
        PlayUntil(static () => Scene.currentScene is { currentView: eMainViewType.PatchEndView });
        Assert.Equal(eUserData.complete, QelLogic.UserData);
        Assert.Empty(alerts);
        // The server's clock came while the player was in the first of these views.
        PlayUntil(() => Servers.Asked.OfType<UIMoveNotiReq>().Any());
        Assert.All(Servers.Asked.OfType<UIMoveNotiReq>(), static move => Assert.InRange(move.StayTime, 0, 600));
        Utill.Logout();
        PlayUntil(() => Servers.Asked.OfType<Qel.Shared.LogOut>().Any());
    }

    [Fact]
    public void Data_that_is_refused_ends_in_an_alert()
    {
        PlayUntil(() => alerts.Count > 0);
        Assert.Equal(eUserData.failed, QelLogic.UserData);
    }

    [Fact]
    public void First_answers_that_never_come_end_in_an_alert()
    {
        Servers.Answer = static request => request is AchievementInventoryReq ? Net.TestServers.Usual(request) : Welcome(request);
        PlayUntil(() => alerts.Count > 0);
        Assert.Equal(eUserData.complete, QelLogic.UserData);
        Assert.False(LoginProcessing.Instance.IsOn());
        Assert.Single(alerts);
    }
}
