/*
 * Keeps the table that says how each widget type is built. TemplateBuilder.Make asks Find for a
 * type's kind, copies its part kind and size, then calls its Dress with a part whose component
 * already exists. The Dress methods add the child objects a widget needs and hook them into the
 * component's own properties. Their order counts, since later children are drawn over earlier ones
 * and some steps use what Theme has just set up.
 */
using System.Numerics;

namespace Host;

/// <summary>
/// How elements of one component type are built. <paramref name="Dress"/> gives a part what belongs on
/// and below its object, after the marked fields of its class; sizes are canvas units, 0 takes what
/// there is.
/// </summary>
public sealed record WidgetKind(PartKind Part, float Width = 0, float Height = 0, Action<Part>? Dress = null)
{
    /// <summary>What a click on the part raises, for widgets that aren't buttons or toggles.</summary>
    public Func<Part, UIEventBase>? Event { get; init; }
}

/// <summary>All kinds by component type. Rooms above the host add their own widgets; a type without a kind is built like its base.</summary>
public static partial class WidgetKinds
{
    /// <summary>
    /// Field initializers run before the body of the static constructor, so the table exists when
    /// AddOwn fills it.
    /// </summary>
    private static readonly Dictionary<Type, WidgetKind> kinds = [];

    /// <summary>
    /// Runs before the first use of the class, so a Set from elsewhere comes later and replaces an
    /// entry made here.
    /// </summary>
    static WidgetKinds() => AddOwn();

    /// <param name="type">A component, a plain class that fields hold, or either one's open generic form.</param>
    public static void Set(Type type, WidgetKind kind) => kinds[type] = kind;

    public static void Set<T>(WidgetKind kind) => Set(typeof(T), kind);

    public static WidgetKind? Find(Type type)
    {
        // The nearest type wins: the type itself, then its open generic form, then the same for
        // its base. A Row<int> derived from Toggle is tried as Row<int>, Row<> and Toggle.
        // Interfaces aren't looked at, and null means that no class on the line has a kind.
        for (Type? t = type; t is not null && t != typeof(object); t = t.BaseType)
            if (kinds.TryGetValue(t, out var kind) || t.IsGenericType && kinds.TryGetValue(t.GetGenericTypeDefinition(), out kind)) return kind;
        return null;
    }

    private static void AddOwn()
    {
        // Tab is only the starting kind; DressToggle turns it into Input for a toggle outside a
        // group.
        Set<Toggle>(new(PartKind.Tab, 150, 46, DressToggle));
        Set<Slider>(new(PartKind.Gauge, 240, 32, DressSlider));
        Set<InputField>(new(PartKind.Input, 280, 46, DressInput));
        Set<Dropdown>(new(PartKind.Input, 200, 48, DressDropdown));
        Set<ScrollView>(new(PartKind.List, 0, 0, static p => Lists.Build(p, null, typeof(ScrollView), typeof(GridLayout))));
    }

    /// <summary>
    /// Passes on the part's caption key, so Make must have set it before.
    /// </summary>
    private static Text Label(Part p, TextRole role)
    {
        var text = Theme.Write(p.Object, "text", role, margin: 6);
        text.Caption = p.Caption;
        return text;
    }

    // Several toggles are tabs; one alone is something to tick.
    private static void DressToggle(Part p)
    {
        // Relies on Make having put the toggle under a part of kind Group before dressing it.
        if (p.Outer?.Kind == PartKind.Group) { DressTab(p); return; }
        p.Kind = PartKind.Input;
        // The box is 38 wide at the left edge, and the label starts 48 in to clear it.
        var box = new SceneObject("box", p.Object, ui: true);
        (box.Rect.AnchorMin, box.Rect.AnchorMax, box.Rect.SizeDelta, box.Rect.AnchoredPosition) = (new(0, 0.5f), new(0, 0.5f), new(38), new(20, 0));
        var tick = p.Get<Toggle>();
        tick.TargetGraphic = Theme.Paint(box, "panel/gauge");
        var mark = new SceneObject("on", box, ui: true);
        mark.Rect.Fill(2);
        tick.Mark = mark.AddComponent<Image>();
        ((Image)tick.Mark).Sprite = Theme.Icon("check");
        var text = Label(p, TextRole.Label);
        text.Rect.OffsetMin = new(48, 0);
    }

