using Host;
using Qel.Helpers;
using static Kit;

/// <summary>Tells about the picture of the loading screen, at the side where it leaves room.</summary>
[Template("UI/kor/loading_desc")]
public class uLoadingDesc : QelScenelet, ILook
{
    private const short HeroPicture = 1;
    private const float ClassHeight = 64, InBubble = 24;

    [Ui] private DescInfos descInfos_right_ = new();
    [Ui] private DescInfos descInfos_left_ = new();

    /// <summary>One of the two panels.</summary>
    public class DescInfos
    {
        [Ui] public SceneObject root;
        [Ui] public Image gradientImage;
        [Ui] public GradientGraphic gradient_;

        /// <summary>What is told of a place lies on it; a hero speaks for himself.</summary>
        [Ui] public Image sheet;
        [Ui] public QelText imgTitleText_;
        [Ui] public QelText imgSubTitleText_;
        [Ui] public Image imgTitleDeco_;
        [Ui] public QelText imgDescText_;
        [Ui] public Image battleTypeIcon;
        [Ui] public QelText battleTypeDesc;
        [Ui] public QelText tierDesc;

        /// <summary>Class and tier, which only heroes have.</summary>
        [Set] public SceneObject heroRow;

        /// <summary>Only heroes say something; a place is described.</summary>
        [Set] public Image bubble;
    }

    public void Init(LoaingTipTable? tip)
    {
        bool told = tip is not null && tip.ImageTitle >= 0;
        var (shown, hidden) = tip is { ReversalValue: true } ? (descInfos_left_, descInfos_right_) : (descInfos_right_, descInfos_left_);
        hidden.root.SetActive(false);
        shown.root.SetActive(told);
        if (!told) return;

        bool isHero = tip!.LoadingType == HeroPicture;
        Color start = Color.Hex(tip.StartColorCode), end = Color.Hex(tip.EndColorCode);
        // Darkest at the screen's edge, and lost before the figures.
        shown.gradient_.SetColor(Color.Lerp(start, Theme.Ink, 0.7f) with { A = isHero ? 0.94f : 0.5f }, end with { A = 0 });
        shown.sheet.SceneObject.SetActive(!isHero);
        shown.imgTitleDeco_.Color = end;
        shown.imgTitleText_.text = TextOf(tip.ImageTitle);
        shown.imgSubTitleText_.text = TextOf(tip.ImageSubTitle);
        shown.imgDescText_.text = TextOf(tip.ImageDesc);
        var said = Color.Hex(tip.ImageDescColorCode);
        shown.bubble.Enabled = isHero;
        // Without a bubble they begin where the title does.
        shown.imgDescText_.Rect.OffsetMin = shown.imgDescText_.Rect.OffsetMin with { X = isHero ? InBubble : 0 };
        // On paper, where bright colours would be lost.
        shown.imgDescText_.Color = isHero ? Color.Lerp(said, Theme.Ink, 0.88f) : said;

        shown.heroRow.SetActive(isHero);
        shown.imgTitleDeco_.SceneObject.SetActive(isHero);
        if (!isHero) return;
        var unit = UnitTable.GetData(tip.TypeValue);
        shown.battleTypeDesc.text = HeroHelper.GetHeroTypeDesc(unit.eBattleType);
        shown.battleTypeDesc.Color = Color.Lerp(start, Theme.Cream, 0.75f);
        shown.battleTypeIcon.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        shown.tierDesc.text = HeroHelper.GetHeroTierDescText(unit.Tier);
        shown.tierDesc.Color = Color.Lerp(HeroHelper.GetHeroTierColor(unit.Tier), Theme.Cream, 0.6f);
    }

    private static string TextOf(int index) => index < 0 ? "" : index.zorLevelString();

    Box ILook.Look() => Place(Words(descInfos_right_, 1), Words(descInfos_left_, -1));

    /// <summary>Large letters at the screen's edge, without a card, so that the picture stays whole.</summary>
    private static Box Words(DescInfos panel, int side)
    {
        const float Width = 470, Aside = 64, Shade = 0.62f, Up = 70, SheetRim = 36, SheetHeight = 252;
        var hold = side > 0 ? Alignment.MiddleRight : Alignment.MiddleLeft;
        var words = Place(
            Place().As(out panel.gradientImage).As(out panel.gradient_).Inside(bottom: uLoading.Foot + 2),
            Place().On("popup").As(out panel.sheet).At(hold, -side * (Aside - SheetRim), Up, Width + 2 * SheetRim, SheetHeight),
            Column(
                    Heading(out panel.imgSubTitleText_).Sized(24f).Edged(),
                    Title(out panel.imgTitleText_).Sized(46f).Tint(Theme.Cream).Left().Edged(),
                    Place().As(out panel.imgTitleDeco_).Height(3),
                    Place(
                            Place().On("bubble").As(out UIRect bubble).As(out panel.bubble).Inside(),
                            Label(out panel.imgDescText_).Sized(25f).Inside(InBubble, 10, InBubble, 14)
                        )
                        .Height(92),
                    Place(
                            Place().On("pill").Inside(),
                            Picture(out panel.battleTypeIcon).At(Alignment.MiddleLeft, 14, 0, 40, 40),
                            Label(out panel.battleTypeDesc).Sized(17f).Edged().At(Alignment.UpperLeft, 66, -7, Width - 90, 25),
                            Label(out panel.tierDesc).Sized(17f).Edged().At(Alignment.LowerLeft, 66, 7, Width - 90, 25)
                        )
                        .As(out panel.heroRow)
                        .Height(ClassHeight)
                )
                .Left()
                .At(hold, -side * Aside, Up, Width, 420)
        ).As(out panel.root);
        var shade = panel.gradientImage.Rect;
        if (side > 0) shade.AnchorMin = new(1 - Shade, 0); else shade.AnchorMax = new(Shade, 1);
        // The bubble's tail points to whoever speaks, in the middle.
        bubble.LocalScale = new(side, 1, 1);
        (panel.gradientImage.RaycastTarget, panel.imgTitleDeco_.RaycastTarget) = (false, false);
        panel.gradient_.startEdge_ = side > 0 ? GradientGraphic.Edge.Right : GradientGraphic.Edge.Left;
        return words;
    }
}
