/*
 * Shows the packages of one shop menu, with tabs at the side and the chosen package on a stage.
 * OnShowUI registers the listeners, sets the title and builds the tabs; choosing a tab broadcasts
 * its position, and OnSelect answers by showing that package. Positions always refer to the menu's
 * full PackageAdminIndexList, not to the shorter list of tabs on offer. The tabs are built again
 * when an offer ends or an after-hour package is bought, and the popup closes once none is left.
 */
using System.Collections;
using Host;
using Qel.Objects;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>The packages of one menu of the cash shop. Its parameter is the menu, or a <see cref="ShownProduct"/>.</summary>
[Template("uis/kor/lobby/shop_package_popup"), Window(eUIType.lobby_ShopPackage_Popup)]
public partial class uShop_Package_Popup : UIBase, ILook
{
    /// <summary>A product whose tab is to be open.</summary>
    public sealed record ShownProduct(CashShop.CashShopMenuInfo Menu, int Product);

    private const int DeclineQuestion = 11000820;

    [Ui] private QelText title_;
    [Ui] private uShop_Package_Popup_Menu menu_;
    [Ui] private PackageStage stage_;

    private CashShop.CashShopMenuInfo? menuInfo_;
    private int wanted_;

    Box ILook.Look() =>
        Popup(PopupSize.Full, Title(out title_), OnClose, Row(Widget(out menu_), Widget(out stage_).Grow()).Grow())
            .Height(PackageStage.PopupHeight);

    /// <summary>
    /// An empty menu gives index 0, which the pattern turns away, as it does a tab without a name.
    /// The result is then an empty title and not an error.
    /// </summary>
    public static string TitleOf(CashShop.CashShopMenuInfo menu) =>
        PackageAdminTable.table_.FindData(menu.PackageAdminIndexList.FirstOrDefault()) is { Index: > 0, TabName: > 0 } tab
            ? tab.TabName.zorLevelString()
            : "";

    public override IEnumerator OnOpenUI(object? param)
    {
        var wish = param as ShownProduct;
        // A ShownProduct brings its own menu, and a bare menu is taken as it is. With neither, the
        // menu of the last opening stays, while wanted_ goes back to 0.
        menuInfo_ = wish?.Menu ?? param as CashShop.CashShopMenuInfo ?? menuInfo_;
        wanted_ = wish?.Product ?? 0;
        yield break;
    }

    public override void OnShowUI()
    {
        // The listeners come before MakeMenu, which selects a tab; the selection must find
        // OnSelect already registered.
        Listen<Select_PackagePopupMenu>(OnSelect);
        Listen<Refresh_CheckConditionPackageMenuList>(OnOfferEnded);
        Listen<PurchaseCashShopItem>(OnPurchase);
        base.OnShowUI();
        if (menuInfo_ is null)
        {
            QelDebug.LogError("CashShopMenuInfo is null!");
            return;
        }
        // Set before the tabs are made, because OnSelect passes this text on to the stage.
        title_.text = TitleOf(menuInfo_);
        MakeMenu();
        Qel.Logics.Promotion.PlacementShow("EnterPackage");
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        stage_.Release();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        // Goes through OnClose so that the back button leads to the same question. It reports done
        // even if the popup stays open behind the dialog.
        OnClose();
        return eUIBackProcess.done;
    }

    /// <summary>Before a battle, the player may ask not to be shown the offer there again.</summary>
    public void OnClose()
    {
        // Closes without a question unless all three hold: a main product is shown, it is an
        // after-hour package, and a battle is being entered. Both answers to the question close
        // the popup.
        if (stage_.MainProduct is not { } product || !CashShop.instance.IsAfterHourPackage(product.Index) || !CashShop.IsOnBattleEntry)
            UIManager.CloseUI(this);
        else
            Dialog.Ask(DeclineQuestion, () =>
            {
                CashShop.instance.SetUnShowAfterHourPackagePopup(false);
                UIManager.CloseUI(this);
            }, () => UIManager.CloseUI(this));
    }

    private void MakeMenu()
    {
        // False means that no tab is on offer. As wanted_ is kept, each rebuild returns to the
        // wanted product's tab, or to the first one.
        if (!menu_.Init(menuInfo_!.PackageAdminIndexList, wanted_)) UIManager.CloseUI(this);
    }

