public partial class uRaid_BossSkillSlot : ISample
{
    void ISample.Fill() => SetBossSkills([this], RaidBoss.Of(BossRaidTable.table_.Values[0], 0));
}
