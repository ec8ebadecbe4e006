using static Kit;
using Figure = BattleStatistic.Type;

public partial class uBattleStatistic_Mono : ISample
{
    void ISample.Fill()
    {
        player.Init(SampleResults.Heroes(0));
        OnClick_Tab_Code(Figure.GivenDamage);
    }
}
