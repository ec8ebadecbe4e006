using Host;
using Qel.Helpers;
using static Kit;

/// <summary>Tells about the picture of the loading screen, at the side where it leaves room.</summary>
[Template("UI/kor/loading_desc")]
public class uLoadingDesc : QelScenelet, ILook
{
    private const short HeroPicture = 1;
    private const float Head = 122, Foot = 18, ClassHeight = 96;

    [Ui] private DescInfos descInfos_right_ = new();
    [Ui] private DescInfos descInfos_left_ = new();

    /// <summary>One of the two panels.</summary>
    public class DescInfos
    {
        [Ui] public SceneObject root;
        [Ui] public Image gradientImage;
        [Ui] public GradientGraphic gradient_;
        [Ui] public QelText imgTitleText_;
        [Ui] public QelText imgSubTitleText_;
        [Ui] public Image imgTitleDeco_;
        [Ui] public QelText imgDescText_;
        [Ui] public Image battleTypeIcon;
        [Ui] public QelText battleTypeDesc;
        [Ui] public QelText tierDesc;

        /// <summary>Class and tier, which only heroes have.</summary>
        [Set] public SceneObject heroRow;
    }

    public void Init(LoaingTipTable? tip)
    {
        bool told = tip is not null && tip.ImageTitle >= 0;
        var (shown, hidden) = tip is { ReversalValue: true } ? (descInfos_left_, descInfos_right_) : (descInfos_right_, descInfos_left_);
        hidden.root.SetActive(false);
        shown.root.SetActive(told);
        if (!told) return;

        Color start = Color.Hex(tip!.StartColorCode), end = Color.Hex(tip.EndColorCode);
        // His colours shine from above and are lost in the card.
        shown.gradient_.SetColor(start with { A = 0 }, end with { A = 0.8f });
        shown.imgTitleDeco_.Color = end;
        shown.imgTitleText_.text = TextOf(tip.ImageTitle);
        shown.imgSubTitleText_.text = TextOf(tip.ImageSubTitle);
        shown.imgDescText_.text = TextOf(tip.ImageDesc);
        shown.imgDescText_.Color = Color.Hex(tip.ImageDescColorCode);

        bool isHero = tip.LoadingType == HeroPicture;
        shown.heroRow.SetActive(isHero);
        // As high as what is told.
        shown.root.Rect.Height = Head + shown.imgDescText_.PreferredHeight + Foot;
        shown.imgTitleDeco_.SceneObject.SetActive(isHero);
        if (!isHero) return;
        var unit = UnitTable.GetData(tip.TypeValue);
        shown.battleTypeDesc.text = HeroHelper.GetHeroTypeDesc(unit.eBattleType);
        shown.battleTypeDesc.Color = start;
        shown.battleTypeIcon.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        shown.tierDesc.text = HeroHelper.GetHeroTierDescText(unit.Tier);
        shown.tierDesc.Color = HeroHelper.GetHeroTierColor(unit.Tier);
    }

    private static string TextOf(int index) => index < 0 ? "" : index.zorLevelString();

    Box ILook.Look() => Place(Words(descInfos_right_, 1), Words(descInfos_left_, -1));

    private static Box Words(DescInfos panel, int side)
    {
        const float Width = 440, Aside = 364;
        var words = Place(
            Place().As(out panel.gradientImage).As(out panel.gradient_).At(Alignment.UpperCenter, 0, -6, Width - 12, 130),
            Title(out panel.imgTitleText_).Sized(32f).Tint(Theme.Cream).Left().Edged().At(Alignment.UpperLeft, 30, -18, Width - 60, 54),
            Place().As(out panel.imgTitleDeco_).At(Alignment.UpperLeft, 30, -74, Width - 60, 2),
            Heading(out panel.imgSubTitleText_).Sized(Letters.Large).At(Alignment.UpperLeft, 30, -88, Width - 60, 28),
            Label(out panel.imgDescText_).Top().At(Alignment.UpperLeft, 30, -122, Width - 60, 62),
            // Both lines come in dark colours.
            Place(
                    Place().On("bubble").As(out UIRect bubble).Inside(),
                    Picture(out panel.battleTypeIcon).At(Alignment.MiddleLeft, 14, 0, 44, 44),
                    Label(out panel.battleTypeDesc).At(Alignment.UpperLeft, 68, -10, Width - 122, 46),
                    Label(out panel.tierDesc).At(Alignment.LowerLeft, 68, 12, Width - 122, 28)
                )
                .As(out panel.heroRow)
                .At(Alignment.LowerCenter, 0, -ClassHeight - 6, Width, ClassHeight))
            .On("glass").As(out panel.root).At(Alignment.MiddleCenter, side * Aside, 70, Width, Head + ClassHeight);
        // Its tail points to whoever speaks, in the middle.
        bubble.LocalScale = new(side, 1, 1);
        (panel.gradientImage.RaycastTarget, panel.imgTitleDeco_.RaycastTarget) = (false, false);
        panel.gradient_.startEdge_ = GradientGraphic.Edge.Bottom;
        return words;
    }
}
