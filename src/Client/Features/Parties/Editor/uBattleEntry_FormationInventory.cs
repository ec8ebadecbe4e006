/*
 * Lists the owned heroes or spirits that can still join the edited party. Init sets the dungeon
 * type and the scroll's callback and then calls Reset; changes of tab, chosen line or line mode go
 * through Show, which stores them, updates the controls and calls RefreshSlots. That rebuilds
 * numbers_ and passes its count to the scroll, whose callback fills the cards by their index in
 * numbers_. Messages about a line narrow the hero list, and clearing the mode widens it again.
 */
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using Hero = Qel.Objects.Hero;
using LimitType = Qel.Objects.Item.LimitType;
using SlotType = uBattleEntry_FormationInvenSlot.SlotType;

public enum SpiritSortType { Evolve, Rank, Gain }

/// <summary>The heroes and spirits that can still join the edited party.</summary>
public class uBattleEntry_FormationInventory : PartyWidget, ILook
{
    private const string sortKey_ = "formationHeroSortKey", sortDescendKey_ = "formationHeroSortDescendKey";
    private const int NoFreeSpiritText = 60110003, NoFreeHeroText = 60197000;

    /// <summary>
    /// Has to keep the order of SpiritSortType, because the dropdown's index is cast straight to
    /// that enum: index 1 shows HeroRank and sorts by Rank.
    /// </summary>
    private static readonly int[] spiritSortTypeList_ = [Texts.ByStars, Texts.HeroRank, Texts.ByNewest];

    [Ui] private InfiniteScroll<uBattleEntry_FormationInvenSlot> scroll_;
    [Ui] private List<Toggle> tabs_;
    [Ui] private Toggle descendToggle_;
    [Ui] private Dropdown sortDropdown_;
    [Ui] private QelText emptyText_;
    [Ui] private SceneObject filterSortObj_;

    private List<long> numbers_ = [];
    private SlotType slotType_;
    private SpiritSortType spiritSortType_;
    private HeroFilter filter_ = new();
    private bool isSelectLineMode_, allHavePlaces;
    private Action? callback_;

    /// <summary>While a line or a member is chosen, only heroes who may stand there are listed.</summary>
    private BattleArrayLine? selectedLine_;

    public IReadOnlyList<long> Listed => numbers_;

    /// <summary>
    /// Cards can only be filled while the parent UI is a uBattleEntry_Formation, since the selected
    /// id is read through this cast.
    /// </summary>
    private uBattleEntry_Formation Editor => (uBattleEntry_Formation)ParentUIBase!;
    private static HeroSortType heroSortType_ => (HeroSortType)QelPlayerPrefs.GetInt(sortKey_, (int)HeroSortType.BattlePoint);
    /// <summary>
    /// Descending unless 0 has been stored. Heroes and spirits share this one setting, so switching
    /// it on one tab also turns the other.
    /// </summary>
    private static bool IsDescend => QelPlayerPrefs.GetInt(sortDescendKey_, 1) != 0;

    /// <summary>The parties whose members aren't offered: in a team all decks.</summary>
    private IEnumerable<Qel.Objects.Party> Taken => Qel.Logics.Party.TeamOf(dungeonType_)?.Parties ?? (Party is { } party ? [party] : []);

    Box ILook.Look()
    {
        var sort = Widget(out sortDropdown_).Height(48);
        sortDropdown_.OnValueChanged.Bind(this, nameof(OnSortValueChange));
        return Column(
            Tabs(out tabs_, OnSelectTab, ["heroes", "spirits"]),
            Row(
                sort,
                Tick(out descendToggle_, "descending").OnChange(OnSortDescend),
                IconButton("search", OnFilter).As(out filterSortObj_)
            ),
            ListOf(out scroll_).OrEmpty(out emptyText_, Texts.NoHeroMatches, "helmet")).Tight();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<UpdateHeroFilter>(OnFilterApply);
        Listen<BattleFormationLineInvenSlot>(OnBattleLineCheckInvenSlot);
        Listen<BattleFormationLinePartySlot>(OnBattleLineCheckPartySlot);
        Listen<BattleFormationSelectLineMode>(OnLineSelectMode);
        Listen<BattleFormationModeClear>(OnModeClear);
    }

