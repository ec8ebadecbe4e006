/*
 * Shows one page of what Exchange holds for the current tab, or the kinds that a search has found.
 * Changes of tab, page, order or data end in ShowPage, which cuts the page, sets the buttons
 * around the list and refills the scroll. The scroll then calls OnCallback_ScrollItemSetup to fill
 * its slots. A search moves the list from Purchase to ViewKinds, and the offers that arrive for a
 * chosen kind move it back, both by broadcast. RequestList and some page turns ask Exchange for
 * data, while the rest works on what is already there.
 */
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>One page of listings, own sales or past trades, or the things that a search has found.</summary>
public class uMarket_Main_List : QelUIScenelet, ILook
{
    private const int PageSize = Exchange.pageListMaxCount_;
    private const int NoOffersText = 60191353, NoSalesText = 60191354, NoTradesText = 60191355;

    [Ui] private InfiniteScroll<uMarket_Main_List_Slot> scroll_;
    [Ui] private SceneObject objListEmpty_, objBackToListBtn_, sort_, pages_;
    [Ui] private QelText textPage_, textEmpty_;

    /// <summary>
    /// The list's own tab, which can be ViewKinds while the window's tab is still Purchase.
    /// </summary>
    private uMarket_Main.Tab eCurrentTab_;
    private Exchange.HistoryType eHistoryType_;
    /// <summary>
    /// The entries of the shown page, copied from Entries; slot indexes count within it.
    /// </summary>
    private List<ExchangeItem> numbers_ = [];
    private List<int> viewKinds_ = [];
    private eExchangeType typeViewKinds_;
    private int page_;
    private bool isDescend_, isSetUp;

    private uMarket_Main_Details_Purchase Filters => GetComponentInParent<uMarket_Main>()!.Purchase;

    private List<ExchangeItem> Entries => eCurrentTab_ switch
    {
        uMarket_Main.Tab.Purchase => Exchange.instance.PurchaseList,
        uMarket_Main.Tab.Sale => Exchange.instance.GetSaleList(),
        uMarket_Main.Tab.History => Exchange.instance.GetStatements(eHistoryType_),
        _ => [],
    };

    Box ILook.Look() => Column(
        Row(
                Button(OnBackToList).Neutral().WithIcon("back").As(out objBackToListBtn_).Hidden(),
                Button(OnSortCost).Neutral().WithIcon("sort").As(out sort_),
                Space(),
                Row(IconButton("back", OnPrevPage), Heading(out textPage_).Center().Width(50), IconButton("next", OnNextPage))
                    .On("glass")
                    .Pad(6, 2)
                    .Hug()
                    .As(out pages_)
            )
            .Height(52),
        ShopLooks.Stall(ListOf(out scroll_)).Over(
            Column(
                    ShopLooks.Shining(out _, 180, "shop").Width(200).Height(200),
                    Heading(out textEmpty_).Center()
                )
                .Loose()
                .Center()
                .Hug()
                .As(out objListEmpty_)
                .Hidden()
        ).InLightTheme());

    protected override void OnEnabled()
    {
        // The ids are copied, so a later change to the message's list cannot alter what is shown.
        Listen<Market_SearchViewKind>(found =>
        {
            (eCurrentTab_, typeViewKinds_, viewKinds_) = (uMarket_Main.Tab.ViewKinds, found.categoryType, [.. found.viewKinds]);
            ShowPage(0);
        });
        Listen<Exchange_RefreshBySearch>(answer =>
        {
            eCurrentTab_ = uMarket_Main.Tab.Purchase;
            ShowPage(answer.page);
        });
        // Others may have bought meanwhile.
        Listen<Exchange_RefreshSaleUI>(_ => RequestList());
        // Stays on the page. If the bought entry was the last one there, ShowPage falls back to
        // the page before.
        Listen<Exchange_RefreshByPurchase>(_ => ShowPage(page_));
    }

    protected override void OnDisabled() => ListenNoMore();

    public void Init(uMarket_Main.Tab tab)
    {
        (eCurrentTab_, eHistoryType_) = (tab, Exchange.HistoryType.None);
        ShowPage(0);
    }

