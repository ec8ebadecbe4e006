public partial class uBattleEntry_ArenaFormation : ISample
{
    void ISample.Fill() => Meet(SampleArena.Player(3));
}
