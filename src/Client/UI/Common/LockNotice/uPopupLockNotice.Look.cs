using Host;

public partial class uPopupLockNotice : IDesigned
{
    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_);
        var sheet = new SceneObject("sheet", window_, ui: true);
        sheet.Put(window_, Alignment.MiddleCenter, 0, 0, 820, 470);
        TooltipLooks.Panel(sheet, null);
        var title = Theme.Write(sheet, "title", TextRole.Title);
        title.Band(sheet, 18, 40, 60, 60);
        (title.Caption, title.Color) = (nameof(uPopupLockNotice), Theme.Gold);
        Explain(heroTextObj_, nameof(heroTextObj_), sheet);
        Explain(equipItemTextObj_, nameof(equipItemTextObj_), sheet);

        var place = Looks.Plate(sheet, "place", "inset").Put(sheet, Alignment.MiddleCenter, 0, -4, 764, 232).SceneObject;
        centerFrameList_.Put(place, Alignment.MiddleCenter, 0, 0, 740, 124);
        CardRow.Design(centerFrameList_.scrollRectEx_);
        centerFrameList_.IsCentered = true;
        leftFrameList_.Fill(place);
        leftFrameList_.scrollRectEx_.GetComponent<Image>()!.Color = Color.Clear;

        var confirm = Looks.ButtonOf(window_, nameof(OnConfrim));
        confirm.Put(sheet, Alignment.LowerCenter, 0, 22, 220, 58);
        Theme.Dress(confirm, ButtonTone.Main);
        Looks.ButtonOf(window_, nameof(OnClose)).Put(sheet, Alignment.UpperRight, 12, 12, 52, 52);
    }

    private static void Explain(SceneObject text, string name, SceneObject sheet)
    {
        text.Clear().Band(sheet, 62, 48, 40, 40);
        var words = Theme.Write(text, "text", TextRole.Label);
        (words.Caption, words.Alignment) = ($"{nameof(uPopupLockNotice)}.{name}", Alignment.MiddleCenter);
    }
}
