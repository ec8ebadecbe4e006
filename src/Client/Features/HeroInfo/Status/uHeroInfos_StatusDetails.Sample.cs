public partial class uHeroInfos_StatusDetails : ISample
{
    void ISample.Fill() => Init(1);
}
