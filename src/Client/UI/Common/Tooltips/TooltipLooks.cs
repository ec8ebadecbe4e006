using Host;

/// <summary>What the panels of tooltips look alike in.</summary>
internal static class TooltipLooks
{
    /// <summary>A large panel in the middle of the screen, with its way out in the corner.</summary>
    public static void Panel(SceneObject panel, string? close)
    {
        Theme.Paint(panel, "panel/popup").Color = Color.White;
        panel.AddComponent<PopIn>();
        if (close is null) return;
        var button = Looks.ButtonOf(panel, close);
        button.Put(panel, Alignment.UpperRight, 12, 12, 52, 52);
    }

    /// <summary>A small panel beside the finger, as high as its content.</summary>
    public static ColumnLayout Tip(SceneObject panel, float width, float spacing = 8)
    {
        Theme.Paint(panel, "panel/tooltip").Color = Color.White;
        panel.AddComponent<PopIn>();
        panel.Rect.SizeDelta = new(width, 100);
        return Column(panel, spacing, new(22, 22, 18, 18));
    }

    /// <summary>Rows below each other; the element takes their height.</summary>
    public static ColumnLayout Column(SceneObject on, float spacing, Padding padding)
    {
        var rows = on.AddComponent<ColumnLayout>();
        (rows.Spacing, rows.Padding, rows.ExpandsHeight) = (spacing, padding, false);
        on.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        return rows;
    }

    /// <summary>A row of a column, as high as its text or as is asked for.</summary>
    public static T Row<T>(T element, SceneObject column, float height = 0) where T : Component
    {
        element.Transform.SetParent(column.Transform, keepWorldPlace: false);
        element.Transform.SetAsLastSibling();
        if (height > 0) element.SceneObject.GetOrAddComponent<LayoutElement>().PreferredHeight = height;
        return element;
    }

    public static SceneObject Row(SceneObject element, SceneObject column, float height)
    {
        Row(element.Transform, column, height);
        return element;
    }

    /// <summary>A thin line between rows.</summary>
    public static SceneObject Line(SceneObject column, string name = "line")
    {
        var line = Row(Looks.Plate(column, name, "gauge-fill"), column, 2);
        line.GetComponent<Image>()!.Color = Theme.Gold with { A = 0.35f };
        return line;
    }

    public static T Title<T>(T text, float size = 23) where T : Text => Looks.Write(text, TextRole.Heading, size, Alignment.MiddleLeft);

    public static T Body<T>(T text, float size = 17) where T : Text => Looks.Write(text, TextRole.Label, size, Alignment.UpperLeft);

    /// <summary>A round sign that can be touched.</summary>
    public static void Mark(Image sign, SceneObject panel, float x, float y)
    {
        var ring = Looks.Plate(panel, sign.Name + " ring", "round");
        ring.Put(panel, Alignment.UpperLeft, x, y, 64, 64);
        sign.Put(panel, Alignment.UpperLeft, x + 12, y - 12, 40, 40);
        Looks.Show(sign, null);
        sign.RaycastTarget = true;
        sign.GetComponent<Button>()!.Look = StateLook.Tint;
    }

    /// <summary>Points from the panel's left or right edge to the finger.</summary>
    public static SceneObject Pointer(SceneObject panel, string name, Alignment side)
    {
        bool isLeft = side == Alignment.MiddleLeft;
        var tip = Looks.Icon(panel, name, Theme.Icon(isLeft ? "back" : "next"));
        tip.Color = Theme.Gold;
        return tip.Put(panel, side, isLeft ? -9 : 9, 0, 22, 22).SceneObject;
    }

    /// <summary>A place for a card shows nothing of its own.</summary>
    public static void Bare(Component place) => place.SceneObject.Clear();

    /// <summary>A small tip that closes at a touch.</summary>
    public static void TitleAndText(SceneObject tip, QelText title, QelText text)
    {
        Tip(tip, 400);
        Title(Row(title, tip));
        Body(Row(text, tip));
        tip.GetComponent<Button>()!.Look = StateLook.None;
    }
}
