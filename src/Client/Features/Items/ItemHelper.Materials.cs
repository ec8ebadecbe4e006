using Qel.Shared;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

namespace Qel.Helpers;

/// <summary>What the screens ask before a piece is used up or sold.</summary>
public static partial class ItemHelper
{
    private const int MythTier = EquipGrowthRules.MythTier;

    public static bool IsLockAndUpgradeMaterialEquip(long serial) =>
        Logics.Item.instance.GetEquipItem(serial) is { Lock: true } or { Upgrade: > 0 };

    /// <summary>By name, the strongest first.</summary>
    public static IEnumerable<string> StrongAmong(IEnumerable<long> serials) =>
        serials.Where(IsLockAndUpgradeMaterialEquip).Select(Logics.Item.instance.GetEquipItem).OfType<Objects.EquipItem>()
            .OrderByDescending(static piece => piece.Upgrade).Select(static piece => $"{piece.NameText} +{piece.Upgrade}");

    public static bool IsMythTierEquip(long serial) => Logics.Item.instance.GetEquipItem(serial)?.ItemTier >= MythTier;
    public static bool CheckAllMaterialListInMyth(List<long> list) => list.Exists(IsMythTierEquip);

    public static bool CheckAllMaterialListInMyth(List<ItemTypeInfo> list) =>
        list.Exists(static entry => entry.Type == Objects.Item.ItemType.EquipItem && IsMythTierEquip(entry.data));

    public static bool IsReforgeStone(ItemTable? itemTable) => IsEquipReforgeMaterialItem(itemTable);
}
