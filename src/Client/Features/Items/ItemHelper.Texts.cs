using Qel.Shared;
using Tooltip = uTooltipPopup.eTooltipContentsType;

namespace Qel.Helpers;

/// <summary>The small texts that cards, tooltips and details share.</summary>
public static partial class ItemHelper
{
    private const int FirstTierText = Texts.FirstTier, FirstOptionText = 1140, AwakenedText = 7503;

    public static int GetEquipTextIndexOfItemSubType(ItemSubType type) => ItemRules.SlotOf(type) switch
    {
        ItemSubType.Weapon or ItemSubType.Weapon_EXP => Texts.Weapon,
        ItemSubType.Armor or ItemSubType.Armor_EXP => Texts.Armour,
        ItemSubType.Armulet or ItemSubType.Armulet_EXP => Texts.Amulet,
        ItemSubType.Ring or ItemSubType.Ring_EXP => Texts.Ring,
        ItemSubType.Helm or ItemSubType.Helm_EXP => Texts.Helmet,
        ItemSubType.Private or ItemSubType.Private_EXP => Texts.Keepsake,
        _ => 0,
    };

    public static string GetEquipTextOfItemSubType(ItemSubType type) =>
        GetEquipTextIndexOfItemSubType(type) is > 0 and var text ? text.zorSystemString() : "";

    public static string GetItemTierText(int tier) => (tier is >= 1 and <= MythTier ? FirstTierText + tier - 1 : 0).zorSystemString();
    public static string GetSubTypeText(int subType) => subType == (int)SubType.Awake ? $"[{AwakenedText.zorSystemString()}]" : "";
    public static string GetEquipOptionTypeName(OptionType type) =>
        type == OptionType.None ? "" : (FirstOptionText + (int)type - 1).zorSystemString();

    /// <param name="isRate">Writes a percentage whatever the kind.</param>
    public static string GetValueTypeOfStatus(float value, StatusType type, bool isRate) =>
        isRate || IsRateStatus(type) ? $"{value:F2}%" : Utill.GetNumericString((long)MathF.Floor(value));

    public static string GetPlusValueTypeOfStatus(float value, StatusType type, bool isRate) =>
        "+" + GetValueTypeOfStatus(value, type, isRate);

    /// <summary>The number that the player reads, so that differences add up on the screen.</summary>
    public static float GetValueTypeOfStatusResult(float value, StatusType type, bool isRate = false) =>
        isRate || IsRateStatus(type) ? float.Parse($"{value:F2}") : MathF.Floor(value);

    /// <summary>Where the item drops; false if nowhere.</summary>
    public static bool GetLocation(ItemTable table, out string location)
    {
        int[] places =
        [
            .. new[] { table.GetLocation01, table.GetLocation02, table.GetLocation03, table.GetLocation04 }.Where(static place =>
                place > 0
            ),
        ];
        location = string.Join(", ", places.Select(static place => place.zorLevelString()));
        return places.Length > 0;
    }

    public static void OnItemTooltip(int itemIndex, bool enableSelectOption)
    {
        TooltipPopupData? data = (itemIndex < 1 ? null : ItemTable.table_.FindData(itemIndex)) switch
        {
            { eItemType: ItemType.Equipment } => uTooltipPopup.MakeTooltipPopupData(Tooltip.EquipItemInfo, itemIndex, enableSelectOption),
            { eItemType: ItemType.Consume, eSubType: ItemSubType.HeroLink } link => uTooltipPopup.MakeTooltipPopupData(
                Tooltip.UnitInfo,
                link.TypeValue
            ),
            { eItemType: ItemType.Material or ItemType.Wealth or ItemType.Consume or ItemType.HeroInven or ItemType.EquipInven } =>
                uTooltipPopup.MakeTooltipPopupData(Tooltip.NormalItemInfo, itemIndex),
            _ => null,
        };
        if (data is { } found) uTooltipPopup.OpenUI(found, false);
    }

    private static bool IsRateStatus(StatusType type) =>
        type
            is StatusType.AttackPenRate
                or StatusType.MagicPenRate
                or StatusType.CriticalDamage
                or StatusType.CriticalProb
                or StatusType.HPRecovery
                or StatusType.AttackDamageReduce
                or StatusType.MagicDamageReduce
                or StatusType.MoveSpeed
                or StatusType.AttackSpeed
                or StatusType.DodgeProb
                or StatusType.CooldownRate
                or StatusType.CriticalDefence;
}
