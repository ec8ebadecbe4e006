using Host;
using Qel.Shared;
using static Kit;

/// <summary>What is about to be bought, and its price.</summary>
public abstract class PurchaseContents : QelUIScenelet
{
    private const int SeveralText = 9375;

    [Ui] private Transform iconTrans_;
    [Ui] private QelText purchaseItemDesc_, count_;
    [Ui] private Image goodsIcon_;

    private uItemCard? itemSlot_;

    protected Box Sheet(Box? limit = null, Box? amount = null) =>
        Row(
                MarketWidgets.TraderClose(128, amount is null ? 170 : 228),
                Column(
                        Row(Card(out iconTrans_, 88), Column(Value(out purchaseItemDesc_), limit).Tight().Left().Grow()),
                        amount,
                        Row(Label("Shop.price").Tint(Theme.Muted).Grow(), Picture(out goodsIcon_, size: 34), Heading(out count_).Right())
                            .On("inset")
                            .Padded()
                    )
                    .Grow()
            )
            .Loose()
            .Width(568)
            .Height(amount is null ? 170 : 228);

    protected void ShowGoods(int item, int quantity, int costItem)
    {
        string name = ItemTable.GetData(item).ItemName.zorLevelString();
        ShopLooks.ShowCard(ref itemSlot_, iconTrans_, item, quantity);
        purchaseItemDesc_.text = quantity > 1 ? string.Format(SeveralText.zorSystemString(), name, quantity) : name;
        this.ShowItem(costItem, goodsIcon_);
    }

    protected void ShowPrice(long price) => count_.text = ShopLooks.Times(price);
}

/// <summary>Asks how many: no more than the player can pay and the limit allows.</summary>
[Template("uis/kor/lobby/contentsshop_purchase")]
public partial class uContentsShop_Purchase : PurchaseContents, ILook
{
    [Ui] private QelText buyInfo_;
    [Ui] private AmountPicker slider_;

    public int Count => slider_.Amount;

    Box ILook.Look() => Sheet(Note(out buyInfo_), Widget(out slider_));

    public void Init(ContentsShopTable goods, int costItem)
    {
        int bought = Qel.Logics.ContentsShop.instance.GetBuyCount(goods);
        int limit = goods.eBuyCycle == BuyCycle.None ? ShopRules.MostAtOnce : goods.BuyNum - bought;
        long affordable = goods is { BuyValue: > 0, BuyCost: > 0 } ? ItemRow.Owned(costItem) / goods.BuyValue : limit;
        ShowGoods(goods.ItemIndex, goods.ItemQuantity, costItem);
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
    Box ILook.Look() => Sheet();

    public void Init(int item, int quantity, int costItem, int cost)
    {
        ShowGoods(item, quantity, costItem);
        ShowPrice(cost);
    }
}
