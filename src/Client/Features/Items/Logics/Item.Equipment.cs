/*
 * Holds the unworn equipment in the repository's dictionary, keyed by serial, and reports its
 * changes through ItemEvent. Piece objects are pooled: adding pops one, and removing or replacing
 * pushes it back, so a reference must not be kept after its serial has left the bag. The list
 * getters all run through Pieces, which refills the one shared list. The overloads of AddEquipItem
 * build a record and end in the one that takes a record.
 */
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using Piece = Qel.Objects.EquipItem;

namespace Qel.Logics;

/// <summary>The equipment that nobody wears. All lists of it are one list, by ascending serial: copy it before asking for
/// another.</summary>
public partial class Item
{
    private const int LastEquipmentSubType = 2000;

    private readonly List<Piece> tempEquipItems_ = [];

    public Piece? GetEquipItem(long serial) => ItemRepository?.EquipItems.GetValueOrDefault(serial);

    /// <summary>
    /// Like the other getters, gives null without a repository, which differs from an empty list
    /// for an empty bag.
    /// </summary>
    public List<Piece>? GetEquipItemsAll() => Pieces(static _ => 1);

    public List<Piece>? GetEquipItems() =>
        Pieces(static piece => (int)piece.EquipSlotType is >= (int)ItemSubType.Weapon and <= LastEquipmentSubType ? 1 : 0);

    /// <summary>
    /// A sub type that is named twice in the array lists its pieces twice, since the count of
    /// matches is the number of times a piece is added.
    /// </summary>
    public List<Piece>? GetEquipItems(ItemSubType[] itemSubTypes) =>
        Pieces(piece => itemSubTypes.Count(type => type == piece.EquipSlotType));

    /// <summary>A piece whose serial is there already takes the old one's place.</summary>
    public bool AddEquipItem(EquipItem? equipItem, bool useAutoLockOption, bool isNew)
    {
        if (ItemRepository is not { } bag || equipItem is null) return false;
        var piece = Piece.Pop();
        // The new piece is filled before the old one is touched, so a record that is refused
        // leaves the bag as it was and only the popped object goes back to the pool.
        if (!piece.SetEquipItem(equipItem, 0))
        {
            Piece.Push(piece);
            return false;
        }
        if (bag.EquipItems.Remove(piece.Serial, out var old)) Piece.Push(old);
        bag.EquipItems.Add(piece.Serial, piece);
        ItemEvent.OnAddEquipItem(piece.Serial);
        // Gear swaps pass false here, so a piece that a hero takes off isn't marked as new.
        if (isNew) Notification.instance.AddNewEquipItemList(piece.Serial);
        if (useAutoLockOption && GameOptionManager.instance != null && GameOptionManager.instance.IsAutoLockItem(piece.ItemTier))
            ClientCoroutine.Start(ProtocolLobby.RequestLockEquipItem, piece, true, (Action?)null);
        return true;
    }

    /// <summary>What comes back from the market is sealed.</summary>
    public bool AddEquipItem(Objects.ExchangeItem? exchangeItem, long serial) =>
        AddEquipItem(exchangeItem?.ToEquipItem(serial), true, true);

    public bool AddEquipItem(AuctionEquip? auctionEquip, bool seal) => auctionEquip is { } sold && AddEquipItem(new EquipItem
    {
        Id = sold.ItemId, Serial = sold.Serial, Level = sold.Level, Upgrade = sold.Upgrade, WStatus = sold.WStatus, WValue = sold.WValue,
        Evolve = sold.Evolve, RandomStatus1 = sold.RandomStatus1, RandomStatus2 = sold.RandomStatus2, RandomStatus3 = sold.RandomStatus3,
        RandomStatus4 = sold.RandomStatus4, RandomStatus5 = sold.RandomStatus5, RegTime = TimeHelper.GetLocalNow(), Seal = seal,
    }, true, true);

    /// <summary>Tells how many were taken in.</summary>
    public int AddEquipItems(List<EquipItem>? equipItems) => equipItems?.Count(record => AddEquipItem(record, false, true)) ?? 0;

    public bool RemoveEquipItem(long serial)
    {
        if (ItemRepository is not { } bag || !bag.EquipItems.Remove(serial, out var piece)) return false;
        // The piece is back in the pool before the event is raised; listeners get only the serial
        // and can't look the piece up any more.
        Piece.Push(piece);
        ItemEvent.OnRemoveEquipItem(serial);
        return true;
    }

    /// <summary>Takes over the server's whole list; pieces that are here already stay the same objects.</summary>
    public void SetEquipItems(List<EquipItem> records)
    {
        if (ItemRepository is not { } bag) return;
        // The list is copied because RemoveEquipItem changes the dictionary whose keys are being
        // read. With 1, 2 and 3 here and 2, 3 and 4 from the server, 1 is removed, 2 and 3 are
        // refilled in place and 4 is added.
        foreach (long gone in bag.EquipItems.Keys.Except(records.Select(static record => record.Serial)).ToList()) RemoveEquipItem(gone);
        foreach (var record in records)
        {
            if (bag.EquipItems.TryGetValue(record.Serial, out var piece)) piece.SetEquipItem(record, 0);
            else AddEquipItem(record, useAutoLockOption: false, isNew: true);
        }
    }

    /// <summary>The server's whole list replaces what is here.</summary>
    public void OnEquipItemInventory(List<EquipItem>? equipItems)
    {
        if (ItemRepository is not { } bag) return;
        // No remove events are raised here, unlike in SetEquipItems. The pieces taken in
        // afterwards raise add events and are marked as new; a null list leaves the bag empty.
        foreach (var piece in bag.EquipItems.Values) Piece.Push(piece);
        bag.EquipItems.Clear();
        AddEquipItems(equipItems);
    }

    public void OnLockEquipItem(long heroId, long serial, bool isLock) => ItemHelper.FindEquipItem(heroId, serial)?.OnLock(isLock);

    private List<Piece>? Pieces(Func<Piece, int> times)
    {
        if (ItemRepository is not { } bag) return null;
        tempEquipItems_.Clear();
        foreach (var piece in bag.EquipItems.Values)
            for (int left = times(piece); left > 0; left--) tempEquipItems_.Add(piece);
        return tempEquipItems_;
    }
}
