using Host;

public enum PopupSize { Narrow = 520, Medium = 740, Wide = 980, Full = 1180 }

// The outermost box of a window.
public static partial class Kit
{
    /// <summary>What pages and the bars above them leave free at the screen's sides.</summary>
    public const float PageEdge = 24;

    private const float TallPopup = 620, CanvasWidth = 1280, WidestPage = 1720, CanvasHeight = 720, TopBars = 92, SideSheet = 580;
    private const float SheetPad = 20, BoardPad = 14;
    /// <summary>Size and place of the cross, which hides the fitting of the frame below it.</summary>
    private const float CornerSize = 56, CornerInset = -11;

    private const string RibbonName = "ribbon";

    /// <summary>A sheet over the dimmed screen, as high as its content; with a list in it, at most as high as the screen allows.</summary>
    /// <param name="close">What the red button in the corner does; there is none without it.</param>
    public static Box Popup(PopupSize size, Box? title, Action? close, params ReadOnlySpan<Box?> content) =>
        PopupUnder(title is null ? null : Ribbon(title, "sash"), size, close, content);

    private static Box PopupUnder(Box? ribbon, PopupSize size, Action? close, ReadOnlySpan<Box?> content)
    {
        Box.Backdrop("shade").AddComponent<BlurredBackground>().Dusk = 1;
        var sheet = Column(ribbon);
        foreach (var box in OneFills(content)) sheet.Add(box);
        sheet.On("popup").Pad(26, 20).Gap(12).Width((float)size).Hug().As(out PopIn entrance);
        (entrance.sound, entrance.fillsScreen) = (eUISound.UIOpen_Common, true);
        sheet.Element.Name = "sheet";
        sheet.Element.AddComponent<ClearOfTopBar>();
        sheet.Element.AddComponent<LightTheme>();
        sheet.Element.GetComponent<Image>()!.RaycastTarget = true;
        Line(sheet.Element);
        if (sheet.NeedsRoom)
        {
            sheet.Height(TallPopup);
            sheet.Element.AddComponent<FitsList>().full = TallPopup;
        }
        return close is null ? sheet : sheet.Over(Corner(close).As(out entrance.close), Alignment.UpperRight, inset: CornerInset);
    }

    /// <summary>A panel of details, as high as its content, for a window that others fill.</summary>
    /// <param name="way">The way out; see <see cref="Corner"/>.</param>
    public static Box Details(float width, Box way, params ReadOnlySpan<Box?> content)
    {
        var panel = Column(content).On("popup").Pad(28, 26).Gap(12).Width(width).Hug().As(out PopIn entrance);
        entrance.fillsScreen = true;
        panel.InLightTheme();
        return Layers(panel.Over(way, Alignment.UpperRight, inset: CornerInset));
    }

    /// <summary>A panel of details with a title on a ribbon.</summary>
    public static Box DetailsOf(Box title, float width, Box way, params ReadOnlySpan<Box?> content)
    {
        var details = Details(width, way, [Ribbon(title, "sash"), .. content]);
        Line(way.Element.Transform.Parent!.SceneObject);
        return details;
    }

    /// <summary>A small panel, as high as its content, that code moves about in a <c>Place</c>.</summary>
    public static Box Tip(float width, params ReadOnlySpan<Box?> content) =>
        Column(content).OnTip().Pad(24, 20).Gap(10).Afloat(width).As(out PopIn _);

    /// <summary>The red button in the corner of a sheet.</summary>
    public static Box Corner(Action close) => IconButton("close", close).Danger().Size(CornerSize);

    /// <summary>A whole screen. Title, way back and currencies are those of the bars above it, which <c>SetBaseUI</c> sets.</summary>
    public static Box Page(params ReadOnlySpan<Box?> content)
    {
        Box.Backdrop("shade").AddComponent<BlurredBackground>().Dusk = 1;
        return OpenPage(Sheet(content));
    }

    /// <summary>A whole screen whose left side stays open for what stands in the world; <paramref name="stage"/> lies over that.</summary>
    public static Box StagePage(Box? stage, params ReadOnlySpan<Box?> side) => StagePage(SideSheet, stage, side);

    public static Box StagePage(float width, Box? stage, params ReadOnlySpan<Box?> side) =>
        OpenPage(Row(stage?.Grow() ?? Space(), Sheet(side).Width(width)).Loose());

    /// <summary>A whole screen of work in a <see cref="RoomBackdrop"/>, with a sheet at the right to choose from.</summary>
    /// <param name="width">Of what lies on that sheet.</param>
    public static Box SheetPage(float width, Box work, params ReadOnlySpan<Box?> choice) => StagePage(width + 2 * SheetPad, work, choice);

    /// <summary>A low sheet below what the work of a page is about: all that belongs to that lies on one paper.</summary>
    public static Box Board(params ReadOnlySpan<Box?> content) => Sheet([Row(content).Gap(16).On("inset").Pad(16, 8)]).Pad(BoardPad);

