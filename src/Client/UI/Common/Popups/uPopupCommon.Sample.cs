using Host;

public partial class uPopupCommon : ISample
{
    void ISample.Fill()
    {
        var data = MakeDefaultPopupdata<Component>(
            UIType == eUIType.common_CommonPopup ? PopupType.CostTitleConfirm : PopupType.TitleConfirmMulti,
            "",
            ""
        )!;
        data.title_ = LoginTexts.Notice.zorLoginString();
        data.desc_ = 1015.zorLoginString();
        data.resourceType_ = eResrouceType.Dia;
        data.cost_ = 1250;
        ShowPopup(data);
    }
}
