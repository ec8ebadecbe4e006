/*
 * Builds new profile and brief objects field by field, so assigning a new level or rank to the
 * source later doesn't show in the result. The player conversions run their hero lists through the
 * list conversions. Going from profile to brief and back loses gear, skills and skin, because
 * Brief doesn't take them along.
 */
namespace Qel.Shared;

/// <summary>
/// What others get to see of heroes, spirits and players. Gear, skills and user profiles are handed over, not copied.
/// </summary>
public static partial class SharedExtensions
{
    public static HeroProfile ToProfile(this Hero hero) => new()
    {
        HeroId = hero.HeroId, Unit = hero.Unit, Level = hero.Level, Evolve = hero.Evolve, Rank = hero.Rank, Upgrade = hero.Upgrade,
        Gears = hero.Gears, Skills = hero.Skills, Skin = hero.Skin,
    };

    /// <summary>
    /// Needs a hero at every position: the fields are read without a null check, whereas ToBrief on
    /// the same list lets null through.
    /// </summary>
    public static List<HeroProfile> ToProfile(this List<Hero> heroes) => heroes.ConvertAll(ToProfile);

    public static List<HeroProfile> ToProfile(this List<HeroBrief> briefs) => briefs.ConvertAll(brief => new HeroProfile
    {
        HeroId = brief.HeroId, Unit = brief.Unit, Level = brief.Level, Evolve = brief.Evolve, Rank = brief.Rank, Upgrade = brief.Upgrade,
    });

    /// <summary>Empty positions stay empty.</summary>
    public static List<HeroBrief> ToBrief(this List<Hero> heroes) => heroes.ConvertAll(hero => hero == null ? null! : Brief(hero));

    public static List<HeroBrief> ToBrief(this List<HeroProfile> profiles) => profiles.ConvertAll(Brief);

    /// <summary>
    /// Builds a new object even from a profile that could pass as a brief itself, since that one
    /// would still hold gear and skills.
    /// </summary>
    static HeroBrief Brief(HeroBrief hero) => new()
    {
        HeroId = hero.HeroId, Unit = hero.Unit, Level = hero.Level, Evolve = hero.Evolve, Rank = hero.Rank, Upgrade = hero.Upgrade,
    };

    public static SpiritBrief ToBrief(this Spirit spirit) => new()
    {
        SpiritId = spirit.SpiritId, Unit = spirit.Unit, Level = spirit.Level, Evolve = spirit.Evolve, Rank = spirit.Rank,
    };

    public static SpiritProfile ToProfile(this Spirit spirit) => new()
    {
        SpiritId = spirit.SpiritId, Unit = spirit.Unit, Level = spirit.Level, Evolve = spirit.Evolve, Rank = spirit.Rank,
        Skills = spirit.Skills,
    };

    /// <summary>
    /// A player without a hero list gets a profile whose list is null, not empty.
    /// </summary>
    public static PlayerProfile ToProfile(this PlayerBrief player) =>
        new() { UserProfile = player.UserProfile, HeroProfiles = player.HeroBriefs?.ToProfile() };

    public static PlayerBrief ToBrief(this PlayerProfile player) =>
        new() { UserProfile = player.UserProfile, HeroBriefs = player.HeroProfiles?.ToBrief() };
}
