using System.Numerics;
using Host;
using static Kit;

public partial class uUserinfoDetail : ILook
{
    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), OnClose,
        Row(Column(Picture(out userImage_, size: 112), Value(out userLevel_).Center()).On("inset").Padded(6).Tight().Width(124),
            Column(Heading(out userNick_), Fact("userCode_", out userCode_),
                Row(Label("userExp_").Tint(Theme.Muted).Grow(), Value(out userExp_), Note(out needExp_), Note(out percentExp_))
                    .Tight())).Loose(),
        Buttons(Button(ChangeNickOpen).Main()));
}
