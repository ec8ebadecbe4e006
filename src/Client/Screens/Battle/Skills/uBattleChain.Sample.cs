public partial class uBattleChain : ISample
{
    void ISample.Fill() => PlayChain(0, 1, isMax: false);
}
