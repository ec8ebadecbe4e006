using Host;
using static Kit;

public partial class uUserResourceTip : ILook
{
    Box ILook.Look() => Place(Tip(380, Heading(out textTitle_), Paragraph(out textDesc_), Widget(out timer_).As(out rectTimer_),
        Row(Button(OnPurchase, out textBtnPurchase_).Main()).Center().As(out rectBtnPurchase_)).As(out rectWindow_));
}
