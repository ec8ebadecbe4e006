using Qel.Shared;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

namespace Qel.Helpers;

/// <summary>What the screens ask before a piece is used up or sold.</summary>
public static partial class ItemHelper
{
    private const int MythTier = EquipGrowthRules.MythTier;

    public static bool IsLockAndUpgradeMaterialEquip(long serial) =>
        Logics.Item.instance.GetEquipItem(serial) is { Lock: true } or { Upgrade: > 0 };
    public static bool CheckAllMaterialList(List<long> list) => list.Exists(IsLockAndUpgradeMaterialEquip);
    public static bool IsMythTierEquip(long serial) => Logics.Item.instance.GetEquipItem(serial)?.ItemTier >= MythTier;
    public static bool CheckAllMaterialListInMyth(List<long> list) => list.Exists(IsMythTierEquip);

    public static bool CheckAllMaterialListInMyth(List<ItemTypeInfo> list) =>
        list.Exists(static entry => entry.Type == Objects.Item.ItemType.EquipItem && IsMythTierEquip(entry.data));

    public static bool IsReinforceStone(ItemSubType itemSubType) => ItemRules.IsExperiencePiece(itemSubType);
    public static bool IsReforgeStone(ItemTable? itemTable) => IsEquipReforgeMaterialItem(itemTable);
    public static GrowthType GetTranscendGrowthType(ItemTable itemTable) => EquipGrowthRules.TranscendGrowth(itemTable);

    public static bool IsTranscendSameType(ItemSubType targetSubType, ItemSubType materialSubType) =>
        targetSubType
        == materialSubType switch
        {
            ItemSubType.Weapon_Trans => ItemSubType.Weapon,
            ItemSubType.Armor_Trans => ItemSubType.Armor,
            ItemSubType.Helm_Trans => ItemSubType.Helm,
            ItemSubType.Ring_Trans => ItemSubType.Ring,
            ItemSubType.Armulet_Trans => ItemSubType.Armulet,
            _ => ItemSubType.None,
        };
}
