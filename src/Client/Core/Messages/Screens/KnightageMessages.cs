using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class KnightageFormationApplySkills : Messenger<KnightageFormationApplySkills>;

public class KnightageFormationChange : Messenger<KnightageFormationChange>
{
    public BattleArrayType type;

    protected override void OnReset() => type = BattleArrayType.None;
}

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

public class PartyChange : Messenger<PartyChange>
{
    public int partyIndex;
}

public class PartySpiritChangeComplete : Messenger<PartySpiritChangeComplete>;
