using System.Runtime.CompilerServices;
using Host;

// What many screens repeat.
public static partial class Kit
{
    private const string PriceName = "price";
    private const float EmptyIcon = 84, Near = 1.45f, SceneShape = 0.625f;

    /// <summary>A recycling list: an <see cref="InfiniteScroll{T}"/>, a <see cref="VariableScroll{T}"/> or the view of a <see
    /// cref="uFrameListBase{T}"/>.</summary>
    /// <remarks>The slot's own look says how high a line is; slots with a width stand side by side.</remarks>
    public static Box ListOf<T>(out T list, [CallerArgumentExpression(nameof(list))] string name = "") => Widget(out list, name);

    /// <summary>A scrolling grid with cells for slots of a class, which code puts into it.</summary>
    public static Box ListOf<TSlot>(out ScrollRectEx view, out uGrid grid, [CallerArgumentExpression(nameof(view))] string name = "")
        where TSlot : Component
    {
        var box = Widget(out InfiniteScroll<TSlot> list, name);
        (view, grid) = (list.scrollRect!, list.scrollGrid!);
        return box;
    }

    /// <summary>A line beside a list, as wide as the entries in it.</summary>
    public static Box WideAsEntries(Box line, float above = 0)
    {
        var row = Row(line);
        row.Element.GetComponent<LayoutGroup>()!.Padding = new(8, 16, above, 0);
        return row;
    }

    /// <summary>Words in the middle of a list, as object or text, which code shows while the list is empty.</summary>
    /// <param name="icon">Stands above them, if the list is high enough, and says what will lie here.</param>
    public static Box OrEmpty<T>(
        this Box list,
        out T notice,
        Words words,
        string icon = "lantern",
        [CallerArgumentExpression(nameof(notice))] string name = ""
    )
        where T : HostObject?
    {
        const float Room = 2 * (EmptyIcon + LooseGap);
        var drawing = Picture(icon, EmptyIcon);
        var said = Note(words).Sized(Letters.Large).Center().As(out notice, name).Hidden();
        return list.Over(said.Over(drawing, Alignment.UpperCenter, inset: -EmptyIcon - LooseGap / 2), inset: LooseGap)
            .Suits(size => drawing.Element.SetActive(size.Y > Room));
    }

    /// <summary>The picture of a hero or a boss on a lit ground. Its figure is cut off below, so it stands on the lower edge.</summary>
    public static Box Figure(out Image picture, float size, [CallerArgumentExpression(nameof(picture))] string name = "") =>
        Column(Picture(out picture, size: size, name: name)).On("well").Aligned(Alignment.LowerCenter);

    /// <summary>What a frame of the same size holds; nothing of it lies over the frame's edge.</summary>
    public static Box Clipped(this Box content)
    {
        content.As(out RectMask mask);
        mask.Margin = -4;
        return content;
    }

    /// <summary>People at a place, framed: "meadow_tea/MODEL+MODEL". The picture of a card that leads somewhere.</summary>
    public static Box Scene(string scene, float width) => Scene(out _, scene, width);

    /// <summary>Somebody from the hips up who tells something, at his place: beside a few words in a dialog.</summary>
    /// <param name="who">The name of a model.</param>
    /// <param name="near">How much higher than the frame the figure is; less for a wide hat.</param>
    public static Box Teller(string place, string who, float width, float height, float near = Near)
    {
        var figure = new Box("figure").As(out Image image).At(Alignment.LowerCenter, 0, 0, height * near * 704 / 512, height * near);
        Looks.Show(image, PictureKinds.Presenter.Of("telling", who));
        var teller = Layers(Place(figure).Clipped()).On("well").Width(width).Height(height);
        return teller.Before(place, Looks.Undimmed, PictureKinds.TallLandmark);
    }

    /// <summary>Somebody from the knees up who steps out of the picture of a place: his head and what he holds reach over its upper edge.
    /// </summary>
    /// <param name="tall">How high the picture of the figure is, of which the upper third is for what he lifts.</param>
    public static Box StepsOut(out Image figure, out Image place, float width, float height, float tall)
    {
        const float Above = 44;
        var view = Layers(Place(Picture(out figure, name: "figure").At(Alignment.LowerCenter, 0, 4, tall * 704 / 512, tall)))
            .On("well")
            .Before(out place, name: "place")
            .Height(height - Above);
        return Column(new Box("above").Height(Above), view).Flush().Width(width).Height(height);
    }

