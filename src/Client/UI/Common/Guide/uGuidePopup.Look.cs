using Host;
using static Kit;

public partial class uGuidePopup : ILook
{
    // The guide lies above the lobby's bar, and above the options, which open it too.
    public uGuidePopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(
                Panel(Scroll(out chapters)).Width(320),
                Layers(Widget(out webViewObject_)).As(out webViewParent_)
            )
        );
        toggleGroup_ = chapters.Content!.SceneObject.AddComponent<ToggleGroup>();
        return look;
    }
}
