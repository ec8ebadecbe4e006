using Host;
using Qel.Shared;
using static Kit;

/// <summary>What is about to be spent, for a popup that asks first.</summary>
[Template("uis/kor/lobby/gacha_reddia_consume")]
public partial class uGacha_RedDia_Consume : QelUIScenelet, ILook
{
    private const int BuyQuestion = 1050101;

    /// <summary>The figure's height by that of its frame, which shows it from hat to belt.</summary>
    private const float Near = 1.36f;

    [Ui] private Showcase stage_;
    [Ui] private Image goods_, place_, itemImg_, star_;
    [Ui] private SceneObject goodsPlace_, starPlace_;
    [Ui] private QelText itemName_, itemCount_, desc_;

    Box ILook.Look() =>
        Row(
                Layers(
                        SummonWidgets.Asker(),
                        Showcase.Build(out stage_, out goods_, out place_).As(out goodsPlace_).Hidden(),
                        Star().As(out starPlace_).Hidden()
                    )
                    .Width(SummonWidgets.AskerWidth)
                    .Height(SummonWidgets.AskerHeight),
                Column(
                        Space(),
                        Heading(out desc_).Tint(Theme.Cream).Left(),
                        Row(Picture(out itemImg_, size: 52), Label(out itemName_).Grow(), Title(out itemCount_).Right())
                            .On("inset")
                            .Padded(),
                        Space()
                    )
                    .Loose()
                    .Grow()
            )
            .Loose()
            .Width(540);

    public void Init(int itemIndex, int amount, int textIndex, int count) =>
        Show(itemIndex, amount, string.Format(textIndex.zorSystemString(), count));
    public void Init(int itemIndex, int amount, int textIndex) => Show(itemIndex, amount, textIndex.zorSystemString());

    public void Init(int itemIndex, int amount, CashShopTable? product)
    {
        if (product is null) return;
        Show(itemIndex, amount, string.Format(BuyQuestion.zorSystemString(), product.GoodsName.zorLevelString()));
        stage_.Show(product);
        ShopLooks.ShowProduct(QelIcon, product, goods_);
        goodsPlace_.SetActive(true);
    }

    /// <summary>The best who may come, or else the chest that is opened for it.</summary>
    public void ShowSummon(TreasureTable summon)
    {
        if (summon.eTreasureType.GivesHeroes() && SummonPrizes.FaceOf(summon.eTreasureType) is { } hero)
        {
            Looks.Show(star_, PictureKinds.Presenter.Of("telling", hero.Skin));
            starPlace_.SetActive(true);
            return;
        }
        QelIcon?.GetIcon(summon.IconFolder, summon.Icon, goods_);
        Looks.ShowPlace(place_, "meadow_lanterns", Looks.Undimmed, PictureKinds.BlurredLandmark);
        stage_.Show(Staging.Special, Showcase.Royal, []);
        goodsPlace_.SetActive(true);
    }

    /// <summary>Whoever may come, in the light of the open book.</summary>
    private Box Star()
    {
        const float height = SummonWidgets.AskerHeight * Near;
        return Layers(
                Place(
                        ShopLooks.Rays(SummonWidgets.AskerHeight * 1.9f, 0.9f),
                        Picture(out star_).At(Alignment.LowerCenter, 0, 0, height * 704 / 512, height)
                    )
                    .Clipped()
            )
            .On("well")
            .Before("hall_tales", Looks.Undimmed, PictureKinds.TallLandmark);
    }

    private void Show(int itemIndex, int amount, string question)
    {
        var row = ItemTable.GetData(itemIndex);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, itemImg_);
        itemName_.SetLevelString(row.ItemName);
        (itemCount_.text, desc_.text) = (Utill.GetNumericString(amount), question);
        goodsPlace_.SetActive(false);
        starPlace_.SetActive(false);
    }
}
