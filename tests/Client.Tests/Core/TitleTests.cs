/*
 * Checks the title screen between login and lobby: the touch button, the areas hidden during a
 * patch, and the popup shown without a network. The constructor loads the tables, withholds the
 * answers to game requests and plays until the user data is loading, so each test begins at the
 * same point. From there the tests send progress messages, click or inject pointer input, and
 * watch the scene.
 */
using Client.Tests.Net;
using Host;
using Qel.Scene;
using QelNotify.Login;

namespace Client.Tests.Core;

public class TitleTests : GameWorld
{
    /// <summary>
    /// Searched anew at each use, and among inactive objects too, because the button is looked at
    /// before it can be touched.
    /// </summary>
    private static Button Touch => SceneObject.FindAll<Button>(includeInactive: true).First(static b => b.Name == "touchBtn_");

    public TitleTests()
    {
        LoadTables();
        Servers.Answer = static request => request is Qel.Shared.Request ? null : TestServers.Usual(request); // the login waits
        PlayUntil(static () => QelLogic.UserData == eUserData.loading);
    }

    [Fact]
    public void A_touch_leads_to_the_town_once_the_bundles_are_there()
    {
        Assert.False(Touch.CanReact);
        Step(10);
        Scene.ChangeView(eMainViewType.BundlePatchView);
        StepUntil(static () => Touch is { CanReact: true, SceneObject.ActiveInHierarchy: true });
        Touch.Click();
        // The second click must not start another scene change or log an error.
        Touch.Click(); // an impatient player
        StepUntil(static () => Scene is { current: eScene.lobby, transaction: false });
        Assert.Equal(eMainViewType.TownView, Scene.currentScene!.currentView);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_patch_takes_the_place_of_the_lower_part()
    {
        var progress = Patch_Progress.TempInstance;
        progress.SendType1(eProcess.begin, 0, 3, 0, 10, 0, 0, eBundleGroup.StepOne);
        progress.SendType1(eProcess.processing, 1, 3, 1, 10, 0, 0, eBundleGroup.StepOne);
        Step();
        // The first step of a patch hides both areas.
        Assert.Null(SceneObject.Find("bottomArea_"));
        Assert.Null(SceneObject.Find("rightBottom_"));
        progress.SendType1(eProcess.complete, 3, 3, 10, 10, 1, 1, eBundleGroup.StepTwo);
        Step();
        Assert.NotNull(SceneObject.Find("bottomArea_"));
        // bottomArea_ is back with the completed second step; rightBottom_ waits for the other
        // kind of progress, sent below.
        Assert.Null(SceneObject.Find("rightBottom_"));

        // A patch with little to do begins and ends within a frame.
        progress.SendType2(eProcess.begin, 0);
        progress.SendType2(eProcess.complete, 1);
        Step();
        Assert.NotNull(SceneObject.Find("bottomArea_"));
        Assert.NotNull(SceneObject.Find("rightBottom_"));
    }

    [Fact]
    public void A_player_without_a_network_can_answer_what_to_do()
    {
        Hardware.NetworkReachable = false;
        // Seventeen seconds offline, long enough for the popup to appear.
        Step(170, 0.1f);
        Hardware.NetworkReachable = true;
        Step(50);
        // The network alone doesn't resume the start: the player has to answer first.
        Assert.False(GoesOn());
        var at = SceneObject.FindFirst<uPopupCommon>()!.ConfirmButton.Rect.ScreenCenter;
        // Goes through the pointer at the button's place on screen, so a popup that is covered or
        // can't be hit would fail here.
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
        StepUntil(GoesOn);

        // Reads progress from the log, so the wording of that line matters to the test.
        bool GoesOn() => Logged.Any(static line => line.EndsWith("Process end", StringComparison.Ordinal));
    }
}
