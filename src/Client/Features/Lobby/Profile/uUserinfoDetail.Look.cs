using System.Numerics;
using Host;
using static Kit;

public partial class uUserinfoDetail : ILook
{
    private const float Medal = 86, Laurel = 130;

    /// <summary>The player's hero steps out of the window, with his level on its edge.</summary>
    Box ILook.Look() => Popup((PopupSize)800, Title("title"), OnClose,
        Row(
                StepsOut(out userImage_, out home_, 236, 256, 408).Over(Level(), Alignment.LowerRight, inset: -30),
                Column(
                        Panel(
                                Heading(out userNick_).Sized(Letters.Title),
                                Divider(),
                                Row(Label("userCode_").Sized(Letters.Large).Tint(Theme.Muted).Grow(), Value(out userCode_).Right()),
                                Row(
                                        Label("userExp_").Sized(Letters.Large).Tint(Theme.Muted).Grow(),
                                        Value(out userExp_),
                                        Label(out needExp_).Tint(Theme.Muted),
                                        Label(out percentExp_).Tint(Theme.Muted)
                                    )
                                    .Tight(),
                                Gauge(out expGauge_).Height(22)
                            )
                            .Pad(22, 14)
                            .Grow(),
                        Button(ChangeNickOpen).Main()
                    )
                    .Gap(12)
                    .Grow()
            )
            .Gap(34));

    private Box Level()
    {
        var medal = Place(
                Picture("laurel").At(Alignment.MiddleCenter, 0, 0, Laurel, Laurel),
                Place(Title(out userLevel_).Sized(42f).Edged().Inside(8, 10, 8, 7))
                    .On("round")
                    .As(out Image disc)
                    .At(Alignment.MiddleCenter, 0, -3, Medal, Medal)
            )
            .Width(Laurel)
            .Height(Laurel);
        disc.Type = ImageType.Simple;
        return medal;
    }
}
