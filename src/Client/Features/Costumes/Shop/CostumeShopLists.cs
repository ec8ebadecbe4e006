using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A row of tabs whose number and words come from the tables. It begins on the first.</summary>
public abstract class uCostumeShop_TabList : Component, ILook
{
    [Ui] private List<Toggle> toggleList_;

    Box ILook.Look() => Tabs(out toggleList_, null, [0]);

    protected abstract void Announce(int tab);

    /// <param name="titles">Level texts.</param>
    protected void Show(List<int> titles)
    {
        var first = toggleList_[0];
        while (toggleList_.Count < titles.Count)
        {
            var more = first.SceneObject.Copy(first.Transform.Parent!.SceneObject).GetComponent<Toggle>()!;
            // One of a group can't just be turned off.
            more.Group = null;
            more.SetSilently(false);
            more.Group = first.Group;
            toggleList_.Add(more);
        }
        foreach (var (i, tab) in toggleList_.Index().Reverse())
        {
            // The line below the tabs stays the last.
            tab.Transform.SetAsFirstSibling();
            tab.SceneObject.SetActive(i < titles.Count);
            if (i >= titles.Count) continue;
            foreach (var label in tab.GetComponentsInChildren<Text>(includeInactive: true))
                label.Caption = Words.Of(eZorStringType.Level, titles[i]).Key();
            tab.OnTurnedOn.Clear();
            tab.OnTurnedOn.Add(() => Announce(i));
        }
        if (first.IsOn) Announce(0);
        else first.IsOn = true;
        SceneObject.SetActive(titles.Count > 1);
    }
}

public class uCostumeShop_CategoryList : uCostumeShop_TabList
{
    private const int SetsText = 20001, CostumesText = 20002;

    public void Init() => Show([SetsText, CostumesText]);

    protected override void Announce(int tab) => CostumeShop.CategoryToggleClick(tab);
}

/// <summary>A product's sub type is its theme, and the number of the theme's name.</summary>
public class uCostumeShop_ConceptList : uCostumeShop_TabList
{
    private List<int> concepts_ = [];

    public void Init(bool isPackage) => Show(concepts_ =
    [
        .. CashShopTable
            .table_.Values.Where(row =>
                row.eCashShopType == (isPackage ? CashShopType.CostumePackage : CashShopType.Costume) && row.SubType != -1
            )
            .OrderBy(static row => row.Priority)
            .Select(static row => (int)row.SubType)
            .Distinct(),
    ]);

    protected override void Announce(int tab) => CostumeShop.ConceptToggleClick(concepts_[tab]);
}

/// <summary>The products of one theme.</summary>
public abstract class uCostumeShop_ProductList : Component
{
    /// <summary>The skin of who is seen large of a set.</summary>
    public int ShownSkin { get; set; }

    public abstract void Init(int concept);
    public abstract void Refresh();
    public abstract void SelectSlot(int shopIndex);
}

public abstract class CostumeShelf<TSlot>(CashShopType type) : uCostumeShop_ProductList, ILook where TSlot : uCostumeShop_CostumeSlot
{
    [Ui] private InfiniteScroll<TSlot> scroll_;

    private List<CashShopTable> costumeProductList_ = [];
    private int currentCostume_ = -1;

    Box ILook.Look() => ListOf(out scroll_);

    public override void Init(int concept)
    {
        scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.Clear();
        costumeProductList_ =
        [
            .. CashShopTable
                .table_.Values.Where(row => row.eCashShopType == type && row.SubType == concept)
                .OrderBy(static row => row.KeyValue),
        ];
        scroll_.SetScrollSize(costumeProductList_.Count, false);
        scroll_.SetScrollPosition(0);
        if (costumeProductList_.Count > 0) uCostumeShop_CostumeSlot.Announce(costumeProductList_[0]);
    }

    public override void Refresh() => scroll_.Refresh();

    public override void SelectSlot(int shopIndex)
    {
        currentCostume_ = shopIndex;
        int row = scroll_.RowOf(Math.Max(0, costumeProductList_.FindIndex(product => product.Index == shopIndex)));
        if (row != scroll_.ScrollPos) scroll_.SetScrollPosition(row);
        Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, TSlot card)
    {
        card.Init(costumeProductList_[index].Index);
        card.SetSelect(card.CashShopIndex == currentCostume_);
        card.MarkWearer(ShownSkin);
    }
}

public class uCostumeShop_CostumeList() : CostumeShelf<uCostumeShop_CostumeSlot>(CashShopType.Costume);

public class uCostumeShop_PackageList() : CostumeShelf<uCostumeShop_PackageSlot>(CashShopType.CostumePackage);
