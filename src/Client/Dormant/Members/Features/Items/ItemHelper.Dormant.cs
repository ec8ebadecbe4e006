/*
 * Gathers item rules for crafting, transcending, rewards, sorting, upgrade costs and experience
 * items. The public sorts only choose a key and a direction: owned pieces and stacks go to Sort,
 * market offers to SortPieceOffers or SortStackOffers, which build comparable keys for Ordered.
 * The show list comparers work pairwise instead and share SortByLooks for pieces. Rewards and
 * experience items are the parts that change state, through ProcessReward and
 * ResponseUseExpItemToHero.
 */
using Qel.Shared;
using Item = Qel.Logics.Item;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;
using Key = uItemSortPopup.eSortType;
using Offer = Qel.Objects.ExchangeItem;
using Piece = Qel.Objects.EquipItem;

namespace Qel.Helpers;

public static partial class ItemHelper
{
    /// <summary>
    /// Negative when more is held than needed: 10 to make with 12 held gives -2. Without an essence
    /// for this type and level the answer is int.MaxValue, which no stock can meet.
    /// </summary>
    public static int GetEssenceCountMoreNeed(int itemType, int itemLevel, int makeCount) =>
        CraftRules.Essence(itemType, itemLevel) is { } essence ? makeCount - HeldForCraft(essence.Index) : int.MaxValue;

    public static int GetEssenceComposeCost(CombineType typeCombine, int itemLevel) =>
        (int)CraftRules.Gold(CraftRules.EssenceCostRow(typeCombine, itemLevel));

    /// <summary>
    /// Infos without a table row become 0 and are dropped, and repeated codes are kept once; a null
    /// list gives an empty one.
    /// </summary>
    public static List<int> GetComposeItemList(List<ItemInfo>? infos) =>
        [.. (infos ?? []).Select(static info => info.ItemTable?.Index ?? 0).Where(static code => code > 0).Distinct()];

    /// <summary>
    /// Only targetType is reduced to its slot, so checkType must already be a slot type.
    /// </summary>
    public static bool IsCombineSameType(ItemSubType checkType, ItemSubType targetType) => checkType == ItemRules.SlotOf(targetType);

    /// <summary>No kind of item unfolds into others.</summary>
    public static bool GetItemInfosBySubType(ItemTable table, List<ItemInfo> infos) => false;

    /// <summary>
    /// True as soon as a single piece matches; an empty list gives false.
    /// </summary>
    public static bool CheckAllMaterialList(List<long> list) => list.Exists(IsLockAndUpgradeMaterialEquip);
    public static bool IsReinforceStone(ItemSubType itemSubType) => ItemRules.IsExperiencePiece(itemSubType);
    public static GrowthType GetTranscendGrowthType(ItemTable itemTable) => EquipGrowthRules.TranscendGrowth(itemTable);

    /// <summary>
    /// The switch binds tighter than the comparison: it turns the material into the type it serves,
    /// which is then compared with the target. Weapon with Weapon_Trans is true, Ring with
    /// Weapon_Trans false. Any other material maps to None and so matches only a target of None.
    /// </summary>
    public static bool IsTranscendSameType(ItemSubType targetSubType, ItemSubType materialSubType) =>
        targetSubType
        == materialSubType switch
        {
            ItemSubType.Weapon_Trans => ItemSubType.Weapon,
            ItemSubType.Armor_Trans => ItemSubType.Armor,
            ItemSubType.Helm_Trans => ItemSubType.Helm,
            ItemSubType.Ring_Trans => ItemSubType.Ring,
            ItemSubType.Armulet_Trans => ItemSubType.Armulet,
            _ => ItemSubType.None,
        };

    /// <summary>False when it is nothing that can be applied here.</summary>
    public static bool SetReward(Reward reward)
    {
        // Leaves before anything is granted, both for a reward without an item row and for an
        // excluded item such as energy.
        if (GetRewardItemTable(reward.Type, reward.Id) is not { } row || ExcludeReward(row)) return false;
        ProcessReward(row, reward.Count);
        return true;
    }

    public static bool ExcludeReward(ItemTable table) => table.Index == ItemCode.Energy;

