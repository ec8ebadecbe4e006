/*
 * Shows one tab of packages and lets the player leaf through the groups in it. Create makes the
 * panel from the path that PathOf finds, and Set must hand it its group before Show, as everything
 * after that reads PackageGroup. Show starts listening and draws; a refresh or a purchase draws
 * again until Hide. Drawing goes through Feed, which deals the products of the current page out to
 * the item widgets and then sets arrows and notices. The combo panel goes round Feed: it has one
 * widget, and its arrows walk through steps instead of pages.
 */
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Objects;
using QelNotify.Lobby;
using static Kit;
using TableType = uPackageItem_InfoPopup.Param.TableType;

/// <summary>The panel of one tab of packages. A tab's row names the template, and with it the kind of widget for its products.</summary>
public abstract partial class uPackageGroup : uFrameBase
{
    private const string ASSET_PATH = "package";

    [Ui] private SceneObject subscribeNotice_, subscribeNotice_nocash_, foot_;
    [Ui] protected SceneObject arrowLeft_, arrowRight_;

    private int currentPage_;

    public PackageGroup PackageGroup { get; private set; } = null!;

    protected abstract IReadOnlyList<uPackageItem> PackageItems { get; }

    /// <summary>Whether one widget gets all products of the tab at once.</summary>
    protected virtual bool IsUseCashShopTableList => false;

    /// <summary>Whether the widget says how long the offer stays, to the second.</summary>
    public virtual bool CountsDown => false;

    /// <summary>
    /// A tab without inner groups is its own page, since an index that finds nothing falls back to
    /// PackageGroup.
    /// </summary>
    private PackageGroup Page => PackageGroup.MissionPackageGroup.ElementAtOrDefault(currentPage_) ?? PackageGroup;

    /// <summary>
    /// Gives null if the path has no template or nothing was made from it, so the result has to be
    /// tested.
    /// </summary>
    public static uPackageGroup? Create(string path, Transform parent) =>
        Templates.Has(path) && UIManager.CreateUIObject(path, parent) is var made && made != null
            ? made.GetComponent<uPackageGroup>()
            : null;

    /// <summary>An edition without panels of its own has those of the first.</summary>
    public static string PathOf(PackageAdminTable tab)
    {
        string In(eResourceLocalizeType edition) => $"{ASSET_PATH}/{edition}/{tab.PrefabType}/{tab.PrefabType}";
        // Only the path of the current edition is tested; the Korean one is returned unseen, which
        // is why Create looks again.
        return In(Templates.Has(In(UILocalization.UILocalizeType)) ? UILocalization.UILocalizeType : eResourceLocalizeType.kor);
    }

    public void Set(PackageGroup group) => PackageGroup = group;

    /// <summary>What the window's title says already isn't said again.</summary>
    public void LeaveOutName(string title)
    {
        // Only widgets derived from uPackageItem_price have a name to hide; others are passed
        // over.
        foreach (var item in PackageItems.OfType<uPackageItem_price>()) item.LeaveOutName(title);
    }

