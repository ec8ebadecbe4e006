/*
 * Shows one package group at a time on a stage. PackageStage.Show finds the panel by the path of
 * the group's admin table, creates it under contents_ and fills it; the concrete panels differ by
 * template, by the item widget they hold and by a few flags. The stage hangs on currentGroup_,
 * which is null while nothing is shown, and Release has to clear the old panel away before another
 * takes its place. A tick each second rewrites the period below.
 */
using Host;
using static Kit;

/// <summary>A panel with one widget of a kind.</summary>
public abstract class PackagePanel<TItem> : uPackageGroup, ILook where TItem : uPackageItem
{
    [Ui] private TItem item_;

    /// <summary>
    /// Look has to run first, since that is what fills item_.
    /// </summary>
    protected override IReadOnlyList<uPackageItem> PackageItems => [item_];

    /// <summary>Steps and days show their goods themselves.</summary>
    protected virtual bool HasDetails => false;

    Box ILook.Look() => Around(Widget(out item_), HasDetails ? Button(OnDetail, "Shop.contents") : null);
}

[Template("package/kor/basket/basket")]
public class uPackageContents_Default : PackagePanel<uPackageItem_price>
{
    protected override bool HasDetails => true;
}

[Template("package/kor/calendar/calendar")]
public class uPackageContents_Calendar : PackagePanel<uPackageItem_remaindays>;

[Template("package/kor/week/week")]
public class uPackageContents_Connection : PackagePanel<uPackageItem_packages>;

[Template("package/kor/boost/boost")]
public class uPackageContents_Boost : PackagePanel<uPackageItem_boost>;

[Template("package/kor/diary/diary")]
public class uPackageContents_Diary : PackagePanel<uPackageItem_growth>;

[Template("package/kor/timed/timed")]
public class uPackageContents_Timed : PackagePanel<uPackageItem_timeEvent>
{
    protected override bool HasDetails => true;
}

[Template("package/kor/pedlar/pedlar")]
public class uPackageContents_AfterHours : PackagePanel<uPackageItem_checkCondition>
{
    public override bool CountsDown => true;
}

[Template("package/kor/pass/pass")]
public class uPackageContents_Pass : PackagePanel<uPackageItem_growth_JPN>
{
    protected override bool IsUseCashShopTableList => true;
}

/// <summary>Holds the panel of the chosen tab, and says for how long it is on sale.</summary>
public class PackageStage : QelUIScenelet, ILook
{
    /// <summary>The height of the panel, which stays clear of the bar at the top.</summary>
    public const float PopupHeight = 566;

    [Ui] private Transform contents_;
    [Ui] private QelText period_;

    private uPackageGroup? currentGroup_;

    public CashShopTable? MainProduct => currentGroup_ == null ? null : currentGroup_.PackageGroup.MainCashShopTable;

    /// <summary>The period stands below what lies beside the poster.</summary>
    Box ILook.Look()
    {
        var period = Note(out period_).Center().AtFoot(24, 0, 8);
        // Moves the left edge in by the poster's width, so the text is centred over the rest and
        // not over the whole stage.
        period.Element.Rect.OffsetMin += new System.Numerics.Vector2(uPackageItem_price.PosterWidth, 0);
        return Layers(Layers().As(out contents_), Place(period));
    }

    /// <param name="title">Of the window.</param>
    public void Show(Qel.Objects.PackageGroup group, string title = "")
    {
        // This clears the period too, so a group for which no panel can be created leaves an empty
        // stage and not the old offer.
        Release();
        string path = uPackageGroup.PathOf(group.PackageAdminTable);
        if ((currentGroup_ = uPackageGroup.Create(path, contents_)) == null)
        {
            QelDebug.LogError($"Current Group is null! [ path : {path} ]");
            return;
        }
        currentGroup_.Set(group);
        currentGroup_.Show();
        currentGroup_.LeaveOutName(title);
        ShowPeriod(group.MainCashShopTable);
    }

    public void Release()
    {
        period_.text = "";
        if (currentGroup_ == null) return;
        currentGroup_.Hide();
        Destroy(currentGroup_.SceneObject);
        currentGroup_ = null;
    }

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);
    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // MainProduct is null while no panel is up, so such ticks change nothing.
        if (tick.IsSecond() && MainProduct is { } product) ShowPeriod(product);
    }

    /// <summary>
    /// A panel that counts down, such as uPackageContents_AfterHours, has a time of its own, so the
    /// text here stays empty.
    /// </summary>
    private void ShowPeriod(CashShopTable product) =>
        period_.text = currentGroup_ is { CountsDown: true } ? "" : ShopLooks.PeriodOf(product);
}
