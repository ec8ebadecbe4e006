public partial class uBattleEntry_PartyStatus : ISample
{
    void ISample.Fill() => RefreshStatus(0);
}
