using Host;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>One product in the panel of a package, with its buy button.</summary>
public abstract class uPackageItem : QelUIScenelet
{
    private const int SevenDaysTitle = 11000511, SevenDaysQuestion = 11000512;

    [Ui] protected ToggleBG buyBtnToggle_;

    protected CashShopTable cashShopTable_ = new();
    private uPackageEndBuy? endBuyObj_;

    protected static CashShop Shop => CashShop.instance;
    protected CashShopProduct? Product => Shop.CashShopProductStats.GetValueOrDefault(cashShopTable_.Index);
    protected List<PackageTable> Steps => Shop.GetPackageTableList(cashShopTable_.PackageCode) ?? [];
    protected bool CanBuy => Shop.IsPossibleBuy(cashShopTable_.Index);

    public virtual void Init(CashShopTable product)
    {
        cashShopTable_ = product;
        Refresh();
        if (!buyBtnToggle_.IsOn) return;
        if (product.LimitValue == 0 && endBuyObj_ == null) endBuyObj_ = UIManager.CreateUIObject<uPackageEndBuy>(Transform);
        if (endBuyObj_ != null) endBuyObj_.SceneObject.SetActive(product.LimitValue == 0);
    }

    /// <summary>Shows the first product that costs something.</summary>
    public virtual void Init(PackageAdminTable tab, List<CashShopTable> products) =>
        Init(products.Find(static row => row.eWealthType != WealthType.Free) ?? products[0]);

    public virtual void RefreshUI(CashShopTable product) => Init(product);
    public virtual void RefreshUI(PackageAdminTable tab, List<CashShopTable> products) => Init(tab, products);
    public virtual void Refresh() => buyBtnToggle_.OnToggle(CanBuy);

    public virtual void OnBuy()
    {
        var product = cashShopTable_;
        if (!CanBuy)
            Dialog.Note(Texts.NotForSaleNow);
        else if (product.ePackageItemType == PackageItemType.After_7Days)
            Dialog.Ask(SevenDaysQuestion.zorSystemString(), title: SevenDaysTitle, yes: () => CashPurchase.Buy(product));
        else
            CashPurchase.Buy(product);
    }
}

/// <summary>A package with its picture, what it brings, its price and its limit.</summary>
public class uPackageItem_price : uPackageItem, ILook
{
    private const int periodFormatIndex_ = 1050036, accountLimitedFormatIndex_ = 3828, BoxLimitText = 11000376;

    [Ui] protected QelText packageName_, packageDesc_, price_, period_, limitedValue_;
    [Ui] private Image picture_, largePicture_, priceIcon_;
    [Ui] private SceneObject smallPlace_, largePlace_;
    [Ui] private ItemRow goods_;

    protected virtual bool ShowsGoods => true;

    /// <summary>Lists leave room only for a small picture.</summary>
    protected virtual bool HasLargePicture => ShowsGoods;

    /// <summary>Summed over all its days and steps.</summary>
    public static IEnumerable<(int Item, int Count)> AllGoodsOf(CashShopTable product) =>
        ShopRules
            .StepsOf(product)
            .SelectMany(ShopRules.GoodsOf)
            .GroupBy(static goods => goods.Item, static (item, all) => (item, all.Sum(static goods => goods.Count)));

    public virtual Box Look() => Offer();

    public override void Init(CashShopTable product)
    {
        base.Init(product);
        QelIcon?.GetIcon(product.IconFolder, product.Icon, picture_);
        QelIcon?.GetIcon(product.IconFolder, product.Icon, largePicture_);
        packageName_.SetLevelString(product.GoodsName);
        packageDesc_.SetLevelString(product.GoodsDes);
        goods_.SceneObject.SetActive(ShowsGoods);
        largePlace_.SetActive(HasLargePicture);
        smallPlace_.SetActive(!HasLargePicture);
        if (ShowsGoods) goods_.ShowRewards(AllGoodsOf(product));
        SetPrice();
        SetPeroid();
        SetBuyCount();
    }

    /// <param name="middle">What the kind of package adds between its name and its price.</param>
    protected Box Offer(Box? middle = null, Box? buttons = null) => Column(
        Row(Row(Picture(out picture_, size: 68)).On("well").Center().Size(80).As(out smallPlace_),
            Column(Heading(out packageName_).Tint(Theme.Gold), Paragraph(out packageDesc_).Left()).Tight().Left().Grow()).Height(80),
        Row(
                Layers(ShopLooks.Shining(out largePicture_, 170)).Width(280).As(out largePlace_).Hidden(),
                Layers(Rewards(out goods_, 104), middle).Grow()
            )
            .On("inset")
            .As(out RectMask _)
            .Grow(),
        Row(Label(out period_).Grow(), Value(out limitedValue_).Right(), buttons,
            Either(
                    out buyBtnToggle_,
                    ShopLooks.PriceButton(OnBuy, out price_, out priceIcon_).Width(200),
                    Button(OnBuy, "Shop.bought").Neutral().Width(200)
                )
                .Width(200)
                .Height(52)));

    protected virtual void SetPrice() => ShopLooks.ShowPrice(QelIcon, cashShopTable_, price_, priceIcon_);
    protected virtual void SetPeroid() => ShowDaysLeft(periodFormatIndex_);

    protected void ShowDaysLeft(int text) =>
        period_.text =
            Shop.GetPeroid(cashShopTable_.Index) is var left && left > TimeSpan.Zero
                ? string.Format(text.zorSystemString(), (int)Math.Ceiling(left.TotalDays))
                : "";

    protected virtual void SetBuyCount()
    {
        int count = Shop.GetBuyCount(cashShopTable_.Index), limit = cashShopTable_.LimitValue;
        limitedValue_.text = (cashShopTable_.ePackageItemType, cashShopTable_.eBuyRestrictType) switch
        {
            (_, BuyRestrictType.None) => "",
            (PackageItemType.Flat_3Days, BuyRestrictType.Account) => string.Format(
                accountLimitedFormatIndex_.zorSystemString(),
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
        int box = BoxesOf(step).ElementAtOrDefault(number - 1);
        if (box > 0) uPackageItem_InfoPopup.Open(new(uPackageItem_InfoPopup.Param.TableType.ItemTable, box), folder, showTip: showTip);
    }

    protected static IEnumerable<int> BoxesOf(PackageTable? step) =>
        (step?.RewardID ?? []).Where(static item => ItemTable.table_.FindData(item)?.eSubType is ItemSubType.Gacha or ItemSubType.Package);
}

/// <summary>Lies over a package that is no longer sold.</summary>
[Template("uis/kor/lobby/packageendbuy")]
public class uPackageEndBuy : uFrameBase, ILook
{
    Box ILook.Look() => ShopLooks.Shutter(Heading(Texts.Ended));
}
