/*
 * Shows one product of the shop and starts its purchase. uPackageItem keeps the product's row and
 * switches between the buy button and the bought state; uPackageItem_price adds the poster, the
 * words, the price, the limit and a table on which each of the goods is a uPackageItem_Goods. Init
 * has to run before the rest, because it stores the row that the price, the period, the count and
 * the purchase all read. A click ends in OnBuy, which tests CanBuy once more before it calls
 * CashPurchase.
 */
using Host;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>One product in the panel of a package, with its buy button.</summary>
public abstract class uPackageItem : QelUIScenelet
{
    private const int SevenDaysTitle = 11000511, SevenDaysQuestion = 11000512;

    [Ui] protected ToggleBG buyBtnToggle_;

    /// <summary>
    /// Starts as a blank row instead of null, so the properties below can read its Index before the
    /// first Init.
    /// </summary>
    protected CashShopTable cashShopTable_ = new();
    private uPackageEndBuy? endBuyObj_;

    protected static CashShop Shop => CashShop.instance;
    /// <summary>
    /// Null while the shop has no stats under this index.
    /// </summary>
    protected CashShopProduct? Product => Shop.CashShopProductStats.GetValueOrDefault(cashShopTable_.Index);
    protected List<PackageTable> Steps => Shop.GetPackageTableList(cashShopTable_.PackageCode) ?? [];
    protected bool CanBuy => Shop.IsPossibleBuy(cashShopTable_.Index);

    public virtual void Init(CashShopTable product)
    {
        // Stored before Refresh, since CanBuy looks up the index of this row.
        cashShopTable_ = product;
        Refresh();
        if (!buyBtnToggle_.IsOn) return;
        // A limit of 0 brings the cover. It is made once, when first needed, and then only
        // switched, so a widget that gets another buyable product with a higher limit hides it
        // again.
        if (product.LimitValue == 0 && endBuyObj_ == null) endBuyObj_ = UIManager.CreateUIObject<uPackageEndBuy>(Transform);
        if (endBuyObj_ != null) endBuyObj_.SceneObject.SetActive(product.LimitValue == 0);
    }

    /// <summary>Shows the first product that costs something.</summary>
    public virtual void Init(PackageAdminTable tab, List<CashShopTable> products) =>
        Init(products.Find(static row => row.eWealthType != WealthType.Free) ?? products[0]);

    /// <summary>
    /// A second feed does the same as the first unless a subclass makes a difference between them.
    /// </summary>
    public virtual void RefreshUI(CashShopTable product) => Init(product);
    public virtual void RefreshUI(PackageAdminTable tab, List<CashShopTable> products) => Init(tab, products);
    public virtual void Refresh() => buyBtnToggle_.OnToggle(CanBuy);

    public virtual void OnBuy()
    {
        // Held in a local, because the answer to the question below comes later, when the widget
        // may already show another product. The purchase is then still for the one that was asked
        // about.
        var product = cashShopTable_;
        if (!CanBuy)
            Dialog.Note(Texts.NotForSaleNow);
        else if (product.ePackageItemType == PackageItemType.After_7Days)
            Dialog.Ask(SevenDaysQuestion.zorSystemString(), title: SevenDaysTitle, yes: () => CashPurchase.Buy(product));
        else
            CashPurchase.Buy(product);
    }
}

/// <summary>A package as on a poster, with its price and its limit; what it brings lies beside it.</summary>
public class uPackageItem_price : uPackageItem, ILook
{
    private const int periodFormatIndex_ = 1050036, BoxLimitText = 11000376, InAllText = 60191350;
    public const float PosterWidth = 250;
    private const float LargestGoods = 196, SellerHeight = 300, SellerRoom = 206, BehindTable = 26, AboveGoods = 150;
    private const float RoofHeight = 44, BuyHeight = 60;
    private const int MostBesideSeller = 3;

    [Ui] protected QelText packageName_, packageDesc_, price_, period_, limitedValue_;
    [Ui] protected QelText total_;
    [Ui] protected Image picture_, scene_, totalIcon_, priceIcon_;
    [Ui] protected SceneObject totalPlace_, goodsPlace_;
    [Ui] protected Transform goods_;

    /// <summary>Behind the goods, and who presents them, unless the whole panel lies at the package's place.</summary>
    [Set] private Image? counter_, seller_;

    /// <summary>Unless the package has a place of its own kind.</summary>
    [Set] private Showcase? stage_;
    [Set] private SceneObject? table_;

