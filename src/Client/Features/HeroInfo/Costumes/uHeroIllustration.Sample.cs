public partial class uHeroIllustration : ISample
{
    private const int Admiral = 1107;

    private static int U => int.Parse(Environment.GetEnvironmentVariable("XU") ?? "1107");
    void ISample.Fill() => Init(new(U, 0, U, false), HeroHomes.Poster(U, U));
}
