using Qel.Shared;

/// <summary>Fills the form in which other players see a hero.</summary>
public static class HeroHelperStatic
{
    public static void SetHeroProfile(HeroProfile profile, HeroBrief hero)
    {
        (profile.HeroId, profile.Unit, profile.Level) = (hero.HeroId, hero.Unit, hero.Level);
        (profile.Upgrade, profile.Evolve, profile.Rank) = (hero.Upgrade, hero.Evolve, hero.Rank);
        (profile.Gears, profile.Skills) = ([], new());
    }

    public static void SetHeroProfile(HeroProfile profile, Qel.Objects.Hero hero)
    {
        (profile.HeroId, profile.Unit, profile.Level) = (hero.HeroId, hero.HeroUnit, hero.Level);
        (profile.Upgrade, profile.Evolve, profile.Rank) = (hero.Upgrade, hero.Evolve, hero.Rank);
        profile.Gears = hero.Gears.ConvertAll(static gear => gear is Qel.Objects.EquipItem worn ? RecordOf(worn) : null!);
        profile.Skills = hero.Skills;
    }

    private static EquipItem RecordOf(Qel.Objects.EquipItem gear) =>
        new()
        {
            Serial = gear.Serial,
            Id = gear.ItemIndex,
            Level = gear.Level,
            Exp = 0,
            Upgrade = gear.Upgrade,
            WValue = gear.Transcend,
            Evolve = gear.Evolve,
            RandomStatus1 = gear.RandomStatus1,
            RandomStatus2 = gear.RandomStatus2,
            RandomStatus3 = gear.RandomStatus3,
            RandomStatus4 = gear.RandomStatus4,
            RandomStatus5 = gear.RandomStatus5,
            Lock = gear.Lock,
            RegTime = gear.RegTime,
            Seal = gear.Seal,
        };
}
