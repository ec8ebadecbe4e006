using Host;

/// <summary>Gives a window the hero's stage for itself: the one below, through which it would be seen, hides meanwhile.</summary>
public sealed class StageTurn
{
    private UIBase? below;

    public void Take(UIBase? from)
    {
        GiveBack();
        below = from;
        Show(false);
    }

    public void GiveBack()
    {
        Show(true);
        below = null;
    }

    private void Show(bool isSeen)
    {
        if (below == null) return;
        var group = below!.Window.GetOrAddComponent<CanvasGroup>();
        (group.Alpha, group.BlocksInput) = (isSeen ? 1 : 0, isSeen);
    }
}
