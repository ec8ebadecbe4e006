/*
 * Keeps the player's heroes in two collections of the repository, a dictionary by id and a list
 * ordered by unit, which have to change together. The AddHero overloads turn their input into a
 * record and end in Add, which builds the object, sorts it in, tells listeners and fills the
 * catalog. UpdateHero refills the object that is already there and sorts it again, and DeleteHero
 * takes it out of both collections. SetHeroes combines the three to match a list from the server.
 * The rewards of a repeatable draw stand apart in a list of their own.
 */
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's heroes.</summary>
public partial class Hero : BaseLogic<Hero>
{
    /// <summary>
    /// Rows with an Index below 1 are left out, so a unit that has only such rows gets no entry.
    /// </summary>
    private static readonly TableIndex<UnitSkinTable, Dictionary<int, List<UnitSkinTable>>> unitSkinTables_ =
        UnitSkinTable.table_.Index(static rows => rows.Where(static row => row.Index >= 1).Lists(static row => row.Unit));

    private readonly List<UnitReward> tempSelectHeroRewardList_ = [];

    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.Hero HeroRepository => QelLogic.Repository<Repositories.Hero>() ?? (field ??= new());

    public Dictionary<long, Objects.Hero> Heroes => HeroRepository.Heroes;
    public List<Objects.Hero> SortedHeroes => HeroRepository.SortedHeroes;

    /// <summary>A list of the caller's own, in the order of the units.</summary>
    public List<Objects.Hero> HeroList => [.. SortedHeroes];

    /// <summary>The heroes that a list shows, in its order.</summary>
    public List<long> ShownHeroIndices { get; } = [];

    public Dictionary<int, List<UnitSkinTable>> UnitSkinTables => unitSkinTables_.Value;

    public override void OnCreate() => LevelupItemEvent.Regist(OnLevelupItemEvent);

    public override void OnDestroy() => LevelupItemEvent.UnRegist(OnLevelupItemEvent);

    public override void OnCleanUp()
    {
        // The collections are emptied directly and not through DeleteHero, so no delete event goes
        // out for the single heroes.
        Heroes.Clear();
        SortedHeroes.Clear();
        ShownHeroIndices.Clear();
        ClearMaterialHeroList();
        ClearSelectHeroRewardList();
        ForgetCatalogs();
    }

    public Objects.Hero? GetHero(long heroId) => Heroes.GetValueOrDefault(heroId);
    public List<Objects.Hero> GetHeroes(int unitTableID) => SortedHeroes.FindAll(hero => hero.HeroUnit == unitTableID);
    /// <summary>
    /// Compares the text that GetName yields by the rules of the current culture, upper and lower
    /// case included.
    /// </summary>
    public List<Objects.Hero> GetHeroes(string heroName) =>
        SortedHeroes.FindAll(hero => StringComparer.CurrentCulture.Equals(hero.GetName(), heroName));
    public bool IsExistHero(int unitIndex) => SortedHeroes.Exists(hero => hero.HeroUnit == unitIndex);
    /// <summary>
    /// An unknown id gives null, which isn't equal to true, so the answer is false.
    /// </summary>
    public bool GetHeroEquiped(long heroId) => GetHero(heroId)?.GetEquiped() == true;

    public bool AddHero(Shared.Hero? sharedHero, bool useAutoLockOption) => Add(sharedHero, useAutoLockOption);

    public bool AddHero(long heroId, UnitTable? unitTable, bool useAutoLockOption) => AddHero(heroId, unitTable, false, useAutoLockOption);

    public bool AddHero(long heroId, UnitTable? unitTable, bool seal, bool useAutoLockOption) =>
        Add(Objects.Hero.MakeSharedHero(heroId, unitTable, seal), useAutoLockOption);

    /// <summary>Material that comes this way, as a reward, is neither marked as new nor locked.</summary>
    public bool AddHero(long heroId, UnitTable? unitTable, int evolve, bool seal, bool useAutoLockOption) =>
        Add(
            Objects.Hero.MakeSharedHero(heroId, unitTable, evolve, seal),
            useAutoLockOption,
            quietly: unitTable?.eBattleType.IsFighter() != true
        );

    /// <summary>
    /// An evolve below 1 means none was given, and the unit's starting evolve is used; an evolve of
    /// 3 is taken as it is. Only the second way can be quiet for material.
    /// </summary>
    public bool AddHero(long heroId, int unit, int evolve, bool useAutoLockOption) => evolve < 1
        ? AddHero(heroId, UnitTable.table_.FindData(unit), useAutoLockOption)
        : AddHero(heroId, UnitTable.table_.FindData(unit), evolve, false, useAutoLockOption);

