public partial class uHeroReward_Result : ISample
{
    object ISample.Parameter() => 1L;
}
