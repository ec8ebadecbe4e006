namespace Qel.Objects.Item;

/// <summary>What an inventory's entry is: a stack of items, or one piece of equipment.</summary>
public enum ItemType { None, Item, EquipItem }
