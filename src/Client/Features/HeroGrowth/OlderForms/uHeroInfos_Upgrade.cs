using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>The rank-up for one hero of any unit, in which both kinds of failure count. Nothing opens it.</summary>
[Template("uis/kor/lobby/heroinfos_rankup_single")]
public class uHeroInfos_Upgrade : RankUpScreen, ILook
{
    private const float BaseHeight = 12;

    [Ui] private UIProgressbar normalBar_, totalBar_;
    [Ui] private QelText successRate_, currentRate_, bonusRate_;

    protected override bool IsComplete => Chosen.Count > 0;

    Box ILook.Look() =>
        Screen(
            Panel(
                    Row(Label("OddsPanel.total"), Gauge(out totalBar_), Value(out successRate_).Tint(Theme.Gold)),
                    Row(Note(OddsPanel.BaseText), Gauge(out normalBar_).Height(BaseHeight).Grow(), Label(out currentRate_)),
                    Row(Note(OddsPanel.BonusText), Space(), Label(out bonusRate_))
                )
                .Tight()
        );

    protected override void Pick(Hero hero, Hero target) => Offer(hero, instead: Chosen.FirstOrDefault());

    protected override void ShowTry(Hero target)
    {
        materialHeroSlot_.ShowHeroOrPlaceholder(Chosen.FirstOrDefault(), target.HeroUnit);
        var odds = GrowthRules.RankUpOdds(target.Rank, target.Tier, target.CubeEnchantBonus);
        var (own, bonus) =
            GrowthRules.CombineRow(CombineType.HeroEnchance_Bonus, target.Rank, target.Tier) is { } perFailure && odds.Base > 0
                ? (odds.Base, odds.Bonus + perFailure.Reward1_prob * target.HeroEnchantBonus)
                : (0, 0);
        float total = Math.Min(1, own + bonus);
        (normalBar_.Value, totalBar_.Value) = (own, total);
        currentRate_.text = $"{OddsPanel.Percent(own)}%";
        bonusRate_.text = $"{OddsPanel.Percent(bonus)}%";
        successRate_.text = $"{OddsPanel.Percent(total)}%";
    }
}