    private readonly List<uPackageItem_Goods> tiles_ = [];

    /// <summary>
    /// Where this is false, Init hides the goods and the picture behind them and never fills the
    /// tiles. The combo does so to put its stairs there.
    /// </summary>
    protected virtual bool ShowsGoods => true;
    protected virtual PictureKind View => PictureKinds.BlurredLandmark;

    /// <summary>Summed over all its days and steps.</summary>
    public static IEnumerable<(int Item, int Count)> AllGoodsOf(CashShopTable product) =>
        ShopRules
            .StepsOf(product)
            .SelectMany(ShopRules.GoodsOf)
            .GroupBy(static goods => goods.Item, static (item, all) => (item, all.Sum(static goods => goods.Count)));

    public virtual Box Look() => Offer();

    public override void Init(CashShopTable product)
    {
        // Has to come first: the steps, price, period and count below are read from the row it
        // stores.
        base.Init(product);
        // A layout with a showcase leaves picture and scene to it; without one, both are filled
        // here.
        if (stage_ != null) stage_!.Show(product, View);
        else
        {
            QelIcon?.GetIcon(product.IconFolder, product.Icon, picture_);
            scene_.ShowScene(product, View);
        }
        if (counter_ != null)
        {
            counter_.ShowScene(product, PictureKinds.LandmarkOverCards);
            // The and-assignment can only switch the picture off; if ShowScene left it disabled,
            // it stays so.
            counter_.Enabled &= ShowsGoods;
        }
        packageName_.SetLevelString(product.GoodsName);
        packageDesc_.SetLevelString(product.GoodsDes);
        goodsPlace_.SetActive(ShowsGoods);
        // AllGoodsOf adds up equal items over all steps, so three steps with 100 of one item each
        // give a single tile of 300.
        if (ShowsGoods) ShowGoods([.. AllGoodsOf(product)], product.PanelImage);
        ShowTotal(product);
        SetPrice();
        SetPeroid();
        SetBuyCount();
    }

    /// <summary>For a window whose title says the name already.</summary>
    public void LeaveOutName(string title) => packageName_.SceneObject.SetActive(packageName_.text != title);

