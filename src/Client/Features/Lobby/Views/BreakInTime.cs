using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class BreakInTime : PendingView
{
    public BreakInTime(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BreakInTimeView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
