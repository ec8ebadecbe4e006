/*
 * Turns a name, a category and up to three filters into the ids of matching kinds, and finds out
 * which of them are on offer. Ending the typing brings up suggestions in place of the filters;
 * choosing one fills in its name and category. OnSearch has Exchange find the ids and keeps them
 * in searchList_, then Search asks for the offer counts and broadcasts Market_SearchViewKind,
 * which uMarket_Main_List shows. That list also calls Search for its way back, so the ids must
 * outlast the search. Init has to come before use, as it fills the category dropdown.
 */
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>The search: a name with suggestions, a category and its filters.</summary>
public class uMarket_Main_Details_Purchase : QelUIScenelet, ILook
{
    private const int KindText = 4047, StarsText = 1904, TierText = 1324, NothingAskedText = 4408, NothingFoundText = 4467;
    private const int NoCategoryText = 60120001;
    /// <summary>
    /// BeforeFirstSlot turns a position in the slot dropdown into an ItemSubType: position 1 gives
    /// 1001 and position 6 gives 1006.
    /// </summary>
    private const int CooltimeKey = 1774, LongestName = 40, BeforeFirstSlot = 1000;

    /// <summary>
    /// Options holds the real choices alone. RefreshArrayDropdown puts Texts.All before them, so
    /// the first option is at position 1 and 0 means no filter.
    /// </summary>
    private sealed record Filter(int Title, int[] Options);

    /// <summary>
    /// The position is cast to eExchangeType by CategoryType, so the order must follow that enum.
    /// </summary>
    private static readonly int[] categories = [Texts.All, MarketWidgets.HeroesText, Texts.Equipment, Texts.Consumables];
    /// <summary>
    /// OnSearch casts the position straight to BattleType, with 0 taken by Texts.All; the order
    /// here must follow that enum.
    /// </summary>
    private static readonly Filter classes = new(KindText, [Texts.Guardian, Texts.Fighter, Texts.Mage, Texts.Helper, Texts.Archer]);
    private static readonly Filter slots = new(
        KindText,
        [Texts.Weapon, Texts.Armour, Texts.Amulet, Texts.Ring, Texts.Helmet, Texts.Keepsake]
    );
    private static readonly Filter stars = new(StarsText, [.. Enumerable.Range(1924, 6)]);
    private static readonly Filter pieceTiers = new(TierText, [.. Enumerable.Range(Texts.FirstTier, 6)]);
    private static readonly Filter heroTiers = new(TierText, [.. Enumerable.Range(Texts.FirstTier, 7)]);
    private static readonly Filter bundles = new(KindText, [.. Enumerable.Range(1400002, 11)]);

    [Ui] private InputField input_;
    [Ui] private Dropdown dropdownType_;
    [Ui] private List<uMarket_Main_Details_Purchase_Dropdown> arrayDropdown_;
    [Ui] private Button buttonSearch_;
    [Ui] private SceneObject filters_, searchHelper_, trader_;
    [Ui] private InfiniteScroll<uMarket_SearchSlot> suggestions_;

    /// <summary>What the trader has on her table.</summary>
    private const string Stock = "crate_gem_green_apple";

    private List<Qel.Objects.ExchangeSearchItem> numbers_ = [];
    /// <summary>
    /// The ids found by the last OnSearch. Init empties them but OnResetFilter does not, so the
    /// list can still go back to them after a reset.
    /// </summary>
    private List<int> searchList_ = [];
    /// <summary>
    /// The category that searchList_ was found in. The dropdown may have been changed since, so a
    /// repeated Search has to use this one.
    /// </summary>
    private eExchangeType searchedType;
    private float cooltimeSearchCurrent_;

    public bool IsEmptySearchList => searchList_.Count == 0;
    private eExchangeType CategoryType => (eExchangeType)dropdownType_.Value;

