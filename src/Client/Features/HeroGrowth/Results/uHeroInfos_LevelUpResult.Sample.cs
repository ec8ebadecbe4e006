public partial class uHeroInfos_LevelUpResult : ISample
{
    object ISample.Parameter() => new Hero_LevelUpResultInfo(1, 1, 600);
    void ISample.Fill() => SkipToDetails();
}
