using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

[Template("uis/kor/lobby/cashshop_itemslot")]
public class uCashShop_ItemSlot : uCashShop_Item, IFillsLines;

/// <summary>For a shelf with so few products that each can have more room.</summary>
[Template("uis/kor/lobby/cashshop_wideitemslot")]
public class uCashShop_WideItemSlot : uCashShop_Item, IFillsLines
{
    private static readonly Color bonus = Color.Hex("3FA86B");

    [Ui] private SceneObject giftTag_;
    [Ui] private QelText gift_;

    protected override Letters AmountLetters => Letters.Title;

    protected override Box Arrange(Box picture, Box limit, Box name, Box about, Box price) =>
        Plate(
                Row(
                        picture.Width(148),
                        Column(
                                name,
                                about,
                                Row(Ribbon(out gift_)).Center().As(out giftTag_).Hidden()
                            )
                            .Center()
                            .Grow()
                    )
                    .Grow(),
                price
            )
            .Width(314)
            .Over(limit, Alignment.UpperRight, inset: 0);

    protected override void ShowGoods(CashShopTable product)
    {
        base.ShowGoods(product);
        giftTag_.SetActive(product.BonusGoodsIDNum01 > 0);
        gift_.text = "+" + Utill.GetNumericString(product.BonusGoodsIDNum01);
    }

    private static Box Ribbon(out QelText text) => Row(Value(out text, "gift_").Edged()).On("tag").Tint(bonus).Pad(10, 2).Center().Hug();
}

/// <summary>A package as a small poster: at a place of its own, with all that lies in it.</summary>
[Template("uis/kor/lobby/cashshop_packageslot")]
public class uCashShop_PackageSlot : uCashShop_Item, IFillsLines
{
    private const float GoodsSize = 45, UnderTags = 18;
    private const int MostGoods = 4;

    [Ui] private ItemRow goods_;
    [Ui] private SceneObject best_;

    protected override float Aside => 0.73f;
    protected override float Dusk => 0.7f;

    protected override Box Arrange(Box picture, Box limit, Box name, Box about, Box price) =>
        Plate(
                Layers(
                        picture,
                        Column(
                                new Box("underTags").Height(UnderTags),
                                name.Left().Sized(Letters.Large).Edged().Width(166),
                                about.Hidden(),
                                Space(),
                                Rewards(out goods_, GoodsSize).Gap(3).Left()
                            )
                            .Tight()
                            .Padded(10)
                            .Left()
                    )
                    .Grow(),
                price
            )
            .Width(314)
            .Over(new Box("best") { FillsWidth = true, FillsHeight = true }.On("selected").As(out best_), inset: -3)
            .Over(limit, Alignment.UpperRight, inset: 0);

    protected override void ShowGoods(CashShopTable product)
    {
        base.ShowGoods(product);
        best_.SetActive(product.RecommandValue > 0);
        goods_.ShowRewards(uPackageItem_price.AllGoodsOf(product).Take(MostGoods));
    }
}

/// <summary>A product on its shelf: price, limit and time, or for how long it is sold out.</summary>
public partial class uCashShop_Item : QelUIScenelet, ILook
{
    private static readonly Dictionary<BuyRestrictType, int> stringCodeOfRectrictTypes_ = new()
    {
        [BuyRestrictType.Daily] = 11000094,
        [BuyRestrictType.Weekly] = 11000095,
        [BuyRestrictType.Monthly] = 11000096,
        [BuyRestrictType.Account] = 11000097,
        [BuyRestrictType.Period_28] = 11000783,
        [BuyRestrictType.Period_7] = 11000782,
    };

    [Ui] private Showcase stage_;
    [Ui] private Image priceItemIcon_, amountIcon_;
    [Ui] private SceneObject amountRow_;
    [Ui] private QelText amount_, itemName_, itemDesc_, restrictText_, price_, remainTimeText_, remainTime_, detailDesc_;
    [Ui] private SceneObject restrictTag_, packageTag_, reddot_, remainTimeInfo_, pulchaseComplete_, detailButton_, itemDetailInfo_;
    [Ui] private ToggleBG canBuy_;

    /// <summary>How far what lies on a package stays from its edge, clear of the name on its picture.</summary>
    private const float BelowName = 62;

    private CashShopTable? cashShopTable_;

    /// <summary>Where the goods stand, and how dark it is at the left, where words may lie.</summary>
    protected virtual float Aside => 0.5f;
    protected virtual float Dusk => 0;

    protected virtual Letters AmountLetters => Letters.Heading;

