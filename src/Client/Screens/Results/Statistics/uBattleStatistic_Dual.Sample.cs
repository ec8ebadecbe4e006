using Qel.Objects;

public partial class uBattleStatistic_Dual : ISample
{
    void ISample.Fill() => InitDuel(new(1, 42, "Galaxy"), new(2, 45, "Juniper"), SampleResults.Heroes(0), SampleResults.Heroes(5));
}
