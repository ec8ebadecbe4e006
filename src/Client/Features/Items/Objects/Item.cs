using Qel.Shared;

namespace Qel.Objects;

/// <summary>How lists name things that the player has, pays or gets.</summary>
public static class Item
{
    public enum ItemType { Item = 1, EquipItem = 2 }

    /// <summary>Why an entry can't be chosen.</summary>
    public enum LimitType { None, ExpItem, ReforgeItem, Stars, Type, Overlap, GuildwarDefenceParty, GuildwarAttackParty, Keepsake }

    public record struct ItemInfo(ItemTable? ItemTable, int Count, bool IsEventItem = false);

    /// <summary><see cref="data"/> is an item's code or a gear's serial.</summary>
    public record struct ItemTypeInfo(ItemType Type, LimitType Limit, ItemSubType ItemSubType, long data, int count);

    public record struct CostumeSelectItem(int slotIndex, int itemIndex);
}
