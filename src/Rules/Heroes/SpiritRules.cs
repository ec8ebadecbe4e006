namespace Qel.Shared;

public static class SpiritRules
{
    /// <summary>How many a player may own. Nothing takes one away.</summary>
    public const int MostSpirits = 50;

    /// <summary>A spirit as it is gained. Its evolve step is its tier.</summary>
    public static Spirit NewSpirit(long spiritId, UnitTable unit, DateTime now) => new()
    {
        SpiritId = spiritId, Unit = unit.Index, Evolve = unit.Tier, Level = 1, Rank = 0, RegTime = now, Skills = SkillsAt(unit, 1),
    };

    /// <summary>Every skill of a spirit has the spirit's own level.</summary>
    public static Skills SkillsAt(UnitTable unit, int level)
    {
        return new()
        {
            Active = Of(unit.ActSkill), Active2 = Of(unit.ActSkill2), Ultimate = Of(unit.UltimateSkill), Rank = Of(unit.RankSkill),
            Passive = [Of(unit.PasSkill01), .. HeroRules.EmptyPlaces<Skill>(2)],
        };

        Skill Of(int skill) => new() { Id = skill, Level = level };
    }
}
