using Host;
using static Kit;

public partial class uUserLevelUpEvent : ILook
{
    public uUserLevelUpEvent() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(
                PopupSize.Narrow,
                null,
                null,
                Space().Height(44),
                Title("title"),
                Label(out explanation_).Center(),
                Row(
                        Picture("bolt", 44),
                        Value(out prevMaxEnergy_).Sized(Letters.Heading),
                        Picture("next", 30).As(out array_),
                        Row(Value(out currentMaxEnergy_).Sized(Letters.Title).Tint(Theme.Gold)).Hug().As(out nextEnergy_)
                    )
                    .Center()
                    .On("inset")
                    .Padded(),
                Buttons(Button(OnClose).Main())
            )
            .Over(
                Place(Place(out fx_Pos_).Inside(), Title(out level_).Sized(60f).Edged().Inside(10, 18, 10, 8))
                    .On("round")
                    .As(out Image medal)
                    .Size(150),
                Alignment.UpperCenter,
                inset: -88
            )
            .As(out PopIn entrance);
        // The new level has a sound of its own.
        entrance.sound = default;
        medal.Type = ImageType.Simple;
        return look;
    }
}
