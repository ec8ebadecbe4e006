using Host;

/// <summary>What the lobby's own elements look like, whichever window they stand in.</summary>
internal static class LobbyLooks
{
    /// <summary>A small picture on a disc, with a caption over its lower edge.</summary>
    public static void Round(SceneObject button, string icon, float size, bool named = false)
    {
        string caption = CaptionOf(button);
        Clear(button);
        var control = button.GetOrAddComponent<Button>();
        Theme.Paint(button, "panel/round").RaycastTarget = true;
        control.Look = StateLook.Sprites;
        control.Style = new StateStyle(Color.White, Color.White, Color.White, "panel/round-over", "panel/round-down", "panel/round-off");
        button.Rect.SizeDelta = new(size);
        float margin = size * 0.2f;
        Looks.Icon(button, "icon", Theme.Icon(icon)).Fill(button, margin, margin - 1, margin, margin + 1);
        if (named) Caption(button, caption, size / 2 + 4);
    }

    /// <summary>A caption below the middle of something, wider than that.</summary>
    public static Text Caption(SceneObject below, string caption, float down)
    {
        var text = new SceneObject("caption", below, ui: true).AddComponent<QelText>();
        text.Put(below, Alignment.MiddleCenter, 0, -down, 96, 20);
        Looks.Edge(Looks.Write(text, TextRole.Label, 15));
        text.Caption = caption;
        return text;
    }

    /// <summary>A red dot at a corner of a button.</summary>
    public static uNotification Badge(SceneObject on, float x, float y)
    {
        var holder = new SceneObject("badge", on, ui: true);
        holder.Put(on, Alignment.UpperRight, x, y, 20, 20);
        var badge = holder.AddComponent<uNotification>();
        badge.new_ = Looks.Icon(holder, "new", "panel/badge").SceneObject;
        badge.new_.Rect.Fill();
        badge.new_.SetActive(false);
        return badge;
    }

    /// <summary>Darkens an edge of the screen, so that letters can be read on it.</summary>
    public static void Shade(SceneObject window, bool below, float height, float strength)
    {
        var shade = new SceneObject(below ? "lower shade" : "upper shade", window, ui: true);
        shade.Rect.Fill();
        if (below) shade.Rect.AnchorMax = new(1, 0); else shade.Rect.AnchorMin = new(0, 1);
        if (below) shade.Rect.OffsetMax = new(0, height); else shade.Rect.OffsetMin = new(0, -height);
        var image = shade.AddComponent<Image>();
        (image.Color, image.LowerColor) = (Theme.Ink with { A = below ? 0 : strength }, Theme.Ink with { A = below ? strength : 0 });
        image.RaycastTarget = false;
        shade.Transform.SetAsFirstSibling();
    }

    /// <summary>The key of the text that a button was made with.</summary>
    public static string CaptionOf(SceneObject button)
    {
        var text = button.GetComponentInChildren<Text>(includeInactive: true);
        return text == null ? "" : text.Caption ?? "";
    }

    /// <summary>Takes away what a button was made with.</summary>
    public static void Clear(SceneObject button)
    {
        foreach (var child in button.Transform.Children.ToArray()) HostObject.DestroyNow(child.SceneObject);
    }
}
