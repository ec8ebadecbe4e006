public partial class uBattleEntry_GuildWar : ISample
{
    void ISample.Fill()
    {
        SampleWar.Enter();
        Show(SampleWar.Foe);
        list_.Init(SampleWar.Logs);
    }
}
