using System.Numerics;
using Host;
using static Kit;

public partial class uUserinfoDetail : ILook
{
    Box ILook.Look() => Popup((PopupSize)660, Title("title"), OnClose,
        Row(
                AtHome.Look(out userImage_, out home_, 176, 190)
                    .Over(Row(Value(out userLevel_).Tint(Theme.Gold)).On("tooltip").Pad(14, 4).Hug(), Alignment.LowerCenter, inset: 10),
                Column(
                        Heading(out userNick_).Sized(Letters.Title),
                        Fact("userCode_", out userCode_),
                        Column(
                                Row(
                                        Label("userExp_").Tint(Theme.Muted).Grow(),
                                        Value(out userExp_),
                                        Note(out needExp_),
                                        Note(out percentExp_)
                                    )
                                    .Tight(),
                                Gauge(out expGauge_).Height(20)
                            )
                            .Tight()
                    )
                    .Gap(14)
                    .Grow()
            )
            .Center()
            .Loose(),
        Buttons(Button(ChangeNickOpen).Main()));
}
