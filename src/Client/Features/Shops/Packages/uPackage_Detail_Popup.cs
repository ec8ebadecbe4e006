using System.Collections;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>Everything that one package brings, and the button that buys it.</summary>
[Template("uis/kor/lobby/package_popup_jpn")]
public partial class uPackage_Detail_Popup : UIBase, ILook
{
    private const int MostGoods = 6;
    private const float BuyWidth = 320;

    [Ui] private QelText title_, desc_, price_;
    [Ui] private Image picture_, priceIcon_;
    [Ui] private SceneObject badge_;
    [Ui] private ToggleBG completeToggleBg_;
    [Ui] private Transform goods_;

    private readonly uItemCard?[] cards_ = new uItemCard?[MostGoods];
    private int cashShopIndex_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out title_), OnClose,
        Row(
                Place(
                        ShopLooks.Rays(620, 0.7f),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 2, 300, 54),
                        Picture(out picture_).At(Alignment.LowerCenter, 0, 8, 330, 330)
                    )
                    .Width(370)
                    .Height(350)
                    .Over(Tag(Label("Shop.best"), Letters.Large).As(out badge_), Alignment.UpperLeft, inset: 18),
                Column(
                        Column(Paragraph(out desc_).Sized(Letters.Large).Left(), Note("Shop.contents"), Cards(out goods_, 124))
                            .On("glass")
                            .Padded(18)
                            .Left(),
                        Space(),
                        Row(
                                Either(
                                        out completeToggleBg_,
                                        Tag(Label(Texts.SoldOut)),
                                        ShopLooks.PriceButton(OnBuy, out price_, out priceIcon_).Width(BuyWidth).Height(62)
                                    )
                                    .Width(BuyWidth)
                                    .Height(62)
                            )
                            .Center()
                    )
                    .Loose()
                    .Left()
                    .Grow()
            )
            .Loose()).Amid("meadow_harbour", view: Looks.BlurredView);

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is int index) cashShopIndex_ = index;
        yield break;
    }

    public override void OnShowUI()
    {
        Listen<PurchaseCashShopItem>(OnPurchase);
        base.OnShowUI();
        SetUp();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void OnBuy()
    {
        if (FindProduct() is { } product) CashPurchase.Buy(product);
    }

    private CashShopTable? FindProduct()
    {
        var product = CashShopTable.table_.FindData(cashShopIndex_);
        if (product is null) QelDebug.LogError($"CashShopTable is null! [ index : {cashShopIndex_} ]");
        return product;
    }

    private void SetUp()
    {
        if (FindProduct() is not { } product) return;
        title_.SetLevelString(product.GoodsName);
        desc_.SetLevelString(product.GoodsDetail >= 1 ? product.GoodsDetail : product.GoodsDes);
        Icon?.GetIcon(product.IconFolder, product.Icon, picture_);
        if (product.PanelFolder == ShopLooks.PlaceFolder)
            GetComponentInChildren<FestivalGround>()!.Show(product.PanelImage, Looks.BlurredView);
        badge_.SetActive(product.RecommandValue > 0);
        completeToggleBg_.OnToggle(!CashShop.instance.IsPossibleBuy(product.Index));
        ShopLooks.ShowPrice(Icon, product, price_, priceIcon_);
        var goods = uPackageItem_price.AllGoodsOf(product).ToList();
        for (int i = 0; i < MostGoods; i++)
        {
            if (i < goods.Count) ShopLooks.ShowCard(ref cards_[i], goods_, goods[i].Item, goods[i].Count);
            if (cards_[i] is { } card) card.SceneObject.SetActive(i < goods.Count);
        }
    }

    private void OnPurchase(PurchaseCashShopItem message)
    {
        if (message.cashShopTableIndex != cashShopIndex_) return;
        SetUp();
        if (FindProduct()?.eWealthType == WealthType.Free)
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.CashShop_PackageDailyFree);
    }
}
