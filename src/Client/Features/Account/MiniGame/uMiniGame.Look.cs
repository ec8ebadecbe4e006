using System.Numerics;
using Host;
using static Kit;

public partial class uMiniGame : ILook
{
    public const float CardWidth = 96, CardHeight = 118;

    private static readonly string[] faces =
    [
        "portrait/m_ranger_dark_508",
        "portrait/m_mage_light_308",
        "portrait/m_knight_water_107",
        "portrait/m_priest_fire_407",
        "portrait/m_lancer_fire_208",
    ];

    Box ILook.Look()
    {
        var look = Popup((PopupSize)1220, Title("title"), null, Layers(
            Column(
                Place([.. faces.Select(static (face, i) => Face(face, i - (faces.Length - 1) / 2f))]).Height(320),
                Value(out _, "words").Says("startPanel").Center(), Buttons(Button(OnClickStart).Main())).Loose().As(out startPanel),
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
        return look;
    }

    private static Box Face(string face, float aside)
    {
        // The portraits end where their cards do, which lie aslant.
        var card = Place(Place().As(out CoverImage picture).Inside(9, 9, 9, 9))
            .On("grade3")
            .At(Alignment.MiddleCenter, aside * 212, 16 - aside * aside * 12, 200, 244);
        picture.Sprite = new(face, Vector2.One);
        picture.RaycastTarget = false;
        card.Element.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -aside * 0.1f);
        return card;
    }

    private static Box Notice(Box words) => Row(words.Center()).On("popup").Pad(40, 24).Hug();

    private static Box Time(string icon, out QelText text) => Row(Picture(icon, 34), Value(out text).Center().Grow()).On("pill").Padded(8);
}
