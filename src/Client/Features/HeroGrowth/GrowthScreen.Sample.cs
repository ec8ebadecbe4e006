using Hero = Qel.Objects.Hero;

public partial class GrowthScreen
{
    /// <summary>The player's best of those.</summary>
    /// <summary>Who stands beside the window.</summary>
    public long ShownHero => heroId_;

    protected static long SampleHero(Func<Hero, bool> fits) => (Logic.HeroList.FirstOrDefault(fits) ?? Logic.HeroList[0]).HeroId;
}
