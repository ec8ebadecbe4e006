public partial class uHeroBattlePowerChangePopup
{
    /// <summary>Nothing is changed for a hero who isn't there.</summary>
    public static void ShowChangePopup(long heroId, Action? changeAction)
    {
        if (Qel.Logics.Hero.instance.GetHero(heroId) is not { } hero) return;
        int before = (int)hero.GetBattlePoint();
        changeAction?.Invoke();
        ShowChangePopup(before, (int)(Qel.Logics.Hero.instance.GetHero(heroId) ?? hero).GetBattlePoint());
    }
}
