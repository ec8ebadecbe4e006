using static HeroScreens;

public partial class uHeroInfos : ISample
{
    void ISample.Fill() => Init(1, NoPiece, null);
}
