public partial class uBattleWorldRaid : ISample
{
    void ISample.Fill() => (scoreLabel_.text, score_.text) = (TotalText.zorSystemString(), Utill.GetNumericString(412_380));
}
