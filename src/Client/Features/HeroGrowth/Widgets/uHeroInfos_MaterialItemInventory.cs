using Host;
using Qel.Shared;
using static Kit;
using ItemInfo = Qel.Objects.Item.ItemInfo;
using ItemLogic = Qel.Logics.Item;

/// <summary>The materials of some kinds that the player has.</summary>
[Template("uis/kor/lobby/heroinfos_material_iteminventory")]
public partial class uHeroInfos_MaterialItemInventory : QelUIScenelet, ILook
{
    [Ui] private InfiniteScroll<uHeroInfos_MaterialItemSlot> scroll_;
    [Ui] private SceneObject objectNoneMaterials_;
    private List<ItemInfo> items_ = [];
    private bool isShowCountText_ = true, isResultComplete_;

    public int ItemCount => items_.Count;

    Box ILook.Look() => Column(Heading("title"), ListOf(out scroll_).OrEmpty(out objectNoneMaterials_, "none", "bag"));

    /// <param name="needed">Comes first.</param>
    public void RefreshItems(List<ItemSubType>? itemSubTypeList, bool isShowCountText, IReadOnlyList<int>? needed = null) =>
        List((itemSubTypeList ?? []).SelectMany(ItemLogic.instance.GetItemListByItemSubType), isShowCountText, needed);

    /// <param name="isResultComplete">The first transcend stone lights up.</param>
    public void RefreshItemsTranscendMix(List<ItemSubType> itemSubTypeList, bool isResultComplete)
    {
        isResultComplete_ = isResultComplete;
        RefreshItems(itemSubTypeList, true);
    }

    private void List(IEnumerable<ItemInfo> items, bool isShowCountText, IReadOnlyList<int>? needed = null)
    {
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        isShowCountText_ = isShowCountText;
        items_ =
        [
            .. items
                .Where(static item => item is { ItemTable: not null, Count: > 0 })
                .OrderByDescending(item => needed?.Contains(item.ItemTable!.Index) == true)
                .ThenByDescending(static item => item.ItemTable!.ItemKeyValue),
        ];
        objectNoneMaterials_.SetActive(ItemCount == 0);
        scroll_.SetScrollSize(ItemCount, false);
        scroll_.SetScrollPosition(0);
        scroll_.Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, uHeroInfos_MaterialItemSlot item)
    {
        if (items_.ElementAtOrDefault(index).ItemTable is not { } row) return;
        item.Init(row.Index);
        item.SetTooltipEvent();
        if (!isShowCountText_) item.SetCount("");
        if (!isResultComplete_ || row.eSubType != ItemSubType.BeyondStone) return;
        isResultComplete_ = false;
        item.SetBeyondStoneEffect();
    }
}
