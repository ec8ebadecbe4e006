using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class LobbyCompetition : PendingView
{
    public LobbyCompetition(ViewSystem viewSystem) : base(viewSystem, eMainViewType.LobbyCompetitionView)
    {
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
    }
}
