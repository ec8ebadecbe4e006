using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Banner = Qel.Logics.Banner;
using CashShop = Qel.Logics.CashShop;

/// <summary>The first offer large, the others below it.</summary>
[Template("uis/kor/lobby/shopmain_cashshop_bannerlist")]
public class uShopMain_CashShop_BannerList : uFrameBase, ILook
{
    [Ui] private uCashShop_Offer first_;
    [Ui] private InfiniteScroll<uCashShop_Banner> scroll_;

    private List<int> bannerTableIndexList_ = [];

    Box ILook.Look() => Column(WideAsEntries(Widget(out first_), above: 8), ListOf(out scroll_).Tint(Color.Clear)).Flush();

    public void Init()
    {
        Show();
        Listen<RefreshCashShopBanner>(OnRefresh);
        Banner.instance.ListUpBannerTables(BannerType.Shop);
        bannerTableIndexList_ = Banner.instance.GetBannerTables().ConvertAll(static row => row.Index);
        first_.SceneObject.SetActive(bannerTableIndexList_.Count > 0);
        if (bannerTableIndexList_.Count > 0) first_.Init(bannerTableIndexList_[0]);
        scroll_.ShowAll(Math.Max(0, bannerTableIndexList_.Count - 1), OnCallback_ScrollItemSetup);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnRefresh(RefreshCashShopBanner _) => Init();
    private void OnCallback_ScrollItemSetup(int index, uCashShop_Banner slot) => slot.Init(bannerTableIndexList_[index + 1]);
}

[Template("uis/kor/lobby/cashshop_banner")]
public class uCashShop_Banner : ShopBanner, ILook, IFillsLines
{
    [Ui] private Showcase stage_;

    Box ILook.Look() =>
        Plate(
                Showcase
                    .Build(out stage_)
                    .Height(106)
                    .Over(Tag(Label(out period_)).As(out periodTag_), Alignment.UpperRight, inset: 4),
                Value(out name_).Tint(Theme.Gold).Center().Height(28),
                Note(out about_).Center().Height(36),
                ShopLooks.OfferButton(OnClick, out canBuy_, out price_, out priceIcon_, 44)
            )
            .Width(234)
            .Height(236)
            .OnClick(OnClick);

    protected override void Show(CashShopTable product)
    {
        base.Show(product);
        stage_.Show(product);
    }
}

/// <summary>The one offer that the shop opens with.</summary>
[Template("uis/kor/lobby/cashshop_offer")]
public class uCashShop_Offer : ShopBanner, ILook
{
    private const float High = 228, WordsWidth = 430;

    [Ui] private ItemRow goods_;
    [Ui] private Image scene_;

    Box ILook.Look() =>
        Row(
                Column(
                        Title(out name_).Left().Edged(),
                        Paragraph(out about_).Left().Edged(),
                        Rewards(out goods_, 66).Left(),
                        Row(
                                ShopLooks.OfferButton(OnClick, out canBuy_, out price_, out priceIcon_, 54).Width(250),
                                Tag(Label(out period_)).As(out periodTag_)
                            )
                            .Left()
                    )
                    .Gap(7)
                    .Pad(26, 8)
                    .Width(WordsWidth),
                Space()
            )
            .On("well")
            .Pad(0, 0)
            .Height(High)
            .Before(out scene_, dusk: 0.8f, duskShare: 0.62f)
            .OnClick(OnClick);

    protected override void Show(CashShopTable product)
    {
        base.Show(product);
        OfferLooks.ShowOnBanner(scene_.GetComponent<CoverImage>()!, OfferLooks.Of(product));
        goods_.ShowRewards(uPackageItem_price.AllGoodsOf(product).Take(MostCards));
    }
}

/// <summary>Shows a package and leads to it.</summary>
public abstract class ShopBanner : QelUIScenelet
{
    protected const int MostCards = 4;

    [Ui] protected Image priceIcon_;
    [Ui] protected QelText name_, about_, period_, price_;
    [Ui] protected SceneObject periodTag_;
    [Ui] protected ToggleBG canBuy_;

    private BannerTable? banner_;

    public void Init(int bannerTableIndex)
    {
        if ((banner_ = BannerTable.table_.FindData(bannerTableIndex)) is null)
        {
            QelDebug.LogError($"BannerTable is null! [ index : {bannerTableIndex} ]");
            return;
        }
        var package = PackageAdminTable.GetData(banner_.ContentsValue);
        // Of several that follow each other the next one, of a pass what it costs.
        Show(package.CashShopIndex.Where(static index => index > 0).Select(CashShopTable.GetData)
            .FirstOrDefault(static product => product.eWealthType != WealthType.Free && CashShop.instance.IsPossibleBuy(product.Index))
            ?? CashShopTable.GetData(package.CashShopIndex01));
        SetPeriod();
    }

    public void OnClick()
    {
        if (banner_?.eContents != TownContents.Package) return;
        if (PackageAdminTable.table_.FindData(banner_.ContentsValue) is { } package) ContentHelper.SelectPackage(package);
        else QelDebug.LogError($"PackageAdminTable is null! [ index : {banner_.ContentsValue} ]");
    }

    protected virtual void Show(CashShopTable product)
    {
        name_.SetLevelString(product.GoodsName);
        about_.SetLevelString(product.GoodsDes);
        ShopLooks.ShowPrice(QelIcon, product, price_, priceIcon_);
        canBuy_.OnToggle(CashShop.instance.IsPossibleBuy(product.Index));
    }

    protected override void OnEnabled()
    {
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<PurchaseCashShopItem>(_ => Init(banner_?.Index ?? 0));
    }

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
        if (left > TimeSpan.Zero) period_.text = TimeHelper.GetLeftText(left.Value);
        return left;
    }
}
