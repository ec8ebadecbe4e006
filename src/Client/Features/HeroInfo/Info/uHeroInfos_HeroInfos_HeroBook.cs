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
    [Ui] private BookSkill[] skills_;

    Box ILook.Look() =>
        Column(Widget(out heading_), Panel(Paragraph(out role_)), Column(Several(out skills_, uHeroInfos_Skills.SkillCount)).Tight());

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
        foreach (var (place, line) in SkillPlaces.Of(hero.UnitTable).Zip(skills_)) line.Show(hero.UnitTable, place.Skill);
    }

    /// <summary>What a skill is called; the tab of skills tells more.</summary>
    private sealed class BookSkill : QelUIScenelet, ILook
    {
        [Ui] private Image icon_;
        [Ui] private QelText name_, kind_;

        Box ILook.Look() => Row(Picture(out icon_, size: 34), Value(out name_).Grow(), Note(out kind_).Right()).On("inset").Pad(12, 3);

        public void Show(UnitTable unit, int skill)
        {
            var row = SkillTable.table_.FindData(skill);
            SceneObject.SetActive(row is not null);
            if (row is null) return;
            QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), icon_);
            (name_.text, kind_.text) = (row.SkillName.zorLevelString(), SkillKinds.NameOf(unit, skill));
        }
    }
}
