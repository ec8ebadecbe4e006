public partial class uBattleUltimateSkillComboInfo : ISample
{
    void ISample.Fill() => PlayUltimateSkillComboInfo(2, SkillTable.GetData(20701).SkillName, SkillTable.GetData(20701));
}