    /// <summary>
    /// The position in this array is the rank that GetOrder returns, so moving an entry changes the
    /// order.
    /// </summary>
    private static readonly BattleType[] classOrder =
    [
        BattleType.Defence,
        BattleType.Physical,
        BattleType.Magic,
        BattleType.Shooter,
        BattleType.Support,
    ];

    /// <summary>
    /// The sorts of owned pieces differ in their key alone; listNewMark is handed on to Sort and
    /// may be null.
    /// </summary>
    public static List<Piece> SortByStandardOfUpgrade(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.upgrade, isDescend, listNewMark);

    public static List<Piece> SortByStandardOfItemTier(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.itemTier, isDescend, listNewMark);

    public static List<Piece> SortByStandardOfName(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.name, isDescend, listNewMark);

    public static List<Piece> SortByStandardOfGain(List<Piece> list, bool isDescend, List<long>? listNewMark) =>
        Sort(list, Key.gain, isDescend, listNewMark);

    /// <summary>
    /// Without a key there is no direction to choose, so it is fixed to true.
    /// </summary>
    public static List<ItemInfo> SortItemByStandardNone(List<ItemInfo> list, List<int>? listNewMark) =>
        Sort(list, Key.none, true, listNewMark);

    public static List<ItemInfo> SortItemByStandardName(List<ItemInfo> list, bool isDescend, List<int>? listNewMark) =>
        Sort(list, Key.name, isDescend, listNewMark);

    public static List<ItemInfo> SortItemByStandardGain(List<ItemInfo> list, bool isDescend, List<int>? listNewMark) =>
        Sort(list, Key.gain, isDescend, listNewMark);

    // For the market: sealed pieces come first, sealed stacks only among equals.
    public static List<Offer> SortByExchangeOfUpgrade(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.upgrade, isDescend);

    /// <summary>
    /// The offer's own evolve is the key here, since SortPieceOffers reads it from the offer and
    /// not from an owned piece.
    /// </summary>
    public static List<Offer> SortByExchangeOfEvolve(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.evolve, isDescend);
    public static List<Offer> SortByExchangeOfItemTier(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.itemTier, isDescend);
    public static List<Offer> SortByExchangeOfName(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.name, isDescend);
    public static List<Offer> SortByExchangeOfGain(List<Offer> list, bool isDescend) => SortPieceOffers(list, Key.gain, isDescend);
    /// <summary>
    /// Goes the way of the stack sorts, again with a fixed direction.
    /// </summary>
    public static List<Offer> SortItemByExchangeNone(List<Offer> list) => SortStackOffers(list, Key.none, true);
    public static List<Offer> SortItemByExchangeName(List<Offer> list, bool isDescend) => SortStackOffers(list, Key.name, isDescend);
    public static List<Offer> SortItemByExchangeGain(List<Offer> list, bool isDescend) => SortStackOffers(list, Key.gain, isDescend);

    /// <summary>
    /// The pattern keeps a result other than 0 as the order; only pieces of equal looks are
    /// compared by RegTime, latest first.
    /// </summary>
    public static int SortByEquipShowList(Piece a, Piece b) =>
        SortByLooks(a, b) is not 0 and var order ? order : b.RegTime.CompareTo(a.RegTime);

    /// <summary>
    /// Higher gain first, then higher key. Both infos need a table row, because the fields are read
    /// without a null check.
    /// </summary>
    public static int SortByNormalShowList(ItemInfo a, ItemInfo b) =>
        GainOf(b.ItemTable!).CompareTo(GainOf(a.ItemTable!)) is not 0 and var order ? order : SortByKey(a, b);

    public static int SortByKey(ItemInfo a, ItemInfo b) => b.ItemTable!.ItemKeyValue.CompareTo(a.ItemTable!.ItemKeyValue);

