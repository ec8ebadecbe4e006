public partial class uBattleContinuousWait : ISample
{
    /// <summary>
    /// With isLobby false, GetFormat can't pick NextDuelText.
    /// </summary>
    void ISample.Fill() => FadeIn(3, isLobby: false);
}
