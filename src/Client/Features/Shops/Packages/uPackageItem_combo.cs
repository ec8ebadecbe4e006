/*
 * Draws the steps of a combo as stairs of rising height, with the buy button on the chosen one.
 * The panel calls Init with the chosen product and then ShowStairs with the whole row of steps.
 * Each ComboStair sends a click back through the choose callback, and the panel then draws all of
 * it anew. A click on the buy button goes to OnBuy, which asks MayBuy before the common purchase
 * runs.
 */
using Host;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>A combo as a staircase. One step is chosen: it has the buy button.</summary>
public class uPackageItem_combo : uPackageItem_price
{
    /// <summary>
    /// MostSteps stairs are built once with the layout; a combo with more steps shows only the
    /// first five.
    /// </summary>
    private const int remainingCountFormatIndex = 1050069, StepText = 60192702, MostSteps = 5;

    [Ui] private List<ComboStair> stairs_;
    [Ui] private SceneObject detailBtn_;

    /// <summary>Asked before a purchase: a step may have to wait for the one before it.</summary>
    public Func<bool>? MayBuy { get; set; }

    protected override bool ShowsGoods => false;

    public override Box Look() => Offer(
        Row(Several(out stairs_, MostSteps, ComboStair.Standing)).Padded().Aligned(Alignment.LowerCenter),
        Button(null, "Shop.box").OnClick(OnDetail, 1).Neutral().As(out detailBtn_));

    public override void Init(CashShopTable product)
    {
        base.Init(product);
        // Only the first step row of the chosen product is searched for boxes, the same one that
        // OnDetail opens.
        detailBtn_.SetActive(BoxesOf(Steps.FirstOrDefault()).Any());
        // Inverts the base's use of the toggle: while the product can be bought, the chosen stair
        // has the button, and this place shows only the bought state.
        buyBtnToggle_.SceneObject.SetActive(!CanBuy);
    }

    public void ShowStairs(IReadOnlyList<CashShopTable> steps, int chosen, Action<int> choose)
    {
        // The place belongs to the remaining count if SetPeroid wrote one. Otherwise it tells the
        // step counted from 1: chosen 0 of four gives 1 and 4.
        if (period_.text.Length == 0) period_.SetSystemString(StepText, chosen + 1, steps.Count);
        foreach (var (i, stair) in stairs_.Index())
        {
            stair.SceneObject.SetActive(i < steps.Count);
            if (i < steps.Count) stair.Init(steps[i], i, steps.Count, i == chosen, choose, OnBuy);
        }
    }

    public override void OnBuy()
    {
        // Without a MayBuy the answer is null, which counts as yes; only an explicit false stops
        // the purchase.
        if (MayBuy?.Invoke() != false) base.OnBuy();
    }

    public void OnDetail(int number) => ShowBox(Steps.FirstOrDefault(), number, "package_equipment", showTip: false);

    /// <summary>
    /// Limits below 2 leave the text empty, so ShowStairs can use it. With a limit of 3 and 1
    /// bought, it tells 2.
    /// </summary>
    protected override void SetPeroid() => period_.text = cashShopTable_.LimitValue < 2 ? ""
        : string.Format(remainingCountFormatIndex.zorSystemString(), cashShopTable_.LimitValue - Shop.GetBuyCount(cashShopTable_.Index));
}

/// <summary>A step of the staircase, with its goods in one row or two; each is higher than the one before.</summary>
public class ComboStair : QelUIScenelet, ILook
{
    private const int MostOnTop = 3, MostBelow = 4;
    private const float Lowest = 230, Highest = 390;

    [Ui] private QelText number_, price_, buyPrice_;
    [Ui] private Image priceIcon_, buyPriceIcon_;
    [Ui] private List<uComboPackageRewardSlot> rewardSlotsTop_, rewardSlotsBottom_;
    [Ui] private SceneObject rewardGroupBottom_, chosen_, bought_, cost_, buyButton_;

    private Action? choose_, buy_;

    Box ILook.Look() => Plate(
            Row(Title(out number_), Picture("check", 34).As(out bought_)).Center().Hug(),
            Row(Several(out rewardSlotsTop_, MostOnTop)).Tight().Aligned(Alignment.UpperCenter),
            Row(Several(out rewardSlotsBottom_, MostBelow)).Tight().Aligned(Alignment.UpperCenter).As(out rewardGroupBottom_),
            Space(),
            Row(Picture(out priceIcon_, size: 28), Value(out price_)).On("pill").Padded(6).Tight().Center().Hug().As(out cost_),
            ShopLooks.PriceButton(OnBuy, out buyPrice_, out buyPriceIcon_).Height(44).As(out buyButton_)
        )
        .Padded(10)
        .OnClick(OnChoose)
        .Over(new Box("chosen") { FillsWidth = true, FillsHeight = true }.On("selected").As(out chosen_).Hidden(), inset: -3);

