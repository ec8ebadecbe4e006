using System.Collections;
using Qel.Scene;
using QelNotify.Battle;
using Rendering;

namespace Qel.View.Action;

/// <summary>A view beside whose window somebody stands on the stage of heroes. The stage stays loaded, so that the next such view finds
/// it.</summary>
public abstract class HeroStageView : LobbyView
{
    private const string Place = "heroinfoview";

    protected HeroStageView(ViewSystem viewSystem, eMainViewType viewType, eUIType window) : base(viewSystem, viewType, window)
    {
        renderType = ZoneType.Hero;
        fadeType = ScreenFadeUpdator.FadeType.PushRight;
        dontDestroyOnExit = true;
    }

    protected IEnumerator ShowStage()
    {
        yield return LoadSceneAsset(Place, findView: true);
        if (view is SHeroInfoView stage)
        {
            viewCamera = stage.Camera;
            stage.Show();
        }
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
    }

    public override IEnumerator OnEntered(object? data)
    {
        PlayLobbyMusic();
        BGM_Play.Play();
        yield break;
    }

    public override void OnExit()
    {
        base.OnExit();
        if (view is SHeroInfoView stage) stage.Hide();
        StopAmbienceUnlessInTown();
    }

    protected static void GoBack() => SceneManager.instance!.ChangePriviousView(null);
}
