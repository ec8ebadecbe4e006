using System.Collections;
using Qel.Scene;
using QelMessenger;
using QelNotify;
using Rendering;

namespace Qel.View.Action;

/// <summary>The shop in which summons are bought. What one has brought is shown by the next view.</summary>
public class Gacha : LobbyView
{
    /// <summary>What the shop opens with.</summary>
    public record Param(bool IsGoodCard, eGachaItemType GachaType);

    public Gacha(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GachaView, eUIType.lobby_CashShop) => renderType = ZoneType.Lobby;

    public static void OnBack() => SceneManager.instance!.ChangePriviousView(null);

    public override IEnumerator OnEnter(object? data)
    {
        yield return LoadSceneAsset("gachaview", findView: true);
        yield return OpenAndWait(data);
        Drawing_TreasureResp.Regist(OnGachaResp);
        GachaNotify.Regist(OnGachaNotify);
    }

    public override IEnumerator OnEntered(object? data) => PlayLobbyMusicAndWait();

    public override void OnExit()
    {
        Forget();
        base.OnExit();
    }

    public override void OnDestroy() => Forget();

    private void Forget()
    {
        Drawing_TreasureResp.UnRegist(OnGachaResp);
        GachaNotify.UnRegist(OnGachaNotify);
    }

    private void OnGachaResp(IMessenger message)
    {
        if (message is Drawing_TreasureResp { Notify: Drawing_TreasureResp.eNotify.Receive }) ChangeView(eMainViewType.GachaResultView);
    }

    private void OnGachaNotify(IMessenger message) { }
}
