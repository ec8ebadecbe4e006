using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;
using Offer = Qel.Objects.ExchangeItem;
using Piece = Qel.Objects.EquipItem;
using Key = uItemSortPopup.eSortType;

namespace Qel.Helpers;

/// <summary>
/// The orders of lists. Every sort is stable and gives a new list. The direction turns only the chosen key,
/// and names run from A to Z when it is "descending".
/// </summary>
public static partial class ItemHelper
{
    private static readonly Key[] pieceKeys = [Key.upgrade, Key.evolve, Key.itemTier, Key.none, Key.name, Key.gain];
    private static readonly Key[] stackKeys = [Key.none, Key.name, Key.gain];

    private static readonly ItemSubType[] slotOrder =
        [ItemSubType.Weapon, ItemSubType.Helm, ItemSubType.Armor, ItemSubType.Ring, ItemSubType.Armulet, ItemSubType.Private];

    private static readonly BattleType[] classOrder =
    [
        BattleType.Defence,
        BattleType.Physical,
        BattleType.Magic,
        BattleType.Shooter,
        BattleType.Support,
    ];

    public static List<Piece> SortByStandardOfUpgrade(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.upgrade, isDescend, listNewMark);
    public static List<Piece> SortByStandardOfEvolve(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.evolve, isDescend, listNewMark);
    public static List<Piece> SortByStandardOfItemTier(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.itemTier, isDescend, listNewMark);
    public static List<Piece> SortByStandardOfName(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.name, isDescend, listNewMark);
    public static List<Piece> SortByStandardOfGain(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.gain, isDescend, listNewMark);

    public static List<ItemInfo> SortItemByStandardNone(List<ItemInfo> list, List<int>? listNewMark) =>
        Sort(list, Key.none, true, listNewMark);
    public static List<ItemInfo> SortItemByStandardName(List<ItemInfo> list, bool isDescend, List<int>? listNewMark) =>
        Sort(list, Key.name, isDescend, listNewMark);
    public static List<ItemInfo> SortItemByStandardGain(List<ItemInfo> list, bool isDescend, List<int>? listNewMark) =>
        Sort(list, Key.gain, isDescend, listNewMark);

    // For the market: sealed pieces come first, sealed stacks only among equals.
    public static List<Offer> SortByExchangeOfUpgrade(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.upgrade, isDescend);
    public static List<Offer> SortByExchangeOfEvolve(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.evolve, isDescend);
    public static List<Offer> SortByExchangeOfItemTier(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.itemTier, isDescend);
    public static List<Offer> SortByExchangeOfName(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.name, isDescend);
    public static List<Offer> SortByExchangeOfGain(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.gain, isDescend);
    public static List<Offer> SortItemByExchangeNone(List<Offer> list) => SortStackOffers(list, Key.none, true);
    public static List<Offer> SortItemByExchangeName(List<Offer> list, bool isDescend) => SortStackOffers(list, Key.name, isDescend);
    public static List<Offer> SortItemByExchangeGain(List<Offer> list, bool isDescend) => SortStackOffers(list, Key.gain, isDescend);

    public static List<Piece> Sort(List<Piece> list, Key key, bool isDescend, List<long>? listNewMark)
    {
        HashSet<long> fresh = [.. listNewMark ?? []];
        return Ordered(
            list,
            piece => KeysOf(piece) with { First = fresh.Contains(piece.Serial) },
            key == Key.none ? Key.upgrade : key,
            isDescend,
            pieceKeys
        );
    }

    public static List<ItemInfo> Sort(List<ItemInfo> list, Key key, bool isDescend, List<int>? listNewMark) =>
        Ordered(
            list,
            info => KeysOf(info.ItemTable!) with { First = listNewMark?.Contains(info.ItemTable!.Index) == true },
            key,
            isDescend,
            stackKeys
        );

    public static int SortByEquipShowList(Piece a, Piece b) =>
        SortByLooks(a, b) is not 0 and var order ? order : b.RegTime.CompareTo(a.RegTime);

    public static int SortByNormalShowList(ItemInfo a, ItemInfo b) =>
        GainOf(b.ItemTable!).CompareTo(GainOf(a.ItemTable!)) is not 0 and var order ? order : SortByKey(a, b);

    public static int SortByKey(ItemInfo a, ItemInfo b) => b.ItemTable!.ItemKeyValue.CompareTo(a.ItemTable!.ItemKeyValue);

