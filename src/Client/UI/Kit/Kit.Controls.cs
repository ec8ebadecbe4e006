using System.Runtime.CompilerServices;
using Host;

// What the player presses and types into, and pictures.
public static partial class Kit
{
    private const float ButtonHeight = 50, TabHeight = 48, TabRim = 8;

    /// <summary>Teal unless it is told otherwise. Without words it has those of the operation's name.</summary>
    /// <param name="click">None where <c>OnClick</c> follows with a value, or where code adds a listener.</param>
    public static Box Button(Action? click, Words words = default) => Button(click, out _, words);

    public static Box Button(Action? click, out QelText label, Words words = default) =>
        Pressed(click, Value(out label, "text").Says(words.Key(click?.Method.Name ?? "")).Center()).AtLeast(140, ButtonHeight);

    /// <summary>A small square button.</summary>
    public static Box IconButton(string icon, Action? click) => Pressed(click, Picture(icon, 26), icon).Pad(0).Neutral().Size(48);

    /// <summary>One of several ways onwards, on a card with a sign of its own: calmer than a button.</summary>
    public static Box Offer(Box sign, Action click, Words words = default)
    {
        var card = Row(sign, Label(out _, "text").Says(words.Key(click.Method.Name)).Sized(Letters.Large).Grow())
            .Gap(12)
            .On("card")
            .Pad(14, 4)
            .As(out Image ground)
            .As(out Button _)
            .OnClick(click);
        (ground.RaycastTarget, card.Element.Name) = (true, click.Method.Name);
        return card;
    }

    /// <summary>Nothing to see, but it takes every press: for a layer over what must not be used now.</summary>
    public static Box Cover(Action click)
    {
        var cover = Place(out Image glass, click.Method.Name).As(out Button _).OnClick(click);
        glass.Color = Color.Clear;
        glass.RaycastTarget = true;
        cover.NeedsRoom = false;
        cover.FillsHeight = false;
        cover.Stretches = true;
        return cover;
    }

    /// <summary>The buttons at the foot of a sheet.</summary>
    public static Box Buttons(params ReadOnlySpan<Box> buttons)
    {
        var row = Row().Center().Gap(14);
        foreach (var button in buttons) row.Add(button.AtLeast(190, 54));
        if (Array.FindAll(buttons.ToArray(), static button => button.Element.ActiveSelf).Length <= 2)
            foreach (var button in buttons) button.WithLargeLetters();
        return row;
    }

    /// <summary>Tabs of <see cref="Toggle"/>, <see cref="ToggleBG"/> or <see cref="ToggleButton"/>; toggles see to it that one is
    /// on.</summary>
    /// <param name="chosen">Gets the number of the tab.</param>
    /// <param name="down">Below each other, as a menu at the side.</param>
    public static Box Tabs<T>(
        out List<T> tabs,
        Action<int>? chosen,
        Words[] words,
        bool down = false,
        [CallerArgumentExpression(nameof(tabs))] string name = ""
    )
        where T : Component
    {
        var bar = TabBar(out tabs, out _, chosen, words, down, name);
        if (!down) StandOnLine(bar.Element);
        return bar;
    }

    /// <summary>Orders of a list and the like: chosen as a tab is, without a page.</summary>
    public static Box Pills(out List<Toggle> pills, Action<int>? chosen, Words[] words,
        [CallerArgumentExpression(nameof(pills))] string name = "") => TabBar(out pills, out _, chosen, words, false, name);

    /// <summary>Tabs with a red dot each, as <see cref="WithDot"/> makes it.</summary>
    public static Box DottedTabs<TDot>(out List<Toggle> tabs, out List<TDot> dots, Action<int>? chosen, Words[] words,
        [CallerArgumentExpression(nameof(tabs))] string name = "") where TDot : HostObject?
    {
        var bar = TabBar(out tabs, out var boxes, chosen, words, false, name);
        StandOnLine(bar.Element);
        dots = [];
        foreach (var box in boxes)
        {
            box.WithDot(out TDot dot);
            dots.Add(dot);
        }
        return bar;
    }

    private static Box TabBar<T>(out List<T> tabs, out Box[] boxes, Action<int>? chosen, Words[] words, bool down, string name)
        where T : Component
    {
        var bar = (down ? Column().Width(190) : Row()).Gap(6);
        boxes = Several(out tabs, words.Length, (out tab, i) => Box.Tab(out tab, NameOf(name).TrimEnd('_') + i), name);
        for (int i = 0; i < boxes.Length; i++)
        {
            foreach (var text in boxes[i].Element.GetComponentsInChildren<Text>(includeInactive: true))
            {
                (text.Caption, text.MinSize) = (words[i].Key(boxes[i].Element.Name), (float)Letters.Small);
                (text.Rect.OffsetMin, text.Rect.OffsetMax) = (new(TabRim, 6), new(-TabRim, -6));
            }
            if (chosen is not null) boxes[i].OnClick(chosen, i);
            bar.Add(down ? boxes[i].Height(ButtonHeight) : boxes[i].Height(TabHeight).Grow());
            if (tabs[i] is Toggle toggle) toggle.Group = bar.Element.GetOrAddComponent<ToggleGroup>();
        }
        return bar;
    }

