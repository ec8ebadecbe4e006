using Qel.Consts;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>What the tooltips of units have in common.</summary>
internal static class UnitTooltips
{
    /// <summary>A unit as it is at a level and evolve, monsters with the status of their own kind.</summary>
    public static Hero? MakeHero(UnitTable unit, int level, int evolve)
    {
        if (Hero.MakeHero(unit) is not { } hero) return null;
        hero.Evolve = evolve;
        hero.SetLevel(level);
        hero.UpdateHero();
        if (unit.eType == UnitType.Monster) hero.StatusCalculator?.CalcMonsterStatus(unit, level, evolve);
        return hero;
    }

    /// <summary>The card without names.</summary>
    public static void Fill(uItemCard card, Hero hero)
    {
        var unit = hero.UnitTable!;
        bool isAwake = unit.eSubType == SubType.Awake;
        card.SetHeroReset();
        card.SetHeroPortrait(hero.SkinTable?.Icon ?? 0);
        card.SetHeroBattleType(unit.eBattleType);
        card.SetTier(hero.Tier, isAwake);
        card.SetHeroAwakeTier();
        card.SetTranscendStars(hero.Upgrade);
        card.SetRank(hero.Rank);
        card.SetHeroLevel(hero.Level);
        card.SetStars(hero.Evolve);
    }

    /// <summary>The card of a unit that nobody owns.</summary>
    public static void Fill(uItemCard card, UnitTable unit, int stars)
    {
        bool isAwake = unit.eSubType == SubType.Awake;
        card.SetHeroReset();
        card.SetHeroPortrait(UnitSkinTable.GetData(unit.Skin).Icon);
        card.SetHeroBattleType(unit.eBattleType);
        card.SetTier(unit.Tier, isAwake);
        card.SetHeroAwakeTier();
        card.SetRank(0);
        card.SetHeroLevel(0);
        card.SetStars(stars);
    }

    public static string Introduction(UnitTable unit, bool isMonster) =>
        unit.eType == UnitType.Hero && !isMonster && unit.Dialog > 0 ? unit.Dialog.zorLevelString() : "";
}
