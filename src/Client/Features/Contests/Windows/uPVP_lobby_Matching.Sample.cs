using Qel.Shared;

public partial class uPVP_lobby_Matching : ISample
{
    object? ISample.Parameter() => SampleContests.Enter(DungeonType.Competition);

    void ISample.Fill()
    {
        Init();
        OnMultiplayInvitation(null);
        SetResult(SampleContests.Players(1));
    }
}
