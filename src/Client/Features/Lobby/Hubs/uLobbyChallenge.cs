using Host;

[Template("uis/kor/lobby/lobby_challenge"), Window(eUIType.lobby_Challenge, UILoadInfo.ParamFlag.main)]
public class uLobbyChallenge : uLobbyHub, ILook
{
    private const int Title = 40035, Help = 3010;

    Box ILook.Look() => Hall("meadow_ramparts", "m_guard_light_104", 1006, 1009, 1301, 1012, 1015, 1016, 1037, 1039);

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title, SortingOrder, OnBackBtn, Help);
    }
}
