public partial class uBattleResult_GuildRaid : ISample
{
    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        // The sample raid runs before Show, so that its figures can be displayed.
        SampleGuildRaid.Run();
        Show(uBattleResult_Raid_Slot.Party, true, null);
    }
}
