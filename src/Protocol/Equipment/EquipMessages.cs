/*
 * Carries what a player does with equipment: list, wear, take off, reforge, disassemble, feed,
 * lock, combine and transcend. A piece is named by its long serial, with the hero who wears it
 * beside it, except when combining. Answers mostly return the new values of the changed piece
 * rather than the whole EquipItem, so the client has to apply them to its own copy by serial.
 * Costs appear only in the answers.
 */
using Halvex;

namespace Qel.Shared;

[Message(1600)] public partial class EquipItemInventoryListReq : Request;

[Message(1601)]
public partial class EquipItemInventoryListResp : Response
{
    /// <summary>
    /// Not the player's whole equipment: code that needs the worn pieces too must get them from
    /// elsewhere.
    /// </summary>
    public partial List<EquipItem>? Gears { get; set; } // those that no hero wears
}

[Message(1602)]
public partial class EquipItemEquipReq : Request
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// Slot and serial travel together, so the receiver can check that the piece belongs in the
    /// slot it is meant for.
    /// </summary>
    public partial short EquipType { get; set; } // the slot, as the piece's item sub type
    public partial long Serial { get; set; }
}

[Message(1603)]
public partial class EquipItemEquipResp : Response
{
    public partial long HeroId { get; set; }
    public partial short EquipType { get; set; }
    public partial EquipItem? Equipped { get; set; }
    /// <summary>
    /// Nullable, so that one answer serves both a swap, where a worn piece comes back, and a slot
    /// that was empty before.
    /// </summary>
    public partial EquipItem? Unequipped { get; set; }
}

[Message(1604)]
public partial class EquipItemUnequipReq : Request
{
    public partial long HeroId { get; set; }
    public partial short EquipType { get; set; }
    public partial long Serial { get; set; }
}

[Message(1605)]
public partial class EquipItemUnequipResp : Response
{
    public partial long HeroId { get; set; }
    public partial short EquipType { get; set; }
    /// <summary>
    /// The full record, because a piece taken off joins the unworn ones that
    /// EquipItemInventoryListResp lists.
    /// </summary>
    public partial EquipItem? EquipItem { get; set; }
}

[Message(1606)]
public partial class EquipItemReforgeReq : Request
{
    public partial long HeroId { get; set; } // 0 for a piece that nobody wears, here and below
    public partial long TargetSerial { get; set; }
    public partial long MaterialItem { get; set; }
    /// <summary>
    /// EquipItem has five extra options, RandomStatus1 to RandomStatus5, so the index runs from 1
    /// to 5 and the default 0 names none of them.
    /// </summary>
    public partial sbyte OptionIndex { get; set; } // counted from 1
}

[Message(1607)]
public partial class EquipItemReforgeResp : Response
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    public partial long MaterialItem { get; set; }
    public partial sbyte OptionIndex { get; set; }
    /// <summary>
    /// An sbyte ends at 127, while the option levels in EquipItem are ints; a higher level would
    /// need a wider type here.
    /// </summary>
    public partial sbyte Level { get; set; }
    public partial int Cost { get; set; }
}

[Message(1614)]
public partial class EquipItemDisassemblyReq : Request
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
}

[Message(1615)]
public partial class EquipItemDisassemblyResp : Response
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    public partial List<Item>? Items { get; set; }
}

[Message(1616)]
public partial class EquipItemExpReq : Request
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    /// <summary>
    /// A list, where reforging and transcending take a single MaterialItem. It may be null, so test
    /// it before looping.
    /// </summary>
    public partial List<long>? MaterialItems { get; set; }
}

[Message(1617)]
public partial class EquipItemExpResp : Response
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    public partial List<long>? MaterialItems { get; set; }
    public partial int Upgrade { get; set; }
    /// <summary>
    /// EquipItem counts its Exp from upgrade grade 0 and not from the current grade, so mind the
    /// base when copying this value next to Upgrade.
    /// </summary>
    public partial int Exp { get; set; }
    public partial int Cost { get; set; }
}

[Message(1618)]
public partial class EquipItemLockReq : Request
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    /// <summary>
    /// The state wanted and not a toggle: sending true twice asks for the same result both times.
    /// </summary>
    public partial bool Lock { get; set; }
}

[Message(1619)]
public partial class EquipItemLockResp : Response
{
    public partial long HeroId { get; set; }
    /// <summary>
    /// The answer does not repeat the Lock value, so the client has to remember which state it
    /// asked for.
    /// </summary>
    public partial long TargetSerial { get; set; }
}

[Message(1620)]
public partial class EquipItemCombineReq : Request
{
    public partial short CombineType { get; set; }
    /// <summary>
    /// There is no HeroId beside the two ids, so this request cannot say that a piece is worn.
    /// </summary>
    public partial long EquipItemId1 { get; set; }
    public partial long EquipItemId2 { get; set; }
}

[Message(1621)]
public partial class EquipItemCombineResp : Response
{
    /// <summary>
    /// The outcome comes as Rewards and not as an EquipItem, so it goes the way of other rewards.
    /// </summary>
    public partial Rewards? Rewards { get; set; }
}

[Message(1622)]
public partial class EquipItemTranscendenceReq : Request
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    public partial long MaterialItem { get; set; }
}

[Message(1623)]
public partial class EquipItemTranscendenceResp : Response
{
    public partial long HeroId { get; set; }
    public partial long TargetSerial { get; set; }
    public partial long MaterialItem { get; set; }
    /// <summary>
    /// An int like EquipItem.WValue, which keeps the transcend step of the piece.
    /// </summary>
    public partial int Transcendence { get; set; }
    public partial int Cost { get; set; }
}
