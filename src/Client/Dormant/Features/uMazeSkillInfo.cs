/*
 * Shows a maze skill as a strip with its slot, name and description. Init hands the index to the
 * slot and takes both texts from the skill's table row.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>A skill of the maze with its name and what it does.</summary>
public class uMazeSkillInfo : QelScenelet, ILook, ISample
{
    [Ui] private QelText skillname_, skillDesc_;
    [Ui] private uMazeSkillSlot skillSlot_;

    Box ILook.Look() =>
        Strip(Widget(out skillSlot_), Column(Value(out skillname_), Note(out skillDesc_)).Tight().Left()).Width(420).Height(90);

    void ISample.Fill() => Init(2402);

    public void Init(int skillIndex)
    {
        // A negative index stands for no skill, and what was shown before stays.
        if (skillIndex < 0) return;
        skillSlot_.Init(skillIndex);
        var skill = SkillTable.GetData(skillIndex);
        (skillname_.text, skillDesc_.text) = (skill.SkillName.zorLevelString(), Qel.Helpers.SkillHelper.GetSkillTooltip(skill));
    }
}