    Box ILook.Look() =>
        Arrange(
                Showcase
                    .Build(out stage_, aside: Aside, dusk: Dusk)
                    .OnClick(OnClickTooltip)
                    .Over(IconButton("search", OnDetailInfo).Size(34).As(out detailButton_).Hidden(), Alignment.LowerRight, inset: 6),
                Tag(Label(out restrictText_)).As(out restrictTag_),
                Value(out itemName_).Center(),
                Layers(
                        Note(out itemDesc_).Center(),
                        Row(Picture(out amountIcon_, size: (float)AmountLetters), Heading(out amount_).Sized(AmountLetters))
                            .Tight()
                            .Center()
                            .As(out amountRow_)
                    ),
                ShopLooks.OfferButton(OnClick, out canBuy_, out price_, out priceItemIcon_, 44).WithDot(out reddot_)
            )
            .Over(
                Row(Tag(Label("Shop.best")).As(out packageTag_), Tag(Label(out remainTimeText_)).As(out remainTimeInfo_).Hidden())
                    .Flush()
                    .Hug(),
                Alignment.UpperLeft,
                inset: 0
            )
            .Over(
                ShopLooks.Shutter(Note(out remainTime_)).As(out pulchaseComplete_).Hidden(),
                Alignment.UpperCenter,
                inset: BelowName
            )
            .Over(
                Column(Paragraph(out detailDesc_))
                    .On("tooltip")
                    .Padded()
                    .Center()
                    .OnClick(OnHideDetailsInfo)
                    .As(out itemDetailInfo_)
                    .Hidden()
            )
            .Height(234);

    protected virtual Box Arrange(Box picture, Box limit, Box name, Box about, Box price) =>
        Plate(picture.Grow(), name.Height(28), about.Height(36), price)
            .Width(222)
            .Over(limit, Alignment.UpperRight, inset: 0);

    public void Init(int cashShopIndex)
    {
        cashShopTable_ = CashShopTable.table_.FindData(cashShopIndex);
        OnHideDetailsInfo();
        if (cashShopTable_ is not null)
        {
            Theme.Dress(
                price_.Transform.Parent!.GetComponent<Button>()!,
                cashShopTable_.eWealthType == WealthType.Free ? ButtonTone.Second : ButtonTone.Main
            );
            stage_.Show(cashShopTable_);
            ShowGoods(cashShopTable_);
        }
        RefreshUI();
    }

    /// <summary>Of money and energy only the amount matters.</summary>
    protected virtual void ShowGoods(CashShopTable product)
    {
        bool isAmount = product.GoodsIDNum01 > 1 && ItemHelper.IsResourceItem(product.GoodsID01);
        amountRow_.SetActive(isAmount);
        itemDesc_.SceneObject.SetActive(!isAmount);
        if (!isAmount) return;
        this.ShowItem(product.GoodsID01, amountIcon_);
        amount_.text = Utill.GetNumericString(product.GoodsIDNum01);
    }

    public void RefreshUI()
    {
        if (cashShopTable_ is not { } product) return;
        bool isPackage = product.eCashShopType == CashShopType.Package, canBuy = CashShop.instance.IsPossibleBuy(product.Index);
        itemName_.SetLevelString(product.GoodsName);
        itemDesc_.text = product.GoodsDes > 0 ? product.GoodsDes.zorLevelString() : "";
        packageTag_.SetActive(product.RecommandValue > 0 && (isPackage || product.eCashShopType == CashShopType.DefaultGoods));
        detailButton_.SetActive(!isPackage && product.GoodsDetail > 0);
        reddot_.SetActive(isPackage && product.eWealthType == WealthType.Free && canBuy);
        ShopLooks.ShowPrice(QelIcon, product, price_, priceItemIcon_);

        var end = product.eLiveCheck == LiveCheck.Close ? null
            : CostumeRules.SaleEnd(product) ?? (canBuy ? CashShop.instance.EndOfAccountOffer(product) : null);
        remainTimeInfo_.SetActive(end is not null);
        if (end is not null) remainTimeText_.text = TimeHelper.GetRemainText(end.Value);
        ShowLimit(product, canBuy);
    }

    public void OnClick()
    {
        if (cashShopTable_ is not { } product) return;
        if (product.eCashShopType == CashShopType.Package || product.ePackageItemType == PackageItemType.BoxPackage)
            UIManager.OpenUI(eUIType.lobby_PackageDetail_Popup, product.Index);
        else CashPurchase.Buy(product);
    }

    public void OnClickTooltip() => ItemHelper.OnItemTooltip(cashShopTable_!.GoodsID01, false);
    public void OnHideDetailsInfo() => itemDetailInfo_.SetActive(false);

    public void OnDetailInfo()
    {
        detailDesc_.text = $"{cashShopTable_!.GoodsName.zorLevelString()}\n{cashShopTable_.GoodsDes.zorLevelString()}";
        itemDetailInfo_.SetActive(true);
    }

    protected override void OnEnabled()
    {
        Listen<PurchaseCashShopItem>(OnPurchase);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnPurchase(PurchaseCashShopItem _) => RefreshUI();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.IsSecond()) RefreshUI();
    }

    private void ShowLimit(CashShopTable product, bool canBuy)
    {
        int count = CashShop.instance.GetBuyCount(product.Index);
        var backIn = CashShop.instance.GetPeroid(product.Index);
        restrictText_.text = canBuy && stringCodeOfRectrictTypes_.TryGetValue(product.eBuyRestrictType, out int text)
            ? string.Format(text.zorSystemString(), count, product.LimitValue) : "";
        restrictTag_.SetActive(restrictText_.text.Length > 0);
        canBuy_.OnToggle(canBuy);
        pulchaseComplete_.SetActive(!canBuy && backIn > TimeSpan.Zero);
        if (!canBuy) remainTime_.text = TimeHelper.GetRemainText(backIn);
    }
}
