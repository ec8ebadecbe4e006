using Host;
using static Kit;

public partial class uContentsOpenPopup : ILook
{
    private const float SheetWidth = 560, PictureWidth = 470, MedalSize = 170;

    public uContentsOpenPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Place(
                Radiance.At(0, 40, 1300),
                Column(
                        Row(new Box("place").As(out place_).Width(PictureWidth).Height(PictureWidth * 0.58f).Framed())
                            .Center()
                            .As(out scene_),
                        Row(Medal()).Center().As(out medal_),
                        Label(out desc_).Sized(Letters.Large).Tint(Theme.Muted).Center(),
                        Title(out title_).Sized(34f),
                        Value(out about_).Center(),
                        Space().Height(6),
                        Buttons(
                            Button(OnClose, out okText_, "okBtnObj_").Neutral().As(out okBtnObj_).Named(nameof(okBtnObj_)),
                            Button(OnShortCut, "shortCutBtnObj_").Main().As(out shortCutBtnObj_).Named(nameof(shortCutBtnObj_))
                        )
                    )
                    .On("popup")
                    .Pad(26, 46)
                    .Gap(10)
                    .Afloat(SheetWidth)
                    .Over(
                        Row(Title("new").Sized(38f).Edged().Hug()).On("glory").Pad(70, 0).Center().Height(70).Hug(),
                        Alignment.UpperCenter,
                        inset: -35
                    )
            )
            .As(out PopIn _)
            .Shaded();

    private Box Medal()
    {
        var medal = Place(Picture(out contentImg_).Inside(24, 22, 24, 26)).On("round").As(out Image ground).Size(MedalSize);
        ground.Type = ImageType.Simple;
        return medal;
    }
}
