using Host;

[Template("uis/kor/lobby/lobby_competition"), Window(eUIType.lobby_Competition, UILoadInfo.ParamFlag.main)]
public class uLobbyCompetition : uLobbyHub, ILook
{
    private const int Title = 11073;

    Box ILook.Look() => Hall("meadow_stage", "m_knight_fire_101", 1017, 1025, 1027, 1038);

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(Title.zorSystemString(), SortingOrder, true, OnBackBtn, 0, icon: Theme.Icon("cup"));
    }
}