    /// <summary>
    /// Compares mixed entries, whose data is a serial for equipment and a table index for anything
    /// else.
    /// </summary>
    public static int SortByTotalShowList(ItemTypeInfo a, ItemTypeInfo b)
    {
        var (first, second) = (PieceOf(a), PieceOf(b));
        // Looks count only between two pieces; a tie, or a pair with a plain item, goes on to the
        // item key.
        if (first is not null && second is not null && SortByLooks(first, second) is not 0 and var order) return order;
        // Takes the row from the piece if there is one, otherwise from the table by index; the
        // higher key comes first.
        return (second?.ItemTable ?? ItemTable.GetData((int)b.data)).ItemKeyValue.CompareTo(
            (first?.ItemTable ?? ItemTable.GetData((int)a.data)).ItemKeyValue
        );

        static Piece? PieceOf(ItemTypeInfo entry) =>
            entry.Type == Objects.Item.ItemType.EquipItem ? Logics.Item.instance.GetEquipItem(entry.data) : null;
    }

    /// <summary>
    /// Defence gives 0 and Support 4; a class outside the array gets int.MaxValue and so sorts
    /// last.
    /// </summary>
    public static int GetOrder(BattleType battleType) => Array.IndexOf(classOrder, battleType) is >= 0 and var order ? order : int.MaxValue;

    /// <summary>
    /// Upgrade, evolve and tier run from high to low. The slot types stand on swapped sides, so
    /// slots run from low to high: at equal values a weapon slot numbered below a ring slot comes
    /// first. Names decide only when all four are equal.
    /// </summary>
    private static int SortByLooks(Piece a, Piece b) =>
        (b.Upgrade, b.Evolve, b.ItemTier, a.EquipSlotType).CompareTo((a.Upgrade, a.Evolve, a.ItemTier, b.EquipSlotType))
            is not 0
                and var order
            ? order
            : CompareNames(KeysOf(a).Name, KeysOf(b).Name);

    /// <summary>
    /// Upgrade, evolve and time come from the offer, while tier, sub type and name come from the
    /// item table. A missing equipment row gives tier 0.
    /// </summary>
    private static List<Offer> SortPieceOffers(List<Offer> list, Key key, bool isDescend) => Ordered(list, static offer =>
    {
        var row = ItemTable.GetData(offer.itemId);
        // The seal is looked up among the player's own pieces, so an offer whose piece is not
        // found there counts as unsealed.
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

    /// <summary>
    /// OrderByDescending is stable, so offers alike in seal reach Ordered in the order they were
    /// given.
    /// </summary>
    private static List<Offer> SortStackOffers(List<Offer> list, Key key, bool isDescend) =>
        Ordered(list.OrderByDescending(static offer => Logics.Item.instance.GetItem(offer.itemId)?.Seal == true),
            static offer => KeysOf(ItemTable.GetData(offer.itemId)), key, isDescend, stackKeys);

    public static int GetCostGoldOfItemUpgrade(UpgradeType type, Objects.EquipItem piece) =>
        EquipUpgradeRules.GoldOfGrade(type, piece.Upgrade, piece.ItemTier, piece.Evolve);

    /// <summary>
    /// Unpacks the pair from EquipUpgradeRules.Progress into the two out values, so both come from
    /// the same calculation.
    /// </summary>
    public static void CalculateItemUpgradeProgress(
        EquipUpgradeType type,
        int grade,
        int itemTier,
        int evolve,
        int transcend,
        long curExp,
        long gainExp,
        out float curValue,
        out float endValue
    ) => (curValue, endValue) = EquipUpgradeRules.Progress(type, grade, itemTier, evolve, transcend, curExp, gainExp);

    /// <summary>
    /// Applies the answer to feeding experience items to a hero. Success needs both a known hero
    /// and a response with Result true; otherwise a known hero has its dummy info reset, and no
    /// items are taken.
    /// </summary>
    public static void ResponseUseExpItemToHero(HeroExpResp? resp, long heroId, int itemIndex, int itemCount)
    {
        var hero = Logics.Hero.instance.GetHero(heroId);
        if (hero is not null && resp is { Result: true })
        {
            // Items leave the inventory only here, after success, and level and experience are
            // taken from the response rather than worked out locally.
            Item.instance.RemoveItem(itemIndex, itemCount);
            hero.SetLevel(resp.Level);
            hero.SetExp(resp.Exp);
        }
        else hero?.ResetDummyInfo();
        // Raised after success and failure alike, even for an unknown hero, and it carries no
        // result; listeners must read the hero's state to tell them apart.
        Qel.Events.Item.LevelupItemEvent.OnHeroLevelupItem_UseResult(heroId, itemIndex, itemCount);
    }
}