    /// <summary>A step in a row, in which each has a height of its own.</summary>
    public static Box Standing(out ComboStair stair, int index)
    {
        // Filling and stretching are switched off, or the row would even out the heights that Init
        // gives to the stairs.
        var box = Widget(out stair);
        (box.FillsHeight, box.Stretches) = (false, false);
        return box;
    }

    public void Init(CashShopTable product, int index, int count, bool isChosen, Action<int> choose, Action buy)
    {
        (choose_, buy_) = (() => choose(index), buy);
        number_.text = Utill.GetNumericString(index + 1);
        chosen_.SetActive(isChosen);
        // Whatever can't be bought now counts as bought. Of the check, the price and the buy
        // button just one shows: the check if bought, else the button on the chosen stair and the
        // price on the others.
        bool isBought = !CashShop.instance.IsPossibleBuy(product.Index);
        bought_.SetActive(isBought);
        cost_.SetActive(!isBought && !isChosen);
        buyButton_.SetActive(!isBought && isChosen);
        ShopLooks.ShowPrice(QelIcon, product, price_, priceIcon_);
        ShopLooks.ShowPrice(QelIcon, product, buyPrice_, buyPriceIcon_);
        var rewards = ShopRules.StepsOf(product).Take(1).SelectMany(ShopRules.GoodsOf).ToList();
        // Five goods or more put three on top, fewer put two: 4 split into 2 and 2, 5 into 3 and
        // 2, and 7 fill both rows. One or two goods stand alone at one and a half times the size.
        int onTop = rewards.Count >= 5 ? MostOnTop : 2;
        Fill(rewardSlotsTop_, [.. rewards.Take(onTop)], rewards.Count <= 2 ? 1.5f : 1);
        Fill(rewardSlotsBottom_, [.. rewards.Skip(onTop)], 1);
        rewardGroupBottom_.SetActive(rewards.Count > onTop);
        var size = SceneObject.GetComponent<LayoutElement>()!;
        // Five steps stand 230, 270, 310, 350 and 390 high. A lone step gets the full height,
        // which also keeps the division by count - 1 away from zero.
        size.MinHeight = size.PreferredHeight = count < 2 ? Highest : Lowest + (Highest - Lowest) * index / (count - 1);
    }

    public void OnChoose() => choose_?.Invoke();
    public void OnBuy() => buy_?.Invoke();

    private static void Fill(List<uComboPackageRewardSlot> slots, List<(int Item, int Count)> rewards, float scale)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.SceneObject.SetActive(i < rewards.Count);
            // Slots beyond the goods are only hidden, as there is nothing to read at their index.
            if (i >= rewards.Count) continue;
            slot.Init(new(ItemTable.GetData(rewards[i].Item), rewards[i].Count));
            slot.SetSize(scale);
        }
    }
}

[Template("uis/kor/lobby/comborewardslot")]
public class uComboPackageRewardSlot : uFrameBase, ILook
{
    private const int InTotalText = 9999972, IconSize = 54;

    [Ui] private Image icon_;
    [Ui] private QelText name_, count_;

    Box ILook.Look() => Column(Picture(out icon_, size: IconSize), Label(out count_).Center(), Note(out name_).Sized(13f).Center()).Flush();

    public void Init(Qel.Objects.Item.ItemInfo reward)
    {
        var (item, count) = (reward.ItemTable!, reward.Count);
        // For such an item the number moves behind the name, and the count's place says that it is
        // a total.
        bool isTotal = item.eSubType == ItemSubType.Package && item.Icon.Contains("LegendOverCheck_", StringComparison.Ordinal);
        // Only rubies and sapphires lie in what holds so many.
        bool isGems = item.Index is ItemCode.Dia or ItemCode.BlueDia;
        // The larger bound is tested first: 3001 gems show a chest, 201 to 3000 a pouch, and 200
        // or fewer the usual icon.
        string? vessel = !isGems ? null : count > 3000 ? "chest" : count > 200 ? "pouch" : null;
        if (vessel is null) this.ShowItem(item.Index, icon_);
        else this.ShowWares(vessel, item.Icon, icon_);
        name_.text = item.ItemName.zorLevelString() + (isTotal ? $" {ShopLooks.Times(count)}" : "");
        count_.text =
            item.Index == ItemCode.Gold ? Utill.GetShortString(count)
            : isTotal ? InTotalText.zorSystemString()
            : ShopLooks.Times(count);
    }

    public void SetSize(float scale)
    {
        var size = icon_.GetComponent<LayoutElement>()!;
        // Smallest and preferred size are set alike, so the layout has one size to go by. Fill
        // calls this at each filling, or a slot would keep the larger scale of earlier goods.
        size.MinWidth = size.MinHeight = size.PreferredWidth = size.PreferredHeight = IconSize * scale;
    }
}
