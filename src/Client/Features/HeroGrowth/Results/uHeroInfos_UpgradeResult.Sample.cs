public partial class uHeroInfos_UpgradeResult : ISample
{
    object ISample.Parameter() => new Hero_UpgradeResultInfo(false, 1, 0, 0, 1, null);
    void ISample.Fill() => SkipToDetails();
}
