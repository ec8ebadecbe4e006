using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Infinity : PendingView
{
    public Infinity(ViewSystem viewSystem) : base(viewSystem, eMainViewType.InfinityView)
    {
        renderType = ZoneType.Lobby;
    }
}