    public bool AddHero(AuctionHero exchangeHero, bool seal, bool useAutoLockOption) =>
        AddHero(exchangeHero.HeroId, UnitTable.table_.FindData(exchangeHero.ItemId), exchangeHero.Evolve, seal, useAutoLockOption);

    /// <summary>
    /// False means that nothing has changed: there was no record, as happens when the unit has no
    /// row, or the id is already held. A quiet addition still raises the event and fills the
    /// catalog.
    /// </summary>
    private bool Add(Shared.Hero? record, bool useAutoLockOption, bool quietly = false)
    {
        if (record is null || Heroes.ContainsKey(record.HeroId)) return false;
        var hero = Heroes[record.HeroId] = Objects.Hero.MakeHero(record);
        // Both collections hold the hero before the event goes out, so a listener can look him up
        // by his id.
        Sort(hero);
        HeroEvent.OnAddHero(hero.HeroId);
        AddCatalogHero(hero.HeroUnit);
        if (quietly) return true;
        Notification.instance.AddNewUnitList(hero.UnitTable.eType, hero.HeroId);
        var options = GameOptionManager.instance;
        if (useAutoLockOption && options != null && options.IsAutoLockHero(hero.Tier)) RequestLockHero(hero.HeroId, true, null);
        return true;
    }

    /// <summary>Puts a hero in his place among the units, also when he has become another one.</summary>
    private void Sort(Objects.Hero hero)
    {
        // Does nothing for a new hero, but one whose unit has changed must leave his old place
        // first, or he would stand in the list twice.
        SortedHeroes.Remove(hero);
        // The hero goes behind the last one with the same or a lower unit. With units 10, 20, 20,
        // 30 a new 20 finds index 2 and lands at 3; if there is no such hero, -1 + 1 puts him at
        // the front.
        SortedHeroes.Insert(SortedHeroes.FindLastIndex(other => other.HeroUnit <= hero.HeroUnit) + 1, hero);
    }

    public void DeleteHero(long heroId)
    {
        // An unknown id ends here without an event. For a known one the event follows the removal,
        // so GetHero already returns null in a listener.
        if (!Heroes.Remove(heroId, out var hero)) return;
        SortedHeroes.Remove(hero);
        HeroEvent.OnDeleteHero(heroId);
    }

    public bool UpdateHero(Shared.Hero? sharedHero)
    {
        if (sharedHero is null) return false;
        if (GetHero(sharedHero.HeroId) is not { } hero)
        {
            QelDebug.LogError($"[QEL] : HeroSystem : UpdateHero : Not found hero : {sharedHero.HeroId}");
            return false;
        }
        // Fills the same object, so whoever holds it sees the new values. The unit may be another
        // one now, hence the sorting.
        hero.UpdateSharedHero(sharedHero);
        Sort(hero);
        HeroEvent.OnUpdateHero(hero.HeroId);
        return true;
    }

    /// <summary>Takes over the server's whole list; heroes that are here already stay the same objects.</summary>
    public void SetHeroes(List<Shared.Hero> records)
    {
        // ToList fixes the ids first, because DeleteHero changes the dictionary that they are read
        // from.
        foreach (long gone in Heroes.Keys.Except(records.Select(static record => record.HeroId)).ToList()) DeleteHero(gone);
        // AddHero returns false for an id that is held, and the record then goes to UpdateHero.
        // With 1 and 2 held and records for 2 and 3, 1 is deleted, 2 updated and 3 added. No locks
        // are requested for a loaded list.
        foreach (var record in records)
            if (!AddHero(record, useAutoLockOption: false)) UpdateHero(record);
    }

    public bool CheckHeroFull()
    {
        short step = User.instance.HeroInvenStep;
        // Full from the limit upward: with a default of 100 and an Addslot of 20, 120 heroes are
        // full and 119 are not. Without a row for the step the answer is false.
        if (User.instance.GetExpansionTable(ExpansionType.Hero, step) is { } row)
            return SortedHeroes.Count >= HeroConst.HeroInvenDefault + row.Addslot;
        QelDebug.LogError($"ExpansionTable is null! [ type : {ExpansionType.Hero}, step : {step} ]");
        return false;
    }

    /// <summary>The heroes of a draw that the player may still repeat; he doesn't own them yet.</summary>
    public void SetSelectHeroRewardList(List<UnitReward>? rewards)
    {
        // The entries are copied into the list kept here, so null simply leaves it empty.
        ClearSelectHeroRewardList();
        tempSelectHeroRewardList_.AddRange(rewards ?? []);
    }

    public void ClearSelectHeroRewardList() => tempSelectHeroRewardList_.Clear();
    public UnitReward? GetSelectHero(long id) => tempSelectHeroRewardList_.Find(reward => reward.Id == id);
}
