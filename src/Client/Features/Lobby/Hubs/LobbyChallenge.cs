using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class LobbyChallenge : PendingView
{
    public LobbyChallenge(ViewSystem viewSystem) : base(viewSystem, eMainViewType.LobbyChallengeView)
    {
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
    }
}
