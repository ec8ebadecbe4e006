public partial class uHeroIllustration : ISample
{
    void ISample.Fill() => Init(new(207, 0, 207, false), HeroHomes.Poster(207, 207));
}
