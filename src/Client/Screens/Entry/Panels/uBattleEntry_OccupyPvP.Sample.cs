public partial class uBattleEntry_OccupyPvP : ISample
{
    void ISample.Fill()
    {
        SampleDuels.Enter();
        RefreshUI();
    }
}
