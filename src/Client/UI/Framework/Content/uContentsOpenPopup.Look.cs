using Host;
using static Kit;

public partial class uContentsOpenPopup : ILook
{
    public uContentsOpenPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(
                PopupSize.Narrow,
                null,
                null,
                Space().Height(70),
                Title(out title_),
                Value(out desc_).Center(),
                Buttons(
                    Button(OnClose, "okBtnObj_").Neutral().As(out okBtnObj_).Named(nameof(okBtnObj_)),
                    Button(OnShortCut, "shortCutBtnObj_").Main().As(out shortCutBtnObj_).Named(nameof(shortCutBtnObj_))
                )
            )
            .Over(
                Place(Picture(out contentImg_).Inside(32, 32, 32, 32)).On("round").As(out Image well).Size(150),
                Alignment.UpperCenter,
                inset: -66
            );
        well.Type = ImageType.Simple;
        return look;
    }
}
