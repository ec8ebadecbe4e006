using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class GuildWar : PendingView
{
    public GuildWar(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildWarView)
    {
        renderType = ZoneType.Lobby;
    }
}
