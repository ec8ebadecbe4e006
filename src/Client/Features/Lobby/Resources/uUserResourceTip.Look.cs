using Host;
using static Kit;

public partial class uUserResourceTip : ILook
{
    Box ILook.Look() => Place(Tip(380, 
        Row(Picture(out icon_, size: 60), Column(Heading(out textTitle_), Paragraph(out textDesc_)).Tight().Left().Grow()).Gap(16),
        Widget(out timer_).As(out rectTimer_),
        Row(Button(OnPurchase, out textBtnPurchase_).Main()).Center().As(out rectBtnPurchase_)).As(out rectWindow_));
}
