public partial class uBattleEntry_ArenaPartyInfo : ISample
{
    void ISample.Fill()
    {
        SampleArena.Enter();
        Init();
    }
}
