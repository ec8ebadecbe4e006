/*
 * Decides whether a unit may fight, from an exclusion list and an admission list that each have a
 * switch.
 */
namespace DesignConfig;

/// <summary>Which heroes fight.</summary>
public sealed class CombatHeroesConfig : ConfigAsset<CombatHeroesConfig>
{
    public bool IsUseNoneCombatHeroUnitList_;
    public List<int> noneCombatHeroUnitList_ = [];
    public bool IsUseCombatHeroUnitList_ = true;
    public List<int> combatHeroUnitList_ = [];

    /// <summary>
    /// Exclusion wins when a unit is in both lists. With the defaults the admission list is in
    /// force but empty, so no unit passes until JSON fills it.
    /// </summary>
    public static bool IsCombatHero(int unit) =>
        !(Config.IsUseNoneCombatHeroUnitList_ && Config.noneCombatHeroUnitList_.Contains(unit))
        && (!Config.IsUseCombatHeroUnitList_ || Config.combatHeroUnitList_.Contains(unit));
}
