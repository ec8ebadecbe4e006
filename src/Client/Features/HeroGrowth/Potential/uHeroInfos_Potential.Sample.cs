public partial class uHeroInfos_Potential : ISample
{
    void ISample.Fill() => Init(1);
}
