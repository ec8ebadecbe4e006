using Halvex;

namespace Qel.Shared;

/// <summary>The common head of everything in the inventory.</summary>
[Record]
public partial class ItemBase : Cell
{
    public partial int Id { get; set; } // item code
    public partial DateTime RegTime { get; set; }
    public partial bool Seal { get; set; }
}

[Record]
public partial class Item : ItemBase
{
    [Initial(1)] public partial int Count { get; set; }
}

/// <summary>The current total of a currency or ticket.</summary>
[Record]
public partial class SyncItem : ItemBase
{
    public partial long Count { get; set; }
    public partial DateTime ChargeTime { get; set; } // of the last automatic charge
}

/// <summary>An item stack with its count, or a piece of equipment with its serial.</summary>
[Record]
public partial class SellItem : Item
{
    public partial long Serial { get; set; }
}

[Record]
public partial class MaterialItemInfo : Cell
{
    public partial int ItemId { get; set; }
    public partial int Count { get; set; }
}

/// <summary>A boost of the whole account, limited by time or by stages.</summary>
[Record]
public partial class Buff : Cell
{
    public partial long GuildId { get; set; }
    public partial int BuffId { get; set; }
    public partial DateTime ExpireTime { get; set; }
    public partial int RemainCount { get; set; }
}
