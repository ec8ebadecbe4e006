using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>One shelf of the cash shop, or the page of its banners.</summary>
public class uShopMain_CashShop : uFrameBase, ILook
{
    private const int CommerceLawTitle = 1300016, PaymentTitle = 1300017, GoodsOddsPage = 8110;

    [Ui] private SceneObject subScribe_, goodsProbabilityBtn_;
    [Ui] private uShopInspect shopInspect_;
    [Ui] private uShopMain_CashShop_ItemList itemListInfo_;
    [Ui] private uShopMain_CashShop_BannerList bannerListInfo_;

    Box ILook.Look() => Column(
        Layers(
                Widget(out itemListInfo_),
                Row(Widget(out bannerListInfo_).Width(ShopLooks.CounterWidth), Space()),
                Widget(out shopInspect_).Hidden()
            )
            .Grow(),
        Row(
                Link(OnSubscribe, "Shop.terms").As(out subScribe_),
                Link(OnPercentRate, "Shop.rates"),
                Link(OnGoodsProbability, "goodsRates").As(out goodsProbabilityBtn_),
                Link(OnCommerceLaw, CommerceLawTitle),
                Link(OnPaymentMethod, PaymentTitle)
            )
            .Loose()
            .Center()).Tight();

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

    /// <summary>What must be said, but is nothing to look at.</summary>
    private static Box Link(Action click, Words words) =>
        Note(words).Tint(Theme.Ink).Center().Height(28).Named(click.Method.Name).OnClick(click);
}

[Template("uis/kor/lobby/shopmain_cashshop_itemlist")]
public class uShopMain_CashShop_ItemList : uFrameBase, ILook
{
    private const int InARow = 4;

    [Ui] private InfiniteScroll<uCashShop_ItemSlot> scroll_;
    [Ui] private SceneObject above_;

    private List<int> shopItemIndexs_ = [];

    // A single row hangs in the middle of the hall.
    Box ILook.Look() => Column(new Box("air").Height(110).As(out above_).Hidden(), ListOf(out scroll_).Tint(Color.Clear)).Flush();

    public void Init(CashShopType shopType)
    {
        var shop = Qel.Logics.CashShop.instance;
        var products = shopType == CashShopType.Package ? shop.GetShopPackageItemList() : shop.GetShopItemList(shopType);
        shopItemIndexs_ = [.. products.Where(static row => ItemTable.GetData(row.GoodsID01).Index > 0).Select(static row => row.Index)];
        Show();
        above_.SetActive(shopItemIndexs_.Count <= InARow);
        scroll_.ShowAll(shopItemIndexs_.Count, OnCallback_ScrollItemSetup);
    }

    private void OnCallback_ScrollItemSetup(int index, uCashShop_ItemSlot slot) => slot.Init(shopItemIndexs_[index]);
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
