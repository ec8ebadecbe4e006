using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A costume on its hero, beside his first and his last look.</summary>
[Template("uis/kor/lobby/costume_preview_popup")]
public partial class uCostume_DetailPopup : UIBase, ILook
{
    public enum SkinType { Basic, MaxEvolve, Costume, Max }

    [Ui] private uCostume_Roulette_SkinSlot skinSlot_;
    [Ui] private HeroModelView model_;
    [Ui] private List<Toggle> toggleList_;

    private SkinType eSkinType_ = SkinType.Costume;
    private int skinIndex_ = -1;

    public uCostume_DetailPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        Row(
                Widget(out skinSlot_).Width(320),
                Column(Widget(out model_).Grow(), Tabs(out toggleList_, OnChangeSkin, ["basic", "evolved", "costume"]))
            )
            .Loose());

    /// <summary>Previews what lies in a parcel.</summary>
    public static void OpenFor(int parcel)
    {
        if (CostumeRules.SkinOf(parcel) is { } skin) UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skin.Index);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        skinIndex_ = param as int? ?? -1;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        skinSlot_.Init(skinIndex_, null, null);
        skinSlot_.OnShowStatInfo(true);
        eSkinType_ = SkinType.Max;
        toggleList_[(int)SkinType.Costume].IsOn = true;
        OnChangeSkin((int)SkinType.Costume);
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void OnChangeSkin(int index)
    {
        if (!toggleList_[index].IsOn || (SkinType)index == eSkinType_) return;
        eSkinType_ = (SkinType)index;
        var unit = UnitTable.GetData(UnitSkinTable.GetData(skinIndex_).Unit);
        int skin =
            eSkinType_ == SkinType.Costume ? skinIndex_
            : eSkinType_ == SkinType.Basic ? unit.Skin
            : CostumeRules.LookOf(unit, unit.EvolveSkin);
        if (UnitSkinTable.table_.FindData(skin) is null) QelDebug.LogError($"UnitSkinTable is null! [ index : {skin} ]");
        else model_.Show(unit, skin, how: HeroGrowthManager.EnterType.Costume);
    }
}
