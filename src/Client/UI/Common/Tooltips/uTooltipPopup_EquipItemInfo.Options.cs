using Host;
using Qel.Helpers;
using Qel.Shared;

// Shows the same piece with another option. Only the options that such a piece can have are offered.
public partial class uTooltipPopup_EquipItemInfo
{
    private EquipItemTable[] variants = [];

    protected override void OnEnabled()
    {
        if (dropdownOptionType_ != null) dropdownOptionType_.OnDownList = OnDropList;
    }

    public void OnDropList(bool isDown)
    {
        if (toggleOptionTypeArrow_ != null) toggleOptionTypeArrow_.IsOn = isDown;
    }

    public void OnSelectOptionType(int index)
    {
        if (variants.ElementAtOrDefault(index) is not { } row || row.OptionType == equipItemTable_?.OptionType) return;
        var item = ItemTable.table_.Values.FirstOrDefault(r => r.TypeValue == row.Index && ItemHelper.IsEquipItem(r));
        if (item is null) QelDebug.LogError($"Cannot find ItemTable (EquipItem, TypeValue: {row.Index})");
        else Init(item.Index, enableSelectOption_);
    }

    private void ShowSelector(OptionType type)
    {
        if (dropdownOptionType_ == null) return;
        variants = type == OptionType.None || !enableSelectOption_ || equipItemTable_ is not { } shown ? [] : VariantsOf(shown);
        if (objSelectOptionType_ != null) objSelectOptionType_.SetActive(variants.Length > 1);
        dropdownOptionType_.SetOptions(variants.Select(static row =>
            new DropdownOption(ItemHelper.GetEquipOptionTypeName(row.eOptionType), CommonSprites.GetEquipOptionType(row.eOptionType))));
        if (variants.Length > 0) dropdownOptionType_.SetSilently(Array.FindIndex(variants, row => row.eOptionType == type));
    }

    private static EquipItemTable[] VariantsOf(EquipItemTable shown) =>
    [
        .. EquipItemTable.table_.Values
            .Where(r => r.eOptionType != OptionType.None && (r.EquipType, r.ItemGrade, r.ItemTier, r.BattleType, r.StatusType)
                == (shown.EquipType, shown.ItemGrade, shown.ItemTier, shown.BattleType, shown.StatusType))
            .DistinctBy(static r => r.OptionType).OrderBy(static r => r.OptionType),
    ];
}
