/*
 * Shows a small choice of costumes that the player can still buy, and leads to the wardrobe. Show
 * takes the first products from OnSale, which leaves out owned costumes and those not on sale now,
 * and gives each card one of them. Nothing is bought here: the cards and the large button all call
 * ContentHelper.OnCostumeShop.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>Some costumes on their wearers, and the way to the wardrobe, where they are tried on and bought.</summary>
public class uShopMain_CostumeShop : uFrameBase, ILook
{
    /// <summary>
    /// Limits both the cards that are built and the products that are taken, so there is a card for
    /// each product.
    /// </summary>
    private const int MostShown = 4;
    private const float Width = 1010;

    [Ui] private List<uShopMain_Costume> costumes_;

    Box ILook.Look() =>
        Row(
            ShopLooks
                .Counter(
                    Row(Column(Heading("heading").Left(), Label("about")).Flush().Grow(), Button(OnWardrobe).Main().Width(260).Height(54)),
                    Row(Several(out costumes_, MostShown)).Grow(),
                    ShopLooks.Link(OnSubscribe, "Shop.terms")
                )
                .Width(Width),
            Space()
        );

    public override void Show()
    {
        base.Show();
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        // OnSale numbers the costumes of each theme from 0 and sorts by that number; OrderBy keeps
        // equal ones in their order. Theme A with three costumes and theme B with one give A0, B0,
        // A1, A2. The list is made once, so that count and cards agree.
        List<CashShopTable> shown = [.. OnSale().Take(MostShown)];
        // With fewer products than cards just that many cards are shown, and Zip stops at the
        // shorter list.
        costumes_.ShowCount(shown.Count);
        foreach (var (card, product) in costumes_.Zip(shown)) card.Show(product);
    }

    public void OnSubscribe() => Qel.Consts.CashShopConst.OpenHelp();
    public void OnWardrobe() => ContentHelper.OnCostumeShop();

    /// <summary>What the player lacks, from each theme by turns.</summary>
    private static IEnumerable<CashShopTable> OnSale() =>
        CashShopTable
            .table_.Values.Where(static row =>
                row.eCashShopType == CashShopType.Costume
                && ShopRules.IsOnSale(row, TimeHelper.GetUtcNow(), undated: true)
                && !uCostumeShop_CostumeSlot.IsOwned(row)
            )
            .GroupBy(static row => row.SubType)
            .SelectMany(static theme => theme.OrderBy(static row => row.KeyValue).Index())
            .OrderBy(static entry => entry.Index)
            .Select(static entry => entry.Item);
}

/// <summary>A costume with its price. A press leads to the wardrobe.</summary>
public class uShopMain_Costume : QelUIScenelet, ILook
{
    [Ui] private Image wearer_, priceIcon_;
    [Ui] private QelText name_, price_;

    Box ILook.Look() =>
        Plate(
                ShopLooks.Wearer(out wearer_, 314).Grow(),
                Value(out name_).Center().Height(42),
                ShopLooks.PriceButton(OnClick, out price_, out priceIcon_).Height(44)
            )
            .OnClick(OnClick)
            .Grow();

    /// <summary>
    /// No product is passed on, so a press on any card opens the wardrobe in the same way.
    /// </summary>
    public void OnClick() => ContentHelper.OnCostumeShop();

    public void Show(CashShopTable product)
    {
        // Takes the first skin of the product. A product without skins leaves the picture
        // unchanged.
        if (uCostumeShop_CostumeSlot.SkinsOf(product) is [var skin, ..]) wearer_.Sprite = PictureKinds.Costume.Of(skin.Index);
        ShopLooks.ShowPrice(QelIcon, product, price_, priceIcon_);
        name_.SetLevelString(product.GoodsName);
    }
}
