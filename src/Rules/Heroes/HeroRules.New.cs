namespace Qel.Shared;

public static partial class HeroRules
{
    // Keys of the evolve steps at which skills come.
    private const int UltimateUnlockKey = 1766, SecondActiveUnlockKey = 1770, ActiveUnlockKey = 1772, RankSkillUnlockKey = 1773, LineUnlockKey = 2052;

    /// <summary>From this evolve step on a hero strengthens a line.</summary>
    public static int LinePassiveEvolve => Global.Int(LineUnlockKey);

    /// <param name="given">What a box gives the hero along, if it does.</param>
    public static int StartingEvolve(UnitTable unit, int given = 0) => given > 0 ? given : Math.Min(HighestStartingEvolve, (int)unit.Tier);

    /// <summary>A hero as it is gained: level 1, empty places for gear, and the skills of its evolve step.</summary>
    public static Hero NewHero(long heroId, UnitTable unit, int evolve, bool seal, DateTime now) => new()
    {
        HeroId = heroId, Unit = unit.Index, Evolve = evolve, Level = 1, Exp = 0, Upgrade = 0, Rank = 0, Seal = seal, RegTime = now,
        Gears = EmptyPlaces<EquipItem>(GameConsts.MaxGearSlots),
        Skills = StartingSkills(unit, evolve),
        Placement = new(),
        RewardFlags = new(),
    };

    public static Skills StartingSkills(UnitTable unit, int evolve)
    {
        var skills = new Skills
        {
            Passive = [Learned(unit.PasSkill01), Learned(unit.PasSkill02), .. EmptyPlaces<Skill>(GameConsts.MaxPassiveSkills - 2)],
            Potentiality = EmptyPlaces<Skill>(GameConsts.MaxPotentialitySlots),
        };
        AddUnlockedSkills(skills, unit, evolve, rank: 0);
        return skills;
    }

    /// <summary>Adds the skills that evolve step and rank bring. Those that are there keep their levels.</summary>
    public static void AddUnlockedSkills(Skills skills, UnitTable unit, int evolve, int rank)
    {
        skills.Active ??= From(ActiveUnlockKey, unit.ActSkill);
        skills.Active2 ??= From(SecondActiveUnlockKey, unit.ActSkill2);
        skills.Ultimate ??= From(UltimateUnlockKey, unit.UltimateSkill);
        skills.Rank ??= rank == MaxRank ? Learned(unit.RankSkill) : From(RankSkillUnlockKey, unit.RankSkill);
        skills.Line ??= From(LineUnlockKey, unit.LinePassive);

        Skill? From(int unlockKey, int skill) => Global.Value(unlockKey) <= evolve ? Learned(skill) : null;
    }

    /// <summary>A list that goes by places, none of which is taken.</summary>
    public static List<T> EmptyPlaces<T>(int count) where T : class => [.. new T[count]];

    private static Skill Learned(int skill) => new() { Id = skill, Level = 1 };
}
