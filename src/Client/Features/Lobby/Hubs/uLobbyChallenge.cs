using Host;

[Template("uis/kor/lobby/lobby_challenge"), Window(eUIType.lobby_Challenge, UILoadInfo.ParamFlag.main)]
public class uLobbyChallenge : uLobbyHub, ILook
{
    private const int Title = 40035, Help = 3010;

    private protected override Hall Hall => Hall.Challenges;

    Box ILook.Look() => Doors();

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title, SortingOrder, OnBackBtn, Help);
    }
}
