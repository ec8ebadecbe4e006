using Host;
using Qel.Helpers;
using Qel.Shared;
using EquipItem = Qel.Objects.EquipItem;

/// <summary>A piece of equipment: one that somebody has, or one as it comes.</summary>
[Template("uis/kor/common/common_info_popup_equip")]
public partial class uTooltipPopup_EquipItemInfo : QelUIScenelet, ILook
{
    private const int AnyHero = 4178;

    [Ui] private Transform iconTrans_;
    [Ui] private uTooltipPopup_EquipItemStatInfo statInfo_;
    [Ui] private QelText itemName_;
    [Ui] private QelText itemDesc_;
    [Ui] private QelText itemSubTypeText_;
    [Ui] private Image? imgEquipType_;
    [Ui] private QelText className_;
    [Ui] private SceneObject? notCondition_;
    [Ui] private SceneObject equipTypeObj_, stats_;
    [Ui] private SceneObject privateEquipObj_;
    [Ui] private QelText privateEquipHero_;
    [Ui] private SceneObject objBtnClose_;
    [Ui] private QelText itemGetPlace_;
    [Ui] private SceneObject itemGetPlaceObj_;
    [Ui] private QelText optionTypeText_;
    [Ui] private Image optionTypeImage_;
    [Set] private SceneObject? objSelectOptionType_;
    [Ui] private DropdownEx? dropdownOptionType_;
    [Ui] private Toggle? toggleOptionTypeArrow_;

    private uItemCard? itemSlot_;
    private EquipItemTable? equipItemTable_;
    private bool enableSelectOption_;

    public void Init(long serial, bool enableSelectOption) => Init(Qel.Logics.Item.instance.GetEquipItem(serial), enableSelectOption);

    public void Init(int itemIndex, bool enableSelectOption)
    {
        var item = ItemTable.GetData(itemIndex);
        Fill(item, null, enableSelectOption);
    }

    public void Init(EquipItem? equip, bool enableSelectOption)
    {
        if (equip is not null) Fill(ItemTable.GetData(equip.ItemIndex), equip, enableSelectOption);
    }

    private void Fill(ItemTable item, EquipItem? equip, bool enableSelectOption)
    {
        var row = EquipItemTable.GetData(item.TypeValue);
        (equipItemTable_, enableSelectOption_) = (row, enableSelectOption);
        if (itemSlot_ == null) itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        if (itemSlot_ != null && equip is not null) uItemCardFunc.InitEquipItem(itemSlot_, equip);
        else if (itemSlot_ != null) uItemCardFunc.InitEquipItem(itemSlot_, item, false);

        ShowItem(item);
        if (equip is not null) statInfo_.Init(equip);
        else statInfo_.Init(item);
        if (!ItemHelper.IsEquipMaterialItem(item)) ShowUse(item.eSubType, row);
        ShowSelector(row.eOptionType);
    }

    /// <summary>What can be said of any item.</summary>
    private void ShowItem(ItemTable item)
    {
        itemName_.SetLevelString(item.ItemName);
        itemSubTypeText_.text = ItemHelper.GetEquipTextOfItemSubType(item.eSubType);
        itemDesc_.text = item.ItemDesc.zorLevelString();
        itemGetPlaceObj_.SetActive(ItemHelper.GetLocation(item, out string place));
        itemGetPlace_.text = place;
        stats_.SetActive(item.eItemType == Qel.Shared.ItemType.Equipment);
        equipTypeObj_.SetActive(false);
        if (objSelectOptionType_ != null) objSelectOptionType_.SetActive(false);
        privateEquipObj_.SetActive(false);
        optionTypeText_.text = "";
        optionTypeImage_.Enabled = false;
    }

    /// <summary>Who can wear it, and its option.</summary>
    private void ShowUse(ItemSubType subType, EquipItemTable row)
    {
        if (subType == ItemSubType.Private)
        {
            privateEquipObj_.SetActive(true);
            privateEquipHero_.text =
                row.Only >= 1 && UnitTable.GetData(row.Only) is { Index: > 0 } unit
                    ? unit.Name.zorLevelString()
                    : AnyHero.zorSystemString();
        }
        else ShowClass(subType, row.eBattleType);
        if (row.eOptionType == OptionType.None) return;
        optionTypeText_.text = ItemHelper.GetEquipOptionTypeName(row.eOptionType);
        optionTypeImage_.Sprite = CommonSprites.GetEquipOptionType(row.eOptionType);
        optionTypeImage_.Enabled = true;
    }

    private void ShowClass(ItemSubType subType, BattleType type)
    {
        if (imgEquipType_ == null || notCondition_ == null) return;
        bool isForAll = subType is ItemSubType.Armulet or ItemSubType.Ring;
        equipTypeObj_.SetActive(true);
        notCondition_.SetActive(isForAll);
        imgEquipType_.SceneObject.SetActive(!isForAll);
        className_.text = isForAll ? "" : Qel.Helpers.HeroHelper.GetHeroTypeName(type);
        className_.SceneObject.SetActive(!isForAll);
        if (!isForAll) imgEquipType_.Sprite = CommonSprites.GetCardBattleType(type);
        if (equipTypeObj_.GetComponent<RowLayout>() != null) Layouts.Rebuild(equipTypeObj_.Rect);
    }

    /// <summary>For an ordinary item in the place of a piece of equipment.</summary>
    public void ResetForNormalItem(ItemTable item)
    {
        if (itemSlot_ == null) itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        uItemCardFunc.InitItem(itemSlot_!, item.Index, 0);
        ShowItem(item);
    }

    public void SetActive_BtnClose(bool isOn) => objBtnClose_.SetActive(isOn);

    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => itemSlot_ = null;
}
