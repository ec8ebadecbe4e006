public partial class uContentTopFrame
{
    /// <summary>Does nothing while the bar isn't open.</summary>
    public static void SetBackButtonAction(Action? backButtonAction)
    {
        var bar = UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame);
        if (bar != null && bar.IsOpen) bar.backButtonAction_ = backButtonAction;
    }
}
