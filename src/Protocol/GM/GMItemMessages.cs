/*
 * Carries game masters' commands that give or change possessions: items, equipment, currencies,
 * entry tickets and products, and the purge of equipment. Commands that add something name it by a
 * code or a type, while the upgrade names one existing piece by its serial. The answers return the
 * resulting amounts or records, so the client can update its view from them.
 */
using Halvex;

namespace Qel.Shared;

[Message(9904)] public partial class GMInventoryItemAddReq : GMRequest
{
    public partial int ItemId { get; set; }
    public partial int Cnt { get; set; }
}

[Message(9905)] public partial class GMInventoryItemAddResp : GMResponse
{
    public partial int ItemId { get; set; }
    /// <summary>
    /// Goes by Count here but Cnt in the request, so copying fields by name between the two would
    /// miss it.
    /// </summary>
    public partial int Count { get; set; }
    public partial bool Seal { get; set; }
}

[Message(9914)] public partial class GMInventoryEquipItemAddReq : GMRequest
{
    public partial int ItemCode { get; set; }
}

[Message(9915)] public partial class GMInventoryEquipItemAddResp : GMResponse
{
    public partial int ItemCode { get; set; }
    /// <summary>
    /// The created piece with its Serial, which the client needs for later requests; ItemCode is
    /// shared by pieces of the same kind. It may be null.
    /// </summary>
    public partial EquipItem? EquipItem { get; set; }
}

[Message(9921)] public partial class GMItemLevelUpReq : GMRequest
{
    public partial long ItemSerial { get; set; }
    /// <summary>
    /// A target and not an increment: on a piece at step 3, a value of 5 asks for step 5 and not 8.
    /// </summary>
    public partial int Upgrade { get; set; } // the step wanted
}

[Message(9922)] public partial class GMItemLevelUpResp : GMResponse
{
    public partial long ItemSerial { get; set; }
    public partial int Upgrade { get; set; }
    /// <summary>
    /// A long, while EquipItem.Exp is an int, so storing it in the record takes a narrowing cast.
    /// </summary>
    public partial long Exp { get; set; }
}

[Message(9935)] public partial class GMPaymentMediumAddReq : GMRequest
{
    public partial byte PaymentType { get; set; } // a PaymentMedium
    public partial long Amount { get; set; }
}

[Message(9936)] public partial class GMPaymentMediumAddResp : GMResponse
{
    public partial byte PaymentType { get; set; }
    public partial long Amount { get; set; }
    /// <summary>
    /// An int next to a long Amount, so the balance reported here can reach 2,147,483,647 at most.
    /// </summary>
    public partial int Remaining { get; set; }
}

[Message(9937)] public partial class GMEntryTicketAddReq : GMRequest
{
    public partial byte TicketType { get; set; } // an EntryTicketType
    public partial int Amount { get; set; }
}

[Message(9938)] public partial class GMEntryTicketAddResp : GMResponse
{
    public partial byte TicketType { get; set; }
    public partial int Amount { get; set; }
    /// <summary>
    /// Kept apart from Amount, so the client can show the new count without adding it up itself.
    /// </summary>
    public partial int Total { get; set; }
}

[Message(9941)] public partial class GMDeliveryReq : GMRequest
{
    public partial string ProductId { get; set; }
    public partial int ProductIndex { get; set; }
}

[Message(9942)] public partial class GMDeliveryResp : GMResponse
{
    public partial Rewards? Rewards { get; set; }
}

[Message(9959)] public partial class GMEquipPurgeReq : GMRequest;

[Message(9960)] public partial class GMEquipPurgeResp : GMResponse
{
    /// <summary>
    /// The request has no fields, so the client needs these serials to know which pieces to drop.
    /// It may be null.
    /// </summary>
    public partial List<long>? EquipLists { get; set; } // serials
}
