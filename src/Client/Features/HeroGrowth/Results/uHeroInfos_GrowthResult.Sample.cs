using Qel.Shared;

public partial class uHeroInfos_GrowthResult : ISample
{
    object ISample.Parameter() => new Hero_GrowthResultInfo(1, GrowthType.Evolution, null);
    void ISample.Fill() => ShowClose(true);
}
