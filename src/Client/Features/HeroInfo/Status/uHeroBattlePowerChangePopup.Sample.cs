public partial class uHeroBattlePowerChangePopup : ISample
{
    object ISample.Parameter() => new Param(12_480, 1315, true, false);
}
