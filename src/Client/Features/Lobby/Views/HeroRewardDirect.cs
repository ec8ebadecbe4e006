using System.Collections;
using Qel.Scene;
using Qel.Shared;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

/// <summary>Presents a hero that an item has brought.</summary>
public class HeroRewardDirect : LobbyView
{
    public record Param(long heroId, Rewards rewards);

    public HeroRewardDirect(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.HeroRewardDirectView, eUIType.lobby_GachaHeroModelInfo) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        uUserBaseInfo.Change(eInfoType.None);
        yield return LoadSceneAsset("herorewarddirectview", findView: true);
        if (view is sHeroRewardDirectView stage && data is Param param)
        {
            viewCamera = stage.Camera;
            stage.Init(param.heroId, param.rewards);
        }
        else SceneManager.LeaveToTown();
    }

    public override IEnumerator OnEntered(object? data)
    {
        yield return null;
    }

    public override void OnExit()
    {
        if (view is sHeroRewardDirectView stage) stage.Release();
        base.OnExit();
    }
}
