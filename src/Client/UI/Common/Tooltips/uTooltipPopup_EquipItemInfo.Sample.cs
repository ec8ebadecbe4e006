public partial class uTooltipPopup_EquipItemInfo : ISample
{
    void ISample.Fill() => Init(20404, true);
}
