using System.Globalization;
using Host;
using Qel.Helpers;

/// <summary>What a skill does, beside the finger that asks.</summary>
[Template("uis/kor/common/common_info_popup_skill", Frame.Bare, Width = 440, Height = 200)]
public class uTooltipPopup_SkillInfo : TouchPanel, IDesigned, ISample
{
    public const int kFingerSize = 20;

    private const int CooldownText = 1539, BossText = 1073, UltimateText = 1655, ActiveText = 1656, SecondText = 1657, RankText = 1658;

    [Ui] private QelText skillName_;
    [Ui] private QelText skillType_Ultimate_;
    [Ui] private QelText skillType_Active_;
    [Ui] private QelText skillType_Rank_;
    [Ui] private QelText skillDesc_;
    [Ui] private QelText skillColldown_;
    [Set] private UIRect header_ = null!;
    [Set] private UIRect content_ = null!;
    [Set] private UIRect bottom_ = null!;
    [Set] private SceneObject leftAnchor_ = null!;
    [Set] private SceneObject rightAnchor_ = null!;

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
        foreach (var label in (ReadOnlySpan<QelText>)[skillType_Ultimate_, skillType_Active_, skillType_Rank_]) label.SceneObject.SetActive(false);
        if (isRaidBoss) Name(skillType_Active_, BossText);
        else if (unit is null) return;
        else if (skill == unit.UltimateSkill) Name(skillType_Ultimate_, UltimateText);
        else if (skill == unit.ActSkill) Name(skillType_Active_, ActiveText);
        else if (skill == unit.ActSkill2) Name(skillType_Active_, SecondText);
        else if (skill == unit.RankSkill) Name(skillType_Rank_, RankText);

        static void Name(QelText label, int text)
        {
            label.SceneObject.SetActive(true);
            label.SetSystemString(text);
        }
    }

    private void Show(SkillTable row, string desc)
    {
        skillName_.SetLevelString(row.SkillName);
        skillColldown_.text = row.Cooldown > -1 ? string.Format(CooldownText.zorSystemString(), row.Cooldown.ToString("0.0", CultureInfo.CurrentCulture)) : "";
        skillDesc_.text = desc;
        content_.Height = skillDesc_.PreferredHeight;
        selfRectTrans_.Height = header_.Height + content_.Height + bottom_.Height;
        leftAnchor_.SetActive(false);
        rightAnchor_.SetActive(false);
        isShow_ = true;
    }

    protected override void OnPlaced(bool isRight) => (isRight ? leftAnchor_ : rightAnchor_).SetActive(true);

    void IDesigned.Design()
    {
        selfRectTrans_ = SceneObject.Rect;
        Theme.Paint(SceneObject, "panel/tooltip").Color = Color.White;
        SceneObject.AddComponent<PopIn>();
        header_ = new SceneObject(nameof(header_), SceneObject, ui: true).Band(SceneObject, 0, 84, 22, 22);
        skillName_.Band(header_.SceneObject, 16, 30, 0, 110);
        TooltipLooks.Title(skillName_);
        skillColldown_.Band(header_.SceneObject, 48, 22, 0, 110);
        Looks.Write(skillColldown_, TextRole.Note, 15, Alignment.MiddleLeft);
        Kind(skillType_Ultimate_, "FFA25C");
        Kind(skillType_Active_, "7BD1F0");
        Kind(skillType_Rank_, "CFA4FF");
        content_ = new SceneObject(nameof(content_), SceneObject, ui: true).Band(SceneObject, header_.Height, 80, 22, 22);
        skillDesc_.Fill(content_.SceneObject);
        TooltipLooks.Body(skillDesc_);
        skillDesc_.BestFit = false;
        bottom_ = new SceneObject(nameof(bottom_), SceneObject, ui: true).Put(SceneObject, Alignment.LowerCenter, 0, 0, 100, 20);
        leftAnchor_ = TooltipLooks.Pointer(SceneObject, nameof(leftAnchor_), Alignment.MiddleLeft);
        rightAnchor_ = TooltipLooks.Pointer(SceneObject, nameof(rightAnchor_), Alignment.MiddleRight);
    }

    private void Kind(QelText label, string color)
    {
        label.Put(header_.SceneObject, Alignment.UpperRight, 0, -18, 104, 26);
        Looks.Write(label, TextRole.Label, 17, Alignment.MiddleRight, Color.Hex(color));
    }

    void ISample.Fill() => ShowSkillTooltip(UnitTable.GetData(207), 20702, 1, false);
}
