public partial class uHeroRewardView_Popup : ISample
{
    public const int SampleUnit = 408;

    object ISample.Parameter() => new Param(SampleUnit, 0);
}