    /// <param name="callback">Runs when the player changes the tab.</param>
    public void Init(DungeonType dungeonType, Action? callback)
    {
        (dungeonType_, callback_, presetIndex_) = (dungeonType, callback, FirstPreset(dungeonType));
        // Init can run again on the same widget; the callback is handed over only while the scroll
        // isn't ready.
        if (!scroll_.IsReady) scroll_.Setup(OnCallback_ScrollItemSetup);
        Reset();
    }

    /// <summary>Every visit begins with all heroes, in the order of the last.</summary>
    public void Reset()
    {
        HeroFilter.DeleteSaveInfo(HeroFilter.TeamEditFilterKey);
        filter_ = new() { filterKey_ = HeroFilter.TeamEditFilterKey };
        descendToggle_.SetSilently(IsDescend);
        Show(SlotType.Hero, null, lineMode: false);
    }

    private void Show(SlotType tab, BattleArrayLine? line, bool lineMode)
    {
        // Has to be compared before the fields are overwritten. Only another tab or line sends the
        // list back to the top; turning on line mode for the line already chosen keeps the place.
        bool other = (tab, line) != (slotType_, selectedLine_);
        (slotType_, selectedLine_, isSelectLineMode_) = (tab, line, lineMode);
        tabs_[(int)tab].SetSilently(true);
        // The subtraction picks the other of two tabs: Hero is 0 and gives 1, Spirit is 1 and
        // gives 0. A third tab would break it.
        tabs_[1 - (int)tab].SetSilently(false);
        filterSortObj_.SetActive(tab == SlotType.Hero);
        sortDropdown_.SetOptions(
            (tab == SlotType.Hero ? HeroOrder.Names : spiritSortTypeList_).Select(static text => text.zorSystemString())
        );
        // The options are replaced first, because this index counts in the new list.
        sortDropdown_.SetSilently(tab == SlotType.Hero ? (int)heroSortType_ : (int)spiritSortType_);
        RefreshSlots(reset: other);
    }

    /// <summary>
    /// Keeps the tab but drops the chosen line and the line mode. If a line was chosen, Show sees a
    /// difference and goes back to the top.
    /// </summary>
    protected override void Redraw() => Show(slotType_, null, lineMode: false);

    /// <param name="reset">Goes back to the top.</param>
    public void RefreshSlots(bool reset)
    {
        // Comes before the texts and the scroll: RefreshHeroes also sets allHavePlaces, which
        // picks the empty text, and the scroll's callback reads numbers_.
        numbers_ = slotType_ == SlotType.Hero ? RefreshHeroes() : RefresSpirits();
        emptyText_.SceneObject.SetActive(numbers_.Count == 0);
        emptyText_.text = (
            slotType_ == SlotType.Hero ? (allHavePlaces ? NoFreeHeroText : Texts.NoHeroMatches)
            : Qel.Logics.Spirit.instance.SpiritList.Count == 0 ? Texts.NoSpiritYet
            : NoFreeSpiritText
        ).zorSystemString();
        if (reset) scroll_.Clear();
        scroll_.SetScrollSize(numbers_.Count, false);
        RefreshSelects();
    }

    /// <summary>
    /// Fills the cards again without rebuilding numbers_, which is enough when only the selection
    /// has changed.
    /// </summary>
    public void RefreshSelects() => scroll_.Refresh();

