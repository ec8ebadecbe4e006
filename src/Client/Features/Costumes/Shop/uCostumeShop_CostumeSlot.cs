using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>The card of a costume or a set: its price, or why it can't be bought.</summary>
[Template("uis/kor/lobby/costumeshop_costumeslot")]
public class uCostumeShop_CostumeSlot : QelUIScenelet, ILook
{
    private const int BuyQuestion = 1400021, HeldText = 1400022, BoughtAlreadyText = 1400023, OutgrownQuestion = 1400024;
    private const int NotOnSaleText = 1300368, BoughtText = 9999560, OwnedLevelText = 20022;

    private const float BuyWidth = 200, WideBuy = 420;

    // Both kinds of cards say the same.
    private const string Words = nameof(uCostumeShop_CostumeSlot) + ".";

    [Ui] private SceneObject objMarkHave_, objMarkEquiped_, objSelected_, objPurchase_, objPurchaseBlock_, objRemainTime_, objSkillInfo_;
    [Ui] private List<CostumeWearer> wearers_;
    [Ui] private CostumeStats stats_;
    [Ui] private QelText textName_, textDesc_, textPrice_, textPurchaseBlock_;
    [Ui] private Countdown textRemainTime_;
    [Ui] private Image imgPriceItem_;

    private CashShopTable? cashShopTable_;
    private bool isEnablePeriod_, isPurchased_, isHave_;
    private float untilNextLook_;

    public int CashShopIndex => cashShopTable_?.Index ?? -1;

    public virtual Box Look() => Card(1, 282, 48).Width(224).Height(440);

    /// <summary>On a narrow card the name keeps clear of the button in the corner.</summary>
    private Box Named(bool isNarrow)
    {
        var name = Heading(out textName_).Center();
        return isNarrow ? Row(name.Sized(Letters.Large).Grow(), new Box("corner").Width(28)) : name;
    }

    protected Box Card(int wearers, float pictures, float name) => Layers(
        Plate(
            Named(wearers == 1).Height(name),
            Row(Several(out wearers_, wearers)).Height(pictures),
            Layers(Label(out textDesc_).Center(), Widget(out stats_).As(out objSkillInfo_).Hidden()).Grow(),
            TimeLeft(out textRemainTime_).As(out objRemainTime_),
            Button(OnPurchase, Words + "buy")
                .WithPrice(out textPrice_, out imgPriceItem_)
                .Main()
                .Width(wearers == 1 ? BuyWidth : WideBuy)
                .Height(wearers == 1 ? 48 : 58)
                .As(out objPurchase_),
            Button(OnPurchaseBlock, out textPurchaseBlock_, Words + nameof(OnPurchaseBlock))
                .Neutral()
                .Width(BuyWidth)
                .As(out objPurchaseBlock_)
                .Hidden()),
        Row(Space()).On("selected").As(out objSelected_).Hidden()).OnClick(OnClick)
        .Over(IconButton("search", OnDetail).Size(32), Alignment.UpperRight, inset: 9)
        .Over(Tag(Label(Words + "have")).As(out objMarkHave_).Hidden(), Alignment.UpperLeft, inset: 8)
        .Over(Tag(Label(Words + "worn")).As(out objMarkEquiped_).Hidden(), Alignment.UpperLeft, inset: 8);

    public static List<UnitSkinTable> SkinsOf(CashShopTable product) =>
        CostumeRules.GetIncludedSkins(product).ConvertAll(static code => UnitSkinTable.GetData(ItemTable.GetData(code).TypeValue));

    /// <summary>Bought, in the bag or worn.</summary>
    public static bool IsOwned(CashShopTable product) =>
        IsPurchased(product) || IsHave(product) || IsPurchasedSameCostume(product) || IsEquiped(SkinsOf(product));

    public static void Announce(CashShopTable product)
    {
        if (product.eCashShopType == CashShopType.CostumePackage) CostumeShop.PackageSlotClick(product.Index);
        else CostumeShop.CostumeSlotClick(product.Index);
    }

    public void Init(int shopIndex)
    {
        var product = cashShopTable_ = CashShopTable.GetData(shopIndex);
        var skins = SkinsOf(product);
        bool isWorn = IsEquiped(skins), isHeld = IsHave(product);
        (isPurchased_, isHave_) = (IsPurchased(product), isWorn || isHeld || IsPurchasedSameCostume(product));
        objMarkEquiped_.SetActive(isWorn);
        objMarkHave_.SetActive(isHeld && !isWorn);
        foreach (var (wearer, skin) in wearers_.Zip(skins)) wearer.Show(skin, isNamed: skins.Count > 1);
        textName_.SetLevelString(product.GoodsName);
        textDesc_.SetLevelString(product.GoodsDes);
        textPurchaseBlock_.text = isPurchased_ ? BoughtText.zorSystemString() : OwnedLevelText.zorLevelString();
        stats_.Show(skins);
        ShowStats(false);
        ShopLooks.ShowPrice(QelIcon, product, textPrice_, imgPriceItem_);
        SetSaleState(product);
    }

    public void SetSelect(bool isOn) => objSelected_.SetActive(isOn);
    public void MarkWearer(int skin) => wearers_.ForEach(wearer => wearer.Mark(skin));
    public void OnClick() => Announce(cashShopTable_!);

