using Host;
using static Host.Alignment;
using static HudLooks;

public partial class uBattleHero : ILook
{
    [Set] private SkillButton[] buttons_ = [];
    [Set] private Image heroIcon_ = null!, battleType_ = null!;
    [Set] private QelText heroName_ = null!;
    [Set] private UIProgressbar hpBar_ = null!, progressBarUltimate_ = null!;
    [Set] private SceneObject readyMark_ = null!, readyWord_ = null!, skillChainChangeObj_ = null!, fallenMark_ = null!;

    // The portrait is the button of the ultimate.
    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(Width).Height(Height);
        var card = Plate(all, "card", "card").SceneObject;
        var well = Plate(card, "well", "well").At(MiddleLeft, 8, 0, 92, 92).SceneObject;
        heroIcon_ = Icon(well, nameof(heroIcon_), margin: 2);
        fallenMark_ = Icon(well, nameof(fallenMark_), "skull", 24).SceneObject.Hidden();
        heroName_ = Words(card, nameof(heroName_), 15, at: MiddleLeft).At(UpperLeft, 107, 4, 100, 20);
        hpBar_ = Gauge(card, nameof(hpBar_), Health).At(UpperLeft, 109, 27, 93, 10);
        progressBarUltimate_ = Gauge(card, nameof(progressBarUltimate_), Mana).At(UpperLeft, 109, 42, 93, 6);

        readyMark_ = Plate(card, nameof(readyMark_), "selected").SceneObject.Hidden();
        buttons_ =
        [
            SkillButton.Design(Node(card, "ultimate").At(MiddleLeft, 8, 0, 92, 92), heroIcon_),
            SkillButton.Design(Node(card, "active1").At(LowerLeft, 106, 6, 49, 49)),
            SkillButton.Design(Node(card, "active2").At(LowerLeft, 157, 6, 49, 49)),
        ];
        battleType_ = Icon(card, nameof(battleType_)).At(UpperLeft, 2, 2, 28, 28);

        var tab = Plate(readyMark_, "tab", "ready").At(UpperLeft, 14, -22, 80, 26).SceneObject;
        (readyWord_, skillChainChangeObj_) = (Word("ready"), Word("chain").Hidden());
        return look;

        SceneObject Word(string name) =>
            Looks.Plain(Words(tab, name, 16, Theme.Brown, caption: $"{nameof(uBattleHero)}.{name}")).SceneObject;
    }
}
