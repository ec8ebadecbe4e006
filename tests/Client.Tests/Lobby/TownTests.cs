/*
 * Checks the town view and the windows over it: the way back, the choice of the hero who stands
 * there, the menu of contents and the words on return. Choices of the player show up when the town
 * is entered anew, so several tests go through GoOutAndBack and then read Shown or Told.
 */
using Host;
using Qel.Logics;
using Qel.View.Action;

namespace Client.Tests.Lobby;

/// <summary>Who stands in the town and what it says, and the menu of all contents.</summary>
public class TownTests : StageWorld
{
    private static uTownManager Hub => UIManager.GetUI<uTownManager>(eUIType.lobby_Town)!;

    /// <summary>
    /// The casts need the town to be the current view; elsewhere this throws.
    /// </summary>
    private static long Shown => ((TownView)Views.currentViewAction!.view!).HeroID;

    /// <summary>
    /// Visits another view in between, since the town picks its hero and speaks its reason on
    /// entry.
    /// </summary>
    private static void GoOutAndBack(object? why = null)
    {
        Go(eMainViewType.AchievementView);
        Go(eMainViewType.TownView, why);
        WaitForModels();
    }

    [Fact]
    public void The_way_back_first_closes_the_menu()
    {
        Hub.OnOpenEventMenu();
        Assert.Equal((eUIBackProcess.done, eUIBackProcess.exit), (Hub.OnProcessBackButton(), Hub.OnProcessBackButton()));
    }

    [Fact]
    public void The_player_decides_who_stands_in_the_town()
    {
        Me.SetLeaderHeroId(2);
        GoOutAndBack();
        Assert.Equal(2, Shown);

        Me.SetLeaderHeroId(3);
        var said = new List<int>();
        // Each click moves on by one way and the third is back at the leader, so the hero shown
        // afterwards must be 3. Told is emptied before the click, which keeps the messages of one
        // round out of the next.
        for (int i = 0; i < 3; i++)
        {
            Told();
            Hub.OnHeroSelectWay();
            WaitForModels();
            said.AddRange(Told().Where(static text => text is >= 3213 and <= 3215));
        }
        Assert.Equal([3215, 3214, 3213], said); // anybody, somebody of the party, the leader
        Assert.Equal(3, Shown);

        // A stored number that stands for no way must still bring up the leader.
        Preferences.SetInt("TownHeroSelectWay", 7); // as a later version may write it
        GoOutAndBack();
        Assert.Equal(3, Shown);
    }

    [Fact]
    public void The_button_for_that_works_again_when_the_player_left_during_its_pause()
    {
        DesignConfig.GlobalDataConfig.Config.townHeroChangeDelayTime = 1000;
        var button = Hub.GetComponentsInChildren<Button>().Single(static b => b.Name == nameof(Hub.OnHeroSelectWay));
        Hub.OnHeroSelectWay();
        WaitForModels();
        Assert.False(button.Interactable);
        GoOutAndBack();
        Assert.True(button.Interactable);
    }

    [Fact]
    public void The_menu_gives_way_to_the_hall_also_when_the_player_is_there_already()
    {
        // The second visit starts in the hall, so no change of view is there to close the menu.
        for (int visit = 0; visit < 2; visit++)
        {
            UIManager.OpenUI(eUIType.lobby_TownNavi);
            StepUntil(static () => IsOpen(eUIType.lobby_TownNavi));
            UIManager.GetUI<uTownNavi>(eUIType.lobby_TownNavi)!.OnLobbyChallenge();
            Step();
            Settle();
            Assert.Equal((eMainViewType.LobbyChallengeView, true, false), (Views.current, IsOpen(eUIType.lobby_Challenge), IsOpen(eUIType.lobby_TownNavi)));
        }
    }

    [Fact]
    public void Who_comes_back_hears_why()
    {
        foreach (var (reason, text) in new[] { (Town.EnterReason.PvpCompetitionCalcTime, 1300183), (Town.EnterReason.InfinityClear, 1677), (Town.EnterReason.InfinityFailed, 4603) })
        {
            Told();
            GoOutAndBack(new Town.TownProperty(reason));
            Assert.Contains(text, Told());
        }
    }
}
