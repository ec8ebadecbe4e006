/*
 * Checks in which order SceneManager leaves and enters views, and what it does when an entry
 * fails, hangs or overlaps another change. The constructor defines a lobby and a battle scene
 * built on TestScene, loads the start scene and settles in the lobby's TownView. Go and Back ask
 * for a change, step a frame and wait until neither the scene nor its view system is in
 * transaction. TestView writes to the static diary and asks the static fails predicate whether to
 * throw, which is how a test steers and observes the views.
 */
using System.Collections;
using Host;
using Qel.Scene;
using Qel.View;
using QelNotify;

namespace Client.Tests.Core;

/// <summary>Scene and view changes, in scenes whose views only write down what happens to them.</summary>
public class SceneTests : ClientWorld
{
    /// <summary>
    /// Static because the views are made by static scene factories and hold no reference to the
    /// test. It outlives a single test, so the constructor clears it and resets fails.
    /// </summary>
    private static readonly List<string> diary = [];
    private static Func<eMainViewType, bool> fails = static _ => false;
    private Action? alert;

    private static SceneManager Scene => SceneManager.instance!;
    private static eMainViewType View => Scene.currentScene!.currentView;

    public SceneTests()
    {
        diary.Clear();
        fails = static _ => false;
        GameStart.Define();
        Scenes.Define(nameof(eScene.lobby), static () => new SceneObject("Lobby").AddComponent<TestLobby>());
        Scenes.Define(nameof(eScene.battle), static () => new SceneObject("Battle").AddComponent<TestBattle>());
        Scenes.Load(nameof(eScene.start));
        Scene.StartScene = eScene.lobby;
        // Only keeps the callback; a test decides when the player answers the box.
        OpenMessageBox.Regist(message => alert = ((OpenMessageBox)message).callback);
        Settle();
    }

    private static void Settle()
    {
        // A missing manager, scene or view system doesn't match the pattern either, so the wait
        // also covers the gap between two scenes. The ten extra frames leave room for work that
        // follows a finished change.
        StepUntil(static () => Scene is { transaction: false, currentScene: { viewSystem.transaction: false } });
        Step(10);
    }

    private static void Go(eMainViewType view, object? data = null)
    {
        Scene.ChangeView(view, data);
        // Lets the request take effect first; otherwise Settle could find no transaction yet and
        // take the old view for the new one.
        Step();
        Settle();
    }

    private static void Back()
    {
        Scene.ChangePriviousView(null);
        Step();
        Settle();
    }

    [Fact]
    public void The_way_back_leads_through_the_views_with_what_they_left()
    {
        Go(eMainViewType.HeroListView);
        Go(eMainViewType.HeroInfoView, "hero 7");
        Go(eMainViewType.GachaResultView);
        Go(eMainViewType.PubView);
        diary.Clear();
        Back(); // a result isn't shown again
        // The HeroInfoView and HeroListView visited before the result are skipped too. TownView is
        // entered without data, hence the space at the end of the expected line.
        Assert.Equal(eMainViewType.TownView, View);
        Assert.Equal(["leave PubView", "enter TownView "], diary);

        Go(eMainViewType.HeroListView);
        Go(eMainViewType.HeroInfoView, "hero 7");
        Go(eMainViewType.PubView);
        diary.Clear();
        Back();
        Back();
        Back();
        // On the way back a view receives what its own GetDataOnLeave returned, not what it was
        // opened with: HeroInfoView gets "left HeroInfoView" instead of "hero 7".
        Assert.Equal(["leave PubView", "enter HeroInfoView left HeroInfoView", "leave HeroInfoView", "enter HeroListView left HeroListView",
            "leave HeroListView", "enter TownView left TownView"], diary);
        Assert.Equal(eMainViewType.None, Scene.currentScene!.previousView);
    }

    [Fact]
    public void The_same_view_is_entered_again_only_on_purpose()
    {
        diary.Clear();
        // TownView is already the current view, so the request neither leaves nor enters anything.
        Go(eMainViewType.TownView);
        Assert.Empty(diary);
        Scene.ChangeSameView("again");
        Step();
        Settle();
        Assert.Equal(["leave TownView", "enter TownView again"], diary);
    }

