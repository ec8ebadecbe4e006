using Host;
using Qel.Shared;
using static Kit;

/// <summary>What is about to be bought, and its price.</summary>
public abstract class PurchaseContents : QelUIScenelet
{
    private const int SeveralText = 9375;
    private const float GoodsWidth = 260, CardSize = 72;

    [Ui] private Transform iconTrans_;
    [Ui] private Showcase stage_;
    [Ui] private Image goods_, place_, goodsIcon_;
    [Ui] private QelText purchaseItemDesc_, count_;
    [Set] private QelText? about_;

    private uItemCard? itemSlot_;
    private int item_;

    protected Box Sheet(Box? limit = null, Box? amount = null) =>
        Row(
                Showcase.Build(out stage_, out goods_, out place_)
                    .Width(GoodsWidth)
                    .OnClick(OnTooltip)
                    .Over(Card(out iconTrans_, CardSize), Alignment.UpperLeft, inset: 8),
                Column(
                        Title(out purchaseItemDesc_).Tint(Theme.Cream).Left(),
                        limit ?? Paragraph(out about_).Sized(Letters.Large).Tint(Theme.Muted).Left(),
                        Space(),
                        amount,
                        Row(Label("Shop.price").Sized(Letters.Large).Grow(), Picture(out goodsIcon_, size: 52), Title(out count_).Right())
                            .On("inset")
                            .Pad(16, 10)
                    )
                    .Grow()
            )
            .Loose()
            .Width(640)
            .Height(amount is null ? 200 : 244);

    public void OnTooltip() => Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);

    /// <param name="place">Where it is sold.</param>
    protected void ShowGoods(int item, int quantity, int costItem, string place)
    {
        string name = ItemTable.GetData(item_ = item).ItemName.zorLevelString();
        this.ShowLarge(item, quantity, goods_);
        ShopLooks.ShowCard(ref itemSlot_, iconTrans_, item, quantity);
        Looks.ShowPlace(place_, place, Looks.Undimmed, PictureKinds.BlurredLandmark);
        bool takesCrystals = costItem is ItemCode.Dia or ItemCode.BlueDia;
        stage_.Show(takesCrystals ? Staging.Special : Staging.Everyday, Showcase.Plum, []);
        iconTrans_.SceneObject.SetActive(ShopLooks.NeedsCard(ItemTable.GetData(item)));
        purchaseItemDesc_.text = quantity > 1 ? string.Format(SeveralText.zorSystemString(), name, quantity) : name;
        if (about_ != null) about_!.SetLevelString(ItemTable.GetData(item).ItemDesc);
        this.ShowItem(costItem, goodsIcon_);
    }

    protected void ShowPrice(long price) => count_.text = ShopLooks.Times(price);
}

/// <summary>Asks how many: no more than the player can pay and the limit allows.</summary>
[Template("uis/kor/lobby/contentsshop_purchase")]
public partial class uContentsShop_Purchase : PurchaseContents, ILook
{
    [Ui] private QelText buyInfo_, held_;
    [Ui] private AmountPicker slider_;

    public int Count => slider_.Amount;

    Box ILook.Look() =>
        Sheet(
            Column(Label(out buyInfo_).Tint(Theme.Muted).Left(), Label(out held_).Tint(QelColor.notEnoughTextColor).Left()).Tight(),
            Widget(out slider_)
        );

    public void Init(ContentsShopTable goods, int costItem)
    {
        int bought = Qel.Logics.ContentsShop.instance.GetBuyCount(goods);
        int limit = goods.eBuyCycle == BuyCycle.None ? ShopRules.MostAtOnce : goods.BuyNum - bought;
        long affordable = goods is { BuyValue: > 0, BuyCost: > 0 } ? ItemRow.Owned(costItem) / goods.BuyValue : limit;
        bool isHeldCostume = CostumeRules.ContentOf(goods.ItemIndex) is { } costume && ItemRow.Owned(costume.Index) > 0;
        ShowGoods(goods.ItemIndex, goods.ItemQuantity, costItem, EventScenes.KeeperOf(goods.eShopType).Place);
        held_.text = isHeldCostume ? uSelectTicket.CostumeHeldText.zorSystemString() : "";
        slider_.Changed = () =>
        {
            buyInfo_.text = goods.eBuyCycle == BuyCycle.Limited ? "" : uContentsShop_Item.LimitLine(goods, bought + Count, limit < 1);
            ShowPrice((long)Count * goods.BuyValue);
        };
        slider_.Init((int)Math.Min(affordable, limit));
    }
}

[Template("uis/kor/lobby/contentsshop_purchaseevent")]
public partial class uContentsShop_PurchaseEvent : PurchaseContents, ILook
{
    private const string Fair = "meadow_embers";

    Box ILook.Look() => Sheet(amount: Label("anew").Tint(QelColor.notEnoughTextColor).Left());

    public void Init(int item, int quantity, int costItem, int cost)
    {
        ShowGoods(item, quantity, costItem, Fair);
        ShowPrice(cost);
    }
}
