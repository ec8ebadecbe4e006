public partial class uHeroIllustration : ISample
{
    private static int U => int.Parse(System.Environment.GetEnvironmentVariable("HERO") ?? "1107");
    void ISample.Fill() => Init(new(U, 0, U, false), HeroHomes.Poster(U, U));
}
