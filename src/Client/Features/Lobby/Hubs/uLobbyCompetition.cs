using Host;

[Template("uis/kor/lobby/lobby_competition"), Window(eUIType.lobby_Competition, UILoadInfo.ParamFlag.main)]
public class uLobbyCompetition : uLobbyHub, ILook
{
    private const int Title = 11073;

    private protected override Hall Hall => Hall.Contests;

    Box ILook.Look() => Doors();

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title.zorSystemString(), SortingOrder, true, OnBackBtn, 0, icon: Theme.Icon("cup"));
    }
}
