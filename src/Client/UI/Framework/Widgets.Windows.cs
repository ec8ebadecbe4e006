using Host;

internal static partial class Widgets
{
    private static void DressWindow(Part p)
    {
        var window = p.Get<UIBase>();
        if (p.Frame == Frame.Popup) p.Body.AddComponent<PopIn>().sound = eUISound.UIOpen_Common;
        if (p.Frame is Frame.Popup or Frame.Bare) return;
        // A window that is a panel keeps the size that its template has.
        window.canvas_ = p.Object.AddComponent<Canvas>();
        (window.canvas_.OverrideSorting, window.canvas_.SortingLayer) = (true, "UI");
    }

    private static void AddSounds(SceneObject template)
    {
        foreach (var control in template.GetComponentsInChildren<Selectable>(includeInactive: true))
            if (control is Button or Toggle or Dropdown) control.SceneObject.GetOrAddComponent<QelUISound>();
    }
}
