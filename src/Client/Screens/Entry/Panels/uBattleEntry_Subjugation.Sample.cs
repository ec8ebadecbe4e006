public partial class uBattleEntry_Subjugation : ISample
{
    void ISample.Fill() => SetDifficulty(2);
}