    public void RequestList()
    {
        if (eCurrentTab_ == uMarket_Main.Tab.Purchase) Exchange.instance.RequestAuctionSearchListOfFirstPage(eExchangeType.All, Arrived);
        else if (eCurrentTab_ == uMarket_Main.Tab.Sale) Exchange.RequestAuctionMyList(Arrived);
        else Exchange.RequestAuctionSellBuyLog(Arrived);

        void Arrived()
        {
            // The answer comes later, when the list may already have been destroyed.
            if (this != null) ShowPage(page_);
        }
    }

    public void SetHistoryType(Exchange.HistoryType type)
    {
        eHistoryType_ = type;
        ShowPage(0);
    }

    public void OnSortCost()
    {
        isDescend_ = !isDescend_;
        if (eCurrentTab_ == uMarket_Main.Tab.Sale) Exchange.instance.SortSaleList(isDescend_);
        else Exchange.instance.SortPurchaseList(isDescend_);
        ShowPage(0);
    }

    public void OnPrevPage() => ShowPage(page_ - 1);

    public void OnNextPage()
    {
        // Asks for more when the entries held end with this page. With pages of 10, on the first
        // page, 10 entries lead to a request and 11 simply show the second page. The answer
        // arrives as Exchange_RefreshBySearch with its page number.
        if (eCurrentTab_ == uMarket_Main.Tab.Purchase && Entries.Count <= (page_ + 1) * PageSize)
            Exchange.instance.RequestAuctionSearchList(Exchange.instance.currentSearchType_, page_ + 1, false, []);
        else ShowPage(page_ + 1);
    }

    /// <summary>
    /// Asks for the counts of the last found ids again; the broadcast that follows puts the list
    /// back to ViewKinds.
    /// </summary>
    public void OnBackToList() => Filters.Search();

    /// <summary>Or the nearest that there is.</summary>
    private void ShowPage(int page)
    {
        bool showsKinds = eCurrentTab_ == uMarket_Main.Tab.ViewKinds;
        // Keeps the page within what exists, so callers may pass -1 or one too many. With 25
        // entries and pages of 10 the last page is 24 / 10 = 2; with none, Math.Max keeps it at 0.
        page_ = Math.Clamp(page, 0, Math.Max(0, Entries.Count - 1) / PageSize);
        (numbers_, textPage_.text) = ([.. Entries.Skip(page_ * PageSize).Take(PageSize)], $"{page_ + 1}");
        // Kinds are not paged: Entries is empty for them and the scroll takes the whole of
        // viewKinds_.
        int count = showsKinds ? viewKinds_.Count : numbers_.Count;
        objListEmpty_.SetActive(count == 0);
        textEmpty_.SetSystemString(eCurrentTab_ switch
        {
            uMarket_Main.Tab.Sale => NoSalesText,
            uMarket_Main.Tab.History => NoTradesText,
            _ => NoOffersText,
        });
        // There is a way back just when the offers follow a search that found something.
        objBackToListBtn_.SetActive(eCurrentTab_ == uMarket_Main.Tab.Purchase && !Filters.IsEmptySearchList);
        sort_.SetActive(count > 1 && eCurrentTab_ is (uMarket_Main.Tab.Purchase or uMarket_Main.Tab.Sale));
        pages_.SetActive(count > 0 && !showsKinds);
        // The callback is set up once, on the first page shown; later pages change the size alone.
        if (!isSetUp) scroll_.Setup(OnCallback_ScrollItemSetup);
        isSetUp = true;
        scroll_.Clear();
        scroll_.SetScrollSize(count, false);
    }

    private void OnCallback_ScrollItemSetup(int index, uMarket_Main_List_Slot slot)
    {
        if (eCurrentTab_ == uMarket_Main.Tab.ViewKinds) slot.InitViewKinds(typeViewKinds_, viewKinds_[index]);
        else if (index < numbers_.Count) slot.Init(eCurrentTab_, numbers_[index]);
    }
}
