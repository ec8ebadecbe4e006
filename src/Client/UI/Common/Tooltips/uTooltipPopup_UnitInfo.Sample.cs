public partial class uTooltipPopup_UnitInfo : ISample
{
    void ISample.Fill() => Init(2);
}
