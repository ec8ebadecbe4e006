public partial class uBattleChain : ISample
{
    void ISample.Fill() => PlayChain(0, 3, isMax: false);
}
