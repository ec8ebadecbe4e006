using Host;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A potential skill that was learned or raised.</summary>
[Template("uis/kor/lobby/lobby_heropotential_result")]
public partial class uHeroInfos_Potential_Result : CardReveal<uHeroInfos_Potential_Result.Param>, ILook
{
    public enum eType { GetSkill, SkillLevelUp }

    public record Param(long heroId, eType type, int tableIndex, int prevBattlePoint, int battlePoint);

    private const int LearnedText = 11154, RaisedText = 11155;

    [Ui] private QelText skillName_, skillLevel_, statusType_, prevStatusValue_, curStatusValue_;

    protected override eEffectTag Burst => eEffectTag.HeroPotentialResult;

    Box ILook.Look() => Sheet(Row(Heading(out skillName_), Space(), Value(out skillLevel_).Tint(Theme.Gold)),
        Panel(BeforeAfter(Label(out statusType_), out prevStatusValue_, out curStatusValue_)));

    protected override bool Init(Param param)
    {
        title_.text = (param.type == eType.GetSkill ? LearnedText : RaisedText).zorSystemString();
        if (PotentialSkill.Of(param.heroId, param.tableIndex) is not { } skill) return false;
        itemSlot_.ShowSkill(skill.Skill);
        (skillName_.text, skillLevel_.text, statusType_.text) = (skill.Name, HeroHelper.GetLevelText(skill.Level), skill.StatName);
        prevStatusValue_.text = skill.Level > 1 ? skill.ValueAt(skill.Level - 1) : "-";
        curStatusValue_.text = skill.ValueAt(skill.Level);
        return true;
    }

    protected override void AfterClose(Param param) =>
        uHeroBattlePowerChangePopup.ShowChangePopup(param.prevBattlePoint, param.battlePoint);
}
