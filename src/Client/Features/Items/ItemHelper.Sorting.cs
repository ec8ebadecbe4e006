using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;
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

    public static List<Piece> SortByStandardOfEvolve(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.evolve, isDescend, listNewMark);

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

    /// <summary>What is worn, then experience pieces, then reforge stones, each from weapon to keepsake.</summary>
    public static int GetOrder(ItemSubType itemSubType) =>
        ItemRules.IsSlot(itemSubType) ? Array.IndexOf(slotOrder, itemSubType)
        : ItemRules.IsExperiencePiece(itemSubType) ? 10 + GetOrder(ItemSubType.Weapon + (itemSubType - ItemSubType.Weapon_EXP))
        : ItemRules.IsReforgeStone(itemSubType) ? 20 + GetOrder(ItemRules.SlotOf(itemSubType)) : int.MaxValue;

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
