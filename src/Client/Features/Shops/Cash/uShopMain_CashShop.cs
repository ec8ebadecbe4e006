using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Banner = Qel.Logics.Banner;

/// <summary>One shelf of the cash shop, or the page of its banners.</summary>
public class uShopMain_CashShop : uFrameBase, ILook
{
    // The lists have room for a scroll bar at the right already.
    private const float Rim = 12, BarRim = 5;
    private const int CommerceLawTitle = 1300016, PaymentTitle = 1300017, GoodsOddsPage = 8110;

    [Ui] private SceneObject subScribe_, goodsProbabilityBtn_, keeperRoom_;
    [Ui] private LayoutElement counter_;
    [Ui] private uShopInspect shopInspect_;
    [Ui] private uShopMain_CashShop_ItemList itemListInfo_;
    [Ui] private uShopMain_CashShop_BannerList bannerListInfo_;

    Box ILook.Look()
    {
        var counter = ShopLooks.Counter(
            Layers(
                    Widget(out itemListInfo_),
                    Widget(out bannerListInfo_),
                    Widget(out shopInspect_).Hidden()
                )
                .Grow(),
            Row(
                    ShopLooks.Link(OnSubscribe, "Shop.terms").As(out subScribe_),
                    ShopLooks.Link(OnPercentRate, "Shop.rates"),
                    ShopLooks.Link(OnGoodsProbability, "goodsRates").As(out goodsProbabilityBtn_),
                    ShopLooks.Link(OnCommerceLaw, CommerceLawTitle),
                    ShopLooks.Link(OnPaymentMethod, PaymentTitle)
                )
                .Loose()
                .Center()
        );
        counter.Element.GetComponent<LayoutGroup>()!.Padding = new(Rim, BarRim, Rim, Rim);
        return Row(counter.Width(ShopLooks.CounterWidth).As(out counter_), new Box("keeper").Grow().As(out keeperRoom_).Hidden());
    }

    public static void ShowPlacement(CashShopType type)
    {
        string? placement = type switch
        {
            CashShopType.None => "EnterRecommandShop",
            CashShopType.Recommend => "EnterFirstShop",
            CashShopType.Special => "EnterSpecialShop",
            CashShopType.Dia => "EnterBlueDiaShop",
            CashShopType.DiaGoods => "EnterBlueProducts",
            CashShopType.DefaultGoods => "EnterRedProducts",
            _ => null,
        };
        if (placement is not null) Qel.Logics.Promotion.PlacementShow(placement);
    }

    public void Init(CashShopType shopType)
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        ShowPlacement(shopType);
        uShopMain.OnShopMainSpineModel(TownContents.CashShop, shopType);
        bool isHomeEdition = UILocalization.UILocalizeType == eResourceLocalizeType.kor,
            isOpen = Qel.Logics.CashShop.instance.CheckShopState(shopType);
        subScribe_.SetActive(isHomeEdition);
        goodsProbabilityBtn_.SetActive(!isHomeEdition && shopType is CashShopType.DefaultGoods or CashShopType.Package);
        ShowShopInspect(!isOpen);
        // Beside the highlights the keeper is seen; the shelves take the whole width.
        keeperRoom_.SetActive(shopType == CashShopType.None);
        counter_.FlexibleWidth = shopType == CashShopType.None ? 0 : 1;
        itemListInfo_.Hide();
        bannerListInfo_.Hide();
        if (isOpen && shopType == CashShopType.None) bannerListInfo_.Init();
        else if (isOpen) itemListInfo_.Init(shopType);
    }

    public void ShowShopInspect(bool isShow) => shopInspect_.SceneObject.SetActive(isShow);
    public void OnSubscribe() => Qel.Consts.CashShopConst.OpenHelp();
    public void OnPercentRate() => ContentHelper.OnURLPercentRate();
    public void OnCommerceLaw() => uPopupCommon.OpenUI<uCommerceLawPopup>(PopupType.ContentsTitle, CommerceLawTitle);
    public void OnPaymentMethod() => uPopupCommon.OpenUI<uPaymentMethodPopup>(PopupType.ContentsTitle, PaymentTitle);
    public void OnGoodsProbability() => UIManager.OpenUI(eUIType.lobby_Guide_Popup, GoodsOddsPage);
}

[Template("uis/kor/lobby/shopmain_cashshop_itemlist")]
public class uShopMain_CashShop_ItemList : uFrameBase, ILook
{
    private const int InARow = 4, MostWide = 6;
    private const float OfferHeight = 224;

    [Ui] private uCashShop_Offer offer_;
    [Ui] private InfiniteScroll<uCashShop_ItemSlot> scroll_;
    [Ui] private InfiniteScroll<uCashShop_WideItemSlot> wide_;
    [Ui] private InfiniteScroll<uCashShop_PackageSlot> packages_;
    [Ui] private SceneObject offerRow_, usualShelf_, wideShelf_, packageShelf_;

    private List<int> shopItemIndexs_ = [];

    // A single row leaves room for something larger.
    Box ILook.Look() => Column(
            WideAsEntries(Widget(out offer_).Height(OfferHeight), above: 8).As(out offerRow_).Hidden(),
            Layers(
                    ListOf(out scroll_).Tint(Color.Clear).As(out usualShelf_),
                    ListOf(out wide_).Tint(Color.Clear).As(out wideShelf_),
                    ListOf(out packages_).Tint(Color.Clear).As(out packageShelf_)
                )
                .Grow()
        )
        .Tight();

    public void Init(CashShopType shopType)
    {
        var shop = Qel.Logics.CashShop.instance;
        var products = shopType == CashShopType.Package ? shop.GetShopPackageItemList() : shop.GetShopItemList(shopType);
        shopItemIndexs_ = [.. products.Where(static row => ItemTable.GetData(row.GoodsID01).Index > 0).Select(static row => row.Index)];
        Show();
        Listen<RefreshCashShopBanner>(_ => ShowOffer());
        ShowOffer();
        bool isPackage = shopType == CashShopType.Package, isWide = !isPackage && shopItemIndexs_.Count is > InARow and <= MostWide;
        usualShelf_.SetActive(!isPackage && !isWide);
        wideShelf_.SetActive(isWide);
        packageShelf_.SetActive(isPackage);
        if (isPackage) packages_.ShowAll(shopItemIndexs_.Count, OnCallback_ScrollItemSetup);
        else if (isWide) wide_.ShowAll(shopItemIndexs_.Count, OnCallback_ScrollItemSetup);
        else scroll_.ShowAll(shopItemIndexs_.Count, OnCallback_ScrollItemSetup);
    }

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>The second of the highlights; the first opens the shop.</summary>
    private void ShowOffer()
    {
        Banner.instance.ListUpBannerTables(BannerType.Shop);
        var offer = shopItemIndexs_.Count <= InARow ? Banner.instance.GetBannerTables().ElementAtOrDefault(1) : null;
        offerRow_.SetActive(offer is not null);
        if (offer is not null) offer_.Init(offer.Index);
    }

    private void OnCallback_ScrollItemSetup(int index, uCashShop_Item slot) => slot.Init(shopItemIndexs_[index]);
}

[Template("uis/kor/common/commercelawpopup")]
public class uCommerceLawPopup : Component, ILook
{
    Box ILook.Look() => Column(Picture("scroll", 72), Paragraph("about")).Center().Width(500).Height(170);
}

[Template("uis/kor/common/paymentmethodpopup")]
public class uPaymentMethodPopup : Component, ILook
{
    Box ILook.Look() => Column(Picture("pouch", 72), Paragraph("about")).Center().Width(500).Height(170);
}
