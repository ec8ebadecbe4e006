using Host;

internal static partial class Widgets
{
    private static void DressWindow(Part p)
    {
        var window = p.Get<UIBase>();
        if (p.Frame is Frame.Screen or Frame.Popup)
        {
            var entrance = p.Body.AddComponent<PopIn>();
            entrance.sound = eUISound.UIOpen_Common;
            // A screen only fades in: its edges are those of the display.
            if (p.Frame == Frame.Screen) entrance.from = 1;
        }
        if (p.Frame is Frame.Screen or Frame.Popup or Frame.Bare) return;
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
