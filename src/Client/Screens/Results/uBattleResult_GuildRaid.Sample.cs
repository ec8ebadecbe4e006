public partial class uBattleResult_GuildRaid : ISample
{
    void ISample.Fill() => Show([uBattleResult_Raid_Slot.Sample], true, null);
}
