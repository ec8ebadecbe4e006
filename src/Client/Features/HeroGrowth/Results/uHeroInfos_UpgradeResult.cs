using Host;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroLogic = Qel.Logics.Hero;

/// <summary>What came of a try at the next rank: the new values, or the chance of the next try.</summary>
[Template("uis/kor/lobby/heroinfos_reinforce_result")]
public class uHeroInfos_UpgradeResult : RevealWindow<Hero_UpgradeResultInfo>, ILook, ISample
{
    private const int SuccessText = 1436, FailureText = 1498, RankText = 1437;

    private static readonly Color successUpgradeColor = Color.Hex("FFA900"), failUpgradeColor = Color.Hex("BCBFC4");

    [Ui] private QelText heroName_, upgrade_;
    [Ui] private uHeroInfos_GrowthStatus successInfo_;
    [Ui] private OddsPanel failInfo_;

    protected override eUISound? Sound => given?.isSuccess == true ? eUISound.HeroRankUp_Success : eUISound.EvolutionLimit_Failed;
    protected override eEffectTag Burst => given?.isSuccess == true ? base.Burst : eEffectTag.LimitTranscendFailSlot;

    Box ILook.Look() => Sheet(Row(Heading(out heroName_), Space(), Value(out upgrade_)), Widget(out successInfo_), Widget(out failInfo_));
    object ISample.Parameter() => new Hero_UpgradeResultInfo(false, 1, 0, 0, 1, null);
    void ISample.Fill() => SkipToDetails();

    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    protected override bool Init(Hero_UpgradeResultInfo param)
    {
        if (HeroLogic.instance.GetHero(param.heroId) is not { } hero) return false;
        title_.text = (param.isSuccess ? SuccessText : FailureText).zorSystemString();
        (heroName_.text, upgrade_.text, upgrade_.Color) = (hero.GetName(), RankText.With(hero.Rank), param.isSuccess ? successUpgradeColor : failUpgradeColor);
        successInfo_.SceneObject.SetActive(param.isSuccess);
        failInfo_.SceneObject.SetActive(!param.isSuccess);
        if (param.isSuccess) successInfo_.InitPrevValue(eUIType.lobby_HeroRankUpResult, hero.HeroId, param.prevRank, 1);
        else failInfo_.Show(GrowthRules.RankUpOdds(hero.Rank, hero.Tier, hero.CubeEnchantBonus));
        itemSlot_.ShowGrowing(hero);
        itemSlot_.SetRank(param.prevRank);
        return true;
    }

    protected override void ChangeCard(Hero_UpgradeResultInfo param) => itemSlot_.SetRank(HeroLogic.instance.GetHero(param.heroId)?.Rank ?? param.prevRank);
    protected override void AfterClose(Hero_UpgradeResultInfo param) => param.callback?.Invoke();
}
