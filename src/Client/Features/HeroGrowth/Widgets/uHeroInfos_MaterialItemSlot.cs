using Host;
using Qel.Shared;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>The card of a material, with how many the player has.</summary>
[Template("uis/kor/lobby/heroinfos_materialitemslot")]
public class uHeroInfos_MaterialItemSlot : CardHolder
{
    protected int itemIndex_;
    private bool hasTooltip;
    private ZORGlint? addBeyondStoneEffect_;

    public virtual void Init(int itemIndex)
    {
        itemIndex_ = itemIndex;
        uItemCardFunc.InitItem_(itemSlot, itemIndex, 0);
        SetCount(GrowthCards.Held(itemIndex));
    }

    public void SetCount(int count) => itemSlot.SetItemCount(count);
    public void SetCount(string text) => itemSlot.SetItemCount(text);
    public void SetTooltipEvent() => hasTooltip = true;
    public void SetBeyondStoneEffect() => itemSlot.SetEffect(eEffectTag.AddBeyondStone, ref addBeyondStoneEffect_);
    public void DeActiveTranscendMixEffect() => GlintManager.ClearGlint(ref addBeyondStoneEffect_);

    public override void OnClick()
    {
        var type = ItemTable.table_.FindData(itemIndex_)?.eItemType;
        if (!hasTooltip || type is not (ItemType.Equipment or ItemType.Material or ItemType.Consume or ItemType.Wealth)) return;
        var contents =
            type == ItemType.Equipment
                ? uTooltipPopup.eTooltipContentsType.EquipItemInfo
                : uTooltipPopup.eTooltipContentsType.NormalItemInfo;
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(contents, itemIndex_), false);
    }

    protected override void OnDisabled()
    {
        DeActiveTranscendMixEffect();
        base.OnDisabled();
    }
}