    /// <summary>Heroes whose unit is in use already come last.</summary>
    private List<long> RefreshHeroes()
    {
        // Compares hero ids, not units, so a second hero of a unit already in a party stays in the
        // list. He is moved to the end below, and LimitOf marks him.
        var members = Taken.SelectMany(static party => party.HeroList()).ToHashSet();
        var heroes = Qel.Logics.Hero.instance.SortedHeroes.FindAll(hero =>
            !members.Contains(hero.HeroId)
            && !hero.IsGrowthMaterialHero()
            && GlobalDataConfig.IsShowHeroDetailUnit(hero.HeroUnit)
            && (selectedLine_ is not { } line || PartyRules.MayStand(hero.BattleType, line))
        );
        // Taken before the filter runs, so that an empty list can be explained. Nobody left here
        // and no line chosen gives NoFreeHeroText; heroes who drop out only through the filter or
        // the line give NoHeroMatches.
        allHavePlaces = heroes.Count == 0 && selectedLine_ is null;
        heroes = HeroOrder.Sort(heroes, heroSortType_, IsDescend);
        filter_.ApplyHeroFilter(ref heroes);
        var used = Members();
        // OrderBy is stable and puts false before true, so both groups keep the chosen order: from
        // A, B, C with A's unit in use comes B, C, A.
        return
        [
            .. heroes.OrderBy(hero => Qel.Logics.Party.instance.IsExistSameHeroUnit(used, hero.HeroId)).Select(static hero => hero.HeroId),
        ];
    }

    /// <summary>
    /// Leaves out a spirit that any party in Taken holds. Neither the hero filter nor the chosen
    /// line plays a part here.
    /// </summary>
    private List<long> RefresSpirits()
    {
        var spirits = Qel.Logics.Spirit.instance.SortedSpirits.FindAll(spirit => !Taken.Any(party => party.Spirit == spirit.SpiritId));
        spirits = spiritSortType_ switch
        {
            SpiritSortType.Rank => SpiritHelper.SortSpiritByRank(spirits, IsDescend),
            SpiritSortType.Gain => SpiritHelper.SortSpiritByGain(spirits, IsDescend),
            _ => SpiritHelper.SortSpiritByEvolve(spirits, IsDescend),
        };
        return spirits.ConvertAll(static spirit => spirit.SpiritId);
    }

    private List<Hero?> Members() => HeroesOf(Taken);

    /// <summary>
    /// A null party counts as one without heroes. An id for which GetHero finds nothing stays in
    /// the result as null, so callers have to accept null entries.
    /// </summary>
    private static List<Hero?> HeroesOf(IEnumerable<Qel.Objects.Party?> parties) =>
        [.. parties.SelectMany(static party => party?.HeroList() ?? []).Select(Qel.Logics.Hero.instance.GetHero)];

    public void OnCallback_ScrollItemSetup(int index, uBattleEntry_FormationInvenSlot card)
    {
        // An index past the end leaves the card as it is, which keeps the lookup below within
        // numbers_.
        if (index >= numbers_.Count) return;
        long id = numbers_[index];
        card.Init(id, slotType_, isSelectLineMode_);
        card.SetLimit(slotType_ == SlotType.Hero ? LimitOf(id) : LimitType.None);
        card.SetSelected(id == Editor.InvenSelectId);
        card.SceneObject.Name = $"slot{index}";
    }

    /// <summary>What speaks against a hero. It only informs: the editor decides.</summary>
    private LimitType LimitOf(long heroId)
    {
        var parties = Qel.Logics.Party.instance;
        // Checked first, so a hero whose unit is in the edited parties and also in a guild war
        // party shows Overlap.
        if (parties.IsExistSameHeroUnit(Members(), heroId)) return LimitType.Overlap;
        // In a guild war the state decides which parties count: during Battle the player's defence
        // party, during MemberPairing his attack parties. In other states, and for other dungeon
        // types, nothing more is checked.
        return (dungeonType_, Qel.Logics.GuildWar.WarState) switch
        {
            (DungeonType.GuildWar, Qel.Logics.GuildWar.Battle)
                when parties.IsExistSameHeroUnitNoGroup(HeroesOf([Qel.Logics.GuildWar.MyDefenceParty]), heroId) =>
                LimitType.GuildwarDefenceParty,
            (DungeonType.GuildWar, Qel.Logics.GuildWar.MemberPairing)
                when parties.IsExistSameHeroUnitNoGroup(HeroesOf(Qel.Logics.GuildWar.MyAttackParty), heroId) =>
                LimitType.GuildwarAttackParty,
            _ => LimitType.None,
        };
    }

