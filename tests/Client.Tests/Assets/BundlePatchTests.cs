/*
 * Plays the whole game up to the login and on into the pack download, with the little game's
 * window made impossible to open. The test class is itself the asset source that spoils that
 * window. The view then has to fall back on the common popup, wait for consent and carry the
 * download through to PatchEndView.
 */
using Client.Tests.Net;
using Host;
using Qel.Patch;

namespace Client.Tests.Assets;

/// <summary>The view that shows the download of packs, in the whole game.</summary>
public class BundlePatchTests : GameWorld, IAssetSource
{
    // A window that can't be opened.
    object? IAssetSource.Load(string path, Type kind) =>
        path == UILoadInfo.GetParam(eUIType.login_MiniGame)!.path && kind == typeof(SceneObject) ? SceneObject.NewTemplate("no window") : null;

    [Fact]
    public void Without_the_little_game_a_plain_question_asks_for_consent()
    {
        BuiltIn.Add(this);
        Servers.Answer = static request => request is Qel.Shared.Request ? null : TestServers.Usual(request); // the login waits
        ReachLogin();
        Step(10);
        // Set before the view changes, since the view is to ask as soon as it finds something to
        // download.
        PatchSystem.Instance!.setting.AsksBeforeDownload = true;
        Scene.ChangeView(eMainViewType.BundlePatchView);
        uPopupCommon? question = null;
        // A popup that is shown may not have its callback yet, and confirming it then would
        // consent to nothing. The wait therefore includes ConfirmCallback.
        PlayUntil(() => (question = UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup)) != null && question.IsShow && question.ConfirmCallback is not null);
        // The view must not have moved on before the answer.
        Assert.Equal(eMainViewType.BundlePatchView, Scene.currentScene!.currentView);
        question!.OnConfirm();
        PlayUntil(static () => Scene.currentScene!.currentView == eMainViewType.PatchEndView);
        Assert.True(QelResources.At("InitializeBundles").DontDestroyContainer);
        Assert.True(BundleSystem.Datas.BundleDescript.FindBundle("uis/kor/common")!.IsLoaded);
    }
}
