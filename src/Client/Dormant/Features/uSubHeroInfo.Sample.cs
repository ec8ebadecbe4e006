/*
 * Fills the row with the first four heroes of the player, or fewer if there are not so many.
 */
using Qel.Logics;

public partial class uSubHeroInfo : ISample
{
    void ISample.Fill() => Init([.. Hero.instance.HeroList.Take(4).Select(static hero => hero.HeroId)]);
}