    Box ILook.Look() =>
        Panel(
            Input(out input_, "name", LongestName, OnEndTyping).Height(50).Over(Picture("search", 28), Alignment.MiddleRight, inset: 12),
            Layers(
                    Column([
                            Widget(out dropdownType_).Height(48),
                            .. Several(out arrayDropdown_, 3),
                            Layers(MarketWidgets.Busy(MarketWidgets.Trader, MarketWidgets.Lanterns, Stock).As(out trader_)).Grow(),
                        ])
                        .As(out filters_),
                    Column(ListOf(out suggestions_), Button(HideSuggestions).Neutral()).Tight().As(out searchHelper_).Hidden()
                )
                .Grow(),
            Row(Button(OnResetFilter).Neutral().Grow(), Button(OnSearch).Main().As(out buttonSearch_).Grow())
        );

    protected override void OnCreated()
    {
        base.OnCreated();
        dropdownType_.OnValueChanged.Add(_ => RefreshArrayDropdown());
        // The callback reads numbers_ when a slot is filled, so OnEndTyping can replace the whole
        // list without another Setup.
        suggestions_.Setup((index, slot) => slot.Init(numbers_[index], Choose));
    }

    protected override void OnEnabled()
    {
        // OnViewKindsDeals in the list's slots broadcasts this when offers are asked for, and the
        // search button then has to wait.
        Listen<Market_SearchExchangeList>(_ => cooltimeSearchCurrent_ = (float)Global.Value(CooltimeKey));
        Listen<Exchange_RefreshBySearch>(_ => HideSuggestions());
    }

    protected override void OnDisabled() => ListenNoMore();
    /// <summary>
    /// Counts the wait down by the length of the frame. A wait of 2 seconds at half a second a
    /// frame gives the button back on the fourth frame, when 0 is reached.
    /// </summary>
    protected override void OnFrame() => buttonSearch_.Interactable = (cooltimeSearchCurrent_ -= QelTime.DeltaTime) <= 0;

    public void Init()
    {
        (searchList_, cooltimeSearchCurrent_) = ([], 0);
        dropdownType_.SetOptions(categories.Select(static text => text.zorSystemString()));
        OnResetFilter();
    }

    public void OnResetFilter()
    {
        input_.SetSilently("");
        dropdownType_.SetSilently((int)eExchangeType.All);
        // Called by hand, because the silent change above does not raise OnValueChanged.
        RefreshArrayDropdown();
        HideSuggestions();
    }

    public void OnEndTyping()
    {
        if (input_.Value.Length == 0) return;
        numbers_ = Exchange.GetItemSearchHelperItemList(input_.Value);
        if (numbers_.Count == 0)
        {
            uPopupCommon.OpenUI(PopupType.Default, NothingFoundText);
            return;
        }
        filters_.SetActive(false);
        searchHelper_.SetActive(true);
        suggestions_.Clear();
        suggestions_.SetScrollSize(numbers_.Count, false);
    }

    public void HideSuggestions()
    {
        searchHelper_.SetActive(false);
        filters_.SetActive(true);
    }

    public void OnSearch()
    {
        HideSuggestions();
        // A dropdown that the category hides may still hold an earlier pick; the cases below read
        // just those that their category shows.
        var (text, first, second, third) = (input_.Value, arrayDropdown_[0].Value, arrayDropdown_[1].Value, arrayDropdown_[2].Value);
        // Position 0 in the slot dropdown must stay 0, as adding BeforeFirstSlot would make it
        // 1000 and no longer "all". Generic items count from 1 instead: "all" is sent as 1 and the
        // first bundle as 2. The category All finds nothing by itself, which leads to a message in
        // Search.
        searchList_ = (searchedType = CategoryType) switch
        {
            eExchangeType.Hero => Exchange.GetSearchItemListHero(text, (BattleType)first, second),
            eExchangeType.EquipItem => Exchange.GetSearchItemListEquipItem(
                text,
                (ItemSubType)(first == 0 ? 0 : BeforeFirstSlot + first),
                second,
                third
            ),
            eExchangeType.GenericItem => Exchange.GetSearchItemListGenericItem(text, first + 1),
            _ => [],
        };
        Search();
    }

