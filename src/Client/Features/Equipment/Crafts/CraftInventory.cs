using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The stacks beside a craft.</summary>
public abstract class CraftInventory : QelUIScenelet, ILook
{
    [Ui] protected InfiniteScroll<uEssence_Craft_InvenSlot> scroll_;
    [Ui] protected SceneObject objectTextNoItem_;

    private List<Item> listItem_ = [];

    private const float EmptyPlace = 112;

    Box ILook.Look() =>
        Column(
            Heading("CraftInventory.title").Sized(Letters.Large),
            ListOf(out scroll_).OrEmpty(out objectTextNoItem_, "CraftInventory.empty", "bag")
        );

    protected abstract void Fill(uEssence_Craft_InvenSlot slot, Item stack);

    /// <param name="chosen">Is in sight.</param>
    protected void SetItemList(IEnumerable<int> codes, int chosen = -1)
    {
        listItem_ = [.. codes.Select(static code => Qel.Logics.Item.instance.GetItem(code)).OfType<Item>()];
        objectTextNoItem_.SetActive(listItem_.Count == 0);
        scroll_.PlaceSize = EmptyPlace;
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.Clear();
        scroll_.SetScrollSize(listItem_.Count, false);
        int place = Math.Max(0, listItem_.FindIndex(stack => stack.Id == chosen));
        scroll_.SetScrollPosition(place / Math.Max(1, scroll_.scrollGrid!.LimitCount));
    }

    private void OnCallback_ScrollItemSetup(int index, uEssence_Craft_InvenSlot slot)
    {
        if (index < listItem_.Count) Fill(slot, listItem_[index]);
    }
}

public class uCrystal_Craft_Inventory : CraftInventory
{
    private static readonly int[] itemIndexList = [9986, 9998, 9993];

    public void Init() => SetItemList(itemIndexList);

    protected override void Fill(uEssence_Craft_InvenSlot slot, Item stack) => slot.InitItem(stack.Id, stack.Count, true, OnToolTip);

    private static void OnToolTip(int code) => ItemHelper.OnItemTooltip(code, false);
}

public class uEssence_Craft_Inventory : CraftInventory
{
    public int indexInvenSelect_ = -1;

    public void SelectItem(int code)
    {
        indexInvenSelect_ = code;
        SetItemList(ItemTable.table_.Values.Where(static row => row is { eItemType: ItemType.Material, eSubType: ItemSubType.HeroEvolve })
            .OrderByDescending(static row => row.ItemStar).ThenBy(static row => row.Index).Select(static row => row.Index), code);
    }

    protected override void Fill(uEssence_Craft_InvenSlot slot, Item stack) => slot.InitItem(stack.Id, stack.Id == indexInvenSelect_);
}
