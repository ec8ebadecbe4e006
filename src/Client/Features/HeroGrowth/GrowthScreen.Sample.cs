using Hero = Qel.Objects.Hero;

public partial class GrowthScreen
{
    /// <summary>The player's best of those.</summary>
    protected static long SampleHero(Func<Hero, bool> fits) => (Logic.HeroList.FirstOrDefault(fits) ?? Logic.HeroList[0]).HeroId;
}
