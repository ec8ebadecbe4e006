public partial class uGuildWar_BattleStartScreen : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();
}
