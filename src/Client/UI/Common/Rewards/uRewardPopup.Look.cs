using Host;
using static Kit;

public partial class uRewardPopup : ILook
{
    private const float BandWidth = 1560, BandHeight = 300, BandMiddle = -6, RibbonHeight = 172;
    private const float FriendSize = 372, FriendsAside = 506, FriendsRise = 4, FriendShape = 704f / 640;
    private const float ConfettiAside = 520, ConfettiSize = 400, ConfettiTime = 12;

    private static readonly Color band = Color.Hex("4A3C9C");

    public uRewardPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Place(
            Stripe(band with { A = 0.92f }, BandMiddle, BandHeight),
            Radiance.At(0, BandMiddle, 820),
            Stripe(Theme.Gold, BandMiddle + BandHeight / 2, 3),
            Stripe(Theme.Gold, BandMiddle - BandHeight / 2, 3),
            Confetti(out confettiLeft_, -ConfettiAside),
            Confetti(out confettiRight_, ConfettiAside),
            Place(
                Picture(out leader_).At(Alignment.MiddleCenter, -FriendsAside, FriendsRise, FriendSize * FriendShape, FriendSize),
                Picture(out friend_).At(Alignment.MiddleCenter, FriendsAside, FriendsRise, FriendSize * FriendShape, FriendSize),
                Picture("star", 44).At(Alignment.MiddleCenter, -52, RibbonHeight + 42, 44, 44),
                Picture("star", 44).At(Alignment.MiddleCenter, 52, RibbonHeight + 42, 44, 44),
                Picture("star", 64).At(Alignment.MiddleCenter, 0, RibbonHeight + 52, 64, 64),
                Place(Title(out title_).Sized(Looks.GreatSize).Tint(Theme.Cream).Edged().Inside(64, 4, 64, 10))
                    .On("glory")
                    .At(Alignment.MiddleCenter, 0, RibbonHeight, 520, 76),
                Value(out desc_).Center().Edged().At(Alignment.MiddleCenter, 0, 286, 900, 48),
                Place(Widget(out rewardPopupList_).Inside())
                    .As(out gridRectTransform_)
                    .At(Alignment.MiddleCenter, 0, BandMiddle - 4, ListWidth, 240),
                Value(out maxDescCenter_).Center().Edged().At(Alignment.MiddleCenter, 0, BandMiddle, 900, 60),
                Label(out maxDescBottom_).Center().Edged().At(Alignment.MiddleCenter, 0, -174, 900, 26),
                Row(Picture(out totalCountIcon_, size: 34), Value(out totalCountText_).Right().Grow())
                    .On("pill")
                    .Padded(8)
                    .As(out totalCountObj_)
                    .At(Alignment.MiddleCenter, 460, RibbonHeight, 170, 42),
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

    /// <summary>Over the whole screen, fading at both ends.</summary>
    private static Box Stripe(Color color, float y, float height)
    {
        var stripe = new Box("stripe").On("stripe").Tint(color);
        stripe.Element.GetComponent<Image>()!.Type = ImageType.Simple;
        return stripe.At(Alignment.MiddleCenter, 0, y, BandWidth, height);
    }
}
