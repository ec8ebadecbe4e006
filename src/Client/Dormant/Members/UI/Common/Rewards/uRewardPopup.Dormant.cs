public partial class uRewardPopup
{
    /// <summary>
    /// Replaces an earlier callback instead of adding to it; null removes it.
    /// </summary>
    public void SetCloseCallBack(Action? callback) => onCloseCallback_ = callback;
}
