public static class TableExtensions
{
    /// <summary>The hit that follows in the chain.</summary>
    public static SkillHitTable? GetAddHitTable(this SkillHitTable? skillHitTable) =>
        skillHitTable is { AddSkillHit: > 0 } ? SkillHitTable.table_.FindData(skillHitTable.AddSkillHit) : null;

    /// <summary>The main row of how the hit shows.</summary>
    public static SkillResultTable? GetAddResultTable(this SkillHitTable? skillHitTable) =>
        skillHitTable is { Index: > 0, AddSkillResult1: > 0 } ? SkillResultTable.table_.FindData(skillHitTable.AddSkillResult1) : null;
}
