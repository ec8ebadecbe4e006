using Host;
using static Kit;

public partial class uTownContentSlot : ILook
{
    Box ILook.Look()
    {
        var button = SceneObject.AddComponent<Button>();
        button.OnClick.Bind(this, nameof(OnClick));
        switch (Name)
        {
            case "town_contentslot": DesignHubEntry(); break;
            case "town_navi_contentslot": DesignTile(); break;
            default: DesignCard(Name == "town_guild_contentslot" ? "8FE3B4" : "F7C95C"); break;
        }
        SceneObject.AddComponent<UIPressEvent_ChageScale>();
        button.Look = StateLook.Tint;
        return Name switch
        {
            "town_contentslot" => PlaceOf(SceneObject).Width(76).Height(96),
            "town_navi_contentslot" => PlaceOf(SceneObject).Size(104),
            _ => PlaceOf(SceneObject).Width(268).Height(82),
        };
    }

    // In a row over the square: no frame, letters with an edge.
    private void DesignHubEntry()
    {
        Theme.Paint(SceneObject, "panel/card").Color = Color.Clear;
        contentIcon_ = Icon(Alignment.UpperCenter, 0, -2, 58);
        contentName_ = Write(TextRole.Label, 16);
        contentName_.Put(SceneObject, Alignment.LowerCenter, 0, 4, 88, 22);
        Looks.Edge(contentName_);
        objRightBar_ = new SceneObject("bar", SceneObject, ui: true);
        objRightBar_.Put(SceneObject, Alignment.MiddleRight, 1, -4, 1, 56);
        var bar = objRightBar_.AddComponent<Image>();
        (bar.Color, bar.LowerColor, bar.RaycastTarget) = (Theme.Muted with { A = 0 }, Theme.Muted with { A = 0.4f }, false);
        Marks(-8, 2);
    }

    private void DesignTile()
    {
        card_ = Theme.Paint(SceneObject, "panel/dyed");
        contentIcon_ = Icon(Alignment.UpperCenter, 0, -8, 52);
        contentName_ = Write(TextRole.Label, 15);
        // Two lines where a name has two words.
        contentName_.Put(SceneObject, Alignment.LowerCenter, 0, 3, 70, 38);
        Marks(2, 2);
    }

    private void DesignCard(string color)
    {
        card_ = Theme.Paint(SceneObject, "panel/dyed");
        // Over each other they are clear soon after the edge.
        places_ = [Place(), Place(), Place()];
        contentIcon_ = Icon(Alignment.MiddleLeft, 8, 0, IconSize);
        contentName_ = Write(TextRole.Label, 17, Alignment.MiddleLeft);
        contentName_.Color = Color.Hex(color);
        contentDesc_ = Write(TextRole.Note, 14, Alignment.UpperLeft);
        // Together in the middle, whether the description needs one line or two.
        var words = new SceneObject("words", SceneObject, ui: true);
        words_ = words.Fill(SceneObject, WordsAt, 4, 14, 6);
        var column = words.AddComponent<ColumnLayout>();
        (column.ChildAlignment, column.Spacing, column.ExpandsHeight) = (Alignment.MiddleLeft, 3, false);
        contentName_.Transform.SetParent(words.Transform, keepWorldPlace: false);
        contentDesc_.Transform.SetParent(words.Transform, keepWorldPlace: false);
        hours_ = Hours();
        Marks(2, 2);
    }

    private uContentTimeDisplay Hours()
    {
        var band = new SceneObject("hours", SceneObject, ui: true);
        band.SetActive(false);
        var foot = band.Put(SceneObject, Alignment.LowerRight, -5, 5, PlaceWidth, 20);
        (foot.Pivot, foot.AnchoredPosition) = (new(1, 0), new(-5, 5));
        band.AddComponent<ColumnLayout>().Padding = new(2, 2, 1, 2);
        band.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var ground = band.AddComponent<Image>();
        (ground.Color, ground.RaycastTarget) = (Theme.Ink with { A = 0.78f }, false);
        contentTimeLimit_ = Write(TextRole.Label, 13);
        contentTimeLimit_.Transform.SetParent(band.Transform, keepWorldPlace: false);
        var hours = band.AddComponent<uContentTimeDisplay>();
        (hours.contentSlot, hours.textTimeInform_, hours.ground_) = (this, contentTimeLimit_, ground);
        return hours;
    }

    /// <summary>A picture at the right that comes out of the card's own colour.</summary>
    private CoverImage Place()
    {
        var place = new SceneObject("place", SceneObject, ui: true).AddComponent<CoverImage>();
        var shown = place.Fill(SceneObject, 0, 5, 5, 5);
        shown.AnchorMin = new(1, 0);
        shown.OffsetMin = new(-PlaceWidth, 5);
        var fade = place.SceneObject.AddComponent<GradientGraphic>();
        (fade.startEdge_, fade.startColor_, fade.endColor_) = (GradientGraphic.Edge.Left, Color.White with { A = 0 }, Color.White);
        return place;
    }

    private void Marks(float x, float y)
    {
        objectLockIcon_ = Looks.Icon(SceneObject, "lock", Theme.Icon("lock")).SceneObject;
        objectLockIcon_.Put(SceneObject, Alignment.UpperLeft, 6, -6, 24, 24);
        objectLockIcon_.SetActive(false);
        eventChecker_ = new SceneObject("event", SceneObject, ui: true).AddComponent<uEventChecker>();
        eventChecker_.Put(SceneObject, Alignment.UpperLeft, 0, 0, 40, 20);
        notification_ = LobbyLooks.Badge(SceneObject, x, y);
    }

    private Image Icon(Alignment hold, float x, float y, float size)
    {
        var icon = Looks.Icon(SceneObject, "icon", null);
        icon.Put(SceneObject, hold, x, y, size, size);
        return icon;
    }

    private QelText Write(TextRole role, float size, Alignment alignment = Alignment.MiddleCenter) =>
        Looks.Write(new SceneObject("text", SceneObject, ui: true).AddComponent<QelText>(), role, size, alignment);
}
