using Host;

/// <summary>Panels that take turns in one place. Each is made when it is first wanted, and then kept.</summary>
internal sealed class GuildPanels
{
    private readonly List<uFrameBase> made = [];
    private uFrameBase? currentBase_;

    public uFrameBase? Current => currentBase_;

    /// <summary>False where it is the current one already; it is then refreshed if wanted, or shown again.</summary>
    public bool Show<T>(Transform place, bool refreshes = true) where T : uFrameBase, new()
    {
        if (currentBase_ is T)
        {
            if (!currentBase_.IsOn) currentBase_.Show();
            else if (refreshes) currentBase_.Refresh();
            return false;
        }
        Hide();
        currentBase_ = made.Find(static panel => panel is T) is { Destroyed: false } kept ? kept : Make<T>(place);
        if (currentBase_ != null) currentBase_.Show();
        return true;
    }

    public void Hide()
    {
        if (currentBase_ != null && currentBase_.IsOn) currentBase_.Hide();
    }

    private T? Make<T>(Transform place) where T : uFrameBase, new()
    {
        var panel = UIManager.CreateUIObject<T>(place);
        if (panel == null) return null;
        panel.SceneObject.Fill(place.SceneObject);
        made.Add(panel);
        return panel;
    }
}
