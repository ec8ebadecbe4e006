using Qel.Shared;
using static Kit;

public partial class uBattleResult_Raid : ISample
{
    void ISample.Fill()
    {
        winToggle_.OnToggle(true);
        Show([uBattleResult_Raid_Slot.Sample], true, SampleResults.Rewards);
    }
}

public partial class uBattleResult_Raid_Slot : ISample
{
    void ISample.Fill() => Init(Sample, false, null);
}
