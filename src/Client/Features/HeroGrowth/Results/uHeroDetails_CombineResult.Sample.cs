public partial class uHeroDetails_CombineResult : ISample
{
    void ISample.Fill() => Init(1);
}
