/*
 * Checks which windows stand after the setup of each scene. Test windows take the place of the
 * real ones, UISystem.SetupAsync runs as a task on a scenelet, and the test steps until the task
 * reports its end and input is no longer blocked. The kinds left in UILayerSystem are then
 * compared with the expected names.
 */
using System.Collections;
using Host;
using Qel;

namespace Client.Tests.UI;

public class SetupTests : WindowWorld
{
    [Theory]
    [InlineData(eScene.intro, "")]
    [InlineData(eScene.start, "intro_CustomSplash login_PatchAddress")]
    [InlineData(eScene.login, "login_MainSprite login_PatchAddress login_BundlePatch common_PatchProgress")]
    [InlineData(eScene.lobby, "lobby_Userinfo lobby_Chat_Preview common_ContentsNoticePopup")]
    [InlineData(eScene.battle, "lobby_Chat_Preview common_ContentsNoticePopup common_PatchProgress")]
    public void Each_scene_begins_with_its_windows(eScene scene, string windows)
    {
        foreach (var type in (eUIType[])[eUIType.intro_CustomSplash, eUIType.login_MainSprite, eUIType.login_PatchAddress, eUIType.login_BundlePatch,
            eUIType.lobby_Userinfo, eUIType.lobby_Chat_Preview, eUIType.common_ContentsNoticePopup, eUIType.common_PatchProgress]) Put<TestWindow>(type);
        if (scene is not (eScene.intro or eScene.start)) Flag.On(eFlag.download_progress_on);
        var async = QelAsync.Pop();
        new SceneObject("scene").AddComponent<QelScenelet>().StartTask(UISystem.SetupAsync(scene, async));
        // With no windows to wait for, the intro is done as soon as its task starts; the other
        // scenes must still be pending here.
        Assert.Equal(windows == "", async.isDone);
        StepUntil(() => async.isDone && !UIBlocking.IsBlock);
        // Both sides are sorted, so the order of opening doesn't matter.
        Assert.Equal(windows.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), UILayerSystem.GetLayerItems().Select(static ui => ui.UIType.ToString()).Order());
    }
}
