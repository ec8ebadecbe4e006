using Qel.Shared;

public partial class uGuildWar_Field : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill() => ShowCastle(CastleType.Acropolis, isAlly: false);
}
