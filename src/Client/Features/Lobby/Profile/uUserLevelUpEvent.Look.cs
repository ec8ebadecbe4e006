using Host;
using static Kit;

public partial class uUserLevelUpEvent : ILook
{
    private const float MedalSize = 130, PanelTop = -30, PanelHeight = 312, HeroSize = 470;

    public uUserLevelUpEvent() => layer_ = eUILayer.layer_popup;

    /// <summary>The player's own hero rejoices behind the panel, whose upper edge the new level stands on.</summary>
    Box ILook.Look()
    {
        var look = Place(
                Radiance.At(0, 120, 900),
                Picture(out hero_).At(Alignment.MiddleCenter, 0, 180, HeroSize * 704 / 512, HeroSize),
                Column(
                        Space().Height(59),
                        Title("title").Sized(44f).Edged(),
                        Label(out explanation_).Center(),
                        Row(
                                Picture("bolt", 44),
                                Value(out prevMaxEnergy_).Sized(Letters.Heading),
                                Picture("next", 30).As(out array_),
                                Row(Value(out currentMaxEnergy_).Sized(Letters.Title).Tint(Theme.Gold)).Hug().As(out nextEnergy_)
                            )
                            .Center()
                            .On("tooltip")
                            .Pad(16, 8)
                            .As(out energy_),
                        Buttons(Button(OnClose).Main())
                    )
                    .On("popup")
                    .Pad(26, 20)
                    .Gap(8)
                    .At(Alignment.MiddleCenter, 0, PanelTop - PanelHeight / 2, (float)PopupSize.Narrow, PanelHeight),
                Picture("laurel").At(Alignment.MiddleCenter, 0, PanelTop + 5, 198, 198),
                Place(Place(out fx_Pos_).Inside(), Title(out level_).Sized(78f).Edged().Inside(10, 14, 10, 8))
                    .On("round")
                    .As(out Image medal)
                    .At(Alignment.MiddleCenter, 0, PanelTop, MedalSize, MedalSize)
            )
            .As(out PopIn _)
            .Shaded();
        medal.Type = ImageType.Simple;
        return look;
    }
}
