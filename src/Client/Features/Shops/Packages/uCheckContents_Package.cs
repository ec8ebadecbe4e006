using Host;
using Qel.Helpers;
using Qel.Objects;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>A strip for other screens that leads to the seven-day package.</summary>
[Template("uis/kor/lobby/checkcontents_package")]
public partial class uCheckContents_Package : QelUIScenelet, ILook
{
    private const int BackInText = 11000491;
    public const float High = 104;

    private const float RoomForGoods = 640, GoodsSize = 50;

    /// <summary>Where the picture begins, and where it has come out of the ground, as shares of the width.</summary>
    private const float People = 0.6f, PeopleAlone = 0.76f;

    private static readonly Color ground = Color.Hex("8C2444");

    [Ui] private SceneObject Advertising_;
    [Ui] private ToggleBG buyPossibleToggleBg_;
    [Ui] private QelText name_, remainTime_;
    [Ui] private CoverImage picture_;
    [Ui] private ItemRow goods_;

    private PackageGroup? packageGroup_;

    private static CashShop Shop => CashShop.instance;
    private bool CanBuy => packageGroup_ is null || Shop.IsPossibleBuy(packageGroup_.MainCashShopID);

    Box ILook.Look()
    {
        var people = new Box("people").As(out picture_).Inside(0, 5, 5, 5);
        var dusk = new Box("dusk").On("stripe-left").Tint(ground).Inside(0, 5, 0, 5);
        var sheet = new Box("sheet").As(out Image plain).Inside(5, 5, -2, 5);
        people.Element.Rect.AnchorMin = new(People, 0);
        (dusk.Element.Rect.AnchorMin, dusk.Element.Rect.AnchorMax) = (new(People, 0), new(PeopleAlone, 1));
        (plain.Color, plain.Rect.AnchorMax) = (ground, new(People, 1));
        (picture_.RaycastTarget, plain.RaycastTarget, dusk.Element.GetComponent<Image>()!.RaycastTarget) = (false, false, false);
        var banner = Place(people, dusk, sheet, new Box("frame").On("gilt").Inside());
        var words = Column(
                Row(Heading(out name_).Edged().Left().Grow(), new Box("belowCross").Width(20)),
                Row(
                        Either(
                                out buyPossibleToggleBg_,
                                Button(OnPurchase).WithIcon("shop").Main().Padded(8).Height(50),
                                Note(out remainTime_).Center().OnClick(OnPurchase)
                            )
                            .Width(190)
                            .Height(50),
                        Rewards(out goods_, GoodsSize).Left().Width(3 * GoodsSize + 16).Hidden(),
                        Space()
                    )
                    .Left()
            )
            .Tight()
            .Left();
        words.Element.GetComponent<LayoutGroup>()!.Padding = new(22, 18, 10, 10);
        return Column(
            Layers(banner, words)
                .Height(High)
                .Over(IconButton("close", OnClose).Size(40), Alignment.UpperRight, inset: -6)
                .As(out Advertising_)
        );
    }

    public void Init()
    {
        if (packageGroup_ is null) Shop.InitPackageAdminTable();
        packageGroup_ = Shop.GetPackageGroupOfPackageItemType(ExhibitionValue.Default, PackageItemType.After_7Days).FirstOrDefault();
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Advertising_.SetActive(packageGroup_ is not null);
        if (packageGroup_ is null) return;
        var product = packageGroup_.MainCashShopTable;
        name_.SetLevelString(product.GoodsName);
        OfferLooks.ShowAcross(picture_, OfferLooks.Of(product));
        picture_.Upwards = 1;
        goods_.ShowRewards(uPackageItem_price.AllGoodsOf(product).Take(3));
        buyPossibleToggleBg_.OnToggle(CanBuy);
        if (!CanBuy) remainTime_.SetSystemString(BackInText, TimeHelper.GetRemainText(Shop.GetPeroid(packageGroup_.MainCashShopID)));
    }

    public void OnClose() => Advertising_.SetActive(false);

    public void OnPurchase()
    {
        if (packageGroup_ is not { MainCashShopID: var product }) return;
        if (!CanBuy)
            Dialog.Note(Texts.NotForSaleNow);
        else if (Shop.GetCashShopMenuInfoOfCashShopId(product) is not { } menu)
            QelDebug.LogError($"cashShopMenuinfo is null! [ cashShopId : {product} ]");
        else
        {
            var wish = new uShop_Package_Popup.Wish(menu, product);
            CashShop.StartCoroutine(Shop.RequsetShopProductList(() => UIManager.OpenUI(eUIType.lobby_ShopPackage_Popup, wish)));
        }
    }

    /// <summary>Where there is room for them.</summary>
    protected override void OnFrame() => goods_.SceneObject.SetActive(SceneObject.Rect.Size.X >= RoomForGoods);

    protected override void OnDisabled()
    {
        ListenNoMore();
        packageGroup_ = null;
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.IsSecond() && Advertising_.ActiveSelf && (!CanBuy || !buyPossibleToggleBg_.IsOn)) Init();
    }
}
