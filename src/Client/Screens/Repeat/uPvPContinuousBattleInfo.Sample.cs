using static uContinuousBattleInfo;

public partial class uPvPContinuousBattleInfo : ISample
{
    void ISample.Fill() => Init();
}
