/*
 * Serves hero lists and unit questions: unsealed heroes by class, an automatic party choice, the
 * ids on show, and which units are growth material. The material checks share ClassOf, which reads
 * the battle type from the unit table.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class Hero
{
    public Dictionary<BattleType, List<Objects.Hero>> GetBattleTypeOfUnSealHeroList() =>
        SortedHeroes.Where(static hero => !hero.Seal).Lists(static hero => hero.BattleType);

    /// <summary>The strongest of each class, then the second of each, and so on.</summary>
    public List<long> GetPartyAutoRegistHeroListTypeOfBattlePoint()
    {
        var choice = new Choice();
        // Each class gives at most MaxPartyMembers heroes, strongest first, and Index numbers them
        // within their class. Ordering by that number, then by class, yields the best of every
        // class before any second best.
        var inTurn = Strongest(GetUnSealHeroList()).GroupBy(static hero => hero.BattleType)
            .SelectMany(static ofClass => ofClass.Take(GameConsts.MaxPartyMembers).Index())
            .OrderBy(static entry => entry.Index).ThenBy(static entry => entry.Item.BattleType);
        // The dead are dropped after numbering, so a class whose strongest hero is dead joins only
        // in the second round.
        foreach (var (_, hero) in inTurn.Where(static entry => !IsDead(entry.Item))) choice.Add(hero);
        return choice.Slots;
    }

    public UnitInfoTable? GetUnitInfoTable(int group, int step) => LearningBooks.Step(group, step);
    public Dictionary<int, Dictionary<int, UnitLevelTable>> UnitLevelTables => HeroRules.LevelRows;

    public void SetShownHeroIndices(List<long> heroIds)
    {
        // Refills the same list object, so holders of it see the new ids. The argument must be
        // another list, since clearing comes first.
        ShownHeroIndices.Clear();
        ShownHeroIndices.AddRange(heroIds);
    }

    public bool IsGrowthMaterialHero(int unit) => ClassOf(unit).IsGrowthMaterial();
    public bool IsLevelUpMaterialHero(int unit) => ClassOf(unit).IsLevelUpMaterial();
    public bool IsRankUpMaterialHero(int unit) => ClassOf(unit).IsRankUpMaterial();
    /// <summary>
    /// A unit without a table row counts as BattleType.None.
    /// </summary>
    private static BattleType ClassOf(int unit) => UnitTable.table_.FindData(unit)?.eBattleType ?? BattleType.None;
}
