using Host;
using Qel.Helpers;

/// <summary>Tells about the picture of the loading screen, at the side where it leaves room.</summary>
[Template("UI/kor/loading_desc", Frame.Bare)]
public class uLoadingDesc : QelScenelet, IDesigned
{
    private const short HeroPicture = 1;
    private const float HeroHeight = 306, PlaceHeight = 196;

    [Ui] private DescInfos descInfos_right_ = new();
    [Ui] private DescInfos descInfos_left_ = new();

    /// <summary>One of the two panels.</summary>
    public class DescInfos
    {
        [Ui(Body = true)] public SceneObject root;
        [Ui] public Image gradientImage;
        [Ui(On = nameof(gradientImage))] public GradientGraphic gradient_;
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
        shown.gradient_.SetColor(start, end);
        shown.imgTitleDeco_.Color = end;
        shown.imgTitleText_.text = TextOf(tip.ImageTitle);
        shown.imgSubTitleText_.text = TextOf(tip.ImageSubTitle);
        shown.imgDescText_.text = TextOf(tip.ImageDesc);
        shown.imgDescText_.Color = Color.Hex(tip.ImageDescColorCode);

        bool isHero = tip.LoadingType == HeroPicture;
        shown.heroRow.SetActive(isHero);
        shown.root.Rect.Height = isHero ? HeroHeight : PlaceHeight;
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

    void IDesigned.Design()
    {
        Arrange(descInfos_right_, Alignment.MiddleRight, -56);
        Arrange(descInfos_left_, Alignment.MiddleLeft, 56);
    }

    private void Arrange(DescInfos panel, Alignment side, float distance)
    {
        const float Width = 440;
        var root = panel.root;
        root.Put(SceneObject, side, distance, 30, Width, HeroHeight);
        Looks.Panel(root, "glass");
        panel.gradientImage.Put(root, Alignment.UpperCenter, 0, -14, Width - 28, 62);
        (panel.gradientImage.Sprite, panel.gradientImage.PreserveAspect, panel.gradientImage.RaycastTarget) = (null, false, false);
        panel.gradient_.startEdge_ = GradientGraphic.Edge.Left;
        panel.imgTitleText_.Put(root, Alignment.UpperLeft, 30, -18, Width - 60, 54);
        Looks.Edge(Looks.Write(panel.imgTitleText_, TextRole.Title, 32, Alignment.MiddleLeft), 3);
        panel.imgTitleDeco_.Put(root, Alignment.UpperLeft, 14, -76, Width - 28, 4);
        (panel.imgTitleDeco_.Sprite, panel.imgTitleDeco_.PreserveAspect, panel.imgTitleDeco_.RaycastTarget) = (null, false, false);
        panel.imgSubTitleText_.Put(root, Alignment.UpperLeft, 30, -88, Width - 60, 28);
        Looks.Write(panel.imgSubTitleText_, TextRole.Heading, 19, Alignment.MiddleLeft);
        panel.imgDescText_.Put(root, Alignment.UpperLeft, 30, -122, Width - 60, 62);
        Looks.Write(panel.imgDescText_, TextRole.Label, 18, Alignment.UpperLeft);

        var row = panel.heroRow = new SceneObject("hero", root, ui: true);
        row.Put(root, Alignment.LowerCenter, 0, 18, Width - 40, 96);
        // Both lines come in dark colours.
        Looks.Panel(row, "bubble");
        panel.battleTypeIcon.Put(row, Alignment.MiddleLeft, 14, 0, 44, 44);
        Looks.Show(panel.battleTypeIcon, null);
        panel.battleTypeDesc.Put(row, Alignment.UpperLeft, 68, -10, Width - 122, 46);
        Looks.Plain(Looks.Write(panel.battleTypeDesc, TextRole.Label, 17, Alignment.MiddleLeft));
        panel.tierDesc.Put(row, Alignment.LowerLeft, 68, 12, Width - 122, 28);
        Looks.Plain(Looks.Write(panel.tierDesc, TextRole.Label, 16, Alignment.MiddleLeft));
    }
}