    private void OnOfferEnded(Refresh_CheckConditionPackageMenuList _) => MakeMenu();
    private void OnSelect(Select_PackagePopupMenu message) =>
        stage_.Show(PackageGroup.Create(PackageAdminTable.GetData(menuInfo_!.PackageAdminIndexList[message.index])), title_.text);

    private void OnPurchase(PurchaseCashShopItem message)
    {
        // Only an after-hour package has an offer that CheckCondition may withdraw, so other
        // purchases leave the tabs alone.
        if (CashShop.instance.IsAfterHourPackage(message.cashShopTableIndex)) MakeMenu();
    }
}

public class uShop_Package_Popup_Menu : ShopMenu<uShop_Package_Popup_MenuSlot>
{
    protected override bool FillsColumn => true;

    /// <summary>Whether the tab is offered.</summary>
    public static bool CheckCondition(int packageAdminIndex) =>
        PackageAdminTable.table_.FindData(packageAdminIndex) is { Index: >= 1 } tab
        && CashShopTable.table_.FindData(tab.CashShopIndex01) is { Index: >= 1 } product
        && (
            !CashShop.instance.IsAfterHourPackage(product.Index)
            || product.eBuyCondition == Qel.Shared.BuyCondition.None
            || CashShop.instance.IsRunning(product)
        );

    /// <summary>Chooses the tab of the wanted product, or the first that is offered; false when there is none.</summary>
    public bool Init(List<int> tabs, int wanted)
    {
        Begin(static index =>
        {
            // The message instance is shared, so the index has to be set right before each
            // broadcast.
            Select_PackagePopupMenu.TempInstance.index = index;
            Select_PackagePopupMenu.TempInstance.BroadCast();
        });
        // Numbered before filtering, so each tab keeps its position in the full list. If the
        // second of three tabs is not offered, the entries are 0 and 2.
        var offered = tabs.Index().Where(static tab => CheckCondition(tab.Item)).ToList();
        foreach (var (i, key) in offered)
        {
            var tab = PackageAdminTable.GetData(key);
            var product = CashShopTable.GetData(tab.CashShopIndex01);
            var entry = Add(i, product.GoodsName.zorLevelString());
            entry.Sign(product);
            entry.SetNotification(tab, product.SubType);
        }
        // A single tab needs no menu, but it is still selected below so that its package is shown.
        SceneObject.SetActive(offered.Count > 1);
        if (offered.Count == 0) return false;
        // Any product of a tab may match, not just the first. No match gives -1, which Math.Max
        // turns into the first offered tab. The selection uses the stored position: for entries 0
        // and 2, a match at place 1 selects 2.
        int first = offered.FindIndex(tab => PackageAdminTable.GetData(tab.Item).CashShopIndex.Contains(wanted));
        Select(offered[Math.Max(0, first)].Index);
        return true;
    }
}

[Template("uis/kor/lobby/shop_package_popup_menuslot")]
public class uShop_Package_Popup_MenuSlot : ShopMenuSlot
{
    private static bool IsBreakfasts(int index) =>
        CashShopTable.table_.FindData(index)?.ePackageItemType == Qel.Shared.PackageItemType.Flat_14Day;

    public void SetNotification(PackageAdminTable tab, int subType)
    {
        // A daily tab gets this dot only if at least one of its products is of type Flat_14Day; an
        // index without a row counts as no match.
        if (subType == uShopMain.DailyPackages && tab.CashShopIndex.Any(IsBreakfasts))
            Dot.SetCheckData(eNotificationType.BoostPackage_ExistReward);
        if (subType is not (uShopMain.MissionPasses or uShopMain.KnightPasses)) return;
        // The dot watches the pass products of this tab alone. Negative indices are dropped, and
        // the rest become long for SetCheckData.
        Dot.SetCheckData(
            subType == uShopMain.MissionPasses
                ? eNotificationType.CashShop_MissionPass_MenuSlot
                : eNotificationType.CashShop_KnightPass_MenuSlot,
            tab.CashShopIndex.Where(static index => index >= 0).Select(static index => (long)index).ToList()
        );
    }
}
