public partial class uTooltipPopup_SimpleInfo : ISample
{
    void ISample.Fill() => Init(1014.zorLoginString(), 1015.zorLoginString());
}
