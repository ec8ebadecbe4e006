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
            default: DesignCard(); break;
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
        contentName_ = Write(TextRole.Label, 17);
        contentName_.Grows = false;
        // Two lines where a name has two words.
        contentName_.Put(SceneObject, Alignment.LowerCenter, 0, 3, 80, 38);
        Marks(2, 2);
    }

    /// <summary>A card filled by the content's place; the words stand at the left, where it is dark.</summary>
    private void DesignCard()
    {
        card_ = Theme.Paint(SceneObject, "panel/dyed");
        place_ = new SceneObject("place", SceneObject, ui: true).AddComponent<CoverImage>();
        place_.Fill(SceneObject, Rim, Rim, Rim, Rim);
        place_.RaycastTarget = false;
        ground_ = new SceneObject("ground", SceneObject, ui: true).AddComponent<Image>();
        ground_.Fill(SceneObject, Rim, Rim, Rim, Rim);
        ground_.RaycastTarget = false;
        dusk_ = new SceneObject("dusk", SceneObject, ui: true).AddComponent<Image>();
        dusk_.Fill(SceneObject, Rim, Rim, Rim, Rim);
        dusk_.RaycastTarget = false;
        dusk_.SceneObject.AddComponent<GradientGraphic>().startEdge_ = GradientGraphic.Edge.Left;
        Looks.Plate(SceneObject, "frame", "frame").Rect.Fill();

        contentIcon_ = Icon(Alignment.MiddleLeft, 8, 0, IconSize);
        contentName_ = Looks.Edge(Write(TextRole.Label, 19, Alignment.MiddleLeft));
        contentDesc_ = Looks.Edge(Write(TextRole.Note, DescSize, Alignment.MiddleLeft), 1.5f);
        contentDesc_.Color = Theme.Cream;
        hours_ = Hours();
        if (Name == "town_guild_contentslot") Widget(out status_).Element.Put(SceneObject, Alignment.UpperRight, -110, -7, 200, 24);
        var words = new SceneObject("words", SceneObject, ui: true);
        words_ = words.Fill(SceneObject, WordsAt, 4, 14, 6);
        var column = words.AddComponent<ColumnLayout>();
        column.ChildAlignment = Alignment.MiddleLeft;
        column.Spacing = 3;
        column.ExpandsHeight = false;
        column.ExpandsWidth = false;
        foreach (var line in (Component[])[contentName_, contentDesc_]) line.Transform.SetParent(words.Transform, keepWorldPlace: false);
        Marks(2, 2);
        objectLockIcon_!.Put(SceneObject, Alignment.UpperRight, -8, -8, 24, 24);
    }

    private uContentTimeDisplay Hours()
    {
        var line = new SceneObject("hours", SceneObject, ui: true);
        line.SetActive(false);
        // In the corner, where it covers neither the name nor the faces.
        line.Put(SceneObject, Alignment.LowerLeft, 0, 0, 100, 18);
        (line.Rect.Pivot, line.Rect.AnchoredPosition) = (default, new(10, 9));
        line.AddComponent<SizeFitter>().Horizontal = FitMode.Preferred;
        var row = line.AddComponent<RowLayout>();
        (row.Padding, row.ExpandsHeight, row.ExpandsWidth) = (new(8, 8, 0, 0), false, false);
        row.ChildAlignment = Alignment.MiddleLeft;
        var pill = Looks.Plate(line, "pill", "pill");
        pill.AddComponent<LayoutElement>().IgnoresLayout = true;
        pill.Rect.Fill();
        (pill.Rect.OffsetMin, pill.Rect.OffsetMax) = (new(0, -2), new(0, 2));
        contentTimeLimit_ = Looks.Edge(Write(TextRole.Label, 13));
        contentTimeLimit_.Color = Theme.Gold;
        contentTimeLimit_.Wraps = false;
        contentTimeLimit_.Transform.SetParent(line.Transform, keepWorldPlace: false);
        var hours = line.AddComponent<uContentTimeDisplay>();
        (hours.contentSlot, hours.textTimeInform_, hours.ground_) = (this, contentTimeLimit_, pill.GetComponent<Image>());
        return hours;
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
