public partial class uPopupAccountTransfer
{
    /// <summary>
    /// Empty, so a click on copy leaves the clipboard as it was.
    /// </summary>
    public void OnClickCopy() { }
}
