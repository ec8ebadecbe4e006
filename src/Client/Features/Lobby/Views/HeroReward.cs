using System.Collections;
using Qel.Scene;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

/// <summary>Presents the hero that a ticket has brought.</summary>
public class HeroReward : LobbyView
{
    public HeroReward(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.HeroRewardView, eUIType.lobby_GachaHeroModelInfo) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        UIManager.CloseUI(eUIType.lobby_ContentTopFrame);
        uUserBaseInfo.Change(eInfoType.None);
        yield return LoadSceneAsset("herorewardview", findView: true);
        if (view is SHeroRewardView stage && data is int unitIndex)
        {
            viewCamera = stage.Camera;
            stage.Init(unitIndex);
        }
        else SceneManager.LeaveToTown();
    }

    public override void OnExit()
    {
        if (view is SHeroRewardView stage) stage.Release();
        base.OnExit();
    }
}
