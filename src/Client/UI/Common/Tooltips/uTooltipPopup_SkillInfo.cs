using System.Globalization;
using System.Runtime.CompilerServices;
using Host;
using Qel.Helpers;
using static Kit;

/// <summary>What a skill does, beside the finger that asks.</summary>
[Template("uis/kor/common/common_info_popup_skill")]
public partial class uTooltipPopup_SkillInfo : TouchPanel, ILook
{
    public const int kFingerSize = 20;

    private const int BossText = 1073;

    [Ui] private Image skillIcon_;
    [Ui] private QelText skillName_;
    [Ui] private QelText skillType_Ultimate_;
    [Ui] private QelText skillType_Active_;
    [Ui] private QelText skillType_Rank_;
    [Ui] private QelText skillDesc_;
    [Ui] private QelText skillColldown_;
    [Ui] private SceneObject leftAnchor_;
    [Ui] private SceneObject rightAnchor_;

    protected override float FingerSize => kFingerSize;
    protected override float EdgeDistance => 30;

    public void ShowSkillTooltip(UnitTable unit, int skill, int skillLevel, bool isRaidBoss)
    {
        var row = SkillTable.GetData(skill);
        ShowKind(unit, skill, isRaidBoss);
        Show(row, SkillHelper.GetSkillTooltip(null, unit, row, skillLevel, 1));
    }

    public void ShowSkillTooltip(Qel.Objects.Hero hero, int skill, int skillLevel, bool isRaidBoss)
    {
        var row = SkillTable.GetData(skill);
        ShowKind(hero.UnitTable, skill, isRaidBoss);
        Show(row, SkillHelper.GetSkillTooltip(hero, row, skillLevel, 1));
    }

    public void ShowSkillTooltip(int skill)
    {
        var row = SkillTable.GetData(skill);
        ShowKind(null, skill, false);
        Show(row, SkillHelper.GetSkillTooltip(row));
    }

    private void ShowKind(UnitTable? unit, int skill, bool isRaidBoss)
    {
        foreach (var label in (ReadOnlySpan<QelText>)[skillType_Ultimate_, skillType_Active_, skillType_Rank_])
            label.SceneObject.SetActive(false);
        if (isRaidBoss) Name(skillType_Active_, BossText);
        else if (unit is null) return;
        else if (skill == unit.UltimateSkill) Name(skillType_Ultimate_, Texts.UltimateSkill);
        else if (skill == unit.ActSkill) Name(skillType_Active_, Texts.FirstActive);
        else if (skill == unit.ActSkill2) Name(skillType_Active_, Texts.SecondActive);
        else if (skill == unit.RankSkill) Name(skillType_Rank_, Texts.RankSkill);

        static void Name(QelText label, int text)
        {
            label.SceneObject.SetActive(true);
            label.SetSystemString(text);
        }
    }

    private void Show(SkillTable row, string desc)
    {
        skillName_.SetLevelString(row.SkillName);
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), skillIcon_);
        skillColldown_.text =
            row.Cooldown > -1
                ? string.Format(Texts.Cooldown.zorSystemString(), row.Cooldown.ToString("0.0", CultureInfo.CurrentCulture))
                : "";
        skillDesc_.text = desc;
        leftAnchor_.SetActive(false);
        rightAnchor_.SetActive(false);
        isShow_ = true;
    }

    protected override void OnPlaced(bool isRight) => (isRight ? leftAnchor_ : rightAnchor_).SetActive(true);

    Box ILook.Look() => Place(Tip(600,
        Row(
                Picture(out skillIcon_, size: 80),
                Column(Heading(out skillName_), Note(out skillColldown_).Sized(Letters.Body)).Tight().Grow(),
                Kind(out skillType_Ultimate_, "FFA25C"),
                Kind(out skillType_Active_, "7BD1F0"),
                Kind(out skillType_Rank_, "CFA4FF")
            )
            .Top(),
        Paragraph(out skillDesc_).Sized(Letters.Large)).As(out selfRectTrans_).WithPointers(out leftAnchor_, out rightAnchor_));

    private static Box Kind(out QelText label, string color, [CallerArgumentExpression(nameof(label))] string name = "") =>
        Value(out label, name).Tint(Color.Hex(color)).Right();
}