    /// <summary>Looks at one of those whom a set dresses.</summary>
    public void OnWearer(int skin)
    {
        if (!objSelected_.ActiveSelf || wearers_.Count == 1) OnClick();
        if (wearers_.Count > 1) CostumeShop.WearerClick(skin);
    }

    public void OnDetail() => ShowStats(!objSkillInfo_.ActiveSelf);

    public void OnPurchase()
    {
        int product = CashShopIndex;
        Qel.Logics.Promotion.PlacementShow("OnPurchaseCostume");
        int question = SkinsOf(cashShopTable_!).Exists(IsOutgrown) ? OutgrownQuestion : BuyQuestion;
        Dialog.Ask(question, () => CostumeShop.PurchaseClick(product), confirm: Texts.Buy);
    }

    public void OnPurchaseBlock() => Dialog.Tell(isPurchased_ ? BoughtAlreadyText : isHave_ ? HeldText : NotOnSaleText);

    /// <summary>A sale may begin or end while the card is seen.</summary>
    protected override void OnFrame()
    {
        if (cashShopTable_ is not null && (untilNextLook_ -= QelTime.DeltaTime) <= 0) SetSaleState(cashShopTable_);
    }

    private static bool IsPurchased(CashShopTable product) => CashShop.instance.GetBuyCount(product.Index) > 0;
    private static bool IsHave(CashShopTable product) =>
        CostumeRules.GetIncludedSkins(product).Exists(static code => Qel.Logics.Item.instance.GetItem(code)?.Count > 0);

    private static bool IsPurchasedSameCostume(CashShopTable product) =>
        CashShopTable.table_.Values.Any(other => other != product && IsPurchased(other) && IsCostume(other)
            && CostumeRules.ShareCostume(other, product));

    private static bool IsCostume(CashShopTable product) =>
        product.eCashShopType is CashShopType.Costume or CashShopType.CostumePackage;

    private static bool IsEquiped(List<UnitSkinTable> skins) =>
        skins.Exists(static skin => Qel.Logics.Hero.instance.GetHeroes(skin.Unit).Exists(hero => hero.SkinTable?.Index == skin.Index));

    /// <summary>Whether the player has its hero only awakened, whom it doesn't fit.</summary>
    private static bool IsOutgrown(UnitSkinTable skin) => !Qel.Logics.Hero.instance.IsExistHero(skin.Unit)
        && Qel.Logics.Hero.instance.IsExistHero(UnitTable.GetData(skin.Unit).HeroAwake);

    private void ShowStats(bool isOn)
    {
        objSkillInfo_.SetActive(isOn);
        textDesc_.SceneObject.SetActive(!isOn);
    }

    private void SetSaleState(CashShopTable product)
    {
        (untilNextLook_, isEnablePeriod_) = (1, ShopRules.IsOnSale(product, TimeHelper.GetUtcNow(), undated: true));
        bool canBuy = isEnablePeriod_ && !isPurchased_ && !isHave_;
        var end = canBuy ? CostumeRules.SaleEnd(product) : null;
        objPurchase_.SetActive(canBuy);
        objPurchaseBlock_.SetActive(!canBuy);
        objRemainTime_.SetActive(end is not null);
        if (end is not null) textRemainTime_.Until(end.Value);
    }
}

/// <summary>A set shows everybody whom it dresses, by name.</summary>
[Template("uis/kor/lobby/costumeshop_packageslot")]
public class uCostumeShop_PackageSlot : uCostumeShop_CostumeSlot
{
    private const int Wearers = 3;

    public override Box Look() => Card(Wearers, 326, 32).Width(690).Height(488);
}

/// <summary>A hero in a costume.</summary>
public class CostumeWearer : Component, ILook
{
    [Ui] private Image wearer_, home_;
    [Ui] private QelText name_, bonus_;
    [Ui] private SceneObject shown_;

    private int skin_;
    private bool isOfSet_;

    Box ILook.Look() =>
        Column(
                Layers(HeroDais.Niche(out wearer_, out home_, 290), Row(Space()).On("selected").As(out shown_).Hidden()).Grow(),
                Label(out name_).Center().Height(24),
                Label(out bonus_).Tint(QelColor.UpDeltaColor).Center().Height(22)
            )
            .Gap(3)
            .OnClick(OnTap);

    public void OnTap() => GetComponentInParent<uCostumeShop_CostumeSlot>()!.OnWearer(skin_);

    /// <summary>Whose picture is seen large stands in a golden frame.</summary>
    public void Mark(int shown)
    {
        shown_.SetActive(isOfSet_ && skin_ == shown);
        name_.Color = shown_.ActiveSelf ? Theme.Gold : Theme.Cream;
    }

    public void Show(UnitSkinTable skin, bool isNamed)
    {
        (skin_, isOfSet_) = (skin.Index, isNamed);
        wearer_.ShowWearer(home_, skin);
        name_.SetLevelString(skin.Name);
        name_.SceneObject.SetActive(isNamed);
        bonus_.text = isNamed ? CostumeStats.FirstOf(skin) : "";
        bonus_.SceneObject.SetActive(bonus_.text.Length > 0);
    }
}
