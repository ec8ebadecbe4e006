/*
 * True when the condition's id is one of the two escape types and the given type is a move.
 */
using Qel.Shared;

public static partial class SkillTypeAffecter
{
    public static bool CheckMovePoint(FSMachine.Condition condition, SkillType type) =>
        (SkillType)condition.Id is SkillType.Escape_Mob or SkillType.Escape && IsMove(type);
}
