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
    /// <summary>Without the bag, which reaches over it.</summary>
    public const float High = 104;

    private const float RoomForGoods = 520, BagSize = 140, GoodsSize = 50;

    private static readonly Color ground = Color.Hex("A8304E");

    [Ui] private SceneObject Advertising_;
    [Ui] private ToggleBG buyPossibleToggleBg_;
    [Ui] private QelText name_, remainTime_;
    [Ui] private Image picture_;
    [Ui] private ItemRow goods_;

    private PackageGroup? packageGroup_;

    private static CashShop Shop => CashShop.instance;
    private bool CanBuy => packageGroup_ is null || Shop.IsPossibleBuy(packageGroup_.MainCashShopID);

    Box ILook.Look()
    {
        // The bag stands before the banner and reaches over its edge.
        var bag = Place(
            Row().On("dyed").Tint(ground).Clipped().Inside(),
            Place(ShopLooks.Rays(300, 0.9f).At(Alignment.MiddleLeft, -92, 0, 300, 300)).Clipped().Inside(),
            new Box("frame").On("gilt").Inside(),
            ShopLooks.Shadow().At(Alignment.LowerLeft, 14, 4, 112, 24),
            Picture(out picture_, "gift").At(Alignment.LowerLeft, 0, -4, BagSize, BagSize)
        );
        var words = Column(
                Row(Heading(out name_).Edged().Left().Grow(), new Box("belowCross").Width(20)),
                Row(
                        Rewards(out goods_, GoodsSize).Left().Width(3 * GoodsSize + 16).Hidden(),
                        Space(),
                        Either(
                                out buyPossibleToggleBg_,
                                Button(OnPurchase).WithIcon("shop").Main().Padded(8).Height(50),
                                Note(out remainTime_).Center().OnClick(OnPurchase)
                            )
                            .Width(190)
                            .Height(50)
                    )
                    .Left()
            )
            .Tight()
            .Left();
        words.Element.GetComponent<LayoutGroup>()!.Padding = new(BagSize, 18, 10, 10);
        return Column(
            Layers(bag, words)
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
        QelIcon?.GetIcon(product.IconFolder, product.Icon, picture_);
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
