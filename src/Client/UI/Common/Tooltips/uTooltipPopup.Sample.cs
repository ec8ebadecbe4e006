public partial class uTooltipPopup : ISample
{
    void ISample.Fill() => SetUI(UIType == eUIType.common_TooltipPopup
        ? MakeTooltipPopupData(eTooltipContentsType.UnitInfo, 1L) : MakeTooltipPopupData(eTooltipContentsType.NormalItemInfo, 9965));
}
