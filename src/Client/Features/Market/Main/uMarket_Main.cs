/*
 * Lets the player switch between buying, selling and past trades: three detail panels take turns
 * at the left while one list at the right serves them. A click on a tab runs OnToggle, which shows
 * the panel, tells the list its tab and has it ask Exchange for the entries. Showing the window
 * draws what Exchange already holds, and OnEntered asks for fresh entries. The sale and history
 * panels keep no entries of their own but read them from Exchange when a broadcast reaches them.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>The market: a panel for each tab at the left, and one list for all of them.</summary>
[Template("uis/kor/lobby/lobby_market_main"), Window(eUIType.lobby_Market_Main, UILoadInfo.ParamFlag.main)]
public partial class uMarket_Main : UIBase, ILook
{
    private const int TitleText = 40034, SellText = 1021;

    /// <summary>
    /// The first three values are also positions in toggleList_ and arrive as the number in
    /// OnToggle, so they must keep the order of the tab texts in Look. ViewKinds has no toggle; the
    /// list sets it for itself when a search has found something.
    /// </summary>
    public enum Tab { Purchase, Sale, History, ViewKinds }

    [Ui] private List<Toggle> toggleList_;
    [Ui] private uMarket_Main_Details_Purchase detailsPurchase_;
    [Ui] private uMarket_Main_Details_Sale detailsSale_;
    [Ui] private uMarket_Main_Details_History detailsHistory_;
    [Ui] private uMarket_Main_List list_;

    private Tab eCurrentTab_;

    public uMarket_Main_Details_Purchase Purchase => detailsPurchase_;
    public uMarket_Main_List List => list_;

    Box ILook.Look() => MarketWidgets.Page(Row(
        Column(Tabs(out toggleList_, OnToggle, [Texts.Buy, SellText, "history"]),
            Layers(Widget(out detailsPurchase_), Widget(out detailsSale_).Hidden(), Widget(out detailsHistory_).Hidden())
                .Grow()).Width(306),
        Widget(out list_).Grow()).Loose());

    public override void SetBaseUI() => MarketWidgets.SetFrame(TitleText.zorLevelString(), SortingOrder, OnClose);

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Silent, so that OnToggle does not run and send a request; ShowTab is called by hand
        // instead.
        toggleList_[(int)eCurrentTab_].SetSilently(true);
        ShowTab();
    }

    /// <summary>The player has come to the market.</summary>
    public void OnEntered()
    {
        list_.RequestList();
        Qel.Logics.Promotion.PlacementShow("EnterTrademarket");
        ContentHelper.ShowNotice_GuestAccount();
    }

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangePriviousView(null);

    private void OnToggle(int tab)
    {
        eCurrentTab_ = (Tab)tab;
        // Must come before the request, because RequestList goes by the tab that the list was
        // given in Init. Reversed, it would ask for the entries of the tab just left.
        ShowTab();
        list_.RequestList();
    }

    private void ShowTab()
    {
        detailsPurchase_.SceneObject.SetActive(eCurrentTab_ == Tab.Purchase);
        detailsSale_.SceneObject.SetActive(eCurrentTab_ == Tab.Sale);
        detailsHistory_.SceneObject.SetActive(eCurrentTab_ == Tab.History);
        // Empties the last search before the list is drawn, since ShowPage reads IsEmptySearchList
        // to decide on its back button.
        detailsPurchase_.Init();
        list_.Init(eCurrentTab_);
    }
}

/// <summary>The details beside the player's own sales.</summary>
public class uMarket_Main_Details_Sale : QelUIScenelet, ILook
{
    private const int CountFormat = 979, OnSaleText = 4425, TooManyText = 4429, PurseFullText = 4802;

    [Ui] private QelText textRegistCount_;
    [Ui] private Button btnReceivePaid, btnReturnExpires;

    private static List<ExchangeItem> Sold =>
        Exchange.instance.GetSaleList().FindAll(static entry => entry.HistoryType == Exchange.HistoryType.Sale);

    Box ILook.Look() =>
        Panel(
            Heading(out textRegistCount_).Center(),
            Paragraph("about").Center(),
            MarketWidgets.Busy(MarketWidgets.Valuer, MarketWidgets.Scales, "chest_coin_gem_green").Grow(),
            Button(OnReceivePaid).As(out btnReceivePaid),
            Button(OnReturnExpires).As(out btnReturnExpires),
            Button(OnRegistItem, Texts.RegisterSale).Main()
        );

    protected override void OnEnabled()
    {
        Listen<Exchange_RefreshSaleUI>(_ => Refresh());
        Listen<Exchange_RefreshSaleList>(_ => Refresh());
        // Offers end by the clock.
        Listen<TimeEvent>(_ => Refresh());
        // Catches up on what changed while the panel was disabled and not listening.
        Refresh();
    }

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>Tells the player if not.</summary>
    public static bool HasRoom()
    {
        // Sold entries still in the sale list count too and take up room. With a limit of 10, nine
        // entries leave room for one more and ten for none.
        bool hasRoom = Exchange.instance.GetSaleList().Count < MarketRules.MostSales;
        if (!hasRoom) Dialog.Note(TooManyText);
        return hasRoom;
    }

    public void OnReceivePaid() => MarketWidgets.Collect(Sold, PurseFullText.zorSystemString());
    public void OnReturnExpires() => Exchange.RequestAuctionCancelRegist(Exchange.instance.GetExpires());

    public void OnRegistItem()
    {
        if (HasRoom()) UIManager.OpenUI(eUIType.lobby_Market_Sale_Regist);
    }

    private void Refresh()
    {
        (btnReceivePaid.Interactable, btnReturnExpires.Interactable) = (Sold.Count > 0, Exchange.instance.GetExpires().Count > 0);
        textRegistCount_.text = string.Format(
            CountFormat.zorSystemString(),
            OnSaleText.zorSystemString(),
            Exchange.instance.GetSaleList().Count,
            MarketRules.MostSales
        );
    }
}

/// <summary>The details beside the past trades.</summary>
public class uMarket_Main_Details_History : QelUIScenelet, ILook
{
    /// <summary>
    /// Positions are cast to Exchange.HistoryType on a click and when the buttons are refreshed, so
    /// the order must follow the values of that enum.
    /// </summary>
    private static readonly int[] sides = [Texts.All, Texts.Bought, Texts.Sold];

    [Ui] private List<Button> buttons_;

    Box ILook.Look() =>
        Panel([
            .. Several(
                out buttons_,
                sides.Length,
                (out button, i) => Button(null, sides[i]).OnClick(OnClick_HistoryType, i).As(out button)
            ),
            MarketWidgets.Busy(MarketWidgets.Valuer, "meadow_office", "book").Grow(),
        ]);

    protected override void OnEnabled()
    {
        // The buttons stay off until the history list is broadcast; after that, a side without
        // trades keeps its button off.
        buttons_.ForEach(static button => button.Interactable = false);
        Listen<Exchange_RefreshHistoryList>(_ =>
        {
            foreach (var (side, button) in buttons_.Index())
                button.Interactable = Exchange.instance.GetStatements((Exchange.HistoryType)side).Count > 0;
        });
    }

    protected override void OnDisabled() => ListenNoMore();

    public void OnClick_HistoryType(int index) => GetComponentInParent<uMarket_Main>()!.List.SetHistoryType((Exchange.HistoryType)index);
}
