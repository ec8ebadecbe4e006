using System.Numerics;
using Host;
using Watched = uNotification.RegistAllCheckListType;

/// <summary>What the lobby's own elements look like, whichever window they stand in.</summary>
internal static class LobbyLooks
{
    /// <summary>An element with the words of its name, which calls an operation when it is clicked; it gets its picture
    /// afterwards.</summary>
    public static SceneObject Press(SceneObject below, Action click, string? name = null)
    {
        var element = new SceneObject(name ?? click.Method.Name, below, ui: true);
        element.AddComponent<Button>().OnClick.Bind(Box.TargetOf(click), click.Method.Name);
        Theme.Write(element, "text", TextRole.Button, margin: 6).Caption = $"{Box.Owner.Name}.{element.Name}";
        return element;
    }

    /// <summary>A small picture on a disc in the middle of a button.</summary>
    /// <param name="captions">The button's caption goes below it, in the words that this class has for it.</param>
    public static void Round(SceneObject button, string icon, float size, Component? captions = null)
    {
        button.Clear().Rect.SizeDelta = new(size);
        var disc = new SceneObject("disc", button, ui: true);
        disc.Put(button, new Vector2(0.5f), size, size);
        var control = button.GetOrAddComponent<Button>();
        control.TargetGraphic = Theme.Paint(disc, "panel/round");
        control.TargetGraphic.RaycastTarget = true;
        control.Look = StateLook.Sprites;
        control.Style = new StateStyle(Color.White, Color.White, Color.White, "panel/round-over", "panel/round-down", "panel/round-off");
        float margin = size * 0.2f;
        Looks.Icon(disc, "icon", Theme.Icon(icon)).Fill(disc, margin, margin - 1, margin, margin + 1);
        if (captions != null) Caption(button, $"{captions.GetType().Name}.{button.Name}", size / 2 + 10);
    }

    /// <summary>For a caption that is a little wider than its button's place in a row.</summary>
    public static void OnOneLine(SceneObject button)
    {
        var caption = button.Transform.Find("caption")!.GetComponent<QelText>()!;
        caption.Rect.SizeDelta = caption.Rect.SizeDelta with { X = 116 };
        caption.Wraps = false;
    }

    /// <summary>A caption below the middle of something, wider than that.</summary>
    public static Text Caption(SceneObject below, string caption, float down)
    {
        var text = new SceneObject("caption", below, ui: true).AddComponent<QelText>();
        text.Put(below, Alignment.MiddleCenter, 0, -down, 96, 20);
        Looks.Edge(Looks.Write(text, TextRole.Label, 16));
        text.Caption = caption;
        return text;
    }

    /// <summary>A red dot at the upper right corner of a button, for what is new behind it.</summary>
    public static uNotification Badge(SceneObject on, float x, float y, Watched watched = Watched.None)
    {
        var badge = Templates.Get<uNotification>().Copy(on).GetComponent<uNotification>()!;
        badge.Put(on, Alignment.UpperRight, x, y, 22, 22);
        if (watched != Watched.None) badge.AutoRegistCheckList(watched);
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

    /// <summary>A bar of the size that its element has by now.</summary>
    public static UIProgressbar Bar(SceneObject on, Color color)
    {
        const float Edge = 2;
        var bar = on.AddComponent<UIProgressbar>();
        bar.foreGround_ = Theme.Gauge(on, color);
        var fill = bar.foreGround_.Rect;
        (fill.AnchorMin, fill.AnchorMax, fill.Pivot) = (default, new(0, 1), new(0, 0.5f));
        (fill.SizeDelta, fill.AnchoredPosition) = (new(0, -2 * Edge), new(Edge, 0));
        (bar.calcRatio_, bar.width_) = (false, on.Rect.Width - 2 * Edge);
        return bar;
    }
}
