/*
 * Shows hero cards on two tabs: the heroes the player owns, and the heroes of the unit table. A
 * tab press doesn't switch the list directly: OnTab wraps the index in a uCheatHeroFilterButton,
 * which broadcasts CheatHeroTabChange, and the popup's own listener calls SetTab to store the tab
 * and show its keys. Each slot receives the tab with its key, because the key is a hero id on one
 * tab and a unit index on the other. While enabled, a slot also redraws itself when its hero
 * grows.
 */
using System.Collections;
using Host;
using Qel.Events.Hero;
using Qel.Shared;
using QelNotify;
using static Kit;
using Logics = Qel.Logics;

/// <summary>The player's heroes, or all that there are.</summary>
[Template("uis/kor/lobby/cheatheropopup"), Window(eUIType.lobby_CheatHeroPopup)]
public class uCheatHeroPopup : CheatPopup, ILook
{
    /// <summary>
    /// The values follow the order of the captions in Look, since OnTab casts the tab's index to
    /// this type. Change both together.
    /// </summary>
    public enum eTabType { Have_Hero, Add_Hero }

    [Ui] private List<Toggle> tabs;
    [Ui] private InfiniteScroll<uCheatHeroSlot> scroll;
    private CheatList<long, uCheatHeroSlot> heros = null!;
    private eTabType tabType;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose,
        TabbedList(Tabs(out tabs, OnTab, ["owned", "all"]), ListOf(out scroll)),
        Buttons(Button(OnAddHeroAll).Neutral()));

    public override IEnumerator OnCreateUI(object? param) => (heros = new(scroll, (slot, key) => slot.Init(tabType, key))).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<CheatHeroTabChange>(OnChangeTab);
        tabs[0].IsOn = true;
        // Fills the list directly, so it doesn't depend on the toggle raising a change when it is
        // already on.
        SetTab(eTabType.Have_Hero);
    }

    public void SetTab(eTabType type)
    {
        tabType = type;
        Refresh();
    }

    public void Refresh() => heros.Show(tabType == eTabType.Have_Hero ? Owned() : Addable());

    public void OnAddHeroAll() { }

    /// <summary>
    /// Tuples compare from left to right, so the later values only break ties: a hero of tier 5 and
    /// level 10 comes before one of tier 4 and level 60.
    /// </summary>
    private static IEnumerable<long> Owned() => Logics.Hero.instance.HeroList
        .OrderByDescending(static hero => (hero.Tier, hero.Evolve, hero.Level, hero.Rank)).Select(static hero => hero.HeroId);

    /// <summary>
    /// Leaves out units whose development step is None. The index is widened to long to share the
    /// key type of the hero ids, and the slot's Init casts it back to int.
    /// </summary>
    private static IEnumerable<long> Addable() => UnitTable.table_.Values
        .Where(static unit => unit.eType == UnitType.Hero && unit.eDevStep != DevStep.None)
        .OrderByDescending(static unit => (unit.Tier, unit.Index)).Select(static unit => (long)unit.Index);

    private void OnTab(int index) => new uCheatHeroFilterButton((eTabType)index).ExcuteFilter(true);

    private void OnChangeTab(CheatHeroTabChange change) => SetTab(change.type);
}

public readonly struct uCheatHeroFilterButton(uCheatHeroPopup.eTabType tabType)
{
    public void ExcuteFilter(bool value)
    {
        if (!value) return;
        // TempInstance is a shared message object, so its type has to be set before the broadcast.
        CheatHeroTabChange.TempInstance.type = tabType;
        CheatHeroTabChange.TempInstance.BroadCast();
    }
}

public class uCheatHeroSlot : CheatCardSlot, ILook
{
    private uCheatHeroPopup.eTabType type;
    private long data = -1;

    Box ILook.Look() => Plate(Card(out iconTrans)).Width(124);

    public void Init(uCheatHeroPopup.eTabType tab, long key)
    {
        (type, data) = (tab, key);
        if (type == uCheatHeroPopup.eTabType.Add_Hero)
        {
            uItemCardFunc.InitHero(IconSlot, (int)data, false);
            IconSlot.SetStars(Qel.Helpers.HeroHelper.GetMakeHeroEvolve(UnitTable.GetData((int)data)));
        }
        else if (Logics.Hero.instance.GetHero(data) is { } hero)
        {
            uItemCardFunc.InitHero(IconSlot, hero, false);
            IconSlot.SetParty(Logics.Party.instance.IsExistHero(data, false));
            IconSlot.SetLeader(Logics.User.instance.LeaderHeroId == data);
            IconSlot.SetLock(hero.Lock);
        }
    }

    protected override void OnEnabled() => Listen<HeroEvent>(OnHeroEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnHeroEvent(HeroEvent news)
    {
        bool hasGrown = news.heroEventType is HeroEventType.EvolveHero or HeroEventType.UpgradeHero or HeroEventType.LevelUpHero
            or HeroEventType.RankUpHero or HeroEventType.AwakeHero;
        // Running Init again with the stored tab and key reads the hero's new state. News about
        // other heroes is ignored.
        if (hasGrown && news.heroId == data) Init(type, data);
    }
}

/// <summary>A slot whose card is made when it is first filled.</summary>
public abstract class CheatCardSlot : QelUIScenelet
{
    [Ui] protected Transform iconTrans;
    private uItemCard? iconSlot;

    /// <summary>
    /// The card is made under iconTrans on first use, so Look must have bound that by then. A
    /// recycled slot keeps its card and only gets new content.
    /// </summary>
    protected uItemCard IconSlot => iconSlot != null ? iconSlot : iconSlot = uItemCard.CreateUI(iconTrans, uItemCard.Size.Small)!;
}
