using Host;
using Qel.Helpers;
using Qel.Shared;

// Shows the same piece with another option.
public partial class uTooltipPopup_EquipItemInfo
{
    private static readonly OptionType[] choices = [OptionType.Smite, OptionType.Fury, OptionType.Ironskin, OptionType.Indomitable, OptionType.Breakthrough, OptionType.ChainAttack];

    protected override void OnEnabled()
    {
        if (dropdownOptionType_ == null) return;
        dropdownOptionType_.OnDownList = OnDropList;
        dropdownOptionType_.SetOptions(choices.Select(static type => new DropdownOption(ItemHelper.GetEquipOptionTypeName(type), CommonSprites.GetEquipOptionType(type))));
    }

    public void OnDropList(bool isDown)
    {
        if (toggleOptionTypeArrow_ != null) toggleOptionTypeArrow_.IsOn = isDown;
    }

    public void OnSelectOptionType(int index)
    {
        if (equipItemTable_ is not { } shown || index < 0 || index >= choices.Length || choices[index] == shown.eOptionType) return;
        var wanted = choices[index];
        var row = EquipItemTable.table_.Values.FirstOrDefault(r => r.EquipType == shown.EquipType && r.ItemGrade == shown.ItemGrade && r.ItemTier == shown.ItemTier
            && r.BattleType == shown.BattleType && r.StatusType == shown.StatusType && r.eOptionType == wanted);
        if (row is null)
        {
            QelDebug.LogError($"Cannot find EquipItemTable (EquipType: {shown.eEquipType}, Grade: {shown.ItemGrade}, Tier: {shown.ItemTier}, BattleType: {shown.eBattleType}, StatusType: {shown.eStatusType}, OptionType: {wanted})");
            return;
        }
        var item = ItemTable.table_.Values.FirstOrDefault(r => r.TypeValue == row.Index && ItemHelper.IsEquipItem(r));
        if (item is null)
        {
            QelDebug.LogError($"Cannot find ItemTable (EquipItem, TypeValue: {row.Index})");
            return;
        }
        dropdownOptionType_!.SetSilently(index);
        Init(item.Index, enableSelectOption_);
    }

    private void ShowSelector(OptionType type)
    {
        if (dropdownOptionType_ == null) return;
        if (objSelectOptionType_ != null) objSelectOptionType_.SetActive(type != OptionType.None && enableSelectOption_);
        if (type != OptionType.None) dropdownOptionType_.SetSilently((int)type - 1);
    }
}
