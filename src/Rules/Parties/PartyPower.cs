namespace Qel.Shared;

/// <summary>The one number that rates a party.</summary>
public static class PartyPower
{
    /// <summary>The heroes with what the skills of their lines add, the spirit and the mastery.</summary>
    /// <param name="skillOf">The skill that is applied to a line, and its level.</param>
    public static float Of(
        IReadOnlyList<StatusCalculator?> slots,
        Func<BattleArrayLine, (int Skill, int Level)> skillOf,
        StatusCalculator? spirit,
        IReadOnlyList<SelectMasterySkill>? masteries
    )
    {
        float sum = (spirit?[StatusType.BattlePower] ?? 0) + StatusCalculator.CalcMasteryBattlePoint(masteries);
        foreach (var (slot, hero) in slots.Index())
        {
            if (hero is null) continue;
            var (skill, level) = skillOf(PartyRules.LineOf(slot));
            var hit = SkillTable.table_.FindData(skill) is { } row ? SkillHitTable.table_.FindData(row.SkillHit01) : null;
            sum += hero[StatusType.BattlePower] + hero.CalcFormationBattlePoint(hit, level);
        }
        return sum;
    }

    /// <summary>The skill at a position: each line has three to choose from.</summary>
    public static int LineSkill(int position) =>
        position is >= 0 and < PartyRules.Slots
            ? BattleArrayTable.table_.Values
                .Where(row => row.Index >= 1 && row.eBattleArrayLine == PartyRules.LineOf(position))
                .ElementAtOrDefault(position % PartyRules.SlotsInLine)
                ?.Skill ?? 0
            : 0;
}
