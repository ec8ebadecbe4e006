using static uContinuousBattleInfo;

public partial class uPvPContinuousBattleInfo : ISample
{
    void ISample.Fill()
    {
        SampleResults.Run();
        Init();
    }
}
