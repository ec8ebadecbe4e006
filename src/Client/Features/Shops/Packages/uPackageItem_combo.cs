using Host;
using Qel.Shared;
using static Kit;

/// <summary>One step of a combo, with its goods in one row or two.</summary>
public class uPackageItem_combo : uPackageItem_price
{
    private const int remainingCountFormatIndex = 1050069, MostOnTop = 3, MostBelow = 4, Many = 5;

    [Ui] private List<uComboPackageRewardSlot> rewardSlotsTop_, rewardSlotsBottom_;
    [Ui] private SceneObject rewardGroupBottom_, detailBtn_;

    /// <summary>Asked before a purchase: a step may have to wait for the one before it.</summary>
    public Func<bool>? MayBuy { get; set; }

    protected override bool ShowsGoods => false;
    protected override bool HasLargePicture => Goods.Count < Many;
    private List<(int Item, int Count)> Goods => [.. Steps.Take(1).SelectMany(ShopRules.GoodsOf)];

    public override Box Look() => Offer(
        Column(
                Row(Several(out rewardSlotsTop_, MostOnTop)).Center(),
                Row(Several(out rewardSlotsBottom_, MostBelow)).Center().As(out rewardGroupBottom_)
            )
            .Tight()
            .Center(),
        Button(null, "Shop.box").OnClick(OnDetail, 1).Neutral().As(out detailBtn_));

    public override void Init(CashShopTable product)
    {
        base.Init(product);
        var rewards = Goods;
        int onTop = rewards.Count >= Many ? MostOnTop : 2;
        Fill(rewardSlotsTop_, [.. rewards.Take(onTop)], rewards.Count <= 2 ? 1.5f : 1);
        Fill(rewardSlotsBottom_, [.. rewards.Skip(onTop)], 1);
        rewardGroupBottom_.SetActive(rewards.Count > onTop);
        detailBtn_.SetActive(BoxesOf(Steps.FirstOrDefault()).Any());
    }

    public override void OnBuy()
    {
        if (MayBuy?.Invoke() != false) base.OnBuy();
    }

    public void OnDetail(int number) => ShowBox(Steps.FirstOrDefault(), number, "package_equipment", showTip: false);

    protected override void SetPeroid() => period_.text = cashShopTable_.LimitValue < 2 ? ""
        : string.Format(remainingCountFormatIndex.zorSystemString(), cashShopTable_.LimitValue - Shop.GetBuyCount(cashShopTable_.Index));

    private static void Fill(List<uComboPackageRewardSlot> slots, List<(int Item, int Count)> rewards, float scale)
    {
        foreach (var (i, slot) in slots.Index())
        {
            slot.SceneObject.SetActive(i < rewards.Count);
            if (i >= rewards.Count) continue;
            slot.Init(new(ItemTable.GetData(rewards[i].Item), rewards[i].Count));
            slot.SetSize(scale);
        }
    }
}

[Template("uis/kor/lobby/comborewardslot")]
public class uComboPackageRewardSlot : uFrameBase, ILook
{
    private const int InTotalText = 9999972, IconSize = 56;

    [Ui] private Image icon_;
    [Ui] private QelText name_, count_;

    Box ILook.Look() => Plate(Picture(out icon_, size: IconSize), Note(out name_).Center(), Value(out count_)).Flush().Padded(6).Width(160);

    public void Init(Qel.Objects.Item.ItemInfo reward)
    {
        var (item, count) = (reward.ItemTable!, reward.Count);
        bool isTotal = item.eSubType == ItemSubType.Package && item.Icon.Contains("LegendOverCheck_", StringComparison.Ordinal);
        this.ShowItem(item.Index, icon_);
        name_.text = item.ItemName.zorLevelString() + (isTotal ? $" {ShopLooks.Times(count)}" : "");
        count_.text =
            item.Index == ItemCode.Gold ? Utill.GetNumericString(count)
            : isTotal ? InTotalText.zorSystemString()
            : ShopLooks.Times(count);
    }

    public void SetSize(float scale)
    {
        var size = icon_.GetComponent<LayoutElement>()!;
        size.MinWidth = size.MinHeight = size.PreferredWidth = size.PreferredHeight = IconSize * scale;
    }
}
