public partial class uTooltipPopup_UnitItemInfo : ISample
{
    void ISample.Fill() => Init(3);
}
