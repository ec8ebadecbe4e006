using Host;
using static Kit;

public partial class uRewardPopup : ILook
{
    private const float ConfettiAside = 520, ConfettiSize = 400, ConfettiTime = 12;

    public uRewardPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Place(
            RewardBand.Look(),
            Confetti(out confettiLeft_, -ConfettiAside),
            Confetti(out confettiRight_, ConfettiAside),
            Place(
                Widget(out friends_).Inside(),
                RewardBand.Ribbon(Title(out title_)),
                Value(out desc_).Center().Edged().At(Alignment.MiddleCenter, 0, 286, 900, 48),
                Place(Widget(out rewardPopupList_).Inside())
                    .As(out gridRectTransform_)
                    .At(Alignment.MiddleCenter, 0, RewardBand.Middle - 4, ListWidth, 240),
                Value(out maxDescCenter_).Center().Edged().At(Alignment.MiddleCenter, 0, RewardBand.Middle, 900, 60),
                Label(out maxDescBottom_).Center().Edged().At(Alignment.MiddleCenter, 0, -174, 900, 26),
                Row(Picture(out totalCountIcon_, size: 34), Value(out totalCountText_).Right().Grow())
                    .On("pill")
                    .Padded(8)
                    .As(out totalCountObj_)
                    .At(Alignment.MiddleCenter, 460, RewardBand.RibbonHeight, 170, 42),
                Either(
                        out bottomBtn_,
                        Button(null, "closeBtn_").Main().Large().As(out closeBtn_).OnClick(OnVerify).Width(200).Height(60),
                        Button(null, out continueText_).Main().Large().As(out continueButton_).Width(260).Height(60)
                    )
                    .At(Alignment.MiddleCenter, 0, -236, 460, 62)).As(out PopIn _)).Shaded(0.6f);
        rewardPopupList_.SetTitle(title_);
        CardRow.Design(rewardPopupList_.scrollRectEx_);
        return look;
    }

    /// <summary>Falls at one side, behind whatever there is to read.</summary>
    private static Box Confetti(out Effect effect, float x)
    {
        var confetti = new Box("confetti").As(out effect);
        (effect.Path, effect.Length, effect.PlayOnEnable) = ("xrewardconfetti", ConfettiTime, true);
        effect.Seed = x < 0 ? 1 : 2;
        return confetti.At(Alignment.MiddleCenter, x, 0, ConfettiSize, ConfettiSize);
    }
}