    public void OnSelectTab(int tab)
    {
        // A touch on the open tab neither rebuilds the list nor runs the callback, so a chosen
        // line stays in force.
        if ((SlotType)tab == slotType_) return;
        Show((SlotType)tab, null, lineMode: false);
        callback_?.Invoke();
    }

    public void OnSortValueChange(int sortType)
    {
        // The heroes' order is stored in the player's preferences, while the spirits' order lasts
        // only as long as this widget.
        if (slotType_ == SlotType.Hero) QelPlayerPrefs.SetInt(sortKey_, sortType);
        else spiritSortType_ = (SpiritSortType)sortType;
        RefreshSlots(reset: false);
    }

    public void OnSortDescend(bool isDescend)
    {
        QelPlayerPrefs.SetInt(sortDescendKey_, isDescend ? 1 : 0);
        RefreshSlots(reset: false);
    }

    public void OnFilter() => UIManager.OpenUI(eUIType.common_HeroFilterPopup,
        new FilterInfo { heroFilter_ = filter_, viewType_ = uHeroFilter.ViewType.Basic, anchorType_ = eTransformAnchor.BottomRight });

    /// <summary>Fills the party by what each line is for, where the editor's own button goes by battle power.</summary>
    public void OnAutoAdd()
    {
        if (Party is not { } party) return;
        // A deck may not take heroes of the others, and only the editor minds that.
        if (HasOwnParties(Qel.Logics.Dungeon.instance.BattleDungeonType))
        {
            GetComponentInParent<uBattleEntry_Formation>()!.OnAutoAdd();
            return;
        }
        // The automatic choice replaces the heroes, but a spirit already in the party stays.
        // Without one, the first by stars in descending order joins, or 0 if the player owns none.
        party.Set(Qel.Logics.Hero.instance.GetPartyAutoRegistHeroList());
        party.SetSpirit(
            party.Spirit != 0
                ? party.Spirit
                : SpiritHelper.SortSpiritByEvolve(Qel.Logics.Spirit.instance.SpiritList, true).FirstOrDefault()?.SpiritId ?? 0
        );
        // Comes last, so that whoever answers finds heroes and spirit already set.
        BattleEntry.OnSelectPartySet(presetIndex_);
    }

    protected override void OnBattleEntry(BattleEntry message)
    {
        // Membership may have changed, so the ids are gathered again, but the player keeps his
        // place in the list.
        if (IsChange(message)) RefreshSlots(reset: false);
        else base.OnBattleEntry(message);
    }

    private void OnFilterApply(UpdateHeroFilter message) => RefreshSlots(reset: true);
    private void OnBattleLineCheckInvenSlot(BattleFormationLineInvenSlot message) => RefreshSelects();
    private void OnBattleLineCheckPartySlot(BattleFormationLinePartySlot message) =>
        Narrow(message.isSpirit, message.battleformation, lineMode: false);
    private void OnModeClear(BattleFormationModeClear message) => Redraw();

    private void OnLineSelectMode(BattleFormationSelectLineMode message)
    {
        if (message.isClear) Redraw();
        else Narrow(message.isSpirit, message.battleArrayLine, lineMode: true);
    }

    /// <summary>
    /// The line is dropped for spirits, so asking for a spirit opens their tab with the whole list.
    /// </summary>
    private void Narrow(bool isSpirit, BattleArrayLine line, bool lineMode) =>
        Show(isSpirit ? SlotType.Spirit : SlotType.Hero, isSpirit ? null : line, lineMode);
}
