using Host;

/// <summary>Only tells something and can be closed.</summary>
public class uPopupReadOnly : UIBase
{
    [Click]
    public void OnClose() => UIManager.CloseUI(this);
}
