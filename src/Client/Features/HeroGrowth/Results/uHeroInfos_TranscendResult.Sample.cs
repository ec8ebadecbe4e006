public partial class uHeroInfos_TranscendResult : ISample
{
    object ISample.Parameter() => new Hero_TranscendResultInfo(1, null);
    void ISample.Fill() => SkipToDetails();
}
