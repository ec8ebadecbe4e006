using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The costume that a composition has made, on its hero.</summary>
[Template("uis/kor/lobby/costume_combine_result")]
public partial class uCostume_CombineResult : UIBase, ILook
{
    private const float StageHeight = 460;

    [Ui] private QelText title_;
    [Ui] private HeroModelView model_;

    private int itemIndex_ = -1;
    private ZORGlint? resultEffect_;

    public uCostume_CombineResult() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => ResultSheet(Title(out title_), OnClose, HeroDais.Stage(out model_, StageHeight).Grow());

    public override IEnumerator OnOpenUI(object? param)
    {
        itemIndex_ = param as int? ?? -1;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (CostumeRules.SkinOf(itemIndex_) is not { } skin)
        {
            QelDebug.LogError($"ItemTable is null! [ index : {itemIndex_} ]");
            return;
        }
        var parcel = ItemTable.GetData(itemIndex_);
        title_.text = $"[{ItemHelper.GetItemTierText(parcel.ItemTier)}] {parcel.ItemName.zorLevelString()}";
        model_.Show(skin, () =>
        {
            this.Greet(model_, ref resultEffect_);
            QelUISoundPlayer.PlaySound(eUISound.HeroCombine_Success, false);
        }, HeroGrowthManager.EnterType.Wardrobe);
    }

    public override void OnHideUI()
    {
        GlintManager.ClearGlint(ref resultEffect_);
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}
