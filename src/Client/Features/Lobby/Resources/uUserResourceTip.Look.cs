using Host;
using static Kit;

public partial class uUserResourceTip : ILook
{
    private const float Width = 440, SignSize = 96;

    Box ILook.Look() => Place(
        Tip(
            Width,
            Row(
                    Row(Picture(out icon_, size: SignSize - 8)).Center().On("well").Size(SignSize),
                    Column(Heading(out textTitle_), Paragraph(out textDesc_).Sized(Letters.Large)).Tight().Left().Grow()
                )
                .Gap(18),
            Widget(out timer_).As(out rectTimer_),
            Row(Button(OnPurchase, out textBtnPurchase_).Main()).Center().As(out rectBtnPurchase_)
        ).As(out rectWindow_)
    );
}
