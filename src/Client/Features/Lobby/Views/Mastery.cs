using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Mastery : PendingView
{
    public Mastery(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MasteryView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