    /// <param name="content">What the kind of package shows in place of its goods.</param>
    /// <param name="isTall">The poster is one high picture, with its words at the foot.</param>
    protected Box Offer(Box? content = null, Box? buttons = null, bool isTall = false)
    {
        // The goods stand on a table with their names on its front, and the seller behind it.
        var seller = Place(
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 4, 150, 34),
                Picture(out seller_).At(Alignment.LowerCenter, -8, 8, SellerHeight * 352 / 512, SellerHeight)
            )
            .At(Alignment.LowerRight, 0, BehindTable, SellerRoom, SellerHeight + 8);
        var table = ShopLooks
            .Table(out goods_, LargestGoods, above: AboveGoods, beyond: SellerRoom)
            .Inside(0, 0, SellerRoom)
            .As(out table_);
        var goods = Place(seller, ShopLooks.Awning().Across(4, RoofHeight, 4, 4), table).Clipped().As(out goodsPlace_);
        var poster = Showcase.Build(out stage_, out picture_, out scene_);
        Box[] words =
        [
            Heading(out packageName_).Tint(Theme.Gold).Center(),
            Paragraph(out packageDesc_).Center(),
            Row(Picture(out totalIcon_, size: 34), Value(out total_)).On("pill").Padded(6).Tight().Center().Hug().As(out totalPlace_),
            Row(Label(out period_).Tint(Theme.Gold), Note(out limitedValue_)).Center().Hug(),
        ];
        // For a tall picture the words lie over its foot on a glass ground. Otherwise the poster
        // takes the height that the words beneath it leave.
        if (isTall) words = [Layers(poster, Column(Space(), Column(words).On("glass").Pad(8, 8).Tight()).Padded(10)).Grow()];
        else words = [poster.Grow(), .. words];
        // The left column has the fixed poster width and the right one grows. Content is layered
        // with the goods, so it can stand in their place when goodsPlace_ is hidden.
        return Row(
        Column(
                Column(words).Grow(),
                buttons,
                Either(
                        out buyBtnToggle_,
                        ShopLooks.PriceButton(OnBuy, out price_, out priceIcon_).Width(PosterWidth).Height(BuyHeight),
                        Button(OnBuy, "Shop.bought").State().Width(PosterWidth).Height(BuyHeight)
                    )
                    .Height(BuyHeight)
            )
            .Width(PosterWidth),
        Layers(goods, content).On("inset").Before(out counter_).Grow());
    }

    private void ShowGoods(List<(int Item, int Count)> all, string place)
    {
        // Both are optional parts of a layout, so a subclass with a layout of its own may lack
        // them; the tiles are filled all the same.
        if (seller_ != null && table_ != null)
        {
            // The poster shows him already.
            bool hasRoom = all.Count <= MostBesideSeller && stage_ == null;
            // The parent is switched, not the picture, so that the seller's shadow goes with him.
            seller_.Transform.Parent!.SceneObject.SetActive(hasRoom);
            // The right edge keeps 206 free for the seller. With four goods, or with a showcase,
            // it moves to 0 and the table takes the whole width.
            table_.Rect.OffsetMax = new(hasRoom ? -SellerRoom : 0, 0);
            Looks.Show(seller_, PictureKinds.Standing.Of(EventScenes.SellerAt(place)));
        }
        tiles_.Show(goods_, all, static (tile, goods, _) => tile.Show(goods.Item, goods.Count));
    }

    /// <summary>What many steps add up to, if they all bring the same.</summary>
    private void ShowTotal(CashShopTable product)
    {
        // A package of a single step gets no total, as its goods already show the number.
        var sum = Steps.Count > 1 ? ShopLooks.SumOf(AllGoodsOf(product)) : null;
        totalPlace_.SetActive(sum is not null);
        // Fails on null and otherwise takes the pair apart, so icon and number are touched only
        // when their place is visible.
        if (sum is not var (item, count)) return;
        this.ShowItem(item, totalIcon_);
        total_.SetSystemString(InAllText, Utill.GetNumericString(count));
    }

    protected virtual void SetPrice() => ShopLooks.ShowPrice(QelIcon, cashShopTable_, price_, priceIcon_);
    protected virtual void SetPeroid() => ShowDaysLeft(periodFormatIndex_);

    /// <summary>
    /// Rounds up to whole days: 25 hours read as 2 days and ten minutes as 1. At zero or less the
    /// text is empty, which the combo uses as a sign that the place is free.
    /// </summary>
    protected void ShowDaysLeft(int text) =>
        period_.text =
            Shop.GetPeroid(cashShopTable_.Index) is var left && left > TimeSpan.Zero
                ? string.Format(text.zorSystemString(), (int)Math.Ceiling(left.TotalDays))
                : "";

    protected virtual void SetBuyCount()
    {
        int count = Shop.GetBuyCount(cashShopTable_.Index), limit = cashShopTable_.LimitValue;
        // The first match wins, so a product without restriction shows nothing, whatever its type.
        // With 2 of 5 bought, Flat_3Days per account tells the 3 that are left, BoxPackage per
        // account puts 2 and 5 in its own text, and the rest show (2/5).
        limitedValue_.text = (cashShopTable_.ePackageItemType, cashShopTable_.eBuyRestrictType) switch
        {
            (_, BuyRestrictType.None) => "",
            (PackageItemType.Flat_3Days, BuyRestrictType.Account) => string.Format(
                Texts.PerAccount.zorSystemString(),
                limit - count
            ),
            (PackageItemType.BoxPackage, BuyRestrictType.Account) => string.Format(BoxLimitText.zorSystemString(), count, limit),
            _ => $"({count}/{limit})",
        };
        limitedValue_.Color = count < limit ? Theme.Cream : Theme.Muted;
    }

    /// <summary>Tells what is in a box among the goods of a step, counted from 1.</summary>
    protected static void ShowBox(PackageTable? step, int number, string folder, bool showTip)
    {
        // Only boxes are counted: with a gem, box A and box B in the step, number 2 opens B. A
        // number past the last box gives 0, and nothing opens.
        int box = BoxesOf(step).ElementAtOrDefault(number - 1);
        if (box > 0) uPackageItem_InfoPopup.Open(new(uPackageItem_InfoPopup.Param.TableType.ItemTable, box), folder, showTip: showTip);
    }

    /// <summary>
    /// A missing step counts as empty, and an item without a row in the table as no box.
    /// </summary>
    protected static IEnumerable<int> BoxesOf(PackageTable? step) =>
        (step?.RewardID ?? []).Where(static item => ItemTable.table_.FindData(item)?.eSubType is ItemSubType.Gacha or ItemSubType.Package);
}

