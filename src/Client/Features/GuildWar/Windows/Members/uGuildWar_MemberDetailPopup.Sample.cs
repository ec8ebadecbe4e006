using Qel.Logics;

public partial class uGuildWar_MemberDetailPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill()
    {
        Init(GuildWar.OppGuildBatchInfo);
        toggleList[1].IsOn = true;
    }
}
