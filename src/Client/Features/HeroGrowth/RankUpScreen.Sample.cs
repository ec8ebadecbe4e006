public partial class RankUpScreen : ISample
{
    void ISample.Fill()
    {
        if (!IsShow) OnShowUI();
        Init(SampleHero(static hero => !hero.IsMaxRank()));
    }
}
