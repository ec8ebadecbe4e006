public partial class uHeroIllustration : ISample
{
    private static readonly int Admiral = int.Parse(System.Environment.GetEnvironmentVariable("HERO") ?? "1107");

    void ISample.Fill() => Init(new(Admiral, 0, Admiral, false), HeroHomes.Poster(Admiral, Admiral));
}
