using Host;
using static Kit;

/// <summary>What is about to be spent, for a popup that asks first.</summary>
[Template("uis/kor/lobby/gacha_reddia_consume")]
public partial class uGacha_RedDia_Consume : QelUIScenelet, ILook
{
    private const int BuyQuestion = 1050101;

    [Ui] private Image goods_, itemImg_;
    [Ui] private SceneObject goodsPlace_;
    [Ui] private QelText itemName_, itemCount_, desc_;

    Box ILook.Look() =>
        Column(
                Layers(ShopLooks.Shining(out goods_, 110)).Height(130).As(out goodsPlace_).Hidden(),
                Value(out desc_),
                Row(Picture(out itemImg_, size: 48), Label(out itemName_).Grow(), Heading(out itemCount_).Right()).On("inset").Padded()
            )
            .Center()
            .Width(460);

    public void Init(int itemIndex, int amount, int textIndex, int count) =>
        Show(itemIndex, amount, string.Format(textIndex.zorSystemString(), count));
    public void Init(int itemIndex, int amount, int textIndex) => Show(itemIndex, amount, textIndex.zorSystemString());

    public void Init(int itemIndex, int amount, CashShopTable? product)
    {
        if (product is null) return;
        Show(itemIndex, amount, string.Format(BuyQuestion.zorSystemString(), product.GoodsName.zorLevelString()));
        ShopLooks.ShowProduct(QelIcon, product, goods_);
        goodsPlace_.SetActive(true);
    }

    /// <summary>The book or chest that is opened for it.</summary>
    public void ShowSummon(TreasureTable summon)
    {
        QelIcon?.GetIcon(summon.IconFolder, summon.Icon, goods_);
        goodsPlace_.SetActive(true);
    }

    private void Show(int itemIndex, int amount, string question)
    {
        var row = ItemTable.GetData(itemIndex);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, itemImg_);
        itemName_.SetLevelString(row.ItemName);
        (itemCount_.text, desc_.text) = (Utill.GetNumericString(amount), question);
        goodsPlace_.SetActive(false);
    }
}
