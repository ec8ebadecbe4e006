using System.Collections;
using Host;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

/// <summary>Shows what a summon has brought, each kind of summon in a place of its own.</summary>
public class GachaResult : LobbyView
{
    private static readonly eUISound[] sounds =
    [
        eUISound.Gacha_CutScene_Hero,
        eUISound.Gacha_CutScene_Hero_Sealed,
        eUISound.Gacha_CutScene_Equip,
        eUISound.Gacha_CutScene_Equip_Sealed,
        eUISound.Gacha_CutScene_Accessories,
        eUISound.Gacha_CutScene_Accessories_Sealed,
        eUISound.Gacha_CardAppearOne,
        eUISound.Gacha_CardAppearPack,
        eUISound.Gacha_ShowHeroModel,
        eUISound.Gacha_CutScene_MythicHero,
        eUISound.Gacha_DragCards,
        eUISound.Gacha_CardConfirmNormal,
        eUISound.Gacha_CardConfirmEpic,
        eUISound.Gacha_CardConfirmLegend,
        eUISound.Gacha_Ancitent_Summon,
    ];

    public GachaResult(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.GachaResultView, eUIType.lobby_GachaHeroModelInfo) => renderType = ZoneType.Lobby;

    public override IEnumerator OnEnter(object? data)
    {
        uUserBaseInfo.Change(eInfoType.None);
        foreach (var sound in sounds) QelUISoundPlayer.LoadSound(sound);

        var draw = Drawing_TreasureResp.TempInstance;
        var treasure =
            draw.Resp is null && draw.UnlimitResp is null ? TreasureType.None : TreasureTable.GetData(draw.TableIndex).eTreasureType;
        yield return LoadSceneAsset(PlaceOf(treasure), findView: true);
        yield return LoadIcons("skill");
        Show(treasure, draw);
        yield return null;
        yield return null;
    }

    // The places have the names of other summons.
    public static string PlaceOf(TreasureType treasure) => treasure.BaseKind() switch
    {
        TreasureType.SealHero or TreasureType.LegendHero => "equipitem_gacharesultview",
        TreasureType.Equip or TreasureType.LegendEquip or TreasureType.Accessories or TreasureType.LegendAccessories =>
            "heroveki_gacharesultview",
        TreasureType.SealEquip or TreasureType.SealAccessories => "heroveki2_gacharesultview",
        TreasureType.MythicHero => "herosid_gacharesultview",
        _ => "hero_gacharesultview",
    };

    private void Show(TreasureType treasure, Drawing_TreasureResp draw)
    {
        if (view is not SGachaResultView_JPN) QelDebug.LogError("SGachaResultView_JPN is null!");
        if (view is GachaResultStage stage && treasure != TreasureType.None)
        {
            viewCamera = stage.Camera;
            stage.Init();
            return;
        }
        QelDebug.LogError($"There is no result of a summon to show ({treasure}, row {draw.TableIndex}).");
        SceneManager.LeaveToTown();
    }

    public override IEnumerator OnEntered(object? data)
    {
        BGMClipPlayer.Stop();
        yield return null;
    }

    public override void OnExit()
    {
        if (view is GachaResultStage stage) stage.Release();
        base.OnExit();
    }
}
