using Host;

// What can be said of a box after it was made, beside the sizes, Hidden, As, OnClick and Over that it has itself.
public static partial class Kit
{
    private const float LargeLetters = 27;

    private static readonly Color closed = Color.Hex("B4ACD8");

    public static Box Flush(this Box box) => box.Gap(0);
    public static Box Tight(this Box box) => box.Gap(TightGap);
    public static Box Loose(this Box box) => box.Gap(LooseGap);

    /// <summary>The one thing to do here, in amber.</summary>
    public static Box Main(this Box button)
    {
        var ripple = button.Element.GetOrAddComponent<uRipple_simple>();
        ripple.shapeSprite_ = "particle/glow";
        ripple.fillType_ = uRipple_simple.eFillType.KeepSprite;
        ripple.startColor_ = Color.White;
        ripple.endColor_ = Color.White;
        (ripple.ratioTypeY_, ripple.endAlpha_) = (uRipple_simple.eRatioType.Curve, 200);
        return button.Toned(ButtonTone.Main).WithActionPicture();
    }

    /// <summary>A button that stands alone has letters that fill it.</summary>
    public static Box Large(this Box button)
    {
        button.Element.GetComponentInChildren<Text>(includeInactive: true)!.FontSize = LargeLetters;
        return button;
    }

    public static Box Neutral(this Box button) => button.Toned(ButtonTone.Neutral);
    public static Box Danger(this Box button) => button.Toned(ButtonTone.Danger);

    /// <summary>A button that only says how things stand: "Not yet", "Bought". A press may still tell more.</summary>
    public static Box State(this Box button) => button.Toned(ButtonTone.State);

    /// <summary>Looks switched off, but a press says what is missing.</summary>
    public static Box Grey(this Box button)
    {
        var control = button.Neutral().Element.GetComponent<Selectable>()!;
        control.Look = StateLook.None;
        control.GetComponentInChildren<Text>(includeInactive: true)!.Color = Theme.OffLetters;
        return button.On("neutral-off");
    }

    /// <summary>Of a text, its letters; of a row, its content; of a column, its content and the texts directly in it.</summary>
    public static Box Center(this Box box) => box.Aligned(Alignment.MiddleCenter);
    public static Box Right(this Box box) => box.Aligned(Alignment.MiddleRight);
    public static Box Left(this Box box) => box.Aligned(Alignment.MiddleLeft);

    /// <summary>Content and letters begin at the upper edge.</summary>
    public static Box Top(this Box box) => box.Aligned(Alignment.UpperLeft);

    /// <summary>The words of a text or a tab, until code writes others.</summary>
    public static Box Says(this Box box, Words words)
    {
        // A tab has its words twice: for on and for off.
        var texts = box.Element.GetComponentsInChildren<Text>(includeInactive: true);
        foreach (var text in box.Element.GetComponent<Toggle>() == null ? texts.Take(1) : texts) text.Caption = words.Key(box.Element.Name);
        return box;
    }

    public static Box Sized(this Box text, Letters size)
    {
        text.Element.GetComponent<Text>()!.FontSize = (float)size;
        return text.AtLeast(0, MathF.Ceiling((float)size * 1.2f));
    }

    /// <summary>Keeps the size of a text's letters however long it is, as for texts that stand beside others of their kind.</summary>
    public static Box KeepSize(this Box text)
    {
        text.Element.GetComponent<Text>()!.Grows = false;
        return text;
    }

    /// <summary>The colour of a text or a picture.</summary>
    public static Box Tint(this Box box, Color color)
    {
        box.Element.GetComponent<Graphic>()!.Color = color;
        return box;
    }

    /// <summary>Letters over the world or a picture need an edge.</summary>
    public static Box Edged(this Box text)
    {
        Looks.Edge(text.Element.GetComponent<Text>()!);
        return text;
    }

    /// <summary>A ground behind it: "inset", "card", "glass" (over the world), "well" (behind a figure), "pill", "tooltip",
    /// "selected".</summary>
    public static Box On(this Box box, string panel)
    {
        Looks.Panel(box.Element, panel);
        return box;
    }

    /// <summary>The small frame of a few words that come and go by themselves: parchment in a golden rim.</summary>
    public static Box OnTip(this Box box) => box.On("tip").InLightTheme();