    [Fact]
    public void Who_cant_enter_a_view_is_taken_home()
    {
        fails = static view => view == eMainViewType.RaidView;
        Go(eMainViewType.RaidView);
        // The failed entry is followed by a second change, the one to the town, so the scene is
        // settled once more.
        Settle();
        Assert.Equal(eMainViewType.TownView, View);
        // Shows that the failure hasn't left the view system locked for later changes.
        Go(eMainViewType.PubView);
        Assert.Equal(eMainViewType.PubView, View);
    }

    [Fact]
    public void A_view_whose_data_never_comes_gives_the_player_back_to_the_town()
    {
        // The data is an enumerator, which TestView.OnEnter yields and so waits for. The view
        // already counts as current meanwhile. As fails lets everything pass here, the return to
        // the town comes from the wait and not from TestView.
        Scene.ChangeView(eMainViewType.ChapterView, QelLogic.CoRequestLogicDatas((Qel.Flags.Logic.eDataType)128));
        StepUntil(static () => View == eMainViewType.ChapterView);
        StepUntil(static () => View == eMainViewType.TownView);
    }

    [Fact]
    public void A_scene_change_is_dropped_while_another_runs_unless_it_is_forced()
    {
        Scene.ChangeScene(eScene.battle);
        // Comes while the change to battle is under way and is dropped without being queued.
        Scene.ChangeScene(eScene.intro);
        Settle();
        Assert.Equal(eScene.battle, Scene.current);

        Scene.ChangeScene(eScene.lobby);
        // Two frames bring the change to the lobby under way; the plain request for battle is then
        // ignored, while the forced one for intro wins over the running change.
        Step(2);
        Scene.ChangeScene(eScene.battle);
        Scene.ForceChangeScene(eScene.intro);
        Step(2);
        Settle();
        Assert.Equal(eScene.intro, Scene.current);
    }

    [Fact]
    public void A_scene_that_cant_be_entered_ends_in_an_alert_that_restarts_the_game()
    {
        fails = static view => view == eMainViewType.BattleStageView;
        Scene.ChangeScene(eScene.battle, eMainViewType.BattleStageView);
        StepUntil(() => alert is not null);
        // Plays the player's confirmation with the callback kept by the constructor's handler.
        alert!();
        StepUntil(static () => Scene is { current: eScene.intro, transaction: false });
    }

    [Fact]
    public void A_loading_screen_that_never_answers_doesnt_hold_the_change()
    {
        // Leaves nobody to report that the loading screen is up. The change must finish all the
        // same, with a single logged error.
        SceneLoading.UnRegistAll();
        Scene.ChangeScene(eScene.battle);
        Settle();
        Assert.Equal(eScene.battle, Scene.current);
        Assert.Single(Errors);
    }

    private class TestScene(eScene kind, eMainViewType home) : BaseScene
    {
        protected override void OnCreated()
        {
            var system = new ViewSystem(this, home);
            // Covers each value of the enum, so a test can open any view in either scene.
            foreach (var view in Enum.GetValues<eMainViewType>()) system.RegistViewAction(new TestView(system, view));
            RegistScene(kind, system);
        }

        public override IEnumerator OnEnter(eMainViewType viewType, object? data) => viewSystem!.CoChangeView(viewType, false, false, data, null);
    }

    private sealed class TestLobby() : TestScene(eScene.lobby, eMainViewType.TownView);

    private sealed class TestBattle() : TestScene(eScene.battle, eMainViewType.BattlePvPView);

    private sealed class TestView(ViewSystem system, eMainViewType type) : ViewAction(system, type)
    {
        public override object GetDataOnLeave() => $"left {viewType}";

        public override IEnumerator OnEnter(object? data)
        {
            // Anything that isn't an enumerator, such as "hero 7" or null, becomes a plain yield
            // of null.
            yield return data as IEnumerator;
            // Thrown before the diary is written, so a failed entry leaves no "enter" line.
            if (fails(viewType)) throw new InvalidOperationException("The view can't be entered.");
            diary.Add($"enter {viewType} {data}");
        }

        public override IEnumerator OnEntered(object? data) { yield break; }
        public override void OnExit() => diary.Add($"leave {viewType}");
        public override void OnLateUpdate() { }
        public override void OnComplete() { }
        public override void OnDestroy() { }
    }
}
