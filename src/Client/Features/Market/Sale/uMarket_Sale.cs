using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>Puts something up for sale: the player's things at the right, the chosen one and its price at the left.</summary>
[Template("uis/kor/lobby/lobby_market_sale_regist"), Window(eUIType.lobby_Market_Sale_Regist, UILoadInfo.ParamFlag.main)]
public partial class uMarket_Sale : UIBase, ILook
{
    private const float HeadingHeight = 44;
    private const int TooCheapText = 4432, TooDearText = 4433, TooCheapInSapphires = 4471, TooDearInSapphires = 4472;

    [Ui] private uMarket_Sale_Details uiDetails;
    [Ui] private List<Toggle> toggleList_;
    [Ui] private InfiniteScroll<uMarket_Sale_Inven_Slot> scroll_;
    [Ui] private InfiniteScroll<uMarket_Sale_Rest_Slot> rest_;
    [Ui] private SceneObject textListEmpty_, guide_, nothingSealed_, sealedOnly_, choose_, sealedShelf_, restShelf_;
    [Ui] private ToggleBG unfolded_;
    [Ui] private ToggleBG registLook_;
    [Ui] private QelText textInvenCount_, restCount_;

    private List<ExchangeItem> numbers_ = [], others_ = [];
    private eExchangeType shownKind = eExchangeType.Hero;
    private SaleTerms? terms;

    Box ILook.Look() => MarketWidgets.Page(Row(
        Column(
                Layers(
                        Widget(out uiDetails),
                        Layers(
                                MarketWidgets.ValuerAtHisScales(),
                                Column(
                                    Space(),
                                    Column(
                                            Heading(Texts.ChooseWhatToSell).Center().As(out choose_),
                                            Paragraph("sealing").Center()
                                        )
                                        .On("glass")
                                        .Pad(16, 12)
                                        .Tight()
                                ).Padded(12)
                            )
                            .As(out guide_)
                    )
                    .Grow(),
                Button(OnRegist, Texts.RegisterSale).Main().Height(58).Dimmable(out registLook_)
            )
            .Width(400),
        Column(
            TabbedList(
                Tabs(out toggleList_, OnToggle, [MarketWidgets.HeroesText, Texts.Equipment, Texts.Consumables]),
                ShopLooks.Stall(Shelves().On("inset"))
                    .OrEmpty(out textListEmpty_, "empty", "shop")
                    .Over(
                        Layers(
                                Row(
                                        Picture("lock", 64),
                                        Column(Title("noneSealed"), Label("sealedOnly").Sized(Letters.Large).Center()).Tight()
                                    )
                                    .On("tooltip")
                                    .Padded(28)
                                    .Width(560)
                                    .Height(130)
                            )
                            .On("inset")
                            .As(out nothingSealed_)
                            .Hidden()
                    )
            ),
            Row(Space(), Value(out textInvenCount_), IconButton("plus", OnExtendInventory))
        )).Loose());

    public override void SetBaseUI() => MarketWidgets.SetFrame(Texts.RegisterSale.zorSystemString(), SortingOrder + 1, OnClose);

