using Host;
using Qel.Shared;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The player's own stars for a hero. The answer closes it.</summary>
[Template("uis/kor/lobby/hero_comment_score")]
public partial class uHeroCommentScorePopup : UIBase, ILook
{
    [Ui] private ToggleBG[] stars_;
    [Ui] private QelText scoreText_, opinion_;
    [Ui] private Image wearer_, home_;

    private int heroUnit_, score_ = 1;

    /// <summary>What each number of stars means.</summary>
    private static readonly int[] opinions = [60196941, 60196942, 60196943, 60196944, 60196945];

    public uHeroCommentScorePopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("HeroInfo.rate"), OnCancel,
        Row(
            HeroDais.Niche(out wearer_, out home_, 280).Width(240).Height(290),
            Column(
                    Space(),
                    Row(
                            Several(
                                out stars_,
                                RatingRules.MostStars,
                                (out star, i) =>
                                    IconButton("none", null)
                                        .Size(76)
                                        .OnClick(OnStarButton, i + 1)
                                        .Over(uHeroDetail_Comment.Star(out star, 56))
                            )
                        )
                        .Center(),
                    Title(out scoreText_).Sized(44f),
                    Heading(out opinion_).Center(),
                    Space(),
                    Buttons(Button(OnYes, "Kit.Confirm").Main())
                )
                .Grow()
        ));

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
