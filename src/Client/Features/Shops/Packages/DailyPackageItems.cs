using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A package that sends something every day, with the days that are left.</summary>
public class uPackageItem_remaindays : uPackageItem_price
{
    public const int DaysLeftText = 1020011;

    protected override void SetPeroid()
    {
        if (Steps.Count == 0) QelDebug.LogError($"Cannot find PackageTableList (CashShopTable.PackageCode: {cashShopTable_.PackageCode})");
        period_.text =
            Product is { } product && !CanBuy ? string.Format(DaysLeftText.zorSystemString(), Steps.Count - product.RewardCount + 1) : "";
    }
}

/// <summary>A package of a few days, each with its own share.</summary>
public class uPackageItem_packages : uPackageItem_price
{
    private const int MostDays = 7;

    [Ui] private List<uPackageItem_packages_slot> packageSlot_;

    protected override bool ShowsGoods => false;

    /// <summary>Nothing once it is over and for sale again.</summary>
    private CashShopProduct? Running => CanBuy ? null : Product;

    public override Box Look() => Offer(Row(Several(out packageSlot_, MostDays)).Tight().Center());

    public override void Refresh()
    {
        base.Refresh();
        var missed = Running?.GetUnrewared().ToList() ?? [];
        foreach (var (i, slot) in packageSlot_.Index())
        {
            slot.SceneObject.SetActive(i < Steps.Count);
            if (i < Steps.Count) slot.Init(i + 1, Steps[i], isPast: i < Running?.RewardCount, isMissed: missed.Contains(i + 1));
        }
    }

    protected override void SetPeroid() =>
        period_.text = Running is { } product
            ? string.Format(uPackageItem_remaindays.DaysLeftText.zorSystemString(), Steps.Count - product.RewardCount)
            : "";
}

public class uPackageItem_packages_slot : QelUIScenelet, ILook
{
    [Ui] private QelText title_;
    [Ui] private Transform place_;
    [Ui] private SceneObject objCompleted_, objunrewarded_;

    private uItemCard? card_;

    Box ILook.Look() =>
        Plate(
                Note(out title_),
                Card(out place_, 76),
                Layers(Picture("check", 30).As(out objCompleted_), Picture("close", 30).As(out objunrewarded_)).Size(30)
            )
            .Padded(8)
            .Width(94)
            .Height(170);

    public void Init(int day, PackageTable step, bool isPast, bool isMissed)
    {
        title_.SetSystemString(uPackageItem_boost.DayText, day);
        ShopLooks.ShowCard(ref card_, place_, step.RewardID01, step.RewardItemNum01);
        objCompleted_.SetActive(isPast && !isMissed);
        objunrewarded_.SetActive(isMissed);
    }
}

/// <summary>A package whose share the player collects every day.</summary>
public class uPackageItem_boost : uPackageItem_price
{
    public const int DayText = Texts.Day;
    private const int RewardText = 1050092;

    [Ui] private QelText title_;
    [Ui] private ItemRow boostItem_;
    [Ui] private SceneObject receiveBtn_, receiveCompleteBtn_, detailBtn_;

    private PackageTable? step_;

    protected override bool ShowsGoods => false;
    protected override bool HasLargePicture => true;

    public override Box Look() => Offer(
        Column(
                Heading(out title_),
                Rewards(out boostItem_, 104),
                Row(Button(null, "Shop.box").OnClick(OnDetail, 1).Neutral().Height(42).As(out detailBtn_)).Center()
            )
            .Center(),
        Row(
                Button(OnReceiveReward, "Shop.claim").Main().Width(160).As(out receiveBtn_),
                Tag(Label("tomorrow")).As(out receiveCompleteBtn_)
            )
            .Hug());

    public override void Refresh()
    {
        base.Refresh();
        var now = TimeHelper.GetUtcNow();
        var running = CanBuy ? null : Product;
        int day = running is null ? 1 : 1 + now.GetDailyResetCompare(running.CycleStartTime, -1);
        bool isDue = running?.CanReward(now, day, null) == true;
        step_ = Steps.Find(step => step.DetailCondition == day);
        title_.text = running is null ? RewardText.zorSystemString() : string.Format(DayText.zorSystemString(), day);
        receiveBtn_.SetActive(isDue && step_ is not null);
        receiveCompleteBtn_.SetActive(running is not null && !isDue && day < Steps.Count);
        detailBtn_.SetActive(BoxesOf(step_).Any());
        if (step_ is not null) boostItem_.ShowRewards(ShopRules.GoodsOf(step_));
    }

    public void OnReceiveReward() => Shop.RequestCashShopPackageReward(cashShopTable_.Index, step_!.Index, null);
    public void OnDetail(int number) => ShowBox(step_, number, "boost", showTip: true);
}
