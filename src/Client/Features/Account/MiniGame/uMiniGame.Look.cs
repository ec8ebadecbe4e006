using System.Numerics;
using Host;
using static Kit;

public partial class uMiniGame : ILook
{
    public const float CardWidth = 90, CardHeight = 118;

    /// <summary>What the game is about: a pair among cards that still lie on their faces.</summary>
    private static readonly string[] faces =
        ["", "m_ranger_dark_508", Pair, "m_mage_light_308", Pair, "m_lancer_fire_208", ""];

    private const string Pair = "m_knight_water_107";

    Box ILook.Look()
    {
        var look = Popup((PopupSize)1160, Title("title"), null, Layers(
            Column(
                Place([.. faces.Select(static (face, i) => Face(face, i - (faces.Length - 1) / 2f))]).Height(326),
                Value(out _, "words").Sized(Letters.Heading).Says("startPanel").Center(),
                Buttons(Button(OnClickStart).Main().Large().Width(300).Height(66))).Loose().As(out startPanel),
            Row(
                Layers(Tiles(CardWidth, CardHeight, Several(out slotList, MiniGameRules.Cards)),
                    Notice(Value(out _, "words").Says("descript")).As(out descript).Hidden(),
                    Notice(Title(out playNoticeText)).As(out playNotice).Hidden()),
                Column(
                        Time("hourglass", out nowTime),
                        Time("crown", out bestTime),
                        Space(),
                        Note("skipDesc").Center().As(out skipDesc).Hidden(),
                        Note(out arrived).Center().Hidden(),
                        Button(OnClickRetry, "retryButton").Neutral().As(out retryButton).Named(nameof(retryButton)),
                        Button(OnClickSkip, "skipButton").Main().As(out skipButton).Named(nameof(skipButton))
                    )
                    .Width(180)).As(out playPanel).Hidden()));
        foreach (var slot in slotList) slot.Game = this;
        return look.AtTitle(this);
    }

    private static Box Face(string face, float aside)
    {
        const float Rim = 7, Back = 16;
        bool isPair = face == Pair;
        // What lies aslant has smooth edges only where a frame covers them.
        var card = Place(
                face.Length == 0
                    ? Picture("book").At(Alignment.MiddleCenter, 0, 2, 96, 96)
                    : Place().As(out CoverImage picture).Inside(Rim, Rim, Rim, Rim),
                face.Length == 0
                    ? Place().On("frame").Inside(Back, Back, Back, Back)
                    : Place().On("frame").Inside(Rim - 4, Rim - 4, Rim - 4, Rim - 4)
            )
            .On(face.Length == 0 ? "cardback0" : isPair ? "ready" : "grade3")
            .At(Alignment.MiddleCenter, aside * 148, 30 - aside * aside * 8, 196, 244);
        if (card.Element.GetComponentInChildren<CoverImage>() is { } shown)
            (shown.Sprite, shown.RaycastTarget) = (PictureKinds.Head.Of(face), false);
        card.Element.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -aside * 0.07f);
        return card;
    }

    private static Box Notice(Box words) => Row(words.Center()).On("popup").Pad(40, 24).Hug();

    private static Box Time(string icon, out QelText text) => Row(Picture(icon, 34), Value(out text).Center().Grow()).On("pill").Padded(8);
}