    /// <summary>Lists what was found, and first what somebody sells.</summary>
    public void Search()
    {
        // The message depends on what was missing: no match in a chosen category, a name without a
        // category, or neither of the two.
        if (IsEmptySearchList)
            uPopupCommon.OpenUI(
                PopupType.Default,
                searchedType != eExchangeType.All ? NothingFoundText
                    : input_.Value.Length > 0 ? NoCategoryText
                    : NothingAskedText
            );
        else
            Exchange.RequestAuctionGetRegistCount(
                searchedType,
                searchList_,
                counted =>
                {
                    if (!counted)
                    {
                        QelDebug.LogError("Failed to get deals counts");
                        return;
                    }
                    var found = Market_SearchViewKind.TempInstance;
                    found.categoryType = searchedType;
                    // Needs the counts just received, so it stays inside the callback. False sorts
                    // before true, which puts kinds with offers first, then by id: with ids 3, 5
                    // and 9 and counts 0, 2 and 1 the order is 5, 9, 3.
                    found.viewKinds = [.. searchList_.OrderBy(static id => (Exchange.instance.GetAuctionGetRegistCount(id) == 0, id))];
                    found.BroadCast();
                }
            );
    }

    /// <summary>A suggestion knows its category, without which nothing can be searched.</summary>
    private void Choose(Qel.Objects.ExchangeSearchItem suggestion)
    {
        input_.SetSilently(ExchangeItem.NameOf(suggestion.eType, suggestion.Index));
        // Not silent, unlike the name: OnValueChanged has to bring up the filters of the new
        // category. The search itself still waits for the button.
        dropdownType_.Value = (int)suggestion.eType;
        HideSuggestions();
    }

    private void RefreshArrayDropdown()
    {
        Filter[] filters = CategoryType switch
        {
            eExchangeType.Hero => [classes, heroTiers],
            eExchangeType.EquipItem => [slots, stars, pieceTiers],
            eExchangeType.GenericItem => [bundles],
            _ => [],
        };
        arrayDropdown_.ShowCount(filters.Length);
        // The trader fills the space that filters leave free. Equipment uses all three dropdowns,
        // so there she is hidden.
        trader_.SetActive(filters.Length < arrayDropdown_.Count);
        foreach (var (dropdown, filter) in arrayDropdown_.Zip(filters)) dropdown.Init(filter.Title, [Texts.All, .. filter.Options]);
    }
}

/// <summary>One filter of a category.</summary>
public class uMarket_Main_Details_Purchase_Dropdown : QelScenelet, ILook
{
    [Ui] private QelText textName_;
    [Ui] private Dropdown dropdown_;

    /// <summary>
    /// The position of the choice and not its text id; 0 is Texts.All.
    /// </summary>
    public int Value => dropdown_.Value;

    Box ILook.Look() => Row(Label(out textName_).Grow(), Widget(out dropdown_).Width(176).Height(48)).Height(48);

    public void Init(int title, int[] options)
    {
        textName_.SetSystemString(title);
        dropdown_.SetOptions(options.Select(static text => text.zorSystemString()));
        dropdown_.SetSilently(0);
    }
}

[Template("uis/kor/lobby/market_searchslot")]
public class uMarket_SearchSlot : Component, ILook
{
    [Ui] private QelText itemName_;

    private Action? chosen;

    Box ILook.Look() => Strip(Label(out itemName_).Grow()).OnClick(OnClick).Height(48);

    /// <summary>
    /// The item is bound into the action, so a slot that is filled again answers for its new item.
    /// </summary>
    public void Init(Qel.Objects.ExchangeSearchItem item, Action<Qel.Objects.ExchangeSearchItem> choose) =>
        (itemName_.text, chosen) = (ExchangeItem.NameOf(item.eType, item.Index), () => choose(item));

    public void OnClick() => chosen?.Invoke();
}
