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
        var well = Plate(card, "well", "well").At(LowerLeft, 5, 5, 80, 80).SceneObject;
        heroIcon_ = Icon(well, nameof(heroIcon_), margin: 2);
        fallenMark_ = Icon(well, nameof(fallenMark_), "skull", 20).SceneObject.Hidden();
        heroName_ = Words(card, nameof(heroName_), 17, at: MiddleLeft).At(UpperLeft, 32, 3, 174, 24);
        hpBar_ = Gauge(card, nameof(hpBar_), Health).At(UpperLeft, 91, 29, 114, 9);
        progressBarUltimate_ = Gauge(card, nameof(progressBarUltimate_), Mana).At(UpperLeft, 91, 42, 114, 5);

        readyMark_ = Plate(card, nameof(readyMark_), "selected").SceneObject.Hidden();
        buttons_ =
        [
            SkillButton.Design(Node(card, "ultimate").At(LowerLeft, 5, 5, 80, 80), heroIcon_),
            SkillButton.Design(Node(card, "active1").At(LowerLeft, 88, 5, TouchSize, TouchSize)),
            SkillButton.Design(Node(card, "active2").At(LowerLeft, 149, 5, TouchSize, TouchSize)),
        ];
        battleType_ = Icon(card, nameof(battleType_)).At(UpperLeft, 6, 3, 24, 24);

        var tab = Plate(readyMark_, "tab", "ready").At(UpperLeft, 14, -25, 80, 26).SceneObject;
        (readyWord_, skillChainChangeObj_) = (Word("ready"), Word("chain").Hidden());
        return look;

        SceneObject Word(string name) =>
            Looks.Plain(Words(tab, name, 16, Theme.Brown, caption: $"{nameof(uBattleHero)}.{name}")).SceneObject;
    }
}
