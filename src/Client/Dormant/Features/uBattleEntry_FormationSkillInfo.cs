/*
 * One row for a bonus of a battle line: where it comes from, the status and the value. LineBonus
 * brings the last two as finished texts, and only the title is put together here.
 */
using Host;
using static Kit;

[Template("uis/kor/lobby/battle_formation_skillinfo")]
public partial class uBattleEntry_FormationSkillInfo : QelScenelet, ILook
{
    private const int FromHeroText = 1180003;

    [Ui] private QelText title_, statusName_, value_;

    Box ILook.Look() => Row(Note(out title_).Grow(), Label(out statusName_), Value(out value_).Tint(Theme.Gold)).Height(30);

    public void Init(LineBonus skillInfo)
    {
        // Without a hit the title is blank. A formation skill takes the general text, and any
        // other bonus names the unit that gives it.
        title_.text = skillInfo.Hit is null ? ""
            : skillInfo.IsFormationSkill ? string.Format(null, LineBonus.FormationSkillText.zorSystemString(), "")
            : string.Format(null, FromHeroText.zorSystemString(), skillInfo.UnitName, "");
        (statusName_.text, value_.text) = (skillInfo.StatusName, skillInfo.Value);
    }
}
