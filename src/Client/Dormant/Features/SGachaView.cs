/*
 * Swaps the scenery behind the summons to suit the banner that is picked. While it is enabled it
 * listens for GachaNotify, and a SelectBanner message is turned into a treasure kind through the
 * table. The kind picks one of four stages, and Show also chooses between the plain and the sealed
 * model on it. The mythic stage has no such pair, so it goes straight to ShowOnly.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

/// <summary>A set stage for each kind of summon. The place behind the shop may carry this instead of <see
/// cref="SGachaView_JPN"/>.</summary>
public class SGachaView : QelScenelet, Qel.View.IView
{
    [Set] public SceneObject heroGachaObject_ = null!, equipItemGachaObject_ = null!, AccessoriesGachaObject_ = null!;
    [Set] public SceneObject mythicHeroGachaObject_ = null!;
    [Set] public SceneObject heroGachaHero_ = null!, equipItemGachaHero_ = null!, AccessoriesGachaHero_ = null!;
    [Set] public SceneObject heroGachaHero_Seal_ = null!, equipItemGachaHero_Seal_ = null!, AccessoriesGachaHero_Seal_ = null!;

    public Camera? Camera => null;

    protected override void OnEnabled()
    {
        // Null matches no stage, so all four stay hidden until a banner is picked.
        ShowOnly(null);
        Listen<GachaNotify>(OnGachaNotify);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnGachaNotify(GachaNotify message)
    {
        if (message.Notify != GachaNotify.eNotify.SelectBanner) return;
        // A banner without a row gives a null kind. That matches no case below, just like a kind
        // that is not listed, and the stage shown before stays.
        var kind = ContentHelper.GetTreasureTable(DrawingManager.instance!.SelectedTreasureKey, message.Banner)?.eTreasureType;
        switch (kind)
        {
            case TreasureType.Hero or TreasureType.FirstHero or TreasureType.LegendHero or TreasureType.SelectHero or TreasureType.SealHero:
                Show(heroGachaObject_, heroGachaHero_, heroGachaHero_Seal_, kind == TreasureType.SealHero);
                break;
            case TreasureType.Equip or TreasureType.LegendEquip or TreasureType.SealEquip:
                Show(equipItemGachaObject_, equipItemGachaHero_, equipItemGachaHero_Seal_, kind == TreasureType.SealEquip);
                break;
            case TreasureType.Accessories or TreasureType.LegendAccessories or TreasureType.SealAccessories:
                Show(AccessoriesGachaObject_, AccessoriesGachaHero_, AccessoriesGachaHero_Seal_, kind == TreasureType.SealAccessories);
                break;
            case TreasureType.MythicHero:
                ShowOnly(mythicHeroGachaObject_);
                break;
        }
    }

    /// <summary>
    /// Exactly one of the two models is left on: SealEquip shows the sealed one, Equip and
    /// LegendEquip the plain one.
    /// </summary>
    private void Show(SceneObject stage, SceneObject plainModel, SceneObject sealedModel, bool isSealed)
    {
        ShowOnly(stage);
        plainModel.SetActive(!isSealed);
        sealedModel.SetActive(isSealed);
    }

    /// <summary>
    /// Goes through all the stages, so the one shown before is switched off by the same call that
    /// shows the new one.
    /// </summary>
    private void ShowOnly(SceneObject? shown)
    {
        foreach (
            var stage in (ReadOnlySpan<SceneObject>)
                [heroGachaObject_, equipItemGachaObject_, AccessoriesGachaObject_, mythicHeroGachaObject_]
        )
            stage.SetActive(stage == shown);
    }
}
