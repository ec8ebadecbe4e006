/*
 * Keeps the list of things chosen for sale and shows its length and the gold it will bring. Cards
 * and dialogs do not touch the list: they call the static Add and Remove, which broadcast messages
 * that the open panel hears after Init. Both handlers change sellList_ and overlapSellDic_ and
 * then run SetItemList, which redraws the texts, the scroll and the cards of the parent inventory.
 */
using Host;
using QelNotify;
using static Kit;
using Item = Qel.Logics.Item;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;
using Kind = Qel.Objects.Item.ItemType;

/// <summary>What is chosen for sale, and the gold that it will fetch.</summary>
public class uInventory_ItemSell : uFrameBase, ILook
{
    public const int NothingChosenText = 3149;
    private const int ChosenText = 3150;

    [Ui] private InfiniteScroll<uInventory_SellSlot> scroll_;
    [Ui] private QelText itemCount_, expectGold_;
    [Ui] private SceneObject textNoSelected;

    private readonly List<ItemTypeInfo> sellList_ = [];

    /// <summary>The further stones of a group, by the serial of the one that is listed.</summary>
    private readonly Dictionary<long, List<ItemTypeInfo>> overlapSellDic_ = [];

    Box ILook.Look() => Panel(
        Row(Heading(out itemCount_).Grow(), Picture("coin", 30), Value(out expectGold_)),
        ListOf(out scroll_).OrEmpty(out textNoSelected, NothingChosenText, "bag"));

    /// <summary>
    /// For a stack, data is the item code and count the amount. For a group of stones, data is the
    /// listed serial and count includes it; a lone piece passes 0 and no group. The message
    /// instance is reused, so all four fields are written, lest an old dataList come along.
    /// </summary>
    public static void Add(Kind type, long data, int count, List<long>? group = null)
    {
        var message = Inventory_SellMode_Select.TempInstance;
        message.itemType = type;
        message.data = data;
        message.count = count;
        message.dataList = group;
        message.BroadCast();
    }

    public static void Remove(Kind type, long data)
    {
        (Inventory_SellList_Delete.TempInstance.itemType, Inventory_SellList_Delete.TempInstance.data) = (type, data);
        Inventory_SellList_Delete.TempInstance.BroadCast();
    }

    public void Init()
    {
        Show();
        Listen<Inventory_SellMode_Select>(SelectSellItem);
        Listen<Inventory_SellList_Delete>(DeleteSellItem);
        // Cards read sellList_ by index, so a change to the list has to be followed by a new
        // scroll size.
        scroll_.Setup((index, card) => card.InitSellItem(sellList_[index]));
        SellItemListClear();
        SetItemList();
    }

    public void SellItemListClear()
    {
        scroll_.Clear();
        sellList_.Clear();
        overlapSellDic_.Clear();
    }

    public bool IsExistItem(Kind type, long data) => IndexOf(type, data) >= 0;
    /// <summary>
    /// Counts listed entries, so a group of stones takes one place however many it holds.
    /// </summary>
    public bool IsMaxItemList() => sellList_.Count >= GlobalVariable.maxItemSellCount;
    public List<ItemTypeInfo> GetItemSellList() => [.. sellList_, .. overlapSellDic_.Values.SelectMany(static stones => stones)];

    private int IndexOf(Kind type, long data)
    {
        for (int i = 0; i < sellList_.Count; i++)
            if (sellList_[i].Type == type && sellList_[i].data == data) return i;
        return -1;
    }

    private void SelectSellItem(Inventory_SellMode_Select message)
    {
        var entry = new ItemTypeInfo { Type = message.itemType, data = message.data };
        if (IsMaxItemList() || IsExistItem(entry.Type, entry.data)) return;
        // A lone piece gets no count here, which is why SetItemList prices an entry as at least
        // one.
        if (entry.Type == Kind.Item) entry.count = message.count;
        else if (message.dataList is { } group)
        {
            // The listed serial is taken out of the group and fills the first of the chosen
            // places. With data 7, group 7, 9, 12 and count 2, Take(1) keeps 9 and entry.count
            // becomes 2.
            overlapSellDic_[entry.data] =
            [
                .. group.Except([entry.data]).Take(message.count - 1).Select(serial => entry with { data = serial }),
            ];
            entry.count = 1 + overlapSellDic_[entry.data].Count;
        }
        sellList_.Add(entry);
        SetItemList();
    }

    private void DeleteSellItem(Inventory_SellList_Delete message)
    {
        if (IndexOf(message.itemType, message.data) is not (>= 0 and var at)) return;
        sellList_.RemoveAt(at);
        // The further stones leave with their listed one, or GetItemSellList would still return
        // them.
        if (message.itemType == Kind.EquipItem) overlapSellDic_.Remove(message.data);
        SetItemList();
    }

    private void SetItemList()
    {
        itemCount_.text = $"{ChosenText.zorSystemString()} {sellList_.Count}/{GlobalVariable.maxItemSellCount}";
        expectGold_.text = Utill.GetNumericString(sellList_.Sum(static entry => PriceOf(entry) * Math.Max(1, entry.count)));
        textNoSelected.SetActive(sellList_.Count == 0);
        scroll_.Clear();
        scroll_.SetScrollSize(sellList_.Count, false);
        ((uInventory)ParentUIBase!).RefreshCards();
    }

    /// <summary>
    /// Looks up the code by serial for equipment and by item code for stacks; what the player no
    /// longer holds counts as 0 gold.
    /// </summary>
    private static long PriceOf(ItemTypeInfo entry) =>
        (entry.Type == Kind.EquipItem ? Item.instance.GetEquipItem(entry.data)?.Id : Item.instance.GetItem((int)entry.data)?.Id) is { } code
            ? ItemTable.GetData(code).SellGold : 0;
}

/// <summary>A card of the sale; a tap takes it back.</summary>
[Template("uis/kor/lobby/inventory_sellslot")]
public class uInventory_SellSlot : Component, ILook
{
    [Ui] private uItemShadowBottomSlot iconSlot_;

    Box ILook.Look() => Layers(Widget(out iconSlot_)).Size(84);

    public void InitSellItem(ItemTypeInfo entry)
    {
        iconSlot_.InitSellItem(entry);
        iconSlot_.OnTapCallback = _ => uInventory_ItemSell.Remove(entry.Type, entry.data);
    }
}
