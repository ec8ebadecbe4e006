using Host;
using Qel.Shared;
using static Kit;

/// <summary>A skill with its kind and level, or with what it takes to have it.</summary>
public class uTooltipPopup_SkillSlot : QelUIScenelet, ILook
{
    private const int LockedText = 1524, LevelFormat = 963;

    // Text and the evolve that it takes, by the column that names the skill.
    private static readonly (Func<UnitTable, int> Skill, int Kind, int Evolve)[] kinds =
    [
        (static u => u.UltimateSkill, Texts.UltimateSkill, 1766),
        (static u => u.ActSkill, Texts.FirstActive, 1772),
        (static u => u.ActSkill2, Texts.SecondActive, 1770),
        (static u => u.RankSkill, 3029, 1773),
    ];

    [Ui] private Image icon_;
    [Ui] private QelText textSkillType_;
    [Ui] private QelText textSkillName_;
    [Ui] private QelText textSkillLevel_;

    private Skill? skill_;
    private int unit_;
    private Qel.Objects.Hero? hero_;

    public void Init(Qel.Objects.Hero hero, Skill skill, bool isMonster)
    {
        (hero_, skill_, unit_) = (hero, skill, hero.HeroUnit);
        var row = SkillTable.GetData(skill.Id);
        QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), icon_);
        var unit = UnitTable.GetData(unit_);
        var (_, kind, evolve) = Array.Find(kinds, k => k.Skill(unit) == skill.Id);
        int needed = evolve > 0 ? Global.Int(evolve) : 0;
        textSkillType_.text =
            isMonster || hero.Evolve >= needed ? kind.zorSystemString() : string.Format(LockedText.zorSystemString(), needed);
        textSkillLevel_.text =
            isMonster || skill.Level < 1
                ? ""
                : string.Format(Texts.Level.zorSystemString(), string.Format(LevelFormat.zorSystemString(), skill.Level));
        textSkillName_.text = row.SkillName.zorLevelString();
        textSkillLevel_.SceneObject.SetActive(textSkillLevel_.text.Length > 0);
    }

    public void OnClick()
    {
        if (hero_ is null || skill_ is null) return;
        QelDebug.Log($"uTooltipPopup_SkillSlot.OnClick() - [ skillInfo : {skill_} ]");
        uTooltipPopup.OpenUI(
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SkillInfo, hero_, SkillTable.GetData(skill_.Id), false),
            true
        );
    }

    Box ILook.Look() =>
        Strip(
                Picture(out icon_, size: 84),
                Column(
                        Space(),
                        Label(out textSkillName_).Sized(Letters.Large),
                        Note(out textSkillType_).Sized(Letters.Body),
                        Label(out textSkillLevel_).Tint(Theme.Gold),
                        Space()
                    )
                    .Gap(2)
                    .Grow()
            )
            .Gap(14)
            .OnClick(OnClick);
}