    private static void DressTab(Part p)
    {
        var tab = p.Get<Toggle>();
        // Must come first: the mark that the second text is written on is expected to be there
        // afterwards.
        Theme.Dress(tab);
        Label(p, TextRole.Label).Alignment = Alignment.MiddleCenter;
        // The same words once more, in white, on the mark that shows when the tab is chosen. Both
        // texts need the same caption, or WindowCheck would report them as written over each
        // other.
        var chosen = Theme.Write(tab.Mark!.SceneObject, "text", TextRole.Label, margin: 6);
        (chosen.Caption, chosen.Color, chosen.Alignment) = (p.Caption, Color.White, Alignment.MiddleCenter);
        // The label was added after the mark, so the mark has to move to the end to cover it.
        tab.Mark.Transform.SetAsLastSibling();
    }

    private static void DressSlider(Part p)
    {
        var slider = p.Get<Slider>();
        slider.Fill = Theme.Gauge(p.Object, Theme.Gold).Rect;
        // Get throws if the object has no Image, so one must be there by now. As a raycast target
        // it lets the line itself be touched, not just the handle.
        p.Get<Image>().RaycastTarget = true;
        // The handle stays inside the line at both ends.
        var way = new SceneObject("way", p.Object, ui: true);
        way.Rect.Fill();
        (way.Rect.OffsetMin, way.Rect.OffsetMax) = (new(14, 0), new(-14, 0));
        var handle = new SceneObject("handle", way, ui: true);
        (handle.Rect.AnchorMin, handle.Rect.AnchorMax, handle.Rect.SizeDelta) = (Vector2.Zero, Vector2.One, new(34, 2));
        // The painted handle is the graphic that shows the slider's states.
        slider.TargetGraphic = Theme.Paint(handle, "panel/neutral");
        slider.Handle = handle.Rect;
    }

    private static void DressInput(Part p)
    {
        var field = p.Get<InputField>();
        Theme.Paint(p.Object, "panel/field");
        // Only the disabled colour differs from the default style.
        field.Style = StateStyle.Default with { Disabled = new(0.88f, 0.87f, 0.9f) };
        var hint = Theme.Write(p.Object, "hint", TextRole.Note, margin: 10);
        // The caption key goes to the hint, since the other text holds what is typed.
        hint.Caption = p.Caption;
        field.Placeholder = hint;
        field.TextComponent = Theme.Write(p.Object, "text", TextRole.Label, margin: 10);
        // A child of the text, so the text must exist first. It is anchored to the left edge over
        // the full height and is 2 wide.
        var caret = new SceneObject("caret", field.TextComponent.SceneObject, ui: true);
        (caret.Rect.AnchorMin, caret.Rect.AnchorMax, caret.Rect.SizeDelta) = (Vector2.Zero, new(0, 1), new(2, 0));
        field.CaretImage = caret.AddComponent<Image>();
        field.CaretImage.Color = Theme.Gold;
    }

    private static void DressDropdown(Part p)
    {
        var box = p.Get<Dropdown>();
        Theme.Dress(box, ButtonTone.Neutral);
        // This Caption is the Text component itself, unlike the part's Caption, which is a key.
        box.Caption = Theme.Write(p.Object, "text", TextRole.Label, margin: 12);
        var arrow = new SceneObject("arrow", p.Object, ui: true);
        (arrow.Rect.AnchorMin, arrow.Rect.AnchorMax, arrow.Rect.SizeDelta, arrow.Rect.AnchoredPosition) = (new(1, 0.5f), new(1, 0.5f), new(22), new(-24, 0));
        arrow.AddComponent<Image>().Sprite = Theme.Icon("down");

        // Hangs from the lower edge of the box, 4 below it, and is as wide as the box: anchors at
        // the bottom, pivot at the top.
        var list = new SceneObject("list", p.Object, ui: true);
        (list.Rect.AnchorMin, list.Rect.AnchorMax, list.Rect.Pivot, list.Rect.SizeDelta, list.Rect.AnchoredPosition) = (Vector2.Zero, new(1, 0), new(0.5f, 1), default, new(0, -4));
        Theme.Paint(list, "panel/note");
        list.AddComponent<LightTheme>();
        var column = list.AddComponent<ColumnLayout>();
        (column.Padding, column.Spacing, column.ExpandsHeight) = (8, 4, false);
        // The list's own height starts at 0; the fitter takes it from the rows in the column.
        list.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        // The one row in the list, a toggle with a text, is part of the template that the dropdown
        // gets.
        var row = new SceneObject("option", list, ui: true);
        row.AddComponent<LayoutElement>().PreferredHeight = 40;
        var option = row.AddComponent<Toggle>();
        Theme.Dress(option);
        Theme.Write(row, "text", TextRole.Label, margin: 10);
        // Switched off, so that the list doesn't show while the dropdown is closed.
        list.SetActive(false);
        box.Template = list.Rect;
    }
}
