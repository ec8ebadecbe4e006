public partial class uGuildWar_AttackScorePopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    /// <summary>
    /// Init opens the score tab, which is drawn without a request.
    /// </summary>
    void ISample.Fill() => Init();
}
