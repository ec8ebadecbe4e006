public partial class uBattleResult_RewardPopup : ISample
{
    object ISample.Parameter()
    {
        // The battle's state is set before the parameter is built.
        SampleResults.Fight();
        return SampleResults.FirstWin();
    }
}
