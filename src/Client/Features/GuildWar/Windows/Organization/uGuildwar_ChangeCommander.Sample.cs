public partial class uGuildwar_ChangeCommander : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    /// <summary>
    /// Init reads the guild record at hand, so no answer is awaited.
    /// </summary>
    void ISample.Fill() => Init();
}
