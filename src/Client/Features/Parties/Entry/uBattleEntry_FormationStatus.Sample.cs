public partial class uBattleEntry_FormationStatus : ISample
{
    void ISample.Fill() => RefreshStatus(0);
}
