using Host;
using Qel.Shared;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>What came of a try at the next rank: the new values, or the chance of the next try.</summary>
[Template("uis/kor/lobby/heroinfos_reinforce_result"), Window(eUIType.lobby_HeroRankUpResult)]
public partial class uHeroInfos_UpgradeResult : StageReveal<Hero_UpgradeResultInfo>, ILook
{
    private const int FailureText = 1498, RankText = 1437, LikelierText = 60196890;

    private static readonly Color successUpgradeColor = Color.Hex("FFA900"), failUpgradeColor = Color.Hex("BCBFC4");

    [Ui] private QelText heroTitle_, heroName_, upgrade_;
    [Ui] private HeroMarks marks_;
    [Ui] private Image prevUpgradeImage_, medal_;
    [Ui] private uHeroInfos_GrowthStatus successInfo_;
    [Ui] private OddsPanel failInfo_;
    [Ui] private QelText consolation_;

    protected override eUISound? Sound => IsSuccess ? eUISound.HeroRankUp_Success : eUISound.EvolutionLimit_Failed;
    protected override bool IsSuccess => given?.isSuccess == true;

    public override Color Hall => Color.Hex("123F78") with { A = 0.6f };

    Box ILook.Look() =>
        Sheet(
            Column(
                    Note(out heroTitle_),
                    Row(
                        Title(out heroName_).Left().Edged(),
                        Space(),
                        Picture(out prevUpgradeImage_, size: 30),
                        Picture(out medal_, size: 44),
                        Value(out upgrade_).Sized(30f).Edged()
                    ),
                    Widget(out marks_)
                )
                .Flush(),
            Widget(out successInfo_),
            Label(out consolation_).Center().Tint(QelColor.UpDeltaColor).Edged(),
            Widget(out failInfo_)
        );

    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    protected override bool Init(Hero_UpgradeResultInfo param)
    {
        if (HeroLogic.instance.GetHero(param.heroId) is not { } hero) return false;
        title_.text = (param.isSuccess ? Texts.Success : FailureText).zorSystemString();
        (heroTitle_.text, heroName_.text) = (hero.GetTitle(), hero.GetName());
        marks_.Show(hero);
        upgrade_.text = RankText.With(hero.Rank);
        upgrade_.Color = param.isSuccess ? successUpgradeColor : failUpgradeColor;
        prevUpgradeImage_.SceneObject.SetActive(param.isSuccess && param.prevRank > 0);
        Looks.Show(prevUpgradeImage_, CommonSprites.GetHeroRankIconPanel(param.prevRank));
        medal_.SceneObject.SetActive(hero.Rank > 0);
        Looks.Show(medal_, CommonSprites.GetHeroRankIconPanel(hero.Rank));
        successInfo_.SceneObject.SetActive(param.isSuccess);
        failInfo_.SceneObject.SetActive(!param.isSuccess);
        var odds = GrowthRules.RankUpOdds(hero.Rank, hero.Tier, hero.CubeEnchantBonus);
        if (param.isSuccess) successInfo_.InitPrevValue(eUIType.lobby_HeroRankUpResult, hero.HeroId, param.prevRank, 1);
        else failInfo_.Show(odds);
        float gain = odds.PerFailure * param.deltaCubeBonus;
        consolation_.SceneObject.SetActive(!param.isSuccess && gain > 0);
        consolation_.text = LikelierText.With(OddsPanel.Percent(gain));
        return true;
    }

    protected override void AfterClose(Hero_UpgradeResultInfo param) => param.callback?.Invoke();
}
