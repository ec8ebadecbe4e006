/*
 * Shows one cash shop product in full, with picture, description, goods and price, and starts its
 * purchase. Only the product's index is kept; the row is looked up again whenever it is needed.
 * SetUp fills the whole window and runs both on show and after this product was bought, so it has
 * to cope with cards and texts left from the run before. The purchase message is listened for only
 * between show and hide.
 */
using System.Collections;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>Everything that one package brings, and the button that buys it.</summary>
[Template("uis/kor/lobby/package_popup_jpn"), Window(eUIType.lobby_PackageDetail_Popup)]
public partial class uPackage_Detail_Popup : UIBase, ILook
{
    private const float PictureWidth = 370, Height = 346, CardSize = 146, BuyWidth = 360, BuyHeight = 68;

    [Ui] private QelText title_, desc_, price_;
    [Ui] private Showcase stage_;
    [Ui] private Image priceIcon_;
    [Ui] private SceneObject badge_;
    [Ui] private ToggleBG completeToggleBg_;
    [Ui] private Transform goods_;

    /// <summary>
    /// Grows to the largest number of goods shown so far. Spare cards are hidden and kept for later
    /// products.
    /// </summary>
    private readonly List<uItemCard?> cards_ = [];
    private int cashShopIndex_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out title_), OnClose,
        Row(
                Showcase
                    .Build(out stage_)
                    .Width(PictureWidth)
                    .Over(Tag(Label("Shop.best"), Letters.Large).As(out badge_), Alignment.UpperLeft, inset: 10),
                Column(
                        Paragraph(out desc_).Sized(Letters.Large).Left(),
                        Space(),
                        Label("Shop.contents").Sized(Letters.Body),
                        Cards(out goods_, CardSize).Height(CardSize + 4),
                        Space(),
                        Either(
                                out completeToggleBg_,
                                Button(null, Texts.SoldOut).State().Width(BuyWidth).Height(BuyHeight),
                                ShopLooks.PriceButton(OnBuy, out price_, out priceIcon_).Width(BuyWidth).Height(BuyHeight)
                            )
                            .Height(BuyHeight)
                    )
                    .On("inset")
                    .Padded(18)
                    .Grow()
            )
            .Height(Height));

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that isn't an int leaves the index of the last opening in place.
        if (param is int index) cashShopIndex_ = index;
        yield break;
    }

    public override void OnShowUI()
    {
        // Registered on each show and dropped by ListenNoMore on hide, so reopening the window
        // doesn't need a second registration.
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
        // Nothing is bought when the row is missing; FindProduct has then logged the index.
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
        // With no row the window is left as it was.
        if (FindProduct() is not { } product) return;
        title_.SetLevelString(product.GoodsName);
        // GoodsDetail is a text index; below 1 there is no detailed text, and the shorter GoodsDes
        // takes its place.
        desc_.SetLevelString(product.GoodsDetail >= 1 ? product.GoodsDetail : product.GoodsDes);
        stage_.Show(product);
        badge_.SetActive(product.RecommandValue > 0);
        // True, meaning the product can't be bought now, brings up the sold-out plate; false
        // brings up the price button.
        completeToggleBg_.OnToggle(!CashShop.instance.IsPossibleBuy(product.Index));
        ShopLooks.ShowPrice(Icon, product, price_, priceIcon_);
        var goods = uPackageItem_price.AllGoodsOf(product).ToList();
        foreach (var (i, (item, count)) in goods.Index())
        {
            // Null when there is no card yet at this position. ShowCard then leaves one in the
            // variable, and it is added below, which keeps card i in step with goods i.
            var card = cards_.ElementAtOrDefault(i);
            ShopLooks.ShowCard(ref card, goods_, item, count);
            if (i == cards_.Count) cards_.Add(card);
        }
        // After a product with 5 goods, one with 3 refills cards 0 to 2 and hides 3 and 4. Cards
        // hidden earlier are switched on again here when they are needed.
        foreach (var (i, card) in cards_.Index()) card!.SceneObject.SetActive(i < goods.Count);
    }

    private void OnPurchase(PurchaseCashShopItem message)
    {
        // The message comes for purchases of other products too; these change nothing here.
        if (message.cashShopTableIndex != cashShopIndex_) return;
        SetUp();
        // Taking a free product may settle the daily free dot, so that dot is told to check again.
        if (FindProduct()?.eWealthType == WealthType.Free)
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.CashShop_PackageDailyFree);
    }
}
