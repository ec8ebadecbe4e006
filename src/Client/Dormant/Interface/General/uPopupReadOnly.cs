using Host;
using static Kit;

/// <summary>Only tells something and can be closed.</summary>
public class uPopupReadOnly : UIBase, ILook
{
    Box ILook.Look() => Popup(PopupSize.Narrow, null, OnClose);

    public void OnClose() => UIManager.CloseUI(this);
}
