namespace Qel.Shared;

/// <summary>The five skills of a hero that the player raises, by the position that says how each opens, grows and is paid for.</summary>
public static class SkillPlaces
{
    public const int Ultimate = 0, Active = 1, Active2 = 2, Rank = 3, Line = 7;

    /// <summary>In the order in which they are shown; a skill below 1 is none.</summary>
    public static (int Position, int Skill)[] Of(UnitTable unit) =>
        [(Active, unit.ActSkill), (Active2, unit.ActSkill2), (Ultimate, unit.UltimateSkill), (Rank, unit.RankSkill), (Line, unit.LinePassive)];

    public static int NeedEvolve(int position) => position switch
    {
        Ultimate => Global.Int((int)eGlobalTableKey.SkillUnlockEvolve_Ultimate),
        Active => Global.Int((int)eGlobalTableKey.SkillUnlockEvolve_ActSkill),
        Active2 => Global.Int((int)eGlobalTableKey.SkillUnlockEvolve_ActSkill2),
        Rank => Global.Int((int)eGlobalTableKey.SkillUnlockEvolve_RankSkill),
        Line => Global.Int((int)eGlobalTableKey.SkillUnlockEvolve_LinePassive),
        _ => int.MaxValue,
    };

    /// <summary>What it takes to get from a level to the next.</summary>
    public static UnitGrowthTable? CostRow(int position, int level) =>
        HeroRules.GrowthRow(position == Ultimate ? GrowthType.UltimateSkillUp : GrowthType.SkillUp, level);
}
