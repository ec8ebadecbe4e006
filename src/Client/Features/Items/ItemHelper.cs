using Host;
using Qel.Shared;

namespace Qel.Helpers;

[Pending("the use of items and their texts")]
public static partial class ItemHelper
{
    [Pending("the use of items and their texts")]
    public static void RespnseUseItem(ItemUseResp resp, int itemCount) => Pending.Note();

    [Pending("the use of items and their texts")]
    public static void ResponseUseExpItemToHero(HeroExpResp? resp, long heroId, int itemIndex, int itemCount) => Pending.Note();

    [Pending("the use of items and their texts")]
    public static string GetEquipOptionTypeName(OptionType type)
    {
        Pending.Note();
        return "";
    }

    [Pending("the use of items and their texts")]
    public static int GetEquipTextIndexOfItemSubType(ItemSubType type)
    {
        Pending.Note();
        return default;
    }

    [Pending("the use of items and their texts")]
    public static string GetEquipTextOfItemSubType(ItemSubType type)
    {
        Pending.Note();
        return "";
    }

    [Pending("the use of items and their texts")]
    public static bool GetLocation(ItemTable table, out string location)
    {
        Pending.Note();
        location = "";
        return default;
    }

    [Pending("the use of items and their texts")]
    public static GrowthType GetTranscendGrowthType(ItemTable table)
    {
        Pending.Note();
        return GrowthType.EquipTranscendence_Waepon;
    }

    [Pending("the use of items and their texts")]
    public static string GetValueTypeOfStatus(float value, StatusType type, bool isRate)
    {
        Pending.Note();
        return "";
    }

    [Pending("the use of items and their texts")]
    public static bool IsLockAndUpgradeMaterialEquip(long serial)
    {
        Pending.Note();
        return default;
    }

    [Pending("the use of items and their texts")]
    public static void OnItemTooltip(int itemIndex, bool enableSelectOption) => Pending.Note();
}
