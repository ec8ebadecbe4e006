public partial class uBattleEntry_Arena : ISample
{
    void ISample.Fill()
    {
        SampleArena.Enter();
        ShowStanding();
    }
}
