/*
 * Advertises the first seven-day package in a strip that other screens hold. Init looks up the
 * group, fills name, picture, goods and button, and starts the listening; without a group the
 * strip is hidden. OnFrame switches between the narrow and the wide form as the width passes
 * RoomForGoods, and a tick each second calls Init again while the package can't be bought.
 * Subclasses change the form through Arrange and RoomForGoods, while packageGroup_ and isWide_
 * carry the state.
 */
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

    /// <summary>From this width on the goods lie there too, and the strip is higher.</summary>
    protected virtual float RoomForGoods => 640;

    private const float GoodsSize = 62, HighWithGoods = 128;

    /// <summary>How much larger than the strip its picture is, as shares of its height: one sees whoever sells from near.</summary>
    private const float Above = 0.19f, Below = 0.23f;

    /// <summary>The share of the width behind the words, where the place is darker, and the same beside goods.</summary>
    private const float Words = 0.66f, WordsAndGoods = 0.46f;

    private static readonly Color shade = Color.Hex("4A1030") with { A = 0.9f };

    [Ui] private SceneObject Advertising_, between_, dusk_;
    [Ui] private ToggleBG buyPossibleToggleBg_;
    [Ui] private QelText name_, remainTime_;
    [Ui] private CoverImage picture_;
    [Ui] private ItemRow goods_;

    private bool isWide_;

    private PackageGroup? packageGroup_;

    private static CashShop Shop => CashShop.instance;
    /// <summary>
    /// True without a group too, so callers that need a product test packageGroup_ themselves.
    /// </summary>
    private bool CanBuy => packageGroup_ is null || Shop.IsPossibleBuy(packageGroup_.MainCashShopID);

    Box ILook.Look()
    {
        // Anchors beyond 0 and 1 make the picture 1 + 0.19 + 0.23 = 1.42 times as high as its
        // place; Clipped cuts off what sticks out.
        var people = new Box("people").As(out picture_).Inside();
        (people.Element.Rect.AnchorMin, people.Element.Rect.AnchorMax) = (new(0, -Below), new(1, 1 + Above));
        var dusk = new Box("dusk").On("stripe-left").Tint(shade).Inside().As(out dusk_);
        dusk_.Rect.AnchorMax = new(Words, 1);
        (picture_.RaycastTarget, dusk.Element.GetComponent<Image>()!.RaycastTarget) = (false, false);
        var banner = Place(Place(people, dusk).Clipped().Inside(5, 5, 5, 5), new Box("frame").On("gilt").Inside());
        // Advertising_ is the box within the column and not the root, so hiding it leaves the root
        // itself active.
        return Column(Arrange(banner).As(out Advertising_));
    }

    /// <summary>
    /// An override has to place GoodsName, Goods, Between and Way, because Init and OnFrame use the
    /// fields that these fill.
    /// </summary>
    protected virtual Box Arrange(Box banner)
    {
        var words = Column(
                Row(GoodsName().Grow(), new Box("belowCross").Width(20)),
                Row(Goods(), Between(), Way(Button(OnPurchase).WithIcon("shop").Main().Padded(8), 190, 50)).Left()
            )
            .Tight()
            .Left();
        words.Element.GetComponent<LayoutGroup>()!.Padding = new(22, 18, 10, 10);
        return Layers(banner, words)
            .Height(High)
            .Over(IconButton("close", OnClose).Danger().Size(40), Alignment.UpperRight, inset: -6);
    }

    protected Box GoodsName() => Heading(out name_).Edged().Left();

    protected Box Between() => Space().As(out between_).Hidden();

    /// <summary>
    /// Room for three goods, 3 * 62 + 16 = 202, to match the three that Init takes. Hidden until
    /// OnFrame finds the strip wide.
    /// </summary>
    protected Box Goods() => Rewards(out goods_, GoodsSize).Left().Width(3 * GoodsSize + 16).Hidden();

    /// <summary>The way to the package, or when it is back.</summary>
    protected Box Way(Box button, float width, float height) =>
        Either(
                out buyPossibleToggleBg_,
                button.Height(height),
                Row(Note(out remainTime_).Center().Grow()).On("glass").Height(height).OnClick(OnPurchase)
            )
            .Width(width)
            .Height(height);

    /// <summary>
    /// Can run again at any time to refresh. The admin table is prepared only while no group is
    /// held, so the refreshes by the second skip that step.
    /// </summary>
    public void Init()
    {
        if (packageGroup_ is null) Shop.InitPackageAdminTable();
        packageGroup_ = Shop.GetPackageGroupOfPackageItemType(ExhibitionValue.Default, PackageItemType.After_7Days).FirstOrDefault();
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Advertising_.SetActive(packageGroup_ is not null);
        if (packageGroup_ is null) return;
        var product = packageGroup_.MainCashShopTable;
        name_.SetLevelString(product.GoodsName);
        OfferLooks.ShowOnBanner(picture_, OfferLooks.Of(product), isWide_);
        goods_.ShowRewards(uPackageItem_price.AllGoodsOf(product).Take(3));
        buyPossibleToggleBg_.OnToggle(CanBuy);
        // The waiting text lies on the other face of the toggle, so it is written only when that
        // face is shown.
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
            var wish = new uShop_Package_Popup.ShownProduct(menu, product);
            // The popup opens from the callback, once the product list has been requested, and
            // gets the menu and product to show.
            CashShop.StartCoroutine(Shop.RequsetShopProductList(() => UIManager.OpenUI(eUIType.lobby_ShopPackage_Popup, wish)));
        }
    }

    protected override void OnFrame()
    {
        bool isWide = SceneObject.Rect.Size.X >= RoomForGoods;
        // Goes on only when the width has crossed the limit. Without a group isWide_ is left
        // alone, so the change is still made in a later frame once there is one.
        if (isWide == isWide_ || packageGroup_ is null) return;
        isWide_ = isWide;
        goods_.SceneObject.SetActive(isWide);
        between_.SetActive(isWide);
        dusk_.Rect.AnchorMax = new(isWide ? WordsAndGoods : Words, 1);
        var size = Advertising_.GetComponent<LayoutElement>()!;
        // At 680 wide the base strip passes its limit of 640 and grows from 104 to 128.
        size.MinHeight = size.PreferredHeight = isWide ? HighWithGoods : High;
        OfferLooks.ShowOnBanner(picture_, OfferLooks.Of(packageGroup_.MainCashShopTable), isWide);
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        // Makes the next Init prepare the admin table again.
        packageGroup_ = null;
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // While the package can't be bought, each second renews the time. When it becomes
        // available the toggle is still off, which brings one more Init to turn it on, and then
        // the refreshes stop. A closed strip is left out, as Init would show it again.
        if (tick.IsSecond() && Advertising_.ActiveSelf && (!CanBuy || !buyPossibleToggleBg_.IsOn)) Init();
    }
}
