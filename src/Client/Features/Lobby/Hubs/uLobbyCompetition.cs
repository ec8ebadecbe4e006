using Host;

[Template("uis/kor/lobby/lobby_competition", Frame.Bare)]
public class uLobbyCompetition : uLobbyHub, IDesigned
{
    private const int Title = 11073;

    void IDesigned.Design() => Design(columns: 4, 1017, 1025, 1027, 1038);

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title.zorSystemString(), SortingOrder, OnBackBtn, 0);
    }
}