    public override void Show()
    {
        Listen<RefreshPackageGroup>(OnRefresh);
        Listen<PurchaseCashShopItem>(OnPurchase);
        base.Show();
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh() => Feed(again: false);
    public virtual void RefreshUI() => Feed(again: true);

    public virtual void OnDetail()
    {
        // The popup tells about the first goods row of the page; with no rows nothing opens.
        if (Page.PackageGoods is not [var first, ..]) return;
        string name = ContentHelper.GetMailTableInfoOfType(first.MailType).MailTitle.zorSystemString();
        uPackageItem_InfoPopup.Open(new(TableType.PackageTable, first.Index), PackageGroup.PackageAdminTable.PrefabType, name);
    }

    public void OnSubScribe() => Qel.Consts.CashShopConst.OpenHelp();
    public void OnNextPackage() => Turn(1);
    public void OnPrevPackage() => Turn(-1);

    protected Box Around(Box items, Box? details) =>
        Column(
                items.Grow(),
                Row(
                        IconButton("back", OnPrevPackage).Size(40).As(out arrowLeft_),
                        IconButton("next", OnNextPackage).Size(40).As(out arrowRight_),
                        details?.Neutral().Width(uPackageItem_price.PosterWidth).Height(40),
                        Space(),
                        Note("Shop.terms").OnClick(OnSubScribe).As(out subscribeNotice_),
                        Note("Shop.noReturn").As(out subscribeNotice_nocash_)
                    )
                    .Height(40)
                    .As(out foot_)
            )
            .Gap(12);

    protected virtual void Turn(int by)
    {
        // With three groups the page stays within 0 and 2. With none the inner Max turns -1 into
        // 0, because Math.Clamp throws when its upper bound lies below the lower one.
        currentPage_ = Math.Clamp(currentPage_ + by, 0, Math.Max(0, PackageGroup.MissionPackageGroup.Count - 1));
        RefreshUI();
    }

    protected void SetNoticeText()
    {
        bool isKorean = GlobalDataConfig.Language == eLocalize.kor;
        // Outside Korean the foot stays only for panels that don't count down. In the layout of
        // Around the arrows lie in this row, so they vanish with it. In Korean just one of the two
        // notices shows, depending on whether the page has a cash type.
        foot_.SetActive(isKorean || !CountsDown);
        subscribeNotice_.SetActive(isKorean && Page.HasCashType);
        subscribeNotice_nocash_.SetActive(isKorean && !Page.HasCashType);
    }

    private void Feed(bool again)
    {
        var (tab, products) = (Page.PackageAdminTable, Page.LinkCashShops);
        foreach (var (i, item) in PackageItems.Index())
        {
            // Widgets beyond the end of the list repeat the last product: with two products and
            // four widgets, the third and fourth both get products[1]. The list needs at least one
            // row.
            var product = products[Math.Min(i, products.Count - 1)];
            if (IsUseCashShopTableList && again) item.RefreshUI(tab, products);
            else if (IsUseCashShopTableList) item.Init(tab, products);
            else if (again) item.RefreshUI(product);
            else item.Init(product);
        }
        arrowLeft_.SetActive(currentPage_ > 0);
        // Without inner groups 0 + 1 < 0 fails, so both arrows are hidden.
        arrowRight_.SetActive(currentPage_ + 1 < PackageGroup.MissionPackageGroup.Count);
        SetNoticeText();
    }

    private void OnRefresh(RefreshPackageGroup _) => RefreshUI();
    private void OnPurchase(PurchaseCashShopItem _) => RefreshUI();
}

/// <summary>Steps that are bought in order, of which one is chosen.</summary>
[Template("package/kor/combo/combo")]
public class uPackageGroup_combo : uPackageGroup, ILook
{
    private const int EarlierFirstText = 1050079;

    [Ui] private uPackageItem_combo item_;

    /// <summary>
    /// The step that is shown, and the first one that can be bought. They are equal after a
    /// refresh; only the first moves with the arrows and clicks.
    /// </summary>
    private int currentIndex_, possibleIndex_;

    protected override IReadOnlyList<uPackageItem> PackageItems => [item_];
    private int Last => PackageGroup.LinkCashShops.Count - 1;

    Box ILook.Look() => Around(Widget(out item_), Button(OnDetail, "steps"));

    public override void Refresh()
    {
        // With the first two of four steps bought, this gives 2. When nothing can be bought
        // FindIndex gives -1, and the last step is shown. RefreshUI comes here too, so a purchase
        // moves the choice on to the next step.
        int first = PackageGroup.LinkCashShops.FindIndex(static row => Qel.Logics.CashShop.instance.IsPossibleBuy(row.Index));
        currentIndex_ = possibleIndex_ = first < 0 ? Last : first;
        item_.MayBuy = IsNext;
        // A turn by 0 keeps the index and draws the widget, the stairs and the arrows.
        Turn(0);
        SetNoticeText();
    }

    public override void RefreshUI() => Refresh();

    public override void OnDetail()
    {
        // Each product gives only its first step row to the popup.
        var steps = PackageGroup.LinkCashShops.SelectMany(static row => Qel.Shared.ShopRules.StepsOf(row).Take(1)).ToList();
        var param = uPackageItem_InfoPopup.Param.Pop();
        param.tableInfoes.AddRange(
            steps.Select(static step => new uPackageItem_InfoPopup.Param.TableInfo(TableType.PackageTable, step.Index))
        );
        (param.tableInfo, param.isCombo) = (new(TableType.PackageTable, steps.FirstOrDefault()?.RewardID01 ?? 0), true);
        param.folder = PackageGroup.PackageAdminTable.PrefabType;
        UIManager.OpenUI(eUIType.lobby_ComboInfoPopup, param);
    }

    protected override void Turn(int by)
    {
        currentIndex_ = Math.Clamp(currentIndex_ + by, 0, Last);
        item_.Init(PackageGroup.LinkCashShops[currentIndex_]);
        // Comes after Init, because ShowStairs fills the period text only if Init left it empty.
        // The difference is taken at the click: choosing step 3 while 1 is shown turns by 2.
        item_.ShowStairs(PackageGroup.LinkCashShops, currentIndex_, step => Turn(step - currentIndex_));
        arrowLeft_.SetActive(currentIndex_ > 0);
        arrowRight_.SetActive(currentIndex_ < Last);
    }

    private bool IsNext()
    {
        // With possibleIndex_ at 2, step 3 gets the note and is refused. Steps before 2 pass here,
        // and the widget's own CanBuy test decides on them.
        if (currentIndex_ > possibleIndex_) Dialog.Note(EarlierFirstText);
        return currentIndex_ <= possibleIndex_;
    }
}