    public static int SortByTotalShowList(ItemTypeInfo a, ItemTypeInfo b)
    {
        var (first, second) = (PieceOf(a), PieceOf(b));
        if (first is not null && second is not null && SortByLooks(first, second) is not 0 and var order) return order;
        return (second?.ItemTable ?? ItemTable.GetData((int)b.data)).ItemKeyValue.CompareTo(
            (first?.ItemTable ?? ItemTable.GetData((int)a.data)).ItemKeyValue
        );

        static Piece? PieceOf(ItemTypeInfo entry) =>
            entry.Type == Objects.Item.ItemType.EquipItem ? Logics.Item.instance.GetEquipItem(entry.data) : null;
    }

    /// <summary>What is worn, then experience pieces, then reforge stones, each from weapon to keepsake.</summary>
    public static int GetOrder(ItemSubType itemSubType) =>
        ItemRules.IsSlot(itemSubType) ? Array.IndexOf(slotOrder, itemSubType)
        : ItemRules.IsExperiencePiece(itemSubType) ? 10 + GetOrder(ItemSubType.Weapon + (itemSubType - ItemSubType.Weapon_EXP))
        : ItemRules.IsReforgeStone(itemSubType) ? 20 + GetOrder(ItemRules.SlotOf(itemSubType)) : int.MaxValue;

    public static int GetOrder(BattleType battleType) => Array.IndexOf(classOrder, battleType) is >= 0 and var order ? order : int.MaxValue;

    private static int SortByLooks(Piece a, Piece b) =>
        (b.Upgrade, b.Evolve, b.ItemTier, a.EquipSlotType).CompareTo((a.Upgrade, a.Evolve, a.ItemTier, b.EquipSlotType))
            is not 0
                and var order
            ? order
            : CompareNames(KeysOf(a).Name, KeysOf(b).Name);

    private static List<Offer> SortPieceOffers(List<Offer> list, Key key, bool isDescend) => Ordered(list, static offer =>
    {
        var row = ItemTable.GetData(offer.itemId);
        bool isSealed = Logics.Item.instance.GetEquipItem(offer.data)?.Seal == true;
        return new(
            isSealed,
            offer.upgrade,
            offer.evolve,
            ItemRules.EquipRowOf(row)?.ItemTier ?? 0,
            row.SubType,
            row.ItemName.zorLevelString(),
            offer.RegTime,
            0
        );
    }, key, isDescend, pieceKeys);

    private static List<Offer> SortStackOffers(List<Offer> list, Key key, bool isDescend) =>
        Ordered(list.OrderByDescending(static offer => Logics.Item.instance.GetItem(offer.itemId)?.Seal == true),
            static offer => KeysOf(ItemTable.GetData(offer.itemId)), key, isDescend, stackKeys);

    private static List<T> Ordered<T>(IEnumerable<T> entries, Func<T, SortKeys> keysOf, Key key, bool isDescend, Key[] chain) =>
    [
        .. entries.OrderBy(keysOf, Comparer<SortKeys>.Create((a, b) =>
        {
            if (a.First != b.First) return a.First ? -1 : 1;
            int order = isDescend ? a.Against(b, key) : b.Against(a, key);
            for (int i = 0; order == 0 && i < chain.Length; i++) order = a.Against(b, chain[i]);
            return order != 0 ? order : a.KeyValue.CompareTo(b.KeyValue);
        })),
    ];

    private static SortKeys KeysOf(Piece piece) =>
        new(
            false,
            piece.Upgrade,
            piece.Evolve,
            piece.ItemTier,
            (int)piece.EquipSlotType,
            piece.ItemTable!.ItemName.zorLevelString(),
            piece.RegTime,
            0
        );

    private static SortKeys KeysOf(ItemTable stack) =>
        new(false, 0, 0, 0, stack.SubType, stack.ItemName.zorLevelString(), GainOf(stack), stack.ItemKeyValue);
    private static DateTime GainOf(ItemTable stack) => Logics.Item.instance.GetItem(stack.Index)?.RegTime ?? default;
    private static int CompareNames(string a, string b) => StringComparer.CurrentCulture.Compare(a, b);

    private readonly record struct SortKeys(
        bool First,
        int Upgrade,
        int Evolve,
        int Tier,
        int SubType,
        string Name,
        DateTime Gain,
        int KeyValue
    )
    {
        /// <summary>Negative if this one is shown first. Without a key, the sub type decides.</summary>
        public int Against(in SortKeys other, Key key) => key switch
        {
            Key.upgrade => other.Upgrade.CompareTo(Upgrade),
            Key.evolve => other.Evolve.CompareTo(Evolve),
            Key.itemTier => other.Tier.CompareTo(Tier),
            Key.name => CompareNames(Name, other.Name),
            Key.gain => other.Gain.CompareTo(Gain),
            _ => other.SubType.CompareTo(SubType),
        };
    }
}
