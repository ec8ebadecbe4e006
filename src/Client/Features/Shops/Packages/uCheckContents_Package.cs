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
    private const float RoomForGoods = 600;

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
        var strip = Column(
            // Quieter than what the window is about.
            Row(
                    Picture(out picture_, "gift", 44),
                    Value(out name_).Tint(Theme.Gold).Edged().Left().Grow(),
                    Rewards(out goods_, 46).Width(3 * 46 + 16).Hidden(),
                    Either(
                            out buyPossibleToggleBg_,
                            Button(OnPurchase).Neutral().Padded(8),
                            Note(out remainTime_).Center().OnClick(OnPurchase)
                        )
                        .Width(144)
                        .Height(44),
                    IconButton("close", OnClose).Size(40)
                )
                .On("tooltip")
                .Pad(10, 4)
                .Gap(8)
                .As(out Advertising_)
        );
        return strip;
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
