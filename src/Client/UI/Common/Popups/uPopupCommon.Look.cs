using Host;

public partial class uPopupCommon : IDesigned
{
    private const float ButtonRow = 92, Space = 14;

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_);
        frameRectTransform_.Put(window_, Alignment.MiddleCenter, 0, 0, frameWidth_, frameHeight_);
        frameRectTransform_.SceneObject.AddComponent<PopIn>();

        // The panel is as high as the frame, and higher where its rows need it.
        var panel = contentsLayoutGroup_.SceneObject;
        panel.Fill(frameRectTransform_.SceneObject);
        Theme.Paint(panel, "panel/popup");
        panel.AddComponent<LayoutElement>().MinHeight = frameHeight_;
        panel.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        (contentsLayoutGroup_.ControlsWidth, contentsLayoutGroup_.ExpandsWidth, contentsLayoutGroup_.ExpandsHeight) = (false, false, false);
        contentsLayoutGroup_.ChildAlignment = Alignment.UpperCenter;
        string[] names = ["title row", "description row", "contents row", "coin row", "top space", "bottom space", "button row"];
        float[] heights = [titleFrameHeight_, 30, contentsHeight_, 72, Space, Space, ButtonRow];
        for (int i = 0; i < MaxIndex; i++)
        {
            var row = contentsList_[i];
            row.Clear().Name = names[i];
            row.Rect.SizeDelta = new(frameWidth_, heights[i]);
            row.AddComponent<LayoutElement>().PreferredHeight = heights[i];
            row.SetActive(true);
        }
        foreach (int row in (ReadOnlySpan<int>)[TiTleIndex, -1, TopSpaceIndex, DescIndex, ContentsIndex, CoinIndex, BottomSpaceIndex, -1, BottomIndex])
        {
            // What is left over lies evenly above and below the middle.
            if (row < 0) new SceneObject("rest", panel, ui: true).AddComponent<LayoutElement>().FlexibleHeight = 1;
            else contentsList_[row].Transform.SetAsLastSibling();
        }
        contentsRectTransform_ = contentsList_[ContentsIndex].Rect;

        title_.Fill(contentsList_[TiTleIndex], 40, 12, 40, 0);
        Looks.Write(Looks.Plain(title_), TextRole.Title, 26, color: Theme.Gold);
        var line = Looks.Plate(contentsList_[TiTleIndex], "line", "gauge-fill").Put(contentsList_[TiTleIndex], Alignment.LowerCenter, 0, 0, 180, 3);
        line.SceneObject.GetComponent<Image>()!.Color = Theme.Gold with { A = 0.55f };

        desc_.Fill(contentsList_[DescIndex], 40, 0, 40, 0);
        Looks.Write(Looks.Plain(desc_), TextRole.Label, 20);

        var price = Looks.Plate(contentsList_[CoinIndex], "price", "pill").Put(contentsList_[CoinIndex], Alignment.MiddleCenter, 0, 0, 210, 42).SceneObject;
        costIcon_.Put(price, Alignment.MiddleLeft, 6, 0, 36, 36);
        Looks.Show(costIcon_, null);
        costValue_.Fill(price, 46, 2, 20, 2);
        Looks.Write(Looks.Plain(costValue_), TextRole.Value, 21);

        // One button stands in the middle, two beside each other.
        var buttons = contentsList_[BottomIndex].AddComponent<RowLayout>();
        (buttons.ChildAlignment, buttons.Spacing, buttons.Padding) = (Alignment.UpperCenter, 20, new Padding(0, 0, 6, 0));
        (buttons.ControlsWidth, buttons.ControlsHeight, buttons.ExpandsWidth, buttons.ExpandsHeight) = (false, false, false, false);
        buttonList_ = [PutButton(nameof(OnCancel), cancleLabel_, ButtonTone.Neutral), PutButton(nameof(OnConfirm), confirmLabel_, ButtonTone.Main)];
    }

    private SceneObject PutButton(string operation, QelText label, ButtonTone tone)
    {
        var button = Looks.ButtonOf(window_, operation);
        button.Put(contentsList_[BottomIndex], Alignment.MiddleCenter, 0, 0, 200, 58);
        Looks.Label(button, label, tone);
        return button.SceneObject;
    }
}
