/*
 * Messages for the skills of a knightage formation: applying them, levelling one up and selecting
 * one. The last two both carry a skillIndex, and their class tells what happened to it.
 */
using QelMessenger;

namespace QelNotify;

public class KnightageFormationApplySkills : Messenger<KnightageFormationApplySkills>;

public class KnightageFormationSkillLevelUp : Messenger<KnightageFormationSkillLevelUp>
{
    public int skillIndex;

    protected override void OnReset() => skillIndex = 0;
}

public class KnightageFormationSkillSelect : Messenger<KnightageFormationSkillSelect>
{
    public int skillIndex;

    protected override void OnReset() => skillIndex = 0;
}
