public partial class uBattleEntry_ArenaFormation : ISample
{
    object? ISample.Parameter() => SampleArena.Enter();

    /// <summary>
    /// Goes straight to Meet, so the opponent isn't read from Arena.
    /// </summary>
    void ISample.Fill() => Meet(SampleArena.Player(3));
}
