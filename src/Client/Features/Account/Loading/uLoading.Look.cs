using Host;

public partial class uLoading
{
    void IDesigned.Design()
    {
        window_.Fill(SceneObject);
        // Nothing of the old screen may be seen or touched before the picture is there.
        window_.GetOrAddComponent<Image>().Color = Theme.Ink;
        loadImage_.Fill(window_);
        Looks.Dusk(window_, 210, 0.94f);

        foreach (var graphic in tipObject_.GetComponents<Graphic>()) DestroyNow(graphic);
        tipObject_.Put(window_, Alignment.LowerCenter, 0, 52, 1100, 40);
        var row = tipObject_.AddComponent<RowLayout>();
        (row.ChildAlignment, row.Spacing, row.ExpandsWidth, row.ExpandsHeight, row.ControlsHeight) = (Alignment.MiddleCenter, 10, false, false, false);
        var book = Looks.Icon(tipObject_, "book", Theme.Icon("book"));
        (book.Rect.SizeDelta, book.SceneObject.AddComponent<LayoutElement>().PreferredWidth) = (new(34), 34);
        tipText_.Transform.SetAsLastSibling();
        tipText_.Rect.SizeDelta = new(0, 40);
        Looks.Edge(Looks.Write(tipText_, TextRole.Label, 19, Alignment.MiddleLeft));

        var line = Looks.Plate(window_, "line", "gauge");
        (line.Rect.AnchorMin, line.Rect.AnchorMax, line.Rect.Pivot) = (new(0.06f, 0), new(0.94f, 0), new(0.5f, 0));
        (line.Rect.SizeDelta, line.Rect.AnchoredPosition) = (new(0, 16), new(0, 26));
        progressImage_.Fill(line, 2, 2, 2, 2);
        (progressImage_.Sprite, progressImage_.Type, progressImage_.PreserveAspect, progressImage_.FillWay) = ("panel/gauge-fill", ImageType.Filled, false, FillWay.Left);
        (progressImage_.Color, progressImage_.RaycastTarget) = (Theme.Gold, false);
    }
}
