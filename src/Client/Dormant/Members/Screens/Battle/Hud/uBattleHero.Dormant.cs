public partial class uBattleHero
{
    public bool IsUsingUseSkill => isUsingUltimateSkill_;

    /// <summary>
    /// An unknown hero is logged, the panel stays as it is and the callback isn't run. The hero
    /// manager must exist.
    /// </summary>
    public void ChangeHero(long heroId, Action? callback)
    {
        if (BattleHeroManager.instance!.GetHero(heroId) is not { } hero)
        {
            QelDebug.LogError($"[QEL] : uBattleHero : CoChangeHero : Not found hero : {heroId}");
            return;
        }
        SetBaseInfo(hero);
        callback?.Invoke();
    }
}
