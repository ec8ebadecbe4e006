namespace Qel.Shared;

/// <summary>What the heroes learn from the monsters in the catalog.</summary>
public static class LearningBooks
{
    private static readonly TableIndex<UnitInfoTable, Dictionary<int, List<UnitInfoTable>>> books =
        UnitInfoTable.table_.Index(static rows => rows.Lists(static row => row.UnitGroup));

    public static UnitInfoTable? Step(int group, int step) => books.Value.GetValueOrDefault(group)?.ElementAtOrDefault(step);

    /// <summary>Enough of that monster have been met for the next step of its book.</summary>
    public static bool IsReady(MonsterInfo monster) =>
        UnitTable.table_.FindData(monster.Unit) is { } unit
        && Step(unit.HeroInfo, monster.Rank) is { InfoValue: > 0 } step
        && monster.Count >= step.InfoValue
        && Step(unit.HeroInfo, monster.Rank + 1) is not null;

    /// <summary>One skill for each monster whose rank teaches one, with the rank as its level.</summary>
    public static IEnumerable<Skill> SkillsOf(IEnumerable<MonsterInfo?> catalog)
    {
        foreach (var monster in catalog)
        {
            if (monster is not null && UnitTable.table_.FindData(monster.Unit) is { HeroInfo: >= 0 } unit && Step(unit.HeroInfo, monster.Rank) is { InfoEffect: >= 0 } step)
                yield return new() { Id = step.InfoEffect, Level = monster.Rank };
        }
    }

    /// <summary>The units that belong to a relation.</summary>
    public static List<int> MembersOf(RelationShipTable row) =>
        [.. new[] { row.HeroUnit01, row.HeroUnit02, row.HeroUnit03, row.HeroUnit04, row.HeroUnit05 }.Where(static unit => unit > 0)];
}
