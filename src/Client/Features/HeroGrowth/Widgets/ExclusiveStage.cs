using Host;

/// <summary>Gives a window the hero's stage for itself: those below, through which they would be seen, hide meanwhile.</summary>
public sealed class ExclusiveStage
{
    private readonly List<UIBase> below = [];

    public void Take(params ReadOnlySpan<UIBase?> from)
    {
        GiveBack();
        foreach (var window in from)
            if (window != null) below.Add(window!);
        Show(false);
    }

    /// <summary>Hides the bars above as well, for a result.</summary>
    public void TakeAll() =>
        Take(UIManager.GetTopUI_MainType(), UIManager.GetUI(eUIType.lobby_ContentTopFrame), UIManager.GetUI(eUIType.lobby_Userinfo));

    public void GiveBack()
    {
        Show(true);
        below.Clear();
    }

    private void Show(bool isSeen)
    {
        foreach (var window in below)
        {
            if (window == null) continue;
            var group = window.Window.GetOrAddComponent<CanvasGroup>();
            (group.Alpha, group.BlocksInput) = (isSeen ? 1 : 0, isSeen);
        }
    }
}
