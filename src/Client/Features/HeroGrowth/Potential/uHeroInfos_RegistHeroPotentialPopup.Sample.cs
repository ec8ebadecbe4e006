public partial class uHeroInfos_RegistHeroPotentialPopup : ISample
{
    object ISample.Parameter() => new Param(1);
}