    /// <summary>The small frame of a single line that comes and goes by itself.</summary>
    public static Box OnNote(this Box box) => box.On("note").InLightTheme();

    /// <summary>Tiles and rows in it are of cream paper, as in popups and on pages.</summary>
    public static Box InLightTheme(this Box box) => box.As(out LightTheme _);

    /// <summary>Free room inside a row or column that got a ground.</summary>
    public static Box Padded(this Box box, float room = Rim) => box.Pad(room);

    /// <summary>Rounds off a picture that fills its square.</summary>
    public static Box Framed(this Box picture) =>
        picture.Over(new Box("edge") { FillsWidth = true, FillsHeight = true }.On("frame"), inset: -3);

    /// <summary>Dims a picture of what can't be entered now, so that it can still be made out.</summary>
    public static void ShowClosed(this Image picture, bool isClosed) =>
        (picture.Grey, picture.Color) = isClosed ? (0.5f, closed) : (0, Color.White);

    /// <summary>A drawing before the words of a button.</summary>
    public static Box WithIcon(this Box button, string icon) => button.WithIcon(out _, icon);

    public static Box WithIcon(this Box button, out Image drawing, string icon)
    {
        var picture = Picture(out drawing, icon, 28, "icon");
        button.Add(picture);
        picture.Element.Transform.SetAsFirstSibling();
        return button;
    }

    /// <summary>A button that looks switched off while its look is off, and still takes the press: to say what is in the way.</summary>
    public static Box Dimmable(this Box button, out ToggleBG look)
    {
        var shade = new Box("dimmed").On("neutral-off").As(out Image image).Hidden();
        button.Covered(shade).As(out look);
        shade.Element.Transform.SetAsFirstSibling();
        (image.RaycastTarget, look.toggleOffObjArray_) = (false, [shade.Element]);
        var label = button.Element.Transform.Find("text");
        shade.Element.AddComponent<GreyLetters>().Hold(label == null ? null : label.GetComponent<Text>());
        return button;
    }

    public static Box Covered(this Box below, Box cover)
    {
        cover.Element.Fill(below.Element);
        cover.Element.GetOrAddComponent<LayoutElement>().IgnoresLayout = true;
        return below;
    }

    /// <summary>A red dot in a corner, as <see cref="uNotification"/> or as an object that code shows.</summary>
    public static Box WithDot<T>(this Box box, out T dot, Alignment corner = Alignment.UpperRight)
        where T : HostObject? =>
        box.Over(
            typeof(T) == typeof(uNotification) ? Widget(out dot, "dot") : new Box("dot").On("badge").Size(20).As(out dot).Hidden(),
            corner,
            inset: -5
        );

    public static Box Gap(this Box box, float gap)
    {
        box.Element.GetComponent<LinearLayout>()!.Spacing = gap;
        return box;
    }

    public static Box Pad(this Box box, float across, float? down = null)
    {
        box.Element.GetComponent<LayoutGroup>()!.Padding = new(across, across, down ?? across, down ?? across);
        return box;
    }

    public static Box AtLeast(this Box box, float width, float height)
    {
        box.Least = new(width, height);
        return box;
    }

    public static Box Aligned(this Box box, Alignment alignment)
    {
        if (box.Element.GetComponent<Text>() is { } own) own.Alignment = alignment;
        var layout = box.Element.GetComponentInChildren<LayoutGroup>(includeInactive: true);
        if (layout != null) layout.ChildAlignment = alignment;
        if (layout is not ColumnLayout) return box;
        foreach (var child in layout.Transform.Children)
            if (child.GetComponent<Text>() is { } text) text.Alignment = alignment;
        return box;
    }

    private static Box Toned(this Box button, ButtonTone tone)
    {
        Theme.Dress(button.Element.GetComponent<Selectable>()!, tone);
        button.Element.GetComponent<Image>()!.RaycastTarget = true;
        // A price stands on a dark ground of its own.
        if (button.Element.Transform.Find(PriceName) is { } price)
            price.GetComponentInChildren<Text>(includeInactive: true)!.Color = Theme.Cream;
        return button;
    }
}
