using Qel;

/// <summary>How many popups, toasts and notices are seen; their camera works only while there are any.</summary>
internal static class PopupCount
{
    public static void Raise()
    {
        if (Flag.On(eAdder.ui_popup) > 0) Show(true);
    }

    public static void Lower()
    {
        if (Flag.Off(eAdder.ui_popup) <= 0) Show(false);
    }

    private static void Show(bool seen)
    {
        var root = UISystem.Instance;
        if (root != null && root.popupCamera != null) root.popupCamera.SceneObject.SetActive(seen);
    }
}
