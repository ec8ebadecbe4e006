using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>The info tab for a hero of the book, as he would join the order.</summary>
[Template("uis/kor/lobby/herodetailinfo_default_herobook")]
public class uHeroInfos_HeroInfos_HeroBook : Component, ILook
{
    [Ui] private HeroHeading heading_;
    [Ui] private QelText role_;

    Box ILook.Look() => Column(Widget(out heading_), Panel(Paragraph(out role_)), Space());

    /// <summary>A hero whom nobody owns, with the stars that the book gives him.</summary>
    public static Hero? BookHero(int unitIndex)
    {
        if (UnitTable.table_.FindData(unitIndex) is not { } unit) return null;
        return Hero.MakeHero(0, unit, Math.Min(HeroConst.HeroBookMaxEvolve, (int)unit.Tier), seal: false);
    }

    public void Init(int unitIndex)
    {
        if (BookHero(unitIndex) is not { } hero) return;
        hero.CalcHeroStatus();
        heading_.Show(hero, hero.GetTitle());
        role_.text = HeroHelper.GetHeroTypeDesc(hero.BattleType);
    }
}
