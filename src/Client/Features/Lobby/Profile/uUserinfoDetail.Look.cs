using System.Numerics;
using Host;
using static Kit;

public partial class uUserinfoDetail : ILook
{
    Box ILook.Look() => Popup((PopupSize)700, Title("title"), OnClose,
        Row(
                AtHome.Look(out userImage_, out home_, 190, 232)
                    .Over(Row(Value(out userLevel_).Tint(Theme.Gold)).On("tooltip").Pad(14, 4).Hug(), Alignment.LowerCenter, inset: 10),
                Column(
                        Heading(out userNick_).Sized(Letters.Title),
                        Row(Label("userCode_").Sized(Letters.Large).Tint(Theme.Muted).Grow(), Value(out userCode_).Right()),
                        Column(
                                Row(
                                        Label("userExp_").Sized(Letters.Large).Tint(Theme.Muted).Grow(),
                                        Value(out userExp_),
                                        Label(out needExp_).Tint(Theme.Muted),
                                        Label(out percentExp_).Tint(Theme.Muted)
                                    )
                                    .Tight(),
                                Gauge(out expGauge_).Height(20)
                            )
                            .Tight(),
                        Space(),
                        Button(ChangeNickOpen).Main()
                    )
                    .Gap(12)
                    .Grow()
            )
            .Loose());
}
