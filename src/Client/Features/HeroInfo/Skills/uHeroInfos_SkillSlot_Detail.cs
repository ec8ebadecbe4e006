using Host;
using Qel.Helpers;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using Spirit = Qel.Objects.Spirit;

/// <summary>A skill at one level.</summary>
public class uHeroInfos_SkillSlot_Detail : QelScenelet, ILook
{
    [Ui] private QelText textLevel_, textName_, textCool_, textDesc_;
    [Ui] private SceneObject cool_, locked_;

    Box ILook.Look() => Column(
        Row(Picture("lock", 22).As(out locked_), Label(out textLevel_).Tint(Theme.Gold), Value(out textName_).Grow(),
            Row(Picture("hourglass", 20), Label(out textCool_)).Tight().Hug().As(out cool_)),
        Paragraph(out textDesc_).Sized(Letters.Small)).Tight();

    public void Init(Hero hero, Skill skill, int skillLevel, bool isUnlocked)
    {
        var row = SkillTable.GetData(skill.Id);
        float Own(StatusType type) => uHeroStatus_Slot.GetValue(hero, hero.Level, hero.Evolve, hero.Rank, type);
        Show(row, skillLevel, SkillHelper.CalcCoolTime(row.Cooldown, Own(StatusType.CooldownRate), Own(StatusType.CooldownAmount)),
            SkillHelper.GetSkillTooltip(hero, row, skillLevel, 1), isUnlocked);
    }

    public void Init(Spirit spirit, Skill skill, int skillLevel)
    {
        var row = SkillTable.GetData(skill.Id);
        Show(row, skillLevel, row.Cooldown, SkillHelper.GetSkillTooltip(spirit, row, skillLevel), isUnlocked: true);
        textLevel_.SceneObject.SetActive(Qel.Consts.SpiritConst.HasLevels);
    }

    private void Show(SkillTable row, int level, float coolTime, string description, bool isUnlocked)
    {
        textLevel_.SetSystemString(LevelText, level);
        textName_.SetLevelString(row.SkillName);
        (textCool_.text, textDesc_.text) = ($"{coolTime:0.#}", description);
        cool_.SetActive(coolTime > 0);
        locked_.SetActive(!isUnlocked);
    }
}

/// <summary>A skill that is only read: its picture, its kind and what it does.</summary>
public abstract class SkillLine : QelUIScenelet
{
    [Ui] protected Image imgIcon_;
    [Ui] protected QelText textType_;
    [Ui] protected uHeroInfos_SkillSlot_Detail panelCurrent_;

    protected Box Head(Box? more = null, float sign = 60) =>
        Row(
            Column(Picture(out imgIcon_, size: sign), Note(out textType_).Center()).Flush().Center().Width(84),
            Widget(out panelCurrent_).Grow(),
            more
        );

    protected void ShowKind(UnitTable unit, int skillIndex)
    {
        var row = SkillTable.GetData(skillIndex);
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), imgIcon_);
        textType_.text = SkillKinds.NameOf(unit, skillIndex);
    }
}
