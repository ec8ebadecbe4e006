public partial class uLoginService
{
    /// <summary>
    /// Both terms must be ticked; one alone is not enough.
    /// </summary>
    public bool IsAllReady => serviceTermCheck.ActiveSelf && privacyTermCheck.ActiveSelf;
    public void ShowWebView(string url) { }
}
