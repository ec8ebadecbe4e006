using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Formation : PendingView
{
    public Formation(ViewSystem viewSystem) : base(viewSystem, eMainViewType.FormationView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
