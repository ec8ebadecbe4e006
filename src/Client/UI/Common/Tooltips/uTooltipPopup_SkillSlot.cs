using Host;
using Qel.Shared;

/// <summary>A skill with its kind and level, or with what it takes to have it.</summary>
public class uTooltipPopup_SkillSlot : QelUIScenelet, IDesigned
{
    private const int LockedText = 1524, LevelText = 9382, LevelFormat = 963;
    private const float NameAlone = -48, NameBelowLevel = -73;

    // Text and the evolve that it takes, by the column that names the skill.
    private static readonly (Func<UnitTable, int> Skill, int Kind, int Evolve)[] kinds =
    [
        (static u => u.UltimateSkill, 3026, 1766), (static u => u.ActSkill, 3027, 1772), (static u => u.ActSkill2, 3028, 1770), (static u => u.RankSkill, 3029, 1773),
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
        QelIcon?.GetIcon(row.SkillIconFolder, row.SkillIcon, icon_);
        var unit = UnitTable.GetData(unit_);
        var (_, kind, evolve) = Array.Find(kinds, k => k.Skill(unit) == skill.Id);
        int needed = evolve > 0 ? Global.Int(evolve) : 0;
        textSkillType_.text = isMonster || hero.Evolve >= needed ? kind.zorSystemString() : string.Format(LockedText.zorSystemString(), needed);
        textSkillLevel_.text = isMonster || skill.Level < 1 ? "" : string.Format(LevelText.zorSystemString(), string.Format(LevelFormat.zorSystemString(), skill.Level));
        textSkillName_.text = row.SkillName.zorLevelString();
        textSkillName_.Transform.LocalPosition = new(0, textSkillLevel_.text.Length == 0 ? NameAlone : NameBelowLevel, 0);
    }

    [Click(ClickAttribute.Self)]
    public void OnClick()
    {
        if (hero_ is null || skill_ is null) return;
        QelDebug.Log($"uTooltipPopup_SkillSlot.OnClick() - [ skillInfo : {skill_} ]");
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SkillInfo, hero_, SkillTable.GetData(skill_.Id), false), true);
    }

    void IDesigned.Design()
    {
        Theme.Paint(SceneObject, "panel/card").Color = Color.White;
        GetComponent<Button>()!.Look = StateLook.Tint;
        icon_.Put(SceneObject, Alignment.MiddleCenter, 0, 52, 88, 88);
        Looks.Show(icon_, null);
        textSkillType_.Put(SceneObject, Alignment.MiddleCenter, 0, -12, 132, 22);
        Looks.Write(textSkillType_, TextRole.Note, 15);
        textSkillLevel_.Put(SceneObject, Alignment.MiddleCenter, 0, -40, 132, 22);
        Looks.Write(textSkillLevel_, TextRole.Label, 15, color: Theme.Gold);
        textSkillName_.Put(SceneObject, Alignment.MiddleCenter, 0, NameBelowLevel, 132, 42);
        Looks.Write(textSkillName_, TextRole.Label, 17);
    }
}
