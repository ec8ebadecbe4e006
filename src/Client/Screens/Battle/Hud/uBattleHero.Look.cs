using Host;
using static Host.Alignment;
using static HudLooks;

public partial class uBattleHero : ILook
{
    /// <summary>An ultimate decides a fight, so no other button is as large.</summary>
    internal const float UltimateSize = 84;
    private const float ActiveSize = 71, Edge = 5, Between = 3;

    /// <summary>The hero looks out over the upper edge of his panel.</summary>
    private const float Face = 68, FaceOut = 20, FaceAside = 3;

    [Set] private SkillButton[] buttons_ = [];
    [Set] private Image heroIcon_ = null!, danger_ = null!, battleType_ = null!, progressBarUltimate_ = null!;
    [Set] private Image readyEdge_ = null!;
    [Set] private UIRect well_ = null!;
    [Set] private QelText heroName_ = null!;
    [Set] private UIProgressbar hpBar_ = null!, lostBar_ = null!, gainedBar_ = null!;
    [Set] private SceneObject readyMark_ = null!, readyWord_ = null!, skillChainChangeObj_ = null!, fallenMark_ = null!;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(Width).Height(Height);
        var card = Plate(all, "card", "card").SceneObject;
        var well = Plate(card, "well", "well").At(UpperLeft, FaceAside, -FaceOut, Face, Face).SceneObject;
        well_ = well.Rect;
        heroIcon_ = Icon(well, nameof(heroIcon_), margin: 2);
        Plate(well, "edge", "frame", margin: -1);
        readyEdge_ = Plate(well, nameof(readyEdge_), "selected", margin: -3);
        readyEdge_.Show(false);
        danger_ = Plate(well, nameof(danger_), "alarm", margin: -5);
        danger_.Color = Color.Clear;
        fallenMark_ = Icon(well, nameof(fallenMark_), "skull", 14).SceneObject.Hidden();
        heroName_ = Words(card, nameof(heroName_), 17, at: MiddleLeft).At(UpperLeft, 77, -1, 160, 22);
        battleType_ = Icon(card, nameof(battleType_)).At(UpperLeft, 73, 17, 20, 20);
        lostBar_ = Gauge(card, nameof(lostBar_), Trail).At(UpperLeft, 95, 21, 139, 9);
        gainedBar_ = Bar(card, nameof(gainedBar_), Healed, margin: 0).At(UpperLeft, 95, 21, 139, 9);
        hpBar_ = Bar(card, nameof(hpBar_), Health, margin: 0).At(UpperLeft, 95, 21, 139, 9);

        buttons_ =
        [
            SkillButton.DesignUltimate(
                Node(card, "ultimate").At(LowerRight, Edge, Edge, UltimateSize, UltimateSize),
                out progressBarUltimate_
            ),
            SkillButton.Design(Node(card, "active1").At(LowerLeft, Edge, Edge, ActiveSize, ActiveSize)),
            SkillButton.Design(Node(card, "active2").At(LowerLeft, Edge + ActiveSize + Between, Edge, ActiveSize, ActiveSize)),
        ];

        readyMark_ = Node(card, nameof(readyMark_)).At(LowerRight, Edge + 2, Edge - 4, UltimateSize - 4, 17).Hidden();
        var tab = Plate(readyMark_, "tab", "ready").SceneObject;
        (readyWord_, skillChainChangeObj_) = (Word("ready"), Word("chain").Hidden());
        return look;

        SceneObject Word(string name) =>
            Looks.Plain(Words(tab, name, 15, Theme.Brown, caption: $"{nameof(uBattleHero)}.{name}")).SceneObject;
    }
}
