using Host;

/// <summary>How the small windows look in which the player types one thing.</summary>
internal static class InputLook
{
    /// <param name="buttons">From left to right; the last one is what the window is for.</param>
    public static void Design(UIBase window, InputField field, params SceneObject[] buttons)
    {
        window.layer_ = eUILayer.layer_popup;
        Looks.Shade(window.window_);
        var panel = Looks.Plate(window.window_, "panel", "popup");
        panel.Put(window.window_, Alignment.MiddleCenter, 0, 0, 620, 270);
        panel.AddComponent<PopIn>();
        var title = new SceneObject("title", panel, ui: true);
        title.Band(panel, 14, 48, 40, 40);
        Looks.Write(title.AddComponent<Text>(), TextRole.Title, 26, color: Theme.Gold).Caption = window.GetType().Name;
        field.Put(panel, Alignment.UpperCenter, 0, -84, 500, 54);
        foreach (var text in field.GetComponentsInChildren<Text>(includeInactive: true)) text.FontSize = 20;

        var row = new SceneObject("buttons", panel, ui: true);
        row.Put(panel, Alignment.LowerCenter, 0, 32, 580, 56);
        var layout = row.AddComponent<RowLayout>();
        (layout.ChildAlignment, layout.Spacing) = (Alignment.MiddleCenter, 14);
        (layout.ControlsWidth, layout.ControlsHeight, layout.ExpandsWidth, layout.ExpandsHeight) = (false, false, false, false);
        foreach (var button in buttons) Put(window, row, button, button == buttons[^1] ? ButtonTone.Main : ButtonTone.Neutral);
    }

    /// <summary>A button with the caption of its own name.</summary>
    public static void Put(UIBase window, SceneObject row, SceneObject button, ButtonTone tone)
    {
        button.Put(row, Alignment.MiddleCenter, 0, 0, 180, 56);
        while (button.Transform.ChildCount > 0) HostObject.DestroyNow(button.Transform.GetChild(0).SceneObject);
        Theme.Write(button, "text", TextRole.Button, margin: 8).Caption = window.GetType().Name + "." + button.Name;
        Theme.Dress(button.GetOrAddComponent<Button>(), tone);
        button.SetActive(true);
    }
}
