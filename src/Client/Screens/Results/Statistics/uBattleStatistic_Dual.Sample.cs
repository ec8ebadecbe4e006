using Qel.Objects;

public partial class uBattleStatistic_Dual : ISample
{
    void ISample.Fill()
    {
        InitDuel(
            new(1, 42, "Galaxy", UnitTable.GetData(201).Skin),
            new(2, 45, "Juniper", UnitTable.GetData(204).Skin),
            SampleResults.Heroes(0),
            SampleResults.Heroes(5)[..4]
        );
        ShowWinner(isOwn: true);
    }
}
