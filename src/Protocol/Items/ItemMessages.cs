/*
 * Carries the player's inventory: listing, selling, using, mixing and combining items, adding
 * slots and applying buffs. A response is numbered one above its request, except that ItemMixReq
 * can be answered by 376 or 377. The empty responses, such as ItemSellResp, tell no more than that
 * the request was answered. InventoryItemAdded, InventoryItemRemoved and RuneLevelUp are
 * notifications and have no request paired with them.
 */
using Halvex;

namespace Qel.Shared;

[Message(222)] public partial class ItemInventoryListReq : Request;

[Message(223)]
public partial class ItemInventoryListResp : Response
{
    public partial List<Item>? ItemList { get; set; }
}

[Message(230)]
public partial class ItemSellReq : Request
{
    public partial List<SellItem>? SellList { get; set; }
}

[Message(231)] public partial class ItemSellResp : Response;

[Message(232)]
public partial class ItemUseReq : Request
{
    public partial int ItemId { get; set; }
    public partial int ItemCount { get; set; }
}

[Message(233)]
public partial class ItemUseResp : Response
{
    public partial int ItemId { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial DateTime ItemUseExpire { get; set; }
}

/// <summary>Answered by StoneMixResp for a stone mix and by ItemMixResp for an event's exchange.</summary>
[Message(375)]
public partial class ItemMixReq : Request
{
    /// <summary>
    /// Comes back in both possible responses, so the caller can match either one to the kind of mix
    /// it asked for.
    /// </summary>
    public partial short MixTypeValue { get; set; }
    public partial int MixTableIndex { get; set; }
    public partial int MixCount { get; set; }
}

[Message(376)]
public partial class ItemMixResp : Response
{
    public partial short MixTypeValue { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(377)]
public partial class StoneMixResp : Response
{
    public partial short MixTypeValue { get; set; }
    public partial int DstItemId { get; set; }
    /// <summary>
    /// A stone mix names its single product and its cost directly, where ItemMixResp hands over a
    /// Rewards object instead.
    /// </summary>
    public partial int DstItemCount { get; set; }
    public partial int CostGameMoney { get; set; }
}

[Message(386)]
public partial class ItemAssemblyReq : Request
{
    public partial bool IsChaning { get; set; }
    public partial short CombineType { get; set; }
    public partial int CombineCount { get; set; }
    public partial int TargetId { get; set; }
}

[Message(387)]
public partial class ItemAssemblyResp : Response
{
    public partial Rewards? Rewards { get; set; }
    /// <summary>
    /// Stands beside Rewards so that one response describes both sides of the exchange, what was
    /// gained and what it cost.
    /// </summary>
    public partial List<Item>? CostList { get; set; }
}

[Message(388)]
public partial class CostumeCombineReq : Request
{
    public partial short CombineType { get; set; }
    /// <summary>
    /// Two int fields and no list, so a request names at most two costumes, by item id and without
    /// a count.
    /// </summary>
    public partial int ItemId1 { get; set; }
    public partial int ItemId2 { get; set; }
}

[Message(389)]
public partial class CostumeCombineResp : Response
{
    public partial Rewards? Rewards { get; set; }
    public partial List<Item>? CostList { get; set; }
}

[Message(338)]
public partial class InvenSlotAddReq : Request
{
    public partial short SlotType { get; set; }
    /// <summary>
    /// To go from step 2 to step 3, send 3 and not 1.
    /// </summary>
    public partial short SlotStep { get; set; } // the step to reach
}

[Message(339)]
public partial class InvenSlotAddResp : Response
{
    public partial int Cost { get; set; }
}

[Message(246)] public partial class BuffListReq : Request;

[Message(247)]
public partial class BuffListResp : Response
{
    public partial List<Buff>? BuffList { get; set; }
}

[Message(248)]
public partial class BuffItemUseReq : Request
{
    /// <summary>
    /// Unlike ItemUseReq there is no count, so each request names one buff item only.
    /// </summary>
    public partial int ItemId { get; set; }
}

[Message(249)] public partial class BuffItemUseResp : Response;

[Message(402)]
public partial class InventoryItemAdded : PlayerNotification
{
    public partial int ItemId { get; set; }
    public partial int Count { get; set; }
}

[Message(403)]
public partial class InventoryItemRemoved : PlayerNotification
{
    public partial int ItemId { get; set; }
    /// <summary>
    /// InventoryItemAdded has the same two fields, so only the message type tells whether items
    /// came or went.
    /// </summary>
    public partial int Count { get; set; }
}

[Message(409)]
public partial class RuneLevelUp : PlayerNotification
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// Tells the rune apart by serial and not by an item code, which the message does not carry.
    /// </summary>
    public partial long Serial { get; set; }
    public partial int Level { get; set; }
    public partial int Exp { get; set; }
}
