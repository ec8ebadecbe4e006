using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Pub : PendingView
{
    public Pub(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PubView)
    {
        renderType = ZoneType.Lobby;
    }
}
