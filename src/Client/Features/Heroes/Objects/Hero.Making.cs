/*
 * Makes records from a unit row, a brief or a profile, and heroes from those records. The
 * overloads of MakeHero pass their input through MakeSharedHero to the one that calls the
 * constructor, and a null input comes out as null. Previews from a unit row alone get the id 0 and
 * no time of registration, while records with an id given by the caller get the current UTC time.
 */
using System.Diagnostics.CodeAnalysis;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

/// <remarks>Every way to a hero leads through a record; without one there is no hero.</remarks>
public partial class Hero
{
    [return: NotNullIfNotNull(nameof(record))]
    public static Hero? MakeHero(Shared.Hero? record) => record is null ? null : new Hero(record);

    public static Hero? MakeHero(HeroProfile? profile) => MakeHero(MakeSharedHero(profile));
    public static Hero? MakeHero(HeroBrief? brief) => MakeHero(MakeSharedHero(brief));
    public static Hero? MakeHero(UnitTable? unitTable) => MakeHero(MakeSharedHero(unitTable));
    public static Hero? MakeHero(long heroId, UnitTable? unitTable, bool seal = false) => MakeHero(MakeSharedHero(heroId, unitTable, seal));
    public static Hero? MakeHero(long heroId, UnitTable? unitTable, int evolve, bool seal) =>
        MakeHero(MakeSharedHero(heroId, unitTable, evolve, seal));

    /// <summary>What a hero would be as the given unit.</summary>
    public static Hero? MakeAwakeHero(UnitTable? unitTable, Hero hero)
    {
        if (MakeHero(unitTable) is not { } awakened) return null;
        // Evolve and Upgrade are taken over; level, rank, gear and skin stay those of a fresh
        // preview.
        awakened.Evolve = hero.Evolve;
        awakened.OnUpgrade(hero.Upgrade);
        // The constructor worked with the starting evolve, so skills and status have to be brought
        // up to the new one.
        awakened.UpdateHero();
        return awakened;
    }

    /// <summary>A preview of a unit, which nobody has gained at any time.</summary>
    public static Shared.Hero? MakeSharedHero(UnitTable? unitTable) =>
        unitTable is null ? null : HeroRules.NewHero(0, unitTable, HeroRules.StartingEvolve(unitTable), false, default);

    public static Shared.Hero? MakeSharedHero(long heroId, UnitTable? unitTable, bool seal = false) =>
        unitTable is null ? null : MakeSharedHero(heroId, unitTable, HeroRules.StartingEvolve(unitTable), seal);

    public static Shared.Hero? MakeSharedHero(long heroId, UnitTable? unitTable, int evolve, bool seal) =>
        unitTable is null ? null : HeroRules.NewHero(heroId, unitTable, evolve, seal, TimeHelper.GetUtcNow());

    public static Shared.Hero? MakeSharedHero(HeroBrief? brief)
    {
        // A brief with unit 0 stands for no hero.
        if (brief is null || brief.Unit == 0) return null;
        var record = HeroRules.NewHero(brief.HeroId, UnitTable.GetData(brief.Unit), brief.Evolve, false, default);
        // NewHero returns the record of a fresh hero, so the growth that the brief tells is
        // written over it.
        record.Unit = brief.Unit;
        record.Level = brief.Level;
        record.Upgrade = brief.Upgrade;
        record.Rank = brief.Rank;
        return record;
    }

    public static Shared.Hero? MakeSharedHero(HeroProfile? profile)
    {
        // The cast picks the overload for briefs; without it the method would call itself without
        // end.
        if (profile is null || MakeSharedHero((HeroBrief)profile) is not { } record) return null;
        (record.Gears, record.Skills, record.Skin, record.Potentiality) = (
            profile.Gears,
            profile.Skills,
            profile.Skin,
            profile.Skills?.Potentiality
        );
        // If the profile has no skills, they stay null in the record, and UpdateSharedHero falls
        // back on the starting skills.
        return record;
    }
}
