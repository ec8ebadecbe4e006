/*
 * Lays out the cash shop with its menus on one side and the goods of the chosen menu on the other.
 * A click runs through OnClickMenu, which broadcasts SelectCashShopMenu, and OnSelectMenu answers
 * that message by marking the menu and changing the goods. A menu's index is its CashShopType less
 * one throughout. OnOpenUI sets the first index and prepares the product table, and MakeMenus
 * offers only the kinds that have products.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using CashShop = Qel.Logics.CashShop;

/// <summary>The cash shop as a screen of its own, with a menu for each kind of product. Nothing leads here at present.</summary>
[Template("uis/kor/lobby/cash_shop")]
public partial class uCashShop : ShopScreen, ILook
{
    [Ui] private uCashShopMenus menuToggles_;
    [Ui] private uShopMain_CashShop_ItemList scroll_;
    [Ui] private uShopInspect shopInspect_;
    [Ui] private SceneObject subScribe_;

    private int selectMenuIndex_;

    Box ILook.Look() =>
        PageAt(
            "hall_savings",
            Row(Widget(out menuToggles_), Layers(Widget(out scroll_), Widget(out shopInspect_).Hidden()).Grow())
                .WithFigureBeside("hall_savings", "m_bard_water_62"),
            Row(
                Button(OnSubscribe, "Shop.terms").Neutral().As(out subScribe_),
                Button(OnURLPercentRate, "Shop.rates").Neutral(),
                Space(),
                Button(OnDrawing, "uShopMain.summon").WithIcon("ticket").Neutral(),
                Button(OnShop, "uShopMain.store").WithIcon("shop").Neutral(),
                Button(OnCostume, "uShopMain.costume").WithIcon("hat").Neutral()
            )
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        // The number counts as CashShopType does, so 3 opens menu index 2. Anything but an int,
        // even a boxed CashShopType, leaves the index of the last visit.
        if (param is int type) selectMenuIndex_ = type - 1;
        CashShop.instance.InitCashShopTable();
        // The products follow by themselves when the counts have come.
        CashShop.instance.RequestCashShopStatList(null);
        yield break;
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.CashShop, SortingOrder, OnBackBtn, 0);
    public void OnSubscribe() => Qel.Consts.CashShopConst.OpenHelp();
    public void OnURLPercentRate() => ContentHelper.OnURLPercentRate();
    public void OnDrawing() => ContentHelper.OnGachaShop();
    public void OnShop() => ContentHelper.OnContentsShop();
    public void OnCostume() => ContentHelper.OnCostumeShop();

    public void OnBackBtn()
    {
        var scenes = Qel.Scene.SceneManager.instance!;
        // Going back to the result of a summon is avoided by leading to the town instead.
        if (scenes.currentScene!.previousView == eMainViewType.GachaResultView) scenes.ChangeView(eMainViewType.TownView, null);
        else scenes.ChangePriviousView(null);
    }

    protected override void MakeMenus()
    {
        // Listening starts before the selection at the end, so that a message which it sets off is
        // heard.
        Listen<SelectCashShopMenu>(OnSelectMenu);
        menuToggles_.Begin(OnClickMenu);
        // Walks the enum by number, so a kind outside Recommend to Package gets no menu. The index
        // comes from the kind and not from the place in the row, so a kind that is left out does
        // not shift the others.
        for (var type = CashShopType.Recommend; type <= CashShopType.Package; type++)
            if (CashShop.instance.HasProductByCashShopType(type)) menuToggles_.Add((int)type - 1, CashShop.GetShopName(type)).SignOf(type);
        menuToggles_.Select(selectMenuIndex_);
    }

    private void OnClickMenu(int index)
    {
        // The packages have a window of their own, which opens on top if that shop is open. The
        // message below still goes out, so the menu is marked as well.
        if (index + 1 == (int)CashShopType.Package && CashShop.instance.CheckShopState(CashShopType.Package))
        {
            // The menu field is a set of bits, one for each exhibition shown: kinds 1 and 3 give 2
            // + 8 = 10. Adding works like joining the bits only while no kind comes twice.
            var param = uCashShop_Package.Param.Pop();
            (param.menu, param.showIndex) = (CashShop.instance.ShownExhibitions().Sum(static kind => 1 << (int)kind), 0);
            UIManager.OpenUI(eUIType.lobby_CashShop_PackagePopup, param);
        }
        var message = SelectCashShopMenu.TempInstance;
        (message.prevSelectIndex, message.selectIndex) = (selectMenuIndex_, index);
        message.BroadCast();
    }

    /// <summary>
    /// The stored index changes here and not in OnClickMenu, so the message can still carry the
    /// previous one.
    /// </summary>
    private void OnSelectMenu(SelectCashShopMenu message)
    {
        menuToggles_.Mark(selectMenuIndex_ = message.selectIndex);
        var type = (CashShopType)(selectMenuIndex_ + 1);
        bool isOpen = CashShop.instance.CheckShopState(type);
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        // The terms are offered only in Korean, and only for the kinds that come before DiaGoods
        // in the enum.
        subScribe_.SetActive(GlobalDataConfig.Language == eLocalize.kor && type < CashShopType.DiaGoods);
        shopInspect_.SceneObject.SetActive(!isOpen);
        // A closed shop shows the inspection notice in place of its goods. Packages hide the list
        // even when open, since their goods are in the popup.
        if (isOpen && type != CashShopType.Package) scroll_.Init(type);
        else scroll_.Hide();
        uShopMain_CashShop.ShowPlacement(type);
    }
}

public class uCashShopMenus : ShopMenu<uCashShopMenu>
{
    protected override (string, string)? Keeper => ("meadow_lanterns", "m_bard_water_62");
}

[Template("uis/kor/lobby/cashshopmenu")]
public class uCashShopMenu : ShopMenuSlot;
