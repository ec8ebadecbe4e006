/*
 * Fills a card with a hero from any of several sources: an owned hero, a unit or costume row, an
 * exchange entry, a brief, a profile or a log of a match. The overloads differ in how they find
 * the unit and its skin and in what they know of its growth. They meet in two helpers, SetUnit for
 * what follows from the design rows and SetGrowth for what the hero has earned. SetHeroReset comes
 * before both, so whatever a source doesn't know stays as the reset left it.
 */
using Qel.Consts;
using Qel.Objects;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>Fills a card with a hero; the other parts of the class do it with equipment and items.</summary>
public static partial class uItemCardFunc
{
    /// <summary>
    /// The type of the second argument chooses the meaning: a long is the id of an owned hero,
    /// while an int picks the overload that takes an index of UnitTable. A cast can therefore
    /// change which hero is shown without an error. An id that finds no hero hides the whole card.
    /// </summary>
    public static void InitHero(uItemCard card, long heroId, bool checkBattleType)
    {
        if (Qel.Logics.Hero.instance.GetHero(heroId) is { } hero) InitHero_(card, hero, checkBattleType);
        else card.SceneObject.SetActive(false);
    }

    public static void InitHero(uItemCard card, Hero hero, bool checkBattleType) => InitHero_(card, hero, checkBattleType);

    public static void InitHero_(uItemCard card, Hero hero, bool checkBattleType)
    {
        card.SetHeroReset();
        card.SetID(hero.HeroId);
        // Both rows must be there. If one is missing, portrait, class and tier are passed over,
        // but growth, names and seal are still set.
        if (hero is { UnitTable: { } unit, SkinTable: { } skin }) SetUnit(card, unit, skin, unit.Tier);
        SetGrowth(card, hero.Rank, hero.Evolve, hero.Upgrade, hero.Level);
        card.SetNickName(hero);
        card.SetName(hero);
        card.SetCheck(false);
        card.SetSeal(hero.Seal);
        card.SetHeroGauge(hero.HeroId, checkBattleType);
    }

    /// <param name="applyMaxStar">The highest tiers have as many stars as the book of heroes shows.</param>
    public static void InitHero(uItemCard card, int unitIndex, bool applyMaxStar)
    {
        var unit = UnitTable.GetData(unitIndex);
        card.SetHeroReset();
        SetUnit(card, unit, UnitSkinTable.GetData(unit.Skin), unit.Tier);
        // With applyMaxStar a unit of tier 5 gets HeroBookMaxEvolve stars and one of tier 4 gets
        // 4; without it, tier 5 gets 5.
        card.SetStars(applyMaxStar && unit.Tier >= 5 ? HeroConst.HeroBookMaxEvolve : unit.Tier);
        card.SetTranscendStars(0);
    }

    /// <summary>
    /// Without a tier from the caller the look follows the unit's own.
    /// </summary>
    public static void InitHero(uItemCard card, UnitSkinTable skin, bool applyStar) =>
        InitHero(card, skin, applyStar, UnitTable.GetData(skin.Unit).Tier);

    /// <param name="tier">The look; awakening and stars follow from the unit.</param>
    public static void InitHero(uItemCard card, UnitSkinTable skin, bool applyStar, int tier)
    {
        var unit = UnitTable.GetData(skin.Unit);
        card.SetHeroReset();
        SetUnit(card, unit, skin, tier);
        // Here lower tiers show no stars at all: with applyStar a unit of tier 5 gets 5 and one of
        // tier 4 gets 0. The count comes from the unit, so a differing tier argument doesn't
        // change it.
        card.SetStars(applyStar && unit.Tier >= 5 ? unit.Tier : 0);
        card.SetTranscendStars(0);
    }

    public static void InitHero(uItemCard card, ExchangeItem entry)
    {
        // For a hero the entry's itemId is an index of UnitTable, not of ItemTable. The entry
        // brings rank, evolve and level; the upgrade is shown as 0.
        var unit = UnitTable.GetData(entry.itemId);
        card.SetHeroReset();
        SetUnit(card, unit, UnitSkinTable.GetData(unit.Skin), unit.Tier);
        SetGrowth(card, entry.rank, entry.evolve, 0, entry.level);
        card.SetSeal(true);
    }

    public static void InitHero(uItemCard card, UnitTable? unit, UnitSkinTable? skin, HeroBrief brief, bool setCheck)
    {
        // Switches the card on as well as off, so a card hidden by an empty slot comes back when
        // it is filled again.
        card.SceneObject.SetActive(unit is not null && skin is not null);
        if (unit is null || skin is null) return;
        card.SetHeroReset();
        card.SetID(brief.HeroId);
        SetUnit(card, unit, skin, unit.Tier);
        SetGrowth(card, brief.Rank, brief.Evolve, brief.Upgrade, brief.Level);
        card.SetName(unit.Name.zorLevelString());
        card.SetCheck(setCheck);
    }

    public static void InitHero(uItemCard card, HeroBrief? brief)
    {
        card.SceneObject.SetActive(brief is not null);
        if (brief is null) return;
        var unit = UnitTable.GetData(brief.Unit);
        // The called overload sets the active state once more, now by whether unit and skin were
        // found.
        InitHero(card, unit, UnitSkinTable.GetData(unit.Skin), brief, false);
    }

    /// <summary>With the costume that the hero wears.</summary>
    public static void InitHero(uItemCard card, HeroProfile? profile)
    {
        card.SceneObject.SetActive(profile is not null);
        if (profile is null) return;
        var unit = UnitTable.GetData(profile.Unit);
        // The profile's Skin is an item index, with 0 for none. Its TypeValue is used only if the
        // item really is a Skin; in other cases the unit's own skin is shown, so that no foreign
        // key reaches UnitSkinTable.
        var costume = profile.Skin > 0 ? ItemTable.GetData(profile.Skin) : null;
        InitHero(card, unit, UnitSkinTable.GetData(costume?.eItemType == ItemType.Skin ? costume.TypeValue : unit.Skin), profile, false);
    }

    public static void InitHero(uItemCard card, PvPGameHeroLog? log)
    {
        // No log leaves the card untouched, whereas a missing brief or profile hides it.
        if (log is null) return;
        var unit = UnitTable.GetData(log.Unit);
        card.SetHeroReset();
        card.SetID(log.HeroId);
        SetUnit(card, unit, UnitSkinTable.GetData(unit.Skin), unit.Tier);
        SetGrowth(card, log.Rank, log.Evolve, log.Upgrade, log.Level);
        card.SetName(unit.Name.zorLevelString());
        card.SetCheck(false);
    }

    /// <summary>
    /// The tier comes from the caller, because spirits and some costume cards bring their own; the
    /// awakened look depends on the unit's subtype alone.
    /// </summary>
    private static void SetUnit(uItemCard card, UnitTable unit, UnitSkinTable skin, int tier)
    {
        bool isAwake = unit.eSubType == SubType.Awake;
        card.SetHeroPortrait(skin.Icon);
        card.SetHeroBattleType(unit.eBattleType);
        card.SetTier(tier, isAwake);
        card.SetHeroAwakeTier();
    }

    /// <summary>
    /// Four ints in a row, so swapped arguments still compile: evolve becomes the stars, upgrade
    /// the transcendence stars. Spirits pass 0 for upgrade and level.
    /// </summary>
    private static void SetGrowth(uItemCard card, int rank, int evolve, int upgrade, int level)
    {
        card.SetRank(rank);
        card.SetStars(evolve);
        card.SetTranscendStars(upgrade);
        card.SetHeroLevel(level);
    }
}
