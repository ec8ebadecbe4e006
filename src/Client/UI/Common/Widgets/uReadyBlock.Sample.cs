using Qel.Objects;

public partial class uReadyBlock : ISample
{
    void ISample.Fill()
    {
        WaitForOthers(ListenNoMore);
        ShowMembers([Member("Galaxy", 101, true), Member("Juniper", 204, true), Member("Thornwing", 305, false)]);
    }

    private static BattlePlayer Member(string name, int image, bool isReady) =>
        new(new() { Id = image, Nickname = name, Level = 42, Image = image }, []) { IsReady = isReady };
}
