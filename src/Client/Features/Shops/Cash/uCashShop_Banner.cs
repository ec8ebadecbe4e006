using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Banner = Qel.Logics.Banner;

[Template("uis/kor/lobby/shopmain_cashshop_bannerlist")]
public class uShopMain_CashShop_BannerList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uCashShop_Banner> scroll_;

    private List<int> bannerTableIndexList_ = [];

    Box ILook.Look() => ListOf(out scroll_);

    public void Init()
    {
        Show();
        Listen<RefreshCashShopBanner>(OnRefresh);
        Banner.instance.ListUpBannerTables(BannerType.Shop);
        bannerTableIndexList_ = Banner.instance.GetBannerTables().ConvertAll(static row => row.Index);
        scroll_.ShowAll(bannerTableIndexList_.Count, OnCallback_ScrollItemSetup);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnRefresh(RefreshCashShopBanner _) => Init();
    private void OnCallback_ScrollItemSetup(int index, uCashShop_Banner slot) => slot.Init(bannerTableIndexList_[index]);
}

/// <summary>Shows a package with the best of what it brings, and leads to it.</summary>
[Template("uis/kor/lobby/cashshop_banner")]
public class uCashShop_Banner : QelUIScenelet, ILook
{
    private const int MostCards = 3;

    [Ui] private Image picture_;
    [Ui] private QelText name_, about_, period_;
    [Ui] private SceneObject periodTag_;
    [Ui] private ItemRow goods_;

    private BannerTable? banner_;

    Box ILook.Look() => Strip(Row(Picture(out picture_, size: 84)).On("well").Center().Size(100),
        Column(Heading(out name_).Tint(Theme.Gold), Paragraph(out about_).Left(), Tag(Label(out period_)).As(out periodTag_)).Tight().Left().Grow(),
        Rewards(out goods_, 66).Right().Width(220), Picture("next", 26)).Height(118).OnClick(OnClick);

    public void Init(int bannerTableIndex)
    {
        if ((banner_ = BannerTable.table_.FindData(bannerTableIndex)) is null)
        {
            QelDebug.LogError($"BannerTable is null! [ index : {bannerTableIndex} ]");
            return;
        }
        var product = CashShopTable.GetData(PackageAdminTable.GetData(banner_.ContentsValue).CashShopIndex01);
        QelIcon?.GetIcon(product.IconFolder, product.Icon, picture_);
        name_.SetLevelString(product.GoodsName);
        about_.SetLevelString(product.GoodsDes);
        goods_.ShowRewards(uPackageItem_price.AllGoodsOf(product).Take(MostCards));
        SetPeriod();
    }

    public void OnClick()
    {
        if (banner_?.eContents != TownContents.Package) return;
        if (PackageAdminTable.table_.FindData(banner_.ContentsValue) is { } package) ContentHelper.SelectPackage(package);
        else QelDebug.LogError($"PackageAdminTable is null! [ index : {banner_.ContentsValue} ]");
    }

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);
    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent _)
    {
        if (SetPeriod() <= TimeSpan.Zero) RefreshCashShopBanner.TempInstance.BroadCast();
    }

    /// <summary>Gives the time that is left, if the banner has an end.</summary>
    private TimeSpan? SetPeriod()
    {
        TimeSpan? left = banner_ is { eLiveCheck: LiveCheck.Test or LiveCheck.Live, EndTime: not ShopRules.NoDate }
            ? TimeHelper.GetUtcRemainTime(TimeHelper.ConvertToDateTime(banner_.EndTime)) : null;
        periodTag_.SetActive(left > TimeSpan.Zero);
        if (left > TimeSpan.Zero) period_.SetSystemString(ShopLooks.LeftText, TimeHelper.GetRemainText(left.Value));
        return left;
    }
}
