/*
 * Shows the front line's formation skill, with index -1 if it has none.
 */
using Qel.Shared;

public partial class uBattleEntry_FormationSkillInfo : ISample
{
    void ISample.Fill() => Init(new(Qel.Helpers.SkillHelper.GetFormationSkillHitTable(BattleArrayLine.Front)?.Index ?? -1, 3, true, 0));
}
