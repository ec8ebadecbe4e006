using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Gacha : PendingView
{
    public Gacha(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GachaView)
    {
        renderType = ZoneType.Lobby;
    }
}
