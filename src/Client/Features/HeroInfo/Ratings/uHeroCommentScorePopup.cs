using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The player's own stars for a hero. The answer closes it.</summary>
[Template("uis/kor/lobby/hero_comment_score"), Window(eUIType.lobby_HeroCommentScorePopup)]
public partial class uHeroCommentScorePopup : UIBase, ILook
{
    [Ui] private ToggleBG[] stars_;
    [Ui] private QelText scoreText_, opinion_;
    [Ui] private Image wearer_, home_;

    private int heroUnit_, score_ = 1;

    private const float StarSize = 78, StarStep = 84, StarRise = 6, StarTurn = 7, StarLight = 300, BowHeight = 116;

    /// <summary>What each number of stars means.</summary>
    private static readonly int[] opinions = [60196941, 60196942, 60196943, 60196944, 60196945];

    public uHeroCommentScorePopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("HeroInfo.rate"), OnCancel,
        Row(
            HeroDais.Niche(out wearer_, out home_, 280).Width(240).Height(290),
            Column(
                    Space(),
                    Bow().Height(BowHeight),
                    Title(out scoreText_).Sized(44f),
                    Heading(out opinion_).Center(),
                    Space(),
                    Buttons(Button(OnYes, "Kit.Confirm").Main())
                )
                .Grow()
        ));

    /// <summary>Large and in the light, the middle one highest.</summary>
    private Box Bow()
    {
        const float Middle = (RatingRules.MostStars - 1) / 2f;
        var stars = Several(
            out stars_,
            RatingRules.MostStars,
            (out star, i) =>
            {
                var drawn = uHeroDetail_Comment.Star(out star, StarSize);
                drawn.Element.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, (Middle - i) * StarTurn * Angles.Degree);
                return Layers(drawn).OnClick(OnStarButton, i + 1);
            }
        );
        for (int i = 0; i < stars.Length; i++)
            stars[i]
                .At(Alignment.LowerCenter, (i - Middle) * StarStep, 4 + (4 - (i - Middle) * (i - Middle)) * StarRise, StarSize, StarSize);
        return Place([Radiance.At(0, -10, StarLight), .. stars]);
    }

    public void Init(int heroUnit)
    {
        heroUnit_ = heroUnit;
        wearer_.ShowWearer(home_, UnitSkinTable.GetData(UnitTable.GetData(heroUnit).Skin));
        OnStarButton(1);
    }

    public void OnStarButton(int value)
    {
        (score_, scoreText_.text) = (value, $"{value}");
        opinion_.SetSystemString(opinions[value - 1]);
        for (int i = 0; i < stars_.Length; i++) stars_[i].OnToggle(i < value);
    }

    public void OnYes() => HeroLogic.instance.RequestHeroRatingSave(heroUnit_, (byte)score_);
    public void OnCancel() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
}
