public partial class uHeroIllustration : ISample
{
    private const int Admiral = 1107;

    /// <summary>
    /// One index serves the page and both arguments of the poster lookup.
    /// </summary>
    void ISample.Fill() => Init(new(Admiral, 0, Admiral, false), HeroHomes.Poster(Admiral, Admiral));
}