/// <summary>One of the goods of a package, as it stands on the table.</summary>
public class uPackageItem_Goods : QelUIScenelet, ILook
{
    private const float Front = 50, NameHeight = 20;

    [Ui] private QelText name_, count_;
    [Ui] private Image icon_;
    [Ui] private SceneObject shadow_;

    /// <summary>
    /// What the tooltip is about. A hero above 0 takes precedence over the item, here as in Show.
    /// </summary>
    private int item_, hero_;

    /// <summary>
    /// The picture reaches past its tile, from -9% to 109% of the width and from 22% to 140% of the
    /// height. Its offsets are zero, so its size follows the tile's alone.
    /// </summary>
    Box ILook.Look()
    {
        // Heaps fill their places, and stand a little apart from each other.
        var heap = Picture(out icon_);
        (heap.Element.Rect.AnchorMin, heap.Element.Rect.AnchorMax) = (new(-0.09f, 0.22f), new(1.09f, 1.4f));
        (heap.Element.Rect.OffsetMin, heap.Element.Rect.OffsetMax) = (default, default);
        return Place(
                ShopLooks.Rays(230, 0.55f),
                ShopLooks.Shadow().AtFoot(26, 10, Front - 8).As(out shadow_),
                heap,
                Place(
                        Value(out count_).Tint(Theme.Brown).Center().Across(2, 24, 4, 4),
                        Label(out name_).Tint(Theme.Brown).Center().Across(25, 20, 4, 4)
                    )
                    .On("paper")
                    .AtFoot(Front, 8, 0)
            )
            .OnClick(OnTooltip);
    }

    public void Show(int item, int count) => Show(item, 0, count, Utill.GetShortString(count));

    /// <param name="hero">Who comes, in place of an item.</param>
    /// <param name="amount">Nothing where chance decides on it.</param>
    public void Show(int item, int hero, int count, string amount)
    {
        (item_, hero_, count_.text) = (item, hero, amount);
        // The label shows only the amount given as text; the count serves ShowLarge, to choose the
        // picture of an item, and plays no part for a hero.
        if (hero > 0)
        {
            Looks.Show(icon_, PictureKinds.Whole.Of(UnitTable.GetData(hero).Skin));
            name_.SetLevelString(UnitTable.GetData(hero).Name);
        }
        else
        {
            this.ShowLarge(item, count, icon_);
            name_.SetLevelString(ItemTable.GetData(item).ItemName);
        }
        // Without an amount the name takes over its room: the band starts at 4 and is 42 high,
        // instead of at 25 and 20 high. It is set at each Show, since a tile may have had an
        // amount before.
        bool isAlone = amount.Length == 0;
        name_.SceneObject.Rect.HoldBand(isAlone ? 4 : 25, isAlone ? Front - 8 : NameHeight, 4, 4);
    }

    /// <summary>Somebody who stands there alone has room above the table.</summary>
    public void BeTall() => (icon_.Rect.AnchorMin, icon_.Rect.AnchorMax) = (new(-0.3f, 0.27f), new(1.3f, 1.87f));

    /// <summary>What lies there alone may be larger, and stands free above its paper.</summary>
    public void BeLarge() => (icon_.Rect.AnchorMin, icon_.Rect.AnchorMax) = (new(-0.16f, 0.28f), new(1.16f, 1.6f));

    /// <summary>Single things need more air around them than heaps.</summary>
    public void StandApart()
    {
        // The foot of the picture and both anchors of the shadow share this height, so the shadow
        // stays under the picture at any tile size. Its offsets of -8 and 28 make it 36 high.
        const float Feet = 0.27f;
        (icon_.Rect.AnchorMin, icon_.Rect.AnchorMax) = (new(0.05f, Feet), new(0.95f, 1.2f));
        (shadow_.Rect.AnchorMin, shadow_.Rect.AnchorMax) = (new(0.1f, Feet), new(0.9f, Feet));
        (shadow_.Rect.OffsetMin, shadow_.Rect.OffsetMax) = (new(0, -8), new(0, 28));
    }

    public void OnTooltip()
    {
        if (hero_ > 0)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, hero_), false);
        else
            Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);
    }
}

/// <summary>Lies over a package that is no longer sold.</summary>
[Template("uis/kor/lobby/packageendbuy")]
public class uPackageEndBuy : uFrameBase, ILook
{
    Box ILook.Look() => ShopLooks.Shutter(Heading(Texts.Ended));
}
