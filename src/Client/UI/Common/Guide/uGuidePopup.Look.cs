using Host;

public partial class uGuidePopup : IDesigned
{
    [Ui(Sheet = true)] private SceneObject sheet_;

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup; // above the lobby's bar, and above the options, which open it too
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var place = Looks.Plate(sheet_, "place", "inset");
        place.Put(sheet_, Alignment.LowerLeft, 24, 24, 320, 536);
        var list = new SceneObject(nameof(chapters), place, ui: true);
        list.Fill(place, 10, 10, 10, 10);
        (chapters, var content) = Looks.Scroll(list, 6);
        toggleGroup_ = content.AddComponent<ToggleGroup>();
        webViewParent_.Fill(sheet_, 360, 80, 24, 24);
        Looks.Panel(webViewParent_.SceneObject, "inset");
        webViewObject_.Fill(webViewParent_.SceneObject);
    }
}
