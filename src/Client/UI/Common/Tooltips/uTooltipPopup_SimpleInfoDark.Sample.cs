public partial class uTooltipPopup_SimpleInfoDark : ISample
{
    void ISample.Fill() => ShowTooltip(1014.zorLoginString(), 1015.zorLoginString());
}
