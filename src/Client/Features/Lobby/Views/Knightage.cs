using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Knightage : PendingView
{
    public Knightage(ViewSystem viewSystem) : base(viewSystem, eMainViewType.KnightView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
