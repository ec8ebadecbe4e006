using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class GachaResult : PendingView
{
    public GachaResult(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GachaResultView)
    {
        renderType = ZoneType.Lobby;
    }
}
