using Host;

public partial class uContentsOpenPopup : IDesigned
{
    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Looks.Shade(window_);
        var panel = Looks.Plate(window_, "panel", "popup");
        panel.Put(window_, Alignment.MiddleCenter, 0, 0, 520, 400);
        panel.AddComponent<PopIn>();
        var well = Looks.Plate(panel, "well", "round");
        well.Put(panel, Alignment.UpperCenter, 0, 48, 150, 150);
        well.GetComponent<Image>()!.Type = ImageType.Simple;
        contentImg_.Fill(well, 32, 32, 32, 32);
        Looks.Show(contentImg_, null);
        title_.Band(panel, 116, 44, 40, 40);
        Looks.Write(title_, TextRole.Title, 28, color: Theme.Gold);
        desc_.Band(panel, 172, 84, 44, 44);
        Looks.Write(desc_, TextRole.Label, 19);
        var row = new SceneObject("buttons", panel, ui: true);
        row.Put(panel, Alignment.LowerCenter, 0, 34, 440, 58);
        var layout = row.AddComponent<RowLayout>();
        (layout.ChildAlignment, layout.Spacing, layout.ControlsWidth, layout.ControlsHeight, layout.ExpandsWidth) = (Alignment.MiddleCenter, 20, false, false, false);
        InputLook.Put(this, row, okBtnObj_!, ButtonTone.Neutral);
        InputLook.Put(this, row, shortCutBtnObj_!, ButtonTone.Main);
        foreach (var text in (QelText[])[title_, desc_]) DestroyNow(text.GetComponent<Outline>());
    }
}