    public override IEnumerator OnCreateUI(object? param)
    {
        uiDetails.Edit = edited =>
            UIManager.OpenUI(eUIType.lobby_Market_Sale_InputAmount, new uMarket_Sale_InputAmount.Param(terms!, edited, SetTerms));
        scroll_.PlaceSize = uMarket_Sale_Inven_Slot.Large;
        rest_.Setup((index, slot) => slot.Init(others_[index], false));
        return scroll_.SetupAsync((index, slot) => slot.Init(numbers_[index], IsSelectedItem(numbers_[index])));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<Exchange_SelectRegistItem>(chosen => SetTerms(new(chosen.item!, chosen.avgPrice, 1, chosen.avgPrice)));
        Listen<Exchange_ItemSerialChanged>(_ => SetListData());
        Listen<QelNotify.Lobby.InvenAddSlotEvent>(_ => SetInventoryCount());
        toggleList_[0].TurnOnAnew();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public void OnExtendInventory()
    {
        if (shownKind == eExchangeType.Hero) Qel.Helpers.HeroHelper.OnHeroInvenAdd();
        else ItemHelper.OnExtendInventory();
    }

    public void OnRegist()
    {
        if (terms is not var (entry, average, count, total))
            Dialog.Note(Texts.ChooseWhatToSell);
        else if (!uMarket_Main_Details_Sale.HasRoom())
            return;
        else if (total < MarketRules.Lowest(average, count))
            Tell(MarketWidgets.PaysInEmeralds ? TooCheapText : TooCheapInSapphires, MarketRules.Lowest(average, count));
        else if (total > MarketRules.Highest(average, count))
            Tell(MarketWidgets.PaysInEmeralds ? TooDearText : TooDearInSapphires, MarketRules.Highest(average, count));
        else
            Exchange.RequestAuctionRegistItem(entry, count, total);

        static void Tell(int text, int limit) => Dialog.Note(string.Format(text.zorSystemString(), limit));
    }

    private void OnToggle(int tab)
    {
        shownKind = eExchangeType.Hero + tab;
        SetListData();
        SetTerms(null);
        SetInventoryCount();
    }

    private void SetInventoryCount() =>
        textInvenCount_.text =
            shownKind == eExchangeType.Hero ? Qel.Helpers.HeroHelper.GetHeroInvenCountText() : ItemHelper.GetInventoryCount();

    private void SetListData()
    {
        var all = Exchange.GetRegistItemList(shownKind);
        numbers_ =
            shownKind == eExchangeType.Hero
                ? Qel.Helpers.HeroHelper.SortHeroByExchangeEvolve(all, true)
                : [.. all.OrderByDescending(uMarket_Sale_Inven_Slot.IsSeal)];
        others_ = numbers_.FindAll(static entry => !uMarket_Sale_Inven_Slot.IsSeal(entry));
        numbers_ = numbers_.FindAll(uMarket_Sale_Inven_Slot.IsSeal);
        textListEmpty_.SetActive(numbers_.Count + others_.Count == 0);
        nothingSealed_.SetActive(numbers_.Count == 0 && others_.Count > 0);
        choose_.SetActive(!nothingSealed_.ActiveSelf);
        restCount_.text = Utill.GetNumericString(others_.Count);
        ShareRoom(isUnfolded: false);
        scroll_.Clear();
        scroll_.SetScrollSize(numbers_.Count, false);
        rest_.Clear();
        rest_.SetScrollSize(others_.Count, false);
    }

    /// <summary>What can be sold has the whole stall, and the rest lies folded in a line below it, which a press opens.</summary>
    private void ShareRoom(bool isUnfolded)
    {
        bool isShared = numbers_.Count > 0 && others_.Count > 0;
        sealedShelf_.SetActive(numbers_.Count > 0 && !isUnfolded);
        restShelf_.SetActive(others_.Count > 0 && (isUnfolded || !isShared));
        sealedOnly_.SetActive(isShared);
        unfolded_.OnToggle(isUnfolded);
        var (front, heading, back) = (sealedShelf_.Rect, sealedOnly_.Rect, restShelf_.Rect);
        front.Fill();
        back.Fill();
        if (!isShared) return;
        front.OffsetMin = new(0, HeadingHeight);
        back.OffsetMax = new(0, -HeadingHeight);
        float edge = isUnfolded ? 1 : 0;
        (heading.AnchorMin, heading.AnchorMax, heading.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        (heading.SizeDelta, heading.AnchoredPosition) = (new(0, HeadingHeight), default);
    }

    public void OnFold() => ShareRoom(!unfolded_.IsOn);

    private Box Shelves() => Place(
        ListOf(out scroll_).As(out sealedShelf_).Inside(),
        ListOf(out rest_).Tint(Color.Clear).As(out restShelf_).Inside(),
        Row(
                Picture("lock", 24),
                Label("sealedOnly").Grow(),
                Value(out restCount_),
                Either(out unfolded_, Picture("down", 24), Picture("up", 24)).Size(24)
            )
            .On("inset")
            .Pad(14, 0)
            .Named(nameof(OnFold))
            .OnClick(OnFold)
            .As(out sealedOnly_)
            .Across(0, HeadingHeight)
    );

    private void SetTerms(SaleTerms? changed)
    {
        uiDetails.Show(terms = changed);
        uiDetails.SceneObject.SetActive(terms is not null);
        guide_.SetActive(terms is null);
        registLook_.OnToggle(terms is not null);
        scroll_.Refresh();
    }

    private bool IsSelectedItem(ExchangeItem entry) =>
        terms?.Entry is { } chosen && (chosen.type, chosen.itemId, chosen.data) == (entry.type, entry.itemId, entry.data);
}

[Template("uis/kor/lobby/market_sale_inven_slot")]
public class uMarket_Sale_Inven_Slot : QelUIScenelet, ILook
{
    public const float Large = 112;
    private const int NotSealedText = 4367, UnlockQuestion = 1050223;

    [Ui] private uItemCard itemCard_;

    private ExchangeItem exchangeItem_ = new();
    private bool isCheck_;

    Box ILook.Look() => Widget(out itemCard_).Size(Large);

    public static bool IsSeal(ExchangeItem entry) => entry.type switch
    {
        eExchangeType.Hero => Qel.Logics.Hero.instance.GetHero(entry.data) is { Seal: true },
        eExchangeType.EquipItem => Qel.Logics.Item.instance.GetEquipItem(entry.data) is { Seal: true },
        _ => Qel.Logics.Item.instance.GetItem(entry.itemId) is { Seal: true },
    };

    private static bool IsLock(ExchangeItem entry) =>
        entry.type == eExchangeType.Hero
            ? Qel.Logics.Hero.instance.GetHero(entry.data) is { Lock: true }
            : entry.type == eExchangeType.EquipItem && Qel.Logics.Item.instance.GetEquipItem(entry.data) is { Lock: true };

    public void Init(ExchangeItem entry, bool isCheck)
    {
        (exchangeItem_, isCheck_, itemCard_.onClick_) = (entry, isCheck, OnClick);
        if (entry.type == eExchangeType.Hero) uItemCardFunc.InitHero(itemCard_, heroId: entry.data, false);
        else if (entry.type == eExchangeType.EquipItem) uItemCardFunc.InitEquipItem(itemCard_, serial: entry.data);
        else uItemCardFunc.InitItem(itemCard_, entry.itemId, entry.count);
        itemCard_.SetEnable(IsSeal(entry) && !IsLock(entry));
        if (!IsSeal(entry)) itemCard_.SoftenCover(0.6f);
        itemCard_.SetCheck(isCheck);
    }

    public void OnClick()
    {
        var entry = exchangeItem_;
        if (!IsSeal(entry))
            Dialog.Note(NotSealedText);
        else if (IsLock(entry))
            Dialog.Ask(UnlockQuestion, RequestUnlockItem, title: Texts.RegisterSale);
        else if (!isCheck_)
            Choose();

        void RequestUnlockItem()
        {
            if (entry.type == eExchangeType.Hero) Qel.Logics.Hero.instance.RequestLockHero(entry.data, false, Choose);
            else Qel.Logics.Item.instance.RequestLockEquipItem(0, entry.data, false, Choose);
        }

        void Choose()
        {
            if (!IsLock(entry)) Exchange.instance.RequestAuctionAvgPrice(entry, false);
        }
    }
}

/// <summary>What can't be sold.</summary>
[Template("uis/kor/lobby/market_sale_rest_slot")]
public class uMarket_Sale_Rest_Slot : uMarket_Sale_Inven_Slot;