    /// <summary>What the sheet of a <see cref="SheetPage"/> covers at the right end of the screen.</summary>
    public static float BesideSheet(float width) => PageEdge + width + 2 * SheetPad + LooseGap;

    /// <summary>A whole screen with a sheet in a room of the town, which is seen around it.</summary>
    public static Box PageIn(string room, params ReadOnlySpan<Box?> content)
    {
        const float Shelves = 420, InPicture = 0.62f;
        RoomBackdrop.Behind(room, 0, 0, Shelves, InPicture);
        return OpenPage(Sheet(content));
    }

    /// <summary>A whole screen with nothing behind its boxes, for halls and maps. It takes the width of a wide screen, so that its edges
    /// stay in line with the bars above it.</summary>
    public static Box OpenPage(params ReadOnlySpan<Box?> content)
    {
        var page = Column(OneFills(content)).Width(CanvasWidth, WidestPage).Height(CanvasHeight).As(out PopIn entrance);
        page.Element.GetComponent<LayoutGroup>()!.Padding = new(PageEdge, PageEdge, TopBars, 18);
        (entrance.from, entrance.sound) = (1, eUISound.UIOpen_Common);
        return page;
    }

    /// <summary>For the content of a page that is no better for being wider: on a wide screen the page ends where it would on others, and
    /// somebody stands beside it at his place, which fills the screen.</summary>
    /// <param name="who">The name of a model.</param>
    /// <param name="thing">A prop that stands beside him.</param>
    public static Box WithFigureBeside(this Box content, string place, string who, string thing = "")
    {
        var held = Row(content.Grow());
        FigureBesidePage.Behind(held.Element, place, who, thing);
        return held;
    }

    /// <summary>What came of something: large words between stars, light behind them, the content, and one button that closes.</summary>
    public static Box ResultSheet(Box title, Action close, params ReadOnlySpan<Box?> content) =>
        ResultSheet(PopupSize.Medium, title, close, content);

    public static Box ResultSheet(PopupSize size, Box title, Action close, params ReadOnlySpan<Box?> content)
    {
        // Over the blue of the evening golden light would turn grey.
        Radiance.Behind((float)size + 560).Tint(Color.Hex("9A84FF"));
        var ribbon = Ribbon(Row(Picture("star", 40), title.Tint(Theme.Cream), Picture("star", 40)).Center(), "glory");
        return PopupUnder(ribbon, size, null, [.. content, Buttons(Button(close, "Kit.Confirm").Main())]);
    }

    private static Box Sheet(ReadOnlySpan<Box?> content)
    {
        var sheet = Column(OneFills(content)).On("window").Pad(SheetPad);
        sheet.Element.GetComponent<Image>()!.RaycastTarget = true;
        Line(sheet.Element);
        return sheet.InLightTheme();
    }

    /// <summary>Stars woven into a sheet, below what lies on it.</summary>
    private static void Line(SceneObject sheet)
    {
        const float WithinBinding = 14;
        var lining = new SceneObject("lining", sheet, ui: true);
        lining.Rect.Fill(WithinBinding);
        lining.AddComponent<LayoutElement>().IgnoresLayout = true;
        lining.Transform.SetAsFirstSibling();
        var weave = Looks.Panel(lining, "weave");
        (weave.Type, weave.Color) = (ImageType.Tiled, Color.White with { A = 0.07f });
        var lustre = Looks.Panel(new SceneObject("lustre", lining, ui: true), "lustre");
        lustre.Rect.Fill();
        lustre.Color = Color.White with { A = 0.22f };
    }

    private static ReadOnlySpan<Box?> OneFills(ReadOnlySpan<Box?> content)
    {
        if (content is [{ Stretches: true } only]) only.FillsHeight = true;
        return content;
    }

    /// <summary>The title of a sheet, in great letters on a ribbon that reaches over the sheet's upper edge.</summary>
    private static Box Ribbon(Box title, string panel)
    {
        const float Height = 70, Rise = 44, Ends = 62;
        foreach (var text in title.Element.GetComponentsInChildren<Text>(includeInactive: true))
        {
            (text.FontSize, text.MinSize, text.Wraps) = (MathF.Max(text.FontSize, Looks.GreatSize), (float)Letters.Large, false);
            Looks.Edge(text);
        }
        var ribbon = Row(Row(title.Hug()).On(panel).Pad(Ends, 0).Height(Height).Hug()).Center();
        ribbon.Element.GetComponent<LayoutGroup>()!.Padding = new(0, 0, -Rise, 0);
        ribbon.Element.Name = RibbonName;
        return ribbon;
    }

    /// <summary>The ribbon of a title, for a popup that has none at times.</summary>
    public static SceneObject RibbonOf(Component title)
    {
        var around = title.Transform;
        while (around.Name != RibbonName) around = around.Parent!;
        return around.SceneObject;
    }
}