    /// <summary>Somebody who is always there steps out of the picture of a place.</summary>
    /// <param name="who">The name of a model.</param>
    public static Box StepsOut(string place, string who, float width, float height, float tall, string pose = "telling")
    {
        var box = StepsOut(out var figure, out var ground, width, height, tall);
        Looks.Show(figure, PictureKinds.Presenter.Of(pose, who));
        Looks.ShowPlace(ground, place, Looks.Undimmed, PictureKinds.TallLandmark);
        return box;
    }

    /// <summary>Somebody from head to foot, as a high picture beside the lines of a window.</summary>
    public static Box Bystander(string place, string who, float width, float height, float light = Looks.Undimmed, float share = 0.8f)
    {
        var box = Bystander(out var figure, place, width, height, light, share);
        Looks.Show(figure, PictureKinds.Standing.Of(who));
        return box;
    }

    /// <summary>Somebody whom code shows, from head to foot at a place.</summary>
    public static Box Bystander(
        out Image who,
        string place,
        float width,
        float height,
        float light = Looks.Undimmed,
        float share = 0.8f,
        [CallerArgumentExpression(nameof(who))] string name = ""
    )
    {
        float tall = height * share;
        var figure = Picture(out who, name: name).At(Alignment.LowerCenter, 0, 10, tall * 352 / 512, tall);
        return Layers(Place(ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 8, width * 0.74f, 34), figure).Clipped())
            .On("well")
            .Width(width)
            .Height(height)
            .Before(place, light, PictureKinds.TallLandmark);
    }

    /// <summary>A scene that code can lead elsewhere.</summary>
    public static Box Scene(out Image image, string scene, float width)
    {
        var framed = Scene(out image, width);
        Looks.Show(image, PictureKinds.Scene.Of(scene));
        return framed;
    }

    /// <summary>A framed scene without a picture until code sets one.</summary>
    public static Box Scene(out Image image, float width)
    {
        const float UnderFrame = 4;
        float height = width * SceneShape;
        var picture = new Box("picture").Width(width - 2 * UnderFrame).Height(height - 2 * UnderFrame).As(out image);
        return new Box("scene").Width(width).Height(height).Over(picture).Over(new Box("frame").Width(width).Height(height).On("frame"));
    }

    /// <summary>A place of the game behind what the box holds; code says which with <see cref="Looks.ShowPlace"/>.</summary>
    /// <param name="dusk">How dark it is at the left, where words stand.</param>
    /// <param name="duskShare">How much of the width it reaches over.</param>
    public static Box Before(
        this Box front,
        out Image place,
        float dusk = 0,
        float duskShare = 1,
        [CallerArgumentExpression(nameof(place))] string name = ""
    )
    {
        place = Behind(NameOf(name), 0, 4).AddComponent<CoverImage>();
        place.RaycastTarget = false;
        var shade = Behind("dusk", 1, 4);
        shade.Rect.AnchorMax = new(duskShare, 1);
        Looks.Panel(shade, "stripe-left").Color = Theme.Ink with { A = dusk };
        var frame = Looks.Panel(Behind("frame", 2, 0), "frame");
        // Between the lines of a list the place would only flicker.
        foreach (var list in front.Element.GetComponentsInChildren<ScrollRectEx>(true))
            if (list.Grid != null) GroundOfLines.Lay(list, frame);
        return front;

        SceneObject Behind(string part, int order, float inset)
        {
            var layer = new SceneObject(part, front.Element, ui: true);
            layer.Rect.Fill(inset);
            layer.AddComponent<LayoutElement>().IgnoresLayout = true;
            layer.Transform.SiblingIndex = order;
            return layer;
        }
    }

    /// <summary>A place that doesn't change, behind what the box holds.</summary>
    /// <param name="view">How large its picture is.</param>
    public static Box Before(this Box front, string place, float light = 1, PictureKind? view = null)
    {
        front.Before(out var ground, name: "place");
        Looks.ShowPlace(ground, place, light, view);
        return front;
    }

    /// <summary>Tabs over their list.</summary>
    public static Box TabbedList(Box tabs, Box list) => Column(tabs, list).Gap(3);

    /// <summary>A list of cards below a bar with their number, the order and the filter.</summary>
    public static Box CardGrid(Box list, out QelText count, out QelText order, Action sort, Action filter) => Column(
        Row(Value(out count), Space(), Button(sort, out order, "Kit.Sort").WithIcon("sort").Neutral().Height(TabHeight),
            Button(filter, "Kit.Filter").WithIcon("search").Neutral().Height(TabHeight)),
        list).Gap(6);

    /// <summary>A button with a price that turns red by itself while the player is short.</summary>
    public static Box CostButton(out PriceTag price, Action click, Words words = default)
    {
        var button = Button(click, words).WithPrice(out var amount, out var icon).Main().As(out price);
        price.Hold(amount, icon);
        return button;
    }

    /// <summary>A price on a button, for windows that write and colour it themselves.</summary>
    public static Box WithPrice(
        this Box button,
        out QelText amount,
        out Image icon,
        [CallerArgumentExpression(nameof(amount))] string name = ""
    )
    {
        var price = Row(Picture(out icon, "coin", 24), Label(out amount, name)).On("pill").Pad(10, 4).Tight().Hug();
        price.Element.Name = PriceName;
        return button.Add(price);
    }

    /// <summary>A value with its drawing and its name, on a ground of its own.</summary>
    public static Box Tile(
        string icon,
        out QelText value,
        Words words = default,
        [CallerArgumentExpression(nameof(value))] string name = ""
    ) => Row(Picture(icon), Column(Note(words.Key(NameOf(name))), Value(out value, name)).Flush().Left()).On("inset").Pad(10).Gap(8);

    /// <summary>A name at the left, its value at the right.</summary>
    public static Box Fact(Words words, out QelText value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        Row(Label(words).Tint(Theme.Muted).Grow(), Value(out value, name).Right());

    /// <summary>A value as it is and as it will be.</summary>
    public static Box BeforeAfter(Box name, out QelText before, out QelText after) => Row(
        name.Grow(), Value(out before).Right(), Picture("next", 20), Value(out after).Tint(QelColor.UpDeltaColor).Right())
        .On("inset").Pad(Rim, 8);

    /// <summary>A value that stays as it is stands alone, without an arrow.</summary>
    public static void ShowStep(this QelText before, bool isStep)
    {
        before.SceneObject.SetActive(isStep);
        before.Transform.Parent!.Find("icon")!.SceneObject.SetActive(isStep);
        before.Transform.Parent.Children[^1].GetComponent<Text>()!.Alignment = isStep ? Alignment.MiddleLeft : Alignment.MiddleRight;
    }

    /// <summary>Cards of what something needs, each with how many the player has.</summary>
    public static Box Materials(out ItemRow row, float size = 84) => Items(out row, size, ItemRow.CountHeight).Center();

    /// <summary>Cards of what the player gets.</summary>
    public static Box Rewards(out ItemRow row, float size = 72) => Items(out row, size, 0).Center();

    /// <summary>The look of a line in a list of goals: what it is for, its rewards, and a button or a mark.</summary>
    public static Box RewardRow(Box about, out ItemRow rewards, Box? action = null) =>
        Parchment.Line(about.Left().Grow(), Rewards(out rewards).Right().Grow(), action).Height(92);

    /// <summary>The look of a line in a ranking, with more at its end if wanted.</summary>
    public static Box RankingRow(
        out QelText rank,
        out Transform portrait,
        out QelText name,
        out QelText detail,
        out QelText score,
        Box? more = null
    ) =>
        Parchment.Line(
                Heading(out rank).Center().Width(64),
                Card(out portrait, 64),
                Column(Value(out name), Note(out detail)).Tight().Left(),
                Picture("cup", 28),
                Value(out score).AtLeast(70, 24).Right(),
                more
            )
            .Height(80);

    /// <summary>An hourglass and the time that is left.</summary>
    public static Box TimeLeft(out Countdown countdown) =>
        Row(Picture("hourglass", 22), Label(out _, "time").As(out countdown)).On("pill").Pad(12, 6).Tight().Center().Hug();

    private static Box Items(out ItemRow row, float size, float below)
    {
        var line = Row().Gap(8).AtLeast(0, size + below).As(out row);
        row.CardSize = size;
        return line;
    }
}
