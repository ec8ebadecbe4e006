/*
 * Opens the parcel's question as a popup dialog and fills it with one fixed item and text index.
 */
using Host;

public partial class uCostume_Consume : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uCostume_Consume>(PopupType.ContentsTitleConfirm, Texts.Notice, shown);

    void ISample.Fill() => Init(51013, 20000041);
}
