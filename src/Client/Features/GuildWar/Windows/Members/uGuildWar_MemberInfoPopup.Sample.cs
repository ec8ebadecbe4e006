using Qel.Logics;

public partial class uGuildWar_MemberInfoPopup : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill()
    {
        Init(GuildWar.Myinfo, true);
        logList.Init(userID, SampleWar.Logs);
    }
}
