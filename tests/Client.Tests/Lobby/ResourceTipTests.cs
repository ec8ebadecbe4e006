/*
 * Checks the energy tip of the lobby: the clock texts of its timer and the touches that close it.
 * The constructor fills the tables, opens the lobby and hangs a copy of the tip into the town
 * window; the tests then call Open to set time and player before they look.
 */
using Host;
using Qel.Shared;

namespace Client.Tests.Lobby;

/// <summary>The tip of a resource with the countdown to the next unit.</summary>
public class ResourceTipTests : LobbyWorld
{
    private readonly uUserResourceTip tip;
    private readonly uUserResourceTimer timer;

    public ResourceTipTests()
    {
        Set((1429, 5));
        UserLevelTable.table_.AddData(10, new() { UserLevel = 10, MaxEnergy = 10 });
        ItemTable.table_.AddData(9997, new() { Index = 9997 });
        OpenLobby();
        tip = Templates.Get<uUserResourceTip>().Copy(UIManager.GetUI(eUIType.lobby_Town)!.SceneObject).GetComponent<uUserResourceTip>()!;
        Step();
        timer = tip.GetComponentsInChildren<uUserResourceTimer>(includeInactive: true).Single();
    }

    /// <summary>
    /// Switched off first, so that the tip is shown afresh for each row of a table and meets the
    /// new time and player.
    /// </summary>
    private void Open(int energy, int secondsAgo)
    {
        tip.SceneObject.SetActive(false);
        SetTime(Noon);
        LogIn(new() { Profile = new() { Level = 10 }, Energy = energy, LastEnergyGen = Noon.AddSeconds(-secondsAgo) });
        tip.Init(ItemTable.GetData(9997));
        tip.SceneObject.SetActive(true);
    }

    private string[] Times => [.. timer.GetComponentsInChildren<QelText>().Select(static t => t.text).Where(static text => text.Contains(':'))];

    [Fact]
    public void The_countdown_goes_on_until_everything_is_there()
    {
        // A unit takes 300 seconds and 10 is the limit. With 8 units and 290 seconds gone, 11 more
        // bring the ninth and leave 299 for the tenth. With 8 units and 400 seconds gone, two
        // units need 600, so 200 remain, while the middle clock stops at zero.
        foreach (var (energy, secondsAgo, wait, expected) in new (int, int, int, string[])[]
        {
            (10, 0, 0, ["05:00", "--:--", "--:--:--"]),
            (9, 120, 0, ["05:00", "03:00", "00:03:00"]),
            (9, 290, 11, ["05:00", "--:--", "--:--:--"]),
            (8, 290, 11, ["05:00", "04:59", "00:04:59"]), // one has come, the next one is on its way
            (8, 400, 0, ["05:00", "00:00", "00:03:20"]), // the server is late with one
        })
        {
            Open(energy, secondsAgo);
            Step(wait * 10, 0.1f);
            Assert.Equal(expected, Times);
        }
    }

    [Fact]
    public void The_touch_after_the_one_that_opened_it_closes_it()
    {
        Open(10, 0);
        QelNotify.Lobby.TouchEvent.TempInstance.BroadCast();
        Assert.True(tip.SceneObject.ActiveSelf);
        QelNotify.Lobby.TouchEvent.TempInstance.BroadCast();
        Assert.False(tip.SceneObject.ActiveSelf);
    }
}
