using Host;

[Template("uis/kor/lobby/lobby_challenge", Frame.Bare)]
public class uLobbyChallenge : uLobbyHub, IDesigned
{
    private const int Title = 40035, Help = 3010;

    void IDesigned.Design() => Design(columns: 4, 1006, 1009, 1301, 1012, 1015, 1016, 1037, 1039);

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title, SortingOrder, OnBackBtn, Help);
    }
}
