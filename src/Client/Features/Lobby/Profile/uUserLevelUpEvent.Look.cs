using Host;

public partial class uUserLevelUpEvent : IDesigned
{
    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_);
        var panel = Looks.Plate(window_, "panel", "popup");
        panel.Put(window_, Alignment.MiddleCenter, 0, -20, 560, 380);
        panel.AddComponent<PopIn>();
        fx_Pos_ = new SceneObject(nameof(fx_Pos_), panel, ui: true).Put(panel, Alignment.UpperCenter, 0, 96, 190, 190);

        var medal = Looks.Plate(panel, "medal", "round");
        medal.Put(panel, Alignment.UpperCenter, 0, 76, 150, 150);
        medal.GetComponent<Image>()!.Type = ImageType.Simple;
        level_ = Write(medal, nameof(level_), TextRole.Title, 60);
        level_.Color = Theme.Gold;
        level_.Fill(medal, 10, 18, 10, 8);

        var title = Write(panel, "title", TextRole.Title, 30);
        title.Band(panel, 88, 44, 40, 40);
        (title.Caption, title.Color) = (nameof(uUserLevelUpEvent), Theme.Gold);
        explanation_ = Write(panel, nameof(explanation_), TextRole.Label, 18);
        explanation_.Band(panel, 138, 30, 40, 40);

        var energy = Looks.Plate(panel, "energy", "inset");
        energy.Put(panel, Alignment.UpperCenter, 0, -186, 380, 74);
        var row = energy.AddComponent<RowLayout>();
        (row.ChildAlignment, row.Spacing, row.ControlsWidth, row.ControlsHeight, row.ExpandsWidth, row.ExpandsHeight) = (Alignment.MiddleCenter, 14, false, false, false, false);
        Sized(Looks.Icon(energy, "icon", Theme.Icon("bolt")).SceneObject, 44);
        prevMaxEnergy_ = Write(energy, nameof(prevMaxEnergy_), TextRole.Value, 26);
        Sized(prevMaxEnergy_.SceneObject, 70);
        array_ = Looks.Icon(energy, nameof(array_), Theme.Icon("next")).SceneObject;
        Sized(array_, 30);
        nextEnergy_ = new SceneObject(nameof(nextEnergy_), energy, ui: true);
        Sized(nextEnergy_, 70);
        currentMaxEnergy_ = Write(nextEnergy_, nameof(currentMaxEnergy_), TextRole.Value, 30);
        currentMaxEnergy_.Color = Theme.Gold;
        currentMaxEnergy_.Fill(nextEnergy_);

        var close = Looks.ButtonOf(window_, nameof(OnClose));
        close.Put(panel, Alignment.LowerCenter, 0, 30, 220, 58);
        while (close.Transform.ChildCount > 0) DestroyNow(close.Transform.GetChild(0).SceneObject);
        Theme.Write(close.SceneObject, "text", TextRole.Button, margin: 8).Caption = $"{nameof(uUserLevelUpEvent)}.{nameof(OnClose)}";
        Theme.Dress(close, ButtonTone.Main);
    }

    private static void Sized(SceneObject element, float width) => element.Rect.SizeDelta = new(width, 44);

    private static QelText Write(SceneObject on, string name, TextRole role, float size) =>
        Looks.Write(new SceneObject(name, on, ui: true).AddComponent<QelText>(), role, size);
}
