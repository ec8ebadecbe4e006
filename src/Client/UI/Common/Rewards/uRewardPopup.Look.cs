using Host;
using static Kit;

public partial class uRewardPopup : ILook
{
    public uRewardPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Place(
            Column(Line(), Space(), Line()).Flush().On("glass").At(Alignment.MiddleCenter, 0, 0, 2600, 330),
            Place(
                Place(Title(out title_).Sized(27f).Tint(Theme.Brown).Inside(50, 4, 50, 8))
                    .On("ribbon")
                    .At(Alignment.MiddleCenter, 0, 170, 420, 62),
                Value(out desc_).Center().Edged().At(Alignment.MiddleCenter, 0, 228, 900, 48),
                Place(Widget(out rewardPopupList_).Inside()).As(out gridRectTransform_).At(Alignment.MiddleCenter, 0, -10, 1100, 240),
                Value(out maxDescCenter_).Center().Edged().At(Alignment.MiddleCenter, 0, 0, 900, 60),
                Label(out maxDescBottom_).Center().Edged().At(Alignment.MiddleCenter, 0, -146, 900, 26),
                Row(Picture(out totalCountIcon_, size: 34), Value(out totalCountText_).Right().Grow())
                    .On("pill")
                    .Padded(8)
                    .As(out totalCountObj_)
                    .At(Alignment.MiddleCenter, 460, 172, 170, 42),
                Either(
                        out bottomBtn_,
                        Button(null, "closeBtn_").Main().As(out closeBtn_).OnClick(OnVerify).Width(230).Height(60),
                        Button(null, out continueText_).Main().As(out continueButton_).Width(260).Height(60)
                    )
                    .At(Alignment.MiddleCenter, 0, -222, 460, 62)).As(out PopIn _)).Shaded(0.7f);
        rewardPopupList_.SetTitle(title_);
        CardRow.Design(rewardPopupList_.scrollRectEx_);
        return look;
    }

    private static Box Line() => Place().On("gauge-fill").Tint(Theme.Gold).Height(3);
}
