using Host;

public partial class uHeroIllustration : ISample
{
    void ISample.Fill() => Init(new(101, 0, 101, false), Theme.Icon("hero"));
}
