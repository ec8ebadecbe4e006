using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The skill that a hero's newest star has brought; hidden where it brought none.</summary>
public class uHeroInfos_GrowthGainSkill : QelUIScenelet, ILook
{
    [Ui] private Image skillIcon_;
    [Ui] private QelText skillLevel_, skillDesc_;

    Box ILook.Look() => Strip(Picture(out skillIcon_, size: 64), Column(Value(out skillLevel_).Left(), Note(out skillDesc_)).Tight());

    public void Hide() => SceneObject.SetActive(false);

    public void Show(long heroId)
    {
        Hide();
        if (
            HeroLogic.instance.GetHero(heroId) is not { } hero
            || GainedBy(hero) is not { } skill
            || SkillTable.table_.FindData(skill.Id) is not { } row
        )
            return;
        SceneObject.SetActive(true);
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), skillIcon_);
        skillLevel_.text = $"{row.SkillName.zorString(eZorStringType.Level)}  {HeroHelper.GetLevelText(skill.Level)}";
        skillDesc_.text = SkillHelper.GetSkillTooltip(hero, row, skill.Level, 1);
    }

    private static ISkill? GainedBy(Hero hero) =>
        new (eGlobalTableKey Unlock, ISkill? Skill)[]
        {
            (eGlobalTableKey.SkillUnlockEvolve_ActSkill, hero.Skills.Active),
            (eGlobalTableKey.SkillUnlockEvolve_ActSkill2, hero.Skills.Active2),
            (eGlobalTableKey.SkillUnlockEvolve_Ultimate, hero.Skills.Ultimate),
            (eGlobalTableKey.SkillUnlockEvolve_RankSkill, hero.Skills.Rank),
            (eGlobalTableKey.SkillUnlockEvolve_LinePassive, hero.Skills.Line),
        }
            .FirstOrDefault(place => Global.Int((int)place.Unlock) == hero.Evolve)
            .Skill;
}
