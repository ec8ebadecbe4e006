public partial class uBattleResult_GuildRaid : ISample
{
    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        Show(uBattleResult_Raid_Slot.Party, true, null);
    }
}
