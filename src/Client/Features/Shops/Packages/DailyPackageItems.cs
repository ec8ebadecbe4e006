/*
 * Draws packages that pay out day by day, with a cell for each step and marks for what was paid,
 * missed or is still to come. Refresh in the base class gets its state from Running, which is null
 * while the package can be bought, so all the marks are off then. The subclasses differ in how
 * they count the days left, and uPackageItem_boost adds the share of the current day with a button
 * to collect it. The cells are uPackageItem_packages_slot, used for days and for single goods
 * alike.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A package that brings something on each of its days, with all of them to be seen.</summary>
public abstract class DailyPackageItem : uPackageItem_price
{
    private const int DaysLeftText = 1020011;
    private const float LargestDay = 150;

    [Ui] private Transform days_;

    /// <summary>
    /// Handed to Show on every refresh together with days_, so the cells are kept between
    /// refreshes.
    /// </summary>
    private readonly List<uPackageItem_packages_slot> packageSlot_ = [];

    protected override bool ShowsGoods => false;

    /// <summary>The day that is marked among the others, counted from 1; 0 for none.</summary>
    protected virtual int Today => 0;

    /// <summary>Nothing once it is over and for sale again.</summary>
    protected CashShopProduct? Running => CanBuy ? null : Product;

    public override Box Look() => Offer(Column(Days(LargestDay).Grow()).Padded());

    public override void Refresh()
    {
        base.Refresh();
        var running = Running;
        // Without a running package the list is empty, so no day shows as missed.
        var missed = running?.GetUnrewared().ToList() ?? [];
        packageSlot_.Show(days_, Steps, (slot, step, i) =>
        {
            // Cells count from 0 and days from 1. With a RewardCount of 3, cells 0 to 2 are past,
            // which are days 1 to 3. A null count makes the comparison false.
            slot.Init(i + 1, step, isPast: i < running?.RewardCount, isMissed: missed.Contains(i + 1));
            // A Today of 0 marks no day and fades none.
            slot.Mark(isToday: i + 1 == Today, isLater: Today > 0 && i + 1 > Today);
        });
    }

    protected Box Days(float largest) => Cards(out days_, largest);

    /// <param name="today">1 when the day that was paid out last counts as left.</param>
    protected void CountDays(int today) => period_.text =
        Running is { } product ? string.Format(DaysLeftText.zorSystemString(), Steps.Count - product.RewardCount + today) : "";
}

/// <summary>A package that sends something every day, with the days that are left.</summary>
public class uPackageItem_remaindays : DailyPackageItem
{
    protected override void SetPeroid()
    {
        // Missing steps are just logged, and the count goes on with 0 of them.
        if (Steps.Count == 0) QelDebug.LogError($"Cannot find PackageTableList (CashShopTable.PackageCode: {cashShopTable_.PackageCode})");
        // With 30 steps and 10 paid out this gives 30 - 10 + 1 = 21.
        CountDays(today: 1);
    }
}

/// <summary>A package of a few days, each with its own share.</summary>
public class uPackageItem_packages : DailyPackageItem
{
    /// <summary>
    /// The day that was paid out last is over here, so 30 steps with 10 paid out leave 20.
    /// </summary>
    protected override void SetPeroid() => CountDays(today: 0);
}

/// <summary>A day of a package, or one of its goods, in any size: whose it is, what it brings and whether the player has it.</summary>
public class uPackageItem_packages_slot : QelUIScenelet, ILook
{
    private const float Line = 20, AmountHeight = 20, Later = 0.65f;

    [Ui] private QelText title_, count_;
    [Ui] private Image icon_;
    [Ui] private SceneObject objCompleted_, objunrewarded_, amount_, today_;
    [Ui] private CanvasGroup all_;

    /// <summary>
    /// The item shown at present, kept for the tooltip.
    /// </summary>
    private int item_;

    Box ILook.Look()
    {
        var cell = Place(
            Picture(out icon_).Inside(4, Line - 1, 4, AmountHeight + 4),
            Note(out title_).Center().Across(4, Line, 4, 4),
            Place(Value(out count_).Center().Inside()).As(out amount_).As(out Image ground).AtFoot(AmountHeight, 5, 5),
            ShopLooks.Stamp("check").Inside().As(out objCompleted_).Hidden(),
            ShopLooks.Stamp("close").Inside().As(out objunrewarded_).Hidden(),
            new Box("today").On("selected").Inside(-3, -3, -3, -3).As(out today_).Hidden()
        )
        .On("card")
        .As(out all_)
        .OnClick(OnTooltip);
        (ground.Color, ground.RaycastTarget) = (Theme.Ink with { A = 0.7f }, false);
        return cell;
    }

    public void Init(int day, PackageTable step, bool isPast, bool isMissed)
    {
        // Uses the sum of the step's goods where SumOf gives one, else the step's first reward.
        var (item, count) = ShopLooks.SumOf(ShopRules.GoodsOf(step)) ?? (step.RewardID01, step.RewardItemNum01);
        Show(item, count);
        title_.SetSystemString(uPackageItem_boost.DayText, day);
        // A missed day can be past as well, so the check is held back and only one of the two
        // stamps shows.
        objCompleted_.SetActive(isPast && !isMissed);
        objunrewarded_.SetActive(isMissed);
    }

    public void Mark(bool isToday, bool isLater)
    {
        today_.SetActive(isToday);
        all_.Alpha = isLater ? Later : 1;
    }

    public void ShowGoods(int item, int count)
    {
        // Single goods say their amount from 1 on, while a day's cell leaves out a plain 1.
        Show(item, count, least: 1);
        title_.text = ItemTable.GetData(item).ItemName.zorLevelString();
    }

    public void OnTooltip() => ItemHelper.OnItemTooltip(item_, false);

    /// <param name="least">A smaller amount isn't worth saying.</param>
    private void Show(int item, int count, int least = 2)
    {
        item_ = item;
        this.ShowItem(item, icon_);
        count_.text = Utill.GetShortString(count);
        amount_.SetActive(count >= least);
    }
}

/// <summary>A package whose share the player collects every day.</summary>
public class uPackageItem_boost : DailyPackageItem
{
    public const int DayText = Texts.Day;
    private const int RewardText = 1050092;
    /// <summary>
    /// Look gives the days a height of 2 * 76 + 8 = 160, enough for two rows of cells.
    /// </summary>
    private const float LargestShare = 124, Stamp = 76;

    [Ui] private QelText title_;
    [Ui] private Transform boostItem_;
    [Ui] private SceneObject receiveBtn_, receiveCompleteBtn_, detailBtn_;

    private readonly List<uPackageItem_packages_slot> shares_ = [];
    private PackageTable? step_;

    /// <summary>
    /// Day 1 is where the comparison with the start of the cycle gives 0. Without a running package
    /// it is 0, which marks no day.
    /// </summary>
    protected override int Today =>
        Running is { } running ? 1 + TimeHelper.GetUtcNow().GetDailyResetCompare(running.CycleStartTime, -1) : 0;

    public override Box Look() => Offer(Column(
            Heading(out title_).Center(),
            Cards(out boostItem_, LargestShare).Grow(),
            Row(
                    Button(null, "Shop.box").OnClick(OnDetail, 1).Neutral().As(out detailBtn_),
                    Button(OnReceiveReward, "Shop.claim").Main().Width(200).As(out receiveBtn_),
                    Tag(Label("tomorrow")).As(out receiveCompleteBtn_)
                )
                .Center(),
            Days(Stamp).Height(2 * Stamp + 8)
        )
        .Padded());

    public override void Refresh()
    {
        base.Refresh();
        var now = TimeHelper.GetUtcNow();
        var running = Running;
        // Before the purchase Today is 0, so the first day is taken and the player sees its share
        // in advance.
        int day = Math.Max(1, Today);
        // The comparison with true turns the null of a package that isn't running into false.
        bool isDue = running?.CanReward(now, day, null) == true;
        // Looks for the day in DetailCondition, not by place in the list, so there may be no step
        // for it.
        step_ = Steps.Find(step => step.DetailCondition == day);
        title_.text = running is null ? RewardText.zorSystemString() : string.Format(DayText.zorSystemString(), day);
        receiveBtn_.SetActive(isDue && step_ is not null);
        // Tomorrow is promised only while a later day remains: of 7 steps, day 6 shows it and day
        // 7 doesn't.
        receiveCompleteBtn_.SetActive(running is not null && !isDue && day < Steps.Count);
        detailBtn_.SetActive(BoxesOf(step_).Any());
        if (step_ is not null)
            shares_.Show(boostItem_, [.. ShopRules.GoodsOf(step_)], static (tile, goods, _) => tile.ShowGoods(goods.Item, goods.Count));
    }

    /// <summary>
    /// step_ can't be null on a press, because Refresh shows the button only when there is a step.
    /// </summary>
    public void OnReceiveReward() => Shop.RequestCashShopPackageReward(cashShopTable_.Index, step_!.Index, null);
    public void OnDetail(int number) => ShowBox(step_, number, "boost", showTip: true);
}