    /// <summary>Tabs side by side are open below, where a line in the colour of the chosen one joins it to its page.</summary>
    internal static Box Joined(this Box bar)
    {
        StandOnLine(bar.Element);
        return bar;
    }

    private static void StandOnLine(SceneObject bar)
    {
        const float Thick = 5;
        foreach (var image in bar.GetComponentsInChildren<Image>(includeInactive: true))
            if (image.Sprite?.Name is "panel/tab" or "panel/tab-on") image.Sprite = image.Sprite.Name.Replace("tab", "ear");
        var line = new SceneObject("foot", bar, ui: true);
        line.AddComponent<LayoutElement>().IgnoresLayout = true;
        (line.Rect.AnchorMin, line.Rect.AnchorMax, line.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0.5f));
        (line.Rect.SizeDelta, line.Rect.AnchoredPosition) = (new(4, Thick), default);
        Looks.Panel(line, "ear-foot");
    }

    /// <summary>A box to tick, with words beside it; <c>OnChange</c> hears it.</summary>
    public static Box Tick(out Toggle toggle, Words words = default, [CallerArgumentExpression(nameof(toggle))] string name = "") =>
        Tick(out toggle, out _, name).Says(words);

    public static Box Tick(out Toggle toggle, out QelText label, [CallerArgumentExpression(nameof(toggle))] string name = "")
    {
        var square = new Box("box").On("gauge").Size(36).As(out Image ground)
            .Over(new Box("rim").On("frame").Size(38)).Over(Picture(out var mark, "check", 32));
        var tick = Row(square, Label(out label, "text")).Hug().AtLeast(0, TabHeight).As(out Image touched).As(out toggle);
        tick.Element.Name = NameOf(name);
        touched.Color = Color.Clear;
        toggle.TargetGraphic = ground;
        toggle.Mark = mark;
        return tick;
    }

    /// <param name="hint">Stands there while nothing is typed.</param>
    public static Box Input(out InputField field, Words hint = default, int limit = 0, Action? ended = null,
        [CallerArgumentExpression(nameof(field))] string name = "")
    {
        var box = Widget(out field, name);
        ((Text)field.Placeholder!).Caption = hint.Key(NameOf(name));
        foreach (var text in new[] { (Text)field.Placeholder!, field.TextComponent! }) text.FontSize = (float)Letters.Large;
        field.CharacterLimit = limit;
        if (ended is not null) field.OnEndEdit.Bind(Box.TargetOf(ended), ended.Method.Name);
        return box;
    }

    public static Box Gauge(out UIProgressbar bar, [CallerArgumentExpression(nameof(bar))] string name = "") =>
        Widget(out bar, name).AtLeast(60, 26);

    /// <summary>A drawing of the interface by its name.</summary>
    public static Box Picture(string icon, float size = 36) => Picture(out _, icon, size, "icon");

    /// <summary>A picture that code sets; without an icon nothing is seen until then.</summary>
    public static Box Picture(
        out Image image,
        string icon = "none",
        float size = 36,
        [CallerArgumentExpression(nameof(image))] string name = ""
    )
    {
        var box = new Box(NameOf(name)).Size(size).As(out image);
        Looks.Show(image, Theme.Icon(icon));
        return box;
    }

    /// <summary>An empty place, as transform or object, that takes the room it gets; for pages and panels that code makes.</summary>
    public static Box Place<T>(out T place, [CallerArgumentExpression(nameof(place))] string name = "") where T : HostObject? =>
        new Box(NameOf(name)) { FillsWidth = true, FillsHeight = true, NeedsRoom = true }.As(out place);

    /// <summary>The place of one card: <c>uItemCard.CreateUI</c> fits a card into it.</summary>
    public static Box Card<T>(out T place, float size = 96, [CallerArgumentExpression(nameof(place))] string name = "")
        where T : HostObject? => new Box(NameOf(name)).On("inset").Size(size).As(out place);

    /// <summary>A line for the cards that code makes, as transform or <see cref="uGrid"/>; they get smaller when they are many.</summary>
    public static Box Cards<T>(out T grid, float size = 96, [CallerArgumentExpression(nameof(grid))] string name = "") where T : HostObject?
    {
        var line = new Box("cards") { FillsWidth = true, Least = new(0, size) };
        var cells = new Box(NameOf(name)).As(out uGrid layout).As(out grid);
        cells.Element.Fill(line.Element);
        (layout.LargestCell, layout.Spacing, layout.ChildAlignment) = (new(size), new(8), Alignment.MiddleCenter);
        return line;
    }

    private static Box Pressed(Action? click, Box content, string name = "button")
    {
        var button = Row(content).Center().Gap(8).Hug().As(out Button _);
        button.Element.Name = click?.Method.Name ?? name;
        if (click is not null) button.On("teal").OnClick(click);
        button.Element.GetComponent<LayoutGroup>()!.Padding = new(16, 16, 2, 6);
        return button.Toned(ButtonTone.Second);
    }
}
