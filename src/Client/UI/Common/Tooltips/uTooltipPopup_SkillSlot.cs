using System.Text.RegularExpressions;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A skill with its kind, its level and what it does, or with what it takes to have it.</summary>
public partial class uTooltipPopup_SkillSlot : QelUIScenelet, ILook
{
    private const int LockedText = 1524, LevelFormat = 963;
    private const float IconSize = 66, IconWidth = 82, LevelWidth = 50, SmallestLetters = 12;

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
    [Ui] private QelText textSkillLevel_, textSkillDesc_;
    [Ui] private SceneObject level_;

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
        level_.SetActive(textSkillLevel_.text.Length > 0);
        int level = Math.Max(skill.Level, 1);
        string effect = isMonster
            ? SkillHelper.GetSkillTooltip(null, unit, row, level, 1)
            : SkillHelper.GetSkillTooltip(hero, row, level, 1);
        textSkillDesc_.text = Number().Replace(effect, "<color=#FFB43C>$0</color>");
    }

    [GeneratedRegex(@"(?<!<[^>]*|\w)[0-9]+(?:[.,][0-9]+)*%?")]
    private static partial Regex Number();

    public void OnClick()
    {
        if (hero_ is null || skill_ is null) return;
        QelDebug.Log($"uTooltipPopup_SkillSlot.OnClick() - [ skillInfo : {skill_} ]");
        uTooltipPopup.OpenUI(
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SkillInfo, hero_, SkillTable.GetData(skill_.Id), false),
            true
        );
    }

    Box ILook.Look()
    {
        var slot = Strip(
                Column(
                        Place(
                                Picture(out icon_).At(Alignment.MiddleCenter, 0, 0, IconSize, IconSize),
                                Row(Label(out textSkillLevel_).Sized(Letters.Small).Center().Grow())
                                    .On("tooltip")
                                    .As(out level_)
                                    .At(Alignment.LowerCenter, 0, 6, LevelWidth, 22)
                            )
                            .Height(IconSize + 4),
                        Note(out textSkillType_).KeepSize().Center()
                    )
                    .Gap(4)
                    .Width(IconWidth),
                Column(
                        Value(out textSkillName_).Sized(Letters.Large),
                        Place(Paragraph(out textSkillDesc_).Sized(Letters.Body).KeepSize().Inside()).Grow()
                    )
                    .Gap(3)
                    .Grow()
            )
            .Top()
            .Gap(12)
            .OnClick(OnClick);
        (textSkillDesc_.BestFit, textSkillDesc_.MinSize, textSkillDesc_.Alignment) = (true, SmallestLetters, Alignment.UpperLeft);
        return slot;
    }
}
