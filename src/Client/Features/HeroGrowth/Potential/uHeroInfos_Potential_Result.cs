using Host;
using Qel.Shared;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>A potential skill that was learned or raised.</summary>
[Template("uis/kor/lobby/lobby_heropotential_result"), Window(eUIType.lobby_HeroPotential_Result)]
public partial class uHeroInfos_Potential_Result : CardReveal<uHeroInfos_Potential_Result.Param>, ILook
{
    public enum eType { GetSkill, SkillLevelUp }

    public record Param(long heroId, eType type, int tableIndex, int prevBattlePoint, int battlePoint);

    private const int LearnedText = 11154, RaisedText = 11155;

    [Ui] private QelText skillName_, statusType_, prevStatusValue_, curStatusValue_;
    [Ui] private LargeBeforeAfter step_;
    [Ui] private SceneObject arrow_;
    [Ui] private Image gain_, own_;

    protected override eEffectTag Burst => eEffectTag.HeroPotentialResult;

    Box ILook.Look() => Sheet(
        Title(out skillName_).Left().Edged(),
        Widget(out step_),
        Column(
                Row(
                        Label(out statusType_).Grow(),
                        Value(out prevStatusValue_),
                        Picture("next", 18).As(out arrow_),
                        Value(out curStatusValue_).Sized(30f).Tint(QelColor.UpDeltaColor)
                    )
                    .Tight()
                    .Height(38),
                Filling(out gain_, QelColor.UpDeltaColor, out own_, Theme.Gold).Height(12)
            )
            .Flush()
            .On("inset")
            .Pad(12, 6));

    protected override bool Init(Param param)
    {
        title_.text = (param.type == eType.GetSkill ? LearnedText : RaisedText).zorSystemString();
        if (PotentialSkill.Of(param.heroId, param.tableIndex) is not { } skill) return false;
        itemSlot_.ShowSkill(skill.Skill);
        int before = skill.Level - 1;
        bool isNew = before == 0;
        (skillName_.text, statusType_.text) = (skill.Name, skill.StatName);
        step_.Show(HeroHelper.GetLevelText(isNew ? skill.Level : before), HeroHelper.GetLevelText(skill.Level));
        prevStatusValue_.SceneObject.SetActive(!isNew);
        arrow_.SetActive(!isNew);
        if (!isNew) prevStatusValue_.text = skill.ValueAt(before);
        curStatusValue_.text = skill.ValueAt(skill.Level);
        own_.Fill = (float)before / PotentialRules.MaxLevel;
        gain_.Fill = (float)skill.Level / PotentialRules.MaxLevel;
        return true;
    }

    protected override void AfterClose(Param param) =>
        uHeroBattlePowerChangePopup.ShowChangePopup(param.prevBattlePoint, param.battlePoint);
}
