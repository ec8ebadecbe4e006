using System.Collections;
using Qel;

public partial class UIManager
{
    /// <summary>Opens the windows that a scene begins with and tells how far they have come.</summary>
    public IEnumerator SetupAsync(eScene sceneType, QelAsync? qelAsync)
    {
        UIBlocking.On(false);
        try
        {
            if (sceneType is eScene.lobby or eScene.battle) LoadUISounds();
            var windows = DefaultWindows(sceneType);
            var asyncs = QelAsync.Pop(windows.Length);
            for (int i = 0; i < windows.Length; i++) OpenUI(windows[i], asyncs[i]);
            if (sceneType == eScene.lobby) Flag.Off(eFlag.download_progress_on);

            var options = GameOptionManager.instance;
            if (options != null && options.GameOption.isShowFPS_) OpenUI(eUIType.FPS);
            if (Flag.IsOn(eFlag.download_progress_on)) OpenUI(eUIType.common_PatchProgress);

            while (!QelAsync.IsCompleteAll(asyncs))
            {
                if (qelAsync is not null) qelAsync.progress = asyncs.Average(static a => a.progress);
                yield return null;
            }
            QelAsync.PushAll(asyncs);
            qelAsync?.Complete(null);
        }
        finally { UIBlocking.Off(); }
    }

    private static eUIType[] DefaultWindows(eScene scene) => scene switch
    {
        eScene.start => [eUIType.intro_CustomSplash, eUIType.login_PatchAddress],
        eScene.login => [eUIType.login_MainSprite, eUIType.login_PatchAddress, eUIType.login_BundlePatch],
        eScene.lobby => [eUIType.lobby_Userinfo, eUIType.lobby_Chat_Preview, eUIType.common_ContentsNoticePopup],
        eScene.battle => [eUIType.lobby_Chat_Preview, eUIType.common_ContentsNoticePopup],
        _ => [],
    };
}
